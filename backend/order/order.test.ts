import { describe, expect, test } from 'vitest'
import type { PaymentOrder, RefundOrder } from '../../src/api/finance/approval'
import type { SaleOrder } from '../../src/api/order/orders'
import { signedIn } from '../test-client'
import { activate, valueLeft, type Held } from '../world/business/holdings'
import { deliverCoupon } from '../world/marketing/member-coupons'
import { isCardMember, isLead } from '../world/member/members'
import { balanceOf } from '../world/order/deposits'
import { decideOrder } from '../world/order/orders'
import { decideRefund } from '../world/order/refunds'
import type { RequestName } from '../requests'

/** A club in which somebody orders; its old orders are out of the way. */
function club() {
  const client = signedIn()
  const { world, send } = client
  const holdings = (userId: number): Held[] => [...world.cards, ...world.courses].filter((held) => held.userId === userId)
  const isNew = ({ userId }: { userId: number }) =>
    !holdings(userId).length && !world.orders.some((order) => order.userId === userId)
  const [buyer, friend] = world.members.filter((person) => isLead(person) && person.storeId === 101 && isNew(person))
  const who = { userId: buyer.userId, userName: buyer.name, storeId: 101, storeName: '湖滨店', performanceStoreId: 101 }
  const decision = { assigneeId: 1004, time: world.clock.time() }

  /** Ordered, and paid in cash where there is something to pay. */
  function order(request: RequestName, body: object, parties: object = who) {
    const { orderNo, payAmount } = send<PaymentOrder>(request, { ...parties, ...body })
    send(payAmount ? 'POST /pay/payOffline' : 'POST /pay/payWithNoCash', { orderNo })
    return world.orders.find((entry) => entry.orderNo === orderNo)!
  }
  const topUp = (orderAmount: number) =>
    order(
      'POST /order/deposit/sign',
      { orderType: 'buy-deposit', orderAmount, receiverStoreId: 101 },
      { userId: buyer.userId, userName: buyer.name },
    )
  return { ...client, buyer, friend, who, order, topUp, decision, holdings: (person = buyer) => holdings(person.userId) }
}

/** 30次通用卡: 30 visits for 1180 yuan. */
const visits: Omit<SaleOrder, 'userId' | 'userName'> = {
  orderType: 'buy-card',
  spuId: 2006,
  spuName: '30次通用卡',
  skuId: '20061',
  skuName: '30次通用卡',
  buyCount: 30,
  donateCount: 2,
  validDays: 365,
  activeType: 1,
  validStartTime: '2026-03-18',
  validEndTime: '2027-03-17',
  manualAmount: 0,
  isUseCoupon: 1,
  couponAmount: 0,
  isUseDeposit: 1,
  depositAmount: 0,
  orderAmount: 118000,
  payAmount: 118000,
  performanceOwnerId: '',
  donateTrailSkuId: [],
  remark: '',
}

/** 增肌私教课: 10 lessons at 320 yuan. */
const lessons = {
  ...visits,
  orderType: 'buy-pt-course',
  spuId: 4001,
  spuName: '增肌私教课',
  skuId: '40011',
  skuName: '增肌私教课',
  buyCount: 10,
  donateCount: 1,
  validDays: 150,
  validEndTime: '2026-08-14',
  orderAmount: 320000,
  payAmount: 320000,
}

