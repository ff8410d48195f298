import { dayjs, type DateValue } from '@/utils/date'

export type PickedDate = string | number | (string | number)[]

const units: Record<string, string> = { year: '年', month: '月', date: '日', hour: '时', minute: '分' }

/** 2026 of the year column reads 2026年; a column without a unit shows its value alone. */
export const withUnit = (column: string, value: string | number) => `${value}${units[column] ?? ''}`

function toMilliseconds(value: DateValue) {
  const date = dayjs(value || null)
  return date.isValid() ? date.valueOf() : ''
}

/** The kit counts in milliseconds; records hold dates as texts too. Times of day are texts for both. */
export function toPickerValue(value: PickedDate | null | undefined, type: string): PickedDate {
  if (Array.isArray(value)) return value.map((one) => toPickerValue(one, type) as string | number)
  return type === 'time' ? (value ?? '') : toMilliseconds(value)
}
