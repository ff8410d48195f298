import type { CouponTemplate, MemberCoupon } from '../../../src/api/marketing/coupon'
import { addDays } from '../clock'

/** A coupon in somebody's hands; also the record of how it was given. */
export type HeldCoupon = Omit<MemberCoupon, 'createUserName'> & {
  couponId: number
  userId: number
  /** Operator id. */
  createUser: number
  useTime?: string
}

export const CouponStatus = { WAITING: 1, USABLE: 2, FROZEN: 3, USED: 4, EXPIRED: 5 } as const

const byDays = 2
const byStaff = 1

type Delivery = Pick<HeldCoupon, 'userId' | 'createUser' | 'createTime'> &
  Partial<Pick<HeldCoupon, 'deliverType' | 'status'>>

/** Gives one coupon of a template, which can't be changed from then on. */
export function deliverCoupon(records: { coupons: HeldCoupon[] }, template: CouponTemplate, delivery: Delivery) {
  const { id, name, amount, condition, conditionAmount, couponType, category, validType, validDays = 1 } = template
  const day = delivery.createTime.slice(0, 10)
  const isCounted = validType === byDays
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
    status: CouponStatus.USABLE,
    validStartTime: isCounted ? `${day} 00:00:00` : template.validStartTime,
    validEndTime: isCounted ? `${addDays(day, validDays - 1)} 23:59:59` : template.validEndTime,
    deliverType: byStaff,
    ...delivery,
  }
  records.coupons.push(coupon)
  return coupon
}

const unspent: number[] = [CouponStatus.WAITING, CouponStatus.USABLE]

export function passCouponTime(coupons: HeldCoupon[], now: string) {
  for (const coupon of coupons)
    if (unspent.includes(coupon.status) && coupon.validEndTime && coupon.validEndTime < now) coupon.status = CouponStatus.EXPIRED
}
