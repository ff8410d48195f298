import type { PaymentOrder } from '../../src/api/finance/approval'
import { PaymentType } from '../../src/utils/enumerations/finance'
import { personOf, storeName } from '../names'
import { brand } from '../world/brand'
import { OrderStatus, type Order } from '../world/order/sales'
import type { World } from '../world/world'

const [byDeposit, byCoupon] = [2, 5]
const [unpaid, paid] = [1, 2]

/** Everything that an order was paid with: PaymentType ids. */
export const paymentTypesOf = ({ payTime, paymentType, depositAmount, couponAmount }: Order) =>
  payTime
    ? [...(paymentType ? [paymentType] : []), ...(depositAmount ? [byDeposit] : []), ...(couponAmount ? [byCoupon] : [])]
    : []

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
    isSuccessPay: isPaid(order) ? paid : unpaid,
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
    paymentTypeDesc: paymentTypesOf(order).map((type) => PaymentType.find(({ id }) => id === type)!.name),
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
