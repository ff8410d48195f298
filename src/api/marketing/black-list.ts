import { requestGet, requestPost, type PageQuery, type PageResult, type RequestOptions } from '@/utils/request'
import type { MemberMention } from '../member'

interface ListedMember extends MemberMention {
  id: number
  /** The home store. */
  storeId: number
  storeName?: string
  /** May be empty. */
  remark: string
}

/** A member who may not buy, renew or upgrade. */
export interface BlackListRecord extends ListedMember {
  createUserName: string
  createTime: string
}

/** An entry that was removed. */
export interface BlackListHistoryRecord extends ListedMember {
  addUserName: string
  addTime: string
  removeUserName: string
  /** When it was removed. */
  createTime: string
}

interface ListedMemberQuery extends PageQuery {
  userId?: number | string
  storeId?: number | string
  phone?: string
}

export interface BlackListQuery extends ListedMemberQuery {
  /** Operator id. */
  createUser?: number
  createStartTime?: string
  createEndTime?: string
}

export interface BlackListHistoryQuery extends ListedMemberQuery {
  /** Operator ids. */
  addUserId?: number
  removeUserId?: number
  addStartTime?: string
  addEndTime?: string
  removeStartTime?: string
  removeEndTime?: string
}

export const blackListApi = {
  blackListPage: (data: BlackListQuery) =>
    requestGet<PageResult<BlackListRecord>>({ url: '/blackList/search/page', data }),
  blackListHistoryPage: (data: BlackListHistoryQuery) =>
    requestGet<PageResult<BlackListHistoryRecord>>({ url: '/blackList/search/history/page', data }),
  blackListAdd: (data: { userId: string; remark: string }) => requestPost({ url: '/blackList/edit/add', data }),
  blackListRemove: (data: { userId: number | string }) => requestPost({ url: '/blackList/edit/remove', data }),
  /** Only true itself means that the member is listed. */
  isInBlackList: (data: { userId: number | string }, options?: Partial<RequestOptions>) =>
    requestGet<boolean | null>({ url: '/blackList/common/isInBlackList', data, ...options }),
}
