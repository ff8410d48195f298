import type { MemberCourse } from '@/api/business'
import { getBillingModeName, getCourseTypeName } from '@/utils/business-labels'
import { dayjs } from '@/utils/date'
import {
  CardKind,
  CourseBillingMode,
  CourseType,
  MemberCourseStatus,
  OrderType,
  SaleStoreType,
} from '@/utils/enumerations'
import { getHoldingStatusCode } from '@/utils/holding-status'
import { isSameId } from '@/utils/same-id'
import { allowedOrders, heldTime, statusColors, type HeldFact, type HeldRow, type HeldScope } from './held-row'

const { NOT_ACTIVATED, ACTIVE, NEARLY_USED_UP, EXPIRED, USED_UP } = MemberCourseStatus
/** Not activated, as a tab. */
const waitingTab = 1

/** The tabs over the courses; the key is the status that the back end is asked for. */
export const courseTabs = [
  { key: 0, title: '全部' },
  { key: waitingTab, title: '未激活' },
  { key: 2, title: '生效中' },
  { key: 3, title: '即将用完' },
  { key: 4, title: '已用完' },
  { key: 5, title: '已到期' },
  { key: 7, title: '退课' },
]

/** A store sees the courses that are sold there. */
export const isSoldHere = ({ saleStoreType, saleStoreIds }: MemberCourse, { isStoreSystem, storeId }: HeldScope) =>
  !isStoreSystem || saleStoreType === SaleStoreType.ALL || (saleStoreIds ?? []).some((id) => isSameId(id, storeId))

export interface CourseScope extends Pick<HeldScope, 'isStoreSystem'> {
  tab: number
  /** A member on leave changes nothing. */
  isOnLeave: boolean
  /** Days before its end from which a course ends soon; unknown without a setting of the brand. */
  nearlyExpiringDays?: number
}

function endsSoon({ status, expireTime }: MemberCourse, days?: number) {
  if (status !== ACTIVE || !expireTime || !days) return false
  const daysLeft = Math.ceil(dayjs(expireTime).diff(dayjs(), 'day', true))
  return daysLeft >= 0 && daysLeft <= days
}

function endTime({ status, expireTime, totalDays, cardKind }: MemberCourse & { cardKind?: number }) {
  if (status === NOT_ACTIVATED) return '未激活'
  const isUnlimited = totalDays === 0 || (cardKind === CardKind.COUNT && (totalDays ?? null) === null)
  return heldTime(expireTime) || (isUnlimited ? '不限' : '')
}

const orders = {
  [OrderType.RENEW_PT_COURSE]: '续课',
  [OrderType.UPGRADE_PT_COURSE]: '升级',
  [OrderType.TRANSFER_PT_COURSE]: '转让',
  [OrderType.TRANSFER_STORE]: '转店',
  [OrderType.CANCEL_PT_COURSE]: '退课',
}

function actionsOf(course: MemberCourse, code: number, scope: CourseScope) {
  if (scope.isOnLeave || !scope.isStoreSystem) return []
  const canExtend = [ACTIVE, NEARLY_USED_UP, EXPIRED].includes(code) && course.cardTag === CourseBillingMode.LESSON && course.expireTime
  return [...(canExtend ? [{ key: 'modify-expire-time', name: '修改有效期' }] : []), ...allowedOrders(orders, code)]
}

export function courseRow(held: MemberCourse, scope: CourseScope): HeldRow {
  const course = { ...held, cardTag: Number(held.cardTag) }
  const code = getHoldingStatusCode(course, true)
  const isTrial = course.cardType === CourseType.TRIAL
  const end: HeldFact = { label: '有效期至', value: endTime(course) }
  if (code === EXPIRED) end.tone = 'care'
  else if (endsSoon(course, scope.nearlyExpiringDays)) end.tone = 'soon'
  const start = course.status === NOT_ACTIVATED ? '未激活' : heldTime(course.activeTime) || '--'
  return {
    id: course.id,
    status: { text: MemberCourseStatus.get(code) ?? '未知', colors: statusColors(code) },
    image: course.imagePath,
    isCounted: course.cardTag === CourseBillingMode.LESSON,
    isEnded: course.status === MemberCourseStatus.FINISHED,
    title: course.spuName || course.courseName || '--',
    trialTag: isTrial ? '/static/icon/experience-course-tag.webp' : undefined,
    kinds: [
      { label: '课程属性', value: getCourseTypeName(course.cardType) },
      { label: '课种类型', value: isTrial ? '按节' : getBillingModeName(course.cardTag) },
    ],
    unit: '节',
    total: { count: (course.buyCount ?? 0) + (course.donateCount ?? 0), tone: 'good' },
    left:
      scope.tab === waitingTab
        ? undefined
        : { count: course.availableCount ?? 0, tone: [NEARLY_USED_UP, USED_UP].includes(code) ? 'care' : 'good' },
    facts: [{ label: '生效开始时间', value: start }, end],
    canOpen: !isTrial,
    actions: isTrial ? [] : actionsOf(course, code, scope),
  }
}
