import { expect, test } from 'vitest'
import type { Department, DepartmentStaff } from '../../src/api/staff/department'
import type { StaffEntryRecord } from '../../src/api/staff/staff'
import type { PageResult } from '../../src/utils/request'
import { signedIn } from '../test-client'

test.each([
  ['the head office', { subjectId: 1, type: 1 }, 'GET /brand/dept/search/allList'],
  ['a store', { subjectId: 101, type: 2 }, 'GET /store/dept/search/allList'],
] as const)('each department of %s counts the people in it and below, as its lists name them', (_, subject, request) => {
  const { send } = signedIn()
  const departments = send<Department[]>(request, subject)
  const peopleIn = ({ id }: Department): DepartmentStaff[] => [
    ...send<DepartmentStaff[]>('GET /brand/search/staffList', { deptId: id }),
    ...departments.filter(({ parentId }) => parentId === id).flatMap(peopleIn),
  ]
  expect(departments[0].count).toBeGreaterThan(0)
  expect(departments.map((department) => peopleIn(department).length)).toEqual(departments.map(({ count }) => count))
})

test('a department shows the roles that its people have there', () => {
  const { send } = signedIn()
  const rolesIn = (deptId: string) =>
    send<DepartmentStaff[]>('GET /brand/search/staffList', { deptId }).find(({ staffName }) => staffName === '沈知行')?.roleNames
  expect(rolesIn('111')).toEqual(['品牌管理员'])
  expect(rolesIn('10221')).toEqual(['店长'])
})

test('staff and people from outside go through the same gates, each in a list of their own', () => {
  const { send } = signedIn()
  const list = (request: 'GET /staff/searchEntry/listStaffRecordPage' | 'GET /externalStaff/searchEntry/listStaffRecordPage', personType: number) =>
    send<PageResult<StaffEntryRecord>>(request, { page: 0, personType, storeId: 101, inOutType: 0 }).records
  const staff = list('GET /staff/searchEntry/listStaffRecordPage', 1)
  const outside = list('GET /externalStaff/searchEntry/listStaffRecordPage', 2)
  expect(staff.every(({ orgName, inOutType }) => orgName && inOutType === 0)).toBe(true)
  expect(new Set(outside.map(({ positionName }) => positionName))).toEqual(new Set(['保洁', '工程', '其它']))
  expect(() => list('GET /staff/searchEntry/listStaffRecordPage', 2)).toThrow('人员类型')
})
