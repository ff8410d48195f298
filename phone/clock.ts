interface Timer {
  due: number
  every?: number
  work: () => void
  /** The machine's own, which wakes it. */
  alarm: NodeJS.Timeout
}

/** The time of the app's logic: it begins where a story wants it, goes on by itself, and can be moved on. */
export class Clock {
  private ahead: number
  private readonly timers = new Map<number, Timer>()
  private lastId = 0
  private hasStopped = false

  constructor(start: number) {
    this.ahead = start - Date.now()
  }

  now = () => Date.now() + this.ahead

  set(work: () => void, wait = 0, every?: number) {
    const id = ++this.lastId
    if (this.hasStopped) return id
    this.wind(id, { due: this.now() + wait, every, work })
    return id
  }

  clear(id: number) {
    clearTimeout(this.timers.get(id)?.alarm)
    this.timers.delete(id)
  }

  stop() {
    this.hasStopped = true
    for (const id of this.timers.keys()) this.clear(id)
  }

  /** Whatever is due until then happens now, in its order. */
  async runFor(milliseconds: number) {
    const end = this.now() + milliseconds
    for (;;) {
      const [next] = [...this.timers].sort(([, one], [, other]) => one.due - other.due)
      if (!next || next[1].due > end) break
      this.ahead += Math.max(0, next[1].due - this.now())
      this.ring(next[0])
      await new Promise(setImmediate) // what waits for it goes on
    }
    this.ahead += Math.max(0, end - this.now())
    for (const [id, timer] of [...this.timers]) this.wind(id, timer)
  }

  private wind(id: number, timer: Omit<Timer, 'alarm'>) {
    this.clear(id)
    this.timers.set(id, { ...timer, alarm: setTimeout(() => this.ring(id), timer.due - this.now()) })
  }

  private ring(id: number) {
    const timer = this.timers.get(id)!
    if (timer.every === undefined) this.clear(id)
    else this.wind(id, { ...timer, due: this.now() + Math.max(1, timer.every) })
    timer.work()
  }
}
