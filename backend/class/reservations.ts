/*
 * Answers the requests around booking: the lists and the calendar of booked classes, the choices a
 * booking form needs, and booking, moving and cancelling. The choices narrow from courses to
 * coaches to time slots, and the edits check the request again by themselves. Each edit finds its
 * class or makes one, runs its checks, and changes the world after that, so that a refusal leaves
 * no half-done booking. Refusals are thrown as `Refusal` with a text for the user, and what was
 * done is noted on the classes concerned.
 */
import { ClassOperationType, ClassStatus, ReserveMethod } from '../../src/utils/enumerations/training'
import { endpoint, type Requests } from '../endpoint'
import { id, ids, list, maybe, paging, record, text, whole } from '../fields'
import { isOneOf, sortRows } from '../lists'
import { Refusal } from '../refusal'
import { isFrozen, isLeft } from '../world/business/holdings'
import { isSoldIn } from '../world/business/products-shelf'
import { addClass, addGuests, classAt, comesTo, guestObstacle, timeObstacle, type Appointment, type Guest } from '../world/class/booking'
import { cancel, note, placesIn, type ClassRecord } from '../world/class/classes'
import { coachesFor, seatsTaken, timeSlots } from '../world/class/coach-hours'
import type { World } from '../world/world'
import { classWith } from './classes'
import { classFilter, pageClasses, pageOfMember } from './lists'
import { classRow } from './rows'

/**
 * The `scopeType` that limits a change to the members in `userIdList`; with another value the list
 * is ignored and the booked places are taken together.
 */
const oneOfSeveral = 1

/**
 * The obstacle checks return a reason or undefined; this turns a reason into an exception and lets
 * undefined pass.
 */
function refuse(reason: string | undefined) {
  if (reason) throw new Refusal(reason)
}

function courseWith(world: World, courseId: number) {
  const course = world.teachableCourses.find((entry) => entry.id === courseId)
  if (!course) throw new Refusal('课程不存在')
  return course
}

/** Held courses from which a class of this course can be taken. */
const usableCourses = (world: World, userId: number, courseName: string) =>
  world.courses.filter((held) => held.userId === userId && isLeft(held) && !isFrozen(held) && held.courseNames.includes(courseName))

/**
 * `lesson` is the class to be joined, if there is one, and `left` the class the guests are moving
 * away from. It changes nothing, so callers can run it before their first edit.
 */
function checkGuests(world: World, guests: Guest[], wanted: Appointment, lesson?: ClassRecord, left?: ClassRecord) {
  const { name, teachingMethod } = courseWith(world, wanted.courseId)
  // `teachingMethod` doubles as the number of seats: in a class of 3 with 2 taken, one is left and
  // two guests are refused. A new class offers the full number of its course.
  const seats = lesson ? lesson.teachingMethod - seatsTaken(lesson) : teachingMethod
  if (guests.length > seats) throw new Refusal(seats ? `该课程只剩${seats}个名额` : '该课程名额已满')
  // Somebody who already comes to this class would otherwise take a second seat in it.
  const double = lesson && guests.find(({ userId }) => comesTo(lesson, userId))
  if (double) throw new Refusal(`${double.userName}已预约这节课`)
  refuse(guestObstacle(world, guests, wanted, [lesson, left]))
  // A guest without a card passes. A card that is named has to belong to the guest, have something
  // left, not be frozen and cover the course, which is matched by name.
  const unpaid = guests.find(({ userId, cardId }) => cardId && !usableCourses(world, userId, name).some((held) => held.cardId === cardId))
  if (unpaid) throw new Refusal(`${unpaid.userName}所选的产品不能用于这门课程`)
}

/** The class that these members come to from now on: one that is there already, or a new one. `left` is where they came before. */
function seat(world: World, wanted: Appointment, guests: Guest[], left?: ClassRecord) {
  // The coach's time is checked just for a class that has yet to be made. `addClass` comes last,
  // because a refusal after it would leave a class without members.
  const lesson = classAt(world, wanted)
  if (!lesson) refuse(timeObstacle(world, wanted, world.clock.time()))
  checkGuests(world, guests, wanted, lesson, left)
  return lesson ?? addClass(world, wanted, courseWith(world, wanted.courseId), world.clock.time())
}

const appointment = { coachId: id, courseId: id, storeId: id, scheduleStartTime: text, scheduleEndTime: text }
/** What the club knows better. */
const names = { coachName: text, courseName: text, teachingMethod: whole }
const scope = { classNo: text, scopeType: whole, userIdList: list(id) }

/**
 * Works on booked places alone, so those that are running, done or cancelled stay untouched.
 * `isWhole` is measured against the booked ones: with three booked, naming two gives false, and
 * naming the three gives true whatever `scopeType` says.
 */
