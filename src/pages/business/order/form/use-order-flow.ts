import { reactive, ref } from 'vue'
import { payApi } from '@/api/order/pay'
import type { PaymentOrder, RefundOrder } from '@/api/finance/payments'
import { OrderStatus, RefundStatus } from '@/utils/enumerations'
import { log } from '@/utils/log'
import { OrderStep, type OrderContext } from '../order-context'
import { OrderResultType, refundResult } from '../rules/results'
import type { useOrderSubmit, PayMode, SubmitMode } from './use-order-submit'
import { usePayment } from './use-payment'

const toast = (title: string) => void uni.showToast({ title, icon: 'none' })

/** From the tap on a button to the next step: the order is made, paid if there is something to pay, and followed up. */
export function useOrderFlow(context: OrderContext, { submitOrder }: Pick<ReturnType<typeof useOrderSubmit>, 'submitOrder'>) {
  const payment = usePayment()
  /** None was chosen yet. */
  const payMode = ref<PayMode>()
  /** What stands over the form. */
  const shown = reactive({ sheet: false, paid: false, refund: false })
  const isBusy = ref(false)

  const complete = () => (context.currentStep = OrderStep.COMPLETION)

  function showContract() {
    payment.order = undefined
    context.currentStep = OrderStep.CONTRACT
  }

  /** The order stays until its contract is shown: the leaving sheet still names its amount. */
  function succeed() {
    shown.sheet = false
    shown.paid = true
  }

  async function go(mode: SubmitMode) {
    if (isBusy.value || payment.isTaking) return
    isBusy.value = true
    try {
      // An order whose sheet was closed may have been paid since: another one would be taken twice. One that costs nothing has no sheet.
      if (payment.order && (await payment.ask()) === 'paid') return payMode.value ? succeed() : showContract()
      payment.order = undefined
      const answer = await submitOrder(mode)
      if (answer === undefined) return
      if (context.isRefund) followRefund(answer as RefundOrder)
      else await followOrder(answer as PaymentOrder, mode)
    } catch (error) {
      log('warn', 'order', '提交失败:', error) // the request has said why
    } finally {
      isBusy.value = false
    }
  }

  async function followOrder(order: PaymentOrder | null, mode: SubmitMode) {
    context.orderData = order ?? undefined
    if (order?.status === OrderStatus.CANCELLED) return toast('订单已失效')
    if (order?.status === OrderStatus.PAID || order?.status === OrderStatus.DONE) return showContract()
    if (order?.status !== OrderStatus.UNPAID) return toast('未知订单状态')
    payment.order = order
    if (mode !== 'next') {
      payMode.value = mode
      shown.sheet = true
    } else if (await payment.take((orderNo) => payApi.orderPayWithNoCash({ data: { orderNo } }))) showContract()
  }

  function followRefund(refund: RefundOrder | null) {
    context.refundData = refund ?? undefined
    const { PENDING, DONE, FAILED_ONLINE } = RefundStatus
    if (![PENDING, DONE, FAILED_ONLINE].includes(Number(refund?.status))) toast('未知退款订单状态')
    context.resultType = refundResult(refund ?? {}, context.approval.isFlow)
    if (context.resultType === OrderResultType.REFUND_PROCESSING) shown.refund = true
    else complete()
  }

  return reactive({ payment, payMode, shown, isBusy, go, succeed, showContract, complete })
}
