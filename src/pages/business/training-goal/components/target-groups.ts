import type { FitnessMetric } from '@/api/training/fitness-library'
import type { FormFieldConfig, FormGroupConfig } from '@/components/common/form/form-field'
import type { DependentList } from '@/hooks/use-dependent-list'
import { parseOptionalNumber } from '@/utils/display-text'
import { GoalChangeDirection } from '@/utils/enumerations'
import { isSameId } from '@/utils/same-id'
import { metricOptions, type TargetValues } from './goal-values'

const directions = [
  { label: '增加', value: GoalChangeDirection.UP },
  { label: '减少', value: GoalChangeDirection.DOWN },
]
const isNumber = (value: unknown) => parseOptionalNumber(value) !== undefined

/** Each target is a card of its own. */
export function targetGroups(
  targets: TargetValues[],
  library: DependentList<FitnessMetric>,
  remove?: (index: number) => void,
): FormGroupConfig[] {
  const options = metricOptions(library.rows, targets)

  /** While the library hasn't come, the other targets' metrics can be chosen: they know what theirs is called. */
  function takeFacts(target: TargetValues) {
    const metric = library.rows.find(({ id }) => isSameId(id, target.metricId))
    const other = targets.find((one) => one !== target && isSameId(one.metricId, target.metricId))
    if (metric) Object.assign(target, { metricName: metric.name, unit: metric.unit ?? '' })
    else if (other) Object.assign(target, { metricName: other.metricName, unit: other.unit })
  }

  return targets.map((target, index) => {
    const number = (prop: string, label: string): FormFieldConfig => ({
      type: 'input',
      prop: `metricList.${index}.${prop}`,
      label,
      required: true,
      rules: { required: true, validator: isNumber, message: `请输入${label}` },
      config: { type: 'digit', placeholder: '请输入', clearable: false, suffixText: target.unit || '--' },
      readonlyConfig: { suffix: target.unit },
    })
    return {
      key: `target-${target.key}`,
      type: 'card',
      number: index + 1,
      title: target.metricName || '量化指标',
      remove: remove && (() => remove(index)),
      isPaired: true,
      fields: [
        {
          type: 'picker',
          prop: `metricList.${index}.metricId`,
          label: '指标类型',
          required: true,
          rules: { required: true, message: '请选择指标' },
          options,
          emptyText: library.emptyText,
          config: { placeholder: '请选择指标', clearable: false },
          onChange: () => takeFacts(target),
        },
        {
          type: 'picker',
          prop: `metricList.${index}.changeDirection`,
          label: '变化方向',
          required: true,
          options: directions,
          config: { clearable: false },
        },
        number('changeValue', '变化数值'),
        number('targetValue', '目标数值'),
      ],
    }
  })
}
