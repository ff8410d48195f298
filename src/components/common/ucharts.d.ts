declare module '@qiun/ucharts' {
  interface ChartTouch {
    changedTouches: { x: number; y: number }[]
  }
  export default class UCharts {
    constructor(config: object)
    stopAnimation(): void
    /** Shows or hides the series whose legend was touched. */
    touchLegend(touch: ChartTouch): void
    showToolTip(touch: ChartTouch): void
  }
}
