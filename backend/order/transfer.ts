import { OrderType, PaymentOrderType } from '../../src/utils/enumerations/order'
import { YesNo } from '../../src/utils/enumerations/product'
import { endpoint, type Requests } from '../endpoint'
import { id, maybe, text, whole } from '../fields'
import { showPaymentOrder } from '../finance/payment-orders'
import { memberOf } from '../names'
import type { Held } from '../world/business/holdings'
import { placeOrder } from '../world/order/orders'
import type { World } from '../world/world'
import { cancelUnpaid, holdingFor, parties, performance, product, refuseIf, remainder } from './checks'

const transferBody = {
  ...parties,
  ...product,
  ...performance,
  ...remainder,
  cardId: id,
  newUserId: id,
  newUserName: text,
  newUserPhone: maybe(text),
  newStaffId: maybe(id),
  newStaffName: maybe(text),
  newCoachId: maybe(id),
  newCoachName: maybe(text),
  activeType: maybe(whole),
  haveTransferAmount: whole,
  transferAmount: whole,
  orderAmount: whole,
  payAmount: whole,
  receiverStoreId: maybe(id),
  receiverStoreName: maybe(text),
}

/** Hands over everything that is left; the fee is all there is to pay. */
const transfer = (kind: OrderType, heldIn: (world: World) => Held[]) =>
  endpoint(transferBody, (body, { world, staff }) => {
    const { userId, newUserId, storeId, performanceStoreId, transferAmount } = body
    memberOf(world, userId)
    memberOf(world, newUserId)
    refuseIf(userId === newUserId, '转入会员不能与转出会员相同')
    const held = holdingFor(heldIn(world), body.cardId, userId, kind)
    const fee = body.haveTransferAmount === YesNo.YES ? transferAmount : 0
    refuseIf(fee < 0 || body.orderAmount !== fee || body.payAmount !== fee, '转让费不正确')

    cancelUnpaid(world, { kind, userId })
    const order = placeOrder(world, {
      kind,
      bizType: 4,
      orderType: PaymentOrderType.CARD_OR_COURSE,
      userId,
      newUserId,
      cardCategory: held.categoryLevel2,
      spuId: held.spuId,
      spuName: held.spuName,
      originPrice: fee,
      salePrice: fee,
      manualAmount: 0,
      couponAmount: 0,
      orderAmount: fee,
      depositAmount: 0,
      payAmount: fee,
      receiverStoreId: body.receiverStoreId || storeId || performanceStoreId || 0,
      performanceStoreId: performanceStoreId || storeId || 0,
      performanceOwnerId: body.performanceOwnerId ?? 0,
      staffId: body.staffId ?? 0,
      coachId: body.coachId ?? 0,
      createUser: staff.operatorId,
      remark: body.remark,
      createTime: world.clock.time(),
      cardId: held.cardId,
      terms: {
        buyCount: held.availableBuyCount,
        donateCount: held.availableDonateCount,
        validDays: 0,
        activeType: body.activeType ?? 1,
        trialSpuIds: [],
      },
    })
    return showPaymentOrder(world, order)
  })

export const transferRequests = {
  'POST /order/transfer/card': transfer(OrderType.TRANSFER_CARD, (world) => world.cards),
  'POST /order/transfer/course': transfer(OrderType.TRANSFER_PT_COURSE, (world) => world.courses),
} satisfies Requests
