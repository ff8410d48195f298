import { RefundEvent } from '../../src/utils/enumerations/finance'
import { OrderType } from '../../src/utils/enumerations/order'
import { endpoint, type Requests } from '../endpoint'
import { id, maybe, text, whole } from '../fields'
import { showRefund } from '../finance/refund-orders'
import { memberOf } from '../names'
import { valueLeft, type Held } from '../world/business/holdings'
import { requestRefund } from '../world/order/refunds'
import type { World } from '../world/world'
import { differ, holdingFor, parties, product, refuseIf, remainder } from './checks'

const cancelBody = {
  ...parties,
  ...product,
  ...remainder,
  cardId: id,
  refundReason: maybe(text),
  refundAmount: whole,
  inputRefundAmount: maybe(whole),
  deditAmount: maybe(whole),
  serviceFee: maybe(whole),
}

/** Pays back what the holding is still worth, less what the club keeps: a penalty of what was asked for, or a fee. */
const cancel = (kind: OrderType, heldIn: (world: World) => Held[]) =>
  endpoint(cancelBody, (body, { world, staff }) => {
    const { userId, refundAmount, inputRefundAmount, deditAmount, serviceFee = 0, storeId } = body
    const person = memberOf(world, userId)
    const held = holdingFor(heldIn(world), body.cardId, userId, kind)
    const value = valueLeft(held)
    const asked = inputRefundAmount ?? value
    const keptAmount = deditAmount ?? serviceFee
    refuseIf(keptAmount < 0 || asked < 0 || refundAmount < 0, '退款金额不正确')
    refuseIf(asked > value + 1, '退款金额不能超过剩余价值')
    refuseIf(differ(refundAmount, Math.max(0, asked - keptAmount)), '退款金额不正确')
    const refund = requestRefund(world, {
      refundEvent: RefundEvent.CANCELLED,
      userId,
      cardId: held.cardId,
      cardCategory: held.categoryLevel2,
      spuId: held.spuId,
      spuName: held.spuName,
      refundAmount,
      keptAmount,
      paymentNo: world.orders.find((order) => order.newCardId === held.cardId)?.paymentNo,
      storeId: storeId || person.storeId,
      staffId: body.staffId ?? 0,
      coachId: body.coachId ?? 0,
      createUser: staff.operatorId,
      reason: body.refundReason,
      createTime: world.clock.time(),
    })
    return showRefund(world, refund)
  })

export const cancelRequests = {
  'POST /order/cancel/card': cancel(OrderType.CANCEL_CARD, (world) => world.cards),
  'POST /order/cancel/course': cancel(OrderType.CANCEL_PT_COURSE, (world) => world.courses),
} satisfies Requests
