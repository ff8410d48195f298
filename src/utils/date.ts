import dayjs from 'dayjs'
import isoWeek from 'dayjs/plugin/isoWeek.js'
import 'dayjs/locale/zh-cn.js'

dayjs.extend(isoWeek)
dayjs.locale('zh-cn')

/** Set to Chinese, weeks from Monday: import it from here. */
export { dayjs }

export const dateFormats = {
  DATE: 'YYYY-MM-DD',
  DATETIME: 'YYYY-MM-DD HH:mm',
  DATETIME_FULL: 'YYYY-MM-DD HH:mm:ss',
  TIME: 'HH:mm',
  /** First and last second of a day: how filters send a range of days. */
  RANGE_DAY_START: 'YYYY-MM-DD 00:00:00',
  RANGE_DAY_END: 'YYYY-MM-DD 23:59:59',
} as const

/** Milliseconds, a date, or a text as the back end sends it. */
export type DateValue = number | string | Date | null | undefined

export function formatDate(value: DateValue, pattern: string = dateFormats.DATETIME, fallback = '') {
  if (value === undefined || value === null || value === '') return fallback
  const date = dayjs(value)
  return date.isValid() ? date.format(pattern) : fallback
}

export const formatDateTime = (value: DateValue, fallback?: string) => formatDate(value, dateFormats.DATETIME, fallback)
export const formatDateOnly = (value: DateValue, fallback?: string) => formatDate(value, dateFormats.DATE, fallback)

/** The date that many calendar days later, or an empty text for no date. */
export function addDaysFormatted(date: DateValue, days: number, pattern: string = dateFormats.DATE) {
  const start = typeof date === 'string' ? date.trim() : date
  return formatDate(start && dayjs(start).add(days || 0, 'day').valueOf(), pattern)
}

/** Whole days from b to a. */
export const diffDays = (a: DateValue, b: DateValue) => dayjs(a).startOf('day').diff(dayjs(b).startOf('day'), 'day')

/** The month counts from 0. */
export const daysInMonth = (year: number, month: number) => new Date(year, month + 1, 0).getDate()
