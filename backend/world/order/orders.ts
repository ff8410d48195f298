import { ContractSignType, ContractStatus } from '../../../src/utils/enumerations/contract'
import { PayChannel, PaymentType } from '../../../src/utils/enumerations/finance'
import { MemberCouponStatus } from '../../../src/utils/enumerations/marketing'
import { orderKinds, OrderStatus, OrderType } from '../../../src/utils/enumerations/order'
import { ActivationType } from '../../../src/utils/enumerations/product'
import { Refusal } from '../../refusal'
import { endOf, FreezeSource, freeze, release, renew, snapshotOf, type Held } from '../business/holdings'
import { cycleOf } from '../business/holdings-signing'
import { balanceOf } from './deposits'
import { bringIntoForce } from './in-force'
import { payBack } from './refunds'
import { decide, holdingOf, numberFor, refuseUnlessOpen, type Decision, type Order, type SaleWorld, type SignedContract } from './sales'

const freezeSources: Partial<Record<OrderType, number>> = {
  [OrderType.RENEW_CARD]: FreezeSource.RENEW,
  [OrderType.RENEW_PT_COURSE]: FreezeSource.RENEW,
  [OrderType.UPGRADE_CARD]: FreezeSource.UPGRADE,
  [OrderType.UPGRADE_PT_COURSE]: FreezeSource.UPGRADE,
  [OrderType.TRANSFER_CARD]: FreezeSource.TRANSFER,
  [OrderType.TRANSFER_PT_COURSE]: FreezeSource.TRANSFER,
}

const couponOf = ({ coupons }: SaleWorld, { userCouponId }: Order) =>
  coupons.find((coupon) => coupon.userCouponId === userCouponId)

/** What the order form, or the maker of the demo club, says of an order. */
export type OrderDraft = Omit<Order, 'id' | 'orderNo' | 'status' | 'serviceAmount' | 'channel' | 'business'>

/** A new order waits for its payment. Nothing else has changed yet. */
export function placeOrder(world: SaleWorld, draft: OrderDraft): Order {
  const id = world.orders.length + 1
  const held = holdingOf(world, draft.cardId)
  const before = held && snapshotOf(held)
  const isRenewal = draft.kind === OrderType.RENEW_CARD || draft.kind === OrderType.RENEW_PT_COURSE
  // Assigned to the draft: spreading so many fields takes a hundred times as long, and the demo club has hundreds of orders.
  const order: Order = Object.assign(draft, {
    id,
    orderNo: numberFor('DD', draft.createTime, id),
    status: OrderStatus.UNPAID,
    serviceAmount: 0,
    channel: PayChannel.OWN,
    business: draft.terms && { bizId: 30_000 + id, before, after: isRenewal ? renewed(held!, draft) : undefined },
  })
  world.orders.push(order)
  return order
}

function renewed(held: Held, draft: OrderDraft) {
  const after = snapshotOf(held)
  renew(after, draft.terms!, cycleOf({ ...draft.terms!, ...draft }), draft.createTime)
  return after
}

export interface Payment {
  time: string
  /** PaymentType; none when there is nothing to pay. */
  way?: number
  fee?: number
}

/** Paid, an order holds what it will use up, until it is in force or rejected. */
export function payOrder(world: SaleWorld, order: Order, { time, way, fee = 0 }: Payment) {
  const held = holdingOf(world, order.cardId)
  const coupon = couponOf(world, order)
  if (order.status !== OrderStatus.UNPAID) throw new Refusal('订单不是待支付状态')
  if (held) refuseUnlessOpen(held, order.kind!)
  if (order.userCouponId && coupon?.status !== MemberCouponStatus.USABLE) throw new Refusal('代金券已不可用，请重新下单')
  if (order.depositAmount > 0 && order.depositAmount > balanceOf(world, order.userId).availableBalance)
    throw new Refusal('定金余额不足，请重新下单')

  order.status = OrderStatus.PAID
  order.payTime = time
  order.paymentType = way
  order.serviceAmount = fee
  if (way === PaymentType.SCAN)
    order.paymentNo = `4200${numberFor('', time, order.id)}${String(order.id * 7919).padStart(8, '0')}`
  if (held) freeze(held, freezeSources[order.kind!]!)
  if (coupon) coupon.status = MemberCouponStatus.FROZEN
  if (order.depositAmount) order.holdsDeposit = true

  order.contract = {
    id: 60_000 + order.id,
    contractNo: numberFor('HT', time, order.id),
    status: ContractStatus.APPROVING,
    signType: world.saleRules.signedOnline.includes(order.kind!) ? ContractSignType.ONLINE : ContractSignType.PAPER,
    createTime: time,
    endTime: endSold(order, held),
    images: [],
  }
  if (!needsApproval(world, order)) return agree(world, order, time)
  if (world.saleRules.approvers.contract) order.contract.approval = { taskId: 70_000 + order.id }
}

