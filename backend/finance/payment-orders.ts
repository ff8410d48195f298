import type { PaymentOrder } from '../../src/api/finance/approval'
import { PaymentType } from '../../src/utils/enumerations/finance'
import { OrderStatus } from '../../src/utils/enumerations/order'
import { NoYes } from '../../src/utils/enumerations/product'
import { personOf, storeName } from '../names'
import { brand } from '../world/brand'
import type { Order } from '../world/order/sales'
import type { World } from '../world/world'

/** Everything that an order was paid with: PaymentType ids. */
export function paymentTypesOf({ payTime, paymentType, depositAmount, couponAmount }: Order) {
  if (!payTime) return []
  return [paymentType || [], depositAmount ? PaymentType.DEPOSIT : [], couponAmount ? PaymentType.COUPON : []].flat()
}

export const isPaid = ({ payTime, status }: Order) => !!payTime && status !== OrderStatus.CANCELLED

export function showPaymentOrder(world: World, order: Order): PaymentOrder {
  const person = personOf(world, order.userId)
  return {
    id: order.id,
    orderNo: order.orderNo,
    orderType: order.orderType,
    sourceType: order.sourceType,
    bizType: order.bizType,
    status: order.status,
    isSuccessPay: isPaid(order) ? NoYes.YES : NoYes.NO,
    userId: order.userId,
    name: person?.name ?? '',
    phone: person?.phone ?? '',
    gender: person?.gender,
    avatar: person?.photo,
    photo: person?.photo,
    spuName: order.spuName,
    cardCategory: order.cardCategory,
    channel: order.channel,
    paymentNo: order.paymentNo,
    paymentTypeDesc: paymentTypesOf(order).map((type) => PaymentType.get(type)!),
    originPrice: order.originPrice,
    salePrice: order.salePrice,
    orderAmount: order.orderAmount,
    couponAmount: order.couponAmount,
    depositAmount: order.depositAmount,
    payAmount: order.payAmount,
    serviceAmount: order.serviceAmount,
    actualReceiveAmount: order.payAmount - order.serviceAmount,
    paymentName: brand.name,
    storeId: order.receiverStoreId,
    receiverStoreId: order.receiverStoreId,
    receiverStoreName: storeName(world, order.receiverStoreId),
    performanceStoreId: order.performanceStoreId,
    createTime: order.createTime,
    payTime: order.payTime,
    completeTime: order.completeTime,
    contractNo: order.contract?.contractNo,
    remark: order.remark,
  }
}
