import type { BirthdayMemberRow, RepurchaseMemberRow } from '../../src/api/member'
import { OrderBizType, OrderStatus } from '../../src/utils/enumerations/order'
import { CardType } from '../../src/utils/enumerations/product'
import { endpoint, type Requests } from '../endpoint'
import { ids, maybe, paging, whole } from '../fields'
import { isOneOf, matches, pageOf } from '../lists'
import { groupByPerson, keepersOf, newestFirst, simpleRow, tagsOf } from './rows'
import { storeName } from '../names'
import { ageOn } from '../world/clock'
import { isLeft, type Held } from '../world/business/holdings'
import { isCardMember, isCourseMember, type Person } from '../world/member/members'
import type { Order } from '../world/order/sales'
import type { World } from '../world/world'

const occasion = { ...paging, memberType: maybe(whole), storeIds: maybe(ids) }
const [cardMembers, courseMembers] = [1, 2]
const categoryOf: Record<number, Order['cardCategory']> = { [cardMembers]: '0101', [courseMembers]: '0102' }

const isOfKind = (person: Person, memberType?: number) =>
  memberType === undefined || (memberType === cardMembers ? isCardMember(person) : isCourseMember(person))

function occasionRow(world: World, person: Person) {
  const { storeName, staffName, coachName } = keepersOf(world, person)
  return {
    ...simpleRow(person),
    age: person.birthday ? ageOn(world.clock.day(), person.birthday) : undefined,
    memberTypes: tagsOf(world, person.typeTagIds).map(({ name }) => ({ name })),
    storeName,
    staffName,
    coachName,
  }
}

function birthdayRow(world: World, person: Person): BirthdayMemberRow {
  const own = (held: Held) => held.userId === person.userId && isLeft(held)
  return {
    ...occasionRow(world, person),
    birthday: person.birthday!,
    cards: world.cards
      .filter(own)
      .map(({ spuName, cardKind, availableCount, expireTime }) => ({ spuName, cardKind, availableCount, expireTime })),
    courseCards: world.courses.filter(own).map(({ spuName, availableCount }) => ({ spuName, availableCount })),
  }
}

/** Paid orders by which cards and courses were bought or renewed; a trial is none. */
function purchasesIn({ orders, cardProducts, courseProducts }: World) {
  const trials = [...cardProducts, ...courseProducts].filter(({ cardType }) => cardType === CardType.TRIAL)
  const trialIds = new Set(trials.map(({ spuId }) => spuId))
  return orders.filter(
    ({ payTime, status, bizType, cardCategory, spuId }) =>
      payTime &&
      status !== OrderStatus.CANCELLED &&
      (bizType === OrderBizType.BUY || bizType === OrderBizType.RENEW) &&
      cardCategory &&
      !trialIds.has(spuId!),
  )
}

/** What somebody bought this month after an earlier purchase of the same kind, newest first. */
function repurchases(world: World, purchases: Order[]): RepurchaseMemberRow['orders'] {
  const month = world.clock.day().slice(0, 7)
  const oldestFirst = [...purchases].sort((a, b) => a.payTime!.localeCompare(b.payTime!))
  return oldestFirst
    .filter(
      ({ payTime, cardCategory }, index) =>
        payTime!.startsWith(month) && oldestFirst.slice(0, index).some((earlier) => earlier.cardCategory === cardCategory),
    )
    .reverse()
    .map(({ spuName, cardCategory, orderAmount, payTime, receiverStoreId }) => ({
      spuName,
      cardCategory: cardCategory!,
      orderAmount,
      buyTime: payTime!,
      receiverStoreName: storeName(world, receiverStoreId),
    }))
}

export const memberOccasionRequests = {
  'GET /common/page_birthday_members': endpoint(occasion, ({ memberType, storeIds, ...order }, { world }) => {
    const month = world.clock.day().slice(5, 7)
    const rows = newestFirst(world).filter(
      (person) =>
        person.birthday?.slice(5, 7) === month &&
        isOneOf(person.storeId, storeIds) &&
        isOfKind(person, memberType),
    )
    const page = pageOf(rows, order)
    return { ...page, records: page.records.map((person) => birthdayRow(world, person)) }
  }),

  'GET /common/page_repurchase_members': endpoint(occasion, ({ memberType, storeIds, ...order }, { world }) => {
    const purchases = purchasesIn(world).filter((order) => matches(order, { cardCategory: categoryOf[memberType ?? 0] }))
    const purchasesOf = groupByPerson(purchases)
    const rows = newestFirst(world)
      .filter(({ storeId }) => isOneOf(storeId, storeIds))
      .map((person) => {
        const orders = repurchases(world, purchasesOf.get(person.userId) ?? [])
        return { person, createTime: person.createTime, orders }
      })
      .filter(({ orders }) => orders.length)
    const page = pageOf(rows, order)
    return { ...page, records: page.records.map(({ person, orders }) => ({ ...occasionRow(world, person), orders })) }
  }),
} satisfies Requests
