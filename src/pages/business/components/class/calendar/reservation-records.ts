import type { CourseSchedule, ScheduleClassUser } from '@/api/business'
import { getTeachingMethodName } from '@/utils/business-labels'
import { formatDateTimeOrDash, textOrDash } from '@/utils/display-text'
import { ClassStatus, MemberTypeCode } from '@/utils/enumerations'
import { openPage } from '@/utils/navigation'

/** A booking in the table, with a line for each of its members: at least one, though it be empty. */
export interface ReservationRow {
  key: string
  lesson: CourseSchedule
  members: Partial<ScheduleClassUser>[]
}

interface Column {
  title: string
  /** In rpx. */
  width: number
  /** One text a member, or one for the class. */
  member?: (member: Partial<ScheduleClassUser>, lesson: CourseSchedule) => string
  lesson?: (lesson: CourseSchedule) => string
  open?: (lesson: CourseSchedule, member: Partial<ScheduleClassUser>) => unknown
}

const { DONE, CANCELLED } = ClassStatus

/** A cancelled row is about one member; the others about those who share the tab's status. */
export function toReservationRow(lesson: CourseSchedule, tab: number): ReservationRow {
  const { scheduleClassUserResDTO: only, scheduleClassUserList: all = [] } = lesson
  const members = tab === CANCELLED ? (only ? [only] : []) : all.filter(({ status }) => status === tab)
  return { key: `${lesson.classNo}-${members[0]?.id}`, lesson, members: members.length ? members : [{}] }
}

const openMember: Column['open'] = (_, { userId }) =>
  userId && openPage('pages/member/details', { id: userId, memberType: MemberTypeCode.PT_MEMBER })

const first: Column[] = [
  { title: '会员姓名', width: 180, member: ({ userName }) => textOrDash(userName), open: openMember },
  { title: '联系方式', width: 230, member: ({ phone }) => textOrDash(phone), open: openMember },
  { title: '课程名称', width: 260, lesson: ({ courseName }) => textOrDash(courseName) },
  { title: '上课教练', width: 150, lesson: ({ coachName }) => textOrDash(coachName) },
  { title: '授课方式', width: 140, lesson: ({ teachingMethod }) => textOrDash(getTeachingMethodName(teachingMethod)) },
  { title: '预约时间', width: 280, member: ({ reserveTime }) => formatDateTimeOrDash(reserveTime) },
  { title: '上课时间', width: 280, lesson: ({ scheduleStartTime }) => formatDateTimeOrDash(scheduleStartTime) },
]

const further: Record<number, Column[] | undefined> = {
  [DONE]: [
    { title: '上课完成时间', width: 280, member: ({ endTime }, { userEndTime }) => formatDateTimeOrDash(endTime || userEndTime) },
    {
      title: '上课编号',
      width: 270,
      lesson: ({ classNo }) => textOrDash(classNo),
      open: ({ classNo }) => classNo && openPage('pages/business/class-entry-exit-details', { classNo }),
    },
  ],
  [CANCELLED]: [
    { title: '取消人', width: 150, member: ({ cancelOperatorName }) => textOrDash(cancelOperatorName) },
    { title: '取消时间', width: 280, member: (member, { cancelTime }) => formatDateTimeOrDash(member.cancelTime || cancelTime) },
    { title: '取消原因', width: 300, member: ({ remark }, { cancelReason }) => textOrDash(remark || cancelReason) },
  ],
}

export const reservationColumns = (tab: number) => [...first, ...(further[tab] ?? [])]
