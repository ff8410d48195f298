import { albumPermission } from '@/platform/permissions'
import { saveToAlbum } from '@/platform/photo-album'
import { writePicture } from '@/platform/picture-files'
import { log } from '@/utils/log'
import { offerSettings } from '@/utils/permission-settings'
import { missingPicture } from '@/utils/picture-data'

/** What a page says while its picture is saved. */
export const savingTexts = {
  busy: '正在下载图片',
  done: '图片下载完成',
  failed: '图片下载失败，请稍后重试',
}

const offerAlbumSettings = (button: string) =>
  offerSettings({
    title: '需要相册权限',
    content: `保存分享图片需要访问系统相册，请在设置中允许“照片和视频”权限。授权后返回本页，再点击${button}。`,
    cancelText: '稍后',
    failure: '打开设置失败，请手动开启权限',
  })

/** Phones name a refusal by its number or in words. */
function isPermissionError(error: unknown) {
  const { code, errCode, errMsg, message } = (error ?? {}) as Record<string, unknown>
  return (code ?? errCode) === 12 || /permission/i.test(String(errMsg ?? message))
}

function isAlbumClosed() {
  try {
    return ['denied', 'config error'].includes(albumPermission())
  } catch (error) {
    log('error', 'save-picture', '检查相册权限失败', error) // the phone will ask
    return false
  }
}

interface Saving {
  /** The button that was tapped. */
  button: string
  /** Of the file that a browser downloads. */
  name: string
  texts: typeof savingTexts
}

/** Puts the picture that `take` makes into the phone's album. Never rejects: the user has been told. */
export async function savePicture(take: () => Promise<string>, { button, name, texts }: Saving) {
  if (isAlbumClosed()) return offerAlbumSettings(button)
  uni.showLoading({ title: texts.busy, mask: true })
  try {
    await saveToAlbum(await writePicture(await take()), `${name}.png`)
    uni.hideLoading()
    uni.showToast({ title: texts.done, icon: 'none' })
  } catch (error) {
    log('error', 'save-picture', '分享图片生成失败', error)
    uni.hideLoading()
    if (isPermissionError(error)) return offerAlbumSettings(button)
    const isMissing = (error as Error | undefined)?.message === missingPicture
    uni.showToast({ title: isMissing ? missingPicture : texts.failed, icon: 'none' })
  }
}
