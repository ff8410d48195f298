import { onBeforeUnmount, ref } from 'vue'
import type { PaymentOrder, RefundOrder } from '@/api/finance/payments'
import { useBlacklistCheck } from '@/hooks/use-blacklist-check'
import { needsBlacklistCheck } from '@/utils/enumerations'
import type { OrderContext } from '../order-context'
import { buildPostData } from './order-body'
import type { OrderForm } from './order-form'

/** How staff go on: without a payment, or with one of three. */
export type SubmitMode = 'next' | PayMode
/** The member's pay code is scanned, the member scans a code, or pays in cash. */
export type PayMode = 'bsc' | 'csb' | 'offline'

const unapprovable = (title: string, content: string) => ({ title, content, showCancel: false, confirmText: '我知道了' })
const noDepositFlow = unapprovable(
  '未配置定金金额调整审批流程',
  '定金金额调整默认需要审批，请联系管理员完成审批流程配置后再试！',
)
const noRefundFlow = (what: string) =>
  unapprovable('未配置退款审批流程', `未配置退款审批流程，不能${what}/撤销合同，请联系管理员完成审批流程配置后再试！`)

/** Sends the order once everything is in order. */
export function useOrderSubmit(context: OrderContext, order: OrderForm, isFilledIn: () => Promise<boolean>) {
  const { checkBlacklist } = useBlacklistCheck()
  const submitLoading = ref(false)
  /** Whoever has gone back by then sends nothing; an order that was on its way leads nowhere and stays unpaid. */
  let isLeft = false
  onBeforeUnmount(() => (isLeft = true))

  /** Stops what nobody could approve: it would hang for ever. */
  async function approvalFlowGuard() {
    const { action, isCourse } = order.kind
    const { amount } = order.depositRule
    const isOtherDeposit = action === 'deposit' && amount !== undefined && order.values.orderAmount !== amount
    if (action !== 'cancel' && !isOtherDeposit) return true
    const { isOn, isFlow } = await context.getApprovalConfig()
    if (!isOn || isFlow) return true
    uni.showModal(action === 'deposit' ? noDepositFlow : noRefundFlow(isCourse ? '退课' : '退卡'))
    return false
  }

  /** Gives the order, null when the answer has none, or nothing when nobody waits for one. A refusal rejects: the request has said why. */
  async function submitOrder(mode: SubmitMode): Promise<PaymentOrder | RefundOrder | null | undefined> {
    if (submitLoading.value || order.isLoading) return undefined
    submitLoading.value = true
    try {
      if (!(await isFilledIn())) return undefined
      if (needsBlacklistCheck(order.kind.orderType) && (await checkBlacklist(order.values.userId))) return undefined
      if (!(await approvalFlowGuard())) return undefined
      // The amount changed after the tap: staff see other buttons now.
      if (order.kind.action !== 'cancel' && (mode === 'next') !== (order.payAmount === 0)) return undefined
      if (isLeft) return undefined
      const member = order.member.data
      const { data } = await order.kind.send({ data: buildPostData(order) as never })
      context.userData = member
      return isLeft ? undefined : (data ?? null)
    } finally {
      submitLoading.value = false
    }
  }

  return { submitLoading, submitOrder }
}
