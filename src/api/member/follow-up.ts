import { requestGet, requestPost, type PageQuery, type PageResult } from '@/utils/request'
import type { MemberMention } from './lists'

/** One note about a contact with a person. */
export interface FollowUpRecord extends MemberMention {
  id: number
  /** The person's home store. */
  storeName?: string
  /** MemberTypeCode of the person when it was written. */
  memberTypeId: number
  /** The writer. */
  staffId: number
  staffName: string
  /** FollowerType: as which follower the writer wrote. */
  staffType: number
  /** Id in the dictionary "user_follow_up_type". */
  type: number
  followUpTime: string
  /** May be empty. */
  content: string
  image: string[]
}

export interface FollowUpForm {
  userId: number | string
  content: string
  type: number
  staffType: number
  staffId: number | string
  storeId?: number | string
  images: string[]
  /** Left out for a lead. */
  memberTypeId?: number
}

export interface FollowUpQuery extends PageQuery {
  userId?: number | string
  storeId?: number | string
  userTypeTagId?: number
  type?: number
  hasImage?: number
  staffId?: number | string
  staffType?: number
  followUpTimeBegin?: string
  followUpTimeEnd?: string
}

export const memberFollowUpRequests = {
  writeFollowUp: (data: FollowUpForm) => requestPost({ url: '/member/followUp/add', data }),
  /** Of one person, for the profile. */
  commonGetFollowUpMembersPage: (data: PageQuery & { userId: number | string }) =>
    requestGet<PageResult<FollowUpRecord>>({ url: '/assignment/common/page_follow_up_members', data }),
  getFollowUpMembersPage: (data: FollowUpQuery) =>
    requestGet<PageResult<FollowUpRecord>>({ url: '/assignment/search/page_follow_up_members', data }),
  getFollowUpMemberDetail: (data: { id: number | string }) =>
    requestGet<FollowUpRecord | null>({ url: '/assignment/search/page_follow_up_members/detail', data }),
}
