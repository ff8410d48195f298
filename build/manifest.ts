/** Writes the package's manifest and what Android asks at the first start. A script of its own: the framework's tools read the file before they read vite.config.ts. */
import { writeFileSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import { loadEnv } from 'vite'
import { appIcons, harmonyIcons } from './app-icons'
import { writePrivacyPrompt } from './privacy-prompt'

const root = fileURLToPath(new URL('..', import.meta.url))
const settings = loadEnv('production', root, 'VELANTRA_')

const timeout = 60_000

/** Asked for when they are first used. */
const androidPermissions = [
  'CAMERA',
  'RECORD_AUDIO',
  'READ_MEDIA_IMAGES',
  'READ_MEDIA_VIDEO',
  'READ_EXTERNAL_STORAGE',
  'WRITE_EXTERNAL_STORAGE',
]
/** What an iPhone says when it asks. */
const reasons = {
  NSCameraUsageDescription: '用于扫描会员的付款码和上课码，拍摄会员照片、人脸、合同和凭证',
  NSPhotoLibraryUsageDescription: '用于选择要上传的会员照片、合同、凭证和上课视频',
  NSPhotoLibraryAddUsageDescription: '用于把训练计划、复盘报告等分享图片保存到相册',
  NSMicrophoneUsageDescription: '用于录制上课视频时收录声音',
  NSLocationWhenInUseUsageDescription: '用于在地图上显示门店的位置',
}

function manifest() {
  const mapKey = settings.VELANTRA_MAP_KEY ?? ''
  const orientations = ['portrait-primary', 'portrait-secondary']
  const safearea = { background: '#F8F8F8', bottom: { offset: 'auto' } }
  const splashscreen = { alwaysShowBeforeRender: true, autoclose: true, waiting: true, delay: 0 }
  return {
    name: 'Velantra',
    appid: settings.VELANTRA_APP_ID ?? '',
    description: '',
    versionName: '1.0.0',
    versionCode: '101',
    transformPx: false,
    vueVersion: '3',
    locale: 'zh-Hans',
    networkTimeout: { request: timeout, connectSocket: timeout, uploadFile: timeout, downloadFile: timeout },
    uniStatistics: { enable: false },
    h5: {
      title: 'Velantra',
      darkmode: false,
      router: { mode: 'hash', base: './' },
      ...(mapKey && { sdkConfigs: { maps: { qqmap: { key: mapKey } } } }),
    },
    'app-plus': {
      usingComponents: true,
      compilerVersion: 3,
      darkmode: false,
      splashscreen,
      screenOrientation: orientations,
      safearea,
      statusbar: { immersed: 'supportedDevice', style: 'dark', background: '#F8F9FC' },
      popGesture: 'close',
      allowsInlineMediaPlayback: true,
      modules: { OAuth: {}, Barcode: {}, Maps: { coordType: 'gcj02' }, VideoPlayer: {}, Camera: {} },
      // Older ones don't know the gaps between the parts of a row: the phone then offers to update.
      webView: { minUserAgentVersion: '84.0.4147.89' },
      nativePlugins: {
        'MeiQia-ChatPlugin': {
          android_appkey: settings.VELANTRA_CHAT_KEY_ANDROID ?? '',
          ios_appkey: settings.VELANTRA_CHAT_KEY_IOS ?? '',
        },
        'Velantra-VideoUpload': {},
      },
      distribute: {
        icons: appIcons,
        // The icon and the name, for every size of screen; the privacy prompt stands on it.
        splashscreen: { androidStyle: 'common', iosStyle: 'common', useOriginalMsgbox: true },
        android: {
          minSdkVersion: 21,
          targetSdkVersion: 35,
          abiFilters: ['armeabi-v7a', 'arm64-v8a'],
          permissions: androidPermissions.map((name) => `<uses-permission android:name="android.permission.${name}"/>`),
          permissionExternalStorage: { request: 'none' },
          permissionPhoneState: { request: 'none' },
        },
        ios: { dSYMs: false, devices: 'universal', deploymentTarget: '15.4', privacyDescription: reasons },
        sdkConfigs: {
          oauth: { univerify: {} },
          maps: {
            amap: {
              name: settings.VELANTRA_AMAP_NAME ?? '',
              appkey_android: settings.VELANTRA_AMAP_KEY_ANDROID ?? '',
              appkey_ios: settings.VELANTRA_AMAP_KEY_IOS ?? '',
            },
          },
        },
      },
    },
    'app-harmony': {
      safearea,
      distribute: {
        bundleName: settings.VELANTRA_HARMONY_BUNDLE ?? '',
        icons: harmonyIcons,
        splashScreens: { startWindowIcon: harmonyIcons.foreground, startWindowBackground: '#016FDE' },
        modules: { 'uni-map': {}, 'uni-barcode-scanning': {} },
      },
    },
  }
}

writeFileSync(`${root}src/manifest.json`, JSON.stringify(manifest(), null, 2) + '\n')
writePrivacyPrompt(`${root}src`)
