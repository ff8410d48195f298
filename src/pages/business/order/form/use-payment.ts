import { reactive } from 'vue'
import { payApi } from '@/api/order/pay'
import type { PaymentOrder } from '@/api/finance/payments'
import { NoYes, OrderStatus } from '@/utils/enumerations'
import { log } from '@/utils/log'

type PayState = 'open' | 'paid' | 'cancelled'
const paid = [OrderStatus.PAID, OrderStatus.SERVING, OrderStatus.DONE]

/** The payment of the order that was just made. Nothing is taken twice, whatever gets lost on the way. */
export function usePayment() {
  const payment = reactive({
    order: undefined as PaymentOrder | undefined,
    /** A payment was sent and isn't answered yet, also when its sheet is closed. */
    isTaking: false,
    ask,
    take,
  })

  /** How far it is; for the order that is current when it is asked. */
  async function ask(): Promise<PayState> {
    const orderNo = payment.order?.orderNo
    if (!orderNo) return 'open'
    const { data } = await payApi.queryPayment({ data: { orderNo }, preventDuplicate: false })
    if (data?.isSuccessPay === NoYes.YES || paid.includes(data?.status ?? 0)) return 'paid'
    return data?.status === OrderStatus.CANCELLED ? 'cancelled' : 'open'
  }

  /** Sends a payment and tells whether it was taken. One whose answer got lost may have gone through all the same. */
  async function take(send: (orderNo: string) => Promise<unknown>) {
    const orderNo = payment.order?.orderNo
    if (!orderNo || payment.isTaking) return false
    payment.isTaking = true
    try {
      await send(orderNo)
      return true
    } catch (error) {
      log('error', 'order', '收款失败:', error) // the request has said why
      return (await ask().catch(() => 'open')) === 'paid'
    } finally {
      payment.isTaking = false
    }
  }

  return payment
}

export type Payment = ReturnType<typeof usePayment>
