import type { LeaveDelayRecord, MemberLeave } from '@/api/member'
import type { CardField } from '@/components/common/card-lines'
import { formatDateOnly } from '@/utils/date'
import { formatDateTimeOrDash, trimOrDash } from '@/utils/display-text'
import { LeaveEndWay, LeaveStatus } from '@/utils/enumerations'

const inStore = 1

const days = (count?: number) => (count === undefined ? '-' : `${count}天`)
const line = (label: string, read: (leave: MemberLeave) => string): CardField<MemberLeave> => ({
  label,
  formatter: ({ data }) => read(data),
})
const isKept = (_: unknown, { status }: MemberLeave) => status !== LeaveStatus.CANCELLED

export const leaveLines = [
  line('请假开始时间', ({ leaveStartTime }) => formatDateOnly(leaveStartTime)),
  line('请假结束时间', ({ leaveEndTime }) => formatDateOnly(leaveEndTime)),
  line('计划请假天数', ({ leaveDays }) => days(leaveDays)),
  line('请假方式', ({ applyWay }) => (applyWay === undefined ? '-' : applyWay === inStore ? '门店端请假' : '会员端请假')),
  line('请假操作人', ({ applyOperatoreName }) => trimOrDash(applyOperatoreName)),
  line('请假操作时间', ({ applyTime }) => formatDateTimeOrDash(applyTime)),
  line('请假状态', ({ status }) => LeaveStatus.get(status) ?? '-'),
  line('备注', ({ remark }) => trimOrDash(remark)),
  { ...line('取消人', ({ cancelOperatoreName }) => trimOrDash(cancelOperatoreName)), hidden: isKept },
  { ...line('取消时间', ({ cancelTime }) => formatDateTimeOrDash(cancelTime)), hidden: isKept },
]

export const endLines = [
  line('销假方式', ({ endWay }) => (endWay === undefined ? '-' : (LeaveEndWay.get(endWay) ?? '未知'))),
  line('实际请假天数', ({ realLeaveDays }) => days(realLeaveDays)),
  line('销假操作人', ({ endOperatoreName }) => trimOrDash(endOperatoreName)),
  line('销假操作时间', ({ endTime }) => formatDateTimeOrDash(endTime)),
]

export const changeLines: CardField<LeaveDelayRecord>[] = [
  { label: '原到期时间', formatter: ({ data }) => formatDateTimeOrDash(data.originalExpireTime) },
  { label: '销假后到期时间', formatter: ({ data }) => formatDateTimeOrDash(data.newExpireTime) },
]
