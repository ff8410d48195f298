import type { BodyMeasureRecord } from '@/api/training/body-measure'
import type { ReviewedMetric, TrainingReview } from '@/api/training/fitness-review'
import { calcDecimal } from '@/utils/decimal'
import { isPresent, parseOptionalNumber, textOrDashes } from '@/utils/display-text'
import { tones } from '@/utils/tones'

/** `fields`: as scans and targets call it; `words`: as only targets do. */
const metrics = [
  { name: '体重 (Weight)', fields: ['weight', 'wt'], words: ['体重'] },
  { name: '脂肪总量 (Fat)', fields: ['fat', 'fatMass', 'fatWeight', 'bodyFatMass'], words: ['脂肪量', '脂肪总量'] },
  { name: '骨骼肌量 (Muscle)', fields: ['muscle', 'skeletalMuscle', 'skeletalMuscleMass'], words: ['jrjh', '肌肉量', '骨骼肌量'] },
]

const firstOf = (record: object | undefined, fields: string[]) =>
  fields.map((field) => (record as Record<string, BodyMeasureRecord['weight']> | undefined)?.[field]).find(isPresent)

const valueText = (value: BodyMeasureRecord['weight']) => {
  const number = parseOptionalNumber(value)
  return textOrDashes(number === undefined ? value : calcDecimal(number, 1, '*', 1))
}

/** What came of a plan: the member at its end, at its beginning, and the way between, by the scales or else by the plan's targets. */
export function reviewResult({ metricList = [], trainingOutcome = {} }: Partial<TrainingReview> = {}) {
  const targets: ReviewedMetric[] = metricList.length ? metricList : (trainingOutcome.metricList ?? [])
  return metrics.map(({ name, fields, words }) => {
    const names = [...fields, ...words]
    const target = targets.find(({ metricName, metricSnapshot }) => {
      const called = metricName || metricSnapshot?.metricName || ''
      return names.some((word) => called.includes(word) || metricSnapshot?.bodyMeasureCode === word)
    })
    const now =
      firstOf(trainingOutcome.latestBodyMeasure, fields) ??
      firstOf(target, ['actualValue', 'currentValue', 'latestValue', 'afterValue', 'endValue'])
    const before =
      firstOf(trainingOutcome.oldestBodyMeasure, fields) ?? firstOf(target, ['initialValue', 'beforeValue', 'oldValue', 'startValue'])
    const [last, first] = [now, before].map(parseOptionalNumber)
    const change = last === undefined || first === undefined ? undefined : calcDecimal(last, first, '-', 1)
    const sign = change ? (change < 0 ? '↓' : '↑') : '—'
    return {
      name,
      value: valueText(now),
      aid: before === undefined ? 'kg (初--)' : `kg (初${valueText(before)}kg)`,
      change: {
        text: change === undefined ? '--' : `${sign}${Math.abs(change)} kg`,
        color: change && change < 0 ? tones.done : tones.active,
      },
    }
  })
}
