import { expect, it } from 'vitest'
import { weekOf } from './week'

it.each([
  ['a Sunday belongs to the week before Monday', '2026-03-01', 0, '周一23 周二24 周三25 周四26 周五27 周六28 周日1'],
  ['today has its own name', '2026-03-20', 0, '周一16 周二17 今天18 周四19 周五20 周六21 周日22'],
  ['the next week of a year', '2026-12-31', 1, '周一4 周二5 周三6 周四7 周五8 周六9 周日10'],
])('%s', (_, day, weeksLater, text) => {
  expect(weekOf(day, weeksLater, '2026-03-18').map(({ label, date }) => label + date).join(' ')).toBe(text)
})
