import type { DepartmentStaff } from '../../src/api/staff/department'
import { endpoint, type Requests } from '../endpoint'
import { id, text, whole } from '../fields'
import { Refusal } from '../refusal'
import {
  headOfficeDepartmentOf,
  headOfficeTree,
  isEmployed,
  storeDepartmentOf,
  storeTree,
  templateTree,
} from '../world/staff/departments'

const [ofBrand, ofStore] = [1, 2]

const headOffice = endpoint({ subjectId: id, type: whole }, ({ subjectId, type }, { world }) => {
  if (type !== ofBrand || subjectId !== world.brand.id) throw new Refusal('品牌不存在')
  return headOfficeTree(world.staff)
})

const template = endpoint({}, (_, { world }) => templateTree(world.staff))

export const departmentRequests = {
  'GET /brand/dept/search/allList': headOffice,
  'GET /brand/dept/common/allList': headOffice,
  'GET /store/deptPub/search/allList': template,
  'GET /store/deptPub/common/allList': template,

  'GET /store/dept/search/allList': endpoint({ subjectId: id, type: whole }, ({ subjectId, type }, { world }) => {
    if (type !== ofStore || !world.stores.some((store) => store.id === subjectId)) throw new Refusal('门店不存在')
    return storeTree(subjectId, world.staffOfStore(subjectId))
  }),

  // Of the head office and of stores alike: a department of a store begins with the store's id.
  'GET /brand/search/staffList': endpoint({ deptId: text }, ({ deptId }, { world }): DepartmentStaff[] => {
    const store = world.stores.find((one) => deptId.startsWith(String(one.id)))
    const own = store ? deptId.slice(String(store.id).length) : deptId
    const departmentOf = store ? storeDepartmentOf : headOfficeDepartmentOf
    return (store ? world.staffOfStore(store.id) : world.staff)
      .filter((member) => isEmployed(member) && departmentOf(member) === own)
      .map(({ name, avatar, brandRoleNames, storeRoleNames }) => ({
        staffName: name,
        avatar,
        roleNames: (store ? storeRoleNames : brandRoleNames) ?? [],
      }))
  }),
} satisfies Requests
