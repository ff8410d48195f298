import { formatFenPlainOrDash, isPresent, textOrDash, trimOrDash } from './display-text'
import {
  BizProgressStatus,
  CardBizType,
  CourseBillingMode,
  CourseType,
  EvaluationType,
  RefundProgressStatus,
  TeachingMethod,
} from './enumerations'
import { lookupLabel } from './lookup'

type Code = number | string | null | undefined
export const getCourseTypeName = lookupLabel(CourseType)
export const getTeachingMethodName = lookupLabel(TeachingMethod)
export const getBillingModeName = lookupLabel(CourseBillingMode)

/** How far a business record is. */
export function getBizProgressText(bizStatus: Code, bizType: Code) {
  const statuses = bizType === CardBizType.CANCEL ? RefundProgressStatus : BizProgressStatus
  return statuses.get(bizStatus) ?? ''
}

export const getEvaluationTypeText = lookupLabel(EvaluationType)

export function getEvaluationTypeIcon(type: Code) {
  if (!type) return ''
  const number = type === EvaluationType.PRAISE ? 1 : type === EvaluationType.IMPROVABLE ? 3 : 2
  return `/static/icon/expression-icon${number}.png`
}

export const formatClassCount = (count: Code) => (count === null || count === undefined ? '-' : `${count}节`)

/** "1对2": a coach and how many members. */
export const teachingForm = (method: Code) => (getTeachingMethodName(method) ? `1对${method}` : '--')

/** Only a course with exactly one way of teaching shows it. */
export function formatTeachingMethods(methods: Code | Code[]) {
  const list = [methods].flat()
  return (list.length === 1 && isPresent(list[0]) && getTeachingMethodName(Number(list[0]))) || '-'
}

interface Billing {
  cardTag?: Code
  cardTagName?: string | null
}
export const formatBillingModeCode = ({ cardTag }: Billing) =>
  (isPresent(cardTag) && getBillingModeName(Number(cardTag))) || '-'
export const formatBillingMode = (record: Billing) => record.cardTagName || formatBillingModeCode(record)

export const formatCategoryName = ({ categoryName }: { categoryName?: string | null }) => textOrDash(categoryName)

interface DealRecord {
  bizType?: number
  payAmount?: number
  orderAmount?: number
}
/** An upgrade counts what was paid on top. */
export const formatBizDealAmount = ({ bizType, payAmount, orderAmount }: DealRecord) =>
  formatFenPlainOrDash(bizType === CardBizType.UPGRADE ? payAmount : orderAmount)

interface Followers {
  staffName?: string | null
  coachName?: string | null
}
interface NewFollowers {
  newStaffName?: string | null
  newCoachName?: string | null
}
export const formatFollowers = ({ staffName, coachName }: Followers) =>
  `${trimOrDash(staffName)}/${trimOrDash(coachName)}`

export const formatNewFollowers = ({ newStaffName, newCoachName }: NewFollowers) =>
  formatFollowers({ staffName: newStaffName, coachName: newCoachName })

/** Of a transferred holding the new followers, where it got some. */
export function formatBizFollowers(record: Followers & NewFollowers & { bizType?: number }) {
  if (record.bizType !== CardBizType.TRANSFER) return formatFollowers(record)
  return formatFollowers({
    staffName: record.newStaffName?.trim() || record.staffName,
    coachName: record.newCoachName?.trim() || record.coachName,
  })
}

interface ExtraRecord {
  bizType?: number
  transferBizExtra?: object | null
  cancelBizExtra?: object | null
}
/** Lays what only a transfer or a refund has over the record. */
export function mergeBizExtra<T extends ExtraRecord>(record: T): T {
  const extras = { [CardBizType.TRANSFER]: record.transferBizExtra, [CardBizType.CANCEL]: record.cancelBizExtra }
  const extra = extras[record.bizType ?? 0]
  return extra ? { ...record, ...extra } : record
}

/** One tag that holds all names, each once. */
export function joinTagNames(tags: { name?: string | null }[] | null | undefined) {
  const names = new Set((tags || []).flatMap(({ name }) => name || []))
  return names.size ? [{ name: [...names].join('、') }] : []
}
