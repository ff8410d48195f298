import type { Component } from 'vue'
import type { FormItemRule } from 'wot-design-uni/components/wd-form/types'
import { valueAt } from '@/utils/value-path'
import type { FieldFormatter, FormData, ReadonlyFieldConfig } from './readonly/readonly-field'

export type { FormData }
export type FieldRule = Partial<FormItemRule>
export type FieldRules = Record<string, FieldRule[]>
type Settings = Record<string, unknown>
type Handler = (...args: never[]) => unknown
type Position = 'vertical' | 'horizontal'

export interface FieldOption {
  label: string
  value: unknown
  disabled?: boolean
}

export interface LabelConfig {
  show?: boolean | ((field: FormFieldConfig) => boolean)
  width?: string
  position?: Position
  showColon?: boolean
  /** One line; a tap shows the whole label. */
  overflow?: boolean
}

/** A label over its field, for long texts and many choices. */
export const labelAbove: LabelConfig = { position: 'vertical', width: '100%' }

/** Settings of the field's wd-cell. */
export interface CellConfig extends Settings {
  center?: boolean
  vertical?: boolean
  border?: boolean
  /** From the left the values of a card stand under each other, as long texts want it. */
  valueAlign?: 'left' | 'right'
}

export interface FormGlobalLayout extends Settings {
  itemGap?: string
  itemPadding?: string
  labelValueGap?: string
  fontSize?: string
  color?: string
  backgroundColor?: string
  errorMessageBottom?: string
  labelConfig?: LabelConfig
  cellConfig?: CellConfig
}

export interface FieldChangeContext {
  prop: string
  /** The field's value after the change. */
  value: unknown
  field: FormFieldConfig
  formData: FormData
  /** What the control sent. */
  componentData: unknown
}

export interface FormFieldConfig {
  /** input, picker, checkbox, radio, date, switch, upload, slot or component; map is shown only read-only. */
  type: string
  /** Key of the value in the form data, of its rules and of its message; in a list the path to it: "metrics.0.target". */
  prop: string
  label?: string
  /** At the right of a label that stands above its field; a slot called "hint-" and the prop holds more than words. */
  hint?: string
  /** input: text, password, textarea, decimal or number (with steps); picker: picker, select or cascade. */
  mode?: string
  required?: boolean
  rules?: FieldRule | FieldRule[]
  /** Fields whose rules say at once whether they hold when this one has changed, not only when the form is sent. */
  checks?: string[]
  placeholder?: string
  /** Explains the field under it, while it can be changed. */
  note?: string
  defaultValue?: unknown
  disabled?: boolean
  /** false shows the value read-only. */
  edit?: boolean
  /** Settings of the control. */
  config?: Settings
  /** One list, or one for each column of a cascade. */
  options?: FieldOption[] | FieldOption[][]
  /** What a wheel says that has no options: the `emptyText` of the list that they come from. */
  emptyText?: string

  /** The page's slot for a slot field, "slot-" and the prop unless named. */
  slotName?: string
  /** false draws a slot field without label and frame. */
  cell?: boolean

  componentName?: string | Component
  componentProps?: Settings
  componentEvents?: Record<string, Handler>

  bindEvents?: Record<string, Handler | Handler[]>
  onChange?: (context: FieldChangeContext) => void

  formatter?: FieldFormatter
  readonlyConfig?: ReadonlyFieldConfig

  hiddenLabel?: boolean | ((field: FormFieldConfig) => boolean)
  labelConfig?: LabelConfig
  layoutConfig?: { cellConfig?: CellConfig; className?: string; errorMessageBottom?: string }
  className?: string[]
  /** Whether the control stands in a bordered box; vertical fields do unless told otherwise. */
  controlAppearance?: 'box' | 'default'
  styles?: { item?: string }
}

export interface FormGroupConfig {
  key: string
  title?: string
  /** card draws the group as a white card, panel as one whose shaded head folds it. */
  type?: string
  titleAccent?: boolean
  /** Under the title of a panel. */
  note?: string
  /** At the right of a panel's head. */
  action?: { text: string; run: () => void }
  /** A tap on the title of a card hides its fields; a message shows them again. */
  collapsible?: boolean
  /** Of a card that is one row of a list: its place, counted from 1, and what takes it out. */
  number?: number
  remove?: () => void
  /** Short fields stand side by side; one with the class "wide" has a row of its own. */
  isPaired?: boolean
  className?: string
  bordered?: boolean
  labelConfig?: LabelConfig
  layoutConfig?: { cellConfig?: CellConfig; style?: Settings; errorMessageBottom?: string }
  fields?: FormFieldConfig[]
}

