import type { CouponForm, CouponTemplate } from '@/api/marketing/coupon'
import { calcDecimal } from '@/utils/decimal'
import { dayRange } from '@/utils/list-query'
import { yuanToFen } from '@/utils/money'
import { toDayRange } from '../../components/day-range'

const enabled = 1
/** `couponType`: good for what its scope names. */
export const forItsScope = 2
const noCondition = 1
export const fromAmount = 2
export const betweenDays = 1
export const afterIssue = 2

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

const toYuan = (fen: number | undefined) => (fen === undefined ? undefined : calcDecimal(fen, 100, '/'))

export function couponValues(template?: CouponTemplate): CouponValues {
  if (!template) return { name: '', condition: noCondition, validType: betweenDays, days: [] }
  const { name, amount, condition, conditionAmount, category, validType, validStartTime, validEndTime, validDays } = template
  return {
    name,
    amount: toYuan(amount),
    condition,
    conditionAmount: toYuan(conditionAmount),
    category,
    validType,
    days: validType === betweenDays ? toDayRange(validStartTime, validEndTime) : [],
    validDays: validDays || undefined,
  }
}

/** What a changed template sends. Its state and its kind, which no form shows, stay. */
export function couponBody(values: CouponValues, template?: CouponTemplate): CouponForm {
  const { name, amount, condition, conditionAmount, category, validType, days, validDays } = values
  const [validStartTime, validEndTime] = dayRange(days)
  return {
    name,
    amount: yuanToFen(amount),
    condition,
    ...(condition === fromAmount && { conditionAmount: yuanToFen(conditionAmount) }),
    status: template?.status ?? enabled,
    couponType: template?.couponType ?? forItsScope,
    category: category!,
    validType,
    ...(validType === betweenDays ? { validStartTime, validEndTime } : { validDays }),
  }
}
