/*
 * Turns the classes of the world into pages of rows, either for a tab of the class list or for one
 * member. Both ways first collect light rows that carry the lesson's own fields for sorting, then
 * cut the page, and build the full answer just for what is on it. A row stands for a whole class
 * or for a single place in it, depending on the tab. Nothing here changes the world.
 */
import type { CourseSchedule } from '../../src/api/business'
import { ClassStatus } from '../../src/utils/enumerations/training'
import { id, ids, maybe, paging, text, whole, type Taken } from '../fields'
import { holdsText, isOneOf, isWithin, matches, pageOf } from '../lists'
import { WaitsFor, type ClassRecord, type Place } from '../world/class/classes'
import type { World } from '../world/world'
import { classRow, placeRow } from './rows'

/** Which places a tab is about, and whether each has a row of its own. */
interface Tab {
  holds: (place: Place) => boolean
  isByMember?: boolean
}

/**
 * By default a class gets one row that shows its fitting places together.
 */
const withStatus = (status: number, isByMember = false): Tab => ({ holds: (place) => place.status === status, isByMember })
/**
 * Signed-out places are split by whose confirmation they wait for, so one class can show up under
 * both of these tabs with different members.
 */
const waitingFor = (whom: number): Tab => ({
  holds: ({ status, confirmType }) => status === ClassStatus.SIGNED_OUT && confirmType === whom,
  isByMember: true,
})

/**
 * Keyed by the `status` of the request, which names a tab: 3 and 6 both look for signed-out
 * places. A number without an entry gives an empty list, not an error.
 */
const tabs: Record<number, Tab | undefined> = {
  1: withStatus(ClassStatus.BOOKED),
  2: withStatus(ClassStatus.RUNNING),
  3: waitingFor(WaitsFor.MEMBER),
  4: withStatus(ClassStatus.DONE),
  5: withStatus(ClassStatus.CANCELLED, true),
  6: waitingFor(WaitsFor.MANAGER),
}

export const classFilter = {
  ...paging,
  status: whole,
  storeId: maybe(ids),
  courseName: maybe(text),
  userId: maybe(id),
  coachId: maybe(ids),
  teachingMethod: maybe(whole),
  scheduleStartTime: maybe(text),
  scheduleEndTime: maybe(text),
}

const nextFirst = 'schedule_start_time,asc'
const latestFirst = 'schedule_start_time,desc'

/**
 * The times are there to sort by; `show` is put off until the page is known.
 */
interface Row {
  scheduleStartTime: string
  createTime: string
  show: () => CourseSchedule
}

const memberRows = (world: World, lesson: ClassRecord, places: Place[]): Row[] =>
  places.map((place) => ({ ...lesson, show: () => placeRow(world, lesson, place) }))

/**
 * With 200 rows and a page size of 10, `show` runs at most 10 times, which spares the lookups of
 * names and preparations for the others.
 */
function pageRows(rows: Row[], order: { page: number; size?: number; sort?: string }) {
  const page = pageOf(rows, order)
  return { ...page, records: page.records.map(({ show }) => show()) }
}

/** A list of classes by tab; `wanted` goes through their places. */
export function pageClasses(world: World, filter: Taken<typeof classFilter>, wanted: (place: Place) => boolean = () => true) {
  const { page, size, sort, status, storeId, courseName, userId, coachId, teachingMethod, scheduleStartTime, scheduleEndTime } = filter
  const tab = tabs[status]
  const courses = new Map(world.teachableCourses.map((course) => [course.id, course.name]))
  const rows = world.classes.flatMap((lesson) => {
    // Without a tab, `holds` is not called and no place gets through.
    const places = lesson.places.filter((place) => tab?.holds(place) && wanted(place))
    // The last condition also drops classes that have no fitting place at all, because `some` is
    // false for an empty list.
    const isMeant =
      isOneOf(lesson.storeId, storeId) &&
      isOneOf(lesson.coachId, coachId) &&
      matches(lesson, { teachingMethod }) &&
      holdsText(courses.get(lesson.courseId), courseName) &&
      isWithin(lesson.scheduleStartTime, scheduleStartTime, scheduleEndTime) &&
      places.some((place) => matches(place, { userId }))
    if (!isMeant) return []
    // Here a wanted member narrows the rows to that member's places; in the row of a whole class
    // the others of the tab stay visible.
    if (tab?.isByMember) return memberRows(world, lesson, places.filter((place) => matches(place, { userId })))
    return [{ ...lesson, show: () => classRow(world, lesson, places) }]
  })
  // An empty `sort` falls back to the default too, hence `||`.
  return pageRows(rows, { page, size, sort: sort || (status === ClassStatus.BOOKED ? nextFirst : latestFirst) })
}

/** One member's places, a row each. */
export function pageOfMember(
  world: World,
  { userId, scheduleStartTime, scheduleEndTime, ...order }: { userId: number; scheduleStartTime?: string; scheduleEndTime?: string; page: number; size?: number; sort?: string },
  belongs: (place: Place) => boolean = () => true,
) {
  // The period is checked on the class before its places are spread into rows.
  const rows = world.classes
    .filter((lesson) => isWithin(lesson.scheduleStartTime, scheduleStartTime, scheduleEndTime))
    .flatMap((lesson) => memberRows(world, lesson, lesson.places.filter((place) => place.userId === userId && belongs(place))))
  return pageRows(rows, { ...order, sort: order.sort || latestFirst })
}
