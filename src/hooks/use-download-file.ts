import { ref } from 'vue'
import { openDocument } from '@/platform/document-viewer'
import { downloadFile as fetchFile } from '@/utils/download'
import { log } from '@/utils/log'
import { storedFileName } from '@/utils/stored-file'

const place = 'useDownloadFile'

const showText = (title: string) => uni.showToast({ title, icon: 'none' })

function explain(error: unknown, otherwise: string) {
  const { message, errMsg = message } = (error ?? {}) as { message?: string; errMsg?: string }
  if (errMsg?.includes('downloadFile:fail')) return '网络连接失败，请检查网络'
  if (errMsg?.includes('saveFile:fail')) return '文件保存失败，请检查存储权限'
  return otherwise
}

/** Downloads documents and opens them; one at a time on each screen. */
export function useDownloadFile({
  showLoading = true,
  loadingTitle = '下载中...',
  successTitle = '下载完成',
  failTitle = '下载失败',
} = {}) {
  const isDownloading = ref(false)
  const progress = ref(0)

  /** Whether the document was opened. Never rejects: the user has been told. */
  async function downloadFile(url?: string) {
    if (!url) {
      showText('文件链接不存在')
      return false
    }
    if (isDownloading.value) {
      showText('正在下载中，请稍候')
      return false
    }
    isDownloading.value = true
    if (showLoading) uni.showLoading({ title: loadingTitle, mask: true })
    try {
      const file = await fetchFile(url, { onProgress: (percent) => (progress.value = percent) })
      await openDocument(file, storedFileName(url))
      uni.hideLoading()
      uni.showToast({ title: successTitle, icon: 'success' })
      return true
    } catch (error) {
      log('error', place, '下载失败：', error)
      uni.hideLoading()
      showText(explain(error, failTitle))
      return false
    } finally {
      isDownloading.value = false
      progress.value = 0
    }
  }

  async function previewPDF(url?: string) {
    if (!url) return showText('文件链接不存在')
    uni.showLoading({ title: '加载中...', mask: true })
    try {
      await openDocument(await fetchFile(url), storedFileName(url))
      uni.hideLoading()
    } catch (error) {
      log('error', place, '预览PDF失败：', error)
      uni.hideLoading()
      showText('文档预览失败')
    }
  }

  return { isDownloading, progress, downloadFile, previewPDF }
}
