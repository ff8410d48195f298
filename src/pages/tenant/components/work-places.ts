import type { Department } from '@/api/staff/department'
import type { Staff } from '@/api/staff/staff'
import type { DetailFact } from '@/components/common/fact-cards'
import { isSameId } from '@/utils/same-id'

export const [headOffice, stores] = [1, 2]

/** Where somebody works: in the head office, in stores, or both. */
export function workPlaces({ inType = [], entryBrandInfo, entryStoreInfo }: Staff) {
  const named = [headOffice, stores].filter((place) => inType.includes(place))
  if (named.length) return named
  return [...(entryBrandInfo ? [headOffice] : []), ...(entryStoreInfo ? [stores] : [])]
}

type OwnDepartment = { fullPath?: string; name?: string }
type Known = Pick<Department, 'id' | 'name'>[]

/** From the top down. A path of ids that can't be read whole gives way to the department's own name. */
export function departmentText({ fullPath = '', name }: OwnDepartment = {}, departments: Known) {
  const isReadable = /[^\d,\s]/.test(fullPath)
  if (isReadable) return fullPath
  const names = fullPath.split(',').map((id) => departments.find((one) => isSameId(one.id, id.trim()))?.name)
  return names.every((one) => one) ? names.join(' / ') : name
}

const joined = (names: string[] = [], ids: number[] = []) => (names.length ? names : ids).join('、')

export function placeFacts({ entryBrandInfo, entryStoreInfo }: Staff, place: number, departments: Known): DetailFact[] {
  if (place === headOffice)
    return [
      { label: '组织机构', value: departmentText(entryBrandInfo?.dept, departments) },
      { label: '角色', value: joined(entryBrandInfo?.roleNames, entryBrandInfo?.roleIds) },
    ]
  return [
    { label: '门店范围', value: ['', '全部门店', '部分门店'][entryStoreInfo?.scopeType ?? 0] },
    { label: '门店', value: joined(entryStoreInfo?.storeNames, entryStoreInfo?.storeIds) },
    { label: '门店统一组织机构', value: departmentText(entryStoreInfo?.pubDept, departments) },
    { label: '角色', value: joined(entryStoreInfo?.roleNames, entryStoreInfo?.roleIds) },
  ]
}
