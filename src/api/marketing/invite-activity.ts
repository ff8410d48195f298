import { formatDateOnly } from '@/utils/date'
import { createGridBuilder } from '@/utils/grid'
import { requestGet, requestPost, type PageQuery, type PageResult } from '@/utils/request'

/** What the invited person must do. */
export interface InviteCondition {
  /** InviteTaskCondition. */
  conditionType: string
  sort: number
}

interface ProductReward {
  rewardType: 'memberCard' | 'course'
  productSpuId: number
  productSkuId: number
  /** As the product is now: only in replies. Missing, or another status than 1: it can't be given any more. */
  name?: string
  saleStatus?: number
}

interface PointsReward {
  rewardType: 'points'
  points: number
}

interface CouponReward {
  rewardType: 'coupon'
  couponId: number
  /** As a product's. */
  name?: string
  status?: number
}

export type InviteReward = ProductReward | PointsReward | CouponReward

/** What a form is filled with, and sends. Pictures are URLs in replies, and object keys in requests. */
export interface InviteActivityForm {
  activityName: string
  startTime: string
  endTime: string
  coverImg: string[]
  detailImg: string[]
  inviteDesc: string
  /** Comes and goes unchanged. */
  tips?: string
  /** What becomes of it in the member app once it is over: 1 hidden, 2 stays, 3 hidden after endDisplayDays. */
  endDisplayType: number
  endDisplayDays?: number
  activityNecessaryCondition: { necessaryConditions: InviteCondition[] }
  /** unnecessaryCompleteType: InviteConditionMode. */
  activityUnnecessaryCondition: { unnecessaryCompleteType: number; unnecessaryConditions: InviteCondition[] }
  /** None: no reward. */
  inviterReward?: InviteReward
  inviteeReward?: InviteReward
}

/** Members bring new customers, and both are rewarded. */
export interface InviteActivity extends InviteActivityForm {
  id: number
  /** InviteActivityStatus. */
  status: number
  /** Staff.operatorId. */
  createUserId: number
  createUserName: string
  createTime: string
  /** Why it ended early. */
  remark?: string
}

export type InviteActivityRow = Pick<
  InviteActivity,
  'id' | 'status' | 'activityName' | 'coverImg' | 'startTime' | 'endTime' | 'createUserName' | 'createTime' | 'remark'
>

export interface InviteActivityQuery extends PageQuery {
  status: number
  activityName?: string
  createUserId?: number
  createStartTime?: string
  createEndTime?: string
}

export interface InviteStatistics {
  /** Members who invited somebody. */
  participantNum: number
  inviteeTotalNum: number
  avgInviteeNum: number
  /** Invited people who did their task, and their share: 0.5 is a half, a text stands as it is. */
  completeTaskNum: number
  completeRate: number | string
}

export interface InviterRow {
  memberName: string
  phone: string
  inviteeNum: number
  completeTaskNum: number
  completeRate: number | string
}

export const inviteActivityApi = {
  inviteActivityPage: (data: InviteActivityQuery) =>
    requestGet<PageResult<InviteActivityRow>>({ url: '/inviteActivity/search/page', data }),
  inviteActivityDetail: (data: { id: number | string }) =>
    requestGet<InviteActivityForm | null>({ url: '/inviteActivity/search/detail', data }),
  inviteActivityDelete: (data: { id: number }) => requestGet({ url: '/inviteActivity/edit/delete', data }),
  inviteActivityEnd: (data: { id: string; remark: string }) => requestPost({ url: '/inviteActivity/edit/end', data }),
  inviteActivityAdd: (data: InviteActivityForm) => requestPost({ url: '/inviteActivity/edit/add', data }),
  inviteActivityEdit: (data: InviteActivityForm & { id: string }) => requestPost({ url: '/inviteActivity/edit', data }),
  /** The page itself says what is wrong. */
  inviteActivityStatistics: (data: { id: number | string }) =>
    requestGet<InviteStatistics>({ url: '/inviteActivity/statistics/search/count', data, showError: false }),
  inviteActivityStatisticsDetailPage: (data: PageQuery & { activityId: number | string }) =>
    requestGet<PageResult<InviterRow>>({ url: '/inviteActivity/statistics/search/detailPage', data }),
}

/** The facts of an activity in its list. */
export const inviteActivityGrid = createGridBuilder<Partial<InviteActivityRow>>([
  {
    label: '活动时间',
    valueKey: ({ startTime, endTime }) => [startTime, endTime].map((time) => formatDateOnly(time, '--')).join('~'),
  },
  { label: '创建人', valueKey: ({ createUserName }) => createUserName || '--' },
])