/** A white card with its title. */
export const cardGroup = (key: string, title: string, fields: FormFieldConfig[] = []): FormGroupConfig => ({
  ...{ key, type: 'card', title, titleAccent: true, fields },
})

const choices = ['select', 'radio', 'checkbox', 'switch', 'date', 'picker']

function missingMessage({ type, label = '' }: FormFieldConfig) {
  if (type === 'upload') return `请上传${label}`
  return `${choices.includes(type) ? '请选择' : '请输入'}${label}`
}

const isFilled = (value: unknown) => (Array.isArray(value) ? value.length > 0 : !!String(value ?? '').trim())

/** The kit takes an empty list for a value, and blanks for a text. What a page's own part makes of one is the page's affair. */
function requiredRule(field: FormFieldConfig): FieldRule {
  const rule = { required: true, message: missingMessage(field) }
  return ['slot', 'component'].includes(field.type) ? rule : { ...rule, validator: isFilled }
}

/** What any amount, count or number of days goes up to, unless its field sets a `max` of its own. */
export const mostNumber = 999999

/** A number that is typed as a text has no control that keeps it within limits. */
function limitRules({ type, mode, label = '', config = {} }: FormFieldConfig): FieldRule[] {
  const isNumber = type === 'input' && !mode && ['digit', 'number'].includes(config.type as string) && !config.maxlength
  const most = Number(config.max ?? mostNumber)
  return isNumber ? [{ validator: (typed) => !(Math.abs(Number(typed)) > most), message: `${label}不能超过${most}` }] : []
}

export function fieldRules(field: FormFieldConfig): FieldRule[] {
  const isDrawn = ['slot', 'component'].includes(field.type)
  const given = [...limitRules(field), ...[field.rules ?? []].flat()]
  const own = given.map((rule) => (rule.required && !isDrawn ? { validator: isFilled, ...rule } : rule))
  if (!field.required) return own
  if (field.type === 'upload') return [...own, requiredRule(field)]
  return own.some((rule) => rule.required) ? own : [requiredRule(field), ...own]
}

/** The rules of every field; those in `overrides` replace a field's rules whole. */
export function formRuleSet(groups: FormGroupConfig[], overrides: FieldRules): FieldRules {
  const fields = groups.flatMap((group) => group.fields ?? [])
  return { ...Object.fromEntries(fields.map((field) => [field.prop, fieldRules(field)])), ...overrides }
}

/** What a new record starts with: texts and cascades must not be undefined, and a switch that shows off holds its value for off. */
export function defaultValues(groups: FormGroupConfig[]): FormData {
  const values: FormData = {}
  for (const { type, mode, prop, defaultValue, config } of groups.flatMap((group) => group.fields ?? [])) {
    if (prop.includes('.')) continue // whoever adds a row gives it its values
    if (type === 'picker' && mode === 'cascade') values[prop] = defaultValue ?? []
    if (type === 'input' && mode !== 'number' && mode !== 'decimal') values[prop] = defaultValue ?? ''
    if (type === 'switch' && config?.inactiveValue) values[prop] = defaultValue ?? config.inactiveValue
  }
  return values
}

export const isShown = (setting: LabelConfig['show'], field: FormFieldConfig) =>
  typeof setting === 'function' ? setting(field) === true : setting === true

function typeSettings({ type, prop, config, options }: FormFieldConfig, formData: FormData): ReadonlyFieldConfig {
  switch (type) {
    case 'upload': {
      const files = (valueAt(formData, prop) || []) as { url: string }[]
      return { type: 'image', url: files.map((file) => file.url), mode: config?.imageMode as string, ...config }
    }
    case 'picker':
    case 'radio':
    case 'checkbox':
      return { type: 'select', options }
    case 'input':
    case 'date':
    case 'map':
      return { type }
    default:
      return {}
  }
}

/** How a form field is shown where it can't be changed. */
export function readonlyConfigOf(field: FormFieldConfig, formData: FormData): ReadonlyFieldConfig {
  const { prop, defaultValue, formatter, readonlyConfig } = field
  return {
    ...(formatter ? { type: 'format' } : typeSettings(field, formData)),
    key: prop,
    defaultValue,
    ...readonlyConfig,
    ...(formatter && { formatter }),
  }
}
