import type { CouponTemplate } from '../../../src/api/marketing/coupon'
import { makeCouponTemplates } from '../marketing/coupons'
import type { HeldCoupon } from '../marketing/member-coupons'
import type { PeopleRecords } from '../staff/people'
import type { Tools } from '../world'

export interface MoneyRecords {
  couponTemplates: CouponTemplate[]
  /** In people's hands. */
  coupons: HeldCoupon[]
}

export const makeMoney = (tools: Tools, people: PeopleRecords): MoneyRecords => ({
  couponTemplates: makeCouponTemplates(tools, people),
  coupons: [],
})
