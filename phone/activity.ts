/** What has begun and not ended: requests, views that load, messages to them, short timers of the app. */
export class Activity {
  private readonly underWay = new Set<unknown>()
  private lastEnd = 0

  begin(work: unknown) {
    this.underWay.add(work)
  }

  end(work: unknown) {
    if (this.underWay.delete(work)) this.lastEnd = Date.now()
  }

  follow<Work extends Promise<unknown>>(work: Work) {
    this.begin(work)
    const end = () => this.end(work)
    work.then(end, end)
    return work
  }

  /** Until nothing has been under way for a moment; a page that never rests is left to itself after five seconds. */
  async rest() {
    const start = Date.now()
    this.lastEnd = start
    while (Date.now() - start < 5000 && (this.underWay.size || Date.now() - this.lastEnd < 100))
      await new Promise((resolve) => setTimeout(resolve, 10))
  }
}
