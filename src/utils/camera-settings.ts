import { openPermissionSettings } from '@/platform/permissions'
import { log } from './log'

async function openSettings() {
  try {
    await openPermissionSettings()
  } catch (error) {
    log('error', 'camera-settings', '打开 App 权限设置失败：', error)
    uni.showToast({ title: '打开设置失败', icon: 'none' })
  }
}

/** For a phone that keeps the app from its camera: says so and leads to the settings. */
export function offerCameraSettings(content: string) {
  uni.showModal({
    title: '需要相机权限',
    content,
    confirmText: '去设置',
    success: ({ confirm }) => confirm && openSettings(),
  })
}
