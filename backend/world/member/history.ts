import { FollowerType, InOutType, LeaveStatus } from '../../../src/utils/enumerations/member'
import { ActivationType, CardKind, CardType } from '../../../src/utils/enumerations/product'
import { addDays, addMinutes, daysBetween } from '../clock'
import { isActive, isLeft, type HoldingRecords } from '../business/holdings'
import { isLead, memberTypeOf } from './records'
import type { Entry, FollowUp, Leave, Listed, MemberRecords, Person, Unlisted } from './records'
import { give } from './gifts'
import { pastTimes } from './times'
import type { PeopleRecords } from '../staff/people'
import type { ProductRecords } from '../business/products'
import type { Tools } from '../tools'

/** 陈嘉树 */
const managerId = 1004

const notes = [
  '电话沟通，对年卡有兴趣，周末来店参观。',
  '已加微信，发送了课程表和价目。',
  '到店体验一次，觉得器械区稍挤，想看看早上的时段。',
  '近期出差，月底再联系。',
  '想带孩子一起办卡，推荐了亲子双人年卡。',
  '膝盖有旧伤，建议先做体测，再安排肩颈调理课。客户担心强度太大，约好由教练先陪练半小时，再决定是否签约。',
  '未接通。',
  '',
]

/** Notes of the followers, most of them about leads; some people were never called. */
export function makeFollowUps(tools: Tools, persons: Person[]): FollowUp[] {
  const { clock, random } = tools
  const timeOn = pastTimes(tools)
  const followUps: FollowUp[] = []
  for (const person of persons) {
    const daysKnown = daysBetween(person.createTime, clock.day())
    for (let count = random.whole(0, isLead(person) ? 4 : 2); count > 0; count--) {
      const byCoach = !!person.coachId && (!person.staffId || random.chance(0.4))
      const staffId = byCoach ? person.coachId : person.staffId
      if (!staffId) break
      followUps.push({
        id: 0,
        userId: person.userId,
        memberTypeId: memberTypeOf(person),
        staffId,
        staffType: byCoach ? FollowerType.COACH : FollowerType.MEMBER,
        type: random.whole(1, 4),
        followUpTime: timeOn(addDays(clock.day(), -random.whole(0, Math.min(daysKnown, 75)))),
        content: random.pick(notes),
        image: [],
      })
    }
  }
  followUps.sort((a, b) => (a.followUpTime < b.followUpTime ? -1 : 1))
  followUps.forEach((followUp, index) => (followUp.id = index + 1))
  return followUps
}

/** Trials for some of those who think about it; they run out by themselves. */
export function giveTrials(
  tools: Tools,
  persons: Person[],
  records: HoldingRecords & Pick<MemberRecords, 'gifts'>,
  { cardProducts, courseProducts }: ProductRecords,
) {
  const { clock, random } = tools
  const timeOn = pastTimes(tools)
  const trials = [...cardProducts, ...courseProducts].filter(({ cardType }) => cardType === CardType.TRIAL)
  const givers = [5007, 5008, 5009, 5011]
  persons.filter(isLead).forEach(({ userId, storeId, createTime }, index) => {
    if (index % 7) return
    const product = random.pick(trials)
    give(records, product, {
      userId,
      storeId: storeId || 101,
      count: product.categoryLevel2 === '0101' ? product.useCount : (product.trialCourse?.includeCount ?? 1),
      validDays: 30,
      activeType: ActivationType.AT_ONCE,
      createUser: givers[index % givers.length],
      createTime: timeOn(addDays(clock.day(), -random.whole(0, Math.min(40, daysBetween(createTime, clock.day()))))),
      donateReason: random.pick(['到店体验', '朋友推荐', undefined]),
    })
  })
}

const reasons = ['出差三周', '膝盖手术后休养', '回老家过节', '怀孕，遵医嘱暂停运动', '']

