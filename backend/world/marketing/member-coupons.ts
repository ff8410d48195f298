import type { CouponTemplate, MemberCoupon } from '../../../src/api/marketing/coupon'
import { CouponDeliverType, CouponValidity, MemberCouponStatus } from '../../../src/utils/enumerations/marketing'
import { addDays } from '../clock'

/** A coupon in somebody's hands; also the record of how it was given. */
export type HeldCoupon = Omit<MemberCoupon, 'createUserName'> & {
  couponId: number
  userId: number
  /** Operator id. */
  createUser: number
  useTime?: string
}

type Delivery = Pick<HeldCoupon, 'userId' | 'createUser' | 'createTime'> &
  Partial<Pick<HeldCoupon, 'deliverType' | 'status'>>

/** Gives one coupon of a template, which can't be changed from then on. */
export function deliverCoupon(records: { coupons: HeldCoupon[] }, template: CouponTemplate, delivery: Delivery) {
  const { id, name, amount, condition, conditionAmount, couponType, category, validType, validDays = 1 } = template
  const day = delivery.createTime.slice(0, 10)
  const isCounted = validType === CouponValidity.AFTER_ISSUE
  template.isDelivered = 1
  template.deliveredAmount++
  const coupon: HeldCoupon = {
    userCouponId: 8001 + records.coupons.length,
    couponId: id,
    name,
    amount,
    condition,
    conditionAmount,
    couponType,
    category,
    status: MemberCouponStatus.USABLE,
    validStartTime: isCounted ? `${day} 00:00:00` : template.validStartTime,
    validEndTime: isCounted ? `${addDays(day, validDays - 1)} 23:59:59` : template.validEndTime,
    deliverType: CouponDeliverType.BY_STAFF,
    ...delivery,
  }
  records.coupons.push(coupon)
  return coupon
}

const unspent: number[] = [MemberCouponStatus.WAITING, MemberCouponStatus.USABLE]

export function passCouponTime(coupons: HeldCoupon[], now: string) {
  for (const coupon of coupons)
    if (unspent.includes(coupon.status) && coupon.validEndTime && coupon.validEndTime < now) coupon.status = MemberCouponStatus.EXPIRED
}
