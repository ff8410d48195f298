import { describe, expect, it } from 'vitest'
import { figuresOf } from './report-card'
import { calculateYoY, calculateYoYRate, getBrandSummary, createLineChartData, createPieChartData } from './report-data'
import { canToggleMonth, periodBefore, periodOf } from './report-period'

const platforms = [
  { label: '全部', value: '0' },
  { label: '美团', value: '1' },
  { label: '抖音', value: '2' },
]
const detail = (biz_type: string, count: string | null) => ({ biz_type, is_biz_type_total: '0', count })
const total = { biz_type: null, is_biz_type_total: '1', count: '10' }

describe('the rows of a report', () => {
  it.each([
    ['0', [total, detail('1', '4'), detail('84', '3')], ['全部 10', '美团 4']],
    ['1', [total, detail('1', '4'), detail('2', '6')], ['全部 4', '美团 4', '抖音 6']],
    ['0', [detail('2', '6')], ['抖音 6']],
  ])('are summed up for platform %s', (platform, rows, expected) => {
    expect(getBrandSummary(rows, platform, platforms).map(({ bizType, count }) => `${bizType} ${count}`)).toEqual(expected)
  })

  it('give a pie no slice where a figure is missing', () => {
    const rows = [detail('1', '0'), detail('2', null)]
    expect(['1', '2', '3'].map((value) => createPieChartData(rows, 'biz_type', value, 'count'))).toEqual([0, undefined, undefined])
  })

  it('give a line a point for each month with a row', () => {
    const month = (stat_date: string | null, fen: string | null) => ({
      ...detail('1', fen),
      stat_date,
      is_stat_date_total: stat_date ? '0' : '1',
    })
    const rows = [month('2025-09-01', null), month('2025-10-01', '99'), month('2025-10-01', '500'), month(null, '599')]
    expect(createLineChartData(rows, 'biz_type', '1', 'count', true)).toEqual([...Array(8).fill(null), 0, 0.99, null, null])
  })
})

describe('the comparison with the month before', () => {
  it.each([
    [15, 10, '+50.00%'],
    [1, 3, '-66.67%'],
    [10, 10, '0%'],
    [5, 0, ''],
    [5, -10, '-150.00%'],
    ['', '5', '-100.00%'],
    [100000, 100001, '-0.00%'],
  ])('of %s with %s gives %s', (current, previous, rate) => {
    expect(calculateYoYRate(current, previous)).toBe(rate)
  })

  it('needs the same row in both months', () => {
    const [known, unknown] = calculateYoY([detail('1', '6'), detail('2', '6')], [detail('1', '3')], ['count', 'amount'])
    expect(known).toEqual({ ...detail('1', '6'), yoy_count: '+100.00%' })
    expect(unknown.yoy_count).toBeNull()
  })

  it.each([
    [2026, [1], { startDate: '2025-12-01', endDate: '2025-12-31' }],
    [2028, [3], { startDate: '2028-02-01', endDate: '2028-02-29' }],
    [2026, [1, 2], undefined],
  ])('of %i, %j takes %j', (year, months, period) => {
    expect(periodBefore(year, months)).toEqual(period)
  })
})

describe('the months of a report', () => {
  it.each([
    [[3, 4, 5], [2, 3, 5, 6]],
    [[4], [3, 5]],
    [[11, 12], [10, 11, 12]],
  ])('of %j only %j change', (chosen, changeable) => {
    const months = Array.from({ length: 12 }, (_, index) => index + 1)
    expect(months.filter((month) => canToggleMonth(chosen, month))).toEqual(changeable)
  })

  it('reach from the first to the last day', () => {
    expect(periodOf(2025, [11, 12])).toEqual({ startDate: '2025-11-01', endDate: '2025-12-31' })
  })
})

it('figures read as counts and as yuan', () => {
  const row = { verify_count: '10', verify_amount: '8404131231', verify_revenue_amount: null, yoy_verify_count: '-1.00%' }
  expect(figuresOf(row).map(({ text, rate, rises }) => [text, rate, rises])).toEqual([
    ['10.00', '-1.00%', false],
    ['¥84,041,312.31', '', undefined],
    ['-', '', undefined],
  ])
})
