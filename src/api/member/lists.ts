import { requestGet, type PageQuery, type PageResult } from '@/utils/request'
import type { MemberCard, MemberCourse } from '../business/holdings'

/** A tag of the brand: a free one, or one that names the kind of person. */
export interface UserTag {
  id: number
  name: string
  /** "custom_tag" free, "lead_type", "member_type". */
  bizType?: string
}

export interface FollowUpInfo {
  followUpCount: number
  recentFollowUpTime?: string
}

/** A person as pickers show them. */
export interface MemberSimple {
  userId: number
  name: string
  phone: string
  photo?: string
  /** Gender. */
  gender: number
}

/** Whom a record is about. */
export interface MemberMention {
  userId: number
  userName: string
  phone: string
  photo?: string
  gender: number
}

/** Home store and followers; 0: none. */
export interface MemberKeepers {
  storeId: number
  storeName?: string
  /** Member follower. */
  staffId: number
  staffName?: string
  /** Personal-training follower. */
  coachId: number
  coachName?: string
}

interface MemberRow extends MemberSimple, MemberKeepers {
  customerTags: UserTag[]
  /** Listed for a store that isn't the home store. */
  crossStoreMember: boolean
  /** Reminders. */
  tips: string[]
}

export interface LeadRow extends MemberRow {
  /** 11: on leave. */
  status?: number
  createTime: string
  leadCustomerTypes?: { name: string }[]
  followUpInfo: FollowUpInfo
}

export interface CardMemberRow extends MemberRow {
  cards: MemberCard[]
}

export interface CourseMemberRow extends MemberRow {
  cards: MemberCourse[]
}

interface AssignmentFields {
  /** Stands in for a missing userId. */
  id?: number
  sourceId: number
  sourceName: string
  followUpInfo: FollowUpInfo
}
export type AssignmentLeadRow = LeadRow & AssignmentFields
export type AssignmentCardMemberRow = CardMemberRow & AssignmentFields
export type AssignmentCourseMemberRow = CourseMemberRow & AssignmentFields

interface OccasionRow extends MemberSimple {
  age?: number
  memberTypes: { name: string }[]
  storeName?: string
  staffName?: string
  coachName?: string
}

/** Whose birthday falls in this month. */
export interface BirthdayMemberRow extends OccasionRow {
  birthday: string
  /** Stand in for userId, phone and birthday where these are missing. */
  id?: number
  phoneEncrypted?: string
  birthDate?: string
  cards: Pick<MemberCard, 'spuName' | 'cardKind' | 'availableCount' | 'expireTime'>[]
  courseCards: Pick<MemberCourse, 'spuName' | 'availableCount'>[]
}

/** Who bought again this month. */
export interface RepurchaseMemberRow extends OccasionRow {
  /** This month's, newest first. */
  orders: {
    spuName: string
    /** ProductCategory. */
    cardCategory: string
    /** Fen. */
    orderAmount: number
    buyTime: string
    receiverStoreName?: string
  }[]
}

/** Empty lists don't filter. */
interface MemberListQuery extends PageQuery {
  userId?: number | string
  sourceId?: number | string
  intentionId?: number | string
  /** Home stores; 0: people without one. */
  storeIds?: (number | string)[]
  /** Member followers. */
  staffIds?: (number | string)[]
}

export interface LeadsQuery extends MemberListQuery {
  /** 0 all, 1 card leads, 2 personal-training leads. */
  leadType: number
  tagId?: number | string
  /** Brand system: "1" with empty storeIds means all leads, also those without a store. */
  noStoreUser?: '0' | '1'
  beginTime?: string
  endTime?: string
}

export interface HoldingMembersQuery extends MemberListQuery {
  /** The status tab; card and course members number theirs differently. */
  tabCode: number
  userLevel?: number | string
  customerTagId?: number | string
  /** Home stores on the cross-store tab, where storeIds holds the current store. */
  anotherStoreIds?: (number | string)[]
  productBuyTimeBegin?: string
  productBuyTimeEnd?: string
  firstSignTimeBegin?: string
  firstSignTimeEnd?: string
  recentSignTimeBegin?: string
  recentSignTimeEnd?: string
}

export interface OccasionQuery extends PageQuery {
  /** 1 card, 2 personal training; none: both. */
  memberType?: number
  storeIds?: (number | string)[]
}

export interface AssignmentQuery extends PageQuery {
  /** The pool. */
  tabCode: number
  userId?: number | string
  sourceId?: number | string
  storeIds?: (number | string)[]
  staffIds?: (number | string)[]
  coachIds?: (number | string)[]
  /** Only people whom this staff member follows. */
  currentStaffId?: number | string
  recentFollowUpTimeBegin?: string
  recentFollowUpTimeEnd?: string
}

export interface MemberSearch {
  /** A whole number. */
  phone?: string
  name?: string
  /** UserType; none: everyone. */
  userType?: number
  /** Members: 1 card, 2 personal training. */
  memberType?: number
  storeIds?: (number | string)[]
}

export const memberListRequests = {
  getLeadsPage: (data: LeadsQuery) => requestGet<PageResult<LeadRow>>({ url: '/member/search/page_leads', data }),
  getCardMembersPage: (data: HoldingMembersQuery) =>
    requestGet<PageResult<CardMemberRow>>({ url: '/cardMember/search/page_card_members', data }),
  getCourseMembersPage: (data: HoldingMembersQuery) =>
    requestGet<PageResult<CourseMemberRow>>({ url: '/ptMember/search/page_course_members', data }),
  getBirthdayMembersPage: (data: OccasionQuery) =>
    requestGet<PageResult<BirthdayMemberRow>>({ url: '/common/page_birthday_members', data }),
  getRepurchaseMembersPage: (data: OccasionQuery) =>
    requestGet<PageResult<RepurchaseMemberRow>>({ url: '/common/page_repurchase_members', data }),
  getAssignmentLeadsPage: (data: AssignmentQuery & { userTypeTagId?: number | string | null }) =>
    requestGet<PageResult<AssignmentLeadRow>>({ url: '/assignment/search/customer/page', data }),
  getAssignmentCardMembersPage: (data: AssignmentQuery) =>
    requestGet<PageResult<AssignmentCardMemberRow>>({ url: '/assignment/search/card-member/page', data }),
  getAssignmentCourseMembersPage: (data: AssignmentQuery) =>
    requestGet<PageResult<AssignmentCourseMemberRow>>({ url: '/assignment/search/pt-member/page', data }),
  getUserListByPhoneAndName: (data: MemberSearch) =>
    requestGet<MemberSimple[]>({ url: '/member/search/lists_simple', data }),
}
