import type { DateTimeType } from 'wot-design-uni/components/wd-datetime-picker-view/types'
import { dateFormats, dayjs, type DateValue } from '@/utils/date'

const month = 'YYYY-MM'

/** The date fields, each with the wheels that it is chosen on and the pattern in which the back end gets it. */
const dateTypes = {
  date: { picker: 'date', pattern: dateFormats.DATE },
  dates: { picker: 'date', pattern: dateFormats.DATE },
  datetime: { picker: 'datetime', pattern: dateFormats.DATETIME_FULL },
  week: { picker: 'date', pattern: dateFormats.DATE },
  month: { picker: 'year-month', pattern: month },
  daterange: { picker: 'date', pattern: dateFormats.DATE },
  datetimerange: { picker: 'datetime', pattern: dateFormats.DATETIME_FULL },
  weekrange: { picker: 'date', pattern: dateFormats.DATE },
  monthrange: { picker: 'year-month', pattern: month },
} as const satisfies Record<string, { picker: DateTimeType; pattern: string }>

export type DateFilterType = keyof typeof dateTypes

export const calendarFilterTypes = Object.keys(dateTypes) as DateFilterType[]
export const calendarRangeTypeMap = {
  date: 'daterange',
  datetime: 'datetimerange',
  week: 'weekrange',
  month: 'monthrange',
} as const
const rangeTypes: string[] = Object.values(calendarRangeTypeMap)

export const isCalendarType = (type: string): type is DateFilterType => type in dateTypes

/** A field whose value is a list chooses a range. */
export const getDynamicCalendarType = (type: string, value: unknown) =>
  Array.isArray(value) && type in calendarRangeTypeMap
    ? calendarRangeTypeMap[type as keyof typeof calendarRangeTypeMap]
    : (type as DateFilterType)

export const isRange = (type: string, value?: unknown) => rangeTypes.includes(getDynamicCalendarType(type, value))

/** Where the picker opens when nothing is chosen. */
export const getDefaultValue = ({ type }: { type: string }, value: unknown) =>
  isRange(type, value) ? [Date.now(), Date.now()] : Date.now()

export const getDatetimePickerType = (type: string): DateTimeType =>
  isCalendarType(type) ? dateTypes[type].picker : 'date'

const isEmpty = (value: unknown) => value === null || value === undefined || value === ''

/** As the pickers hold it: milliseconds, or null for what is no date. */
export function toTimeStamp(value: unknown): number | null {
  if (isEmpty(value)) return null
  if (typeof value === 'number' && !Number.isNaN(value)) return value
  const date = dayjs(value as DateValue)
  return date.isValid() ? date.valueOf() : null
}

/** As the back end wants it. What can't be read as a date stays as it is. */
export function formatFilterDateValue(value: unknown, type: string): unknown {
  if (isEmpty(value)) return value
  if (Array.isArray(value)) return value.map((entry) => formatFilterDateValue(entry, type))
  const date = dayjs(value as DateValue)
  return date.isValid() && isCalendarType(type) ? date.format(dateTypes[type].pattern) : value
}
