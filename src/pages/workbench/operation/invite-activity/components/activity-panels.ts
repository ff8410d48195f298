import { labelAbove, type FormFieldConfig, type FormGroupConfig } from '@/components/common/form/form-field'
import { dayjs } from '@/utils/date'
import { isPresent } from '@/utils/display-text'
import { InviteConditionMode, InviteRewardType, InviteTaskCondition } from '@/utils/enumerations'
import DayRangeField from '../../components/DayRangeField.vue'
import { panel } from '../../components/panel'
import { defaultInviteTips, rewardName, rewardTitles } from './activity-texts'
import { hiddenAfterDays, mostConditions, nextCondition, rewardOf, type ActivityValues, type OfferedProducts, type RewardValues } from './activity-values'
import ConditionChoice from './ConditionChoice.vue'
import RewardChoice from './RewardChoice.vue'

/** What can be given away, by the kind of reward. */
export type RewardProducts = Record<'memberCard' | 'course', OfferedProducts>

const underEachOther = { shape: 'dot', inline: false, iconPlacement: 'left' }

const pictures = (prop: string, label: string): FormFieldConfig => ({
  type: 'slot',
  prop,
  label,
  labelConfig: labelAbove,
  controlAppearance: 'default',
})

const basics = panel('活动基础信息', [
  {
    type: 'input',
    prop: 'activityName',
    label: '活动名称',
    required: true,
    config: { maxlength: 50 },
    rules: { required: true, validator: (name) => name.trim().length >= 2, message: '请输入活动名称，2-50个字符' },
  },
  {
    type: 'component',
    prop: 'days',
    label: '活动时间',
    required: true,
    rules: [
      { required: true, validator: (days) => days.length === 2, message: '请选择活动的开始时间和结束时间' },
      { validator: ([, last]) => dayjs(last).endOf('day').isAfter(dayjs()), message: '结束时间不能早于当前时间' },
    ],
    componentName: DayRangeField,
    componentProps: { title: '活动时间范围', placeholder: '请选择活动时间' },
  },
  {
    ...pictures('coverImg', '活动头图'),
    required: true,
    rules: { required: true, validator: (urls) => urls.length > 0, message: '请上传活动头图' },
  },
  pictures('detailImg', '活动详情图'),
])

/** Registering is always asked for, and no condition twice. */
function conditionPanel({ necessaryConditions, conditions }: ActivityValues): FormGroupConfig {
  const isFree = (type: string, index: number) =>
    type !== 'register' && !conditions.some(({ conditionType }, other) => other !== index && conditionType === type)
  const necessary: FormFieldConfig[] = necessaryConditions.map((_, index) => ({
    type: 'slot',
    slotName: 'necessary',
    prop: `necessaryConditions.${index}.conditionType`,
    label: '必要条件',
    required: true,
    rules: { required: true, message: '请选择必要条件' },
  }))
  const optional: FormFieldConfig[] = conditions.map((_, index) => ({
    type: 'component',
    prop: `conditions.${index}.conditionType`,
    label: '达成条件',
    componentName: ConditionChoice,
    componentProps: {
      options: InviteTaskCondition.options.filter(({ value }) => isFree(value, index)),
      remove: index ? () => conditions.splice(index, 1) : undefined,
    },
  }))
  const mode: FormFieldConfig = {
    type: 'radio',
    prop: 'completeType',
    label: '达成规则',
    required: true,
    options: InviteConditionMode.options,
    config: underEachOther,
    labelConfig: labelAbove,
  }
  const add = { text: '+ 添加条件', run: () => conditions.push(nextCondition(conditions)) }
  return {
    ...panel('达成条件', [...necessary, ...optional, mode]),
    ...(conditions.length < mostConditions && { action: add }),
  }
}

const isChosen = ({ productSpuId, couponId }: RewardValues) => isPresent(productSpuId ?? couponId)

/** What the reward consists of. */
function rewardContent(prop: string, { rewardType }: RewardValues, products: RewardProducts): FormFieldConfig[] {
  const label = rewardName(rewardType)
  if (rewardType === 'none') return []
  if (rewardType === 'points') {
    return [
      {
        type: 'input',
        mode: 'decimal',
        prop: `${prop}.points`,
        label,
        config: { min: 1, precision: 0, placeholder: '请输入奖励的积分数量' },
        rules: { validator: (points) => !!points, message: '请输入积分数量' },
        className: ['points'],
      },
    ]
  }
  const placeholder = `请选择${label}`
  return [
    {
      type: 'component',
      prop,
      label,
      rules: { validator: isChosen, message: placeholder },
      componentName: RewardChoice,
      componentProps: { placeholder, products: rewardType === 'coupon' ? undefined : products[rewardType] },
    },
  ]
}

function rewardPanel(values: ActivityValues, whose: keyof typeof rewardTitles, products: RewardProducts) {
  const { title, note } = rewardTitles[whose]
  const types = InviteRewardType.list.filter(({ id }) => id !== 'none' || whose === 'inviteeReward')
  const kind: FormFieldConfig = {
    type: 'radio',
    prop: `${whose}.rewardType`,
    label: '请选择奖励',
    required: true,
    options: types.map(({ id }) => ({ value: id, label: id === 'none' ? rewardName(id) : `奖励${rewardName(id)}` })),
    labelConfig: labelAbove,
    onChange: () => (values[whose] = rewardOf(values[whose])),
  }
  return panel(title, [kind, ...rewardContent(whose, values[whose], products)], note)
}

const ends = [
  { value: 1, label: '活动结束后，立刻在会员端隐藏' },
  { value: 2, label: '活动结束后，也一直在会员端上展现活动的历史数据' },
  { value: hiddenAfterDays, label: '活动结束后，在会员端上展现' },
]

const rulePanel = ({ endDisplayType }: ActivityValues, tips = defaultInviteTips) =>
  panel('活动规则', [
    {
      type: 'radio',
      prop: 'endDisplayType',
      label: '活动结束展示',
      required: true,
      options: ends,
      config: underEachOther,
      labelConfig: labelAbove,
    },
    {
      type: 'input',
      mode: 'decimal',
      prop: 'endDisplayDays',
      disabled: endDisplayType !== hiddenAfterDays,
      config: { min: 1, max: 9999, precision: 0, placeholder: '请输入天数', suffixText: '天后隐藏' },
      rules: { validator: (days) => endDisplayType !== hiddenAfterDays || !!days, message: '请输入天数' },
      hiddenLabel: true,
      labelConfig: labelAbove,
      layoutConfig: { cellConfig: { border: false } },
      controlAppearance: 'default',
      className: ['end-days'],
    },
    {
      type: 'input',
      mode: 'textarea',
      prop: 'inviteDesc',
      label: '邀请说明',
      config: { maxlength: 500, showWordLimit: true, autoHeight: true, clearable: true },
      labelConfig: labelAbove,
      controlAppearance: 'default',
    },
    { type: 'input', prop: 'tips', label: '提示', edit: false, formatter: () => tips, labelConfig: labelAbove, className: ['tips'] },
  ])

/** What an activity is filled in by, from top to bottom. */
export const activityPanels = (values: ActivityValues, products: RewardProducts, tips?: string) => [
  basics,
  conditionPanel(values),
  rewardPanel(values, 'inviterReward', products),
  rewardPanel(values, 'inviteeReward', products),
  rulePanel(values, tips || undefined),
]
