import dayjs, { type Dayjs } from 'dayjs'

export const dayFormat = 'YYYY-MM-DD'
export const timeFormat = 'YYYY-MM-DD HH:mm:ss'

/** The club's time: the machine's, or the one that a test has set. */
export class Clock {
  private fixed?: Dayjs

  constructor(start?: string) {
    if (start) this.set(start)
  }

  set(time: string) {
    this.fixed = dayjs(time)
  }

  now() {
    return this.fixed ?? dayjs()
  }

  time() {
    return this.now().format(timeFormat)
  }

  day() {
    return this.now().format(dayFormat)
  }
}
