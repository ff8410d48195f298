import { couponFault } from '../../src/utils/coupon-fault'
import { OrderBizType, OrderType, PaymentOrderType } from '../../src/utils/enumerations/order'
import { CardKind, CourseType, NoYes, ShelfStatus } from '../../src/utils/enumerations/product'
import { endpoint } from '../endpoint'
import { id, list, maybe, text, whole, type Taken } from '../fields'
import { showPaymentOrder } from '../finance/payment-orders'
import { memberOf } from '../names'
import { Refusal } from '../refusal'
import { valueLeft, type Held } from '../world/business/holdings'
import { isSoldIn } from '../world/business/products-shelf'
import { balanceOf } from '../world/order/deposits'
import { pricesOf, type Product } from '../world/order/offers'
import { placeOrder } from '../world/order/orders'
import type { World } from '../world/world'
import {
  cancelUnpaid,
  differ,
  holdingFor,
  parties,
  performance,
  product,
  refuseIf,
  refuseListed,
  remainder,
} from './checks'

const saleBody = {
  ...parties,
  ...product,
  ...performance,
  ...remainder,
  cardId: maybe(id),
  originCardId: maybe(id),
  originSpuId: maybe(id),
  originSpuName: maybe(text),
  originSkuId: maybe(id),
  originSkuName: maybe(text),
  buyCount: whole,
  donateCount: maybe(whole),
  validDays: maybe(whole),
  activeType: maybe(whole),
  validStartTime: maybe(text),
  validEndTime: maybe(text),
  manualAmount: maybe(whole),
  isUseCoupon: maybe(whole),
  couponAmount: maybe(whole),
  userCouponId: maybe(id),
  userCouponName: maybe(text),
  orderAmount: whole,
  isUseDeposit: maybe(whole),
  depositAmount: maybe(whole),
  payAmount: whole,
  donateTrailSkuId: maybe(list(id)),
}
type SaleBody = Taken<typeof saleBody>

function couponAmountOf(
  world: World,
  { userId, userCouponId, isUseCoupon, couponAmount = 0 }: SaleBody,
  salePrice: number,
  rest: number,
) {
  if (isUseCoupon !== NoYes.YES) {
    refuseIf(couponAmount, '没有使用代金券，不能抵扣')
    return 0
  }
  const coupon = world.coupons.find((entry) => entry.userCouponId === userCouponId && entry.userId === userId)
  if (!coupon) throw new Refusal('该会员没有这张代金券')
  const fault = couponFault(coupon, salePrice, world.clock.time())
  refuseIf(fault, `代金券${fault}`)
  refuseIf(differ(couponAmount, Math.max(0, Math.min(coupon.amount, rest))), '代金券抵扣金额不正确')
  return couponAmount
}

/** Every amount as it must be, from the list price to what is left to pay. */
function amountsOf(world: World, sold: Product, body: SaleBody, residual: number) {
  const { buyCount, manualAmount = 0, orderAmount, isUseDeposit, depositAmount = 0, payAmount } = body
  const prices = pricesOf(sold, buyCount)
  const { salePrice } = prices
  refuseIf(manualAmount < 0 || manualAmount > salePrice, '人工调价金额不正确')
  const couponAmount = couponAmountOf(world, body, salePrice, salePrice - manualAmount)
  refuseIf(differ(orderAmount, Math.max(0, salePrice - manualAmount - couponAmount)), '成交价不正确')
  refuseIf(depositAmount < 0 || (depositAmount && (isUseDeposit !== NoYes.YES || couponAmount)), '定金抵扣不正确')
  refuseIf(depositAmount > balanceOf(world, body.userId).availableBalance, '定金余额不足')
  refuseIf(differ(payAmount, Math.max(0, orderAmount - residual - depositAmount)), '实际付款金额不正确')
  return { ...prices, manualAmount, couponAmount, orderAmount, depositAmount, payAmount }
}

