import type { CoachLeave, TeachableCourse, TimeSlot } from '../../../src/api/business'
import { ClassStatus } from '../../../src/utils/enumerations/training'
import { addDays } from '../clock'
import { isActiveStaff, type PeopleRecords } from '../staff/people'
import { statusOf, type ClassRecord, type ClassRecords } from './classes'
import { isOpenLeave } from './coach-leaves'
import type { CoachRecords } from './coaches'

export type Schedule = ClassRecords & CoachRecords & Pick<PeopleRecords, 'staff'>
/** What, with whom and where. */
type Lesson = Pick<ClassRecord, 'coachId' | 'courseId' | 'storeId'>
export type Span = Pick<ClassRecord, 'scheduleStartTime' | 'scheduleEndTime'>

const slotLength = 30
const defaultWeekLimit = 40

const minuteOf = (time: string) => Number(time.slice(0, 2)) * 60 + Number(time.slice(3, 5))
const clockTime = (minute: number) => [Math.floor(minute / 60), minute % 60].map((part) => String(part).padStart(2, '0')).join(':')

/** 1 Monday to 7 Sunday. */
const weekDay = (day: string) => new Date(`${day}T00:00:00Z`).getUTCDay() || 7

export const isCancelled = (lesson: ClassRecord) => statusOf(lesson) === ClassStatus.CANCELLED
export const seatsTaken = ({ places }: ClassRecord) => places.filter(({ status }) => status !== ClassStatus.CANCELLED).length
const hasFreeSeat = (lesson: ClassRecord) =>
  statusOf(lesson) === ClassStatus.BOOKED && seatsTaken(lesson) < lesson.teachingMethod
export const isDuring = (lesson: ClassRecord, { scheduleStartTime, scheduleEndTime }: Span) =>
  !isCancelled(lesson) && lesson.scheduleStartTime < scheduleEndTime && lesson.scheduleEndTime > scheduleStartTime

const coachOf = ({ coaches }: CoachRecords, coachId: number) => coaches.find(({ staffId }) => staffId === coachId)

const hoursOn = (records: CoachRecords, coachId: number, day: string) =>
  coachOf(records, coachId)?.workTimeList.find((entry) => Number(entry.weekDay) === weekDay(day))?.workTimeList ?? []

export function worksDuring(records: CoachRecords, coachId: number, { scheduleStartTime, scheduleEndTime }: Span) {
  const start = minuteOf(scheduleStartTime.slice(11))
  const end = start + (Date.parse(scheduleEndTime) - Date.parse(scheduleStartTime)) / 60_000
  const hours = hoursOn(records, coachId, scheduleStartTime.slice(0, 10))
  return hours.some(({ startTime, endTime }) => minuteOf(startTime) <= start && end <= minuteOf(endTime))
}

const covers = (leave: CoachLeave, day: string) =>
  isOpenLeave(leave) && leave.leaveStartTime <= day && day <= leave.leaveEndTime

const isAway = ({ coachLeaves }: CoachRecords, coachId: number, day: string) =>
  coachLeaves.some((leave) => leave.staffId === coachId && covers(leave, day))

/** What a calendar says of some days; on leave nobody works. */
export const daysOf = (records: CoachRecords, coachId: number, days: string[]) =>
  days.map((day) => ({
    scheduleDate: day,
    weekDay: weekDay(day),
    workTimeList: isAway(records, coachId, day) ? [] : hoursOn(records, coachId, day),
  }))

/** Whether a coach gives as many classes in that week as agreed; one that is being moved doesn't count. */
export function isWeekFull(records: Schedule, coachId: number, day: string, moved?: ClassRecord) {
  const monday = addDays(day, 1 - weekDay(day))
  const nextMonday = addDays(monday, 7)
  const given = records.classes.filter(
    (lesson) =>
      lesson !== moved &&
      lesson.coachId === coachId &&
      lesson.scheduleStartTime >= monday &&
      lesson.scheduleStartTime < nextMonday &&
      !isCancelled(lesson),
  )
  return given.length >= (coachOf(records, coachId)?.weekMaxClassCount || defaultWeekLimit)
}

/** Why a coach can't give a course in a store on a day, whatever the hour. */
export function dayObstacle(records: Schedule, { coachId, courseId, storeId }: Lesson, day: string) {
  const coach = coachOf(records, coachId)
  const account = records.staff.find(({ id }) => id === coachId)
  if (!coach || !account || !isActiveStaff(account)) return '该教练不能预约'
  if (!coach.courseList?.some(({ id }) => id === courseId)) return '该教练不教这门课程'
  if (!coach.storeList?.some(({ id }) => id === storeId)) return '该教练不在这家门店上课'
  if (!hoursOn(records, coachId, day).length) return '该教练当天没有排班'
  if (isAway(records, coachId, day)) return '该教练当天请假'
}

/** Who can be booked for a course that day; of somebody whose week is full only a class that has free seats. */
export const coachesFor = (records: Schedule, courseId: number, storeId: number, day: string) =>
  records.coaches.filter(({ staffId: coachId }) => {
    if (dayObstacle(records, { coachId, courseId, storeId }, day)) return false
    const canBeJoined = (lesson: ClassRecord) =>
      lesson.coachId === coachId && lesson.courseId === courseId && lesson.scheduleStartTime.startsWith(day) && hasFreeSeat(lesson)
    return !isWeekFull(records, coachId, day) || records.classes.some(canBeJoined)
  })

/** The start times that a coach's hours offer for a course; once the week is full, only a class with free seats can be joined. */
export function timeSlots(records: Schedule, course: TeachableCourse, coachId: number, day: string, now: string): TimeSlot[] {
  if (isAway(records, coachId, day)) return []
  const classes = records.classes.filter((lesson) => lesson.coachId === coachId && lesson.scheduleStartTime.startsWith(day))
  const isFull = isWeekFull(records, coachId, day)

  function slotAt(start: number): TimeSlot {
    const time = clockTime(start)
    const scheduleStartTime = `${day} ${time}:00`
    const scheduleEndTime = `${day} ${clockTime(start + course.duration)}:00`
    const there = classes.find((lesson) => isDuring(lesson, { scheduleStartTime, scheduleEndTime }))
    const canJoin = there?.courseId === course.id && there.scheduleStartTime === scheduleStartTime && hasFreeSeat(there)
    return {
      time,
      display: scheduleStartTime >= now,
      currentPeople: there ? seatsTaken(there) : 0,
      maxPeople: there?.teachingMethod ?? course.teachingMethod,
      whetherFull: !canJoin && (!!there || isFull),
      courseId: course.id,
      currentCourseId: there?.courseId,
    }
  }

  const starts = hoursOn(records, coachId, day).flatMap(({ startTime, endTime }) => {
    const [first, last] = [minuteOf(startTime), minuteOf(endTime) - course.duration]
    const count = Math.max(0, Math.floor((last - first) / slotLength) + 1)
    return Array.from({ length: count }, (_, index) => first + index * slotLength)
  })
  return starts.sort((a, b) => a - b).map(slotAt)
}
