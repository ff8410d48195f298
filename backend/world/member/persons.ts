import { addDays } from '../clock'
import { makeUserTags, TypeTag, type Person } from './records'
import { nameFor, phoneFor } from './names'
import { pastTimes } from './times'
import type { PeopleRecords } from '../staff/people'
import type { Random } from '../random'
import type { Tools } from '../tools'

const firstUserId = 20_001
const female = 2
/** 朋友介绍 */
const friendSource = 2

/** How many of a hundred people are of which kinds. */
const kinds: [share: number, typeTagIds: number[]][] = [
  [24, [TypeTag.CARD_LEAD]],
  [6, [TypeTag.CARD_LEAD, TypeTag.COURSE_LEAD]],
  [5, [TypeTag.COURSE_LEAD]],
  [37, [TypeTag.CARD_MEMBER]],
  [10, [TypeTag.COURSE_MEMBER]],
  [18, [TypeTag.CARD_MEMBER, TypeTag.COURSE_MEMBER]],
]

/** Home stores, the old one included; 0: none. */
const stores: [share: number, storeId: number][] = [
  [42, 101],
  [29, 102],
  [23, 103],
  [2, 104],
  [4, 0],
]

function pickShare<T>(random: Random, shares: [share: number, value: T][]) {
  let rest = random.whole(1, 100)
  for (const [share, value] of shares) if ((rest -= share) <= 0) return value
  return shares[0][1]
}

/** Staff who can follow somebody up, by store and role. */
function followersByStore({ staff, rolesOf, storesOf }: PeopleRecords, code: string) {
  const byStore = new Map<number, number[]>()
  for (const member of staff) {
    if (member.status !== 1 || !rolesOf(member).some((role) => role.code === code)) continue
    for (const { id } of storesOf(member)) byStore.set(id, [...(byStore.get(id) ?? []), member.id])
  }
  return (storeId: number) => byStore.get(storeId) ?? []
}

function someOf(random: Random, ids: number[], most: number) {
  const start = random.whole(0, ids.length - 1)
  return ids.slice(start, start + random.whole(0, most))
}

/** Everyone whom the club has met in the last years, more of them lately. */
export function makePersons(tools: Tools, people: PeopleRecords, count: number): Person[] {
  const { clock, random } = tools
  const today = clock.day()
  const timeOn = pastTimes(tools)
  const advisors = followersByStore(people, 'MemberAdvisor')
  const coaches = followersByStore(people, 'Coach')
  const tagIds = makeUserTags().flatMap(({ id, bizType }) => (bizType === 'custom_tag' ? [id] : []))
  const followerIn = (candidates: number[], share: number) =>
    candidates.length && random.chance(share) ? random.pick(candidates) : 0

  const persons = Array.from({ length: count }, (_, index): Person => {
    const typeTagIds = pickShare(random, kinds)
    const isMember = !typeTagIds.includes(TypeTag.CARD_LEAD) && !typeTagIds.includes(TypeTag.COURSE_LEAD)
    const wantsCoach = typeTagIds.includes(TypeTag.COURSE_LEAD) || typeTagIds.includes(TypeTag.COURSE_MEMBER)
    const storeId = pickShare(random, stores)
    const gender = random.whole(1, female)
    // The longer ago, the fewer came.
    const age = Math.floor((isMember ? 800 : 300) * (1 - index / count) ** 1.4)
    const birthday = random.chance(0.85) ? addDays(today, -random.whole(16 * 365, 66 * 365)) : undefined
    const hasVerified = isMember && random.chance(0.6)
    const name = nameFor(random, gender, index)
    const idcard = birthday && `990106${birthday.replaceAll('-', '')}${random.whole(100, 999)}X`
    return {
      userId: firstUserId + index,
      name,
      phone: phoneFor(index),
      gender,
      birthday,
      idcard: isMember && random.chance(0.5) ? idcard : undefined,
      userLevel: random.pick([0, 1, 1, 1, 2, 3]),
      sourceId: random.whole(1, 7),
      tagIds: someOf(random, tagIds, 3),
      intentionIds: [random.whole(1, 2), ...(random.chance(0.3) ? [random.whole(3, 4)] : [])],
      typeTagIds,
      storeId,
      staffId: followerIn(advisors(storeId), 0.88),
      coachId: followerIn(coaches(storeId), wantsCoach ? 0.9 : 0.1),
      createTime: timeOn(addDays(today, -age)),
      points: isMember ? random.whole(0, 400) * 10 : 0,
      identity: hasVerified && idcard ? { name, idcard } : undefined,
      hasFace: isMember && random.chance(0.7),
      hasPalm: isMember && random.chance(0.2),
      hasAlipay: isMember && random.chance(0.25),
      hasWechat: isMember && random.chance(0.6),
    }
  })
  persons.forEach((person, index) => {
    if (index && person.sourceId === friendSource) person.referrerId = persons[random.whole(0, index - 1)].userId
  })
  return persons
}
