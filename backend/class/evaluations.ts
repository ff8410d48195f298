/*
 * Lists members' reviews of classes, shows one whole and stores the answer to it. A review holds
 * just a class number and a userId, so course, coach, times and the member's details are joined on
 * each read. Lists go through pageEvaluations and evaluationRow, the single view through
 * evaluationDetail, and both take the class part from lessonOf and the averages from average.
 */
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
  // No scores give undefined, which tells an unrated review from a low one and avoids dividing by
  // zero.
  if (!scores?.length) return undefined
  // Doubling before rounding and halving after gives steps of 0.5. Scores 4, 5 and 4 average 4.33,
  // doubled 8.67, rounded 9, so 4.5.
  return Math.round((scores.reduce((sum, { score }) => sum + score, 0) / scores.length) * 2) / 2
}

/**
 * Keeps the fields both views need under shown, and teachingMethod and reserveTime beside it for
 * the detail alone. A review whose class is missing is refused by classWith.
 */
function lessonOf(world: World, { classNo, userId }: Evaluation) {
  const lesson = classRow(world, classWith(world, classNo))
  const { courseName, coachName, scheduleStartTime, scheduleEndTime, teachingMethod } = lesson
  // The booking time belongs to the member's place in the class, so it is undefined when the
  // member has none there.
  const reserveTime = lesson.scheduleClassUserList?.find((place) => place.userId === userId)?.reserveTime
  return { shown: { courseName, coachName, scheduleStartTime, scheduleEndTime }, teachingMethod, reserveTime }
}

/** What lists tell of a review. */
function evaluationRow(world: World, evaluation: Evaluation): ClassEvaluation {
  const { evaluationNo, status, type, userId, content, evaluateTime, storeScoreList, coachScoreList } = evaluation
  // An unknown member leaves these fields undefined and gives no tags, and the review is still
  // listed.
  const { name, phone, photo, gender, tagIds = [] } = personOf(world, userId) ?? {}
  return {
    ...{ evaluationNo, status, type, userId, content, evaluateTime, name, phone, photo, gender, tips: [] },
    ...lessonOf(world, evaluation).shown,
    customerTags: tagsOf(world, tagIds),
    storeAvgScore: average(storeScoreList),
    coachAvgScore: average(coachScoreList),
  }
}

/** Seen whole, the member and the scores go by other names. */
function evaluationDetail(world: World, evaluation: Evaluation): ClassEvaluation {
  // Takes out userId, classNo and createTime so that the spread below doesn't pass them on.
  const { classNo: _class, userId, createTime: _time, ...own } = evaluation
  const { name: userName, phone, photo } = personOf(world, userId) ?? {}
  // After shown is taken out, lesson holds teachingMethod and reserveTime.
  const { shown, ...lesson } = lessonOf(world, evaluation)
  const scores = { storeScoreAvg: average(own.storeScoreList), coachScoreAvg: average(own.coachScoreList) }
  return { ...own, userName, phone, photo, ...shown, ...lesson, ...scores }
}

/**
 * Gives undefined for an unknown number and leaves the reaction to the caller: the detail answers
 * with nothing, the comment refuses.
 */
const evaluationWith = (world: World, evaluationNo: string) => world.evaluations.find((entry) => entry.evaluationNo === evaluationNo)

function pageEvaluations(world: World, rows: Evaluation[], order: { page: number; size?: number; sort?: string }) {
  // Pages before shaping, so the class and member lookups run just for the reviews on the page,
  // and sorting works on the stored fields.
  const page = pageOf(rows, order)
  return { ...page, records: page.records.map((evaluation) => evaluationRow(world, evaluation)) }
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
        // The review's own fields are tested first, which spares the class lookup for those that
        // fail.
        if (!matches(evaluation, { status, userId, type: evaluationType })) return false
        // Store, coach and teaching method are properties of the class, not of the review. A
        // missing class refuses the whole page here.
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
    return evaluation && evaluationDetail(world, evaluation)
  }),

  'POST /ptBusinessEvaluation/edit/comment': endpoint(
    { evaluationNo: text, content: text, commentUserName: text, commentUserType: whole, commentUserId: id },
    ({ evaluationNo, content }, { world }) => {
      const evaluation = evaluationWith(world, evaluationNo)
      // An unknown number gives an undefined status and so meets the same refusal as a review in
      // the wrong state.
      if (evaluation?.status !== EvaluationStatus.TO_ANSWER) throw new Refusal('该评价还不能回复或已经回复')
      // Text and status change together; the new status is what makes a second answer fail the
      // check above.
      Object.assign(evaluation, { content, status: EvaluationStatus.ANSWERED })
    },
  ),
} satisfies Requests
