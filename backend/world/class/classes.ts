import type { ClassEvaluation, ClassOperationRecord, CourseSchedule, ScheduleClassUser } from '../../../src/api/business'
import { LeaveEndWay, LeaveStatus } from '../../../src/utils/enumerations/member'
import { CourseBillingMode, CourseType } from '../../../src/utils/enumerations/product'
import {
  ArriveStatus,
  BookingTerminal,
  ClassOperationType,
  ClassStatus,
  EvaluationStatus,
  OperatorType,
} from '../../../src/utils/enumerations/training'
import { activate, finish, FinishSource, isLeft, isWaiting, takeUnits, type HeldCourse, type HoldingRecords } from '../business/holdings'
import { addDays } from '../clock'
import { endLeave } from '../member/leaves'
import type { MemberRecords } from '../member/records'

/** A member's place in a class; name and phone as they were booked, photo and gender are the member's own. */
export type Place = Omit<ScheduleClassUser, 'classNo' | 'photo' | 'gender'>

/** A class as the club keeps it. Its status is that of its places; names are read where they stand. */
export type ClassRecord = Pick<CourseSchedule, 'classNo' | 'scheduleStartTime' | 'scheduleEndTime' | 'coachStartTime' | 'coachEndTime'> & {
  courseId: number
  coachId: number
  storeId: number
  teachingMethod: number
  duration: number
  createTime: string
  places: Place[]
  operations: ClassOperationRecord[]
}

/** What a member wrote about a class, and the answer. */
export type Evaluation = Pick<
  ClassEvaluation,
  'evaluationNo' | 'status' | 'type' | 'storeScoreList' | 'coachScoreList' | 'storeEvaluation' | 'coachEvaluation' | 'content' | 'evaluateTime'
> & { classNo: string; userId: number; createTime: string }

export interface ClassRecords {
  classes: ClassRecord[]
  evaluations: Evaluation[]
}

type Records = ClassRecords & HoldingRecords & Pick<MemberRecords, 'leaves' | 'leaveDelays'>

/** Whom a signed-out place waits for. */
export const WaitsFor = { MEMBER: 1, MANAGER: 2 } as const
const held = 2

/** Signed out, whatever came of it. */
export const wasTrained = ({ status, verifyStatus }: Place) =>
  status === ClassStatus.SIGNED_OUT || status === ClassStatus.DONE || !!verifyStatus

export const placesIn = ({ places }: ClassRecord, status: number) => places.filter((place) => place.status === status)

/** Done as soon as one member is; what was cancelled doesn't count beside others. */
export function statusOf({ places }: Pick<ClassRecord, 'places'>) {
  if (places.some(({ status }) => status === ClassStatus.DONE)) return ClassStatus.DONE
  return places.find(({ status }) => status !== ClassStatus.CANCELLED)?.status ?? ClassStatus.CANCELLED
}

export function note(
  { operations }: ClassRecord,
  operationType: number,
  operateTime: string,
  details: Pick<ClassOperationRecord, 'userId' | 'reserveMethod' | 'operatorName' | 'remark'> = {},
) {
  operations.push({ operationType, operateTime, reserveMethod: OperatorType.COACH, ...details })
}

export function cancel(lesson: ClassRecord, places: Place[], operatorName: string, reason: string, time: string) {
  for (const place of places)
    Object.assign(place, { status: ClassStatus.CANCELLED, cancelOperatorName: operatorName, cancelTime: time, remark: reason })
  note(lesson, ClassOperationType.CANCEL, time, { operatorName, remark: reason })
}

type Arrival = Pick<Place, 'arriveStatus' | 'coachRemark'>

/** The coach begins the class. Whoever has come is on leave no more. */
export function signIn(records: Records, lesson: ClassRecord, arrivalOf: (place: Place) => Arrival, operatorName: string, time: string) {
  lesson.coachStartTime = time
  for (const place of placesIn(lesson, ClassStatus.BOOKED)) {
    Object.assign(place, arrivalOf(place), { status: ClassStatus.RUNNING })
    note(lesson, ClassOperationType.SIGN_IN, time, { userId: place.userId, operatorName })
    const leave = records.leaves.find(({ userId, status }) => userId === place.userId && status === LeaveStatus.RUNNING)
    if (leave && place.arriveStatus === ArriveStatus.ARRIVED) endLeave(records, leave, { endWay: LeaveEndWay.ENTRY, endTime: time })
  }
}