function placesToChange(lesson: ClassRecord, { scopeType, userIdList }: { scopeType: number; userIdList: number[] }) {
  const booked = placesIn(lesson, ClassStatus.BOOKED)
  const places = scopeType === oneOfSeveral ? booked.filter(({ userId }) => userIdList.includes(userId)) : booked
  if (!places.length) throw new Refusal('该预约已开始或已取消')
  return { places, isWhole: places.length === booked.length }
}

/**
 * '2026-03-18 08:00:00' becomes '2026-03-18'.
 */
const dayOf = (time: string) => time.slice(0, 10)

export const reservationRequests = {
  'GET /ptBusinessSchedule/search/page': endpoint(
    { ...classFilter, reserveMethod: maybe(whole) },
    ({ reserveMethod, ...filter }, { world }) =>
      pageClasses(world, filter, (place) => !reserveMethod || place.reserveMethod === reserveMethod),
  ),

  'GET /ptBusinessSchedule/common/page': endpoint(
    { ...paging, userId: id, status: whole, excludeType: maybe(whole) },
    ({ status: _all, excludeType: _none, ...filter }, { world }) => pageOfMember(world, filter),
  ),

  'GET /ptBusinessSchedule/search/calendar': endpoint(
    { startDate: text, endDate: text, coachIds: maybe(ids), userId: maybe(id), storeId: maybe(ids) },
    ({ startDate, endDate, coachIds, userId, storeId }, { world }) => {
      // Comparing days instead of full times keeps the last day in: '2026-03-18 22:30:00' would
      // sort after an `endDate` of '2026-03-18'.
      const lessons = world.classes.filter(
        (lesson) =>
          lesson.places.length > 0 && // everybody may have moved to another class
          dayOf(lesson.scheduleStartTime) >= startDate &&
          dayOf(lesson.scheduleStartTime) <= endDate &&
          isOneOf(lesson.coachId, coachIds) &&
          isOneOf(lesson.storeId, storeId) &&
          (!userId || lesson.places.some((place) => place.userId === userId)),
      )
      // A Map keeps the order in which keys were added, so sorting the lessons first puts the days
      // in order as well as the classes within a day. Days without classes get no entry.
      const byDay = new Map<string, ClassRecord[]>()
      for (const lesson of sortRows(lessons, 'schedule_start_time,asc'))
        byDay.set(dayOf(lesson.scheduleStartTime), [...(byDay.get(dayOf(lesson.scheduleStartTime)) ?? []), lesson])
      const show = (lesson: ClassRecord) => {
        // Takes the shared row and passes on what the calendar needs; of the members just name and
        // status remain, and '2026-03-18 08:00:00' is cut to '08:00'.
        const { classNo, avatar, coachName, courseName, teachingMethod, status, scheduleClassUserList = [] } = classRow(world, lesson)
        return {
          ...{ classNo, avatar, coachName, courseName, teachingMethod, status },
          startTime: lesson.scheduleStartTime.slice(11, 16),
          endTime: lesson.scheduleEndTime.slice(11, 16),
          scheduleClassUserList: scheduleClassUserList.map(({ userName, status }) => ({ userName, status })),
        }
      }
      return { records: [...byDay.values()].map((day) => ({ scheduleClassList: day.map(show) })) }
    },
  ),

  'GET /ptBusinessSchedule/search/findByStoreId': endpoint({ storeId: id }, ({ storeId }, { world }) =>
    world.members
      .filter((person) => person.storeId === storeId)
      .map(({ userId, name, phone }) => ({ userId, userName: name, phone })),
  ),

  'POST /ptBusinessSchedule/search/courseScheduleListByUserId': endpoint(
    { userIds: ids, reserveDate: text, storeId: id, coachId: maybe(id) },
    ({ userIds, reserveDate, storeId }, { world }) =>
      world.teachableCourses
        .filter(({ id: courseId, teachingMethod }) => teachingMethod >= userIds.length && coachesFor(world, courseId, storeId, reserveDate).length)
        .map((course) => {
          const covers = ({ courseList }: { courseList: { courseId: number }[] }) => courseList.some(({ courseId }) => courseId === course.id)
          // The first product that is sold in this store and covers the course stands for it. A
          // course without one is still listed, with its product fields undefined.
          const product = world.courseProducts.find((entry) => isSoldIn(entry, storeId) && covers(entry))
          const { spuId, spuName, skuId, skuName, imagePath: coverImage } = product ?? {}
          return { ...course, spuId, spuName, skuId, skuName, coverImage }
        }),
  ),

  'POST /ptBusinessSchedule/search/findByUserIdAndCourseId': endpoint({ courseId: id, userIds: ids }, ({ courseId, userIds }, { world }) => {
    // Held courses list what they cover by name, so the id has to be translated first. Members
    // without a usable card are answered with an empty list.
    const { name } = courseWith(world, courseId)
    return userIds.map((userId) => ({
      userId,
      courseCardResDtoList: usableCourses(world, userId, name).map(
        ({ cardId, spuName, imagePath, cardType, cardTag, teachingMethod, availableCount, totalCount }) => ({
          id: cardId,
          spuName,
          imagePath,
          courseKind: cardType,
          cardTag,
          teachingMethod,
          availableCount,
          totalCount,
        }),
      ),
    }))
  }),

  'POST /ptBusinessSchedule/search/findByCourseId': endpoint(
    { courseId: id, storeId: id, startTime: text, endTime: text },
    ({ courseId, storeId, startTime }, { world }) =>
      coachesFor(world, courseId, storeId, dayOf(startTime)).map(({ staffId, name, avatar }) => ({ staffId, name, avatar })),
  ),

  'POST /ptBusinessSchedule/search/courseScheduleWorkTimeGenerateTime': endpoint(
    { courseId: id, coachId: id, scheduleStartTime: text, scheduleEndTime: text },
    ({ courseId, coachId, scheduleStartTime }, { world }) =>
      timeSlots(world, courseWith(world, courseId), coachId, dayOf(scheduleStartTime), world.clock.time()),
  ),

  'POST /ptBusinessSchedule/edit/add': endpoint(
    {
      ...appointment,
      ...names,
      classNo: maybe(text),
      operatorName: text,
      scheduleClassUserList: list(record({ userId: id, userName: text, phone: text, cardId: maybe(id) })),
      cardId: maybe(id),
      spuId: maybe(id),
      spuName: maybe(text),
      skuId: maybe(id),
      skuName: maybe(text),
    },
    ({ classNo, operatorName, scheduleClassUserList: guests, coachId, courseId, storeId, scheduleStartTime, scheduleEndTime }, { world }) => {
      // Has to come before `seat`, which would accept an empty list and add a class for nobody.
      if (!guests.length) throw new Refusal('请选择会员')
      const wanted = { coachId, courseId, storeId, scheduleStartTime, scheduleEndTime }
      // With a `classNo` the guests join that class, and the coach, course and times of the
      // request are not used; without one, `seat` decides between joining and adding.
      const lesson = classNo ? classWith(world, classNo) : seat(world, wanted, guests)
      if (classNo) {
        // Called for its refusal alone: scope 0 asks for the booked places, and a class that has
        // none can't be joined this way.
        placesToChange(lesson, { scopeType: 0, userIdList: [] })
        // The class is its own appointment here, so guests are checked against its actual course
        // and times.
        checkGuests(world, guests, lesson, lesson)
      }
      addGuests(world, lesson, guests, world.clock.time(), ReserveMethod.COACH)
      note(lesson, ClassOperationType.BOOK, world.clock.time(), { operatorName })
    },
  ),

  'POST /ptBusinessSchedule/edit': endpoint(
    { ...appointment, ...names, ...scope, modifyReason: text, operatorName: text },
    ({ classNo, scopeType, userIdList, modifyReason, operatorName, coachId, scheduleStartTime, scheduleEndTime }, { world }) => {
      const lesson = classWith(world, classNo)
      const { places, isWhole } = placesToChange(lesson, { scopeType, userIdList })
      // Course and store stay those of the class, even though the request carries them too; a
      // change can touch coach and time.
      const { courseId, storeId } = lesson
      const wanted = { coachId, courseId, storeId, scheduleStartTime, scheduleEndTime }
      const time = world.clock.time()
      // True if a different class is found at the wanted appointment. Finding none, or this very
      // class, leaves the way free to move it as it is.
      const joinsAnother = ![undefined, lesson].includes(classAt(world, wanted))
      // A whole class that joins no other is moved in place and keeps its `classNo` and history.
      // In the other cases the places go elsewhere: when two of three members change to 10:00,
      // they join or get a class there and the third stays behind.
      if (isWhole && !joinsAnother) {
        refuse(timeObstacle(world, wanted, time, lesson))
        refuse(guestObstacle(world, places, wanted, [lesson]))
        Object.assign(lesson, wanted)
      } else {
        // Runs before the places are taken out, so that a refusal leaves the members where they
        // were.
        const target = seat(world, wanted, places, lesson)
        // `includes` compares the objects themselves, and the same objects are pushed to the
        // target, so a place keeps its card and other details on the way.
        lesson.places = lesson.places.filter((place) => !places.includes(place))
        target.places.push(...places)
        // When places change class, both classes get the note: the new one here, the old one
        // below.
        note(target, ClassOperationType.CHANGE, time, { operatorName, remark: modifyReason })
      }
      note(lesson, ClassOperationType.CHANGE, time, { operatorName, remark: modifyReason })
    },
  ),

  'POST /ptBusinessSchedule/edit/cancel': endpoint(
    { ...scope, operatorName: text, remark: text },
    ({ classNo, remark, operatorName, ...whom }, { world }) => {
      const lesson = classWith(world, classNo)
      // `placesToChange` is evaluated first and throws if nothing is booked, in which case
      // `cancel` does not run.
      cancel(lesson, placesToChange(lesson, whom).places, operatorName, remark, world.clock.time())
    },
  ),
} satisfies Requests
