import { endpoint, type Requests } from '../endpoint'
import { id, ids, maybe, paging, text, whole } from '../fields'
import { isOneOf, isWithin, matches, pageOf } from '../lists'
import { leadPools, memberPools } from './pools'
import { cardMemberRow, courseMemberRow, followUpsOf, groupByPerson, leadRow, newestFirst } from './rows'
import { entryName } from '../names'
import { Refusal } from '../refusal'
import { brandDictionaries } from '../world/dictionaries'
import type { Held } from '../world/business/holdings'
import { isCardMember, isCourseMember, isLead, type Person } from '../world/member/members'
import type { World } from '../world/world'

interface AssignmentList<T extends Held> {
  pools: typeof leadPools
  isListed: (person: Person) => boolean
  heldIn: (world: World) => T[]
  row: (world: World, person: Person, held: T[]) => object
}

const assignmentPage = <T extends Held>({ pools, isListed, heldIn, row }: AssignmentList<T>) =>
  endpoint(
    {
      ...paging,
      tabCode: whole,
      userId: maybe(id),
      sourceId: maybe(id),
      userTypeTagId: maybe(id),
      storeIds: maybe(ids),
      staffIds: maybe(ids),
      coachIds: maybe(ids),
      currentStaffId: maybe(id),
      recentFollowUpTimeBegin: maybe(text),
      recentFollowUpTimeEnd: maybe(text),
    },
    (take, { world }) => {
      const isInPool = pools[take.tabCode]
      if (!isInPool) throw new Refusal(`没有这个分配池：${take.tabCode}`)
      const { userId, sourceId, userTypeTagId, currentStaffId } = take
      const today = world.clock.day()
      const heldBy = groupByPerson(heldIn(world))
      const followUpsAbout = groupByPerson(world.followUps)
      const rows = newestFirst(world).filter((person) => {
        const followUps = followUpsAbout.get(person.userId) ?? []
        return (
          isListed(person) &&
          isInPool(person, { followUps, held: heldBy.get(person.userId) ?? [], today }) &&
          matches(person, { userId, sourceId }) &&
          isOneOf(person.storeId, take.storeIds) &&
          isOneOf(person.staffId, take.staffIds) &&
          isOneOf(person.coachId, take.coachIds) &&
          (!userTypeTagId || person.typeTagIds.includes(userTypeTagId)) &&
          (!currentStaffId || [person.staffId, person.coachId].includes(currentStaffId)) &&
          isWithin(followUps.at(-1)?.followUpTime, take.recentFollowUpTimeBegin, take.recentFollowUpTimeEnd)
        )
      })
      const page = pageOf(rows, take)
      const show = (person: Person) => ({
        ...row(world, person, heldBy.get(person.userId) ?? []),
        sourceId: person.sourceId,
        sourceName: entryName(brandDictionaries.user_source, person.sourceId),
        followUpInfo: followUpsOf(world, person),
      })
      return { ...page, records: page.records.map(show) }
    },
  )

export const memberAssignmentRequests = {
  'GET /assignment/search/customer/page': assignmentPage({
    pools: leadPools,
    isListed: isLead,
    heldIn: () => [],
    row: leadRow,
  }),
  'GET /assignment/search/card-member/page': assignmentPage({
    pools: memberPools,
    isListed: isCardMember,
    heldIn: (world) => world.cards,
    row: cardMemberRow,
  }),
  'GET /assignment/search/pt-member/page': assignmentPage({
    pools: memberPools,
    isListed: isCourseMember,
    heldIn: (world) => world.courses,
    row: courseMemberRow,
  }),
} satisfies Requests