describe('a purchase', () => {
  test('makes a lead a member, who holds what was paid for', () => {
    const { buyer, order, holdings } = club()
    const { contract } = order('POST /order/buy/card', { ...visits, donateTrailSkuId: [40141] })
    expect(isCardMember(buyer)).toBe(true)
    const [card, trial] = holdings()
    expect(card).toMatchObject({ availableBuyCount: 30, availableDonateCount: 2, expireTime: '2027-03-17 23:59:59' })
    expect(card.contractNo).toBe(contract!.contractNo)
    expect(valueLeft(card)).toBe(118000)
    expect(trial).toMatchObject({ spuName: '减脂体验课', availableCount: 2, status: 1 })
    expect(contract).toMatchObject({ status: 30, signType: 1, endTime: '2027-03-17 23:59:59' })
  })

  test('of a course waits for the member’s signature, who signs within the hour', () => {
    const { world, order, holdings, send } = club()
    const { contract, orderNo } = order('POST /order/buy/course', lessons)
    expect(contract).toMatchObject({ status: 20, endTime: '2026-08-14 23:59:59' })
    expect(holdings()).toEqual([])
    world.clock.set('2026-03-18 11:26:00')
    send('GET /pay/query', { orderNo })
    expect(contract!.status).toBe(30)
    expect(holdings()).toMatchObject([{ spuName: '增肌私教课', totalCount: 11 }])
  })

  test('takes the place of the unpaid one before it', () => {
    const { send, who } = club()
    const first = send<PaymentOrder>('POST /order/buy/card', { ...visits, ...who })
    const second = send<PaymentOrder>('POST /order/buy/card', { ...visits, ...who })
    expect(send('GET /pay/query', { orderNo: first.orderNo })).toEqual({ isSuccessPay: 1, status: 5 })
    expect(() => send('POST /pay/payOffline', { orderNo: first.orderNo })).toThrow('待支付')
    send('POST /pay/payOffline', { orderNo: second.orderNo })
    expect(send('GET /pay/query', { orderNo: second.orderNo })).toEqual({ isSuccessPay: 2, status: 2 })
  })

  test('uses up its coupon', () => {
    const { world, order, buyer, decision } = club()
    const coupon = deliverCoupon(world, world.couponTemplates[0], {
      userId: buyer.userId,
      createUser: 5004,
      createTime: decision.time,
    })
    const used = { isUseCoupon: 2, couponAmount: 10000, userCouponId: coupon.userCouponId, userCouponName: coupon.name }
    const paid = { ...used, orderAmount: 310000, payAmount: 310000 }
    order('POST /order/buy/course', { ...lessons, ...paid })
    expect(coupon.status).toBe(3)
    expect(() => order('POST /order/buy/course', { ...lessons, ...paid })).toThrow('代金券')
    world.clock.set('2026-03-18 12:00:00')
    world.passTime()
    expect(coupon).toMatchObject({ status: 4, useTime: '2026-03-18 12:00:00' })
  })
})

describe('a deposit', () => {
  test('of the usual amount counts at once, any other needs an approval', () => {
    const { world, topUp, buyer, decision } = club()
    const balance = () => balanceOf(world, buyer.userId).availableBalance
    topUp(50000)
    expect(balance()).toBe(50000)
    const more = topUp(20000)
    expect(balance()).toBe(50000)
    decideOrder(world, more, { ...decision, result: 'approved' })
    expect(balance()).toBe(70000)
  })

  test('can be spent once, and comes free when the order is rejected', () => {
    const { world, order, topUp, send, buyer, who, decision } = club()
    topUp(50000)
    world.saleRules.approvedItems.push('member_card_buy')
    const byDeposit = { ...visits, isUseDeposit: 2, depositAmount: 50000, payAmount: 68000 }
    const other = send<PaymentOrder>('POST /order/buy/course', { ...lessons, ...who, isUseDeposit: 2, depositAmount: 50000, payAmount: 270000 })
    const first = order('POST /order/buy/card', byDeposit)
    expect(balanceOf(world, buyer.userId)).toEqual({ totalBalance: 50000, frozenBalance: 50000, availableBalance: 0 })
    expect(() => send('POST /pay/payOffline', { orderNo: other.orderNo })).toThrow('定金余额不足')
    decideOrder(world, first, { ...decision, result: 'rejected', comment: '资料不全' })
    expect(balanceOf(world, buyer.userId).availableBalance).toBe(50000)
    expect(world.refunds.at(-1)).toMatchObject({ refundAmount: 68000, refundEvent: 2, status: 2, orderNo: first.orderNo })
    decideOrder(world, order('POST /order/buy/card', byDeposit), { ...decision, result: 'approved' })
    expect(balanceOf(world, buyer.userId)).toEqual({ totalBalance: 0, frozenBalance: 0, availableBalance: 0 })
  })

  test('paid back while an order holds it: what the order spends first isn’t paid back', () => {
    const { world, order, topUp, send, who, buyer, decision } = club()
    topUp(50000)
    order('POST /order/buy/course', { ...lessons, isUseDeposit: 2, depositAmount: 50000, payAmount: 270000 })
    topUp(50000)
    const { performanceStoreId: _, ...person } = who
    const all = { ...person, accountBalance: 100000, refundAmount: 100000, refundReason: '搬家' }
    send('POST /order/deposit/refund', all)
    expect(() => send('POST /order/deposit/refund', all)).toThrow('正在退款')
    world.clock.set('2026-03-18 12:00:00')
    world.passTime()
    const refund = world.refunds.at(-1)!
    decideRefund(world, refund, { ...decision, result: 'approved' })
    expect(refund.refundAmount).toBe(50000)
    expect(balanceOf(world, buyer.userId).totalBalance).toBe(0)
  })
})

/** The same club, whose buyer holds 30 visits and has used 12 of them. */
function withCard() {
  const all = club()
  all.order('POST /order/buy/card', visits)
  const [card] = all.holdings()
  all.world.clock.set('2026-06-18 10:00:00')
  Object.assign(card, { availableCount: 20, availableBuyCount: 18 })
  card.valueCycles[0].availableCount = 20
  card.valueCycles[0].availableValue = 118000 - 12 * card.valueCycles[0].deductAmountByDeal!
  const own = { cardId: card.cardId, availableCount: 20, availableValue: valueLeft(card) }
  return { ...all, card, own }
}

