import type { CourseLeaveRecord, ExperienceRecord } from '../../src/api/business'
import { classRow } from '../class/rows'
import { endpoint, type Requests } from '../endpoint'
import { id, maybe, paging, text } from '../fields'
import { isWithin, matches, pageOf } from '../lists'
import { keepersOf, mention, tagsOf } from '../member/rows'
import { personOf } from '../names'
import { ClassStep } from '../world/class/classes'
import { isOnLeave, isOpenLeave } from '../world/member/leaves'
import type { Entry, Leave } from '../world/member/records'
import type { World } from '../world/world'

const trial = 3
const comingIn = 1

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

function showVisit(world: World, { requestNo, cardId, updateTime }: Entry): ExperienceRecord {
  const { userId, spuId, spuName } = world.cards.find((card) => card.cardId === cardId)!
  const person = personOf(world, userId)!
  const { storeId, storeName, staffId, staffName, coachId } = keepersOf(world, person)
  return {
    id: Number(requestNo),
    ...mention(person),
    userStoreId: storeId,
    userStoreName: storeName,
    ...{ staffId, staffName, coachId, storeId },
    ...{ cardId, cardName: spuName, spuId, spuName },
    experienceTime: updateTime,
    createTime: updateTime,
    categoryLevel2: '0101',
    customerTags: tagsOf(world, person.tagIds),
  }
}

export const holdingHistoryRequests = {
  // In spite of its name: the leaves of one course.
  'GET /ptBusiness/cardPage': endpoint({ cardId: id }, ({ cardId }, { world }) =>
    pageOf(leavesOf(world, cardId).map(showLeave), { sort: 'leave_start_time,desc' }),
  ),

  'GET /ptBusiness/search/scheduleClassComplete': endpoint({ cardId: id }, ({ cardId }, { world }) =>
    world.classes
      .filter(({ places }) => places.some((place) => place.cardId === cardId && place.status === ClassStep.DONE))
      .map((lesson) => classRow(world, lesson))
      .reverse(),
  ),

  'GET /cardBusiness/search/experiencePage': endpoint(
    {
      ...paging,
      id: maybe(id),
      userId: maybe(id),
      staffId: maybe(id),
      userStoreId: maybe(id),
      cardId: maybe(id),
      experienceTimeStart: maybe(text),
      experienceTimeEnd: maybe(text),
    },
    ({ page, size, sort, id: visitId, userId, staffId, userStoreId: storeId, cardId, ...times }, { world }) => {
      const trials = new Map(world.cards.filter(({ cardType }) => cardType === trial).map((card) => [card.cardId, card]))
      const visits = world.entries.filter((entry) => {
        const card = trials.get(entry.cardId)
        return (
          card &&
          entry.inOutType === comingIn &&
          (!visitId || Number(entry.requestNo) === visitId) &&
          (!cardId || card.cardId === cardId || card.spuId === cardId) &&
          matches(personOf(world, card.userId)!, { userId, staffId, storeId }) &&
          isWithin(entry.updateTime, times.experienceTimeStart, times.experienceTimeEnd)
        )
      })
      return pageOf(visits.map((visit) => showVisit(world, visit)), { page, size, sort })
    },
  ),
} satisfies Requests
