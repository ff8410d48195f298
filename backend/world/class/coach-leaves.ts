import type { CoachLeave } from '../../../src/api/business'
import { LeaveStatus } from '../../../src/utils/enumerations/member'
import { addDays, daysBetween, type Clock } from '../clock'

/** Both days counted. */
export const leaveDaysOf = (first: string, last: string) => daysBetween(first, last) + 1

/** Requested or running: the coach can't be booked on its days. */
export const isOpenLeave = ({ status }: CoachLeave) => status === LeaveStatus.REQUESTED || status === LeaveStatus.RUNNING

export const leaveNow = ({ coachLeaves }: { coachLeaves: CoachLeave[] }, staffId: number) =>
  coachLeaves.find((leave) => leave.staffId === staffId && leave.status === LeaveStatus.RUNNING)

/** 杜若 has one in each state but the running one, which is 唐棠's. */
export function makeCoachLeaves({ clock }: { clock: Clock }): CoachLeave[] {
  const today = clock.day()
  const leave = (staffId: number, status: number, start: number, days: number, leaveReason: string) => {
    const leaveStartTime = addDays(today, start)
    const asked = `${addDays(today, Math.min(start, 0) - 3)} 10:00:00`
    return { staffId, status, leaveStartTime, leaveEndTime: addDays(leaveStartTime, days - 1), leaveDays: days, leaveReason, createTime: asked, updateTime: asked }
  }
  const ended = { updateTime: `${addDays(today, -20)} 09:12:00`, actualEndTime: addDays(today, -20), realLeaveDays: 3 }
  return [
    leave(1019, LeaveStatus.REQUESTED, 12, 2, '参加普拉提师资培训'),
    leave(1017, LeaveStatus.RUNNING, -1, 5, '膝盖拉伤，医生建议休息'),
    { ...leave(1019, LeaveStatus.ENDED, -22, 5, '家中老人住院陪护'), ...ended },
    { ...leave(1019, LeaveStatus.CANCELLED, -9, 1, '回母校参加校友会'), updateTime: `${addDays(today, -10)} 18:40:00` },
    leave(1015, LeaveStatus.ENDED, -40, 3, '产后恢复课程进修'),
  ].map((record, index) => ({ leaveNo: `QJ${String(index + 1).padStart(4, '0')}`, ...record }))
}

/** Leaves begin on their first day and end after their last one. */
export function passCoachLeaves({ coachLeaves }: { coachLeaves: CoachLeave[] }, today: string) {
  for (const leave of coachLeaves) {
    if (leave.status === LeaveStatus.REQUESTED && leave.leaveStartTime <= today) leave.status = LeaveStatus.RUNNING
    if (leave.status === LeaveStatus.RUNNING && leave.leaveEndTime < today) leave.status = LeaveStatus.ENDED
  }
}
