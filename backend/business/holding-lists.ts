import type { MemberCard, MemberCourse } from '../../src/api/business'
import { MemberCardStatus } from '../../src/utils/enumerations/member'
import { getCardStatusCode, getHoldingStatusCode } from '../../src/utils/holding-status'
import { endpoint, type Requests } from '../endpoint'
import { id, ids, maybe, paging, text, whole } from '../fields'
import { holdsText, isOneOf, isWithin, matches, pageOf } from '../lists'
import { personOf } from '../names'
import { isActive, isNearlyExpiring, isWaiting, type Held, type HeldCard } from '../world/business/holdings'
import { isSoldIn } from '../world/business/products-shelf'
import type { World } from '../world/world'
import { isDelayable } from './delays'
import { showCard, showCourse, statusOfFilter } from './holdings'

const holdingFilters = {
  ...paging,
  spuName: maybe(text),
  userId: maybe(id),
  staffId: maybe(id),
  coachId: maybe(id),
  cardTag: maybe(id),
  buyStartTime: maybe(text),
  buyEndTime: maybe(text),
  /** 2: only what can be delayed. */
  filterDelay: maybe(whole),
}

interface HoldingFilters {
  spuName?: string
  userId?: number
  staffId?: number
  coachId?: number
  cardTag?: number
  buyStartTime?: string
  buyEndTime?: string
  filterDelay?: number
}

function isWanted(world: World, held: Held, filters: HoldingFilters) {
  const { spuName, userId, staffId, coachId, cardTag, buyStartTime, buyEndTime, filterDelay } = filters
  return (
    matches(held, { userId, cardTag }) &&
    holdsText(held.spuName, spuName) &&
    isWithin(held.buyTime, buyStartTime, buyEndTime) &&
    (!filterDelay || isDelayable(held)) &&
    ((!staffId && !coachId) || matches(personOf(world, held.userId)!, { staffId, coachId }))
  )
}

const newestFirst = 'buy_time,card_id,desc'

/** Called cardId here and id everywhere else. */
const asListed = ({ id: _id, ...held }: MemberCard | MemberCourse) => held

const hasCode = (code: number) => (card: HeldCard) => getCardStatusCode(card) === code
const isGivenUp = (card: HeldCard) => getCardStatusCode(card) > MemberCardStatus.USED_UP

type CardTest = (card: HeldCard, today: string) => boolean
const cardTabs: Record<number, CardTest | undefined> = {
  2: isActive,
  3: isNearlyExpiring,
  4: hasCode(MemberCardStatus.EXPIRED),
  5: isGivenUp,
}
const cardStatuses: Record<number, CardTest | undefined> = {
  1: isWaiting,
  2: isActive,
  5: hasCode(MemberCardStatus.EXPIRED),
  6: hasCode(MemberCardStatus.USED_UP),
  7: isGivenUp,
}

export const holdingListRequests = {
  'GET /cardBusiness/search/page': endpoint(
    {
      ...holdingFilters,
      tabCode: maybe(whole),
      status: maybe(whole),
      cardNo: maybe(text),
      useStoreType: maybe(whole),
      cardKind: maybe(whole),
      cardType: maybe(whole),
      useStoreId: maybe(id),
      userStoreId: maybe(id),
      storeIds: maybe(ids),
      expireStartTime: maybe(text),
      expireEndTime: maybe(text),
    },
    (take, { world }) => {
      const { page, size, tabCode = 0, status = 0, cardNo, useStoreType, cardKind, cardType } = take
      const today = world.clock.day()
      const isInTab = cardTabs[tabCode] ?? cardStatuses[status] ?? (() => true)
      const stores = [take.useStoreId ?? [], take.storeIds ?? []].flat()
      const rows = world.cards.filter(
        (card) =>
          isInTab(card, today) &&
          matches(card, { useStoreType, cardKind, cardType }) &&
          holdsText(card.cardNo, cardNo) &&
          (!card.useStoreId || isOneOf(card.useStoreId, stores)) &&
          (!take.userStoreId || personOf(world, card.userId)?.storeId === take.userStoreId) &&
          isWithin(card.expireTime, take.expireStartTime, take.expireEndTime) &&
          isWanted(world, card, take),
      )
      const found = pageOf(rows, { page, size, sort: newestFirst })
      return { ...found, records: found.records.map((card) => asListed(showCard(world, card))) }
    },
  ),

  'GET /ptBusiness/coachCard/page': endpoint(
    { ...holdingFilters, status: whole, storeId: maybe(id), categoryId: maybe(text), teachingMethod: maybe(whole) },
    ({ page, size, status, storeId, categoryId: categoryCode, teachingMethod, ...filters }, { world }) => {
      const rows = world.courses.filter(
        (course) =>
          (!status || getHoldingStatusCode(course) === statusOfFilter[status]) &&
          isSoldIn(course, storeId) &&
          matches(course, { categoryCode, teachingMethod }) &&
          isWanted(world, course, filters),
      )
      const found = pageOf(rows, { page, size, sort: newestFirst })
      return { ...found, records: found.records.map((course) => asListed(showCourse(world, course, storeId))) }
    },
  ),
} satisfies Requests
