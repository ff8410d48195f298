import { requestGet, type PageQuery, type PageResult } from '@/utils/request'
import type { CourseSchedule } from '../class/classes'

/** One purchase of a held card or course; money in fen. */
export interface ValueCycle {
  /** CardBizType or CourseBizType. */
  bizType?: number
  totalCount?: number
  availableCount?: number
  /** Price at which used units count: ValueWay. */
  valueWay?: number
  deductAmountByOriginal?: number
  deductAmountByDeal?: number
  /** Value when it was signed. */
  totalValue?: number
  availableValue?: number
  endTime?: string
}

/** What held cards and held courses have in common. */
export interface Holding {
  /** In the lists of the business tab; everything else calls it id. */
  cardId: number
  id: number
  userId: number
  spuId: number
  spuName: string
  skuId: number
  skuName: string
  imagePath?: string
  /** One of the first three of MemberCardStatus. getHoldingStatusCode reads it together with the next three. */
  status: number
  /** FreezeStatus. */
  freezeStatus?: number
  freezeSource?: number
  finishSource?: number
  /** A HoldingStatusCode that the back end has worked out. */
  customStatus?: number
  /** Percent used from which it is nearly used up. */
  comsumerVal?: number
  /** Times, days or lessons: bought, given free, both; then what is left of each. */
  buyCount: number
  donateCount: number
  totalCount: number
  availableBuyCount: number
  availableDonateCount: number
  availableCount: number
  /** Days of validity in all; 0: no limit. */
  totalDays: number
  /** ActivationType. */
  activeType: number
  buyTime: string
  activeTime?: string
  /** None: no limit, or not activated yet. */
  expireTime?: string
  cancelTime?: string
  contractNo?: string
  /** Oldest first; only in details, under both names. */
  valueCycles?: ValueCycle[]
  valueCycleList?: ValueCycle[]
  remark?: string
}

/** A membership card that a member holds. */
export interface MemberCard extends Holding {
  cardNo: string
  userName: string
  phone: string
  gender?: number
  /** The holder's home store. */
  userStoreName?: string
  /** CardKind. */
  cardKind: number
  /** CardType. */
  cardType: number
  cardTag?: number
  cardTagName?: string
  /** UseStoreType: all stores, or the one of useStoreId. */
  useStoreType: number
  useStoreId?: number
  useStoreName?: string
  /** A period card's days that are left. */
  availableDays?: number
  /** Validity of a count card. */
  validDays?: number
}

/** A personal-training course that a member holds. */
export interface MemberCourse extends Holding {
  /** The member: name and phone in details, memberName and memberPhone in lists, or userName and phone. */
  name?: string
  phone?: string
  photo?: string
  memberName?: string
  memberPhone?: string
  userName?: string
  gender?: number
  /** The courses it is good for. */
  courseName: string
  courseNames: string[]
  categoryId: number
  categoryCode: string
  categoryName: string
  /** CourseType. */
  cardType: number
  /** CourseBillingMode. */
  cardTag: number
  cardTagName: string
  cardSaleForm: number
  /** In lists; details have teachingMethods. */
  teachingMethod?: number
  teachingMethods?: number[]
  usedCount: number
  /** Used of all, as "3/10". */
  progress: string
  staffId?: number
  staffName?: string
  coachId?: number
  coachName?: string
  /** SaleStoreType: usable where it is sold. */
  saleStoreType: number
  saleStoreIds: number[]
  useStoreId?: number
  performanceStoreName?: string
  /** Fen, over all value cycles. */
  availableValue?: number
  courseCardOperationRecords?: HoldingOperation[]
  /** In lists, while it is on leave. */
  userleaveStartTimeTime?: string
  userleaveDays?: number
  /** In lists, once it is cancelled. */
  refundTime?: string
  refundReason?: string
}

/** One business that a held course went through. */
export interface HoldingOperation {
  operationTime: string
  operatorName: string
  /** CourseBizType. */
  operationType: number
  operationLog?: string
  remark?: string
}

/** A leave that paused a held course. */
export interface CourseLeaveRecord {
  leaveStartTime: string
  realLeaveEndTime: string
  realLeaveDays: number
  remark?: string
}

interface HoldingQuery extends PageQuery {
  /** Filter code of its own, not the holding's status. */
  status?: number | ''
  /** 2: only what can be delayed. */
  filterDelay?: 2
  spuName?: string
  userId?: number | string
  staffId?: number | string
  coachId?: number | string
  buyStartTime?: string
  buyEndTime?: string
}

export interface MemberCardQuery extends HoldingQuery {
  tabCode?: number
  expireStartTime?: string
  expireEndTime?: string
  cardNo?: string
  useStoreType?: number | ''
  cardKind?: number | ''
  cardType?: number
  cardTag?: number | ''
  useStoreId?: number | string
  userStoreId?: number | string
  storeIds?: (number | string)[]
}

export interface MemberCourseQuery extends HoldingQuery {
  /** Where it can be used; "" for all stores. */
  storeId?: number | string
  /** A CourseCategory's code. */
  categoryId?: string
  teachingMethod?: number
  cardTag?: number
}

type HoldingId = { cardId: number | string }

/** The common twins are for those who come from a member's profile and may lack the area's permission. */
export const holdingRequests = {
  memberCardPage: (data: MemberCardQuery) =>
    requestGet<PageResult<MemberCard>>({ url: '/cardBusiness/search/page', data }),
  getMemberCardDetail: (data: HoldingId) =>
    requestGet<MemberCard | null>({ url: '/cardBusiness/search/memberCardDetail', data }),
  getCommonMemberCardDetail: (data: HoldingId) =>
    requestGet<MemberCard | null>({ url: '/cardBusiness/common/memberCardDetail', data }),
  getCoachCardPage: (data: MemberCourseQuery) =>
    requestGet<PageResult<MemberCourse>>({ url: '/ptBusiness/coachCard/page', data }),
  getCourseDetail: (data: HoldingId) => requestGet<MemberCourse | null>({ url: '/ptBusiness/courseDetail', data }),
  commomGetCourseDetail: (data: HoldingId) =>
    requestGet<MemberCourse | null>({ url: '/ptBusiness/common/courseDetail', data }),
  getCourseLeaveList: (data: HoldingId) =>
    requestGet<PageResult<CourseLeaveRecord>>({ url: '/ptBusiness/cardPage', data }),
  getScheduleClassComplete: (data: HoldingId) =>
    requestGet<CourseSchedule[]>({ url: '/ptBusiness/search/scheduleClassComplete', data }),
}
