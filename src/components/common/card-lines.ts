import type { Component, CSSProperties } from 'vue'

type Value = string | number | undefined | null

/** One line of a UiCard: which field of the record it shows, and how. */
export interface CardField<Data = object> {
  key?: string
  label: string
  formatter?: (line: FieldValue<Data>) => Value
  /** Shown for an empty value, instead of the card's. */
  defaultValue?: string
  hidden?: boolean | ((field: CardField<Data>, data: Data) => boolean)
  itemCenter?: boolean
  /** In rpx. */
  labelWidth?: number
  itemStyle?: CSSProperties
  labelStyle?: CSSProperties
  valueStyle?: CSSProperties
  formatStyle?: (line: FieldValue<Data>) => LineStyles
  /** The value is this slot of the card … */
  slotName?: string
  /** … or this component, bound to `modelValue` … */
  component?: Component
  props?: object
  modelValue?: unknown
  events?: Record<string, (...args: never[]) => void>
  /** … or a tag. */
  isTag?: boolean
  tagConfig?: object
  tagText?: string
  cellConfig?: { clickable?: boolean; to?: string }
}

interface FieldValue<Data> {
  value: unknown
  item: CardField<Data>
  data: Data
}

interface LineStyles {
  item?: CSSProperties
  label?: CSSProperties
  value?: CSSProperties
}

/** In rpx: room for the longest label. */
export const cardLabelWidth = (fields: { label: string }[]) =>
  Math.max(0, ...fields.map(({ label }) => label.length)) * 26 + 10

export function cardLines<Data extends object>(fields: CardField<Data>[], data: Data, defaultValue: string) {
  const isHidden = (field: CardField<Data>) =>
    typeof field.hidden === 'function' ? field.hidden(field, data) : field.hidden
  return fields
    .filter((field) => !isHidden(field))
    .map((field) => {
      const value = field.key && (data as Record<string, unknown>)[field.key]
      const line = { value, item: field, data }
      const own = (field.formatter ? field.formatter(line) : value) as Value
      const styles = field.formatStyle?.(line)
      return {
        field,
        text: String(own || (field.isTag && field.tagText) || field.defaultValue || defaultValue),
        itemStyle: field.itemStyle ?? styles?.item,
        labelStyle: field.labelStyle ?? styles?.label,
        valueStyle: field.valueStyle ?? styles?.value,
      }
    })
}
