/** What a chart shows, in the chart kit's own form. */
export interface ChartOptions {
  categories?: (string | number)[]
  series?: object[]
  background?: string
  /** Top, right, bottom, left, in px. */
  padding?: number[]
  title?: object
  /** false: no figures on the chart itself. */
  dataLabel?: boolean
  /** Off where many charts stand on one page: a phone measures each text anew for every frame. */
  animation?: boolean
  dataPointShapeType?: 'solid' | 'hollow'
  legend?: object
  xAxis?: object
  yAxis?: object
  /** Settings of the chart's kind, by its name, and of the tooltip. */
  extra?: object
}

const kindSettings: Record<string, object | undefined> = {
  line: { line: { type: 'curve', width: 2, activeType: 'hollow' } },
  pie: {
    pie: {
      activeOpacity: 0.5,
      activeRadius: 10,
      offsetAngle: 0,
      labelWidth: 15,
      border: false,
      borderWidth: 3,
      borderColor: '#FFFFFF',
    },
  },
}

export function chartConfig(type: string, options: ChartOptions, color: string[]) {
  return {
    type,
    color,
    animation: options.animation ?? true,
    enableScroll: false,
    categories: options.categories ?? [],
    // The kit writes into its series.
    series: (options.series ?? []).map((series) => ({ ...series })),
    background: options.background ?? '#FFFFFF',
    padding: options.padding ?? [15, 10, 0, 15],
    title: { ...options.title },
    dataLabel: options.dataLabel ?? true,
    dataPointShapeType: options.dataPointShapeType ?? 'solid',
    legend: { ...options.legend },
    xAxis: { disableGrid: true, calibration: true, axisLine: true, ...options.xAxis },
    yAxis: {
      disableGrid: false,
      axisLine: true,
      gridType: 'dash',
      dashLength: 5,
      gridColor: '#E5E5E5',
      ...options.yAxis,
    },
    extra: { tooltip: { showBox: true }, ...kindSettings[type], ...options.extra },
  }
}
