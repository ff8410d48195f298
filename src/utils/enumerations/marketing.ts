import { createCodes } from '../lookup'

/** `status` of a coupon template. */
export const CouponEnableStatus = createCodes({ ON: [1, '启用', '#016FDE'], OFF: [2, '未启用', '#7f7f7f'] })

/** `status` of a member's coupon. */
export const MemberCouponStatus = createCodes({
  WAITING: [1, '未激活', '#7f7f7f'],
  USABLE: [2, '待使用', '#019B39'],
  FROZEN: [3, '冻结中', '#1890FF'],
  USED: [4, '已使用', '#1890FF'],
  EXPIRED: [5, '已过期', '#FF2E1F'],
})

/** When a coupon may be used. */
export const CouponCondition = createCodes({ NONE: [1, '无条件'], FROM_AMOUNT: [2, '消费满减'] })

/** `validType`: between two days, or for some days after a member got it. */
export const CouponValidity = { BETWEEN_DAYS: 1, AFTER_ISSUE: 2 } as const

/** `couponType`: for everything, or only for its `category`. */
export const CouponKind = { FOR_ALL: 1, FOR_SCOPE: 2 } as const

/** What a coupon may be used for: its `category`. */
export const CouponScope = createCodes({ CARDS_AND_COURSES: [1, '签约卡课'], MALL: [2, '购买商城商品'] })

export const CouponDeliverType = createCodes({ BY_STAFF: [1, '人工发放'], BY_ACTIVITY: [2, '活动发放'] })

export const InviteActivityStatus = createCodes({
  WAITING: [0, '待开始', '#7f7f7f'],
  RUNNING: [1, '进行中', '#016FDE'],
  ENDED: [2, '已结束', '#7f7f7f'],
})

export const InviteRewardType = createCodes({
  CARD: ['memberCard', '会员卡'],
  COURSE: ['course', '私教产品'],
  POINTS: ['points', '积分'],
  COUPON: ['coupon', '代金券'],
  NONE: ['none', '无奖励'],
})

/** `conditionType`: what the invited person must do. */
export const InviteTaskCondition = createCodes({
  REGISTER: ['register', '被邀请人完成会员端注册'],
  BUY_CARD: ['buyCard', '被邀请人购买会员卡'],
  CONSUME_COURSE: ['consumeCourse', '被邀请人完成私教消课'],
})

/** `unnecessaryCompleteType`: whether one condition is enough. */
export const InviteConditionMode = createCodes({
  ANY: [1, '多条件时，达成任意一个条件即任务完成(多条件都达成时，也只发放一次奖励)'],
  ALL: [2, '多条件时，需都达成后才算任务完成'],
})
