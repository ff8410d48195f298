import { dateFormats, formatDate, type DateValue } from './date'

/** How lists send what a filter holds. */

/** Ids as texts; a single one counts as a list of one, none as an empty list. */
export const idTexts = (value: unknown) =>
  (Array.isArray(value) ? value : [value]).map((id) => String(id ?? '').trim()).filter(Boolean)

/** Without the texts that a filter leaves empty. */
export const withoutEmpty = <Filter extends object>(filter: Filter) =>
  Object.fromEntries(Object.entries(filter).filter(([, value]) => value !== '')) as Filter

/** The first second of a range of days and its last, each where one is chosen. */
export function dayRange(value: unknown) {
  const [first, last] = Array.isArray(value) ? (value as DateValue[]) : []
  return [formatDate(first, dateFormats.RANGE_DAY_START) || undefined, formatDate(last, dateFormats.RANGE_DAY_END) || undefined]
}

/** The same for requests that always name both: an empty text is no limit. */
export const dayRangeTexts = (value: unknown) => dayRange(value).map((time) => time ?? '')

/** The same as plain days. */
export const plainDays = (value: unknown) => dayRange(value).map((time) => time?.slice(0, 10))

interface Scope {
  isBrandSystem: boolean
  storeId: number | string
}

/** The store worked in; none for head office. */
export const ownStore = ({ isBrandSystem, storeId }: Scope) => (isBrandSystem ? undefined : storeId)

/** Head office chooses among all stores; who works in a store sees that one, whatever the filter holds. */
export const storesInScope = (chosen: unknown, scope: Scope) =>
  idTexts(scope.isBrandSystem ? chosen : scope.storeId)
