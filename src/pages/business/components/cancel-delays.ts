import { businessApi } from '@/api/business'
import { log } from '@/utils/log'

/** Takes days back that were given to cards; whether it was done. The back end checks all of them before it changes one. */
export async function cancelDelays(ids: number[]) {
  try {
    await businessApi.cancelDelayValid({ ids })
    await businessApi.cancelDelay({ ids })
  } catch (error) {
    log('error', 'business', '撤销延时失败:', error) // the request has said why
    return false
  }
  uni.showToast({ title: '取消成功', icon: 'none' })
  return true
}
