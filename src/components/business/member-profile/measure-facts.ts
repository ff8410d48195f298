import type { BodyMeasureRecord } from '@/api/training/body-measure'
import { bodyCompositionMetrics } from '@/utils/body-measure'
import { textOrDashes } from '@/utils/display-text'

const order = ['weight', 'fat', 'ffb', 'muscle', 'bmi', 'bmr', 'pr', 'tbw', 'isSalt', 'metabolicAge']
export const measureValues = order.flatMap((key) => bodyCompositionMetrics.find((metric) => metric.key === key) ?? [])

/** How the masses hang together. */
export function measureSums(measure: BodyMeasureRecord) {
  const mass = (key: 'fat' | 'ffb' | 'isSalt' | 'muscle' | 'pr' | 'tbw') => `（${textOrDashes(measure[key])}kg）`
  return [
    `体重 = 脂肪量${mass('fat')}+ 去脂体重${mass('ffb')}`,
    `去脂体重 = 无机盐量${mass('isSalt')}+ 肌肉量${mass('muscle')}+ 骨骼/水分等`,
    `肌肉量 = 蛋白质${mass('pr')}+ 身体水分${mass('tbw')}`,
  ]
}
