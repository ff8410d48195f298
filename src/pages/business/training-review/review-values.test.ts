import { beforeAll, expect, it, vi } from 'vitest'
import type { TrainingReview } from '@/api/training/fitness-review'
import { reviewContent, reviewValues } from './review-values'

const goals = [
  { metricId: 1, metricName: '体重', changeDirection: 2, metricEvaluation: '降得稳' },
  { metricId: 2, metricName: '腰围', changeDirection: 2 },
]
const review = {
  deliveryResult: 2,
  beforeAfterPhotos: ['https://storage.example/reviews/a%20b.png?signature=x'],
  summaryAdvice: '下一期以增肌为主',
  recipeList: [{ recipeId: 601, recipeContent: { id: 601, recipeName: '高蛋白早餐碗' } }],
  trainingOutcome: { metricList: goals },
} as unknown as TrainingReview

beforeAll(() => void vi.useFakeTimers({ now: new Date('2026-03-18T10:26:00') }))

it('saves an untouched review as it was loaded, with a new name', () => {
  expect(reviewContent(reviewValues(review), goals, { name: '沈嘉宁', coachName: '周岚' } as never)).toEqual({
    reviewName: '沈嘉宁复盘报告【周岚教练】2026031810',
    deliveryResult: 2,
    beforeAfterPhotos: ['reviews/a b.png'],
    summaryAdvice: '下一期以增肌为主',
    dietAdvice: undefined,
    recipeIds: [601],
    metricEvaluationList: [{ metricId: 1, metricEvaluation: '降得稳' }],
  })
})

it('leaves out what says nothing', () => {
  const values = { ...reviewValues({ beforeAfterPhotos: '' } as never), dietAdvice: '  ', comments: { 1: ' ', 2: ' 再低一点 ' } }
  expect(reviewContent(values, goals)).toMatchObject({
    reviewName: '会员复盘报告2026031810',
    dietAdvice: undefined,
    metricEvaluationList: [{ metricId: 2, metricEvaluation: '再低一点' }],
  })
})
