import type { FilterColumn, FilterValues } from './filter-column'
import { formatFilterDateValue, isCalendarType, isRange, toTimeStamp } from './filter-dates'

const isNil = (value: unknown) => value === null || value === undefined

function dateToEdit(stored: unknown, type: string) {
  if (!Array.isArray(stored)) return toTimeStamp(stored)
  if (stored.length < 2 && type !== 'dates') return []
  return stored.map(toTimeStamp).filter((time) => time !== null)
}

/** A filter's value as its field edits it. */
function valueToEdit({ type, attrs }: FilterColumn, stored: unknown) {
  const start = attrs?.defaultValue ?? attrs?.initialValue
  if (isNil(stored) && start !== undefined) return start
  if (type === 'input') return stored ?? ''
  if (isCalendarType(type)) return dateToEdit(stored, type)
  return Array.isArray(stored) ? [...stored] : (stored ?? null)
}

const listTypes = ['selector-staff', 'selector-store', 'dates']

function valueAfterReset({ type, attrs }: FilterColumn, current: unknown) {
  if (attrs?.resetValue !== undefined) return attrs.resetValue
  if (type === 'custom') return null
  if (type === 'input') return ''
  return listTypes.includes(type) || isRange(type) || Array.isArray(current) ? [] : null
}

const forEachColumn = (columns: FilterColumn[], valueOf: (column: FilterColumn) => unknown): FilterValues =>
  Object.fromEntries(columns.map((column) => [column.key, valueOf(column)]))

/** The copy that an open drawer edits. */
export const valuesToEdit = (columns: FilterColumn[], filter: FilterValues) =>
  forEachColumn(columns, (column) => valueToEdit(column, filter[column.key]))

export const valuesAfterReset = (columns: FilterColumn[], edited: FilterValues) =>
  forEachColumn(columns, (column) => valueAfterReset(column, edited[column.key]))

/** The edited copy as the page gets it: dates in the patterns of the back end. */
export const valuesToSubmit = (columns: FilterColumn[], edited: FilterValues): FilterValues => ({
  ...edited,
  ...forEachColumn(
    columns.filter(({ type }) => isCalendarType(type)),
    ({ key, type }) => formatFilterDateValue(edited[key], type),
  ),
})

/** What a reset leaves, such as the store that somebody works in, doesn't count. */
export const isFiltered = (columns: FilterColumn[], filter: FilterValues) =>
  columns.some(({ key, attrs }) => {
    const chosen = String(filter[key] ?? '')
    return chosen !== '' && chosen !== String(attrs?.resetValue ?? '')
  })
