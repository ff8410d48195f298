import type { ReviewRow, TrainingReview } from '../../src/api/training/fitness-review'
import { endpoint, type Requests } from '../endpoint'
import { id, list, maybe, paging, record, text, whole, type Taken } from '../fields'
import { holdsText, isWithin, matches, nextId, pageOf } from '../lists'
import { Refusal } from '../refusal'
import { outcomeOf, volumeOf, type Review } from '../world/training/results'
import type { World } from '../world/world'
import { planWith, reviewOf } from './plans'
import { isWanted, traineeFacts } from './trainees'

const content = {
  reviewName: text,
  deliveryResult: maybe(whole),
  beforeAfterPhotos: list(text),
  dietAdvice: maybe(text),
  summaryAdvice: maybe(text),
  recipeIds: list(id),
  metricEvaluationList: list(record({ metricId: id, metricEvaluation: text })),
}
const mostPhotos = 3
type Content = Taken<typeof content>

/** The words go to the targets they are about; a target that isn't named has none. */
function written(world: World, { metricEvaluationList, beforeAfterPhotos, ...form }: Content, outcome: Review['trainingOutcome']) {
  if (beforeAfterPhotos.length > mostPhotos) throw new Refusal(`最多${mostPhotos}张照片`)
  const words = new Map(metricEvaluationList.map(({ metricId, metricEvaluation }) => [metricId, metricEvaluation]))
  return {
    ...form,
    beforeAfterPhotos: beforeAfterPhotos.map((key) => world.files.urlOf(key)),
    trainingOutcome: {
      ...outcome,
      metricList: outcome?.metricList?.map((target) => ({ ...target, metricEvaluation: words.get(Number(target.metricId)) })),
    },
  }
}

function showReview(world: World, { recipeIds, ...review }: Review): TrainingReview {
  const recipes = recipeIds.flatMap((recipeId) => {
    const recipe = world.recipes.find((entry) => entry.id === recipeId)
    return recipe ? [{ recipeId, recipeContent: recipe }] : []
  })
  return { ...review, recipeList: recipes }
}

const showRow = (world: World, { id: reviewId, userId, reviewName, deliveryResult, createTime }: Review): ReviewRow => {
  const { photo: _photo, ...facts } = traineeFacts(world, userId)
  return { ...facts, id: reviewId, reviewName, deliveryResult, createTime }
}

export const reviewRequests = {
  'POST /fitnessReview/add': endpoint({ ...content, userPlanId: id }, ({ userPlanId, ...form }, { world }) => {
    const plan = planWith(world, userPlanId)
    if (reviewOf(world, userPlanId)) throw new Refusal('该训练计划已复盘')
    world.reviews.push({
      ...{ id: nextId(world.reviews), userPlanId, userId: plan.userId },
      ...written(world, form, outcomeOf(world, plan)),
      trainingSummary: volumeOf(world, plan),
      createTime: world.clock.time(),
    })
  }),
  'POST /fitnessReview/edit': endpoint({ ...content, id }, ({ id: reviewId, ...form }, { world }) => {
    const review = world.reviews.find((entry) => entry.id === reviewId)
    if (!review) throw new Refusal('训练复盘不存在')
    Object.assign(review, written(world, form, review.trainingOutcome))
  }),

  'GET /fitnessReview/search/detail': endpoint({ id }, (take, { world }) => {
    const review = world.reviews.find((entry) => entry.id === take.id)
    return review && showReview(world, review)
  }),
  'GET /fitnessReview/search/page': endpoint(
    {
      ...paging,
      reviewName: maybe(text),
      userId: maybe(id),
      gender: maybe(whole),
      coachId: maybe(id),
      deliveryResult: maybe(whole),
      createTimeStart: maybe(text),
      createTimeEnd: maybe(text),
      storeId: maybe(id),
    },
    ({ reviewName, userId, gender, coachId, deliveryResult, createTimeStart, createTimeEnd, storeId, ...take }, { world }) => {
      const rows = world.reviews.filter(
        (review) =>
          isWanted(world, review.userId, { userId, gender, storeId, coachIds: coachId ? [coachId] : [] }) &&
          matches(review, { deliveryResult }) &&
          holdsText(review.reviewName, reviewName) &&
          isWithin(review.createTime, createTimeStart, createTimeEnd),
      )
      const page = pageOf(rows, take)
      return { ...page, records: page.records.map((review) => showRow(world, review)) }
    },
  ),
} satisfies Requests
