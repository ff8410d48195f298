import { timeOfDay, toDate, type DateValue } from '@/utils/date'

export type PickedDate = string | number | (string | number)[]

const units: Record<string, string> = { year: '年', month: '月', date: '日', hour: '时', minute: '分' }

/** 2026 of the year column reads 2026年; a column without a unit shows its value alone. */
export const withUnit = (column: string, value: string | number) => `${value}${units[column] ?? ''}`

/** The chosen columns as the app writes times: 2026-03-18 09:30, or 09:30 for a time of day. */
export function pickedText(columns: Record<string, unknown>[], type: string) {
  const digits = columns.map(({ value }) => String(value).padStart(2, '0'))
  if (type === 'time') return digits.join(':')
  return `${digits.slice(0, 3).join('-')} ${digits.slice(3).join(':')}`.trim()
}

const toMilliseconds = (value: DateValue) => toDate(value || null)?.valueOf() ?? ''

/** The kit counts in milliseconds; records hold dates as texts too. Times of day are texts for both. */
export function toPickerValue(value: PickedDate | null | undefined, type: string): PickedDate {
  if (Array.isArray(value)) return value.map((one) => toPickerValue(one, type) as string | number)
  return type === 'time' ? (timeOfDay(value) ?? '') : toMilliseconds(value)
}
