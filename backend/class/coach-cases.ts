/*
 * Lists student cases by filter and shows one by its number. Cases store only the member's id, so
 * showCase looks up name and phone on each read, and both requests go through it. Nothing here
 * changes the world.
 */
import type { StudentCase } from '../../src/api/business'
import { endpoint, type Requests } from '../endpoint'
import { id, maybe, paging, text } from '../fields'
import { holdsText, isWithin, pageOf } from '../lists'
import { personOf } from '../names'
import { Refusal } from '../refusal'
import type { StudentCaseRecord } from '../world/class/student-cases'
import type { World } from '../world/world'

/**
 * A member who can't be found leaves an empty name and an undefined phone, and the case is still
 * shown.
 */
function showCase(world: World, record: StudentCaseRecord): StudentCase {
  const person = personOf(world, record.userId)
  return { ...record, userName: person?.name ?? '', phone: person?.phone }
}

export const coachCaseRequests = {
  'GET /coachCase/search/page': endpoint(
    {
      ...paging,
      caseName: maybe(text),
      userId: maybe(id),
      coachId: maybe(id),
      storeId: maybe(id),
      createBeginTime: maybe(text),
      createEndTime: maybe(text),
    },
    ({ page, size, sort, caseName, userId, coachId, storeId, createBeginTime, createEndTime }, { world }) => {
      // A filter that is left out lets all cases pass. The store is that of the member, not of the
      // case, so a case whose member is unknown drops out once a store is chosen; likewise one
      // without a coach list once a coach is chosen.
      const found = world.studentCases.filter(
        (record) =>
          holdsText(record.caseName, caseName) &&
          isWithin(record.createTime, createBeginTime, createEndTime) &&
          (!userId || record.userId === userId) &&
          (!coachId || record.coachIdList?.includes(coachId)) &&
          (!storeId || personOf(world, record.userId)?.storeId === storeId),
      )
      // Lists carry these five fields; the full record is left to the detail request.
      const show = (record: StudentCaseRecord) => {
        const { caseNo, caseName, userName, phone, createTime } = showCase(world, record)
        return { caseNo, caseName, userName, phone, createTime }
      }
      // Rows are shaped before paging, so pageOf works on userName and phone, which the stored
      // record doesn't supply.
      return pageOf(found.map(show), { page, size, sort })
    },
  ),

  'GET /coachCase/search/detail': endpoint({ caseNo: text }, ({ caseNo }, { world }) => {
    const record = world.studentCases.find((entry) => entry.caseNo === caseNo)
    if (!record) throw new Refusal('案例不存在')
    return showCase(world, record)
  }),
} satisfies Requests
