import { openDocument } from '@/platform/document-viewer'
import { downloadFile } from '@/utils/download'
import { log } from '@/utils/log'
import { storedFileName } from '@/utils/stored-file'

/** Shows a contract's file in the phone's viewer, or says why it can't. */
export async function openAttachment(url?: string) {
  const explain = (title: string) => uni.showToast({ title, icon: 'none' })
  if (!url) return explain('附件不存在')
  uni.showLoading({ title: '加载中...', mask: true })
  let problem = '附件加载失败'
  try {
    const file = await downloadFile(url)
    problem = '附件预览失败'
    await openDocument(file, storedFileName(url))
    uni.hideLoading()
  } catch (error) {
    log('error', 'business', `${problem}:`, error)
    uni.hideLoading()
    explain(problem)
  }
}
