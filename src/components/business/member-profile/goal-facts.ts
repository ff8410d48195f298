import type { GoalMetric, TrainingGoal } from '@/api/training/fitness-goal'
import { calcDecimal } from '@/utils/decimal'
import { parseOptionalNumber, textOrDashes } from '@/utils/display-text'
import { GoalChangeDirection } from '@/utils/enumerations'
import { tones } from '@/utils/tones'

const { DOWN } = GoalChangeDirection

/** What the target is reached from. */
function goalStart({ changeDirection, changeValue, targetValue }: GoalMetric) {
  const [target, change] = [targetValue, changeValue].map(parseOptionalNumber)
  if (target === undefined || change === undefined) return undefined
  return calcDecimal(target, change, changeDirection === DOWN ? '+' : '-')
}

export function goalMetricFacts(metric: GoalMetric) {
  const { metricName, changeDirection, changeValue, targetValue } = metric
  const unit = metric.unit || metric.metricSnapshot?.unit || ''
  const isDown = changeDirection === DOWN
  return {
    name: metricName || '--',
    value: textOrDashes(targetValue),
    aid: `${unit} (初${textOrDashes(goalStart(metric))}${unit})`.trim(),
    change: {
      text: `${isDown ? '↓' : '↑'} ${textOrDashes(changeValue)} ${unit}`.trim(),
      color: isDown ? tones.done : tones.active,
    },
  }
}

/** By name; `nameOf` helps where the back end gives only codes. */
export function goalDirections({ goalTagNames = [], goalTags = [] }: Partial<TrainingGoal>, nameOf: (code: string) => string | undefined) {
  const names = goalTagNames.filter(Boolean)
  return (names.length ? names : goalTags.map((code) => nameOf(String(code)) ?? code)).join('、') || '--'
}
