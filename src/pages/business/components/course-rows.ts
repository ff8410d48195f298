import type { BusinessRecord, MemberCourse } from '@/api/business'
import type { ListScope } from '@/components/business/use-record-list'
import {
  formatBillingMode,
  formatBillingModeCode,
  formatBizDealAmount,
  formatBizFollowers,
  formatCategoryName,
  formatFollowers,
  formatNewFollowers,
  getBizProgressText,
  mergeBizExtra,
} from '@/utils/business-labels'
import { addDaysFormatted, diffDays, formatDateOnly, type DateValue } from '@/utils/date'
import { formatDateTimeOrDash, formatFenPlainOrDash, trimOrDash } from '@/utils/display-text'
import {
  CourseBillingMode,
  CourseBizType,
  courseBizTypeLabels,
  MemberCourseStatus,
  SaleStoreType,
} from '@/utils/enumerations'
import type { Fact } from '@/utils/grid'
import {
  bizProgressColors,
  bizTypeColors,
  courseActionsByStatus,
  getHoldingStatusCode,
  highlightColor,
  holdingBadgeColors,
} from '@/utils/holding-status'
import { isSameId } from '@/utils/same-id'
import { withFirstSku } from '@/utils/sku'
import { presentTexts, type HoldingRow } from './holding-row'

const { NOT_ACTIVATED, ACTIVE, FINISHED, ON_LEAVE, NEARLY_USED_UP, EXPIRED, USED_UP, CANCELLED } = MemberCourseStatus
const { TRANSFER, CANCEL } = CourseBizType

/** The status tabs are numbered on their own: a tab's courses all have this display status. */
const statusOfTab: Record<number, number | undefined> = {
  ...{ 1: NOT_ACTIVATED, 2: ACTIVE, 3: NEARLY_USED_UP, 4: USED_UP },
  ...{ 5: EXPIRED, 6: ON_LEAVE, 7: CANCELLED },
}

const range = (from: DateValue, to: DateValue, between: string) => `${formatDateOnly(from)}${between}${formatDateOnly(to)}`

const usedOfAll = ({ usedCount, totalCount }: MemberCourse) => `${usedCount ?? ''}节/${totalCount ?? ''}节`

/** A course that is billed by the lesson may have no end. */
const validity = ({ activeTime, expireTime, cardTag }: MemberCourse) =>
  !expireTime && Number(cardTag) === CourseBillingMode.LESSON ? `${formatDateOnly(activeTime)}-不限` : range(activeTime, expireTime, '-')

interface StatusFacts {
  facts: Fact[]
  figure?: Fact
}

/** What matters of a course in its state. */
function statusFacts(course: MemberCourse, code: number): StatusFacts {
  const { buyTime = '', activeTime, expireTime, userleaveStartTimeTime, userleaveDays, refundTime, refundReason = '' } = course
  switch (code) {
    case NOT_ACTIVATED:
      return { facts: [{ label: '购课时间', value: buyTime }] }
    case ACTIVE:
    case NEARLY_USED_UP:
    case USED_UP: {
      const color = code === ACTIVE ? undefined : highlightColor
      return {
        facts: [{ label: '生效时间', value: validity(course) }],
        figure: { label: '耗课进度', value: usedOfAll(course), color },
      }
    }
    case EXPIRED:
      return {
        facts: [{ label: '到期时间', value: range(activeTime, expireTime, ' - ') }],
        figure: { label: '过期天数', value: `${diffDays(Date.now(), expireTime || Date.now())}天`, color: highlightColor },
      }
    case ON_LEAVE: {
      const lastDay = addDaysFormatted(userleaveStartTimeTime, Math.max(0, Number(userleaveDays ?? 0) - 1))
      return {
        facts: [{ label: '请假时间', value: range(userleaveStartTimeTime, lastDay, ' - ') }],
        figure: { label: '请假时长', value: `${userleaveDays ?? ''}` },
      }
    }
    case CANCELLED:
      return {
        facts: [
          { label: '退课时间', value: formatDateOnly(refundTime) },
          { label: '退课原因', value: refundReason },
        ],
      }
  }
  return { facts: [] }
}

