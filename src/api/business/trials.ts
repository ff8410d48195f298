import { requestGet, type PageQuery, type PageResult } from '@/utils/request'
import type { GiftRecord } from '../member/gift'

/** One use of a trial card (an entry with it) or of a trial course (a completed class). */
export interface ExperienceRecord {
  id: number
  userId: number
  userName: string
  /** Stands in for a missing userName. */
  name?: string
  phone: string
  gender?: number
  photo?: string
  /** Home store. */
  userStoreId?: number
  userStoreName?: string
  /** Follower: of the member for cards, for personal training for courses. */
  staffId?: number
  staffName?: string
  coachId?: number
  /** Held trial card. */
  cardId?: number
  cardName?: string
  /** Trial product. */
  spuId: number
  spuName: string
  courseId?: number
  courseName?: string
  /** Who gave the class. */
  classCoachId?: number
  classCoachName?: string
  experienceTime: string
  createTime: string
  /** ProductCategory. */
  categoryLevel2: '0101' | '0102'
  customerTags?: { name: string }[]
  crossStoreMember?: boolean
  tips?: string[]
  storeId?: number
}

export interface GiftRecordQuery extends PageQuery {
  id?: number | string
  userId?: number | string
  userTypeTagId?: number | string
  donateReason?: string
  isUsed?: number
  /** Account of the giver: Staff.operatorId. */
  createUser?: number | string
  cardCategory?: string
  storeId?: number | string
  createTimeStart?: string
  createTimeEnd?: string
}

interface ExperienceQuery extends PageQuery {
  id?: number | string
  userId?: number | string
  userStoreId?: number | string
  experienceTimeStart?: string
  experienceTimeEnd?: string
}

export interface CardExperienceQuery extends ExperienceQuery {
  staffId?: number | string
  /** A trial product's spuId or a held card. */
  cardId?: number | string
}

export interface CourseExperienceQuery extends ExperienceQuery {
  coachId?: number | string
  /** A trial product's spuId. */
  courseId?: number | string
  classCoachId?: number | string
}

export const trialRequests = {
  getCardDonateRecordPage: (data: GiftRecordQuery) =>
    requestGet<PageResult<GiftRecord>>({ url: '/member/donateRecord/page', data }),
  getCardExperiencePage: (data: CardExperienceQuery) =>
    requestGet<PageResult<ExperienceRecord>>({ url: '/cardBusiness/search/experiencePage', data }),
  getCourseExperiencePage: (data: CourseExperienceQuery) =>
    requestGet<PageResult<ExperienceRecord>>({ url: '/ptBusiness/search/experiencePage', data }),
}
