import { isCard, type Held } from '../world/business/holdings'
import { OrderStatus, ContractStatus, holdingOf, type Business, type Order, type Refund } from '../world/order/sales'
import { RefundStatus } from '../world/order/refunds'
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

const cancellation = 5
const [paying, approving, signing, done, failed] = [1, 2, 3, 4, 5]
const refunded = 3
const rejected = 4

function progressOfOrder({ status, contract }: Order) {
  if (status === OrderStatus.CANCELLED) return failed
  if (!contract) return paying
  if (contract.status === ContractStatus.APPROVING) return approving
  return contract.status === ContractStatus.SIGNING ? signing : done
}

function progressOfRefund({ status, approval }: Refund) {
  if (status === RefundStatus.PENDING) return approval ? approving : paying
  if (status === RefundStatus.DONE) return refunded
  return status === RefundStatus.FAILED ? rejected : failed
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
    bizType: cancellation,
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

const [underWay, paidBack, refused] = [3, 4, 5]

/** The order behind it; a refund counts as one. */
export function orderOf({ order, refund, progress }: Deal) {
  if (!refund) return { orderNo: order?.orderNo, orderStatus: order?.status }
  const orderStatus = progress === refunded ? paidBack : progress > refunded ? refused : underWay
  return { orderNo: refund.refundNo, orderStatus }
}
