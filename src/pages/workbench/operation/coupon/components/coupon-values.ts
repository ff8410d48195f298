import type { CouponForm } from '@/api/marketing/coupon'
import { calcDecimal } from '@/utils/decimal'
import { parseOptionalNumber } from '@/utils/display-text'
import { CouponCondition, CouponEnableStatus, CouponKind, CouponValidity } from '@/utils/enumerations'
import { dayRange } from '@/utils/list-query'
import { yuanToFen } from '@/utils/money'
import { toDayRange } from '../../components/day-range'

/** A template as it is filled in: amounts in yuan, the days of its validity in milliseconds. */
export interface CouponValues {
  name: string
  amount?: number
  condition: number
  conditionAmount?: number
  category?: number
  validType: number
  days: number[]
  validDays?: number
}

function toYuan(amount: number | undefined) {
  const fen = parseOptionalNumber(amount)
  return fen === undefined ? undefined : calcDecimal(fen, 100, '/')
}

export function couponValues(template?: CouponForm): CouponValues {
  if (!template) return { name: '', condition: CouponCondition.NONE, validType: CouponValidity.BETWEEN_DAYS, days: [] }
  const { name, amount, condition, conditionAmount, category, validType, validStartTime, validEndTime, validDays } = template
  return {
    name,
    amount: toYuan(amount),
    condition,
    conditionAmount: toYuan(conditionAmount),
    category,
    validType,
    days: validType === CouponValidity.BETWEEN_DAYS ? toDayRange(validStartTime, validEndTime) : [],
    validDays: validDays || undefined,
  }
}

/** What a changed template sends. Its state and its kind, which no form shows, stay. */
export function couponBody(values: CouponValues, template?: CouponForm): CouponForm {
  const { name, amount, condition, conditionAmount, category, validType, days, validDays } = values
  const [validStartTime, validEndTime] = dayRange(days)
  return {
    name,
    amount: yuanToFen(amount),
    condition,
    ...(condition === CouponCondition.FROM_AMOUNT && { conditionAmount: yuanToFen(conditionAmount) }),
    status: template?.status ?? CouponEnableStatus.ON,
    couponType: template?.couponType ?? CouponKind.FOR_SCOPE,
    category: category!,
    validType,
    ...(validType === CouponValidity.BETWEEN_DAYS ? { validStartTime, validEndTime } : { validDays }),
  }
}
