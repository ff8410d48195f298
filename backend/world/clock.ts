import dayjs, { type Dayjs } from 'dayjs'

export const dayFormat = 'YYYY-MM-DD'
export const timeFormat = 'YYYY-MM-DD HH:mm:ss'

const chinaAhead = 8 * 60 * 60 * 1000
/** Milliseconds as the clocks of the club show them, wherever this machine stands. */
export const clubTime = (milliseconds: number) =>
  new Date(milliseconds + chinaAhead).toISOString().slice(0, 19).replace('T', ' ')

/** The club's time: the machine's, or the one that a test has set. */
export class Clock {
  private fixed?: Dayjs
  /** The same as text: every request and every maker of the demo club asks for it. */
  private text = ''

  constructor(start?: string) {
    if (start) this.set(start)
  }

  set(time: string) {
    this.fixed = dayjs(time)
    this.text = this.fixed.format(timeFormat)
  }

  now() {
    return this.fixed ?? dayjs(this.time())
  }

  time() {
    return this.fixed ? this.text : clubTime(Date.now())
  }

  day() {
    return this.time().slice(0, 10)
  }
}

const dayLength = 24 * 60 * 60 * 1000
/** Plain days of the calendar: no summer time comes between. */
const dayNumber = (time: string) => Date.parse(time.slice(0, 10)) / dayLength

/** So many days later, at the same time of day. */
export const addDays = (time: string, days: number) =>
  new Date((dayNumber(time) + days) * dayLength).toISOString().slice(0, 10) + time.slice(10)

export const addMinutes = (time: string, minutes: number) =>
  new Date(Date.parse(`${time.replace(' ', 'T')}Z`) + minutes * 60_000).toISOString().slice(0, 19).replace('T', ' ')

export const daysBetween = (first: string, last: string) => dayNumber(last) - dayNumber(first)

/** Whole years since a birthday. */
export const ageOn = (today: string, birthday: string) =>
  Number(today.slice(0, 4)) - Number(birthday.slice(0, 4)) - (today.slice(5) < birthday.slice(5) ? 1 : 0)
