import { expect, test } from 'vitest'
import { signedIn } from '../test-client'
import { isActive, isPeriodCard, valueLeft } from '../world/business/holdings'
import { balanceOf } from '../world/order/deposits'

const { world } = signedIn()
const sum = (amounts: (number | undefined)[]) => amounts.reduce<number>((total, amount = 0) => total + amount, 0)

/** Two years of sales, renewals, transfers and refunds: whatever went wrong on the way would show here. */
test('every deposit is what was paid in, less what was spent and paid back', () => {
  const off = world.deposits.filter(({ userId, totalBalance }) => {
    const orders = world.orders.filter((order) => order.userId === userId && order.balanceAfter !== undefined)
    const paidIn = sum(orders.map(({ orderType, orderAmount }) => (orderType === 1 ? orderAmount : 0)))
    const spent = sum(orders.map(({ depositAmount }) => depositAmount))
    const back = sum(world.refunds.map((refund) => (refund.userId === userId && refund.balanceAfter !== undefined ? refund.refundAmount : 0)))
    return totalBalance !== paidIn - spent - back || balanceOf(world, userId).availableBalance < 0
  })
  expect(off).toEqual([])
})

test('what is left of a holding is the same in units, in cycles and in value', () => {
  const off = [...world.cards, ...world.courses].filter((held) => {
    const { availableCount, availableBuyCount, availableDonateCount, valueCycles, totalCount } = held
    const inCycles = sum(valueCycles.map((cycle) => cycle.availableCount))
    const value = valueLeft(held)
    return (
      availableBuyCount < 0 ||
      availableDonateCount < 0 ||
      availableBuyCount + availableDonateCount !== availableCount ||
      (isActive(held) && !isPeriodCard(held) && (inCycles !== availableCount || availableCount > totalCount)) ||
      value < 0 ||
      value > sum(valueCycles.map(({ totalValue }) => totalValue)) ||
      (held.status === 3 && value !== 0)
    )
  })
  expect(off).toEqual([])
})

test('every amount of an order follows from the one before it', () => {
  const off = world.orders.filter(({ salePrice, manualAmount, couponAmount, orderAmount, depositAmount, payAmount, bizType }) => {
    const toPay = orderAmount - depositAmount - payAmount
    // An upgrade is paid in part by what was given up.
    return salePrice - manualAmount - couponAmount !== orderAmount || (bizType === 3 ? toPay < 0 : toPay !== 0)
  })
  expect(off).toEqual([])
})

test('no coupon pays twice', () => {
  const used = world.orders.flatMap(({ userCouponId, status }) => (userCouponId && status !== 5 ? [userCouponId] : []))
  expect(new Set(used).size).toBe(used.length)
  const isWrong = (userCouponId: number) => world.coupons.find((coupon) => coupon.userCouponId === userCouponId)?.status !== 4
  expect(used.filter(isWrong)).toEqual([])
})
