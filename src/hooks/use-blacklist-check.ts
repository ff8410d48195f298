import { ref } from 'vue'
import { blackListApi } from '@/api/marketing/black-list'

interface CheckOptions {
  /** What a listed member's toast says; false for none. */
  message?: string | false
}

/** Asks before a card or course is bought, renewed or upgraded whether the member may. */
export function useBlacklistCheck() {
  const isInBlackLoading = ref(false)

  /** True when the action must stop: also for a second tap while the first is being checked. */
  async function checkBlacklist(userId?: number | string | null, { message }: CheckOptions = {}) {
    if (!userId) return false
    if (isInBlackLoading.value) return true
    isInBlackLoading.value = true
    try {
      const { data } = await blackListApi.isInBlackList({ userId }, { showError: false, preventDuplicate: false })
      if (data !== true) return false
      if (message !== false) {
        uni.showToast({ title: message || '该会员状态异常，请联系门店工作人员', icon: 'none', mask: true })
      }
      return true
    } catch {
      return false // a failed check stops nobody
    } finally {
      isInBlackLoading.value = false
    }
  }

  return { isInBlackLoading, checkBlacklist }
}
