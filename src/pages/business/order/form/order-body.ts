import type { CancelOrder, DepositOrder, SaleOrder, TransferOrder } from '@/api/business'
import type { Member } from '@/api/member'
import { CourseType, NoYes, YesNo } from '@/utils/enumerations'
import { firstSku } from '@/utils/sku'
import { yuanToFen } from '@/utils/money'
import type { OrderForm } from './order-form'
import type { Held, Product } from './use-order-goods'

const partiesOf = ({ kind, store, values, member: { data: member } }: OrderForm) => ({
  orderType: kind.orderType,
  userId: values.userId,
  userName: member?.name ?? '',
  phone: member?.phone || undefined,
  storeId: store?.id,
  storeName: store?.name,
  ...followersOf(member),
})

const followersOf = (person?: Member) => ({
  staffId: person?.staffId ?? '',
  staffName: person?.staffName ?? '',
  coachId: person?.coachId ?? '',
  coachName: person?.coachName ?? '',
})

const performanceOf = ({ values }: OrderForm) => ({
  performanceStoreId: values.performanceStoreId,
  performanceStoreName: values.performanceStoreName,
  performanceOwnerId: values.performanceOwnerId,
  performanceOwnerName: values.performanceOwnerName,
})

function productOf(goods?: Held | Product) {
  const sku = goods && 'skuList' in goods ? firstSku(goods) : undefined
  return {
    spuId: goods?.spuId ?? '',
    spuName: goods?.spuName ?? '',
    skuId: goods?.skuId ?? sku?.skuId ?? '',
    skuName: goods?.skuName ?? sku?.skuName ?? '',
  }
}

const remainderOf = ({ held, heldValue }: OrderForm) => ({
  availableCount: held.data?.availableCount ?? 0,
  availableValue: heldValue,
})

/** 0: no limit. Courses that run by the month may have none to send. */
function validDaysOf({ kind, goods, days, isByLesson, staysUnlimited }: OrderForm) {
  if (staysUnlimited) return 0
  const takesNone = !kind.isCourse || (isByLesson && goods?.cardType !== CourseType.TRIAL)
  return days ?? (takesNone ? 0 : null)
}

function originOf(order: OrderForm) {
  if (order.kind.action === 'buy') return {}
  if (order.kind.action === 'renew') return { cardId: order.values.cardId, ...remainderOf(order) }
  const { spuId, spuName, skuId, skuName } = productOf(order.held.data)
  return {
    originCardId: order.values.cardId,
    originSpuId: spuId,
    originSpuName: spuName,
    originSkuId: skuId,
    originSkuName: skuName,
    ...remainderOf(order),
  }
}

function saleBody(order: OrderForm): SaleOrder {
  const { kind, values, price, coupon, validity } = order
  const isCardRenewal = kind.action === 'renew' && !kind.isCourse
  return {
    ...partiesOf(order),
    ...productOf(order.goods),
    ...originOf(order),
    buyCount: values.buyCount ?? 0,
    donateCount: values.donateCount ?? 0,
    validDays: validDaysOf(order),
    activeType: isCardRenewal ? undefined : values.activeType,
    validStartTime: validity.start,
    validEndTime: validity.end,
    manualAmount: yuanToFen(values.manualAmount),
    isUseCoupon: coupon ? NoYes.YES : NoYes.NO,
    couponAmount: price.couponAmount,
    userCouponId: coupon?.userCouponId,
    userCouponName: coupon?.name,
    orderAmount: price.orderAmount,
    isUseDeposit: values.deduction === 'deposit' ? NoYes.YES : NoYes.NO,
    depositAmount: price.depositAmount,
    payAmount: price.payAmount,
    ...performanceOf(order),
    donateTrailSkuId: kind.action === 'buy' && !kind.isCourse ? values.donateTrailSkuId : undefined,
    remark: values.remark,
  }
}

function buildTransferOrderBody(order: OrderForm): TransferOrder {
  const { store, values, payAmount, receiver } = order
  const followers = followersOf(receiver.data)
  return {
    ...partiesOf(order),
    ...productOf(order.held.data),
    ...remainderOf(order),
    cardId: values.cardId,
    newUserId: values.newUserId,
    newUserName: receiver.data?.name ?? '',
    newUserPhone: receiver.data?.phone || undefined,
    newStaffId: followers.staffId,
    newStaffName: followers.staffName,
    newCoachId: followers.coachId,
    newCoachName: followers.coachName,
    activeType: values.activeType,
    haveTransferAmount: payAmount > 0 ? YesNo.YES : YesNo.NO,
    transferAmount: payAmount,
    orderAmount: payAmount,
    payAmount,
    receiverStoreId: store?.id,
    receiverStoreName: store?.name,
    ...performanceOf(order),
    remark: values.remark,
  }
}

function buildRefundOrderBody(order: OrderForm): CancelOrder {
  const { kind, values, refundAmount } = order
  const kept = kind.isCourse
    ? { serviceFee: yuanToFen(values.serviceFee) }
    : { inputRefundAmount: yuanToFen(values.inputRefundAmount), deditAmount: yuanToFen(values.deditAmount) }
  return {
    ...partiesOf(order),
    ...productOf(order.held.data),
    ...remainderOf(order),
    cardId: values.cardId,
    ...kept,
    refundAmount,
    refundReason: values.refundReason,
  }
}

function depositBody({ kind, values, store, payAmount, member: { data: member } }: OrderForm): DepositOrder {
  return {
    orderType: kind.orderType,
    userId: values.userId,
    userName: member?.name ?? '',
    phone: member?.phone || undefined,
    orderAmount: payAmount,
    receiverStoreId: values.receiverStoreId || undefined,
    receiverStoreName: store?.name,
    remark: values.remark,
  }
}

const bodies = { buy: saleBody, renew: saleBody, upgrade: saleBody, transfer: buildTransferOrderBody, cancel: buildRefundOrderBody, deposit: depositBody }

/** What the form sends; money in fen. */
export const buildPostData = (order: OrderForm) => bodies[order.kind.action](order)
