import { LeaveEndWay, LeaveStatus } from '../../../src/utils/enumerations/member'
import { addDays, daysBetween } from '../clock'
import { freeze, FreezeSource, isFrozen, isLeft, postpone, release, type Held, type HoldingRecords } from '../business/holdings'
import type { Leave, MemberRecords } from './records'

type LeaveRecords = HoldingRecords & Pick<MemberRecords, 'leaves' | 'leaveDelays'>

const holdingsOf = ({ cards, courses }: HoldingRecords, userId: number): Held[] =>
  [...cards, ...courses].filter((held) => held.userId === userId)

export const isOnLeave = (held: Pick<Held, 'freezeStatus' | 'freezeSource'>) => isFrozen(held) && held.freezeSource === FreezeSource.LEAVE

/** Requested or running. */
export const isOpenLeave = ({ status }: Leave) => status === LeaveStatus.REQUESTED || status === LeaveStatus.RUNNING

/** The holdings that a leave of this member would pause. */
export const pausable = (records: HoldingRecords, userId: number) =>
  holdingsOf(records, userId).filter((held) => isLeft(held) && !isFrozen(held))

function beginLeave(records: HoldingRecords, leave: Leave) {
  leave.status = LeaveStatus.RUNNING
  for (const held of pausable(records, leave.userId))
    if (!held.expireTime || held.expireTime >= leave.leaveStartTime) freeze(held, FreezeSource.LEAVE)
}

/** Everything runs on, and ends as many days later as the member was away. */
export function endLeave(
  records: LeaveRecords,
  leave: Leave,
  end: Pick<Leave, 'endWay' | 'endTime' | 'endOperatorId' | 'endOperatoreName'>,
) {
  const now = end.endTime!
  const realLeaveDays = end.endWay === LeaveEndWay.EXPIRED ? leave.leaveDays : daysBetween(leave.leaveStartTime, now)
  Object.assign(leave, end, { status: LeaveStatus.ENDED, realLeaveDays })
  for (const held of holdingsOf(records, leave.userId).filter(isOnLeave)) {
    const originalExpireTime = held.expireTime
    release(held)
    postpone(held, realLeaveDays, now)
    if (!originalExpireTime) continue
    records.leaveDelays.push({
      id: records.leaveDelays.length + 1,
      leaveId: leave.id,
      cardId: held.cardId,
      spuName: held.spuName,
      originalExpireTime,
      newExpireTime: held.expireTime!,
    })
  }
}

/** Leaves begin on their first day and end after their last one. */
export function passLeaveDays(records: LeaveRecords, today: string) {
  for (const leave of records.leaves) {
    if (leave.status === LeaveStatus.REQUESTED && leave.leaveStartTime <= today) beginLeave(records, leave)
    if (leave.status === LeaveStatus.RUNNING && leave.leaveEndTime < today)
      endLeave(records, leave, { endWay: LeaveEndWay.EXPIRED, endTime: `${addDays(leave.leaveEndTime, 1)} 00:00:00` })
  }
}
