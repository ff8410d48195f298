import type { Component, VNodeChild } from 'vue'
import type { MemberType } from '@/utils/enumerations'
import type { DateFilterType } from './filter-dates'

export interface FilterOption {
  label: string
  value: unknown
}

export const toOptions = (entries: readonly { id?: unknown; name?: string }[]): FilterOption[] =>
  entries.map(({ id, name }) => ({ label: name ?? '', value: id ?? '' }))

/** What a filter drawer edits, by the keys of its columns. */
export type FilterValues = Record<string, unknown>

type Handlers = Record<string, (...args: never[]) => void>

interface Column {
  /** The value's name in the filter. */
  key: string
  title?: string
  /** Settings of the widget, over the drawer's own. */
  attrs?: Record<string, unknown> & {
    /** Stands where the filter has no value. */
    defaultValue?: unknown
    initialValue?: unknown
    /** What a reset leaves, also null. */
    resetValue?: unknown
  }
}

/** Draws a field with its value, a way to change it and the column. */
export type FieldRenderer = (value: unknown, update: (value: unknown) => void, column: FilterColumn) => VNodeChild

type Loader = () => Promise<Component | { default: Component }>

/** One field of a filter drawer. */
export type FilterColumn = Column &
  (
    | { type: 'radio' | 'checkbox'; options?: FilterOption[] }
    | { type: 'source-radio' | 'tag-radio' | 'intention-radio' | 'user-level-radio' }
    | { type: 'input' | 'picker' | 'slot' }
    | { type: 'selector-staff' | 'selector-coach' }
    | { type: 'selector-product' | 'card-select-drawer' | 'course-select-drawer' }
    | { type: 'selector-area'; events?: Handlers }
    | { type: 'selector-store'; /** Offers members without a store. */ showNoStoreCheckbox?: boolean }
    | { type: 'selector-member'; tagFilter?: MemberType[] }
    | { type: DateFilterType; /** The calendar instead of the wheels. */ calendar?: boolean }
    | { type: 'component'; component: Component; events?: Handlers }
    | { type: 'custom'; renderer?: FieldRenderer; component?: string | Component | Loader }
  )
