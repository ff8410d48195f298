import type { BusinessRecord } from '@/api/business'
import type { DetailFact } from '@/components/common/fact-cards'
import { getBillingModeName, getBizProgressText, getTeachingMethodName } from '@/utils/business-labels'
import { formatDateOnly } from '@/utils/date'
import { isPresent, trimOrDash } from '@/utils/display-text'
import { ActivationType, CourseBillingMode, CourseBizType, RefundType } from '@/utils/enumerations'
import type { RecordSection } from './card-record'
import { line, namesLine, valueLeft, worthLine, yuan, type DetailCard } from './detail-card'
import { contractLines, orderFacts } from './record-links'

const lessons = (count?: number) => (isPresent(count) ? `${count}节` : '')
const money = (fen?: number) => (isPresent(fen) ? `${yuan(fen)}元` : '')
/** "未激活" and "不限" stand as they are. */
const day = (time?: string) => formatDateOnly(time, time)
const worth = (record: BusinessRecord, label = '剩余价值') => worthLine(label, money(valueLeft(record)))

const billingMode = ({ productCourseCardDetail }: BusinessRecord) => Number(productCourseCardDetail?.cardTag)
const coursesOf = ({ productCourseCardDetail }: BusinessRecord) => productCourseCardDetail?.sku?.courseList ?? []
const names = (record: BusinessRecord, label = '课程名称') =>
  namesLine(label, coursesOf(record).flatMap(({ name }) => name || []))

/** Only courses that are all taught in one way name it. */
function teaching(record: BusinessRecord) {
  const ways = coursesOf(record).map(({ teachingMethod }) => [teachingMethod ?? []].flat())
  const distinct = [...new Set(ways.flat())]
  return distinct.length > 1 ? '-' : distinct.length ? getTeachingMethodName(Number(distinct[0])) : ''
}

const head = (record: BusinessRecord) => [
  line('业务类型', CourseBizType.get(record.bizType)),
  line('业务状态', getBizProgressText(record.status, record.bizType)),
]

const productLines = (record: BusinessRecord, followers: Pick<BusinessRecord, 'staffName' | 'coachName'> = record) =>
  record.productCourseCardDetail
    ? [
        line('授课方式', teaching(record)),
        line('课种类型', getBillingModeName(billingMode(record))),
        line('会员跟进人', trimOrDash(followers.staffName)),
        line('私教跟进人', trimOrDash(followers.coachName)),
      ]
    : []

const activation = ({ activeType }: BusinessRecord) => line('生效方式', ActivationType.get(activeType))

function validity(record: BusinessRecord, start?: string, end?: string) {
  const isWaiting = record.activeType === ActivationType.FIRST_USE && !start
  const last = end || (billingMode(record) === CourseBillingMode.LESSON ? '不限' : '')
  return [
    line('生效开始时间', isWaiting ? '未激活' : day(start)),
    line('有效期至', isWaiting ? '未激活' : day(last)),
    line('签约门店', record.performanceStoreName),
  ]
}
const before = (record: BusinessRecord) => validity(record, record.beforeActiveTime, record.beforeExpireTime)
const after = (record: BusinessRecord) => validity(record, record.afterActiveTime, record.afterExpireTime)

const left = (record: BusinessRecord, prefix = '', given = '赠课数量') => [
  line(`${prefix}购买数量`, lessons(record.availableBuyCount)),
  line(`${prefix}${given}`, lessons(record.availableDonateCount)),
  line(`${prefix}剩余数量`, lessons(record.availableCount)),
  line(`${prefix}耗课进度`, record.progress),
]

const bought = (record: BusinessRecord): DetailCard[] => [
  {
    lines: [
      ...head(record),
      line('私教产品名称', record.spuName),
      names(record),
      line('会员跟进人', trimOrDash(record.staffName)),
      line('私教跟进人', trimOrDash(record.coachName)),
      line('授课方式', teaching(record)),
      line('课种类型', getBillingModeName(billingMode(record))),
      line('购买数量', lessons(record.buyCount)),
      line('赠课数量', lessons(record.donateCount)),
      line('总价值', money(record.orderAmount)),
      activation(record),
      ...after(record),
    ],
  },
]

const renewed = (record: BusinessRecord): DetailCard[] => [
  { lines: head(record) },
  {
    title: '原私教课信息',
    lines: [
      line('私教产品名称', record.spuName),
      names(record),
      ...productLines(record),
      ...left(record, '原'),
      worth(record),
      ...before(record),
    ],
  },
  {
    title: '续课信息',
    isNew: true,
    lines: [
      line('续课购买数量', lessons(record.buyCount)),
      line('续课赠课数量', lessons(record.donateCount)),
      line('续课后剩余数量', lessons(record.afterAvailableCount)),
      ...after(record),
    ],
  },
]

