import { requestGet } from '@/utils/request'

/** A department of the head office, of a store, or of the template that all stores follow. */
export interface Department {
  /** Digits, unique over all trees. */
  id: string
  parentId?: string
  /** The root has 1. */
  level: number
  name: string
  /** Staff in it and below. */
  count: number
}

export interface DepartmentStaff {
  staffName: string
  avatar?: string
  roleNames: string[]
}

type BrandSubject = { subjectId: number | string; type: 1 }
type StoreSubject = { subjectId: number | string; type: 2 }

const list = (url: string, data?: object) => requestGet<Department[]>({ url, data })

/** Each list is flat and describes a tree. The common twins are for those who may lack the area's permission. */
export const departmentApi = {
  /** The organisation that all stores share; its first entry is the root. */
  getStorePublicDeptAllList: () => list('/store/deptPub/search/allList'),
  commonGetStorePublicDeptAllList: () => list('/store/deptPub/common/allList'),
  getBrandDeptAllList: (data: BrandSubject) => list('/brand/dept/search/allList', data),
  commonGetBrandDeptAllList: (data: BrandSubject) => list('/brand/dept/common/allList', data),
  getStoreDeptAllList: (data: StoreSubject) => list('/store/dept/search/allList', data),
  getBrandStaffList: (data: { deptId: number | string }) =>
    requestGet<DepartmentStaff[]>({ url: '/brand/search/staffList', data }),
}
