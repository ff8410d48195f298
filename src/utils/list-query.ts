import { dateFormats, formatDate, type DateValue } from './date'

/** How lists send what a filter holds. */

/** Ids as texts; a single one counts as a list of one, none as an empty list. */
export const idTexts = (value: unknown) =>
  (Array.isArray(value) ? value : [value]).map((id) => String(id ?? '').trim()).filter(Boolean)

/** What is chosen in a filter: a field that was cleared again is missing, like one that nobody has touched. */
export const chosenIn = <Filter extends object>(filter: Filter) =>
  Object.fromEntries(Object.entries(filter).filter(([, value]) => idTexts(value).length)) as Partial<Filter>

/** The first second of a range of days and its last, each where one is chosen. */
export function dayRange(value: unknown) {
  const [first, last] = Array.isArray(value) ? (value as DateValue[]) : []
  return [formatDate(first, dateFormats.RANGE_DAY_START) || undefined, formatDate(last, dateFormats.RANGE_DAY_END) || undefined]
}

/** The same as plain days. */
export const plainDays = (value: unknown) => dayRange(value).map((time) => time?.slice(0, 10))
