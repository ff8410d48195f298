import type { MemberCoupon } from '@/api/marketing/coupon'
import { diffDays, type DateValue } from './date'
import { CouponCondition, CouponKind, CouponScope, MemberCouponStatus } from './enumerations/marketing'

/** Why a member's coupon can't pay for a card or course of this price (fen), or nothing. */
export function couponFault(coupon: MemberCoupon, salePrice: number, now: DateValue = Date.now()) {
  const { status, couponType, category, condition, conditionAmount = 0, validStartTime, validEndTime } = coupon
  if (status !== MemberCouponStatus.USABLE) return '不满足可用状态'
  const isForOrders = couponType === CouponKind.FOR_SCOPE && category === CouponScope.CARDS_AND_COURSES
  if (couponType !== CouponKind.FOR_ALL && !isForOrders) return '不满足使用范围'
  if (condition === CouponCondition.FROM_AMOUNT && salePrice < (conditionAmount ?? 0)) return '不满足使用条件'
  const isTooEarly = validStartTime && diffDays(validStartTime, now) > 0
  const isTooLate = validEndTime && diffDays(validEndTime, now) < 0
  if (isTooEarly || isTooLate) return '不满足使用有效期'
  return ''
}
