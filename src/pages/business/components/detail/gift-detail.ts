import { businessApi, type CourseSchedule, type ScheduleClassUser } from '@/api/business'
import type { GiftRecord } from '@/api/member'
import type { TableColumn } from '@/components/common/DataTable.vue'
import { getTeachingMethodName } from '@/utils/business-labels'
import { formatDateTimeOrDash, isPresent, parseOptionalNumber, textOrDash } from '@/utils/display-text'
import { BookingTerminal, CardKind, ClassStatus, MemberTypeCode } from '@/utils/enumerations'
import { recordsOf } from '@/utils/records-of'
import { activationOf, giftCourses, giftKind, giftName, isCourseGift } from '../gift-list'
import { line, namesLine, type DetailLine } from './detail-card'

const memberTypesOf = ({ userType = '' }: GiftRecord) =>
  String(userType)
    .split(',')
    .map((code) => code.trim())
    .filter(Boolean)
    .map((code) => MemberTypeCode.get(Number(code)) ?? code)
    .join('、') || '-'

const amount = (value: unknown, unit: string) => {
  const count = parseOptionalNumber(value)
  return count === undefined ? '-' : `${count}${unit}`
}

/** The terms of a gift. */
export function giftLines(gift: GiftRecord): DetailLine[] {
  const isCourse = isCourseGift(gift)
  const isPeriod = !isCourse && gift.cardKind === CardKind.PERIOD
  const validDays = parseOptionalNumber(isPeriod ? gift.totalCount : gift.validDays)
  return [
    line('赠送操作人', textOrDash(gift.createUserName)),
    line('赠送时间', formatDateTimeOrDash(gift.createTime)),
    line('赠送类型', giftKind(gift)),
    line('赠送操作门店', textOrDash(gift.storeName)),
    ...(isCourse
      ? [namesLine('私教课名称', giftCourses(gift)), line('私教产品名称', textOrDash(gift.spuName))]
      : [line('会员卡名称', giftName(gift))]),
    line('生效方式', activationOf(gift) ?? '-'),
    line(isCourse ? '体验节数' : '体验次数', isPeriod ? '-' : amount(gift.totalCount, isCourse ? '节' : '次')),
    line('有效期', validDays === 0 ? '不限' : amount(validDays, '天')),
    line('会员类型', memberTypesOf(gift)),
    line('赠送原因', textOrDash(gift.donateReason)),
  ]
}

export interface Visit {
  name: string
  time: string
}

export const visitColumns: TableColumn<Visit>[] = [
  { key: 'name', title: '会员姓名', text: ({ name }) => name },
  { key: 'time', title: '体验时间', text: ({ time }) => time },
]

/** A class as one of its members took it. */
export type Lesson = CourseSchedule & { place: Partial<ScheduleClassUser> }

const confirmations: Record<number, string | undefined> = { 1: '会员手动确认', 2: '扫码确认', 3: '人脸识别确认' }

function deducted({ deductCount }: Partial<ScheduleClassUser>) {
  if (!isPresent(deductCount)) return '1节'
  return String(deductCount).includes('节') ? String(deductCount) : `${deductCount}节`
}

export const lessonColumns: TableColumn<Lesson>[] = [
  { key: 'classNo', title: '上课编号', width: 260, fixed: 'left', text: ({ classNo }) => textOrDash(classNo) },
  { key: 'member', title: '会员姓名', width: 160, text: ({ place }) => textOrDash(place.userName) },
  { key: 'phone', title: '会员手机号', width: 220, text: ({ place }) => textOrDash(place.phone) },
  { key: 'course', title: '课程名称', width: 220, text: ({ courseName }) => textOrDash(courseName) },
  { key: 'coach', title: '上课教练', width: 150, text: ({ coachName }) => textOrDash(coachName) },
  { key: 'method', title: '授课方式', width: 150, text: ({ teachingMethod }) => getTeachingMethodName(Number(teachingMethod)) || '-' },
  { key: 'time', title: '上课时间', width: 260, text: ({ scheduleStartTime }) => formatDateTimeOrDash(scheduleStartTime) },
  { key: 'start', title: '上课开始时间', width: 260, text: ({ coachStartTime }) => formatDateTimeOrDash(coachStartTime) },
  { key: 'end', title: '上课完成时间', width: 260, text: ({ place, userEndTime }) => formatDateTimeOrDash(place.endTime || userEndTime) },
  { key: 'terminal', title: '确认终端', width: 150, text: ({ place }) => BookingTerminal.get(place.endTerminal) ?? '-' },
  { key: 'confirmation', title: '会员确认方式', width: 200, text: ({ place }) => confirmations[place.endMethod ?? 0] ?? '-' },
  { key: 'deducted', title: '扣除节数', width: 140, text: ({ place }) => deducted(place) },
  { key: 'open', title: '操作', width: 120, fixed: 'right' },
]

const all = { page: 1, size: 5000 }

/** When a trial card was used. */
export async function giftVisits({ userId, cardId }: GiftRecord): Promise<Visit[]> {
  const { data } = await businessApi.getCardExperiencePage({ ...all, userId, cardId })
  return recordsOf(data).map(({ userName, name, experienceTime }) => ({
    name: textOrDash(userName || name),
    time: formatDateTimeOrDash(experienceTime),
  }))
}

/** The classes that a trial course was used for, one row a member. */
export async function giftLessons({ cardId }: GiftRecord): Promise<Lesson[]> {
  if (!cardId) return []
  const { data } = await businessApi.getCourseSchedulePage({ ...all, cardId: String(cardId), status: ClassStatus.DONE })
  return recordsOf(data).flatMap((lesson) => {
    const { scheduleClassUserList, scheduleClassUserResDTO = {} } = lesson
    const places = scheduleClassUserList?.length ? scheduleClassUserList : [scheduleClassUserResDTO]
    return places.map((place) => ({ ...lesson, place }))
  })
}
