import { MemberType } from '@/utils/enumerations'
import { requestGet, requestPost, type RequestOptions } from '@/utils/request'
import type { MemberCard, MemberCourse } from '../business'
import { memberFollowUpRequests } from './follow-up'
import { memberGiftRequests } from './gift'
import { memberLeaveRequests } from './leave'
import { memberListRequests, type FollowUpInfo, type MemberKeepers, type MemberSimple, type UserTag } from './lists'
import { memberRecordRequests } from './records'

export type * from './entry'
export type * from './follow-up'
export type * from './gift'
export type * from './leave'
export type * from './lists'
export type * from './records'

/** A person whom the club knows, whatever kinds they are: lead, card member, personal-training member. */
export interface Member extends MemberSimple, MemberKeepers {
  /** Stands in for a missing photo. */
  avatar?: string
  birthday?: string
  /** Whole years. */
  age?: number
  idcard?: string
  /** Id in the dictionary "user_level"; 0: unset. */
  userLevel: number
  userLevelName?: string
  /** Id in the dictionary "user_source". */
  sourceId: number
  sourceName: string
  customerTags: UserTag[]
  /** Ids in the dictionary "user_consume_intention". */
  customerIntentions: number[]
  customerIntentionNames: string[]
  referrerId?: number
  referrerName?: string
  /** Emergency contact. */
  iceContact?: string
  icePhone?: string
  remark?: string
  /** UserType. */
  userType: number
  memberTypes: { name: string }[]
  userFollowUpInfo: FollowUpInfo
  /** LeaveStatus of a leave that goes on or is to come, else 0; under both names. */
  leaveStatus: number
  userLeaveStatus: number
  /** Real-name check, made in the member's own app. */
  isIdentitied: number
  identityRealName?: string
  identityIdcard?: string
  isUploadFace: number
  isPalm: number
  isAlipayBinded: number
  isWechatBinded: number
}

/** What a new lead and a changed member are sent as. */
export interface MemberForm {
  name: string
  phone: string
  gender: number
  /** Object key, or "". */
  photo: string
  /** Day, or "". */
  birthday: string
  /** "" for leads, like the emergency contact. */
  idcard: string
  iceContact: string
  icePhone: string
  userLevel: number
  sourceId: string
  tagIds: number[]
  /** At least one. */
  intentionIds: number[]
  staffId: string
  /** "" when there is none, like the referrer. */
  coachId: string
  referrerId: string
  remark: string
  storeId?: string
}

export const memberApi = {
  ...memberListRequests,
  ...memberFollowUpRequests,
  ...memberGiftRequests,
  ...memberRecordRequests,
  ...memberLeaveRequests,

  getUserTags: (data: { bizType: string; storeId?: number | string }) =>
    requestGet<UserTag[] | { list: UserTag[] | null } | null>({ url: '/userTag/list', data, showLoading: false, preventDuplicate: false }),
  getMemberDetail: (data: { userId: number | string }, kind: MemberType = MemberType.MEMBER) =>
    requestGet<Member | null>({ url: `/${kind}/search/detail`, data }),
  /** For those who may lack the permission for members. */
  commonGetMemberDetail: (data: { userId: number | string }) =>
    requestGet<Member | null>({ url: '/member/common/detail', data, showLoading: false }),
  /** Data: userId and accountType 1, the deposit account. Money in fen. */
  memberUserBalance: (options: Omit<RequestOptions, 'url'>) =>
    requestGet<{ availableBalance: number } | null>({ url: '/balanceAccount/getByUser', ...options }),
  getMemberAvailablePoints: (data: { userId: number | string }) =>
    requestGet<number | string | null>({ url: '/points/member/common/available', data }),
  getMemberCards: (data: { userId: number | string }) =>
    requestGet<MemberCard[]>({ url: '/cardMember/search/listByUserId', data }),
  getMemberCourses: (data: { userIds: (number | string)[]; status: number; storeId?: number | string }) =>
    requestPost<MemberCourse[]>({ url: '/ptMember/search/listByUserId', data }),
  /** Starts a card that isn't activated yet. */
  memberCardActive: (data: { cardId: number | string }) => requestGet({ url: '/cardMember/search/active', data }),

  addLead: (data: MemberForm) => requestPost({ url: '/member/edit/add', data }),
  editMember: (data: MemberForm & { userId: number | string }, kind: MemberType = MemberType.MEMBER) =>
    requestPost({ url: `/${kind}/edit`, data }),
  changeStore: (data: { storeId: number | string; userIds: (number | string)[] }) =>
    requestPost({ url: '/member/changeStore', data }),
  /** StaffType is a FollowerType. */
  changeStaff: (data: { staffId: number | string; staffType: number; userIds: (number | string)[] }) =>
    requestPost({ url: '/member/changeStaff', data }),
}
