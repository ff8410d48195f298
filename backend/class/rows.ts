/*
 * Builds the answers about classes from the records of the world, which hold ids where a reader
 * wants names. `showClass` gives the common part, and the exported functions add either the places
 * of the class, a single place, or the details with history and evaluations. Names, photos and
 * preparation are looked up anew on each call, so nothing here has to be kept up to date.
 */
import type { CourseSchedule, ScheduleClassUser } from '../../src/api/business'
import { ClassStatus } from '../../src/utils/enumerations/training'
import { personOf, staffName, storeName } from '../names'
import { statusOf, type ClassRecord, type Place } from '../world/class/classes'
import type { World } from '../world/world'

const [nobody, some, everybody] = [1, 2, 3]

/** For how many of its members the class is prepared. */
function preparationStatus({ preparations }: World, { classNo, places }: ClassRecord) {
  // Cancelled places don't count: with three places, one of them cancelled and the other two
  // prepared, the answer is `everybody`.
  const coming = places.filter(({ status }) => status !== ClassStatus.CANCELLED)
  const prepared = coming.filter(({ userId }) => preparations.some((entry) => entry.classNo === classNo && entry.userId === userId))
  // Must be asked first, since a class to which no one comes has 0 of 0 prepared and would
  // otherwise pass for `everybody`.
  if (!prepared.length) return nobody
  return prepared.length < coming.length ? some : everybody
}

/**
 * A member who is not found still gets a row, without photo and gender.
 */
function showPlace(world: World, { classNo }: ClassRecord, place: Place): ScheduleClassUser {
  const person = personOf(world, place.userId)
  return { ...place, classNo, photo: person?.photo, gender: person?.gender }
}

/** What all answers tell of a class. */
function showClass(world: World, record: ClassRecord) {
  // Places and operations are taken out so that the raw lists don't end up in each row; the
  // callers add what they want to show.
  const { places: _places, operations: _operations, ...lesson } = record
  return {
    ...lesson,
    courseName: world.teachableCourses.find(({ id }) => id === lesson.courseId)?.name ?? '',
    coachName: staffName(world, lesson.coachId) ?? '',
    avatar: world.coaches.find(({ staffId }) => staffId === lesson.coachId)?.avatar,
    storeName: storeName(world, lesson.storeId),
    preparationStatus: preparationStatus(world, record),
  }
}

/** With all or some of its members. */
export const classRow = (world: World, lesson: ClassRecord, places = lesson.places): CourseSchedule => ({
  ...showClass(world, lesson),
  status: statusOf(lesson),
  scheduleClassUserList: places.map((place) => showPlace(world, lesson, place)),
})

/** A row about one member, whose status is the row's. */
export const placeRow = (world: World, lesson: ClassRecord, place: Place): CourseSchedule => ({
  ...showClass(world, lesson),
  status: place.status,
  scheduleClassUserResDTO: showPlace(world, lesson, place),
})

/**
 * `userEndTime` is the latest end among the places, compared as text, and stays undefined as long
 * as none of them has one.
 */
export const classDetail = (world: World, lesson: ClassRecord): CourseSchedule => ({
  ...classRow(world, lesson),
  userEndTime: lesson.places.reduce<string | undefined>((last, { endTime = '' }) => (endTime > (last ?? '') ? endTime : last), undefined),
  scheduleClassOperationRecordList: lesson.operations,
  evaluationList: world.evaluations
    .filter(({ classNo }) => classNo === lesson.classNo)
    .map(({ userId, evaluationNo, status }) => ({ userId, evaluationNo, status })),
})
