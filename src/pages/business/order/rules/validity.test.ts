import { expect, test } from 'vitest'
import { courseValidity, daysUntil, newCardValidity, periodFault, renewedCardValidity } from './validity'

const now = '2025-06-10 10:26:00'

test.each([
  { case: 'a period card', terms: { cardKind: 2, activeType: 1, days: 35 }, start: '2025-06-10', end: '2025-07-14', text: '2025-07-14 23:59' },
  { case: 'a count card', terms: { cardKind: 1, activeType: 1, days: 1 }, start: '2025-06-10', end: '2025-06-10', text: '2025-06-10 23:59' },
  { case: 'a count card without a limit', terms: { cardKind: 1, activeType: 1, days: 0 }, start: '2025-06-10', text: '不限' },
  { case: 'a card that the member activates', terms: { cardKind: 2, activeType: 2, days: 35 }, text: '--(会员激活后显示到期时间)' },
])('$case: $text', ({ terms, start, end, text }) => {
  expect(newCardValidity(terms, now)).toEqual({ start, end, text })
})

const running = { cardKind: 2, totalDays: 365, activeTime: '2025-01-01 10:15:00', expireTime: '2025-12-31 23:59:59' }
const expired = { cardKind: 2, totalDays: 30, activeTime: '2025-05-01 10:15:00', expireTime: '2025-05-30 23:59:59' }

test.each([
  { case: 'a running card', held: running, added: 30, start: '2025-01-01', end: '2026-01-30', text: '2025-01-01 10:15 至 2026-01-30 23:59' },
  { case: 'a running card by nothing', held: running, added: 0, start: '2025-01-01', end: '2025-12-31', text: '2025-01-01 10:15 至 2025-12-31 23:59' },
  { case: 'an expired card', held: expired, added: 30, start: '2025-06-10', end: '2025-07-09', text: '2025-06-10 00:00 至 2025-07-09 23:59' },
  { case: 'an expired card by nothing', held: expired, added: 0, start: '2025-05-01', end: '2025-05-30', text: '2025-05-01 10:15 至 2025-05-30 23:59' },
  { case: 'a count card without a limit', held: { ...running, cardKind: 1, totalDays: 0, expireTime: undefined }, added: 5, start: '2025-01-01', text: '不限' },
])('renewing $case: $text', ({ held, added, start, end, text }) => {
  expect(renewedCardValidity(held, added, now)).toEqual({ start, end, text })
})

test.each([
  { case: 'a new course', days: 30, start: '2025-06-10', end: '2025-07-09' },
  { case: 'a new course without a limit', days: null, start: '2025-06-10' },
  { case: 'a running course', held: running, days: 30, start: '2025-01-01', end: '2026-01-30' },
  { case: 'an expired course', held: expired, days: 30, start: '2025-06-10', end: '2025-07-09' },
])('$case runs from $start to $end', ({ held, days, start, end }) => {
  expect(courseValidity(days, now, held)).toMatchObject({ start, ...(end && { end }) })
  if (end) expect(daysUntil(end, now, held)).toBe(days)
})

test.each([
  { days: ['2025-06-10', '2025-07-31'], fault: '' },
  { days: ['2025-06-11', '2025-07-31'], fault: '开始时间不支持修改' },
  { days: ['2025-06-10', '2025-06-09'], fault: '结束时间不能早于允许范围' },
  { days: ['2025-01-01', '2025-12-30'], held: running, fault: '结束时间不能早于2025-12-31' },
  { days: ['2025-01-01', '2025-12-31'], held: running, fault: '' },
])('$days: "$fault"', ({ days, held, fault }) => {
  expect(periodFault(days, courseValidity(1, now, held).start!, now, held)).toBe(fault)
})
