import DictionaryField from '@/components/business/training/DictionaryField.vue'
import type { FieldRule, FormFieldConfig, FormGroupConfig } from '@/components/common/form/form-field'
import RichTextEditor from '@/components/common/RichTextEditor.vue'
import RichTextViewer from '@/components/common/RichTextViewer.vue'
import { isPresent } from '@/utils/display-text'
import { richTextLength, saysSomething } from '@/utils/rich-text-length'
import { frequencyText } from '@/utils/training-plan'
import { frequencyFault, isWhole, type PlanValues } from './plan-rules'

const longestIntro = 500

export const directionField = (readonly = false): FormFieldConfig => ({
  type: 'component',
  prop: 'goalDirection',
  label: '训练目标方向',
  required: true,
  componentName: DictionaryField,
  componentProps: { words: 'trainTypes', readonly },
})

const introRules: FieldRule[] = [
  { required: true, message: '请输入训练计划简介', validator: saysSomething },
  { message: `训练计划简介不能超过${longestIntro}字`, validator: (html: string) => richTextLength(html) <= longestIntro },
]

export const introField = ({ planIntro }: PlanValues, readonly = false): FormFieldConfig => ({
  ...{ type: 'component', prop: 'planIntro', label: '训练计划简介', required: true, rules: introRules },
  ...(readonly
    ? { componentName: RichTextViewer, componentProps: { html: planIntro } }
    : {
        hint: `${richTextLength(planIntro)}/${longestIntro}`,
        componentName: RichTextEditor,
        componentProps: { showToolbar: false, autoHeight: true, height: '160rpx', placeholder: '请输入训练计划简介' },
      }),
})

export const numberField = (prop: string, label: string, unit: string, most?: number): FormFieldConfig => ({
  type: 'input',
  prop,
  label,
  rules: {
    message: most ? `${label}须为1至${most}的整数` : `${label}须为整数`,
    validator: (value) => isWhole(value) && (!most || !isPresent(value) || (Number(value) >= 1 && Number(value) <= most)),
  },
  config: { type: 'number', placeholder: '请输入', clearable: false, suffixText: unit },
  readonlyConfig: { suffix: unit, defaultValue: '--' },
})

export const frequencyField = (values: PlanValues): FormFieldConfig => ({
  ...numberField('frequencyValue', '训练频次', '次'),
  rules: { message: '', validator: async () => frequencyFault(values) || true },
  formatter: () => frequencyText(values),
  readonlyConfig: {},
})

export const notesField = (maxlength: number): FormFieldConfig => ({
  type: 'input',
  mode: 'textarea',
  prop: 'coachNotes',
  label: '教练补充说明',
  className: ['wide'],
  config: { maxlength, placeholder: '请输入' },
  readonlyConfig: { defaultValue: '--' },
})

/** Drawn by PlanStages. */
export const stagesGroup: FormGroupConfig = { key: 'stages', fields: [{ type: 'slot', prop: 'stages', cell: false }] }
