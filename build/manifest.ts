/** Writes the package's manifest. A script of its own: the framework's tools read the file before they read vite.config.ts. */
import { writeFileSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import { loadEnv } from 'vite'

const root = fileURLToPath(new URL('..', import.meta.url))
const settings = loadEnv('production', root, 'VELANTRA_')

const timeout = 60_000

function manifest() {
  const mapKey = settings.VELANTRA_MAP_KEY ?? ''
  const orientations = ['portrait-primary', 'portrait-secondary']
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
      safearea: { background: '#F8F8F8', bottom: { offset: 'auto' } },
      statusbar: { immersed: 'supportedDevice', style: 'dark', background: '#F8F9FC' },
      popGesture: 'close',
      allowsInlineMediaPlayback: true,
      modules: { OAuth: {}, Barcode: {}, Maps: { coordType: 'gcj02' }, VideoPlayer: {}, Camera: {} },
      nativePlugins: {
        'MeiQia-ChatPlugin': {
          android_appkey: settings.VELANTRA_CHAT_KEY_ANDROID ?? '',
          ios_appkey: settings.VELANTRA_CHAT_KEY_IOS ?? '',
        },
        'Velantra-VideoUpload': {},
      },
      distribute: {
        android: { minSdkVersion: 21, abiFilters: ['armeabi-v7a', 'arm64-v8a'] },
        ios: { dSYMs: false, devices: 'universal', deploymentTarget: '15.4' },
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
      distribute: {
        bundleName: settings.VELANTRA_HARMONY_BUNDLE ?? '',
        modules: { 'uni-map': {}, 'uni-barcode-scanning': {} },
      },
    },
  }
}

writeFileSync(`${root}src/manifest.json`, JSON.stringify(manifest(), null, 2) + '\n')
