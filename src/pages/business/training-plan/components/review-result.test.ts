import { expect, it } from 'vitest'
import type { TrainingReview } from '@/api/training/fitness-review'
import { tones } from '@/utils/tones'
import { reviewResult } from './review-result'

it('sets the end of a plan against its beginning', () => {
  const trainingOutcome = {
    oldestBodyMeasure: { weight: 64, fat: '12.30', muscle: undefined, jrjh: '[1,2,3,4,5]' },
    latestBodyMeasure: { weight: 61.26, fat: 12.3, muscle: 40 },
  }
  const texts = (review?: object) =>
    reviewResult(review as TrainingReview).map(({ value, aid, change }) => [value, aid, change.text, change.color === tones.done])
  expect(texts({ trainingOutcome })).toEqual([
    ['61.3', 'kg (初64kg)', '↓2.7 kg', true],
    ['12.3', 'kg (初12.3kg)', '—0 kg', false],
    ['40', 'kg (初--)', '--', false],
  ])
  // Without scans by its targets.
  const metricList = [
    { metricName: '体重', actualValue: 61.26, initialValue: 64 },
    { metricSnapshot: { bodyMeasureCode: 'fat' }, actualValue: '', endValue: '15', startValue: 15 },
  ]
  expect(texts({ metricList })).toEqual([
    ['61.3', 'kg (初64kg)', '↓2.7 kg', true],
    ['15', 'kg (初15kg)', '—0 kg', false],
    ['--', 'kg (初--)', '--', false],
  ])
  expect(texts()).toEqual(Array(3).fill(['--', 'kg (初--)', '--', false]))
})
