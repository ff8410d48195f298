import type { CouponRow } from '@/components/business/coupon-item/rows'
import type { MemberOption } from '@/components/selectors/member-options'

export type SentCoupon = CouponRow & { id: number }

/** Who can be sent coupons: a coupon goes to a phone number. */
export const phonesById = (members: MemberOption[]) =>
  Object.fromEntries(members.flatMap(({ userId, phone }) => (userId && phone ? [[String(userId), phone]] : [])))
