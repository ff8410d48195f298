import type { CouponTemplate } from '../../src/api/coupon'
import { makeCouponTemplates } from './money-coupons'
import type { PeopleRecords } from './people'
import type { Tools } from './world'

export interface MoneyRecords {
  couponTemplates: CouponTemplate[]
}

export const makeMoney = (tools: Tools, people: PeopleRecords): MoneyRecords => ({
  couponTemplates: makeCouponTemplates(tools, people),
})
