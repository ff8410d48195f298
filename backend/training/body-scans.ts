import type { BodyMeasureRecord } from '../../src/api/training/body-measure'
import { endpoint, type Requests } from '../endpoint'
import { flag, id, maybe, paging, text } from '../fields'
import { isWithin, pageOf } from '../lists'
import { personOf, storeName } from '../names'
import { Refusal } from '../refusal'
import { ageOn } from '../world/clock'
import { readingsOf, type BodyScan } from '../world/training/body-scans'
import type { World } from '../world/world'

const period = { ...paging, coachRole: flag, storeId: maybe(id), startTime: maybe(text), endTime: maybe(text) }

/** One page of scans with who was measured; null: not of this list. */
function scanPage(
  world: World,
  take: { page: number; size?: number; sort?: string; startTime?: string; endTime?: string },
  show: (scan: BodyScan) => Partial<BodyMeasureRecord> | null,
) {
  const rows = world.bodyScans
    .filter(({ createTime }) => isWithin(createTime, take.startTime, take.endTime))
    .flatMap((scan) => {
      const person = show(scan)
      return person ? [{ scan, person, createTime: scan.createTime }] : []
    })
  const page = pageOf(rows, take)
  return { ...page, records: page.records.map(({ scan, person }): BodyMeasureRecord => ({ ...scan, ...readingsOf(scan), ...person })) }
}

const membersScans = endpoint({ ...period, userId: maybe(id) }, ({ userId, storeId, coachRole, ...take }, { world }) => {
  if (coachRole) throw new Refusal('这里只有会员的体测记录')
  return scanPage(world, take, (scan) => {
    const person = scan.userId && (!userId || scan.userId === userId) && personOf(world, scan.userId)
    if (!person || (storeId && person.storeId !== storeId)) return null
    const { name, phone, photo, gender, birthday } = person
    const age = birthday ? ageOn(world.clock.day(), birthday) : undefined
    return { userName: name, phone, avatar: photo, gender, age, storeName: storeName(world, person.storeId) }
  })
})

export const bodyScanRequests = {
  'GET /ptMemberBodyMeasure/search': membersScans,
  'GET /ptMemberBodyMeasure/common/search': membersScans,

  'GET /coachBodyMeasure/search': endpoint(
    { ...period, staffId: maybe(id) },
    ({ staffId, storeId, coachRole, ...take }, { world }) => {
      if (!coachRole) throw new Refusal('这里只有教练的体测记录')
      return scanPage(world, take, (scan) => {
        const coach = scan.staffId && (!staffId || scan.staffId === staffId) && world.coaches.find((one) => one.staffId === scan.staffId)
        if (!coach || (storeId && !coach.storeList?.some((store) => store.id === storeId))) return null
        return { staffName: coach.name, phone: coach.phone, avatar: coach.avatar, gender: coach.sex, storeName: coach.storeName }
      })
    },
  ),
} satisfies Requests
