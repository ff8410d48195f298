import { requestGet, requestPost, type PageQuery, type PageResult } from '@/utils/request'
import type { GoalMetric } from './fitness-goal'
import type { Recipe } from './fitness-library'
import type { TrainingOutcome, TrainingVolume } from './fitness-plan'

export interface ReviewForm {
  reviewName: string
  /** 1 reached, 3 missed; older ones may say 2, partly. */
  deliveryResult?: number
  /** Object keys. */
  beforeAfterPhotos: string[]
  dietAdvice?: string
  summaryAdvice?: string
  recipeIds: (number | string)[]
  /** The comments that say something. */
  metricEvaluationList: { metricId: number | string; metricEvaluation: string }[]
}

/** A target of older reviews may hold what the member reached, and from where, under one of several names. */
type Reached = 'actualValue' | 'currentValue' | 'latestValue' | 'afterValue' | 'endValue'
type Begun = 'initialValue' | 'beforeValue' | 'oldValue' | 'startValue'
export type ReviewedMetric = GoalMetric & Partial<Record<Reached | Begun, number | string>>

export interface TrainingReview {
  id: number
  userId: number
  userPlanId: number
  reviewName: string
  deliveryResult?: number
  /** Signed addresses. */
  beforeAfterPhotos?: string[]
  dietAdvice?: string
  summaryAdvice?: string
  recipeList?: { recipeId: number; recipeContent?: Recipe }[]
  /** As the plan stood when it was reviewed. */
  trainingSummary?: TrainingVolume
  /** Likewise, with the coach's comments. */
  trainingOutcome?: TrainingOutcome
  /** Where older reviews keep the outcome's targets. */
  metricList?: ReviewedMetric[]
  createTime: string
  reviewEndTime?: string
}

export interface ReviewRow {
  id: number
  reviewName: string
  deliveryResult?: number
  createTime: string
  /** Of the member. */
  name?: string
  gender?: number
  phone?: string
  age?: number
  memberTypes?: { name: string }[]
  coachName?: string
}

interface ReviewQuery extends PageQuery {
  reviewName?: string
  userId?: number | string
  gender?: number
  coachId?: number | string
  deliveryResult?: number
  createTimeStart?: string
  createTimeEnd?: string
  storeId?: number | string
}

/** What came of a plan. A review closes its plan for good. */
export const fitnessReviewApi = {
  add: (data: ReviewForm & { userPlanId: number | string }) => requestPost({ url: '/fitnessReview/add', data }),
  edit: (data: ReviewForm & { id: number | string }) => requestPost({ url: '/fitnessReview/edit', data }),
  delete: (ids: (number | string)[]) => requestPost({ url: '/fitnessReview/delete', data: ids }),
  detail: (data: { id: number | string }) =>
    requestGet<TrainingReview | null>({ url: '/fitnessReview/search/detail', data }),
  page: (data: ReviewQuery) =>
    requestGet<PageResult<ReviewRow>>({ url: '/fitnessReview/search/page', data, showLoading: false }),
}
