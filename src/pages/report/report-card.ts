import type { ReportRow } from '@/api/home/home-report'
import { calcDecimal, toFixedText, toNumberOr } from '@/utils/decimal'
import { isPresent } from '@/utils/display-text'
import { formatThousands, percentTrend } from '@/utils/money'
import type { ReportDimension } from './report-data'
import { measures, type ReportMeasure } from './verify-report'

export interface ReportFigure {
  label: string
  text: string
  /** The change since the month before; empty where there is none to show. */
  rate: string
  /** Nothing when it stands still. */
  rises?: boolean
}

function figureText(value: ReportRow[string], type: ReportMeasure['type']) {
  if (!isPresent(value)) return '-'
  const number = toNumberOr(value)
  return type === 'money' ? formatThousands(calcDecimal(number, 100, '/'), 2, '¥') : toFixedText(number)
}

export const figuresOf = (row: ReportRow): ReportFigure[] =>
  measures.map(({ field, name, type }) => {
    const rate = String(row[`yoy_${field}`] ?? '')
    return { label: name, text: figureText(row[field], type), rate, rises: percentTrend(rate) }
  })

const headColumns: Record<ReportDimension, string[]> = {
  brand: ['bizType'],
  dept: ['deptName'],
  store: ['storeName'],
  staff: ['staffName', 'storeName'],
}

/** What a row is about; of a staff member also the store. */
export const headsOf = (row: ReportRow, dimension: ReportDimension) =>
  headColumns[dimension].map((column) => String(row[column] ?? ''))
