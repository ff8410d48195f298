import type { Component } from 'vue'
import type { FormFieldConfig } from '@/components/common/form/form-field'
import SelectorField from './SelectorField.vue'

interface Choice {
  prop: string
  label: string
  required?: boolean
  disabled?: boolean
  /** The name of whom the value says at first. */
  chosenName?: string
  /** Properties of the selector. */
  settings?: object
}

/** A line of a form that is filled by choosing: `selectorField(SelectorStore, { prop: 'storeId', label: '关联门店' })`. */
export function selectorField(selector: Component, { chosenName, settings, ...field }: Choice): FormFieldConfig {
  const placeholder = `请选择${field.label}`
  return {
    type: 'component',
    ...field,
    rules: field.required ? { required: true, message: placeholder } : [],
    componentName: SelectorField,
    componentProps: { selector, settings: { title: field.label, ...settings }, chosenName, placeholder },
  }
}
