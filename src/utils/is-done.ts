import { log } from './log'

/**
 * Waits for a change and says that it is made: `if (await isDone(api.cancel({ id }), '取消成功')) refresh()`.
 * False after a refusal: its request has said why.
 */
export async function isDone(change: Promise<unknown>, text: string) {
  try {
    await change
  } catch (error) {
    log('error', 'is-done', '操作失败:', error)
    return false
  }
  uni.showToast({ title: text, icon: 'success' })
  return true
}
