import type { LessonPreparation, PreparationRow } from '../../src/api/training/lesson-preparation'
import { ClassStatus } from '../../src/utils/enumerations/training'
import { classWith } from '../class/classes'
import { endpoint, type Requests } from '../endpoint'
import { id, list, maybe, paging, text, whole, type Taken } from '../fields'
import { holdsText, isWithin, matches, nextId, pageOf } from '../lists'
import { personOf, staffName } from '../names'
import { Refusal } from '../refusal'
import { keepActions } from '../world/training/plans'
import type { Preparation } from '../world/training/results'
import type { World } from '../world/world'
import { planWith, reviewOf } from './plans'
import { actionFields } from './stages'
import { traineeFacts } from './trainees'

const content = {
  trainingGoal: text,
  lessonIntro: text,
  intensityPref: maybe(whole),
  trainingHobby: maybe(whole),
  userPlanId: maybe(id),
  userStageId: maybe(id),
  coachNotes: maybe(text),
  actions: list(actionFields),
}

/** Of the plan's stage a preparation keeps what it was; plan and stage may change or go. */
function written(world: World, form: Taken<typeof content>, known?: Preparation) {
  if (!form.trainingGoal || !form.lessonIntro) throw new Refusal('请填写本次训练目标和课程简介')
  const { userPlanId, userStageId } = form
  const isKnown = known && known.userPlanId === userPlanId && known.userStageId === userStageId
  const stage = world.plans.find(({ id: planId }) => planId === userPlanId)?.stages.find((entry) => entry.id === userStageId)
  if (!isKnown) {
    if (userPlanId && reviewOf(world, planWith(world, userPlanId).id)) throw new Refusal('该训练计划已复盘')
    if (userStageId && !stage) throw new Refusal('训练阶段不存在')
  }
  const { stageName, stageIntro, sortOrder } = stage ?? known?.stage ?? {}
  return { ...form, stage: { stageName, stageIntro, sortOrder }, actions: keepActions(world.actions, form.actions) }
}

const showPreparation = ({ stage, actions, ...preparation }: Preparation): LessonPreparation => ({
  ...preparation,
  resDto: { ...stage, actions },
})

function showRow(world: World, { id: preparationId, classNo, userId, userPlanId, createTime }: Preparation): PreparationRow {
  const { courseId, coachId, teachingMethod, scheduleStartTime } = classWith(world, classNo)
  const { name: userName, gender, age } = traineeFacts(world, userId)
  return {
    ...{ id: preparationId, createTime, classNo, teachingMethod, scheduleStartTime, userName, gender, age },
    planName: world.plans.find((plan) => plan.id === userPlanId)?.planName,
    courseName: world.teachableCourses.find((course) => course.id === courseId)?.name,
    coachName: staffName(world, coachId),
  }
}

const preparedFor = (world: World, classNo: string, userId: number) =>
  world.preparations.some((entry) => entry.classNo === classNo && entry.userId === userId)

export const preparationRequests = {
  'GET /fitnessPreparationClass/search/classNoPreparationUserList': endpoint({ classNo: text }, ({ classNo }, { world }) =>
    classWith(world, classNo)
      .places.filter(({ status, userId }) => status !== ClassStatus.CANCELLED && !preparedFor(world, classNo, userId))
      .map(({ userId }) => {
        const { name: userName, photo, phone, gender } = personOf(world, userId)!
        return { userId, userName, photo, phone, gender }
      }),
  ),

  'POST /fitnessPreparationClass/add': endpoint({ ...content, classNo: text, userId: id }, ({ classNo, userId, ...form }, { world }) => {
    if (!classWith(world, classNo).places.some((place) => place.userId === userId)) throw new Refusal('该会员不在本节课中')
    if (preparedFor(world, classNo, userId)) throw new Refusal('该会员本节课已备课')
    const preparationId = nextId(world.preparations)
    world.preparations.push({ id: preparationId, classNo, userId, ...written(world, form), createTime: world.clock.time() })
    return preparationId
  }),
  'POST /fitnessPreparationClass/edit': endpoint({ ...content, id }, ({ id: preparationId, ...form }, { world }) => {
    const preparation = world.preparations.find((entry) => entry.id === preparationId)
    if (!preparation) throw new Refusal('备课不存在')
    Object.assign(preparation, written(world, form, preparation))
  }),

  'GET /fitnessPreparationClass/search/detail': endpoint({ id }, (take, { world }) => {
    const preparation = world.preparations.find((entry) => entry.id === take.id)
    return preparation && showPreparation(preparation)
  }),
  'GET /fitnessPreparationClass/search/page': endpoint(
    {
      ...paging,
      courseName: maybe(text),
      userId: maybe(id),
      phone: maybe(text),
      storeId: maybe(id),
      teachingMethod: maybe(whole),
      scheduleStartTimeStart: maybe(text),
      scheduleStartTimeEnd: maybe(text),
      prepTimeStart: maybe(text),
      prepTimeEnd: maybe(text),
    },
    ({ courseName, userId, phone, storeId, teachingMethod, ...take }, { world }) => {
      const rows = world.preparations.filter((preparation) => {
        const lesson = classWith(world, preparation.classNo)
        return (
          matches(preparation, { userId }) &&
          matches(lesson, { storeId, teachingMethod }) &&
          isWithin(lesson.scheduleStartTime, take.scheduleStartTimeStart, take.scheduleStartTimeEnd) &&
          isWithin(preparation.createTime, take.prepTimeStart, take.prepTimeEnd) &&
          holdsText(personOf(world, preparation.userId)?.phone, phone) &&
          holdsText(world.teachableCourses.find((course) => course.id === lesson.courseId)?.name, courseName)
        )
      })
      const page = pageOf(rows, take)
      return { ...page, records: page.records.map((preparation) => showRow(world, preparation)) }
    },
  ),
} satisfies Requests
