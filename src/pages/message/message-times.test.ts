import { expect, test } from 'vitest'
import type { SiteMessage } from '@/api/site-message'
import { formatRelativeTime, groupByMonth } from './message-times'

const now = new Date('2026-03-18T10:26:00').getTime()

test.each([
  ['2026-03-18 10:25:30', '刚刚'],
  ['2026-03-18 10:25:00', '1分钟前'],
  ['2026-03-18 09:26:01', '59分钟前'],
  ['2026-03-18 09:26:00', '1小时前'],
  ['2026-03-18 04:26:00', '6小时前'],
  ['2026-03-18 04:25:59', '04:25'],
  ['2026-03-17 23:10:00', '昨天 23:10'],
  ['2026-03-16 08:05:00', '前天 08:05'],
  ['2026-03-15 23:59:59', '3月15日 23:59'],
  ['2025-12-31 09:00:00', '2025年12月31日 09:00'],
  ['2026-03-18 10:26:01', '2026年3月18日 10:26'],
  [' ', '-'],
  ['下周', '-'],
  [undefined, '-'],
])('a message sent at %s reads %s', (sendTime, text) => {
  expect(formatRelativeTime(sendTime, now)).toBe(text)
})

test('messages stand under their months, last year with its number', () => {
  const messages = ['2026-03-02 09:00:00', '2026-01-05 09:00:00', '2025-12-30 09:00:00', '2026-01-04 09:00:00']
  const groups = groupByMonth(messages.map((sendTime) => ({ sendTime }) as SiteMessage), now)
  expect(groups.map(({ label, messages }) => [label, messages.length])).toEqual([
    ['3月', 1],
    ['1月', 2],
    ['2025年12月', 1],
  ])
})
