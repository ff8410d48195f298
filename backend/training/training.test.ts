import { expect, it } from 'vitest'
import type { CourseSchedule } from '../../src/api/business'
import type { TrainingGoal } from '../../src/api/training/fitness-goal'
import type { PlanRow, TrainingPlan } from '../../src/api/training/fitness-plan'
import type { TrainingReview } from '../../src/api/training/fitness-review'
import type { HealthSurvey } from '../../src/api/training/health-survey'
import type { PageResult } from '../../src/utils/request'
import { signedIn } from '../test-client'

const ofPlans = { page: 0, size: 99, storeId: 101 }

/** Somebody with a goal and a plan that isn't reviewed, and how the app would send the plan again. */
function trainee() {
  const club = signedIn()
  const { world, send } = club
  const known = world.plans.find(({ id, goalRecordId }) => goalRecordId && !world.reviews.some(({ userPlanId }) => userPlanId === id))!
  const planOf = (id: number) => send<TrainingPlan>('GET /fitnessPlan/search/detail', { id })
  const { id, planStatus, reviewId, reviewTime, deliveryResult, hasTrainSessions, createTime, goalSnapshot, goalDirectionName, ...plan } =
    planOf(known.id)
  const form = {
    ...plan,
    stages: plan.stages.map(({ id: _id, ...stage }) => ({
      ...stage,
      actions: stage.actions!.map(({ actionSnapshot: _snapshot, ...action }) => action),
    })),
  }
  return { ...club, id, form, planOf }
}

it('a plan keeps the goal as it was, and its stages keep their ids through an edit', () => {
  const { send, id, form, planOf } = trainee()
  const before = planOf(id)
  send('POST /fitnessGoal/delete', [form.goalRecordId])
  const [first, ...others] = form.stages
  send('POST /fitnessPlan/edit', { id, ...form, planName: '新的名字', stages: [{ ...first, stageName: '改过的阶段' }, ...others] })
  const after = planOf(id)
  expect(after).toMatchObject({ planName: '新的名字', goalSnapshot: before.goalSnapshot })
  expect(after.stages.map((stage) => stage.id)).toEqual(before.stages.map((stage) => stage.id))
  expect(send<TrainingGoal[]>('GET /fitnessGoal/search/listByUserId', { userId: form.userId }).map((goal) => goal.id)).not.toContain(form.goalRecordId)
})

it('a goal keeps a direction that the brand has removed; a new one may not take it', () => {
  const { world, send, reply } = signedIn()
  const [{ id }] = world.goals
  Object.assign(world.goals[0], { goalTags: ['99'] })
  const { userId, name, birthday, expectedMonths, goalTags, metricList } = send<TrainingGoal>('GET /fitnessGoal/search/detail', { id })
  const content = { userId, name, birthday, expectedMonths, goalTags, metricList: metricList.map(({ id: _id, metricSnapshot: _metric, ...target }) => target) }
  expect(reply('POST /fitnessGoal/edit', { id, ...content }).code).toBe(0)
  expect(reply('POST /fitnessGoal/add', content).msg).toBe('请选择训练目标')
})

it('a review closes its plan once, and clears the words that an edit no longer brings', () => {
  const { send, reply, id, form, planOf } = trainee()
  const isListed = (list: 'training' | 'review') =>
    send<PageResult<PlanRow>>(`GET /fitnessPlan/search/${list}StatusPage`, ofPlans).records.some((plan) => plan.id === id)
  const [target] = planOf(id).goalSnapshot!.goalMetricSnapshot!
  const review = { reviewName: '复盘', deliveryResult: 1, beforeAfterPhotos: [], recipeIds: [601], metricEvaluationList: [{ metricId: target.metricId, metricEvaluation: '很稳' }] }
  expect([isListed('training'), isListed('review')]).toEqual([true, false])
  send('POST /fitnessReview/add', { ...review, userPlanId: id })
  expect([isListed('training'), isListed('review')]).toEqual([false, true])
  expect(reply('POST /fitnessReview/add', { ...review, userPlanId: id }).msg).toBe('该训练计划已复盘')

  const { reviewId, planStatus } = planOf(id)
  const written = () => send<TrainingReview>('GET /fitnessReview/search/detail', { id: reviewId })
  expect(planStatus).toBe(2)
  expect(written()).toMatchObject({ userId: form.userId, recipeList: [{ recipeId: 601 }], trainingSummary: { trainingCycleDays: form.durationDays } })
  expect(written().trainingOutcome!.metricList![0]).toMatchObject({ metricEvaluation: '很稳', bodyMeasureCode: target.bodyMeasureCode })
  send('POST /fitnessReview/edit', { id: reviewId, ...review, deliveryResult: 3, metricEvaluationList: [] })
  expect(written().trainingOutcome!.metricList![0].metricEvaluation).toBeUndefined()
  expect(planOf(id).deliveryResult).toBe(3)
})

it('a class of two is prepared member by member', () => {
  const { world, send } = trainee()
  const lesson = world.classes.find(({ places, scheduleStartTime }) => scheduleStartTime > world.clock.time() && places.filter(({ status }) => status === 1).length === 2)!
  const { classNo } = lesson
  const state = () => send<CourseSchedule>('GET /ptBusinessClass/search/courseScheduleDetail', { classNo }).preparationStatus
  const unprepared = () => send<{ userId: number }[]>('GET /fitnessPreparationClass/search/classNoPreparationUserList', { classNo })
  world.preparations = []
  expect(state()).toBe(1)
  for (const [index, { userId }] of unprepared().entries()) {
    send('POST /fitnessPreparationClass/add', { classNo, userId, trainingGoal: '目标', lessonIntro: '简介', actions: [] })
    expect([state(), unprepared().length]).toEqual([index + 2, 1 - index])
  }
})

it('a survey keeps the questions that were asked, whatever becomes of the questionnaire', () => {
  const { world, send } = signedIn()
  const { userId } = world.members[0]
  const [{ id: surveyTemplateId, models }] = world.questionnaires
  const [question, other] = models[0].questions
  const survey = (answer: string, questionId = question.id) => ({ surveyTemplateId, healthLevel: 2, answers: [{ questionId, answerContent: [answer] }] })
  send('POST /surveyHealth/add', { ...survey('是'), userId, submitPersonType: 1 })
  const latest = () => send<{ least: HealthSurvey }>('GET /surveyHealth/search/getUserSurveyHealthCount', { userId }).least
  const asked = question.content
  question.content = '后来改过的问题'
  send('POST /surveyHealth/edit', { id: latest().id, ...survey('否', other.id) })
  expect(latest().snapshotData!.models[0].questions.slice(0, 2)).toMatchObject([
    { content: asked, answerContent: [] },
    { answerContent: ['否'] },
  ])
})

it('public templates belong to head office, personal ones to whoever made them', () => {
  const store = signedIn()
  const [shared] = store.world.planTemplates
  const others = store.world.planTemplates.find(({ templateType, createUser }) => templateType === 2 && createUser !== store.staff!.operatorId)!
  for (const { id } of [shared, others]) expect(store.reply('POST /fitnessPlanTemplate/delete', [id]).msg).toBe('只能修改自己的计划模板')
})
