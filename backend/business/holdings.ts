import type { HoldingOperation, MemberCard, MemberCourse } from '../../src/api/business'
import { MemberCourseStatus } from '../../src/utils/enumerations/member'
import { CourseBizType } from '../../src/utils/enumerations/order'
import { CardKind } from '../../src/utils/enumerations/product'
import { getHoldingStatusCode } from '../../src/utils/holding-status'
import { endpoint, type Requests } from '../endpoint'
import { id, ids, maybe, whole } from '../fields'
import { operatorName, personOf, staffName, storeName } from '../names'
import type { Held, HeldCard, HeldCourse } from '../world/business/holdings'
import { isOnLeave, isOpenLeave } from '../world/member/leaves'
import { isSoldIn } from '../world/business/products-shelf'
import type { World } from '../world/world'
import { dealsOf, isAbout, type Deal } from './deals'

/** A held card as lists show it: its holder and stores are read where they stand. */
export function showCard(world: World, { valueCycles: _cycles, buyStoreId: _store, categoryLevel2: _category, ...card }: HeldCard): MemberCard {
  const person = personOf(world, card.userId)
  return {
    ...card,
    userName: person?.name ?? '',
    phone: person?.phone ?? '',
    gender: person?.gender,
    userStoreName: storeName(world, person?.storeId),
    useStoreName: storeName(world, card.useStoreId),
    availableDays: card.cardKind === CardKind.PERIOD ? card.availableCount : undefined,
  }
}

/** Only a course that is on leave tells since when. */
function leaveOf(world: World, course: Pick<Held, 'userId' | 'freezeStatus' | 'freezeSource'>) {
  const leave = isOnLeave(course) && world.leaves.find((entry) => entry.userId === course.userId && isOpenLeave(entry))
  return leave ? { userleaveStartTimeTime: leave.leaveStartTime, userleaveDays: leave.leaveDays } : {}
}

/** A held course as lists show it. */
export function showCourse(
  world: World,
  { categoryLevel2: _category, valueCycles, buyStoreId, ...course }: HeldCourse,
  currentStoreId = buyStoreId,
): MemberCourse {
  const person = personOf(world, course.userId)
  const usedCount = course.totalCount - course.availableCount
  const usableStores = course.saleStoreIds.length ? course.saleStoreIds : [buyStoreId]
  return {
    ...course,
    memberName: person?.name,
    memberPhone: person?.phone,
    gender: person?.gender,
    usedCount,
    progress: `${usedCount}/${course.totalCount}`,
    staffId: person?.staffId || undefined,
    staffName: staffName(world, person?.staffId),
    coachId: person?.coachId || undefined,
    coachName: staffName(world, person?.coachId),
    useStoreId: isSoldIn(course, currentStoreId) ? currentStoreId : usableStores[0],
    performanceStoreName: storeName(world, buyStoreId),
    availableValue: valueCycles.reduce((sum, { availableValue = 0 }) => sum + availableValue, 0),
    refundTime: course.cancelTime,
    refundReason: course.cancelTime && world.refunds.find(({ cardId }) => cardId === course.cardId)?.reason,
    ...leaveOf(world, course),
  }
}

/** Details call it id. */
const asDetail = ({ cardId: _id, ...held }: MemberCard | MemberCourse) => held

const cardDetail = endpoint({ cardId: id }, ({ cardId }, { world }) => {
  const card = world.cards.find((held) => held.cardId === cardId)
  return card && { ...asDetail(showCard(world, card)), valueCycles: card.valueCycles, valueCycleList: card.valueCycles }
})

const operationOf = (world: World, { bizType, createTime, createUser, spuName, remark }: Deal): HoldingOperation => ({
  operationTime: createTime,
  operatorName: operatorName(world, createUser) ?? '',
  operationType: bizType,
  operationLog: `${CourseBizType.get(bizType)}：${spuName}`,
  remark,
})

const courseDetail = endpoint({ cardId: id }, ({ cardId }, { world }) => {
  const course = world.courses.find((held) => held.cardId === cardId)
  if (!course) return null
  const person = personOf(world, course.userId)
  return {
    ...asDetail(showCourse(world, course)),
    name: person?.name,
    phone: person?.phone,
    photo: person?.photo,
    teachingMethods: [course.teachingMethod],
    courseCardOperationRecords: dealsOf(world)
      .filter((deal) => isAbout(deal, cardId))
      .map((deal) => operationOf(world, deal)),
    valueCycles: course.valueCycles,
    valueCycleList: course.valueCycles,
  }
})

/** Filter codes of held courses, and the display status that each finds; 0 finds all. */
export const statusOfFilter: Record<number, number | undefined> = {
  1: MemberCourseStatus.NOT_ACTIVATED,
  2: MemberCourseStatus.ACTIVE,
  3: MemberCourseStatus.NEARLY_USED_UP,
  4: MemberCourseStatus.USED_UP,
  5: MemberCourseStatus.EXPIRED,
  6: MemberCourseStatus.ON_LEAVE,
  7: MemberCourseStatus.CANCELLED,
}

export const holdingRequests = {
  'GET /cardMember/search/listByUserId': endpoint({ userId: id }, ({ userId }, { world }) =>
    world.cards.filter((card) => card.userId === userId).map((card) => showCard(world, card)),
  ),
  'POST /ptMember/search/listByUserId': endpoint(
    { userIds: ids, status: whole, storeId: maybe(id) },
    ({ userIds, status, storeId }, { world }) =>
      world.courses
        .filter((course) => userIds.includes(course.userId) && isSoldIn(course, storeId))
        .filter((course) => !status || getHoldingStatusCode(course, true) === statusOfFilter[status])
        .map((course) => showCourse(world, course, storeId)),
  ),
  'GET /cardBusiness/search/memberCardDetail': cardDetail,
  'GET /cardBusiness/common/memberCardDetail': cardDetail,
  'GET /ptBusiness/courseDetail': courseDetail,
  'GET /ptBusiness/common/courseDetail': courseDetail,
} satisfies Requests