/** The coach ends the class. Of those who didn't come the manager decides. */
export function signOut(lesson: ClassRecord, arrivalOf: (place: Place) => Arrival, operatorName: string, time: string) {
  lesson.coachEndTime = time
  for (const place of placesIn(lesson, ClassStatus.RUNNING)) {
    Object.assign(place, arrivalOf(place), { status: ClassStatus.SIGNED_OUT })
    place.confirmType = place.arriveStatus === ArriveStatus.ARRIVED ? WaitsFor.MEMBER : WaitsFor.MANAGER
    note(lesson, ClassOperationType.SIGN_OUT, time, { userId: place.userId, operatorName })
  }
}

/** Takes one lesson from a held course and says how many that were: none from one that runs by date, is empty or was given up. */
function takeLesson(course: HeldCourse | undefined, time: string) {
  if (!course) return 0
  if (isWaiting(course)) activate(course, time)
  const hasExpired = course.finishSource === FinishSource.EXPIRED
  const isCounted = course.cardTag === CourseBillingMode.LESSON || course.cardType === CourseType.TRIAL
  if (!isCounted || !course.availableCount || !(isLeft(course) || hasExpired)) return 0
  takeUnits(course, 1)
  if (hasExpired && course.availableCount) finish(course, FinishSource.EXPIRED)
  return 1
}

const courseOf = ({ courses }: HoldingRecords, place: Place) => courses.find(({ cardId }) => cardId === place.cardId)

/** The class was held for this member: a lesson goes, and a review is asked for. A lesson that `how` counts has gone already. */
export function complete(records: ClassRecords & HoldingRecords, lesson: ClassRecord, place: Place, time: string, how: Partial<Place>) {
  const deductCount = how.deductCount ?? takeLesson(courseOf(records, place), time)
  Object.assign(place, how, { status: ClassStatus.DONE, endTime: time, deductCount })
  records.evaluations.push({
    evaluationNo: `PJ${place.id}`,
    classNo: lesson.classNo,
    userId: place.userId,
    status: EvaluationStatus.TO_WRITE,
    createTime: time,
  })
}

/** The member confirms on the coach's phone: endMethod 2 by code, 3 by face. */
export function confirm(records: Records, lesson: ClassRecord, place: Place, endMethod: number, operatorName: string, time: string) {
  complete(records, lesson, place, time, { endStatus: held, endTerminal: BookingTerminal.COACH, endMethod })
  note(lesson, ClassOperationType.CONFIRM, time, { userId: place.userId, operatorName })
}

/** The manager decides whether the member had the class. */
export function verify(
  records: ClassRecords & HoldingRecords,
  lesson: ClassRecord,
  place: Place,
  verdict: Pick<Place, 'verifyStatus' | 'verifyExplan' | 'deductCount'>,
  operatorName: string,
  time: string,
) {
  if (verdict.verifyStatus === held) complete(records, lesson, place, time, verdict)
  else
    Object.assign(place, verdict, {
      status: ClassStatus.CANCELLED,
      cancelOperatorName: operatorName,
      cancelTime: time,
      remark: verdict.verifyExplan || '未上课',
    })
  note(lesson, ClassOperationType.VERIFY, time, { userId: place.userId, operatorName, reserveMethod: OperatorType.MANAGER })
}

/** A member who hasn't confirmed within a day: the manager decides. */
export function passClassTime({ classes }: ClassRecords, now: string) {
  const aDayAgo = addDays(now, -1)
  for (const lesson of classes) {
    if (!lesson.coachEndTime || lesson.coachEndTime > aDayAgo) continue
    for (const place of placesIn(lesson, ClassStatus.SIGNED_OUT)) {
      if (place.confirmType !== WaitsFor.MEMBER) continue
      place.confirmType = WaitsFor.MANAGER
      note(lesson, ClassOperationType.UNCONFIRMED, addDays(lesson.coachEndTime, 1), { userId: place.userId, reserveMethod: undefined })
    }
  }
}
