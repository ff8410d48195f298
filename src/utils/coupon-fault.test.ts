import { expect, test } from 'vitest'
import type { MemberCoupon } from '@/api/marketing/coupon'
import { couponFault } from './coupon-fault'

const coupon = { status: 2, couponType: 2, category: 1, condition: 2, conditionAmount: 30000, validEndTime: '2026-03-18 23:59:59' }
const fault = (change: Partial<MemberCoupon>, salePrice = 30000) =>
  couponFault({ ...coupon, ...change } as MemberCoupon, salePrice, '2026-03-18 10:26:00')

test.each([
  { case: 'on its last day, at its threshold', reason: '' },
  { case: 'in another order', change: { status: 3 }, reason: '不满足可用状态' },
  { case: 'for the shop', change: { category: 2 }, reason: '不满足使用范围' },
  { case: 'for everything', change: { category: 2, couponType: 1 }, reason: '' },
  { case: 'below its threshold', price: 29999, reason: '不满足使用条件' },
  { case: 'without a threshold', change: { condition: 1 }, price: 1, reason: '' },
  { case: 'on its first day', change: { validStartTime: '2026-03-18 00:00:00' }, reason: '' },
  { case: 'a day too early', change: { validStartTime: '2026-03-19 00:00:00' }, reason: '不满足使用有效期' },
  { case: 'a day too late', change: { validEndTime: '2026-03-17 23:59:59' }, reason: '不满足使用有效期' },
])('a coupon $case: "$reason"', ({ change = {}, price, reason }) => {
  expect(fault(change, price)).toBe(reason)
})
