import type { PageResult } from '../src/utils/request'

interface PageOrder {
  page?: number
  size?: number
  sort?: string
}

type Row = object

const camel = (column: string) => column.replace(/_(\w)/g, (_, letter: string) => letter.toUpperCase())

/** "o.create_time,id,desc": columns in snake case, the direction last; a prefix means nothing. */
export function sortRows<T extends Row>(rows: T[], sort?: string): T[] {
  if (!sort) return rows
  const parts = sort.split(',')
  const direction = parts.pop() === 'asc' ? 1 : -1
  const columns = parts.map((part) => camel(part.split('.').at(-1)!)) as (keyof T)[]
  return [...rows].sort((a, b) => {
    for (const column of columns) {
      const [x, y] = [a[column] ?? '', b[column] ?? '']
      if (x !== y) return (x < y ? -1 : 1) * direction
    }
    return 0
  })
}

/** One page of rows that are already filtered, newest first unless asked otherwise; without page and size all of them. */
export function pageOf<T extends Row>(rows: T[], { page = 0, size, sort = 'create_time,desc' }: PageOrder = {}): PageResult<T> {
  const length = size || rows.length || 1
  const sorted = sortRows(rows, sort)
  return {
    records: sorted.slice(page * length, (page + 1) * length),
    total: rows.length,
    pages: Math.ceil(rows.length / length),
  }
}

/** One page of records as the app reads them; `timeOf` tells by which of their times the last stand first. */
export function showPage<T, Shown extends Row>(
  records: T[],
  { page, size }: PageOrder,
  timeOf: (record: T) => string | undefined,
  show: (record: T) => Shown,
): PageResult<Shown> {
  const rows = [...records].reverse().map((record) => ({ createTime: timeOf(record), record }))
  const result = pageOf(rows, { page, size })
  return { ...result, records: result.records.map(({ record }) => show(record)) }
}

/** Whether a time lies in a range of days or times; both ends belong to it, either may be missing. */
export function isWithin(time: string | undefined, begin?: string, end?: string) {
  if (!begin && !end) return true
  if (!time) return false
  return (!begin || time >= begin) && (!end || time <= (end.length === 10 ? `${end} 23:59:59` : end))
}

/** A text filter finds a part of the value. */
export const holdsText = (value: string | undefined, part?: string) => !part || (value ?? '').includes(part)

/** A code filter matches whole; nothing given, nothing filtered. */
export const isOneOf = <T>(value: T | undefined, wanted?: T[]) =>
  !wanted?.length || (value !== undefined && wanted.includes(value))

/** Whether a record has these values: codes and ids match whole, and what isn't given doesn't filter. */
export const matches = <T extends object>(record: T, wanted: Partial<T>) =>
  Object.entries(wanted).every(([field, value]) => value === undefined || record[field as keyof T] === value)

/** For a new record: one more than the last. */
export const nextId = (records: { id: number }[]) => records.reduce((highest, { id }) => Math.max(highest, id), 0) + 1
