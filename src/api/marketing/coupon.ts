import { requestGet, type PageQuery, type PageResult } from '@/utils/request'

/** A coupon that the brand can issue any number of times; money in fen. */
export interface CouponTemplate {
  id: number
  name: string
  amount: number
  /** CouponCondition: 1 none, 2 from conditionAmount on. */
  condition: number
  conditionAmount?: number
  /** CouponEnableStatus: 1 enabled, 2 not. */
  status: number
  couponType: number
  /** CouponScope: 1 cards and courses, 2 the shop. */
  category: number
  /** 1 from validStartTime to validEndTime, 2 for validDays from its issue on. */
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
  /** 1 good for everything, 2 for what its category says. */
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
  extends Pick<MemberCoupon, 'condition' | 'conditionAmount' | 'category' | 'status' | 'deliverType'>,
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

export const couponApi = {
  couponPage: (data: CouponPageQuery) => requestGet<PageResult<CouponTemplate>>({ url: '/coupon/search/page', data }),
}
