import type { BodyMeasureRecord } from '@/api/training/body-measure'
import type { GoalMetric } from '@/api/training/fitness-goal'
import type { TrainingOutcome, TrainingVolume } from '@/api/training/fitness-plan'
import type { TrainingReview } from '@/api/training/fitness-review'
import { bodyCompositionMetrics, oldestFirst, type BodyCompositionMetric } from '@/utils/body-measure'
import { calcDecimal } from '@/utils/decimal'
import { isPresent, parseOptionalNumber } from '@/utils/display-text'

/** What a plan amounted to, in the order in which reviews show it. */
export const volumeItems: { key: keyof TrainingVolume; label: string; unit: string; icon: string }[] = [
  { key: 'classCount', label: '上课次数', unit: '次', icon: 'repetitions' },
  { key: 'classDurationMinutes', label: '上课时长', unit: '分钟', icon: 'duration' },
  { key: 'trainingActionSets', label: '常规动作', unit: '组', icon: 'training' },
  { key: 'trainingCycleDays', label: '训练周期', unit: '天', icon: 'cycles' },
  { key: 'stageCount', label: '训练阶段', unit: '个', icon: 'phase' },
  { key: 'aerobicActionSets', label: '有氧动作', unit: '组', icon: 'cardio' },
  { key: 'preparationCount', label: '备课次数', unit: '次', icon: 'preparation-times' },
  { key: 'totalCalories', label: '消耗卡路里', unit: 'cal', icon: 'calories' },
]

/** At most two decimals, without added zeros. */
export const shortNumber = (value: number | undefined) => (value === undefined ? '--' : String(calcDecimal(value, 1, '*')))

const difference = (last?: number, first?: number) =>
  last === undefined || first === undefined ? undefined : calcDecimal(last, first, '-')

/** "↓3.6kg"; a change that isn't known is "--". */
export const arrowText = (change: number | undefined, unit: string, gap = '') =>
  change === undefined ? '--' : `${change < 0 ? '↓' : '↑'}${gap}${shortNumber(Math.abs(change))}${unit}`

/** One metric of the body between the plan's first and last scan, beside what the goal wanted. */
export interface MetricResult extends Pick<BodyCompositionMetric, 'key' | 'label'> {
  unit: string
  first?: number
  last?: number
  change?: number
  target?: number
  /** The goal's own metric, with the coach's comment. */
  goal?: GoalMetric
}

/** The goal's metrics, with the coach's comments. */
export const goalsOf = ({ trainingOutcome, metricList = [] }: Pick<TrainingReview, 'trainingOutcome' | 'metricList'>) =>
  trainingOutcome?.metricList?.length ? trainingOutcome.metricList : metricList

/** None where the back end has a text in their place. */
export const photosOf = ({ beforeAfterPhotos }: Partial<TrainingReview>) => (Array.isArray(beforeAfterPhotos) ? beforeAfterPhotos : [])

const codeOf = ({ bodyMeasureCode, metricSnapshot }: GoalMetric) =>
  bodyMeasureCode?.trim() || metricSnapshot?.bodyMeasureCode?.trim()

export const metricResults = (outcome: TrainingOutcome = {}, goals: readonly GoalMetric[]): MetricResult[] =>
  bodyCompositionMetrics.map(({ key, label, unit }) => {
    const goal = goals.find((metric) => codeOf(metric) === key)
    const [first, last] = [outcome.oldestBodyMeasure, outcome.latestBodyMeasure].map((scan) => parseOptionalNumber(scan?.[key]))
    const target = parseOptionalNumber(goal?.targetValue)
    return { key, label, unit: goal?.unit || unit, first, last, change: difference(last, first), target, goal }
  })

/** The same from the first to the last of these scans: where one of the two lacks a metric, an older value isn't taken for it. */
export function scanResults(scans: readonly BodyMeasureRecord[]) {
  const sorted = oldestFirst(scans)
  return metricResults({ oldestBodyMeasure: sorted[0], latestBodyMeasure: sorted[sorted.length - 1] }, [])
}

/** A metric's values from scan to scan, the last of them, and by how much it differs from the first. */
export function trendOf(records: readonly BodyMeasureRecord[], key: BodyCompositionMetric['key']) {
  const values = oldestFirst(records)
    .map((record) => parseOptionalNumber(record[key]))
    .filter(isPresent)
  const last = values[values.length - 1] as number | undefined
  return { values, last, change: difference(last, values[0]) }
}