/** Some records have the names as one text. */
const courseNames = ({ courseNames: names, courseName }: { courseNames?: string[] | string; courseName?: string }): Fact => ({
  label: '私教课程',
  value: courseName || '--',
  names: [names || []].flat(),
})

function isUsableIn(storeId: ListScope['storeId'], { saleStoreType, useStoreId }: MemberCourse) {
  return Number(saleStoreType) === SaleStoreType.ALL || isSameId(storeId, useStoreId)
}

export function heldCourseRow(item: MemberCourse, { tab, isBrandSystem, storeId }: ListScope): HoldingRow<MemberCourse> {
  const course = withFirstSku(item)
  const code = statusOfTab[tab] ?? getHoldingStatusCode(course)
  const { facts, figure } = statusFacts(course, code)
  const text = MemberCourseStatus.get(code)
  const canAct = !isBrandSystem && isUsableIn(storeId, course)
  return {
    key: item.cardId,
    record: item,
    person: { name: course.memberName || course.userName || '-', gender: course.gender, phone: course.memberPhone || course.phone },
    product: {
      name: course.spuName,
      image: course.imagePath,
      isCounted: Number(course.cardTag) === CourseBillingMode.LESSON,
      isEnded: course.status === FINISHED,
      tags: presentTexts([course.cardTagName]),
    },
    status: text ? { text, ...holdingBadgeColors[code] } : undefined,
    facts: [{ label: '跟进人', value: formatBizFollowers(course) }, ...facts, courseNames(course)],
    figure,
    actions: canAct ? courseActionsByStatus[code] : [],
  }
}

/** What a business of each kind tells, and its amount. */
function businessFacts(record: BusinessRecord, showNewFollowers: boolean): StatusFacts {
  const { bizType, businessTime, refundTime, refundAmount, transferCount, transferAmount } = record
  const isRefund = bizType === CANCEL
  const followers = showNewFollowers
    ? { label: '新跟进人', value: formatNewFollowers(record) }
    : { label: '跟进人', value: formatFollowers(record) }
  const transferred = transferCount ?? transferAmount
  const fee = record.payAmount || record.orderAmount || transferAmount
  const amounts: Record<number, Fact | undefined> = {
    [TRANSFER]: { label: '成交价(¥)', value: formatFenPlainOrDash(fee) },
    [CANCEL]: { label: '退款金额(¥)', value: formatFenPlainOrDash(refundAmount) },
  }
  return {
    facts: [
      { label: '私教产品分类', value: formatCategoryName(record) },
      { label: '课种类型', value: isRefund ? formatBillingModeCode(record) : formatBillingMode(record) },
      ...(bizType === TRANSFER ? [{ label: '转让数量', value: transferred === undefined ? '-' : `${transferred}节` }] : []),
      { label: '业务时间', value: formatDateTimeOrDash(isRefund ? refundTime : businessTime) },
      followers,
    ],
    figure: amounts[bizType] ?? { label: '成交价(¥)', value: formatBizDealAmount(record) },
  }
}

/** On the tab of transfers, who follows up the receiver. */
export function courseBusinessRow(item: BusinessRecord, { tab }: ListScope): HoldingRow<BusinessRecord> {
  const record = withFirstSku(mergeBizExtra(item))
  const { bizId, bizType, bizStatus, gender, newSpuName, newCourseName, spuName } = record
  const isTransfer = bizType === TRANSFER
  const { facts, figure } = businessFacts(record, tab === TRANSFER)
  return {
    key: bizId,
    record: item,
    person: {
      name: isTransfer ? trimOrDash(record.originUserName) : record.memberName || record.userName || '-',
      receiver: isTransfer ? trimOrDash(record.newUserName) : undefined,
      gender,
      phone: isTransfer ? record.originPhone : record.memberPhone || record.phone,
    },
    badge: bizTypeColors[bizType] && { text: courseBizTypeLabels[bizType] ?? '', ...bizTypeColors[bizType] },
    product: {
      name: spuName || newSpuName || newCourseName || '',
      image: record.imagePath,
      isCounted: Number(record.cardTag) === CourseBillingMode.LESSON,
      tags: presentTexts([record.cardTagName]),
    },
    status: { text: getBizProgressText(bizStatus, bizType), ...bizProgressColors(record) },
    facts: [...facts, courseNames(record)],
    figure,
  }
}
