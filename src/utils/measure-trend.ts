import type { BodyMeasureRecord } from '@/api/training/body-measure'
import { oldestFirst, type BodyCompositionMetric } from './body-measure'
import { formatDate } from './date'
import { calcDecimal } from './decimal'
import { parseOptionalNumber } from './display-text'

const axis = { fontSize: 11, fontColor: '#5f6570', axisLine: false, calibration: false }
const mostLabels = 6

/** How one metric went from scan to scan: the options of an area chart. */
export function buildTrendChartOptions(
  records: readonly BodyMeasureRecord[],
  { key, label }: Pick<BodyCompositionMetric, 'key' | 'label'>,
) {
  const scans = oldestFirst(records)
  const data = scans.map((scan) => {
    const value = parseOptionalNumber(scan[key])
    return value === undefined ? null : calcDecimal(value, 1, '*')
  })
  const daysBetweenLabels = Math.ceil(scans.length / mostLabels)
  return {
    categories: scans.map(({ createTime }) => formatDate(createTime, 'M.D', '-')),
    series: [{ name: label, data, connectNulls: true }],
    padding: [12, 8, 8, 8],
    dataLabel: false,
    animation: false,
    legend: { show: false },
    xAxis: {
      ...axis,
      // From the newest back, so that it has its day.
      formatter: (day: string, index: number) => ((scans.length - 1 - index) % daysBetweenLabels ? '' : day),
    },
    yAxis: {
      gridType: 'dash',
      gridColor: '#e6e6e6',
      dashLength: 6,
      data: [{ ...axis, formatter: (value: number) => String(calcDecimal(value, 1, '*')) }],
    },
    extra: {
      tooltip: { showCategory: true },
      area: { type: 'curve', addLine: true, gradient: true, opacity: 0.18, width: 3, activeType: 'hollow' },
    },
  }
}
