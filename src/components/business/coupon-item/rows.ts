import type { CouponDeliverRecord, CouponTemplate, MemberCoupon } from '@/api/marketing/coupon'
import { CouponEnableStatus, MemberCouponStatus } from '@/utils/enumerations'
import { statusLook } from '@/utils/tones'
import { couponRecordGrid, couponTemplateGrid, memberCouponGrid, type CouponLine } from './grids'

/** What CouponItem shows of any coupon: templates, members' coupons and their delivery records. */
export interface CouponRow {
  status: number
  statusText: string
  statusColor: string
  grid: CouponLine[]
  amount?: number
  name?: string
  couponAmount?: number
  couponName?: string
  isDelivered?: number
  deliveredAmount?: number
  createUserName?: string
  createTime?: string
}

function statusOf(states: Parameters<typeof statusLook>[0], code: number) {
  const { text: statusText, color: statusColor } = statusLook(states, code)
  return { statusText, statusColor }
}

/** A frozen coupon lies in an order that isn't in force yet: for staff it is used. */
const memberCouponStatus = (status: number) =>
  statusOf(MemberCouponStatus, status === MemberCouponStatus.FROZEN ? MemberCouponStatus.USED : status)

export function useCouponDataList() {
  const row = (template: CouponTemplate) => ({
    ...template,
    ...statusOf(CouponEnableStatus, template.status),
    grid: couponTemplateGrid(template),
  })
  return { dataList: (list: CouponTemplate[]) => list.map(row) }
}

export function useUserCouponDataList() {
  const row = (coupon: MemberCoupon) => ({
    ...coupon,
    ...memberCouponStatus(coupon.status),
    id: String(coupon.userCouponId ?? ''),
    couponAmount: coupon.amount,
    couponName: coupon.name,
    grid: memberCouponGrid(coupon),
  })
  return { dataList: (list: MemberCoupon[]) => list.map(row) }
}

/** One coupon that was given to a member, with the state it really has. */
export const deliveryRow = (record: CouponDeliverRecord) => ({
  ...record,
  ...statusOf(MemberCouponStatus, record.status),
  grid: couponRecordGrid(record),
})