/** What is handed over at once keeps its end; what begins with its first use has none yet. */
function endSold({ terms, newUserId }: Order, held?: Held) {
  if (newUserId) return terms?.activeType === ActivationType.AT_ONCE ? held?.expireTime : undefined
  return terms?.validEndTime && endOf(terms.validEndTime)
}

/** A deposit only when it isn't the usual one. */
function needsApproval({ saleRules, brandSettings }: SaleWorld, { kind, orderAmount }: Order) {
  const usual = brandSettings.deposit.deposit_value as { amount: number }
  if (kind === OrderType.BUY_DEPOSIT && orderAmount === usual.amount) return false
  return saleRules.approvedItems.includes(orderKinds[kind!]!.bizFlowItem)
}

/** The club agrees: on paper the order is in force, else the member has to sign. */
function agree(world: SaleWorld, order: Order, time: string) {
  const contract = order.contract!
  if (contract.signType === ContractSignType.PAPER) return sign(world, order, time)
  contract.status = ContractStatus.SIGNING
  contract.sentTime = time
}

/** Signed, by whomever and however: what was sold comes into being. */
export function sign(world: SaleWorld, order: Order, time: string) {
  const contract = order.contract!
  const held = holdingOf(world, order.cardId)
  const coupon = couponOf(world, order)
  if (held) release(held)
  if (coupon) Object.assign(coupon, { status: MemberCouponStatus.USED, useTime: time })
  order.completeTime = time
  contract.signTime = time
  contract.status = ContractStatus.IN_FORCE
  bringIntoForce(world, order, time)
}

export function decideOrder(world: SaleWorld, order: Order, decision: Decision) {
  decide(order.contract?.approval, decision)
  if (decision.result === 'approved') agree(world, order, decision.time)
  else reject(world, order, decision.time)
}

/** Everything that the order held is free again, and the money goes back. */
function reject(world: SaleWorld, order: Order, time: string) {
  const held = holdingOf(world, order.cardId)
  const coupon = couponOf(world, order)
  if (held) release(held)
  if (coupon) coupon.status = MemberCouponStatus.USABLE
  order.holdsDeposit = undefined
  order.status = OrderStatus.CANCELLED
  order.contract!.status = ContractStatus.REJECTED
  if (order.payAmount) payBack(world, order, time)
}

/** An electronic contract that the member hasn't signed is signed on paper instead. */
export function signOnPaper(world: SaleWorld, order: Order | undefined, time: string) {
  if (order?.contract?.signType !== ContractSignType.ONLINE || order.contract.status !== ContractStatus.SIGNING)
    throw new Refusal('只有待会员签署的电子合同可以转为线下签署')
  order.contract.signType = ContractSignType.PAPER
  sign(world, order, time)
}

/** Contracts that members signed in their own app. */
export const signedOnline = (orders: Order[]) =>
  orders.flatMap(({ orderNo, receiverStoreId, contract }) =>
    contract?.signType === ContractSignType.ONLINE && contract.signTime
      ? [{ orderNo, storeId: receiverStoreId, time: contract.signTime }]
      : [],
  )

const anHour = 60 * 60 * 1000
const hoursBetween = (first: string, last: string) =>
  (Date.parse(last.replace(' ', 'T')) - Date.parse(first.replace(' ', 'T'))) / anHour

/** Members sign within the hour; what was sold ends on its day. */
export function passOrderTime(world: SaleWorld, now: string) {
  for (const order of world.orders) {
    const { contract } = order
    if (!contract) continue
    if (contract.status === ContractStatus.SIGNING && contract.sentTime && hoursBetween(contract.sentTime, now) >= 1)
      sign(world, order, now)
    if (contract.status === ContractStatus.IN_FORCE) passContractTime(world, order, contract, now)
  }
}

/** The days of what begins with its first use are known only then. */
function passContractTime(world: SaleWorld, { newCardId }: Order, contract: SignedContract, now: string) {
  if (!contract.endTime && newCardId) contract.endTime = holdingOf(world, newCardId)?.expireTime
  if (contract.endTime && contract.endTime < now) contract.status = ContractStatus.ENDED
}
