import type { ClassEvaluation } from '@/api/business'
import { dateFormats, formatDate, formatDateTime } from '@/utils/date'
import { EvaluationStatus } from '@/utils/enumerations'
import { createGridBuilder } from '@/utils/grid'
import { createMemberListAdapter } from '@/utils/member-rows'

export const reviewStatusName = (status: number) => EvaluationStatus.get(status) ?? '未知状态'
export const reviewStatusColor = (status: number) => (status === EvaluationStatus.ANSWERED ? '#019b39' : '#ff7700')

const reviewGrid = createGridBuilder<ClassEvaluation>([
  { label: '私教课名称', valueKey: 'courseName', class: 'wide' },
  { label: '教练名称', valueKey: 'coachName' },
  {
    label: '上课时间',
    valueKey: ({ scheduleStartTime, scheduleEndTime }) =>
      `${formatDateTime(scheduleStartTime)}-${formatDate(scheduleEndTime, dateFormats.TIME)}`,
  },
])

const { toRow } = createMemberListAdapter(reviewGrid, { maskPhone: true, avatarPhotoFallback: false })

/** The review as a list shows it; `status` there would be the member's. */
export const toReviewRow = (review: ClassEvaluation) => ({ row: { ...toRow(review), status: undefined }, review })
