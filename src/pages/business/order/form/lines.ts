import type { FieldRule, FormFieldConfig } from '@/components/common/form/form-field'
import { formatFenPlainOrDash } from '@/utils/display-text'
import FactField from '../components/fields/FactField.vue'
import type { OrderForm } from './order-form'

export type Line = FormFieldConfig
/** Lines, some only under a condition. */
export type Lines = (Line | false | undefined)[]

export const must = (message: string) => ({ required: true, rules: { required: true, message } })
/** Fails with the text that `fault` gives; the kit shows the text of a promise. */
export const check = (fault: () => string): FieldRule => ({ message: '', validator: async () => fault() || true })

interface Fact {
  text?: string | number | null
  unit?: string
  names?: string[]
  weight?: 'quiet' | 'strong'
}

export const fact = (prop: string, label: string, shown: Fact, more?: Partial<Line>): Line => ({
  type: 'component',
  prop,
  label,
  componentName: FactField,
  componentProps: { ...shown },
  ...more,
})

export const money = (prop: string, label: string, fen: number, weight?: Fact['weight']) =>
  fact(prop, label, { text: formatFenPlainOrDash(fen), unit: '元', weight })

interface Limits {
  min?: number
  max?: number
  precision?: number
  placeholder?: string
}

export const number = (prop: string, label: string, unit: string, limits: Limits, more?: Partial<Line>): Line => ({
  type: 'input',
  mode: 'decimal',
  prop,
  label,
  config: { min: 0, max: 999999, precision: 0, suffixText: unit, placeholder: '请输入', ...limits },
  ...more,
})

/** Amounts are typed in yuan. */
export const amount = (prop: string, label: string, limits: Limits, more?: Partial<Line>) =>
  number(prop, label, '元', { precision: 2, ...limits }, more)

export const part = (prop: string, label: string, component: Line['componentName'], order: OrderForm, more?: Partial<Line>): Line => ({
  type: 'component',
  prop,
  label,
  componentName: component,
  componentProps: { order },
  ...more,
})

export const note = (prop: string, label: string, placeholder: string, more?: Partial<Line>): Line => ({
  type: 'input',
  mode: 'textarea',
  prop,
  label,
  config: { maxlength: 50, placeholder },
  labelConfig: { position: 'vertical', width: '100%' },
  ...more,
})
