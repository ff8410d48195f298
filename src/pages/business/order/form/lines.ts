import { labelAbove, type FieldRule, type FormFieldConfig } from '@/components/common/form/form-field'
import { formatFenPlainOrDash } from '@/utils/display-text'
import FactField, { type Fact } from '../components/fields/FactField.vue'
import LostField from '../components/fields/LostField.vue'
import type { OrderForm } from './order-form'

export type Line = FormFieldConfig
/** Lines, some only under a condition. */
export type Lines = (Line | false | undefined)[]

export const must = (message: string) => ({ required: true, rules: { required: true, message } })
/** Fails with the text that `fault` gives; the kit shows the text of a promise. */
export const check = (fault: () => string): FieldRule => ({ message: '', validator: async () => fault() || true })

/** Reads what it shows by itself: the other lines stay as they are when it changes. */
export const fact = (prop: string, label: string, show: () => Fact, more?: Partial<Line>): Line => ({
  type: 'component',
  prop,
  label,
  componentName: FactField,
  componentProps: { show },
  ...more,
})

export const money = (prop: string, label: string, fen: () => number, weight?: Fact['weight']) =>
  fact(prop, label, () => ({ text: formatFenPlainOrDash(fen()), unit: '元', weight }))

/** Limits that follow from other values are getters. */
interface Limits {
  min?: number
  max?: number
  precision?: number
  placeholder?: string
}

/** Keeps getters as they are. */
const withDefaults = (limits: Limits, defaults: object): Record<string, unknown> =>
  Object.defineProperties({ ...defaults }, Object.getOwnPropertyDescriptors(limits))

export const number = (prop: string, label: string, unit: string, limits: Limits, more?: Partial<Line>): Line => ({
  type: 'input',
  mode: 'decimal',
  prop,
  label,
  config: withDefaults(limits, { min: 0, precision: 0, suffixText: unit, placeholder: '请输入' }),
  ...more,
})

/** Amounts are typed in yuan. */
export const amount = (prop: string, label: string, limits: Limits, more?: Partial<Line>) =>
  number(prop, label, '元', withDefaults(limits, { precision: 2 }), more)

export const part = (prop: string, label: string, component: Line['componentName'], order: OrderForm, more?: Partial<Line>): Line => ({
  type: 'component',
  prop,
  label,
  componentName: component,
  componentProps: { order },
  ...more,
})

/** What didn't load, to be asked for again. */
export const lost = (prop: string, label: string, retry: () => void, more?: Partial<Line>): Line => ({
  type: 'component',
  prop,
  label,
  componentName: LostField,
  componentProps: { retry },
  ...more,
})

export const note = (prop: string, label: string, placeholder: string, more?: Partial<Line>): Line => ({
  type: 'input',
  mode: 'textarea',
  prop,
  label,
  config: { maxlength: 50, placeholder },
  labelConfig: labelAbove,
  ...more,
})
