import { requestGet, type PageQuery, type PageResult } from '@/utils/request'
import type { Role } from './staff'

/** One entry of the brand's permission list: flat, siblings in the order of their ids. */
export interface PermissionNode {
  id: number
  /** Missing at the top. */
  parentId?: number
  name: string
  /** A role shows only the nodes of its own type. */
  systemType: number
}

export interface RoleDetail extends Role {
  /** Accounts that hold it. */
  count: number
  /** May hold line breaks. */
  description: string
  createUserName: string
  createTime: string
  /** Leaves of the permission list; only in the detail. */
  permissions?: { id: number }[]
}

export interface RoleQuery extends PageQuery {
  systemType?: number
  name?: string
  /** Days. */
  beginTime?: string
  endTime?: string
  /** Sent by the role filter of reports. */
  permTenantId?: number | string
  storeId?: number | string
}

export const roleApi = {
  getRolePage: (data: RoleQuery) => requestGet<PageResult<RoleDetail>>({ url: '/role/search/rolePage', data }),
  getRoleDetail: (data: { roleId: string }) => requestGet<RoleDetail | null>({ url: '/role/search/detail', data }),
  getBrandPermissionList: () => requestGet<PermissionNode[]>({ url: '/permission/brand/list' }),
}