const tenMore = { ...visits, orderType: 'renew-card', buyCount: 10, donateCount: 1, validDays: 30, orderAmount: 39333, payAmount: 39333 }

describe('a renewal', () => {
  test('adds to what is left', () => {
    const { order, own, card } = withCard()
    order('POST /order/renew/card', { ...tenMore, ...own, validEndTime: '2027-04-16' })
    expect(card).toMatchObject({ availableBuyCount: 28, availableDonateCount: 3, totalDays: 395, activeTime: '2026-03-18 00:00:00' })
    expect(card.valueCycles.map(({ availableCount }) => availableCount)).toEqual([20, 11])
    expect(valueLeft(card)).toBe(own.availableValue + 39333)
  })

  test('of an expired card begins anew', () => {
    const { world, order, own, card } = withCard()
    world.clock.set('2027-05-01 10:00:00')
    order('POST /order/renew/card', { ...tenMore, ...own, validStartTime: '2027-05-01', validEndTime: '2027-05-30' })
    expect(card).toMatchObject({ status: 2, availableBuyCount: 10, availableDonateCount: 1, totalDays: 30, activeTime: '2027-05-01 00:00:00' })
    expect(card.valueCycles.map(({ endTime, availableCount }) => [endTime, availableCount])).toEqual([
      ['2027-03-17 23:59:59', 0],
      ['2027-05-30 23:59:59', 11],
    ])
  })

  test('of an expired card is taken once, until the club has decided on it', () => {
    const { world, order, own } = withCard()
    world.clock.set('2027-05-01 10:00:00')
    world.saleRules.approvedItems.push('member_card_renew')
    const anew = { ...tenMore, ...own, validStartTime: '2027-05-01', validEndTime: '2027-05-30' }
    order('POST /order/renew/card', anew)
    expect(() => order('POST /order/renew/card', anew)).toThrow('当前状态不能续卡')
  })
})

describe('an upgrade', () => {
  const year = { spuId: 2001, spuName: '澜山年卡', skuId: 20011, skuName: '澜山年卡', buyCount: 365, donateCount: 30, validDays: 395 }
  const days = { validStartTime: '2026-06-18', validEndTime: '2027-07-17' }

  function upgraded({ own, order }: ReturnType<typeof withCard>) {
    const { cardId: originCardId, ...left } = own
    const paid = { orderAmount: 298000, payAmount: 298000 - own.availableValue }
    order('POST /order/upgrade/card', { ...visits, ...year, ...days, ...left, ...paid, originCardId, orderType: 'upgrade-card' })
  }

  test('gives up the old card, and its value pays for a part', () => {
    const all = withCard()
    upgraded(all)
    expect(all.card).toMatchObject({ status: 3, finishSource: 6, availableCount: 20, cancelTime: '2026-06-18 10:00:00' })
    expect(valueLeft(all.card)).toBe(0)
    expect(all.holdings().at(-1)).toMatchObject({ spuId: 2001, availableCount: 395, status: 2 })
  })

  test('ends the renewal of the old card that nobody had paid', () => {
    const all = withCard()
    const { send, who, own, card } = all
    const { orderNo } = send<PaymentOrder>('POST /order/renew/card', { ...who, ...tenMore, ...own, validEndTime: '2027-04-16' })
    upgraded(all)
    expect(() => send('POST /pay/payOffline', { orderNo })).toThrow('当前状态不能续卡')
    expect(card).toMatchObject({ status: 3, finishSource: 6 })
  })
})

describe('a transfer', () => {
  function handedOver() {
    const all = withCard()
    const { own, order, card, friend: receiver } = all
    const fee = { haveTransferAmount: 1, transferAmount: 5000, orderAmount: 5000, payAmount: 5000 }
    const to = { newUserId: receiver.userId, newUserName: receiver.name, activeType: 1 }
    const { spuId, spuName, skuId, skuName } = visits
    const made = order('POST /order/transfer/card', { orderType: 'transfer-card', spuId, spuName, skuId, skuName, ...own, ...fee, ...to })
    expect(card).toMatchObject({ freezeStatus: 2, freezeSource: 5 })
    return { ...all, made }
  }

  test('moves everything that was left, once it is approved', () => {
    const { world, made, decision, card, own, friend, holdings } = handedOver()
    decideOrder(world, made, { ...decision, result: 'approved', time: '2026-06-19 10:00:00' })
    expect(card).toMatchObject({ status: 3, finishSource: 4, availableCount: 20 })
    const got = holdings(friend).at(-1)!
    expect(got).toMatchObject({ availableBuyCount: 18, availableDonateCount: 2, status: 2 })
    expect(valueLeft(got)).toBe(own.availableValue)
    expect(isCardMember(friend)).toBe(true)
  })

  test('that is rejected leaves everything as it was, and the fee goes back', () => {
    const { world, made, decision, card, own } = handedOver()
    decideOrder(world, made, { ...decision, result: 'rejected', comment: '' })
    expect(card).toMatchObject({ status: 2, freezeStatus: 1, availableCount: 20 })
    expect(valueLeft(card)).toBe(own.availableValue)
    expect(world.refunds.at(-1)).toMatchObject({ refundAmount: 5000, status: 2 })
    expect(() => decideOrder(world, made, { ...decision, result: 'approved' })).toThrow('已处理')
  })
})

