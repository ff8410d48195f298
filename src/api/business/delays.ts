import { requestGet, requestPost, type PageQuery, type PageResult } from '@/utils/request'
import type { MemberCard } from './holdings'

/** One delay of one held card; the status fields are the card's as it stands now. */
export interface CardDelayRecord
  extends Pick<MemberCard, 'cardId' | 'cardNo' | 'spuName' | 'imagePath' | 'useStoreType' | 'cardKind' | 'cardTagName'>,
  Pick<MemberCard, 'userId' | 'userName' | 'phone' | 'gender' | 'activeTime'>,
  Pick<MemberCard, 'status' | 'freezeStatus' | 'freezeSource' | 'finishSource' | 'customStatus'> {
  id: number
  delayDays: number
  /** End of the card before and after this delay. */
  expireTime: string
  delayExpireTime: string
  delayReason: string
  operatorName: string
  buyStoreName?: string
  createTime: string
}

export interface DelayForm {
  cardIds: (number | string)[]
  /** As typed. */
  delayDays: string
  delayReason: string
}

export interface DelayRecordQuery extends PageQuery {
  /** 2: only what can be withdrawn. */
  filterEffect?: 2
  spuName?: string
  userId?: number | string
  useStoreType?: number
  cardKind?: number
  buyStoreId?: number | string
  buyStartTime?: string
  buyEndTime?: string
  expireStartTime?: string
  expireEndTime?: string
}

type DelayIds = { ids: (number | string)[] }

export const delayRequests = {
  cardDelay: (data: DelayForm) => requestPost({ url: '/cardDelay/edit/delay', data }),
  courseDelay: (data: DelayForm) => requestPost({ url: '/ptBusinessDelay/edit/delay', data }),
  /** Asked before cancelDelay: whether these delays may be withdrawn. */
  cancelDelayValid: (data: DelayIds) => requestPost({ url: '/cardDelay/edit/cancelDelayValid', data }),
  cancelDelay: (data: DelayIds) => requestPost({ url: '/cardDelay/edit/cancelDelay', data }),
  delayRecordPage: (data: DelayRecordQuery) =>
    requestGet<PageResult<CardDelayRecord>>({ url: '/cardDelay/search/delayRecordPage', data }),
}
