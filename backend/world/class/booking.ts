import type { TeachableCourse } from '../../../src/api/business'
import { ClassStatus } from '../../../src/utils/enumerations/training'
import { dayObstacle, isDuring, isWeekFull, worksDuring, type Schedule } from './coach-hours'
import { statusOf, type ClassRecord, type ClassRecords, type Place } from './classes'

/** With whom, what, where and when. */
export type Appointment = Pick<ClassRecord, 'coachId' | 'courseId' | 'storeId' | 'scheduleStartTime' | 'scheduleEndTime'>
export type Guest = Pick<Place, 'userId' | 'userName' | 'phone' | 'cardId'>

/** The class of the same kind at that time, which further members join. */
export const classAt = ({ classes }: ClassRecords, wanted: Appointment) =>
  classes.find(
    (lesson) =>
      statusOf(lesson) === ClassStatus.BOOKED &&
      lesson.coachId === wanted.coachId &&
      lesson.courseId === wanted.courseId &&
      lesson.storeId === wanted.storeId &&
      lesson.scheduleStartTime === wanted.scheduleStartTime,
  )

/** Why a class can't be put there; `moved` is one that is there or elsewhere already. */
export function timeObstacle(records: Schedule, wanted: Appointment, now: string, moved?: ClassRecord) {
  const { coachId, scheduleStartTime } = wanted
  const day = scheduleStartTime.slice(0, 10)
  const reason = dayObstacle(records, wanted, day)
  if (reason) return reason
  if (scheduleStartTime < now) return '该时段已经过去'
  if (!worksDuring(records, coachId, wanted)) return '该时段不在教练的工作时间内'
  if (records.classes.some((lesson) => lesson !== moved && lesson.coachId === coachId && isDuring(lesson, wanted)))
    return '该时段教练已有其他课程'
  if (isWeekFull(records, coachId, day, moved)) return '该教练本周的课程已排满'
}

export const comesTo = ({ places }: ClassRecord, userId: number) =>
  places.some((place) => place.userId === userId && place.status !== ClassStatus.CANCELLED)

/** Why somebody can't come at that time; `own` are the classes that they join or leave. */
export function guestObstacle({ classes }: ClassRecords, guests: Guest[], wanted: Appointment, own: (ClassRecord | undefined)[]) {
  const busy = guests.find(({ userId }) =>
    classes.some((lesson) => !own.includes(lesson) && isDuring(lesson, wanted) && comesTo(lesson, userId)),
  )
  return busy && `${busy.userName}在该时段已有其他课程`
}

export function addClass({ classes }: ClassRecords, appointment: Appointment, course: TeachableCourse, time: string): ClassRecord {
  const day = appointment.scheduleStartTime.slice(2, 10).replaceAll('-', '')
  const lesson: ClassRecord = {
    classNo: `SK${day}${String(classes.length + 1).padStart(4, '0')}`,
    ...appointment,
    teachingMethod: course.teachingMethod,
    duration: course.duration,
    createTime: time,
    places: [],
    operations: [],
  }
  classes.push(lesson)
  return lesson
}

const firstPlaceId = 70_001

export function addGuests({ classes }: ClassRecords, lesson: ClassRecord, guests: Guest[], time: string, reserveMethod: number) {
  const count = classes.reduce((sum, { places }) => sum + places.length, 0)
  guests.forEach((guest, index) =>
    lesson.places.push({ ...guest, id: firstPlaceId + count + index, status: ClassStatus.BOOKED, reserveTime: time, reserveMethod }),
  )
}
