import { expect, it } from 'vitest'
import {
  addDaysFormatted,
  dateFormats,
  dayjs,
  daysInMonth,
  diffDays,
  formatDate,
  formatDateOnly,
  formatDateTime,
} from './date'

it('formats what the back end sends', () => {
  expect(formatDateTime('2026-03-18 10:26:59')).toBe('2026-03-18 10:26')
  expect(formatDateOnly(new Date(2026, 2, 8))).toBe('2026-03-08')
  expect(formatDate(new Date(2026, 2, 8, 9, 5).getTime(), dateFormats.TIME)).toBe('09:05')
  expect(formatDate('2026-03-18', dateFormats.RANGE_DAY_END)).toBe('2026-03-18 23:59:59')
})

it('gives the fallback for what is no date', () => {
  expect([null, undefined, ''].map((value) => formatDateTime(value))).toEqual(['', '', ''])
  expect(formatDate('未设置', dateFormats.DATE, '--')).toBe('--')
  expect(formatDate('No.12')).toBe('')
  expect(['2026-02-30', '2026-13-01', '0000-00-00 00:00:00'].map((value) => formatDateTime(value, '--'))).toEqual(['--', '--', '--'])
  expect(formatDateOnly('2028-02-29')).toBe('2028-02-29')
})

it('begins weeks on Monday', () => {
  const sunday = dayjs('2026-03-22')
  expect(sunday.startOf('week').format(dateFormats.DATE)).toBe('2026-03-16')
  expect(sunday.isoWeekday()).toBe(7)
})

it('counts in whole days', () => {
  expect(addDaysFormatted('2026-01-31', 1)).toBe('2026-02-01')
  expect([addDaysFormatted(' ', 1), addDaysFormatted(null, 1), addDaysFormatted('无', 1)]).toEqual(['', '', ''])
  expect(addDaysFormatted('2026-01-31', 1e9)).toBe('')
  expect(diffDays('2026-03-18 00:10:00', '2026-03-16 23:50:00')).toBe(2)
  expect([diffDays('2026-03-18', '2026-01-18', 'month'), diffDays('2026-03-11', '2026-03-01', 'week', true).toFixed(2)]).toEqual([2, '1.43'])
  expect(daysInMonth(2028, 1)).toBe(29)
})
