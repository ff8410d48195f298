import { businessApi, type HoldingOperation, type MemberCourse } from '@/api/business'
import { mergeBizExtra } from '@/utils/business-labels'
import { formatDateOnly } from '@/utils/date'
import { formatDateTimeOrDash, textOrDash } from '@/utils/display-text'
import { CourseBizType, RefundWay } from '@/utils/enumerations'
import type { Fact } from '@/utils/grid'
import { formatFenOrDash } from '@/utils/money'
import { openPage } from '@/utils/navigation'
import { recordsOf } from '@/utils/records-of'

/** Something that happened to a course. */
export interface HistoryEntry {
  title: string
  note?: string
  facts: Fact[]
  open?: () => void
}

export interface CourseHistory {
  (course: MemberCourse, cardId: string, isFromProfile: boolean): Promise<HistoryEntry[]>
}

const kindOf = (bizType?: number) => CourseBizType.get(Number(bizType)) ?? '-'
const operator = (name?: string) => `操作人：${textOrDash(name)}`

export const operations: CourseHistory = async ({ courseCardOperationRecords }) =>
  (courseCardOperationRecords ?? []).map((record: HoldingOperation & { operator?: string }) => ({
    title: textOrDash(record.operationTime),
    note: operator(record.operatorName || record.operator),
    facts: [
      { label: '操作类型', value: kindOf(record.operationType) },
      { label: '操作日志', value: textOrDash(record.operationLog), class: 'whole' },
      { label: '备注', value: textOrDash(record.remark), class: 'whole' },
    ],
  }))

export const businesses: CourseHistory = async (_, cardId, isFromProfile) => {
  const request = isFromProfile ? businessApi.getCommonCoachCardAllBizPage : businessApi.getAllBizPage
  const { data } = await request({ cardId, page: 1, size: 100, sort: 'fbc.create_time,desc' })
  return recordsOf(data).map(({ bizId, createUserName, bizType, businessTime, orderNo, contractNo }) => ({
    title: `业务编号：${textOrDash(bizId)}`,
    note: operator(createUserName),
    facts: [
      { label: '业务类型', value: kindOf(bizType) },
      { label: '业务时间', value: formatDateTimeOrDash(businessTime) },
      { label: '订单编号', value: textOrDash(orderNo) },
      { label: '合同编号', value: textOrDash(contractNo) },
    ],
  }))
}

export const classes: CourseHistory = async (_, cardId) => {
  const { data } = await businessApi.getScheduleClassComplete({ cardId })
  return recordsOf(data).map(({ classNo, coachName, scheduleStartTime }) => ({
    title: `上课编号：${classNo}`,
    note: '上课完成',
    facts: [
      { label: '上课教练', value: coachName },
      { label: '上课时间', value: scheduleStartTime },
      { label: '消课次数', value: '1' },
    ],
  }))
}

export const leaves: CourseHistory = async (_, cardId) => {
  const { data } = await businessApi.getCourseLeaveList({ cardId })
  return recordsOf(data).map(({ leaveStartTime, realLeaveEndTime, realLeaveDays, remark }) => ({
    title: `请假时间 ${formatDateOnly(leaveStartTime)}-${formatDateOnly(realLeaveEndTime)}`,
    facts: [
      { label: '请假天数', value: String(realLeaveDays ?? '') },
      { label: '请假备注', value: remark || '--', class: 'whole' },
    ],
  }))
}

/** Those of the member, this course's among them. */
export const refunds: CourseHistory = async ({ userId }) => {
  if (!userId) return []
  const { data } = await businessApi.getCancelBizPage({ userId, page: 1, size: 2000 })
  return recordsOf(data).map(mergeBizExtra).map((record) => ({
    title: `业务编号：${textOrDash(record.bizId)}`,
    note: operator(record.createUserName),
    facts: [
      { label: '私教会员姓名', value: textOrDash(record.userName) },
      { label: '会员手机号', value: textOrDash(record.phone) },
      { label: '退款方式', value: RefundWay.get(record.refundWay) ?? '-' },
      { label: '退课金额(¥)', value: formatFenOrDash(record.refundAmount) },
      { label: '退课服务费(¥)', value: formatFenOrDash(record.serviceAmount) },
      { label: '退课时间', value: formatDateTimeOrDash(record.refundTime) },
      { label: '退课原因', value: textOrDash(record.refundReason), class: 'whole' },
    ],
    open: record.bizId ? () => openPage('pages/business/sign-contract-detail', { type: 2, id: record.bizId }) : undefined,
  }))
}
