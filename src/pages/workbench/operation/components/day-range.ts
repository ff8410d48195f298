import { formatDateOnly, toDate } from '@/utils/date'

/** A range of days in a form: both in milliseconds, or nothing. */
export function toDayRange(start: string | undefined, end: string | undefined) {
  const days = [toDate(start), toDate(end)]
  return days.every((day) => day) ? days.map((day) => day!.valueOf()) : []
}

export const dayRangeText = (days: number[]) => days.map((day) => formatDateOnly(day)).join(' - ')
