import { ContractStatus } from '../../src/utils/enumerations/contract'
import { RefundStatus } from '../../src/utils/enumerations/finance'
import { BizProgressStatus, CardBizType, OrderStatus, RefundProgressStatus } from '../../src/utils/enumerations/order'
import { isCard, type Held } from '../world/business/holdings'
import { holdingOf, type Business, type Order, type Refund } from '../world/order/sales'
import type { World } from '../world/world'

/** One purchase, renewal, upgrade, transfer or cancellation, whether it stands in an order or in a refund. */
export interface Deal extends Business {
  /** CardBizType, CourseBizType. */
  bizType: number
  /** BizProgressStatus, RefundProgressStatus. */
  progress: number
  category: '0101' | '0102'
  /** What it is about now: what it has made, or what it is made with. */
  held?: Held
  userId: number
  newUserId?: number
  spuId?: number
  spuName: string
  storeId: number
  performanceStoreId: number
  performanceOwnerId: number
  staffId: number
  coachId: number
  createUser: number
  createTime: string
  completeTime?: string
  remark?: string
  order?: Order
  refund?: Refund
  /** The one that sold what a refund gives up. */
  contractOrder?: Order
}

function progressOfOrder({ status, contract }: Order) {
  if (status === OrderStatus.CANCELLED) return BizProgressStatus.FAILED
  if (!contract) return BizProgressStatus.PAYING
  if (contract.status === ContractStatus.APPROVING) return BizProgressStatus.APPROVING
  return contract.status === ContractStatus.SIGNING ? BizProgressStatus.SIGNING : BizProgressStatus.DONE
}

function progressOfRefund({ status, approval }: Refund) {
  const { REFUNDING, APPROVING, DONE, REJECTED, FAILED } = RefundProgressStatus
  if (status === RefundStatus.PENDING) return approval ? APPROVING : REFUNDING
  if (status === RefundStatus.DONE) return DONE
  return status === RefundStatus.FAILED ? REJECTED : FAILED
}

const dealOfOrder = (world: World, order: Order, business: Business): Deal => ({
  ...order,
  ...business,
  progress: progressOfOrder(order),
  category: order.cardCategory!,
  held: holdingOf(world, order.newCardId ?? order.cardId),
  storeId: order.receiverStoreId,
  order,
  contractOrder: order,
})

function dealOfRefund(world: World, refund: Refund, business: Business): Deal {
  const contractOrder = world.orders.find(({ newCardId }) => newCardId === refund.cardId)
  return {
    ...refund,
    ...business,
    bizType: CardBizType.CANCEL,
    progress: progressOfRefund(refund),
    category: refund.cardCategory!,
    held: holdingOf(world, refund.cardId),
    performanceStoreId: refund.storeId,
    performanceOwnerId: contractOrder?.performanceOwnerId ?? 0,
    remark: undefined,
    refund,
    contractOrder,
  }
}

/** Everything that has become of cards and courses, oldest first. */
export const dealsOf = (world: World): Deal[] => [
  ...world.orders.flatMap((order) => (order.business ? dealOfOrder(world, order, order.business) : [])),
  ...world.refunds.flatMap((refund) => (refund.business ? dealOfRefund(world, refund, refund.business) : [])),
]

/** Begun from this holding, or made by it. */
export const isAbout = ({ before, held }: Deal, cardId: number) => before?.cardId === cardId || held?.cardId === cardId

export const cardNoOf = ({ before, held }: Pick<Deal, 'before' | 'held'>) =>
  [before, held].flatMap((entry) => (entry && isCard(entry) ? entry.cardNo : []))[0]

/** The order behind it; a refund counts as one. */
export function orderOf({ order, refund, progress }: Deal) {
  if (!refund) return { orderNo: order?.orderNo, orderStatus: order?.status, orderType: order?.orderType, sourceType: order?.sourceType }
  const { DONE } = RefundProgressStatus
  const orderStatus = progress === DONE ? OrderStatus.DONE : progress > DONE ? OrderStatus.CANCELLED : OrderStatus.SERVING
  return { orderNo: refund.refundNo, orderStatus }
}
