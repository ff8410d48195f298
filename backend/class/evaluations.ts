import type { ClassEvaluation, EvaluationScore } from '../../src/api/business'
import { EvaluationStatus } from '../../src/utils/enumerations/training'
import { endpoint, type Requests } from '../endpoint'
import { id, ids, maybe, paging, text, whole } from '../fields'
import { holdsText, isOneOf, isWithin, matches, pageOf } from '../lists'
import { personOf } from '../names'
import { Refusal } from '../refusal'
import type { Evaluation } from '../world/class/classes'
import type { World } from '../world/world'
import { tagsOf } from '../member/rows'
import { classWith } from './classes'
import { classRow } from './rows'

/** To the nearest half star. */
function average(scores: EvaluationScore[] | undefined) {
  if (!scores?.length) return undefined
  return Math.round((scores.reduce((sum, { score }) => sum + score, 0) / scores.length) * 2) / 2
}

function showEvaluation(world: World, { classNo, ...evaluation }: Evaluation): ClassEvaluation {
  const lesson = classRow(world, classWith(world, classNo))
  const person = personOf(world, evaluation.userId)
  const [storeScore, coachScore] = [average(evaluation.storeScoreList), average(evaluation.coachScoreList)]
  return {
    ...evaluation,
    name: person?.name,
    userName: person?.name,
    phone: person?.phone,
    photo: person?.photo,
    gender: person?.gender,
    customerTags: tagsOf(world, person?.tagIds ?? []),
    tips: [],
    courseName: lesson.courseName,
    coachName: lesson.coachName,
    scheduleStartTime: lesson.scheduleStartTime,
    scheduleEndTime: lesson.scheduleEndTime,
    teachingMethod: lesson.teachingMethod,
    reserveTime: lesson.scheduleClassUserList?.find(({ userId }) => userId === evaluation.userId)?.reserveTime,
    storeAvgScore: storeScore,
    coachAvgScore: coachScore,
    storeScoreAvg: storeScore,
    coachScoreAvg: coachScore,
  }
}

const evaluationWith = (world: World, evaluationNo: string) => world.evaluations.find((entry) => entry.evaluationNo === evaluationNo)

function pageEvaluations(world: World, rows: Evaluation[], order: { page: number; size?: number; sort?: string }) {
  const page = pageOf(rows, order)
  return { ...page, records: page.records.map((evaluation) => showEvaluation(world, evaluation)) }
}

export const evaluationRequests = {
  'GET /ptBusinessEvaluation/common/page': endpoint({ ...paging, userId: id }, ({ userId, ...order }, { world }) =>
    pageEvaluations(world, world.evaluations.filter((evaluation) => evaluation.userId === userId), order),
  ),

  'GET /ptBusinessEvaluation/search/page': endpoint(
    {
      ...paging,
      status: whole,
      storeId: maybe(ids),
      userId: maybe(id),
      courseName: maybe(text),
      coachId: maybe(ids),
      teachingMethod: maybe(whole),
      evaluationType: maybe(whole),
      evaluationStartTime: maybe(text),
      evaluationEndTime: maybe(text),
    },
    (
      { status, storeId, userId, courseName, coachId, teachingMethod, evaluationType, evaluationStartTime, evaluationEndTime, ...order },
      { world },
    ) => {
      const rows = world.evaluations.filter((evaluation) => {
        if (!matches(evaluation, { status, userId, type: evaluationType })) return false
        const lesson = classWith(world, evaluation.classNo)
        return (
          isOneOf(lesson.storeId, storeId) &&
          isOneOf(lesson.coachId, coachId) &&
          matches(lesson, { teachingMethod }) &&
          holdsText(world.teachableCourses.find(({ id: courseId }) => courseId === lesson.courseId)?.name, courseName) &&
          isWithin(evaluation.evaluateTime, evaluationStartTime, evaluationEndTime)
        )
      })
      return pageEvaluations(world, rows, order)
    },
  ),

  'GET /ptBusinessEvaluation/search/detail': endpoint({ evaluationNo: text, type: maybe(whole) }, ({ evaluationNo }, { world }) => {
    const evaluation = evaluationWith(world, evaluationNo)
    return evaluation && showEvaluation(world, evaluation)
  }),

  'POST /ptBusinessEvaluation/edit/comment': endpoint(
    { evaluationNo: text, content: text, commentUserName: text, commentUserType: whole, commentUserId: id },
    ({ evaluationNo, content }, { world }) => {
      const evaluation = evaluationWith(world, evaluationNo)
      if (evaluation?.status !== EvaluationStatus.TO_ANSWER) throw new Refusal('该评价还不能回复或已经回复')
      Object.assign(evaluation, { content, status: EvaluationStatus.ANSWERED })
    },
  ),
} satisfies Requests
