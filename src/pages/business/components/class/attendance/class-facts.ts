import type { CourseSchedule } from '@/api/business'
import type { CardField } from '@/components/common/card-lines'
import { getTeachingMethodName } from '@/utils/business-labels'
import { formatClassSpan } from '../class-times'

/** Which class a popup is about. */
export const classFacts: CardField<CourseSchedule>[] = [
  { label: '私教课课程名称', key: 'courseName' },
  { label: '上课教练', key: 'coachName' },
  { label: '授课方式', formatter: ({ data }) => getTeachingMethodName(data.teachingMethod || 1) },
  { label: '预约上课时间', formatter: ({ data }) => formatClassSpan(data.scheduleStartTime, data.scheduleEndTime) },
]
export const startFact: CardField<CourseSchedule> = { label: '实际上课开始时间', key: 'coachStartTime' }
export const endFact: CardField<CourseSchedule> = { label: '实际上课完成时间', key: 'coachEndTime' }
