import type { ReportRow } from '@/api/home/home-report'
import { calcDecimal, toFixedText, toNumberOr } from '@/utils/decimal'
import { isPresent } from '@/utils/display-text'

/**
 * What the report page shows, worked out of one list of rows. A row tells by "is_…_total" to which dimension it belongs:
 * '0' marks one of its details, '1' the sum of them.
 */
export type ReportDimension = 'brand' | 'dept' | 'store' | 'staff'

export interface ReportOption {
  label: string
  value: string
}

/** The option that narrows nothing. */
export const anyOption = '0'

const isDetail = (row: ReportRow, column: string) => row[`is_${column}_total`] === '0'
const isTotal = (row: ReportRow, column: string) => row[`is_${column}_total`] === '1'

/** The chosen platform or all together, under the name of all, then each platform that has figures. */
export function getBrandSummary(rows: ReportRow[], platform: string, platforms: ReportOption[]): ReportRow[] {
  const rowOf = (value: string) => rows.find((row) => isDetail(row, 'biz_type') && row.biz_type === value)
  const named = (row: ReportRow | undefined, bizType: string) => (row ? [{ ...row, bizType }] : [])
  const first = platform === anyOption ? rows.find((row) => isTotal(row, 'biz_type')) : rowOf(platform)
  return [...named(first, platforms[0].label), ...platforms.flatMap(({ label, value }) => named(rowOf(value), label))]
}

export const getDeptList = (rows: ReportRow[]) => rows.filter((row) => isDetail(row, 'dept'))
export const getStoreList = (rows: ReportRow[]) => rows.filter((row) => isDetail(row, 'store'))
export const getStaffList = (rows: ReportRow[]) => getStoreList(rows).filter((row) => isDetail(row, 'staff'))

/** One slice; nothing without a figure. */
export function createPieChartData(rows: ReportRow[], dimension: string, value: string, measure: string) {
  const figure = rows.find((row) => row[dimension] === value)?.[measure]
  return isPresent(figure) ? toNumberOr(figure) : undefined
}

const months = Array.from({ length: 12 }, (_, index) => String(index + 1).padStart(2, '0'))

/** A year's points, money in yuan; null where a month has no row. */
export function createLineChartData(rows: ReportRow[], dimension: string, value: string, measure: string, isMoney: boolean) {
  const own = rows.filter((row) => row[dimension] === value && isDetail(row, 'stat_date'))
  return months.map((month) => {
    const row = own.find(({ stat_date }) => String(stat_date).split('-')[1] === month)
    if (!row) return null
    const figure = toNumberOr(row[measure])
    return isMoney ? calcDecimal(figure, 100, '/') : figure
  })
}

/** "+50.00%"; empty where there was nothing to compare with. */
export function calculateYoYRate(current: unknown, previous: unknown) {
  const before = toNumberOr(previous)
  if (!before) return ''
  const rate = ((toNumberOr(current) - before) / before) * 100
  if (!rate) return '0%'
  return `${rate > 0 ? '+' : '-'}${toFixedText(Math.abs(rate))}%`
}

const places = ['tenant', 'dept', 'store', 'staff', 'biz_type']
const identity = places.flatMap((place) => [place === 'biz_type' ? place : `${place}_id`, `is_${place}_total`])

/** The rows, each with the change of its measures since the period before, under "yoy_…". */
export function calculateYoY(current: ReportRow[], previous: ReportRow[], measures: string[]): ReportRow[] {
  return current.map((row) => {
    const before = previous.find((other) => identity.every((column) => other[column] === row[column]))
    const rates = measures
      .filter((measure) => measure in row)
      .map((measure) => [`yoy_${measure}`, before ? calculateYoYRate(row[measure], before[measure]) : null])
    return { ...row, ...Object.fromEntries(rates) }
  })
}
