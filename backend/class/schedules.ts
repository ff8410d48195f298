/*
 * Answers the requests about coaches' working hours: listing them, setting hours or courses for
 * several coaches at once, and showing the calendar by day. A timetable is checked as a whole week
 * before it is stored on the coaches. The calendar leaves it to `daysOf` to work out the hours of
 * each day.
 */
import type { CoachCalendarRow, DayWorkTime, WorkTimeRange } from '../../src/api/business'
import { endpoint, type Requests } from '../endpoint'
import { id, ids, list, maybe, number, record, text, whole } from '../fields'
import { isOneOf, pageOf } from '../lists'
import { Refusal } from '../refusal'
import { daysOf } from '../world/class/coach-hours'
import { addDays, daysBetween } from '../world/clock'
import { coachesIn, coachFilter, coachRow, coachWith, filteredCoaches } from './coaches'

const mostRanges = 5
/**
 * Two digits for the hour make the times comparable as text. '24:00' can serve just as an end,
 * because a start must come before its end.
 */
const halfHour = /^([01]\d|2[0-3]):(00|30)$|^24:00$/

function hoursObstacle(hours: WorkTimeRange[]) {
  // Sorts a copy, so the ranges are stored in the order in which they were sent.
  const inOrder = [...hours].sort((a, b) => a.startTime.localeCompare(b.startTime))
  if (hours.length > mostRanges) return `每天最多${mostRanges}个时间段`
  // Has to come before the overlap check, which relies on well-formed times.
  if (hours.some(({ startTime, endTime }) => !halfHour.test(startTime) || !halfHour.test(endTime) || startTime >= endTime))
    return '工作时间段不正确'
  // Index 0 has no range before it and is skipped. Ranges may touch: 08:00 to 10:00 and 10:00 to
  // 12:00 pass, but a second start at 09:30 is refused.
  if (inOrder.some(({ startTime }, index) => index && startTime < inOrder[index - 1].endTime)) return '工作时间段不能重叠'
}

function checkWeek(week: DayWorkTime[], workTimeType: number) {
  // One comparison covers missing, repeated and misplaced days.
  if (week.map(({ weekDay }) => weekDay).join() !== '1,2,3,4,5,6,7') throw new Refusal('排班需要周一到周日七天')
  const obstacle = week.map(({ workTimeList }) => hoursObstacle(workTimeList)).find(Boolean)
  if (obstacle) throw new Refusal(obstacle)
  // Type 1 means the same hours throughout the week. Days are compared by their JSON text, so one
  // differing time makes a second entry in the set.
  if (workTimeType === 1 && new Set(week.map(({ workTimeList }) => JSON.stringify(workTimeList))).size > 1)
    throw new Refusal('全周统一的排班每天应相同')
}

export const scheduleRequests = {
  'GET /coachSchedule/search/page': endpoint({ ...coachFilter, status: whole }, ({ page, size, sort, status, ...filter }, { world }) => {
    const rows = filteredCoaches(world, filter).map((coach) => {
      const { courseList, weekMaxClassCount, workTimeType, workTimeList } = coach
      return { ...coachRow(world, coach), courseList, weekMaxClassCount, workTimeType, workTimeList }
    })
    // The status is worked out by `coachRow`, so the filter has to wait for the finished rows, and
    // paging for the filter.
    return pageOf(rows.filter((row) => row.status === status), { page, size, sort })
  }),

  'POST /coachSchedule/edit/batch': endpoint(
    {
      staffIds: list(id),
      weekMaxClassCount: number,
      workTimeType: whole,
      timeList: list(record({ weekDay: text, workTimeList: list(record({ startTime: text, endTime: text })) })),
    },
    ({ staffIds, weekMaxClassCount, workTimeType, timeList }, { world }) => {
      if (weekMaxClassCount < 1) throw new Refusal('每周上课上限至少为1节')
      checkWeek(timeList, workTimeType)
      const updateTime = world.clock.time()
      // `map` looks up the coaches before the loop starts, so an unknown id refuses the request
      // with none of them changed. The clone gives each coach a timetable of their own; a shared
      // one would pass later edits on to the others.
      for (const coach of staffIds.map((staffId) => coachWith(world, staffId)))
        Object.assign(coach, { weekMaxClassCount, workTimeType, workTimeList: structuredClone(timeList), updateTime })
    },
  ),

  'POST /coachSchedule/edit/batchSetCourse': endpoint(
    { staffIds: list(id), courseIds: list(id) },
    ({ staffIds, courseIds }, { world }) => {
      // Unknown course ids drop out silently; the request is refused if none remains. The new list
      // replaces the coach's former courses.
      const courseList = world.teachableCourses.filter((course) => courseIds.includes(course.id))
      if (!staffIds.length || !courseList.length) throw new Refusal('请选择教练和课程')
      const updateTime = world.clock.time()
      for (const coach of staffIds.map((staffId) => coachWith(world, staffId))) Object.assign(coach, { courseList, updateTime })
    },
  ),

  'GET /coachCalendar/search/list': endpoint(
    { staffIds: maybe(ids), storeId: maybe(id), startDate: text, endDate: text },
    ({ staffIds, storeId, startDate, endDate }, { world }): CoachCalendarRow[] => {
      // Both ends belong to the calendar, hence the 1: from the 18th to the 20th are 3 days, and
      // equal dates give one.
      const days = Array.from({ length: daysBetween(startDate, endDate) + 1 }, (_, index) => addDays(startDate, index))
      return coachesIn(world, storeId)
        .filter(({ staffId }) => isOneOf(staffId, staffIds))
        .map((coach) => {
          const { staffId, name, avatar } = coach
          return { staffId, id: coach.id, name, avatar, dailyScheduleList: daysOf(world, staffId, days) }
        })
    },
  ),
} satisfies Requests
