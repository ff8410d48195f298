/*
 * Answers the requests about coaches' leaves: finding them, entering one, and cancelling or
 * stopping one. The leaves live in `world.coachLeaves`, and the handlers here change their status
 * in place instead of removing them. A new leave is entered as requested, and `world.passTime`
 * then brings it up to date with the clock. Days are compared as text, which works because year,
 * month and day stand in that order with fixed widths.
 */
import { LeaveStatus } from '../../src/utils/enumerations/member'
import { endpoint, type Requests } from '../endpoint'
import { id, maybe, paging, text, whole } from '../fields'
import { pageOf } from '../lists'
import { Refusal } from '../refusal'
import { isOpenLeave, leaveDaysOf } from '../world/class/coach-leaves'
import { coachesIn } from './coaches'

/** What can be done to a leave, and to which. */
const endings: Record<number, { from: number; to: number; refusal: string } | undefined> = {
  1: { from: LeaveStatus.REQUESTED, to: LeaveStatus.CANCELLED, refusal: '只有还没开始的请假可以取消' },
  2: { from: LeaveStatus.RUNNING, to: LeaveStatus.ENDED, refusal: '只有请假中的教练可以中止请假' },
}

export const leaveRequests = {
  'GET /coachLeave/search/page': endpoint(
    {
      ...paging,
      status: whole,
      leaveStartTime: maybe(text),
      leaveEndTime: maybe(text),
      storeId: maybe(id),
      coachId: maybe(id),
    },
    ({ page, size, sort, status, leaveStartTime = '', leaveEndTime = '9999', storeId, coachId }, { world }) => {
      // Serves as store filter and as source of the names: a leave passes if its coach is in this
      // map, so the `!` in `withCoach` holds.
      const coaches = new Map(coachesIn(world, storeId).map((coach) => [coach.staffId, coach]))
      // The last day counts in full: a leave that ends on 2026-03-19 is still found from
      // '2026-03-19 08:00:00' on, since it is compared as '2026-03-19 23:59:59'.
      const rows = world.coachLeaves.filter(
        (leave) =>
          leave.status === status &&
          coaches.has(leave.staffId) &&
          (!coachId || leave.staffId === coachId) &&
          leave.leaveStartTime <= leaveEndTime &&
          `${leave.leaveEndTime} 23:59:59` >= leaveStartTime,
      )
      const result = pageOf(rows, { page, size, sort })
      const withCoach = (leave: (typeof rows)[number]) => {
        const { name, phone, avatar, sex } = coaches.get(leave.staffId)!
        return { ...leave, name, phone, avatar, sex }
      }
      return { ...result, records: result.records.map(withCoach) }
    },
  ),

  'POST /coachLeave/edit/add': endpoint(
    { staffId: id, leaveStartTime: text, leaveEndTime: text, leaveReason: text, storeId: maybe(id) },
    ({ staffId, leaveStartTime, leaveEndTime, leaveReason }, { world }) => {
      if (leaveStartTime < world.clock.day() || leaveEndTime < leaveStartTime) throw new Refusal('请假日期不正确')
      if (!leaveReason.trim() || leaveReason.length > 200) throw new Refusal('请输入200字以内的请假事由')
      // Both ends are inclusive, so sharing a single day is enough: an open leave on the 19th
      // blocks a new one from the 18th to the 25th.
      const isDouble = world.coachLeaves.some(
        (leave) =>
          leave.staffId === staffId &&
          isOpenLeave(leave) &&
          leave.leaveStartTime <= leaveEndTime &&
          leave.leaveEndTime >= leaveStartTime,
      )
      if (isDouble) throw new Refusal('该教练在这段时间已有请假')
      const time = world.clock.time()
      // The number comes from the list's length, so leaves must stay in the list to keep it
      // unique: after four entries comes QJ0005.
      world.coachLeaves.push({
        leaveNo: `QJ${String(world.coachLeaves.length + 1).padStart(4, '0')}`,
        ...{ staffId, leaveStartTime, leaveEndTime, leaveReason },
        leaveDays: leaveDaysOf(leaveStartTime, leaveEndTime),
        status: LeaveStatus.REQUESTED,
        createTime: time,
        updateTime: time,
      })
      // One that starts today runs at once.
      world.passTime()
    },
  ),

  'POST /coachLeave/edit/cancelOrsuStop': endpoint({ leaveNo: text, status: whole }, ({ leaveNo, status }, { world }) => {
    // `status` is the number of an action here, a key of `endings`, and not the status of a leave.
    const ending = endings[status]
    const leave = world.coachLeaves.find((entry) => entry.leaveNo === leaveNo)
    // An unknown leave has no status and so fails the same test as one in the wrong state.
    if (!ending || leave?.status !== ending.from) throw new Refusal(ending?.refusal ?? '操作不正确')
    const today = world.clock.day()
    // Today still counts as a day of leave: begun on the 18th and stopped on the 19th makes 2 real
    // days, while `leaveDays` keeps the planned number.
    if (ending.to === LeaveStatus.ENDED)
      Object.assign(leave, { actualEndTime: today, realLeaveDays: leaveDaysOf(leave.leaveStartTime, today) })
    Object.assign(leave, { status: ending.to, updateTime: world.clock.time() })
  }),
} satisfies Requests
