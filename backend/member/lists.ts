import { endpoint, type Requests } from '../endpoint'
import { id, ids, maybe, paging, text, whole } from '../fields'
import { holdsText, isOneOf, isWithin, matches, pageOf } from '../lists'
import { cardMemberRow, courseMemberRow, groupByPerson, leadRow, newestFirst, simpleRow } from './rows'
import { cardTabs, courseTabs, isInTab } from './tabs'
import { Refusal } from '../refusal'
import type { Held } from '../world/business/holdings'
import { isCardMember, isCourseMember, isLead, TypeTag, type Person } from '../world/member/members'
import type { World } from '../world/world'

const personFilters = {
  ...paging,
  userId: maybe(id),
  sourceId: maybe(id),
  intentionId: maybe(id),
  storeIds: maybe(ids),
  staffIds: maybe(ids),
}

interface PersonFilters {
  userId?: number
  sourceId?: number
  intentionId?: number
  tagId?: number
  staffIds?: number[]
}

const isWanted = (person: Person, { userId, sourceId, intentionId, tagId, staffIds }: PersonFilters) =>
  matches(person, { userId, sourceId }) &&
  isOneOf(person.staffId, staffIds) &&
  (intentionId === undefined || person.intentionIds.includes(intentionId)) &&
  (tagId === undefined || person.tagIds.includes(tagId))

interface HoldingList<T extends Held> {
  tabs: typeof cardTabs
  isMember: (person: Person) => boolean
  heldIn: (world: World) => T[]
  row: (world: World, person: Person, held: T[], storeIds?: number[]) => object
}

/** Card members and personal-training members are listed alike. */
const holdingMembers = <T extends Held>({ tabs, isMember, heldIn, row }: HoldingList<T>) =>
  endpoint(
    {
      ...personFilters,
      tabCode: whole,
      userLevel: maybe(id),
      customerTagId: maybe(id),
      anotherStoreIds: maybe(ids),
      productBuyTimeBegin: maybe(text),
      productBuyTimeEnd: maybe(text),
      firstSignTimeBegin: maybe(text),
      firstSignTimeEnd: maybe(text),
      recentSignTimeBegin: maybe(text),
      recentSignTimeEnd: maybe(text),
    },
    (take, { world }) => {
      const tab = tabs[take.tabCode]
      if (!tab) throw new Refusal(`会员列表没有这个状态：${take.tabCode}`)
      const today = world.clock.day()
      const heldBy = groupByPerson(heldIn(world))
      const homes = tab === 'elsewhere' ? take.anotherStoreIds : take.storeIds
      const rows = newestFirst(world).filter((person) => {
        if (!isMember(person) || !isWanted(person, { ...take, tagId: take.customerTagId })) return false
        const held = heldBy.get(person.userId) ?? []
        const buyTimes = held.map(({ buyTime }) => buyTime).sort()
        return (
          matches(person, { userLevel: take.userLevel }) &&
          isOneOf(person.storeId, homes) &&
          isInTab(tab, person, held, today, take.storeIds) &&
          buyTimes.some((time) => isWithin(time, take.productBuyTimeBegin, take.productBuyTimeEnd)) &&
          isWithin(buyTimes[0], take.firstSignTimeBegin, take.firstSignTimeEnd) &&
          isWithin(buyTimes.at(-1), take.recentSignTimeBegin, take.recentSignTimeEnd)
        )
      })
      const page = pageOf(rows, take)
      const show = (person: Person) => row(world, person, heldBy.get(person.userId) ?? [], take.storeIds)
      return { ...page, records: page.records.map(show) }
    },
  )

const leadTypeTags: Record<number, number | undefined> = { 1: TypeTag.CARD_LEAD, 2: TypeTag.COURSE_LEAD }

export const memberListRequests = {
  'GET /member/search/page_leads': endpoint(
    {
      ...personFilters,
      leadType: whole,
      tagId: maybe(id),
      // Says only that an empty store filter is meant so.
      noStoreUser: maybe(text),
      beginTime: maybe(text),
      endTime: maybe(text),
    },
    ({ leadType, storeIds, beginTime, endTime, ...take }, { world }) => {
      const typeTag = leadTypeTags[leadType]
      const rows = newestFirst(world).filter(
        (person) =>
          isLead(person) &&
          isWanted(person, take) &&
          isOneOf(person.storeId, storeIds) &&
          (!typeTag || person.typeTagIds.includes(typeTag)) &&
          isWithin(person.createTime, beginTime, endTime),
      )
      const page = pageOf(rows, take)
      return { ...page, records: page.records.map((person) => leadRow(world, person)) }
    },
  ),

  'GET /cardMember/search/page_card_members': holdingMembers({
    tabs: cardTabs,
    isMember: isCardMember,
    heldIn: (world) => world.cards,
    row: cardMemberRow,
  }),

  'GET /ptMember/search/page_course_members': holdingMembers({
    tabs: courseTabs,
    isMember: isCourseMember,
    heldIn: (world) => world.courses,
    row: courseMemberRow,
  }),

  'GET /member/search/lists_simple': endpoint(
    { phone: maybe(text), name: maybe(text), userType: maybe(whole), memberType: maybe(whole), storeIds: maybe(ids) },
    ({ phone, name, userType, memberType, storeIds }, { world }) =>
      newestFirst(world)
        .filter(
          (person) =>
            isOfType(person, userType, memberType) &&
            matches(person, { phone }) &&
            holdsText(person.name, name) &&
            isOneOf(person.storeId, storeIds),
        )
        .map(simpleRow),
  ),
} satisfies Requests

/** 1 leads, 2 members: of these 1 card members, 2 personal-training members. */
function isOfType(person: Person, userType?: number, memberType?: number) {
  if (userType === undefined) return true
  if (userType === 1) return isLead(person)
  if (memberType === undefined) return !isLead(person)
  return memberType === 1 ? isCardMember(person) : isCourseMember(person)
}
