import { OrderType } from '../../../src/utils/enumerations/order'
import { ActivationType } from '../../../src/utils/enumerations/product'
import { daysLeft, FinishSource, giveUp, isCard, renew, valueLeft, type Held, type SaleTerms } from '../business/holdings'
import { cycleOf, nextHoldingId, signCard, signCourse, type Signing } from '../business/holdings-signing'
import { give } from '../member/gifts'
import { becomeMember, TypeTag } from '../member/records'
import { changeDeposit, refundUnderWay } from './deposits'
import { holdingOf, type Order, type SaleWorld } from './sales'

/** What an order does once it is signed. */
export function bringIntoForce(world: SaleWorld, order: Order, time: string) {
  if (order.holdsDeposit) {
    order.holdsDeposit = undefined
    order.balanceAfter = changeDeposit(world, order.userId, -order.depositAmount)
    // What is spent can't be paid back any more.
    const refund = refundUnderWay(world, order.userId)
    if (refund) refund.refundAmount -= order.depositAmount
  }
  if (order.kind === OrderType.BUY_DEPOSIT) order.balanceAfter = changeDeposit(world, order.userId, order.orderAmount)
  if (!order.terms) return

  const held = holdingOf(world, order.cardId)
  const made = held ? changeHolding(world, order, held, order.terms, time) : sell(world, order, order.terms, time)
  made.contractNo = order.contract?.contractNo
  order.newCardId = made.cardId
  if (order.contract) order.contract.endTime = made.expireTime
}

function changeHolding(world: SaleWorld, order: Order, held: Held, terms: SaleTerms, time: string): Held {
  switch (order.kind) {
    case OrderType.RENEW_CARD:
    case OrderType.RENEW_PT_COURSE:
      renew(held, terms, cycleOf({ ...terms, ...order }), order.createTime, time)
      return held
    case OrderType.TRANSFER_CARD:
    case OrderType.TRANSFER_PT_COURSE:
      return handOver(world, order, held, terms, time)
    default:
      giveUp(held, FinishSource.UPGRADED, time)
      return sell(world, order, terms, time)
  }
}

/** The buyer holds a new card or course, and is a member from now on. */
function sell(world: SaleWorld, order: Order, terms: SaleTerms, time: string) {
  for (const spuId of terms.trialSpuIds) giveTrial(world, order, spuId, time)
  return hold(world, order, order.userId, {
    userId: order.userId,
    time,
    storeId: order.receiverStoreId,
    buyCount: terms.buyCount,
    donateCount: terms.donateCount,
    totalDays: terms.validDays,
    activeType: terms.activeType,
    validStartTime: terms.validStartTime,
    validEndTime: terms.validEndTime,
    bizType: order.bizType,
    originPrice: order.originPrice,
    orderAmount: order.orderAmount,
    remark: order.remark,
  })
}

function hold(world: SaleWorld, { spuId, cardCategory }: Order, userId: number, signing: Signing): Held {
  const person = world.members.find((member) => member.userId === userId)!
  const cardId = nextHoldingId(world)
  if (cardCategory === '0101') {
    const card = signCard(
      world.cardProducts.find((product) => product.spuId === spuId)!,
      cardId,
      signing,
    )
    becomeMember(person, TypeTag.CARD_MEMBER)
    world.cards.push(card)
    return card
  }
  const course = signCourse(
    world.courseProducts.find((product) => product.spuId === spuId)!,
    cardId,
    signing,
  )
  becomeMember(person, TypeTag.COURSE_MEMBER)
  world.courses.push(course)
  return course
}

/** Counts, value and days that are left go to somebody else. */
function handOver(world: SaleWorld, order: Order, held: Held, { activeType }: SaleTerms, time: string) {
  const { availableBuyCount, availableDonateCount, expireTime } = held
  const made = hold(world, order, order.newUserId!, {
    userId: order.newUserId!,
    time,
    storeId: order.receiverStoreId,
    buyCount: availableBuyCount,
    donateCount: availableDonateCount,
    // It has stood still since the payment.
    totalDays: expireTime ? daysLeft(order.payTime!, expireTime) : held.totalDays,
    activeType,
    bizType: order.bizType,
    originPrice: availableBuyCount * (held.valueCycles[0].deductAmountByOriginal ?? 0),
    orderAmount: valueLeft(held),
    remark: order.remark,
  })
  if (isCard(held) && isCard(made)) made.useStoreId = held.useStoreId
  giveUp(held, FinishSource.TRANSFERRED, time)
  return made
}

function giveTrial(world: SaleWorld, { userId, receiverStoreId, createUser }: Order, spuId: number, time: string) {
  const product = world.courseProducts.find((course) => course.spuId === spuId)!
  give(world, product, {
    userId,
    count: product.trialCourse!.includeCount,
    validDays: product.trialCourse!.validDays,
    activeType: ActivationType.FIRST_USE,
    storeId: receiverStoreId,
    createUser,
    createTime: time,
    donateReason: '购卡赠送',
  })
}
