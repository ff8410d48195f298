import type { Department } from '../../../src/api/staff/department'
import type { Staff } from '../../../src/api/staff/staff'

type Line = [id: string, name: string, parentId?: string]

const headOffice: Line[] = [
  ['1', '澜山健身总部'],
  ['11', '运营部', '1'],
  ['111', '区域运营组', '11'],
  ['12', '财务部', '1'],
  ['13', '培训部', '1'],
]

const storeTemplate: Line[] = [
  ['2', '门店'],
  ['21', '店务部', '2'],
  ['22', '会籍部', '2'],
  ['23', '私教部', '2'],
  ['231', '私教一组', '23'],
  ['232', '私教二组', '23'],
  ['24', '前厅部', '2'],
]

const nameOf = (id: string) => [...headOffice, ...storeTemplate].find(([own]) => own === id)?.[1] ?? ''

/** Where a staff member stands: the ids from the root down, and the department's own name. */
export const placeIn = (id: string) => ({
  fullPath: [...id].map((_, index) => id.slice(0, index + 1)).join(','),
  name: nameOf(id),
})

export const isEmployed = (staff: Staff) => staff.status !== 3

/** One tree, the root first. Each id holds those of its parents as its beginning, so a branch is found by it. */
const tree = (lines: Line[], departmentsOfStaff: string[], prefix = ''): Department[] =>
  lines.map(([id, name, parentId]) => ({
    id: prefix + id,
    ...(parentId && { parentId: prefix + parentId }),
    level: id.length,
    name,
    count: departmentsOfStaff.filter((own) => own.startsWith(id)).length,
  }))

const lastOf = (fullPath?: string) => fullPath?.split(',').at(-1)

export const headOfficeDepartmentOf = (staff: Staff) => lastOf(staff.entryBrandInfo?.dept?.fullPath)
export const storeDepartmentOf = (staff: Staff) => lastOf(staff.entryStoreInfo?.pubDept?.fullPath)

const departmentsOf = (staff: Staff[], departmentOf: (staff: Staff) => string | undefined) =>
  staff.filter(isEmployed).flatMap((member) => departmentOf(member) ?? [])

export const headOfficeTree = (staff: Staff[]) => tree(headOffice, departmentsOf(staff, headOfficeDepartmentOf))

/** What all stores follow. */
export const templateTree = (staff: Staff[]) => tree(storeTemplate, departmentsOf(staff, storeDepartmentOf))

export const storeTree = (storeId: number, staffOfStore: Staff[]) =>
  tree(storeTemplate, departmentsOf(staffOfStore, storeDepartmentOf), String(storeId))
