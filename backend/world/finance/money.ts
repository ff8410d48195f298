import type { CouponTemplate } from '../../../src/api/marketing/coupon'
import { makeCouponTemplates } from '../marketing/coupons'
import { makeInviteActivities, type Activity } from '../marketing/invite-activities'
import type { HeldCoupon } from '../marketing/member-coupons'
import { makeReceipts, type Receipt } from './receipts'
import { makeVouchers, type Voucher } from './vouchers'
import type { PeopleRecords } from '../staff/people'
import type { Tools } from '../tools'

export interface MoneyRecords {
  couponTemplates: CouponTemplate[]
  /** In people's hands. */
  coupons: HeldCoupon[]
  inviteActivities: Activity[]
  /** Income entered by hand. */
  receipts: Receipt[]
  /** Group-buy vouchers that people may bring. */
  vouchers: Voucher[]
}

export const makeMoney = (tools: Tools, people: PeopleRecords): MoneyRecords => ({
  couponTemplates: makeCouponTemplates(tools, people),
  coupons: [],
  inviteActivities: makeInviteActivities(tools, people),
  receipts: makeReceipts(tools),
  vouchers: makeVouchers(tools),
})