function termsOf(world: World, sold: Product, body: SaleBody) {
  const { buyCount, donateCount = 0, activeType = 1, validStartTime, validEndTime, donateTrailSkuId = [] } = body
  const isPeriodCard = sold.categoryLevel2 === '0101' && sold.cardKind === CardKind.PERIOD
  const validDays = isPeriodCard ? buyCount + donateCount : (body.validDays ?? 0)
  refuseIf(buyCount < 0 || donateCount < 0 || validDays < 0, '购买数量或有效期不正确')
  const trialSpuIds = donateTrailSkuId.map((skuId) => {
    const course = world.courseProducts.find((entry) => entry.skuId === skuId && entry.cardType === CourseType.TRIAL)
    if (!course) throw new Refusal('只能赠送体验课')
    return course.spuId
  })
  return { buyCount, donateCount, validDays, activeType, validStartTime, validEndTime, trialSpuIds }
}

interface SaleKind {
  kind: OrderType
  bizType: number
}

/** Buying, renewing and upgrading differ in the holding from which they begin. */
const sale = (
  { kind, bizType }: SaleKind,
  productsOf: (world: World) => Product[],
  heldIn: (world: World) => Held[],
) =>
  endpoint(saleBody, (body, { world, staff }) => {
    const { userId, spuId, storeId, performanceStoreId } = body
    memberOf(world, userId)
    refuseListed(world, userId)
    const held = bizType === OrderBizType.BUY ? undefined : holdingFor(heldIn(world), body.cardId ?? body.originCardId, userId, kind)
    const sold = productsOf(world).find((entry) => entry.spuId === (bizType === OrderBizType.RENEW ? held!.spuId : spuId))
    if (!sold) throw new Refusal('产品不存在')
    refuseIf(sold.saleStatus === ShelfStatus.OUT, `${sold.spuName}已下架`)
    refuseIf(!isSoldIn(sold, storeId || performanceStoreId), `${sold.spuName}不在该门店售卖`)

    const terms = termsOf(world, sold, body)
    refuseIf(bizType !== OrderBizType.RENEW && !(terms.buyCount + terms.donateCount), '购买数量不能为0')
    refuseIf(terms.validEndTime && terms.validEndTime < world.clock.day(), '到期时间不能早于今天')
    const residual = bizType === OrderBizType.UPGRADE && held ? valueLeft(held) : 0
    refuseIf(residual && differ(body.availableValue ?? 0, residual), '剩余价值已变化，请重新选择')
    const amounts = amountsOf(world, sold, body, residual)

    cancelUnpaid(world, { kind, userId })
    const order = placeOrder(world, {
      kind,
      bizType,
      orderType: PaymentOrderType.CARD_OR_COURSE,
      userId,
      cardCategory: sold.categoryLevel2,
      spuId: sold.spuId,
      spuName: sold.spuName,
      ...amounts,
      userCouponId: body.isUseCoupon === NoYes.YES ? body.userCouponId : undefined,
      receiverStoreId: storeId || performanceStoreId || 0,
      performanceStoreId: performanceStoreId || storeId || 0,
      performanceOwnerId: body.performanceOwnerId ?? 0,
      staffId: body.staffId ?? 0,
      coachId: body.coachId ?? 0,
      createUser: staff.operatorId,
      remark: body.remark,
      createTime: world.clock.time(),
      cardId: held?.cardId,
      terms,
    })
    return showPaymentOrder(world, order)
  })

const cards = [(world: World) => world.cardProducts, (world: World) => world.cards] as const
const courses = [(world: World) => world.courseProducts, (world: World) => world.courses] as const

export const saleRequests = {
  'POST /order/buy/card': sale({ kind: OrderType.BUY_CARD, bizType: OrderBizType.BUY }, ...cards),
  'POST /order/buy/course': sale({ kind: OrderType.BUY_PT_COURSE, bizType: OrderBizType.BUY }, ...courses),
  'POST /order/renew/card': sale({ kind: OrderType.RENEW_CARD, bizType: OrderBizType.RENEW }, ...cards),
  'POST /order/renew/course': sale({ kind: OrderType.RENEW_PT_COURSE, bizType: OrderBizType.RENEW }, ...courses),
  'POST /order/upgrade/card': sale({ kind: OrderType.UPGRADE_CARD, bizType: OrderBizType.UPGRADE }, ...cards),
  'POST /order/upgrade/course': sale({ kind: OrderType.UPGRADE_PT_COURSE, bizType: OrderBizType.UPGRADE }, ...courses),
}
