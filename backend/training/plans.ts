import type { PlanRow, TrainingPlan } from '../../src/api/training/fitness-plan'
import { endpoint, type Requests } from '../endpoint'
import { id, list, maybe, paging, text, type Taken } from '../fields'
import { holdsText, isWithin, nextId, pageOf } from '../lists'
import { memberOf } from '../names'
import { Refusal } from '../refusal'
import { goalSnapshot, trainTypeName } from '../world/training/goals'
import { keepStages, type Plan } from '../world/training/plans'
import { outcomeOf, trainedClasses, volumeOf } from '../world/training/results'
import type { World } from '../world/world'
import { checkPlan, planFields } from './stages'
import { isWanted, traineeFacts } from './trainees'

const content = {
  ...planFields,
  userId: id,
  planTemplateId: maybe(id),
  goalRecordId: maybe(id),
  planName: text,
  intensityPref: maybe(text),
  trainingHobby: maybe(text),
  startDate: text,
  endDate: text,
  expectedWeekDays: list(text),
  expectedClassTime: text,
}

export function planWith(world: World, planId: number) {
  const plan = world.plans.find((entry) => entry.id === planId)
  if (!plan) throw new Refusal('训练计划不存在')
  return plan
}

export const reviewOf = (world: World, planId: number) => world.reviews.find(({ userPlanId }) => userPlanId === planId)

/** With its stages and the goal as they are now. A goal that is gone stays as the plan knew it. */
function planOf(world: World, planId: number, form: Taken<typeof content>, known?: Plan): Omit<Plan, 'createTime'> {
  memberOf(world, form.userId)
  if (form.endDate < form.startDate) throw new Refusal('结束日期不能早于开始日期')
  checkPlan(form)
  const goal = world.goals.find((entry) => entry.id === form.goalRecordId)
  const knownGoal = form.goalRecordId && form.goalRecordId === known?.goalRecordId ? known.goalSnapshot : undefined
  return {
    ...form,
    id: planId,
    stages: keepStages(world.actions, form.stages, planId),
    goalSnapshot: goal ? goalSnapshot(goal) : knownGoal,
  }
}

function showPlan(world: World, plan: Plan): TrainingPlan {
  const review = reviewOf(world, plan.id)
  return {
    ...plan,
    goalDirectionName: trainTypeName(plan.goalDirection),
    hasTrainSessions: trainedClasses(world, plan).length,
    planStatus: review ? 2 : 1,
    reviewId: review?.id,
    reviewTime: review?.createTime,
    deliveryResult: review?.deliveryResult,
  }
}

function showRow(world: World, plan: Plan): PlanRow & { createTime: string } {
  const { name: userName, photo: avatarUrl, gender, phone, coachName } = traineeFacts(world, plan.userId)
  const last = trainedClasses(world, plan).at(-1)
  return {
    ...{ id: plan.id, planName: plan.planName, createTime: plan.createTime, userId: plan.userId },
    ...{ goalDirection: plan.goalDirection, goalDirectionName: trainTypeName(plan.goalDirection) },
    ...{ totalSessions: plan.totalSessions ?? undefined, durationDays: plan.durationDays ?? undefined, startDate: plan.startDate },
    ...{ frequencyValue: plan.frequencyValue ?? undefined, frequencyUnit: plan.frequencyUnit },
    ...{ userName, gender, phone, avatarUrl, coachName },
    ...{ lastTrainTime: last?.scheduleStartTime, lastClassNo: last?.classNo },
  }
}

const pageOfPlans = (isReviewed: boolean) =>
  endpoint(
    {
      ...paging,
      userId: maybe(id),
      planName: maybe(text),
      storeId: maybe(id),
      planStartDateStart: maybe(text),
      planStartDateEnd: maybe(text),
      lastTrainTimeStart: maybe(text),
      lastTrainTimeEnd: maybe(text),
    },
    ({ userId, storeId, planName, ...take }, { world }) => {
      const rows = world.plans
        .filter(
          (plan) =>
            !!reviewOf(world, plan.id) === isReviewed &&
            isWanted(world, plan.userId, { userId, storeId }) &&
            holdsText(plan.planName, planName) &&
            isWithin(plan.startDate, take.planStartDateStart, take.planStartDateEnd),
        )
        .map((plan) => showRow(world, plan))
        .filter(({ lastTrainTime }) => isWithin(lastTrainTime, take.lastTrainTimeStart, take.lastTrainTimeEnd))
      return pageOf(rows, take)
    },
  )

export const planRequests = {
  'POST /fitnessPlan/add': endpoint(content, (form, { world }) => {
    const planId = nextId(world.plans)
    world.plans.push({ ...planOf(world, planId, form), createTime: world.clock.time() })
    return planId
  }),
  'POST /fitnessPlan/edit': endpoint({ id, ...content }, ({ id: planId, ...form }, { world }) => {
    const plan = planWith(world, planId)
    Object.assign(plan, planOf(world, planId, form, plan))
  }),
  'POST /fitnessPlan/delete': endpoint({ ids: list(id) }, ({ ids }, { world }) => {
    const plans = ids.map((planId) => planWith(world, planId))
    for (const plan of plans) world.plans.splice(world.plans.indexOf(plan), 1)
  }),

  'GET /fitnessPlan/search/detail': endpoint({ id }, (take, { world }) => {
    const plan = world.plans.find((entry) => entry.id === take.id)
    return plan && showPlan(world, plan)
  }),
  'GET /fitnessPlan/search/trainingVolume': endpoint({ id }, (take, { world }) => volumeOf(world, planWith(world, take.id))),
  'GET /fitnessPlan/search/goalMetrics': endpoint({ id }, (take, { world }) => outcomeOf(world, planWith(world, take.id))),
  'GET /fitnessPlan/search/trainingStatusPage': pageOfPlans(false),
  'GET /fitnessPlan/search/reviewStatusPage': pageOfPlans(true),
} satisfies Requests
