import { ContractStatus } from '../../../src/utils/enumerations/contract'
import { PaymentType, RefundEvent } from '../../../src/utils/enumerations/finance'
import { CouponEnableStatus, CouponScope } from '../../../src/utils/enumerations/marketing'
import { ActivationType, CardType, UseStoreType } from '../../../src/utils/enumerations/product'
import { settle } from '../../../src/utils/order-prices'
import { OrderBizType, OrderType, PaymentOrderType } from '../../../src/utils/enumerations/order'
import { valueLeft, type Held } from '../business/holdings'
import { isSoldIn } from '../business/products-shelf'
import { deliverCoupon } from '../marketing/member-coupons'
import type { Person } from '../member/records'
import { pastTimes } from '../member/times'
import type { Tools } from '../tools'
import { balanceOf } from './deposits'
import { decideOrder, payOrder, placeOrder, sign, type OrderDraft } from './orders'
import { decideRefund, requestRefund } from './refunds'
import { pricesOf, usualTerms, type Product } from './offers'
import { holdingOf, type Order, type SaleWorld } from './sales'

const { BUY: buy, RENEW: renewal, UPGRADE: upgrade, TRANSFER: transfer, DEPOSIT: topUp } = OrderBizType
/** 陈嘉树, who manages a store, and his account. */
const manager = { assigneeId: 1004, createUser: 5004 }
const cardCategory = '0101'

const kinds = {
  [buy]: [OrderType.BUY_CARD, OrderType.BUY_PT_COURSE],
  [renewal]: [OrderType.RENEW_CARD, OrderType.RENEW_PT_COURSE],
  [upgrade]: [OrderType.UPGRADE_CARD, OrderType.UPGRADE_PT_COURSE],
  [transfer]: [OrderType.TRANSFER_CARD, OrderType.TRANSFER_PT_COURSE],
}

/** How far an order of the past came. */
export type Progress = 'ordered' | 'paid' | 'done'

/** Who takes part: read from the person and the store. */
type Parties = Pick<
  Order,
  'userId' | 'staffId' | 'coachId' | 'receiverStoreId' | 'performanceStoreId' | 'performanceOwnerId' | 'createUser'
>

interface Sale {
  person: Person
  product: Product
  storeId: number
  day: string
  bizType?: keyof typeof kinds
  /** Renewed or given up. */
  held?: Held
  progress?: Progress
}

/** Serves the people of the demo club by the steps that every new order takes. */
export class Shop {
  private readonly timeOn = pastTimes(this.tools)
  private readonly random = this.tools.random

  constructor(
    private readonly tools: Tools,
    private readonly world: SaleWorld,
  ) {}

  private isOffered = (product: Product, storeId: number) => product.cardType !== CardType.TRIAL && isSoldIn(product, storeId)

  pickCard = (storeId: number, onlyForStore = false) =>
    this.random.pick(
      this.world.cardProducts.filter(
        (card) => this.isOffered(card, storeId) && (!onlyForStore || card.useStoreType === UseStoreType.ONE),
      ),
    )

  pickCourse = (storeId: number) =>
    this.random.pick(this.world.courseProducts.filter((course) => this.isOffered(course, storeId)))

  /** Assigned, like all orders: see placeOrder. */
  private place = ({ userId, staffId, coachId }: Person, storeId: number, sale: Omit<OrderDraft, keyof Parties>) =>
    placeOrder(
      this.world,
      Object.assign(sale, {
        userId,
        staffId,
        coachId,
        receiverStoreId: storeId,
        performanceStoreId: storeId,
        performanceOwnerId: staffId || coachId,
        createUser: staffId ? staffId + 4000 : manager.createUser,
      }),
    )

  sell({ person, product, storeId, day, bizType = buy, held, progress = 'done' }: Sale) {
    const time = this.timeOn(day)
    const isCard = product.categoryLevel2 === cardCategory
    const terms = usualTerms(this.random, product, bizType === renewal ? held : undefined, day)
    const { originPrice, salePrice } = pricesOf(product, terms.buyCount)
    const manualAmount = this.random.chance(0.1) ? Math.floor(salePrice / 2000) * 100 : 0
    const coupon = progress === 'done' ? this.couponFor(person, salePrice, time) : undefined
    const { couponAmount, orderAmount, depositAmount, payAmount } = settle(salePrice, {
      manual: manualAmount,
      coupon: coupon?.amount,
      residual: held && bizType === upgrade ? valueLeft(held) : 0,
      deposit: coupon ? 0 : balanceOf(this.world, person.userId).availableBalance,
    })
    const order = this.place(person, storeId, {
      kind: kinds[bizType][isCard ? 0 : 1],
      orderType: PaymentOrderType.CARD_OR_COURSE,
      bizType,
      cardCategory: product.categoryLevel2,
      spuId: product.spuId,
      spuName: product.spuName,
      originPrice,
      salePrice,
      manualAmount,
      couponAmount,
      orderAmount,
      depositAmount,
      payAmount,
      userCouponId: coupon?.userCouponId,
      cardId: held?.cardId,
      terms,
      createTime: time,
    })
    return this.conclude(order, progress)
  }

