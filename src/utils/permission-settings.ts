import { openPermissionSettings } from '@/platform/permissions'
import { log } from './log'

interface Offer {
  title: string
  content: string
  cancelText?: string
  /** When the settings don't open. */
  failure?: string
}

/** For a phone that keeps the app from something it needs: says so and leads to the settings. */
export function offerSettings({ title, content, cancelText, failure = '打开设置失败' }: Offer) {
  const openSettings = () =>
    openPermissionSettings().catch((error) => {
      log('error', 'permission-settings', '打开 App 权限设置失败：', error)
      uni.showToast({ title: failure, icon: 'none' })
    })
  uni.showModal({ title, content, cancelText, confirmText: '去设置', success: ({ confirm }) => confirm && openSettings() })
}

export const offerCameraSettings = (content: string) => offerSettings({ title: '需要相机权限', content })
