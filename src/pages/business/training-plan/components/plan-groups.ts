import DictionaryField from '@/components/business/training/DictionaryField.vue'
import { cardGroup, type FieldOption, type FormFieldConfig, type FormGroupConfig } from '@/components/common/form/form-field'
import type { DependentList } from '@/hooks/use-dependent-list'
import {
  directionField,
  frequencyField,
  introField,
  notesField,
  numberField,
  stagesGroup,
} from '../../components/training/plan-fields'
import { daysOfPlan, type PlanFormValues } from './plan-values'

interface Choices {
  goals: DependentList<unknown>
  templates: DependentList<unknown>
  goalOptions: FieldOption[]
  templateOptions: FieldOption[]
  applyTemplate: () => void
}

const block = (prop: string): FormFieldConfig => ({ type: 'slot', prop, cell: false })

const preference = (prop: string, label: string, words: string): FormFieldConfig => ({
  type: 'component',
  prop,
  label,
  componentName: DictionaryField,
  componentProps: { words, even: true },
})

const goalFields = ({ goals, goalOptions }: Choices): FormFieldConfig[] => [
  {
    type: 'picker',
    prop: 'goalRecordId',
    label: '关联训练目标',
    options: goalOptions,
    emptyText: goals.emptyText,
    config: { placeholder: '请选择训练目标', clearable: false, ellipsis: true },
  },
  block('goal'),
]

const baseFields = (values: PlanFormValues, { templates, templateOptions, applyTemplate }: Choices): FormFieldConfig[] => [
  {
    type: 'picker',
    prop: 'planTemplateId',
    label: '训练计划模板',
    options: templateOptions,
    emptyText: templates.emptyText,
    config: { clearable: false, ellipsis: true },
    onChange: applyTemplate,
  },
  block('templateHint'),
  directionField(),
  { type: 'input', prop: 'planName', label: '训练计划名称', required: true, config: { maxlength: 30 } },
  introField(values),
]

const scheduleFields = (values: PlanFormValues): FormFieldConfig[] => [
  {
    type: 'slot',
    prop: 'startDate',
    slotName: 'period',
    label: '训练时间周期',
    required: true,
    rules: [
      { required: true, message: '请选择开始时间' },
      { validator: () => !!values.endDate, message: '请选择结束时间' },
      { validator: () => daysOfPlan(values) !== 0, message: '结束时间不能早于开始时间' },
    ],
    className: ['wide'],
  },
  {
    type: 'slot',
    prop: 'durationDays',
    label: '计划训练时长（根据起止日期计算）',
    labelConfig: { position: 'horizontal', width: 'auto' },
    className: ['wide'],
  },
  { ...numberField('totalSessions', '训练次数', '次'), required: true },
  { ...frequencyField(values), required: true },
  { type: 'slot', prop: 'expectedWeekDays', label: '期望上课日期（可多选）', className: ['wide'] },
  { type: 'date', prop: 'expectedClassTime', label: '期望上课时间', config: { type: 'time' }, className: ['wide'] },
  notesField(50),
]

/** The form of a plan, from top to bottom. */
export const planGroups = (values: PlanFormValues, choices: Choices): FormGroupConfig[] => [
  { key: 'member', fields: [{ ...block('userId'), required: true, rules: { required: true, message: '请选择会员' } }] },
  cardGroup('goal', '训练目标', goalFields(choices)),
  { key: 'metrics', fields: [block('metrics')] },
  cardGroup('base', '训练计划拟定', baseFields(values, choices)),
  cardGroup('preferences', '训练偏好设置', [
    preference('intensityPref', '训练强度偏好', 'intensities'),
    preference('trainingHobby', '训练爱好', 'trainingHobbies'),
  ]),
  stagesGroup,
  { ...cardGroup('schedule', '整体训练时间计划', scheduleFields(values)), isPaired: true },
]