  handOver(person: Person, held: Held, receiver: Person, day: string, progress: Progress = 'done') {
    const fee = this.random.pick([0, 0, 10000, 20000])
    const order = this.place(person, held.buyStoreId, {
      kind: kinds[transfer][held.categoryLevel2 === cardCategory ? 0 : 1],
      orderType: PaymentOrderType.CARD_OR_COURSE,
      bizType: transfer,
      newUserId: receiver.userId,
      cardCategory: held.categoryLevel2,
      spuId: held.spuId,
      spuName: held.spuName,
      ...this.plainPrice(fee),
      cardId: held.cardId,
      terms: {
        buyCount: held.availableBuyCount,
        donateCount: held.availableDonateCount,
        validDays: 0,
        activeType: ActivationType.AT_ONCE,
        trialSpuIds: [],
      },
      createTime: this.timeOn(day),
    })
    return this.conclude(order, progress)
  }

  takeDeposit(person: Person, storeId: number, day: string, amount = 50000, progress: Progress = 'done') {
    const order = this.place(person, storeId, {
      kind: OrderType.BUY_DEPOSIT,
      orderType: PaymentOrderType.DEPOSIT,
      bizType: topUp,
      spuName: '定金',
      ...this.plainPrice(amount),
      createTime: this.timeOn(day),
    })
    return this.conclude(order, progress)
  }

  /** Paid elsewhere, without a contract. */
  addPaid(
    person: Person,
    storeId: number,
    day: string,
    sold: Pick<Order, 'spuName' | 'orderType' | 'bizType'>,
    amount: number,
    status: number,
  ) {
    const createTime = this.timeOn(day)
    const order = this.place(person, storeId, { ...sold, ...this.plainPrice(amount), createTime })
    Object.assign(order, {
      status,
      payTime: createTime,
      completeTime: createTime,
      paymentType: amount ? PaymentType.SCAN : undefined,
    })
  }

  private plainPrice = (amount: number) => ({
    originPrice: amount,
    salePrice: amount,
    orderAmount: amount,
    payAmount: amount,
    manualAmount: 0,
    couponAmount: 0,
    depositAmount: 0,
  })

  private couponFor({ userId }: Person, salePrice: number, time: string) {
    if (!this.random.chance(0.12)) return
    const usable = this.world.couponTemplates.filter(
      ({ category, conditionAmount = 0, validDays, status }) =>
        category === CouponScope.CARDS_AND_COURSES && status === CouponEnableStatus.ON && validDays && conditionAmount <= salePrice,
    )
    return deliverCoupon(this.world, this.random.pick(usable), { userId, createUser: manager.createUser, createTime: time })
  }

  /** Paid, agreed to and signed within the same minute, or left on the way. */
  private conclude(order: Order, progress: Progress) {
    const time = order.createTime
    if (progress === 'ordered') return order
    payOrder(this.world, order, { time, way: order.payAmount ? this.random.pick([PaymentType.SCAN, PaymentType.CASH]) : undefined })
    // These members leave their contracts unsigned.
    if (progress === 'paid') order.contract!.sentTime = undefined
    else if (order.contract!.status === ContractStatus.APPROVING) this.approve(order, time)
    else if (order.contract!.status === ContractStatus.SIGNING) sign(this.world, order, time)
    return order
  }

  private approve(order: Order, time: string) {
    decideOrder(this.world, order, { result: 'approved', assigneeId: manager.assigneeId, time })
    if (order.contract!.status === ContractStatus.SIGNING) sign(this.world, order, time)
  }

  reject(order: Order, comment: string) {
    decideOrder(this.world, order, { result: 'rejected', comment, assigneeId: manager.assigneeId, time: order.createTime })
  }

  cancel(person: Person, held: Held, day: string, isDecided = true) {
    const value = valueLeft(held)
    const keptAmount = Math.floor(value / 2000) * 100
    const time = this.timeOn(day)
    const refund = requestRefund(this.world, {
      refundEvent: RefundEvent.CANCELLED,
      userId: person.userId,
      staffId: person.staffId,
      coachId: person.coachId,
      createUser: manager.createUser,
      storeId: held.buyStoreId,
      cardId: held.cardId,
      cardCategory: held.categoryLevel2,
      spuId: held.spuId,
      spuName: held.spuName,
      refundAmount: value - keptAmount,
      keptAmount,
      paymentNo: this.world.orders.find((order) => order.newCardId === held.cardId)?.paymentNo,
      reason: this.random.pick(['搬家，离门店太远', '工作调动', '身体原因，医生建议暂停运动', '没有时间来']),
      createTime: time,
    })
    if (isDecided) decideRefund(this.world, refund, { result: 'approved', assigneeId: manager.assigneeId, time })
  }

  returnDeposit(person: Person, day: string, isDecided = true) {
    const time = this.timeOn(day)
    const refund = requestRefund(this.world, {
      refundEvent: RefundEvent.DEPOSIT,
      userId: person.userId,
      staffId: person.staffId,
      coachId: person.coachId,
      createUser: manager.createUser,
      storeId: person.storeId,
      spuName: '定金',
      refundAmount: balanceOf(this.world, person.userId).totalBalance,
      keptAmount: 0,
      reason: '暂不办理',
      createTime: time,
    })
    if (isDecided) decideRefund(this.world, refund, { result: 'approved', assigneeId: manager.assigneeId, time })
  }

  heldOf = (order: Order) => holdingOf(this.world, order.newCardId)!
}
