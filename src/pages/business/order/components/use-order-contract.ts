import { ref } from 'vue'
import { contractApi } from '@/api/finance/contract'
import { log } from '@/utils/log'
import type { OrderContext } from '../order-context'

/** The contract that was made for the order. Until it has come its order speaks for it. */
export function useOrderContract(context: OrderContext) {
  const isLoading = ref(false)

  async function load() {
    const orderNo = context.orderData?.orderNo
    if (!orderNo) return undefined
    isLoading.value = true
    try {
      const { data } = await contractApi.commonInfoByOrderNo({ orderNo })
      context.contractData = data?.id ? data : undefined
    } catch (error) {
      log('error', 'order', '获取合同失败:', error) // the request has said why
    }
    isLoading.value = false
    return context.contractData
  }

  return { isLoading, load }
}
