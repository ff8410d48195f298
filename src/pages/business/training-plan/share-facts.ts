import type { TrainingPlan } from '@/api/training/fitness-plan'
import { formatGoalChange } from '@/utils/body-measure'
import { textOrDashes } from '@/utils/display-text'
import { FrequencyUnit, GoalChangeDirection } from '@/utils/enumerations'
import { sortBySortOrder } from '@/utils/plan-stages'
import { unitOf } from '@/utils/training-plan'

export interface ShareFigure {
  label: string
  value: string
  unit?: string
  /** What is to change: "↓ 降低 5kg". */
  change?: string
  isDown?: boolean
}

export const frequencyOf = (plan: Pick<TrainingPlan, 'frequencyUnit' | 'frequencyValue'>): ShareFigure => {
  const unit = unitOf(plan) === FrequencyUnit.MONTH ? '月' : '周'
  return { label: `每${unit}训练频率`, value: textOrDashes(plan.frequencyValue), unit: `次/${unit}` }
}

/** The goal's first three targets; figures of the plan stand where it has fewer. */
export function goalFigures({ goalSnapshot, frequencyValue, durationDays, stages }: TrainingPlan): ShareFigure[] {
  const targets = sortBySortOrder(goalSnapshot?.goalMetricSnapshot ?? []).map((metric): ShareFigure => {
    const isDown = metric.changeDirection === GoalChangeDirection.DOWN
    const change = formatGoalChange(metric)
    return {
      label: metric.metricName || metric.bodyMeasureCode || '目标指标',
      value: textOrDashes(metric.targetValue),
      unit: metric.unit,
      change: change && `${isDown ? '↓' : '↑'} ${change}`,
      isDown,
    }
  })
  const ofPlan = [
    { label: '训练次数', value: textOrDashes(frequencyValue), unit: '次' },
    { label: '训练周期', value: textOrDashes(durationDays), unit: '天' },
    { label: '训练阶段', value: stages?.length ? String(stages.length) : '--', unit: '个' },
  ]
  return ofPlan.map((figure, index) => targets[index] ?? figure)
}

/** A plan is called one, whatever its name. */
export const planTitle = (name: string | undefined) => (name?.endsWith('计划') ? name : `${name || '--'}计划`)
