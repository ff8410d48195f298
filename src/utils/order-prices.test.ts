import { expect, test } from 'vitest'
import { priceOf, settle } from './order-prices'

test.each([
  { case: 'a year at its list price', count: 365, price: 468000, per: 365, total: 468000 },
  { case: 'a price that three visits share', count: 3, price: 100000, per: 3, total: 100000 },
  { case: 'one of the three', count: 1, price: 100000, per: 3, total: 33333 },
  { case: 'two of the three', count: 2, price: 100000, per: 3, total: 66667 },
  { case: 'half a fen', count: 1, price: 5, per: 2, total: 3 },
  { case: 'less than a fen', count: 1, price: 1, per: 100, total: 1 },
  { case: 'the most that can be typed', count: 999999, price: 99999999, per: 7, total: 14285699857143 },
  { case: 'nothing bought', count: 0, price: 100000, per: 3, total: 0 },
  { case: 'a product without a count', count: 3, price: 100000, per: 0, total: 0 },
])('$case costs $total fen', ({ count, price, per, total }) => {
  expect(priceOf(count, price, per)).toBe(total)
})

test.each([
  { case: 'nothing taken off', sale: 398000, off: {}, deal: 398000, pay: 398000 },
  { case: 'a cut and a coupon', sale: 398000, off: { manual: 8000, coupon: 30000 }, deal: 360000, coupon: 30000, pay: 360000 },
  { case: 'a coupon worth more than the price', sale: 28000, off: { manual: 1000, coupon: 50000 }, deal: 0, coupon: 27000, pay: 0 },
  { case: 'a deposit smaller than the price', sale: 100000, off: { manual: 5000, deposit: 30000 }, deal: 95000, deposit: 30000, pay: 65000 },
  { case: 'a deposit larger than the price', sale: 100000, off: { deposit: 130001 }, deal: 100000, deposit: 100000, pay: 0 },
  { case: 'an upgrade', sale: 85000, off: { residual: 50000 }, deal: 85000, residual: 50000, pay: 35000 },
  { case: 'an upgrade to something cheaper', sale: 85000, off: { residual: 90000, deposit: 100 }, deal: 85000, residual: 85000, pay: 0 },
  { case: 'an upgrade with all of them', sale: 85000, off: { manual: 1, residual: 50000, deposit: 30000 }, deal: 84999, residual: 50000, deposit: 30000, pay: 4999 },
  { case: 'a cut larger than the price', sale: 100, off: { manual: 200, coupon: 50, deposit: 50 }, deal: 0, pay: 0 },
])('$case leaves $pay fen to pay', ({ sale, off, deal, coupon = 0, residual = 0, deposit = 0, pay }) => {
  expect(settle(sale, off)).toEqual({
    orderAmount: deal,
    couponAmount: coupon,
    residualAmount: residual,
    depositAmount: deposit,
    payAmount: pay,
  })
})