describe('a cancellation', () => {
  function cancelled() {
    const all = withCard()
    const { send, who, own } = all
    const { spuId, spuName, skuId, skuName } = visits
    const amounts = { inputRefundAmount: own.availableValue, deditAmount: 1000, refundAmount: own.availableValue - 1000 }
    const { performanceStoreId: _, ...person } = who
    const body = { orderType: 'cancel-card', ...person, ...own, spuId, spuName, skuId, skuName, ...amounts, refundReason: '搬家' }
    const refund = () => send<RefundOrder>('POST /order/cancel/card', body)
    return { ...all, first: refund(), again: refund }
  }

  test('ends the card and revokes its contract, once it is approved', () => {
    const { world, first, again, card, decision } = cancelled()
    expect(first).toMatchObject({ status: 1, approveStatus: 2 })
    expect(again).toThrow('当前状态')
    decideRefund(world, world.refunds.at(-1)!, { ...decision, result: 'approved' })
    expect(card).toMatchObject({ status: 3, finishSource: 3, availableCount: 20 })
    expect(world.orders.at(-1)!.contract).toMatchObject({ status: 31, cancelReason: '搬家', refundNo: first.refundNo })
  })

  test('that is rejected leaves the card running', () => {
    const { world, card, decision } = cancelled()
    decideRefund(world, world.refunds.at(-1)!, { ...decision, result: 'rejected', comment: '不符合条件' })
    expect(card).toMatchObject({ status: 2, freezeStatus: 1, availableCount: 20 })
    expect(world.refunds.at(-1)!.status).toBe(4)
  })
})

describe('refused, and nothing has changed', () => {
  test.each<[string, RequestName, object, string]>([
    ['a product off the shelf', 'POST /order/buy/card', { ...visits, spuId: 2016 }, '已下架'],
    ['a product of another store', 'POST /order/buy/card', { ...visits, spuId: 2011 }, '不在该门店'],
    ['a deal price that is too low', 'POST /order/buy/card', { ...visits, orderAmount: 1, payAmount: 1 }, '成交价'],
    ['too little to pay', 'POST /order/buy/card', { ...visits, payAmount: 100 }, '实际付款'],
    ['somebody else’s coupon', 'POST /order/buy/card', { ...visits, isUseCoupon: 2, userCouponId: 1, couponAmount: 100 }, '没有这张代金券'],
    ['more deposit than there is', 'POST /order/buy/card', { ...visits, isUseDeposit: 2, depositAmount: 100, payAmount: 117900 }, '定金余额'],
    ['a renewal of somebody else’s card', 'POST /order/renew/card', { ...visits, cardId: 50001 }, '没有这张卡'],
    ['a product that nobody knows', 'POST /order/buy/course', { ...lessons, spuId: 1 }, '产品不存在'],
  ])('%s', (_, request, body, reason) => {
    const { world, who, send, buyer } = club()
    const records = () => JSON.stringify([world.orders, world.cards, world.courses, world.coupons, world.deposits, buyer])
    world.passTime()
    const before = records()
    expect(() => send(request, { ...who, ...body })).toThrow(reason)
    expect(records() === before).toBe(true)
  })

  test('buying, for a member on the blacklist', () => {
    const { world, who, send } = club()
    world.blackList.push({ id: 1, userId: who.userId, remark: '', createUser: 5004, createTime: '' })
    expect(() => send('POST /order/buy/card', { ...who, ...visits })).toThrow('状态异常')
    expect(world.orders.filter(({ userId }) => userId === who.userId)).toEqual([])
  })
})

test('an unused card that begins with its first use ends as many days later', () => {
  const { order, holdings, world } = club()
  const { contract } = order('POST /order/buy/card', { ...visits, activeType: 2, validStartTime: undefined, validEndTime: undefined })
  const [card] = holdings()
  expect([card.status, card.expireTime]).toEqual([1, undefined])
  activate(card, '2026-04-01 09:00:00')
  world.passTime()
  expect(contract!.endTime).toBe('2027-03-31 23:59:59')
})
