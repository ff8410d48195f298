import { requestGet, requestPost, type PageQuery, type PageResult } from '@/utils/request'
import type { StaffEntryQuery, StaffEntryRecord } from './staff'

/** Somebody who works in a store without an account, such as a cleaner. */
export interface ExternalStaff {
  /** Also the text of the entry QR code. */
  id: number
  name: string
  phone: string
  storeName: string
  /** ExternalStaffPost. */
  post: number
  /** 1 fixed QR code, 2 face. */
  entryType: number[]
  createUserName: string
  createTime: string
}

export interface ExternalStaffQuery extends PageQuery {
  name?: string
  post?: number
  storeId?: string
  /** Days. */
  beginTime?: string
  endTime?: string
}

export const externalStaffApi = {
  getExternalStaffPage: (data: ExternalStaffQuery) =>
    requestPost<PageResult<ExternalStaff>>({ url: '/externalStaff/search/page', data }),
  getExternalStaffEntryRecordPage: (data: StaffEntryQuery & { personType: 2 }) =>
    requestGet<PageResult<StaffEntryRecord>>({ url: '/externalStaff/searchEntry/listStaffRecordPage', data }),
  getExternalStaffDetail: (data: { staffId: string }) =>
    requestGet<ExternalStaff | null>({ url: '/externalStaff/detail', data }),
}
