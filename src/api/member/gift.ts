import { MemberType } from '@/utils/enumerations'
import { requestPost } from '@/utils/request'
import type { MemberMention } from './lists'

/** One trial card or trial course that was given to a person. */
export interface GiftRecord extends Omit<MemberMention, 'gender'> {
  id: number
  memberTypeTagNames: string[]
  /** The person's MemberTypeCodes, joined by ",". */
  userType: string
  /** ProductCategory. */
  cardCategory: '0101' | '0102'
  /** The holding that it made. */
  cardId: number
  cardName: string
  spuName: string
  /** Of a trial course. */
  courseName?: string
  courseNames?: string[]
  /** Of a trial card. */
  cardKind?: number
  /** Lessons, visits, or days of a period card. */
  totalCount: number
  /** 0: no limit. */
  validDays: number
  /** ActivationType, under one of these names. */
  activeType?: number
  activateType?: number
  /** 1: used at least once. */
  isUsed: number
  createTime: string
  createUserName: string
  storeName?: string
  donateReason?: string
}

export interface DonateHoldingForm {
  userId: number | string
  spuId: number | string
  skuId: number | string
  activeType: number
  /** 0: no limit. */
  validDays: number
  /** Lessons, visits, or days of a period card. */
  donateCount: number
  donateType: 1
  remark?: string
  storeId?: number | string
  storeName?: string
  performanceStoreId?: number | string
  performanceStoreName?: string
  staffId?: number | string
  staffName?: string
  coachId?: number | string
  coachName?: string
  performanceOwnerId?: number | string
  performanceOwnerName?: string
}

export interface DonateCouponForm {
  couponId: number | string
  userId: number | string
  /** Only a valid mobile number, else "". */
  phone: string
  giftType: 1
  remark?: string
}

export const memberGiftRequests = {
  donateCard: (data: DonateHoldingForm, kind: MemberType = MemberType.MEMBER) =>
    requestPost({ url: `/${kind}/donate/card`, data }),
  donateCourse: (data: DonateHoldingForm, kind: MemberType = MemberType.MEMBER) =>
    requestPost({ url: `/${kind}/donate/course`, data }),
  donateCoupon: (data: DonateCouponForm, kind: MemberType = MemberType.MEMBER) =>
    requestPost({ url: `/${kind}/donate/coupon`, data }),
}
