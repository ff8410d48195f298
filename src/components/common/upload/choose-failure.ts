import { cameraPermission } from '@/platform/permissions'
import { offerCameraSettings } from '@/utils/permission-settings'
import { log } from '@/utils/log'

const place = 'UploadField'
const toast = (title: string) => uni.showToast({ title, icon: 'none' })

/** What went wrong when a file was chosen: the person backed out, the phone forbids it, or something that needs no words. */
export function chooseFailureOf(error: unknown): 'cancelled' | 'forbidden' | 'other' {
  const { errMsg, message } = (error ?? {}) as { errMsg?: string; message?: string }
  const text = String(typeof error === 'string' ? error : (errMsg ?? message ?? '')).trim().toLowerCase()
  if (text.includes('cancel') || ['chooseimage:fail', 'choosemedia:fail'].includes(text)) return 'cancelled'
  return /auth deny|authorize|permission|denied|camera|权限/.test(text) ? 'forbidden' : 'other'
}

const explainSettings = () =>
  offerCameraSettings('拍照上传需要使用相机，请前往系统设置开启相机权限，返回后重新点击拍照。')

function helpWithCamera() {
  try {
    switch (cameraPermission()) {
      case 'denied':
      case 'config error':
        return explainSettings()
      case 'not determined':
        return toast('请重新点击拍照并允许相机权限')
      case 'authorized':
        return toast('相机已授权，请重新尝试')
      default:
        return toast('无法获取相机权限状态')
    }
  } catch (error) {
    log('error', place, '检查相机权限失败：', error)
    toast('检查相机权限失败')
  }
}

/** Says nothing to a person who backed out; helps one whom the phone keeps from the camera. */
export function explainChooseFailure(error: unknown) {
  log('warn', place, '选择文件失败：', error)
  if (chooseFailureOf(error) === 'forbidden') helpWithCamera()
}
