import type { Staff, StaffEntryRecord } from '../../../src/api/staff/staff'
import type { Store } from '../../../src/api/store'
import { addDays } from '../clock'
import { postNames, type ExternalStaffRecord } from './external-staff'
import type { Tools } from '../tools'

const days = 14

/** Lists filter by the store; replies name it. */
export type Pass = StaffEntryRecord & { storeId: number; isExternal: boolean }

type Person = Omit<Pass, 'requestNo' | 'inOutType' | 'entryMethod' | 'createTime'>

/** Everybody's way in and out through a store's gate on each of the last days, newest first. */
export function makePasses({ clock, random }: Tools, staff: Staff[], stores: Store[], external: ExternalStaffRecord[]) {
  const people: Person[] = [
    ...staff
      .filter(({ status, entryStoreInfo }) => status === 1 && entryStoreInfo)
      .map((member) => {
        const storeId = member.entryStoreInfo?.storeIds?.[0] ?? stores[0].id
        return {
          personId: member.id,
          personName: member.name,
          phone: member.phone ?? '',
          orgName: member.entryStoreInfo?.pubDept?.name,
          storeId,
          isExternal: false,
          storeName: stores.find(({ id }) => id === storeId)?.name ?? '',
        }
      }),
    ...external.map(({ id, name, phone, post, storeId, storeName }) => ({
      personId: id,
      personName: name,
      phone,
      positionName: postNames[post - 1],
      storeId,
      isExternal: true,
      storeName,
    })),
  ]
  const time = clock.time()
  const two = (from: number, to: number) => String(random.whole(from, to)).padStart(2, '0')
  const passes = Array.from({ length: days }, (_, daysAgo) => {
    const day = addDays(clock.day(), -daysAgo)
    return people.flatMap((person) =>
      [1, 0].map((inOutType) => {
        const hour = inOutType ? two(7, 9) : two(17, 21)
        const createTime = `${day} ${hour}:${two(0, 59)}:${two(0, 59)}`
        return { ...person, inOutType, entryMethod: random.pick(['人脸识别', '扫码']), createTime }
      }),
    )
  })
  return passes
    .flat()
    .filter(({ createTime }) => createTime <= time)
    .sort((a, b) => (a.createTime < b.createTime ? 1 : -1))
    .map((pass, index): Pass => ({ ...pass, requestNo: `P${String(100000 - index)}` }))
}
