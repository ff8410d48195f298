import { requestGet, requestPost, type PageQuery, type PageResult } from '@/utils/request'
import type { MemberMention } from './lists'

export interface MemberLeave extends MemberMention {
  id: number
  /** Where it was applied for. */
  storeId: number
  storeName?: string
  /** The person's home store. */
  ownerStoreId: number
  ownerStoreName?: string
  /** First and last day; the member is on leave on both. */
  leaveStartTime: string
  leaveEndTime: string
  leaveDays: number
  /** How long an ended leave has paused the holdings. */
  realLeaveDays?: number
  /** LeaveStatus. */
  status: number
  /** 1 in the club, 2 in the member app. */
  applyWay: number
  applyOperatorId?: number
  applyOperatoreName: string
  applyTime: string
  remark: string
  cancelOperatoreId?: number
  cancelOperatoreName?: string
  cancelTime?: string
  /** LeaveEndWay. */
  endWay?: number
  endOperatorId?: number
  endOperatoreName?: string
  endTime?: string
}

/** An expiry that an ended leave has moved. */
export interface LeaveDelayRecord {
  id: number
  cardId: number
  spuName: string
  originalExpireTime: string
  newExpireTime: string
}

export interface MemberLeaveForm {
  userId: number | string
  userName: string
  phone: string
  storeId?: number | string
  storeName: string
  ownerStoreId?: number | string
  ownerStoreName?: string
  leaveStartTime: string
  leaveEndTime: string
  remark: string
  applyOperatorId?: number | string
  applyOperatoreName: string
}

export interface MemberLeaveQuery extends PageQuery {
  keyword?: string
  userId?: number | string
  status?: number
  storeId?: number | string
  operationStartTime?: string
  operationEndTime?: string
  /** Both bound the first day of the leave. */
  leaveStartTime?: string
  leaveEndTime?: string
}

export interface LeaveCandidateQuery {
  storeId: number | string
  /** 2: members who can take leave. */
  type: number
  phone?: string
  userName?: string
}

export const memberLeaveRequests = {
  getMemberLeavePage: (data: MemberLeaveQuery) =>
    requestGet<PageResult<MemberLeave>>({ url: '/memberLeave/search/page', data }),
  getMemberLeaveUserListByType: (data: LeaveCandidateQuery) =>
    requestGet<MemberMention[]>({ url: '/memberLeave/search/getUserListByType', data }),
  /** The leave that is requested or running. */
  findUserLeave: (data: { userId: number | string }) =>
    requestGet<MemberLeave | null>({ url: '/memberLeave/search/findUserLeave', data }),
  /** Rejects with the reason when the member may not take leave. */
  canMemberLeave: (data: { userId: number | string }) => requestGet({ url: '/member/common/canLeave', data }),
  getMemberLeaveDetail: (data: { id: number | string }) =>
    requestGet<MemberLeave | null>({ url: '/memberLeave/search/detail', data }),
  getMemberLeaveDelayRecordList: (data: { id: number | string }) =>
    requestGet<LeaveDelayRecord[]>({ url: '/memberLeave/search/leaveDelayRecordList', data }),
  addMemberLeave: (data: MemberLeaveForm) => requestPost({ url: '/memberLeave/edit/add', data }),
  completeMemberLeave: (data: {
    id: number | string
    endWay: number
    endOperatorId?: number | string
    endOperatorName: string
  }) => requestPost({ url: '/memberLeave/edit/complete', data }),
  cancelMemberLeave: (data: {
    id: number | string
    cancelOperatoreId?: number | string
    cancelOperatoreName: string
  }) => requestPost({ url: '/memberLeave/edit/cancel', data }),
}
