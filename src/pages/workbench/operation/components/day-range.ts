import { dateFormats, formatDate, formatDateOnly, toDate } from '@/utils/date'

/** A range of days in a form: both in milliseconds, or nothing. */
export function toDayRange(start: string | undefined, end: string | undefined) {
  const days = [toDate(start), toDate(end)]
  return days.every((day) => day) ? days.map((day) => day!.valueOf()) : []
}

export const dayRangeText = (days: number[]) => days.map((day) => formatDateOnly(day)).join(' - ')

/** As it is sent: its first second and its last. */
export const dayRangeTimes = ([first, last]: number[]) => ({
  start: formatDate(first, dateFormats.RANGE_DAY_START),
  end: formatDate(last, dateFormats.RANGE_DAY_END),
})
