import type { Member } from '@/api/member'
import type { GoalMetric } from '@/api/training/fitness-goal'
import type { ReviewForm, TrainingReview } from '@/api/training/fitness-review'
import type { FormUploadFile } from '@/components/common/upload/form-upload-file'
import { formatDate } from '@/utils/date'
import { isPresent } from '@/utils/display-text'
import { urlToObjectKey } from '@/utils/stored-file'
import { goalsOf, photosOf } from './review-figures'

/** A review as it is written. */
export interface ReviewValues {
  deliveryResult: number | null
  photos: FormUploadFile[]
  summaryAdvice: string
  dietAdvice: string
  recipes: NonNullable<TrainingReview['recipeList']>
  /** The coach's words, by the goal metric that they are about. */
  comments: Record<string, string>
}

export const reviewValues = (review?: TrainingReview): ReviewValues => ({
  deliveryResult: review?.deliveryResult ?? null,
  photos: photosOf(review ?? {}).map((url) => ({ name: url, url, token: url })),
  summaryAdvice: review?.summaryAdvice ?? '',
  dietAdvice: review?.dietAdvice ?? '',
  recipes: review?.recipeList ?? [],
  comments: Object.fromEntries(
    goalsOf(review ?? {}).map(({ metricId, metricEvaluation = '' }) => [metricId, metricEvaluation]),
  ),
})

/** Made anew at each save. */
const reviewName = (member?: Pick<Member, 'name' | 'coachName'>) =>
  `${member?.name || '会员'}复盘报告${member?.coachName ? `【${member.coachName}教练】` : ''}${formatDate(Date.now(), 'YYYYMMDDHH')}`

export function reviewContent(values: ReviewValues, goals: readonly GoalMetric[], member?: Member): ReviewForm {
  const comments = goals.map(({ metricId }) => ({ metricId, metricEvaluation: values.comments[metricId]?.trim() ?? '' }))
  return {
    reviewName: reviewName(member),
    deliveryResult: values.deliveryResult ?? undefined,
    beforeAfterPhotos: values.photos.map(({ url }) => urlToObjectKey(url)).filter(Boolean),
    summaryAdvice: values.summaryAdvice.trim() || undefined,
    dietAdvice: values.dietAdvice.trim() || undefined,
    recipeIds: values.recipes.map(({ recipeId }) => recipeId).filter(isPresent),
    metricEvaluationList: comments.filter(({ metricId, metricEvaluation }) => isPresent(metricId) && metricEvaluation),
  }
}
