/*
 * Finds coaches, filters them and shapes them for lists. Other files use coachWith to get one
 * coach or a refusal, coachesIn for those still active, and coachRow for the common fields. Status
 * isn't read from the record: it follows from current leave and working times whenever a row is
 * built.
 */
import type { Coach } from '../../src/api/business'
import { CoachWorkStatus } from '../../src/utils/enumerations/training'
import { endpoint, type Requests } from '../endpoint'
import { flag, id, maybe, paging, text, whole } from '../fields'
import { isWithin, pageOf } from '../lists'
import { Refusal } from '../refusal'
import { leaveNow } from '../world/class/coach-leaves'
import type { CoachRecord } from '../world/class/coaches'
import { isActiveStaff } from '../world/staff/people'
import { lastReadings } from '../world/training/body-scans'
import type { World } from '../world/world'

export function coachWith(world: World, staffId: number) {
  const coach = world.coaches.find((entry) => entry.staffId === staffId)
  if (!coach) throw new Refusal('教练不存在')
  return coach
}

/** What every list tells of a coach. */
export function coachRow(world: World, coach: CoachRecord): Coach {
  const { staffId, id, name, avatar, phone, sex, storeName, createTime, updateTime } = coach
  // The outer list may have entries with no times in them, so one entry with at least one time is
  // needed to count as scheduled.
  const isScheduled = coach.workTimeList.some(({ workTimeList }) => workTimeList.length)
  const { ON_LEAVE, WORKING, TO_BE_SCHEDULED } = CoachWorkStatus
  // Leave comes first: a coach on leave is shown so even with working times set.
  const status = leaveNow(world, staffId) ? ON_LEAVE : isScheduled ? WORKING : TO_BE_SCHEDULED
  return { staffId, id, name, avatar, phone, sex, storeName, status, createTime, updateTime }
}

/** The coaches of one store or of all; who has left is in no list. */
export function coachesIn(world: World, storeId?: number) {
  // Coach records don't say who has left, so that comes from the staff list; a set saves searching
  // it again for each coach.
  const active = new Set(world.staff.filter(isActiveStaff).map((member) => member.id))
  return (storeId ? world.coachesOf(storeId) : world.coaches).filter(({ staffId }) => active.has(staffId))
}

/** How the pages of coaches and of their schedules are filtered. */
export const coachFilter = {
  ...paging,
  coachId: maybe(id),
  storeId: maybe(id),
  startTime: maybe(text),
  endTime: maybe(text),
  client: whole,
}

/**
 * The time range applies to updateTime, the coach's last change, and not to leave or working
 * times.
 */
export const filteredCoaches = (
  world: World,
  { coachId, storeId, startTime, endTime }: { coachId?: number; storeId?: number; startTime?: string; endTime?: string },
) =>
  coachesIn(world, storeId).filter(
    ({ staffId, updateTime }) => (!coachId || staffId === coachId) && isWithin(updateTime, startTime, endTime),
  )

export const coachRequests = {
  'GET /coach/common/findCoachAll': endpoint(
    { storeId: maybe(id), freeze: maybe(whole) },
    ({ storeId, freeze }, { world }) => {
      // Without a store this is all coaches, including those who have left.
      const everybody = storeId ? world.coachesOf(storeId) : world.coaches
      // A freeze value other than 0 keeps those who have left in the list; 0 or none drops them.
      return (freeze ? everybody : coachesIn(world, storeId)).map(({ staffId, name, phone, avatar }) => ({ staffId, name, phone, avatar }))
    },
  ),

  'GET /coach/search/page': endpoint(
    { ...coachFilter, filterIncomplete: maybe(flag) },
    ({ page, size, sort, ...filter }, { world }) => {
      // Pages the stored records first, so leave and body scans are looked up just for the coaches
      // on the page. Sorting therefore sees the record's fields, not the computed status or bmi.
      const result = pageOf(filteredCoaches(world, filter), { page, size, sort })
      const show = (coach: CoachRecord): Coach => {
        // Not on leave, the three leave fields stay undefined.
        const { leaveDays, leaveStartTime, leaveEndTime } = leaveNow(world, coach.staffId) ?? {}
        const { experienceYear, classCount, jobCertificationList } = coach
        return {
          ...coachRow(world, coach),
          ...{ leaveDays, leaveStartTime, leaveEndTime, experienceYear, classCount },
          jobCertification: JSON.stringify(jobCertificationList ?? []),
          bmi: lastReadings(world.bodyScans.filter(({ staffId }) => staffId === coach.staffId))?.bmi as number | undefined,
        }
      }
      // Keeps whatever else pageOf returns and swaps the records for their shaped rows.
      return { ...result, records: result.records.map(show) }
    },
  ),
} satisfies Requests
