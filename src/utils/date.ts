import dayjs, { type OpUnitType, type QUnitType } from 'dayjs'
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

/** "No.12", and a day which the calendar lacks, such as 2026-02-30 or 0000-00-00, would pass for another day. */
function namesNoDay(value: DateValue) {
  if (typeof value !== 'string') return false
  const [begin, year, month, day] = /^\s*(\d{4})[-/](\d{1,2})(?:[-/](\d{1,2}))?/.exec(value) ?? []
  if (!begin || !day) return !begin
  return !(+month >= 1 && +month <= 12 && +day >= 1 && +day <= daysInMonth(+year, +month - 1))
}

/** The moment that a value names, or nothing. */
export function toDate(value: DateValue) {
  if (value === undefined || value === null || value === '' || namesNoDay(value)) return undefined
  const date = dayjs(value)
  return date.isValid() ? date : undefined
}

export function formatDate(value: DateValue, pattern: string = dateFormats.DATETIME, fallback = '') {
  return toDate(value)?.format(pattern) ?? fallback
}

export const formatDateTime = (value: DateValue, fallback?: string) => formatDate(value, dateFormats.DATETIME, fallback)
export const formatDateOnly = (value: DateValue, fallback?: string) => formatDate(value, dateFormats.DATE, fallback)

/** The date that many calendar days later, or an empty text for no date. */
export function addDaysFormatted(date: DateValue, days: number, pattern: string = dateFormats.DATE) {
  const start = toDate(typeof date === 'string' ? date.trim() : date)
  return formatDate(start?.add(days || 0, 'day').valueOf(), pattern)
}

/** The first time of day that a text names: some records hold more than that. */
export const timeOfDay = (text: unknown) => /\d{1,2}:\d{2}/.exec(String(text ?? ''))?.[0]

/** From the beginning of day b to that of day a: in whole days, or in another unit, with fractions where asked for. */
export const diffDays = (a: DateValue, b: DateValue, unit: OpUnitType | QUnitType = 'day', withFraction = false) =>
  dayjs(a).startOf('day').diff(dayjs(b).startOf('day'), unit, withFraction)

/** The month counts from 0. */
export const daysInMonth = (year: number, month: number) => new Date(year, month + 1, 0).getDate()

const twoDigits = (value: number) => String(value).padStart(2, '0')

/** Of whole seconds: 65 are 01:05, an hour 60:00. */
export const minutesAndSeconds = (seconds: number) => `${twoDigits(Math.floor(seconds / 60))}:${twoDigits(seconds % 60)}`
