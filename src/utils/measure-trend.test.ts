import { expect, test } from 'vitest'
import { buildTrendChartOptions } from './measure-trend'

test('a trend goes from the oldest scan to the newest and bridges what was not measured', () => {
  const scans = [
    { createTime: '2026-03-05 18:42:00', fat: '17.846' },
    { createTime: '2026-02-11 09:00:00' },
    { createTime: '2026-01-10 09:00:00', fat: 19 },
    { createTime: '', fat: 'n/a' },
  ]
  const { categories, series } = buildTrendChartOptions(scans, { key: 'fat', label: '脂肪量' })
  expect(categories).toEqual(['-', '1.10', '2.11', '3.5'])
  expect(series).toEqual([{ name: '脂肪量', data: [null, 19, null, 17.85], connectNulls: true }])
})