const upgraded = (record: BusinessRecord): DetailCard[] => [
  { lines: head(record) },
  {
    title: '原私教课信息',
    lines: [
      line('原私教产品名称', record.originSpuName),
      names(record, '原课程名称'),
      ...productLines(record),
      ...left(record),
      worth(record),
      ...before(record),
    ],
  },
  {
    title: '新私教课信息',
    isNew: true,
    lines: [
      line('新私教产品名称', record.spuName),
      names(record, '新课程名称'),
      ...productLines(record),
      line('购买数量', lessons(record.buyCount)),
      line('赠课数量', lessons(record.donateCount)),
      line('升级价差', money((record.orderAmount ?? 0) - (record.availableValue ?? 0))),
      activation(record),
      ...after(record),
    ],
  },
]

const transferred = (record: BusinessRecord): DetailCard[] => [
  { lines: head(record) },
  {
    title: '转让课程信息',
    lines: [
      line('私教产品名称', record.spuName),
      names(record),
      ...productLines(record, { staffName: record.newStaffName, coachName: record.newCoachName }),
      line('转让数量', lessons(record.transferCount)),
      worth(record),
      line('生效方式', '立即生效'),
      ...after(record),
    ],
  },
]

const cancelled = (record: BusinessRecord): DetailCard[] => [
  {
    lines: [
      ...head(record),
      line('私教产品名称', record.originSpuName || record.spuName),
      names(record),
      ...productLines(record),
      line('购买数量', lessons(record.buyCount)),
      line('赠课数量', lessons(record.donateCount)),
      line('剩余数量', lessons(record.availableCount)),
      line('耗课进度', record.progress),
      activation(record),
      ...before(record),
    ],
  },
  {
    title: '退课信息',
    isNew: true,
    lines: [
      line('退课节数', lessons(record.availableCount)),
      worth(record, '原课程剩余价值'),
      line('退课服务费', money(record.deditAmount)),
      line('退课金额', money(record.refundAmount)),
      line('退款方式', RefundType.get(record.refundType)),
      line('退课时间', day(record.finishTime)),
      line('退课原因', record.refundReason),
    ],
  },
]

const sum = (label: string, fen?: number, isTotal?: boolean): DetailFact => ({ label, value: money(fen), isTotal })

const price = (record: BusinessRecord) => [
  sum('原价', record.originPrice),
  sum('售价', record.salePrice),
  sum('人工调价', record.manualAmount),
  sum('代金券抵扣', record.couponAmount),
  sum('成交价', record.orderAmount),
]
const paid = ({ payAmount }: BusinessRecord) => sum('实际付款', payAmount, true)
const byDeposit = ({ depositAmount }: BusinessRecord) => sum('定金抵扣', depositAmount)

const amounts: Record<number, (record: BusinessRecord) => DetailFact[]> = {
  1: (record) => [...price(record), byDeposit(record), paid(record)],
  2: (record) => [...price(record), byDeposit(record), paid(record)],
  3: (record) => [...price(record), sum('原课程剩余价值', record.availableValue), byDeposit(record), paid(record)],
  4: (record) => [sum('转让费用', record.transferAmount), paid(record)],
  5: (record) => [sum('退款金额', record.refundAmount, true)],
}

const order = (title: string): RecordSection => ({
  key: 6,
  title,
  facts: (record) => [
    ...orderFacts({ ...record, orderStatus: record.orderStatus ?? record.status }),
    ...amounts[record.bizType](record),
    { label: '业绩归属人', value: record.performanceOwnerName },
    { label: '归属门店', value: record.performanceStoreName },
  ],
})
const contract = (title: string): RecordSection => ({
  key: 7,
  title,
  cards: (record) => [{ lines: contractLines(record, '点击下载') }],
})
const course = (cards: RecordSection['cards']): RecordSection => ({ key: 5, title: '私教课业务信息', cards })

const withOrderAndContract = [order('关联交易订单信息'), contract('关联合同信息')]
const sections: Record<number, RecordSection[] | undefined> = {
  1: [course(bought), ...withOrderAndContract],
  2: [course(renewed), ...withOrderAndContract],
  3: [course(upgraded), ...withOrderAndContract],
  4: [course(transferred), order('关联交易订单'), contract('关联合同')],
  5: [course(cancelled), order('关联交易订单')],
}

/** By CourseBizType. */
export const courseRecordSections = (bizType: number) =>
  sections[bizType] ?? [{ key: 1, title: '基础信息', cards: () => [] }]
