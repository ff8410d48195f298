import type { FormFieldConfig, FormGroupConfig } from '@/components/common/form/form-field'

/** One of the parts that a coupon or an activity is filled in by. */
export const panel = (title: string, fields: FormFieldConfig[], note?: string): FormGroupConfig => ({
  key: title,
  type: 'panel',
  title,
  note,
  bordered: true,
  fields,
})
