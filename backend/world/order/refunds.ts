import { ContractStatus } from '../../../src/utils/enumerations/contract'
import { RefundChannel, RefundEvent, RefundStatus, RefundWay } from '../../../src/utils/enumerations/finance'
import { Refusal } from '../../refusal'
import { FinishSource, freeze, FreezeSource, giveUp, release, snapshotOf } from '../business/holdings'
import { changeDeposit } from './deposits'
import { decide, holdingOf, numberFor, type Decision, type Order, type Refund, type SaleWorld } from './sales'

/** BizFlowItem that the refund of each event needs approval for. */
const flowItems: Record<number, string | undefined> = {
  [RefundEvent.CANCELLED]: 'member_card_refund',
  [RefundEvent.DEPOSIT]: 'member_balance_refund',
}

type RefundDraft = Omit<
  Refund,
  'id' | 'refundNo' | 'status' | 'refundWay' | 'refundChannel' | 'files' | 'business' | 'approval'
>

function makeRefund(world: SaleWorld, draft: RefundDraft): Refund {
  const id = world.refunds.length + 1
  const refund = Object.assign({}, draft, {
    id,
    refundNo: numberFor('TK', draft.createTime, id),
    status: RefundStatus.PENDING,
    refundWay: RefundWay.ONLINE,
    refundChannel: RefundChannel.SCAN,
    files: [],
  })
  world.refunds.push(refund)
  return refund
}

export const refundFlowItem = ({ refundEvent }: Pick<Refund, 'refundEvent'>) => flowItems[refundEvent]

export const needsRefundApproval = ({ saleRules }: SaleWorld, refundEvent: number) =>
  saleRules.approvedItems.includes(flowItems[refundEvent]!)

/** Asks for money back: it waits for an approval where the brand wants one, else it flows at once. */
export function requestRefund(world: SaleWorld, draft: RefundDraft) {
  const refund = makeRefund(world, draft)
  const held = holdingOf(world, refund.cardId)
  if (held) {
    refund.business = { bizId: 40_000 + refund.id, before: snapshotOf(held) }
    freeze(held, FreezeSource.CANCEL)
  }
  if (!needsRefundApproval(world, refund.refundEvent)) refundNow(world, refund, refund.createTime)
  else if (world.saleRules.approvers.refund) refund.approval = { taskId: 80_000 + refund.id }
  return refund
}

export function decideRefund(world: SaleWorld, refund: Refund, decision: Decision) {
  decide(refund.approval, decision)
  if (decision.result === 'approved') return refundNow(world, refund, decision.time)
  refund.status = RefundStatus.FAILED
  const held = holdingOf(world, refund.cardId)
  if (held) release(held)
}

function refundNow(world: SaleWorld, refund: Refund, time: string) {
  refund.status = RefundStatus.DONE
  refund.completeTime = time
  if (refund.refundEvent === RefundEvent.DEPOSIT) {
    refund.balanceAfter = changeDeposit(world, refund.userId, -refund.refundAmount)
    // Nothing is left for the orders that had counted on it.
    for (const order of world.orders) if (order.userId === refund.userId) order.holdsDeposit = undefined
  }
  const held = holdingOf(world, refund.cardId)
  if (!held) return
  giveUp(held, FinishSource.CANCELLED, time)
  const contracts = world.orders.flatMap((order) => (order.newCardId === held.cardId && order.contract) || [])
  for (const contract of contracts)
    Object.assign(contract, { status: ContractStatus.REVOKED, cancelTime: time, cancelReason: refund.reason })
  const newest = contracts.find(({ contractNo }) => contractNo === held.contractNo)
  if (newest) newest.refundNo = refund.refundNo
}

interface HandRefund {
  /** How it was paid: 1 WeChat, 2 Alipay, 3 收钱吧. */
  refundChannel: number
  files: Refund['files']
  remark?: string
  time: string
}

/** RefundChannel codes of what the form calls 1, 2 and 3. */
const channelOf: Record<number, number> = { 1: RefundChannel.WECHAT, 2: RefundChannel.ALIPAY, 3: RefundChannel.SCAN }

/** The bank had refused it, and staff have paid it back themselves. */
export function refundByHand(
  world: SaleWorld,
  refund: Refund | undefined,
  { refundChannel, files, remark, time }: HandRefund,
) {
  if (refund?.status !== RefundStatus.FAILED_ONLINE || refund.refundEvent === RefundEvent.CANCELLED)
    throw new Refusal('该退款订单不能线下退款')
  refundNow(world, refund, time)
  Object.assign(refund, { refundWay: RefundWay.OFFLINE, refundChannel: channelOf[refundChannel] ?? refundChannel, files, remark })
}

/** What was paid for an order that the club rejected. */
export function payBack(world: SaleWorld, order: Order, time: string) {
  const refund = makeRefund(world, {
    refundEvent: RefundEvent.REJECTED,
    orderNo: order.orderNo,
    paymentNo: order.paymentNo,
    userId: order.userId,
    cardCategory: order.cardCategory,
    spuId: order.spuId,
    spuName: order.spuName,
    refundAmount: order.payAmount,
    keptAmount: 0,
    storeId: order.receiverStoreId,
    staffId: order.staffId,
    coachId: order.coachId,
    createUser: order.createUser,
    createTime: time,
    reason: order.contract?.approval?.comment,
  })
  refund.status = RefundStatus.DONE
  refund.completeTime = time
}
