import type { RoleDetail } from '../../../src/api/staff/role'
import type { Staff } from '../../../src/api/staff/staff'
import type { Store } from '../../../src/api/store'
import { dayFormat, timeFormat } from '../clock'
import { placeIn } from './departments'
import { boSystem, brandSystem, storeSystem } from '../systems'
import type { Tools } from '../tools'

const male = 1
const female = 2

/** Role ids, see roles.ts. */
const role = { admin: 1, finance: 2, bo: 3, manager: 4, advisor: 5, coachManager: 6, coach: 7, reception: 8, trainee: 9 }

interface Account {
  id: number
  name: string
  sex: number
  roles: number[]
  /** Department in the head office. */
  brandDepartment?: string
  storeDepartment?: string
  stores?: number[] | 'all'
  /** 2 frozen, 3 ended. */
  status?: number
}

const advisor = (id: number, name: string, sex: number, stores: number[], status?: number): Account => ({
  id,
  name,
  sex,
  roles: [role.advisor],
  storeDepartment: '22',
  stores,
  status,
})

const coach = (id: number, name: string, sex: number, store: number, storeDepartment: string, status?: number): Account => ({
  id,
  name,
  sex,
  roles: [role.coach],
  storeDepartment,
  stores: [store],
  status,
})

const accounts: Account[] = [
  { id: 1001, name: '林若溪', sex: female, roles: [role.admin], brandDepartment: '11' },
  { id: 1002, name: '周明远', sex: male, roles: [role.finance], brandDepartment: '12' },
  {
    id: 1003,
    name: '沈知行',
    sex: male,
    roles: [role.admin, role.manager, role.bo],
    brandDepartment: '111',
    storeDepartment: '21',
    stores: 'all',
  },
  { id: 1004, name: '陈嘉树', sex: male, roles: [role.manager], storeDepartment: '21', stores: [101] },
  { id: 1005, name: '许清禾', sex: female, roles: [role.manager], storeDepartment: '21', stores: [102] },
  { id: 1006, name: '顾南星', sex: female, roles: [role.manager, role.coach], storeDepartment: '21', stores: [103] },
  advisor(1007, '宋以宁', female, [101]),
  advisor(1008, '韩东篱', male, [101]),
  advisor(1009, '叶知夏', female, [102]),
  advisor(1010, '方亦然', male, [102]),
  advisor(1011, '白榆', female, [103]),
  advisor(1012, '江临川', male, [101, 103]),
  { id: 1013, name: '秦砚', sex: male, roles: [role.coachManager, role.coach], storeDepartment: '23', stores: [101] },
  coach(1014, '罗一舟', male, 101, '231'),
  coach(1015, '苏晚晴', female, 101, '232'),
  coach(1016, '石砺', male, 102, '231'),
  coach(1017, '唐棠', female, 102, '232'),
  coach(1018, '魏行之', male, 103, '231'),
  coach(1019, '杜若', female, 103, '232'),
  { id: 1020, name: '何小满', sex: female, roles: [role.reception], storeDepartment: '24', stores: [101] },
  { id: 1021, name: '丁一', sex: male, roles: [role.reception], storeDepartment: '24', stores: [102] },
  { id: 1022, name: '乔木', sex: male, roles: [role.reception], storeDepartment: '24', stores: [103] },
  { id: 1023, name: '夏至', sex: female, roles: [role.trainee], storeDepartment: '22', stores: [101] },
  advisor(1024, '袁野', male, [102], 2),
  coach(1025, '冯远山', male, 103, '231', 3),
]

/** Salary groups by store department; the head office has none. */
const salaryGroups: Record<string, string> = { 21: '店长组', 22: '会籍提成组', 23: '私教课时组', 24: '前厅固定组' }

/** The brand's staff accounts: phone "1000000" and the id, account number 4000 above the id. */
export function makeStaff({ clock, random, files }: Tools, roles: RoleDetail[], stores: Store[]): Staff[] {
  const now = clock.now()
  return accounts.map(({ id, name, sex, status = 1, ...account }) => {
    const held = roles.filter((entry) => account.roles.includes(entry.id))
    const rolesIn = (...systemTypes: number[]) => {
      const own = held.filter(({ systemType }) => systemTypes.includes(systemType))
      return { roleNames: own.map((entry) => entry.name), roleIds: own.map((entry) => entry.id) }
    }
    const worksIn = stores.filter((store) => account.stores === 'all' || account.stores?.includes(store.id))
    const brandPlace = account.brandDepartment && placeIn(account.brandDepartment)
    const storePlace = account.storeDepartment && placeIn(account.storeDepartment)
    const hired = now.subtract(random.whole(60, 700), 'day').hour(random.whole(9, 17))
    return {
      id,
      operatorId: id + 4000,
      name,
      sex,
      status,
      phone: `1000000${id}`,
      // Every fourth has no picture.
      ...(id % 4 !== 1 && { avatar: files.portrait(id, sex), photoUrl: files.portrait(id, sex) }),
      createTime: hired.format(timeFormat),
      entryDate: hired.format(dayFormat),
      birthday: now.subtract(random.whole(22 * 365, 42 * 365), 'day').format(dayFormat),
      groupName: salaryGroups[account.storeDepartment?.slice(0, 2) ?? ''],
      entryType: [1, 2],
      inType: [...(brandPlace ? [1] : []), ...(storePlace ? [2] : [])],
      deptNames: [brandPlace, storePlace].flatMap((place) => (place ? [place.name] : [])),
      ...(brandPlace && {
        brandRoleNames: rolesIn(brandSystem).roleNames,
        brandDeptNames: [brandPlace.name],
        entryBrandInfo: { dept: { subjectId: 1, ...brandPlace }, ...rolesIn(brandSystem, boSystem) },
      }),
      ...(storePlace && {
        storeRoleNames: rolesIn(storeSystem).roleNames,
        storeDeptNames: [storePlace.name],
        entryStoreInfo: {
          scopeType: account.stores === 'all' ? 1 : 2,
          storeNames: worksIn.map((store) => store.name),
          storeIds: worksIn.map((store) => store.id),
          pubDept: storePlace,
          ...rolesIn(storeSystem),
        },
      }),
    }
  })
}
