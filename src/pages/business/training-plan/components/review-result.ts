import type { BodyMeasureRecord } from '@/api/training/body-measure'
import type { TrainingReview } from '@/api/training/fitness-review'
import { calcDecimal } from '@/utils/decimal'
import { parseOptionalNumber } from '@/utils/display-text'
import { tones } from '@/utils/tones'

const metrics = [
  { key: 'weight', name: '体重 (Weight)' },
  { key: 'fat', name: '脂肪总量 (Fat)' },
  { key: 'muscle', name: '骨骼肌量 (Muscle)' },
] as const

const rounded = (value: BodyMeasureRecord['weight']) => {
  const number = parseOptionalNumber(value)
  return number === undefined ? undefined : calcDecimal(number, 1, '*', 1)
}

/** What the scales say of a plan: the member at its end, at its beginning, and the way between. */
export function reviewResult(review?: TrainingReview) {
  const { oldestBodyMeasure: first = {}, latestBodyMeasure: last = {} } = review?.trainingOutcome ?? {}
  return metrics.map(({ key, name }) => {
    const [before, now] = [rounded(first[key]), rounded(last[key])]
    const change = before === undefined || now === undefined ? undefined : calcDecimal(now, before, '-', 1)
    const sign = change ? (change < 0 ? '↓' : '↑') : '—'
    return {
      name,
      value: now ?? '--',
      aid: before === undefined ? 'kg (初--)' : `kg (初${before}kg)`,
      change: {
        text: change === undefined ? '--' : `${sign}${Math.abs(change)} kg`,
        color: change && change < 0 ? tones.done : tones.active,
      },
    }
  })
}
