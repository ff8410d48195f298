import type { Coach, CoachLeave } from '@/api/business'
import { ConfigValueUtil } from '@/utils/config-value'
import { textOrDashes } from '@/utils/display-text'
import { CoachWorkStatus, LeaveStatus } from '@/utils/enumerations'
import type { GridCell } from '@/utils/grid'
import { statusLook } from '@/utils/tones'

function certificateCount(jobCertification?: string) {
  const certificates = ConfigValueUtil.safeParse(jobCertification)
  return Array.isArray(certificates) ? String(certificates.length) : '--'
}

/** What a list of coaches tells of each: their practice, or for how long they are away. */
export function coachFacts(coach: Coach): GridCell[] {
  if (coach.status === CoachWorkStatus.ON_LEAVE)
    return [
      { label: '请假时长', value: String(coach.leaveDays ?? '') },
      { label: '开始时间', value: coach.leaveStartTime ?? '' },
      { label: '结束时间', value: coach.leaveEndTime ?? '' },
    ]
  return [
    { label: '从业年限', value: `${textOrDashes(coach.experienceYear)}年` },
    { label: '累计上课', value: `${textOrDashes(coach.classCount)}节` },
    { label: '资质&荣誉数量', value: certificateCount(coach.jobCertification) },
    { label: '最新BMI', value: textOrDashes(coach.bmi) },
  ]
}

export function leaveFacts(leave: CoachLeave): GridCell[] {
  const isEnded = leave.status === LeaveStatus.ENDED
  return [
    { label: '请假事由', value: leave.leaveReason, class: 'whole' },
    { label: '请假开始', value: leave.leaveStartTime },
    { label: '请假结束', value: (isEnded && leave.actualEndTime) || leave.leaveEndTime },
    { label: '请假天数', value: String(leave.leaveDays ?? '') },
    ...(leave.status === LeaveStatus.CANCELLED ? [{ label: '取消时间', value: leave.updateTime, class: 'wide' }] : []),
  ]
}

/** Who has no known status is still to be scheduled. */
export const workStatusLook = (status?: number) =>
  statusLook(CoachWorkStatus, CoachWorkStatus.has(status) ? status : CoachWorkStatus.TO_BE_SCHEDULED)
