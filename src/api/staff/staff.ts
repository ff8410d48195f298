import { requestGet, requestPost, type PageQuery, type PageResult } from '@/utils/request'

/** A role of the brand in one system type. */
export interface Role {
  id: number
  name: string
  /** With systemType 2, "StoreManager" and "Coach" have a meaning for the app. */
  code: string
  systemType: number
}

interface EntryScope {
  roleNames?: string[]
  roleIds?: number[]
}

/** A staff account. Coach, follower and owner of a performance are always this record. */
export interface Staff {
  id: number
  /** The account: roles hang on it, and createUser fields of other records hold it. */
  operatorId: number
  name: string
  /** May be masked with "*". */
  phone?: string
  phoneRaw?: string
  avatar?: string
  photoUrl?: string
  sex?: number
  /** StaffStatus. */
  status?: number
  followUserCount?: number
  brandRoleNames?: string[]
  storeRoleNames?: string[]
  brandDeptNames?: string[]
  storeDeptNames?: string[]
  deptNames?: string[]
  createTime?: string
  birthday?: string
  birthDate?: string
  entryDate?: string
  hireDate?: string
  post?: number
  groupName?: string
  groupId?: number
  /** How the person enters: 1 fixed QR code, 2 face. */
  entryType?: number[]
  entryQrContent?: string
  /** 1 head office, 2 stores. */
  inType?: number[]
  entryBrandInfo?: EntryScope & { dept?: { subjectId?: number; fullPath?: string; name?: string } }
  entryStoreInfo?: EntryScope & {
    /** 1 all stores, 2 some. */
    scopeType?: number
    storeNames?: string[]
    storeIds?: number[]
    pubDept?: { fullPath?: string; name?: string }
  }
}

/** One pass of a staff member through a store's gate. */
export interface StaffEntryRecord {
  requestNo: string
  personId: number
  personName: string
  phone: string
  orgName?: string
  positionName?: string
  storeName: string
  /** 1 in, 0 out. */
  inOutType: number
  entryMethod?: string
  createTime: string
}

export interface StaffPageQuery extends PageQuery {
  status: number
  storeId?: number | string
  name?: string
  beginTime?: string
  endTime?: string
}

export interface StaffEntryQuery extends PageQuery {
  personType: number
  personName?: string
  storeId?: number | string
  inOutType?: number
  startTime?: string
  endTime?: string
}

export const staffApi = {
  listByStore: (data: { storeId: number | string }) =>
    requestGet<Staff[]>({ url: '/staff/listByStore', data, preventDuplicate: false }),
  listByBrand: () => requestGet<Staff[]>({ url: '/staff/list', preventDuplicate: false }),
  /** Operator id, as text, to that operator's roles. */
  listRoleByOperatorIds: (operatorIds: number[]) =>
    requestPost<Record<string, Role[] | undefined>>({
      url: '/permission/role/listByIds',
      data: operatorIds,
      showLoading: false,
    }),
  listPage: (data: StaffPageQuery) => requestGet<PageResult<Staff>>({ url: '/staff/search/page', data }),
  listEntryRecordPage: (data: StaffEntryQuery) =>
    requestGet<PageResult<StaffEntryRecord>>({ url: '/staff/searchEntry/listStaffRecordPage', data }),
  getDetail: (data: { staffId: number | string }) => requestGet<Staff | null>({ url: '/staff/detail', data }),
  getByRoleId: (data: { roleId: number | string }) => requestGet<Staff[]>({ url: '/staff/getByRoleId', data }),
}
