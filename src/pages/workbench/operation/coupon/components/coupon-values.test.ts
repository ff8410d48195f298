import { expect, it, test } from 'vitest'
import type { CouponForm } from '@/api/marketing/coupon'
import { couponBody, couponValues } from './coupon-values'
import { phonesById } from './delivery'

const template: CouponForm = {
  ...{ name: '春季券', amount: 1235, condition: 2, conditionAmount: 50, status: 2, couponType: 2, category: 1 },
  ...{ validType: 1, validStartTime: '2026-03-01 00:00:00', validEndTime: '2026-03-31 23:59:59' },
}

test('a template that is saved as it was stays as it was, also what no form shows', () => {
  expect(couponBody(couponValues(template), template)).toEqual(template)
})

it.each([
  ['without a condition, no amount', { condition: 1, conditionAmount: 50 }, 'conditionAmount'],
  ['counted from the issue, no days of the calendar', { validType: 2, validDays: 7 }, 'validStartTime'],
  ['between two days, no count', { validType: 1, validDays: 7 }, 'validDays'],
])('sends only what is chosen: %s', (_, chosen, left) => {
  expect(couponBody({ ...couponValues(template), ...chosen })).not.toHaveProperty(left)
})

test('yuan are sent as whole fen', () => {
  expect(couponBody({ ...couponValues(template), amount: 19.9, conditionAmount: 0 })).toMatchObject({ amount: 1990, conditionAmount: 0 })
})

test('a coupon goes to whoever has a phone', () => {
  const person = { name: '', photo: '', gender: 0 }
  expect(phonesById([{ ...person, userId: 1, phone: '13800000001' }, { ...person, userId: 2, phone: '' }])).toEqual({ 1: '13800000001' })
})
