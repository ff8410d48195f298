import { expect, it } from 'vitest'
import { dateFormats, dayjs, formatDate, formatDateOnly, formatDateTime } from './date'

it('formats what the back end sends', () => {
  expect(formatDateTime('2026-03-18 10:26:59')).toBe('2026-03-18 10:26')
  expect(formatDateOnly(new Date(2026, 2, 8))).toBe('2026-03-08')
  expect(formatDate(new Date(2026, 2, 8, 9, 5).getTime(), dateFormats.TIME)).toBe('09:05')
  expect(formatDate('2026-03-18', dateFormats.RANGE_DAY_END)).toBe('2026-03-18 23:59:59')
})

it('gives the fallback for what is no date', () => {
  expect([null, undefined, ''].map((value) => formatDateTime(value))).toEqual(['', '', ''])
  expect(formatDate('未设置', dateFormats.DATE, '--')).toBe('--')
})

it('begins weeks on Monday', () => {
  const sunday = dayjs('2026-03-22')
  expect(sunday.startOf('week').format(dateFormats.DATE)).toBe('2026-03-16')
  expect(sunday.isoWeekday()).toBe(7)
})
