import type { CardMemberRow, CourseMemberRow, LeadRow, MemberMention } from '../../src/api/member'
import { LeaveStatus, MemberStatus } from '../../src/utils/enumerations/member'
import { showCard, showCourse } from '../business/holdings'
import { staffName, storeName } from '../names'
import { addDays } from '../world/clock'
import { isActive, type Held, type HeldCard, type HeldCourse } from '../world/business/holdings'
import { TypeTag, type Person } from '../world/member/members'
import type { World } from '../world/world'

/** Those who came last stand first, also among those who came in the same minute. */
export const newestFirst = (world: World) => [...world.members].reverse()

export function groupByPerson<T extends { userId: number }>(records: T[]) {
  const byPerson = new Map<number, T[]>()
  for (const entry of records) {
    const own = byPerson.get(entry.userId)
    if (own) own.push(entry)
    else byPerson.set(entry.userId, [entry])
  }
  return byPerson
}

export const tagsOf = (world: World, tagIds: number[]) =>
  world.userTags.filter(({ id }) => tagIds.includes(id)).map(({ id, name }) => ({ id, name }))

export const followUpsOf = (world: World, { userId }: Person) => {
  const own = world.followUps.filter((followUp) => followUp.userId === userId)
  return { followUpCount: own.length, recentFollowUpTime: own.at(-1)?.followUpTime }
}

export const keepersOf = (world: World, { storeId, staffId, coachId }: Person) => ({
  storeId,
  storeName: storeName(world, storeId),
  staffId,
  staffName: staffName(world, staffId),
  coachId,
  coachName: staffName(world, coachId),
})

/** As pickers show a person. */
export const simpleRow = ({ userId, name, phone, photo, gender }: Person) => ({ userId, name, phone, photo, gender })

/** Whom a record is about. */
export const mention = ({ userId, name, phone, photo, gender }: Person): MemberMention => ({
  userId,
  userName: name,
  phone,
  photo,
  gender,
})

const isBirthday = ({ birthday }: Person, day: string) => birthday?.slice(5) === day.slice(5)

/** What the follower should speak about this week. */
function tipsFor(world: World, person: Person, held: Held[]) {
  const today = world.clock.day()
  const inAWeek = addDays(today, 7)
  const ending = held.filter((entry) => isActive(entry) && entry.expireTime && entry.expireTime.slice(0, 10) <= inAWeek)
  return [
    ...(isBirthday(person, today) ? ['今天是会员生日'] : []),
    ...ending.map(({ spuName, expireTime }) => `${spuName}将于${expireTime!.slice(5, 10)}到期`),
  ]
}

const memberRow = (world: World, person: Person, held: Held[], storeIds: number[] = []) => ({
  ...simpleRow(person),
  ...keepersOf(world, person),
  customerTags: tagsOf(world, person.tagIds),
  crossStoreMember: storeIds.length > 0 && !storeIds.includes(person.storeId),
  tips: tipsFor(world, person, held),
})

export function leadRow(world: World, person: Person): LeadRow {
  const isAway = world.leaves.some(({ userId, status }) => userId === person.userId && status === LeaveStatus.RUNNING)
  const types = person.typeTagIds.filter((tag) => tag === TypeTag.CARD_LEAD || tag === TypeTag.COURSE_LEAD)
  return {
    ...memberRow(world, person, []),
    status: isAway ? MemberStatus.ON_LEAVE : undefined,
    createTime: person.createTime,
    leadCustomerTypes: types.length ? tagsOf(world, types).map(({ name }) => ({ name })) : undefined,
    followUpInfo: followUpsOf(world, person),
  }
}

export const cardMemberRow = (world: World, person: Person, cards: HeldCard[], storeIds?: number[]): CardMemberRow => ({
  ...memberRow(world, person, cards, storeIds),
  cards: cards.map((card) => showCard(world, card)),
})

export const courseMemberRow = (world: World, person: Person, courses: HeldCourse[], storeIds?: number[]): CourseMemberRow => ({
  ...memberRow(world, person, courses, storeIds),
  cards: courses.map((course) => showCourse(world, course)),
})
