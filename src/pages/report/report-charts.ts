import type { ReportRow } from '@/api/home/home-report'
import type { ChartOptions } from '@/components/common/chart-config'
import { isPresent } from '@/utils/display-text'
import { anyOption, createLineChartData, createPieChartData } from './report-data'
import { chartDimension, platforms, type ReportChart } from './verify-report'

/** Colours of cards, slices and lines, in their order. */
export const reportPalette = [
  ...['#016FDE', '#FF7700', '#8E30FF', '#019B39', '#00C0E8'],
  ...['#BAFF82', '#F9EE89', '#C0ECFF', '#E5467A', '#5F6570'],
]

const shownPlatforms = platforms.filter(({ value }) => value !== anyOption)

export interface Slice {
  name: string
  value: number
  color: string
  /** Of the whole pie. */
  share: string
}

/** A platform without a figure has no slice. */
export function pieSlices(rows: ReportRow[], { measure }: ReportChart): Slice[] {
  const slices = shownPlatforms.flatMap(({ label, value }, index) => {
    const figure = createPieChartData(rows, chartDimension, value, measure)
    return isPresent(figure) ? [{ name: label, value: figure, color: reportPalette[index] }] : []
  })
  const whole = slices.reduce((sum, { value }) => sum + value, 0)
  return slices.map((slice) => ({ ...slice, share: `${((slice.value / (whole || 1)) * 100).toFixed(2)}%` }))
}

/** Four round steps from 0 past the highest point. */
function valueAxis(points: (number | null)[], isMoney: boolean) {
  const highest = Math.max(isMoney ? 1 : 4, ...points.map((point) => point ?? 0))
  const size = 10 ** Math.floor(Math.log10(highest / 4))
  const step = [1, 2, 3, 4, 5, 6, 8, 10].map((count) => count * size).find((wide) => wide * 4 >= highest)!
  return { splitNumber: 4, data: [{ min: 0, max: step * 4, tofix: step < 1 ? 1 : 0 }] }
}

/** A year's months, a line for each platform. */
export function lineOptions(rows: ReportRow[], { measure, isMoney = false }: ReportChart): ChartOptions {
  const series = shownPlatforms.map(({ label, value }) => ({
    name: label,
    legendShape: 'circle',
    data: createLineChartData(rows, chartDimension, value, measure, isMoney),
  }))
  return {
    series,
    categories: Array.from({ length: 12 }, (_, index) => `${index + 1}月`),
    padding: [8, 4, 0, 4],
    dataLabel: false,
    dataPointShapeType: 'hollow',
    xAxis: { fontSize: 10, calibration: false },
    yAxis: { fontSize: 10, ...valueAxis(series.flatMap(({ data }) => data), isMoney) },
  }
}
