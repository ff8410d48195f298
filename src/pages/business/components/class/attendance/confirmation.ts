import type { ClassConfirmation, CourseSchedule } from '@/api/business'
import { formatDate } from '@/utils/date'
import type { ApiResponse } from '@/utils/request'

/** Why a member's confirmation didn't count. */
export interface ConfirmFailure {
  code: number
  msg: string
}

type Answer = Partial<ApiResponse<ClassConfirmation>>

/** The back end may say why in the data of its answer. */
export function readFailure(failure: unknown): ConfirmFailure {
  const { code = -1, msg, data } = (failure ?? {}) as Answer
  const told = data && typeof data === 'object' && Object.keys(data).length ? data : undefined
  if (told) return { code: told.code ?? code, msg: told.msg ?? '' }
  if (failure instanceof Error) return { code: -1, msg: failure.message }
  return { code, msg: msg || (code === 0 ? '确认失败' : '请求失败') }
}

/** What the member has confirmed, to read it out to them. */
export function confirmedFacts(lesson: CourseSchedule, way: string, now: number) {
  const time = (value?: string) => formatDate(value, 'YYYY.M.D H:mm')
  const { scheduleStartTime: start, scheduleEndTime: end } = lesson
  return [
    ['会员姓名', lesson.scheduleClassUserResDTO?.userName],
    ['预约上课时间', start && end && `${time(start)}-${formatDate(end, 'H:mm')}`],
    ['实际上课开始时间', time(lesson.coachStartTime)],
    ['实际上课完成时间', time(lesson.coachEndTime)],
    ['会员确认方式', way],
    ['会员确认时间', formatDate(now, 'YYYY.M.D HH:mm:ss')],
  ].map(([label, value]) => ({ label: `${label}:`, value: value ?? '' }))
}
