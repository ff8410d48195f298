import { requestGet, requestPost, type PageQuery, type PageResult } from '@/utils/request'

/** A coupon that the brand can issue any number of times; money in fen. */
export interface CouponTemplate {
  id: number
  name: string
  amount: number
  /** CouponCondition. */
  condition: number
  conditionAmount?: number
  /** CouponEnableStatus. */
  status: number
  couponType: number
  /** CouponScope. */
  category: number
  /** CouponValidity: from validStartTime to validEndTime, or for validDays from its issue on. */
  validType: number
  validStartTime?: string
  validEndTime?: string
  validDays?: number
  /** 1: issued at least once, and can't be changed any more. */
  isDelivered: number
  deliveredAmount: number
  /** The account (Staff.operatorId) that made it. */
  createUser: number
  createUserName: string
  createTime: string
}

/** A coupon in a member's hands. */
export interface MemberCoupon {
  userCouponId: number
  name: string
  amount: number
  condition: number
  conditionAmount?: number
  /** CouponKind. */
  couponType: number
  category: number
  /** MemberCouponStatus. */
  status: number
  validStartTime?: string
  validEndTime?: string
  /** CouponDeliverType. */
  deliverType: number
  /** Who gave it, and when. */
  createUserName?: string
  createTime: string
}

/** One coupon that was given to one member. */
export interface CouponDeliverRecord
  extends Pick<MemberCoupon, 'condition' | 'conditionAmount' | 'category' | 'status'>,
  Pick<MemberCoupon, 'validStartTime' | 'validEndTime' | 'createUserName' | 'createTime'> {
  id: number
  couponName: string
  couponAmount: number
  useTime?: string
  userName: string
  phone: string
}

export interface CouponPageQuery extends PageQuery {
  name?: string
  couponType?: number
  condition?: number
  category?: number
  status?: number
  /** 1: only those whose validity hasn't passed. */
  filterValid?: 1
  createUser?: number | string
  createTimeBegin?: string
  createTimeEnd?: string
}

type TemplateTerms = 'name' | 'amount' | 'condition' | 'conditionAmount' | 'status' | 'couponType' | 'category'

/** What a form is filled with, and sends; fields that its condition and its kind of validity don't need are left out. */
export type CouponForm = Pick<
  CouponTemplate,
  TemplateTerms | 'validType' | 'validStartTime' | 'validEndTime' | 'validDays'
>

export interface CouponRecordQuery extends PageQuery {
  couponName?: string
  /** MemberCouponStatus. */
  status?: number
  category?: number
  deliverType?: number
  createUser?: number | string
  storeId?: number | string
  userId?: number | string
  phone?: string
  useTimeBegin?: string
  useTimeEnd?: string
  createTimeBegin?: string
  createTimeEnd?: string
}

export interface MemberCouponQuery extends PageQuery {
  userId?: number | string
  name?: string
  /** MemberCouponStatus codes. */
  status?: number[]
  /** 2: newest first. */
  sortType?: 2
  category?: number
}

/** Member id to phone: everyone gets one coupon of each template, at once. */
export interface CouponDelivery {
  userPhoneMap: Record<string, string>
  couponIds: string[]
  sendType: 1
}

export const couponApi = {
  couponPage: (data: CouponPageQuery) => requestGet<PageResult<CouponTemplate>>({ url: '/coupon/search/page', data }),
  couponDetail: (data: { couponId: number | string }) =>
    requestGet<CouponForm | null>({ url: '/coupon/search/detail', data }),
  couponAdd: (data: CouponForm) => requestPost({ url: '/coupon/edit/add', data }),
  couponEdit: (data: CouponForm & { id: number | string }) => requestPost({ url: '/coupon/edit', data }),
  /** Its id stands in the address; there is no body. */
  couponDelete: (couponId: number | string) =>
    requestPost({ url: `/coupon/edit/delete?couponId=${encodeURIComponent(couponId)}` }),
  couponDeliverRecordPage: (data: CouponRecordQuery) =>
    requestGet<PageResult<CouponDeliverRecord>>({ url: '/coupon/record/search/page', data }),
  couponMemberPage: (data: MemberCouponQuery) =>
    requestGet<PageResult<MemberCoupon>>({ url: '/coupon/member/common/page', data }),
  /** How many coupons a member has in each MemberCouponStatus. */
  couponMemberStatistics: (data: { userId: number | string }) =>
    requestGet<Record<string, number | undefined> | null>({ url: '/coupon/member/common/count', data, showLoading: false }),
  couponBatchSendByMap: (data: CouponDelivery) => requestPost({ url: '/coupon/send/batchSendByMap', data }),
}