/** Leaves that members applied for since they bought what they hold. The clock begins and ends them. */
export function makeLeaves(
  tools: Tools,
  persons: Person[],
  { cards, courses }: HoldingRecords,
  people: PeopleRecords,
): Leave[] {
  const { clock, random } = tools
  const timeOn = pastTimes(tools)
  const today = clock.day()
  const manager = people.staff.find(({ id }) => id === managerId)!
  const lastBuyTimes = new Map([...cards, ...courses].filter(isLeft).map(({ userId, buyTime }) => [userId, buyTime]))
  const applicants = persons.filter(({ userId }) => lastBuyTimes.has(userId) && random.chance(0.12))
  return applicants.map(({ userId, storeId }, index) => {
    const daysHeld = daysBetween(lastBuyTimes.get(userId)!, today)
    const startsIn = random.whole(-Math.min(60, daysHeld), 8)
    const leaveDays = random.whole(7, 40)
    const leaveStartTime = addDays(today, startsIn)
    const isCancelled = startsIn > 0 && index % 3 === 0
    return {
      id: index + 1,
      userId,
      storeId: storeId || people.stores[0].id,
      leaveStartTime,
      leaveEndTime: addDays(leaveStartTime, leaveDays - 1),
      leaveDays,
      status: isCancelled ? LeaveStatus.CANCELLED : LeaveStatus.REQUESTED,
      applyWay: 1,
      applyOperatorId: manager.id,
      applyOperatoreName: manager.name,
      applyTime: timeOn(addDays(today, Math.min(startsIn, 0))),
      remark: random.pick(reasons),
      ...(isCancelled && { cancelOperatoreId: manager.id, cancelOperatoreName: manager.name, cancelTime: clock.time() }),
    }
  })
}

/** The last weeks at the gates, in and out, by members whose card is running. */
export function makeEntries(tools: Tools, { cards }: HoldingRecords): Entry[] {
  const { clock, random } = tools
  const timeOn = pastTimes(tools)
  const entries: Entry[] = []
  const visits = 20
  for (const card of cards) {
    const isCounted = card.cardKind === CardKind.COUNT
    const used = isCounted ? card.totalCount - card.availableCount : visits
    const daysUsed = isActive(card) ? daysBetween(card.activeTime!, clock.day()) : 0
    for (let back = random.whole(0, 3), count = Math.min(used, visits); count > 0 && back <= daysUsed; count--, back += 3)
      entries.push({
        requestNo: '',
        personId: card.userId,
        cardId: card.cardId,
        storeId: card.useStoreId ?? card.buyStoreId,
        spuId: card.spuId,
        cardName: card.spuName,
        inOutType: InOutType.IN,
        entryMethod: String(random.whole(1, 2)),
        updateTime: timeOn(addDays(clock.day(), -back)),
        deductionValue: isCounted ? 1 : 0,
      })
  }
  const exits = entries.map((entry, index): Entry => {
    const updateTime = addMinutes(entry.updateTime, 60 + ((index * 7) % 50))
    return { ...entry, inOutType: InOutType.OUT, updateTime, deductionValue: 0 }
  })
  entries.push(...exits.filter(({ updateTime }) => updateTime <= clock.time()))
  entries.sort((a, b) => (a.updateTime < b.updateTime ? -1 : 1))
  entries.forEach((entry, index) => (entry.requestNo = String(9_000_000_001 + index)))
  return entries
}

const grounds = ['多次在更衣区与会员发生冲突', '拖欠费用，联系不上', '']

export function makeBlackList({ clock }: Tools, persons: Person[], { staff }: PeopleRecords) {
  const operator = staff[0].operatorId
  const listed = persons.filter((person, index) => !isLead(person) && index % 67 === 5)
  const on = (days: number) => `${addDays(clock.day(), -days)} 15:20:00`
  const blackList = listed.slice(3).map(
    ({ userId }, index): Listed => ({
      id: index + 1,
      userId,
      remark: grounds[index % grounds.length],
      createUser: operator,
      createTime: on(3 + index * 11),
    }),
  )
  const blackListHistory = listed.slice(0, 3).map(
    ({ userId }, index): Unlisted => ({
      id: index + 1,
      userId,
      remark: grounds[index % grounds.length],
      addUser: operator,
      addTime: on(90 + index * 20),
      removeUser: operator,
      createTime: on(10 + index * 20),
    }),
  )
  return { blackList, blackListHistory }
}
