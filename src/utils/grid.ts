import { valueAt } from './value-path'

/** One fact of a list row: a column of its grid. */
export interface GridColumn<Row> {
  label: string
  /** A path into the row, such as "cards[0].buyTime", or what to read. */
  valueKey?: string | ((row: Row) => unknown)
  formatter?: (value: unknown, row: Row) => string
  /** Columns that the cell takes. */
  span?: number
  /** In a member's row "wide" has a line of its own, "note" up to two, "whole" as many as it needs; "sum" is the amount that counts, "figure" what the row is opened for. */
  class?: string
  /** Whether the row has this fact. */
  show?: (row: Row) => boolean
}

export interface GridCell {
  label: string
  value: string
  span?: number
  class?: string
}

/** A labelled value. */
export interface Fact extends GridCell {
  color?: string
  /** Names of courses: one stands as it is, several open in a list. */
  names?: string[]
}

export type GridBuilder<Row> = (row: Row | null | undefined) => GridCell[]

export function createGridBuilder<Row>(columns: GridColumn<Row>[]): GridBuilder<Row> {
  return (row) => {
    if (!row) return []
    const shown = columns.filter(({ show }) => !show || show(row))
    return shown.map(({ label, valueKey = '', formatter, span, class: className }) => {
      const value = typeof valueKey === 'function' ? valueKey(row) : valueAt(row, valueKey)
      return { label, value: formatter ? formatter(value, row) : String(value ?? ''), span, class: className }
    })
  }
}
