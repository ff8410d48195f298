import { formatDateOnly } from '@/utils/date'

export interface Period {
  startDate: string
  endDate: string
}

/** The whole months from the first to the last chosen one. The months count from 1 and stand in order. */
export const periodOf = (year: number, months: number[]): Period => ({
  startDate: formatDateOnly(new Date(year, months[0] - 1, 1)),
  endDate: formatDateOnly(new Date(year, months[months.length - 1], 0)),
})

/** A single month is compared with the one before it, a longer period with none. */
export const periodBefore = (year: number, months: number[]) =>
  months.length === 1 ? periodOf(year, [months[0] - 1]) : undefined

/** Chosen months always follow each other: the range grows and shrinks at its ends, down to one month. */
export function canToggleMonth(months: number[], month: number) {
  const [first, last] = [months[0], months[months.length - 1]]
  if (!months.includes(month)) return month === first - 1 || month === last + 1
  return months.length > 1 && (month === first || month === last)
}

export const toggleMonth = (months: number[], month: number) =>
  months.includes(month) ? months.filter((chosen) => chosen !== month) : [...months, month].sort((a, b) => a - b)
