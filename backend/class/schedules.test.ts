/*
 * Tests how a coach's working hours and leaves act together on what others see. The requests go
 * through the test client, and `seen` gathers the coach's status, the calendar's hours and the
 * bookable slots for one day, so that a test can compare the three at once. Time moves just by
 * setting the world's clock. The tests rely on its start on `today`, since a leave from that day
 * on is expected to run at once.
 */
import { describe, expect, test } from 'vitest'
import type { Coach, CoachCalendarRow, CoachLeave, TimeSlot, WorkTimeRange } from '../../src/api/business'
import type { PageResult } from '../../src/utils/request'
import { signedIn } from '../test-client'

const coachId = 1014
/**
 * A Wednesday and a Thursday, so `tomorrow` is week day '4' in the timetables below.
 */
const [today, tomorrow] = ['2026-03-18', '2026-03-19']
const morning = { startTime: '08:00', endTime: '10:00' }

const week = (hours: (weekDay: string) => WorkTimeRange[]) =>
  ['1', '2', '3', '4', '5', '6', '7'].map((weekDay) => ({ weekDay, workTimeList: hours(weekDay) }))

/**
 * Classes are cleared because a booked one could take slots away from the coach and blur the
 * expected lists.
 */
function club() {
  const client = signedIn()
  const { send, world } = client
  world.classes.length = 0
  // Fields in `more` replace the defaults, so a test names just what differs from a plain week of
  // mornings.
  const schedule = (more: object = {}) =>
    send('POST /coachSchedule/edit/batch', { staffIds: [String(coachId)], weekMaxClassCount: 40, workTimeType: 1, timeList: week(() => [morning]), ...more })
  const takeLeave = (leaveStartTime: string, leaveEndTime = leaveStartTime) =>
    send('POST /coachLeave/edit/add', { staffId: String(coachId), leaveStartTime, leaveEndTime, leaveReason: '培训', storeId: '101' })
  // Acts on the leave entered last; 1 cancels one that has not begun, 2 stops one that is running.
  const endLeave = (status: 1 | 2) =>
    send('POST /coachLeave/edit/cancelOrsuStop', { leaveNo: world.coachLeaves.at(-1)!.leaveNo, status })
  /** What the three places say of one day. */
  const seen = (day: string) => {
    const table = send<CoachCalendarRow[]>('GET /coachCalendar/search/list', { staffIds: [coachId], startDate: day, endDate: day })
    const times = { courseId: 3001, coachId, scheduleStartTime: `${day} 00:00:00`, scheduleEndTime: `${day} 23:59:59` }
    const slots = send<TimeSlot[]>('POST /ptBusinessSchedule/search/courseScheduleWorkTimeGenerateTime', times)
    // The status belongs to the present moment of the clock, not to `day`, unlike the hours and
    // slots.
    const { records } = send<PageResult<Coach>>('GET /coach/search/page', { page: 0, coachId, client: 2 })
    return { status: records[0].status, hours: table[0].dailyScheduleList![0].workTimeList, slots: slots.map(({ time }) => time) }
  }
  return { ...client, schedule, takeLeave, endLeave, seen }
}

/**
 * Slots start on the half hour and the last one leaves an hour before 10:00, hence 09:00 and not
 * 09:30.
 */
const open = { hours: [morning], slots: ['08:00', '08:30', '09:00'] }
const closed = { hours: [], slots: [] }

test('the hours that are set are those that the week shows and a booking offers, in order of time', () => {
  const { schedule, seen, send } = club()
  const evening = { startTime: '22:30', endTime: '24:00' }
  // The evening is passed first on purpose, to show that the slots come out in order of time. It
  // ends at 24:00, so 23:00 is its last slot.
  schedule({ timeList: week(() => [evening, morning]) })
  expect(seen(tomorrow).slots).toEqual(['08:00', '08:30', '09:00', '22:30', '23:00'])
  // Hours on Thursday alone: the 19th is open and Friday the 20th is closed, while the coach's
  // status stays 2.
  schedule({ workTimeType: 2, timeList: week((weekDay) => (weekDay === '4' ? [morning] : [])) })
  expect(seen(tomorrow)).toEqual({ status: 2, ...open })
  expect(seen('2026-03-20')).toEqual({ status: 2, ...closed })
  // A week without any hours is accepted, and moves the coach to status 1.
  schedule({ workTimeType: 2, timeList: week(() => []) })
  const { records } = send<PageResult<Coach>>('GET /coachSchedule/search/page', { page: 0, status: 1, storeId: 101, client: 2 })
  expect(records.map(({ staffId }) => staffId)).toEqual([coachId])
})

// Each case spoils one field of an otherwise valid request. The last column is a part of the
// message, as `toThrow` looks for the text within it.
test.each([
  ['overlapping ranges', { timeList: week(() => [morning, { startTime: '09:30', endTime: '11:00' }]) }, '工作时间段不能重叠'],
  ['an end before its start', { timeList: week(() => [{ startTime: '10:00', endTime: '09:00' }]) }, '工作时间段不正确'],
  ['six days', { timeList: week(() => [morning]).slice(1) }, '周一到周日'],
  ['no classes at all', { weekMaxClassCount: 0 }, '每周上课上限'],
  ['somebody who is no coach', { staffIds: ['1004'] }, '教练不存在'],
])('hours with %s are refused', (_, more, reason) => {
  expect(() => club().schedule(more)).toThrow(reason)
})

describe('a leave', () => {
  test('closes its days, and withdrawn it opens them again', () => {
    const { schedule, takeLeave, endLeave, seen } = club()
    schedule()
    takeLeave(tomorrow)
    expect(seen(tomorrow)).toEqual({ status: 2, ...closed })
    expect(seen('2026-03-20')).toEqual({ status: 2, ...open })
    // The 19th lies within the 18th to the 25th, so the leaves overlap.
    expect(() => takeLeave(today, '2026-03-25')).toThrow('已有请假')
    // Stopping is for running leaves, and this one has not begun; the failed try must leave it
    // open for the cancelling that follows.
    expect(() => endLeave(2)).toThrow('请假中')
    endLeave(1)
    expect(seen(tomorrow)).toEqual({ status: 2, ...open })
  })

  test('runs from its first day on, and ended early gives the rest back', () => {
    const { schedule, takeLeave, endLeave, seen, world, send } = club()
    schedule()
    takeLeave(today, '2026-03-25')
    expect(seen(tomorrow)).toEqual({ status: 3, ...closed })
    // The second day of the leave, before the morning begins, so that its slots are still ahead
    // once the leave is stopped.
    world.clock.set(`${tomorrow} 07:00:00`)
    endLeave(2)
    expect(seen(tomorrow)).toEqual({ status: 2, ...open })
    const ended = send<PageResult<CoachLeave>>('GET /coachLeave/search/page', { page: 0, status: 3, coachId })
    // From the 18th to the 25th are 8 days, and to the 19th 2: the day of the stop counts as leave
    // although its hours are open again.
    expect(ended.records).toMatchObject([{ name: '罗一舟', leaveDays: 8, actualEndTime: tomorrow, realLeaveDays: 2 }])
  })

  test('is over after its last day', () => {
    const { takeLeave, seen, world } = club()
    takeLeave(today)
    // No request ends the leave here; passing its last day has to be enough.
    world.clock.set(`${tomorrow} 07:00:00`)
    expect(seen(tomorrow).status).toBe(2)
  })
})
