import type { CouponDeliverRecord, CouponTemplate, MemberCoupon } from '@/api/marketing/coupon'
import { formatDateOnly, formatDateTime } from '@/utils/date'
import { CouponCondition, CouponDeliverType, CouponKind, CouponScope, CouponValidity } from '@/utils/enumerations'
import { fenToYuan } from '@/utils/money'

export interface CouponLine {
  label: string
  value: string
  class?: string
}

const none = '--'

function conditionLine({ condition, conditionAmount }: Pick<CouponTemplate, 'condition' | 'conditionAmount'>) {
  const value = condition === CouponCondition.FROM_AMOUNT ? `消费满${fenToYuan(conditionAmount)}元可用` : CouponCondition.get(condition)
  return { label: '使用条件', value: value ?? none }
}

const scopeLine = ({ category }: Pick<CouponTemplate, 'category'>) => ({
  label: '使用范围',
  value: CouponScope.get(category) ?? none,
})

function validityLine({ validStartTime, validEndTime }: Pick<MemberCoupon, 'validStartTime' | 'validEndTime'>) {
  const [start, end] = [formatDateOnly(validStartTime), formatDateOnly(validEndTime)]
  return { label: '有效期', value: start || end ? `${start || none} ~ ${end || none}` : none }
}

function templateValidity(template: CouponTemplate) {
  const { validType, validStartTime, validEndTime, validDays } = template
  if (validType === CouponValidity.BETWEEN_DAYS) return validStartTime && validEndTime ? validityLine(template).value : none
  return validType === CouponValidity.AFTER_ISSUE && validDays ? `${validDays}天` : none
}

export const couponTemplateGrid = (template: CouponTemplate): CouponLine[] => [
  conditionLine(template),
  scopeLine(template),
  { label: '有效期', value: templateValidity(template) },
  { label: '创建时间', value: formatDateTime(template.createTime, none) },
]

export const couponRecordGrid = (record: CouponDeliverRecord): CouponLine[] => [
  conditionLine(record),
  scopeLine(record),
  validityLine(record),
  { label: '使用时间', value: formatDateTime(record.useTime, none) },
  { label: '潜在/会员姓名', value: record.userName || none },
  { label: '手机号', value: record.phone || none },
]

export const memberCouponGrid = (coupon: MemberCoupon): CouponLine[] => [
  conditionLine(coupon),
  coupon.couponType === CouponKind.FOR_ALL ? { label: '使用范围', value: '通用' } : scopeLine(coupon),
  validityLine(coupon),
  { label: '发放方式', value: CouponDeliverType.get(coupon.deliverType) ?? none },
]
