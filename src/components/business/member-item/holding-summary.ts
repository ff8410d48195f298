import type { MemberCard, MemberCourse } from '@/api/business'
import { CardKind, CourseBillingMode, MemberCardStatus, MemberCourseStatus } from '@/utils/enumerations'
import { dateFormats, formatDate } from '@/utils/date'
import { isPresent } from '@/utils/display-text'
import type { MemberItemRow } from '@/utils/member-rows'
import { getCardStatusCode, getHoldingStatusCode, givenUp } from '@/utils/holding-status'

export interface HoldingFact {
  label: string
  value: string
  /** Drawn in red. */
  danger?: boolean
}

/** What a member's row says of one held card or course. */
export interface HoldingSummary {
  name: string
  image?: string
  isCounted: boolean
  statusText: string
  statusColor?: string
  store: HoldingFact
  left: HoldingFact
  expiry: HoldingFact
}

const { NOT_ACTIVATED, ACTIVE, NEARLY_EXPIRED, NEARLY_USED_UP, EXPIRED, USED_UP } = MemberCardStatus
const over = [NEARLY_EXPIRED, EXPIRED]
const usedUp = [NEARLY_USED_UP, USED_UP]

function statusColor(code: number) {
  if (code === ACTIVE) return '#019B39'
  return [...over, ...usedUp, ...givenUp].includes(code) ? '#ff2e1f' : undefined
}

const shownTime = (time?: string) => formatDate(time, dateFormats.DATETIME)

export function cardSummary(card: MemberCard): HoldingSummary {
  const code = getCardStatusCode(card)
  const isCounted = card.cardKind === CardKind.COUNT
  const left = isCounted ? card.availableCount : (card.availableDays ?? card.availableCount)
  const isForAllStores = !isPresent(card.useStoreId)
  const expiry = card.status === NOT_ACTIVATED ? '--' : shownTime(card.expireTime) || (isCounted ? '不限' : '')
  return {
    name: card.spuName || '--',
    image: card.imagePath,
    isCounted,
    statusText: MemberCardStatus.get(code) ?? '--',
    statusColor: statusColor(code),
    store: { label: '用卡门店', value: isForAllStores ? '全部门店' : card.useStoreName || '--', danger: isForAllStores },
    left: {
      label: isCounted ? '剩余次数' : '剩余天数',
      value: !isPresent(left) ? '' : `${left}${isCounted ? '次' : '天'}`,
      danger: [...over, ...usedUp].includes(code),
    },
    expiry: { label: '到期时间', value: expiry, danger: over.includes(code) },
  }
}

export function courseSummary(course: MemberCourse, storeName?: string): HoldingSummary {
  const code = getHoldingStatusCode(course, true)
  const isByLesson = Number(course.cardTag) === CourseBillingMode.LESSON
  const expiry = course.status === NOT_ACTIVATED ? '未激活' : shownTime(course.expireTime) || (isByLesson ? '不限' : '')
  return {
    name: course.spuName || '--',
    image: course.imagePath,
    isCounted: isByLesson,
    statusText: MemberCourseStatus.get(code) ?? '--',
    statusColor: statusColor(code),
    store: { label: '归属门店', value: storeName || course.performanceStoreName || '--' },
    left: { label: '上课进度', value: course.progress ? `${course.progress}节` : '' },
    expiry: { label: '到期时间', value: expiry, danger: over.includes(code) },
  }
}

/** Newest first. Only the lists of card members and course members show what a member holds. */
export function holdingSummaries(row: MemberItemRow, listType: string): HoldingSummary[] {
  const cards = row.cards ?? []
  if (listType === 'card') return (cards as MemberCard[]).map(cardSummary)
  if (listType === 'course') return (cards as MemberCourse[]).map((course) => courseSummary(course, row.storeName))
  return []
}
