import type { CourseLeaveRecord, ExperienceRecord } from '../../src/api/business'
import { InOutType } from '../../src/utils/enumerations/member'
import { CardType } from '../../src/utils/enumerations/product'
import { ClassStatus } from '../../src/utils/enumerations/training'
import { classRow } from '../class/rows'
import { endpoint, type Requests } from '../endpoint'
import { id, maybe, paging, text } from '../fields'
import { isWithin, matches, pageOf } from '../lists'
import { keepersOf, mention, tagsOf } from '../member/rows'
import { personOf, staffName } from '../names'
import type { Held } from '../world/business/holdings'
import { isOnLeave, isOpenLeave } from '../world/member/leaves'
import type { Leave } from '../world/member/records'
import type { World } from '../world/world'

/** The leaves that have paused a course, and the one that pauses it now. */
function leavesOf(world: World, cardId: number) {
  const course = world.courses.find((held) => held.cardId === cardId)
  const ended = world.leaveDelays.filter((delay) => delay.cardId === cardId).map(({ leaveId }) => leaveId)
  return world.leaves.filter(
    (leave) =>
      ended.includes(leave.id) || (course && isOnLeave(course) && leave.userId === course.userId && isOpenLeave(leave)),
  )
}

const showLeave = ({ leaveStartTime, leaveEndTime, endTime, leaveDays, realLeaveDays, remark }: Leave): CourseLeaveRecord => ({
  leaveStartTime,
  realLeaveEndTime: endTime ?? leaveEndTime,
  realLeaveDays: realLeaveDays ?? leaveDays,
  remark,
})

/** Who tried the club, and with what. */
function showTrial(world: World, { userId, cardId, spuId, spuName, categoryLevel2 }: Held, time: string) {
  const person = personOf(world, userId)!
  const { storeId, storeName, staffId, staffName, coachId, coachName } = keepersOf(world, person)
  const follower = categoryLevel2 === '0101' ? { staffId, staffName } : { staffId: coachId, staffName: coachName }
  return {
    ...mention(person),
    ...follower,
    ...{ coachId, storeId, userStoreId: storeId, userStoreName: storeName },
    ...{ cardId, cardName: spuName, spuId, spuName, categoryLevel2 },
    experienceTime: time,
    createTime: time,
    customerTags: tagsOf(world, person.tagIds),
  }
}

const trialsIn = <T extends Held>(held: T[]) =>
  new Map(held.filter(({ cardType }) => cardType === CardType.TRIAL).map((entry) => [entry.cardId, entry]))

const trialFilters = {
  ...paging,
  id: maybe(id),
  userId: maybe(id),
  userStoreId: maybe(id),
  experienceTimeStart: maybe(text),
  experienceTimeEnd: maybe(text),
}

export const holdingHistoryRequests = {
  // In spite of its name: the leaves of one course.
  'GET /ptBusiness/cardPage': endpoint({ cardId: id }, ({ cardId }, { world }) =>
    pageOf(leavesOf(world, cardId).map(showLeave), { sort: 'leave_start_time,desc' }),
  ),

  'GET /ptBusiness/search/scheduleClassComplete': endpoint({ cardId: id }, ({ cardId }, { world }) =>
    world.classes
      .filter(({ places }) => places.some((place) => place.cardId === cardId && place.status === ClassStatus.DONE))
      .map((lesson) => classRow(world, lesson))
      .reverse(),
  ),

  'GET /cardBusiness/search/experiencePage': endpoint(
    { ...trialFilters, staffId: maybe(id), cardId: maybe(id) },
    ({ page, size, sort, id: visitId, userId, staffId, userStoreId: storeId, cardId, ...times }, { world }) => {
      const trials = trialsIn(world.cards)
      const rows = world.entries.flatMap(({ cardId: usedId, inOutType, requestNo, updateTime }): ExperienceRecord[] => {
        const card = trials.get(usedId)
        const isWanted =
          card &&
          inOutType === InOutType.IN &&
          (!visitId || Number(requestNo) === visitId) &&
          (!cardId || card.cardId === cardId || card.spuId === cardId) &&
          matches(personOf(world, card.userId)!, { userId, staffId, storeId }) &&
          isWithin(updateTime, times.experienceTimeStart, times.experienceTimeEnd)
        return isWanted ? [{ id: Number(requestNo), ...showTrial(world, card, updateTime) }] : []
      })
      return pageOf(rows, { page, size, sort })
    },
  ),

  'GET /ptBusiness/search/experiencePage': endpoint(
    // The trial product stands in courseId.
    { ...trialFilters, coachId: maybe(id), courseId: maybe(id), classCoachId: maybe(id) },
    ({ page, size, sort, id: placeId, userId, coachId, userStoreId: storeId, courseId: spuId, classCoachId, ...times }, { world }) => {
      const trials = trialsIn(world.courses)
      const rows = world.classes.flatMap((lesson) =>
        lesson.places.flatMap((place): ExperienceRecord[] => {
          const course = trials.get(Number(place.cardId))
          const isWanted =
            course &&
            place.status === ClassStatus.DONE &&
            matches(place, { id: placeId }) &&
            matches(course, { spuId }) &&
            matches(lesson, { coachId: classCoachId }) &&
            matches(personOf(world, course.userId)!, { userId, coachId, storeId }) &&
            isWithin(lesson.scheduleStartTime, times.experienceTimeStart, times.experienceTimeEnd)
          if (!isWanted) return []
          return [
            {
              id: place.id,
              ...showTrial(world, course, lesson.scheduleStartTime),
              courseId: lesson.courseId,
              courseName: world.teachableCourses.find((entry) => entry.courseId === lesson.courseId)?.name,
              classCoachId: lesson.coachId,
              classCoachName: staffName(world, lesson.coachId),
            },
          ]
        }),
      )
      return pageOf(rows, { page, size, sort })
    },
  ),
} satisfies Requests
