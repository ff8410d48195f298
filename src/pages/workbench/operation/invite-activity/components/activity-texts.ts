import { InviteRewardType, InviteTaskCondition } from '@/utils/enumerations'

/** What members read at first about a new activity. */
export const defaultInviteDesc = [
  '1.您邀请的好友，需是新用户，即不在品牌已有的用户中；',
  '2.您邀请的好友完成任务后，即可获得奖励；邀请多人都达成任务，可获得多份奖励；',
  '3.您的好友同一手机号码仅可领取一次邀请奖励；',
  '4.您可在本活动页面点击"立即邀请"来参加此活动，也可在其他页面点击"分享"来邀请好友；',
  '5.活动时间 ：[活动开始时间]-[活动结束时间]',
  '6.如有疑问可到门店咨询',
].join('\n')

export const defaultInviteTips = [
  '1.同一时间，只能有一个活动在进行',
  '2.被邀请的新客，会自动进入品牌潜客公海；',
  '3.邀请人可以是任何注册了会员端的客户；被邀请人只能是不存在于门店已有客户池中的新客；',
  '4.新客通过邀请人的链接注册并登录会员端后，即与邀请人进行绑定，之后新客完成了指定条件，邀请人即可获得奖励；',
  '5.邀请人只能在同一新客上，获得一次奖励。',
].join('\n')

export const rewardTitles = {
  inviterReward: { title: '邀请人达成奖励', note: '任何注册过会员端的会员都可以进行邀请' },
  inviteeReward: { title: '被邀请人达成奖励', note: '在本门店会员池中没有的新客都可成为被邀请人' },
}

export const conditionName = (type: string | undefined) => InviteTaskCondition.get(type ?? '') ?? '--'
export const rewardName = (type: string) => (type === 'none' ? '不设置奖励' : (InviteRewardType.get(type) ?? '-'))
