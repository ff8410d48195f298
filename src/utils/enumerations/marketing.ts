import { createLookup } from '../lookup'

/** `status` of a coupon template. */
export const CouponEnableStatus = createLookup([
  { id: 1, name: '启用', color: '#016FDE' },
  { id: 2, name: '未启用', color: '#7F7F7F' },
])

/** `status` of a member's coupon. */
export const MemberCouponStatus = createLookup([
  { id: 1, name: '未激活', color: '#7F7F7F' },
  { id: 2, name: '待使用', color: '#019B39' },
  { id: 3, name: '冻结中', color: '#1890FF' },
  { id: 4, name: '已使用', color: '#1890FF' },
  { id: 5, name: '已过期', color: '#FF2E1F' },
])

/** When a coupon may be used. */
export const CouponCondition = createLookup([
  { id: 1, name: '无条件' },
  { id: 2, name: '消费满减' },
])

/** What a coupon may be used for: its `category`. */
export const CouponScope = createLookup([
  { id: 1, name: '签约卡课' },
  { id: 2, name: '购买商城商品' },
])

export const CouponDeliverType = createLookup([
  { id: 1, name: '人工发放' },
  { id: 2, name: '活动发放' },
])

export const InviteActivityStatus = createLookup([
  { id: 0, name: '待开始', color: '#7F7F7F' },
  { id: 1, name: '进行中', color: '#016FDE' },
  { id: 2, name: '已结束', color: '#7F7F7F' },
])

export const InviteRewardType = createLookup([
  { id: 'memberCard', name: '会员卡' },
  { id: 'course', name: '私教产品' },
  { id: 'points', name: '积分' },
  { id: 'coupon', name: '代金券' },
  { id: 'none', name: '无奖励' },
])

/** `conditionType`: what the invited person must do. */
export const InviteTaskCondition = createLookup([
  { id: 'register', name: '被邀请人完成会员端注册', sort: 1 },
  { id: 'buyCard', name: '被邀请人购买会员卡', sort: 2 },
  { id: 'consumeCourse', name: '被邀请人完成私教消课', sort: 3 },
])

/** `unnecessaryCompleteType`: whether one condition is enough. */
export const InviteConditionMode = createLookup([
  { id: 1, name: '多条件时，达成任意一个条件即任务完成(多条件都达成时，也只发放一次奖励)' },
  { id: 2, name: '多条件时，需都达成后才算任务完成' },
])
