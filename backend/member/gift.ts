import type { GiftRecord } from '../../src/api/member'
import { CardType } from '../../src/utils/enumerations/product'
import { endpoint, type Requests } from '../endpoint'
import { id, maybe, paging, text, whole } from '../fields'
import { holdsText, isWithin, matches, pageOf } from '../lists'
import { templateOf } from '../marketing/coupon'
import { ofEachKind } from './kinds'
import { tagsOf } from './rows'
import { memberOf, operatorName, personOf, storeName } from '../names'
import { Refusal } from '../refusal'
import { isCard, isPeriodCard, type Held } from '../world/business/holdings'
import { isCardMember, isCourseMember, type Gift, type Person } from '../world/member/members'
import { give } from '../world/member/gifts'
import { deliverCoupon } from '../world/marketing/member-coupons'
import type { Product } from '../world/order/offers'
import type { World } from '../world/world'

/** MemberTypeCodes. */
const kindsOf = (person: Person) =>
  [...(isCardMember(person) ? [1] : []), ...(isCourseMember(person) ? [2] : [])].join() || '0'

/** The days of a period card pass also for those who never come. */
const isUsed = (world: World, held: Held) =>
  (!isPeriodCard(held) && held.availableCount < held.totalCount) ||
  world.entries.some(({ cardId }) => cardId === held.cardId)

const holdingOf = (world: World, { cardId }: Pick<Gift, 'cardId'>): Held =>
  [...world.cards, ...world.courses].find((held) => held.cardId === cardId)!

function showGift(world: World, { storeId, createUser, ...gift }: Gift): GiftRecord {
  const person = personOf(world, gift.userId)!
  const held = holdingOf(world, gift)
  return {
    ...gift,
    userName: person.name,
    phone: person.phone,
    photo: person.photo,
    memberTypeTagNames: tagsOf(world, person.typeTagIds).map(({ name }) => name),
    userType: kindsOf(person),
    cardCategory: held.categoryLevel2,
    cardName: held.spuName,
    spuName: held.spuName,
    ...(isCard(held) ? { cardKind: held.cardKind } : { courseName: held.courseName, courseNames: held.courseNames }),
    totalCount: held.totalCount,
    validDays: held.totalDays,
    activeType: held.activeType,
    isUsed: isUsed(world, held) ? 1 : 0,
    createUserName: operatorName(world, createUser) ?? '',
    storeName: storeName(world, storeId),
  }
}

const donate = (productsOf: (world: World) => Product[]) =>
  endpoint(
    {
      userId: id,
      spuId: id,
      skuId: id,
      activeType: whole,
      validDays: whole,
      donateCount: whole,
      donateType: whole,
      remark: maybe(text),
      storeId: maybe(id),
      storeName: maybe(text),
      performanceStoreId: maybe(id),
      performanceStoreName: maybe(text),
      staffId: maybe(id),
      staffName: maybe(text),
      coachId: maybe(id),
      coachName: maybe(text),
      performanceOwnerId: maybe(id),
      performanceOwnerName: maybe(text),
    },
    ({ userId, spuId, activeType, validDays, donateCount, remark, storeId, performanceStoreId }, { world, staff }) => {
      const product = productsOf(world).find((entry) => entry.spuId === spuId && entry.cardType === CardType.TRIAL)
      if (!product) throw new Refusal('只能赠送体验卡或体验课')
      memberOf(world, userId)
      if (donateCount < 1 || validDays < 0) throw new Refusal('赠送数量不正确')
      give(world, product, {
        userId,
        count: donateCount,
        validDays,
        activeType,
        storeId: storeId ?? performanceStoreId ?? 0,
        createUser: staff.operatorId,
        createTime: world.clock.time(),
        donateReason: remark,
      })
    },
  )

export const memberGiftRequests = {
  ...ofEachKind('POST', 'donate/card', donate((world) => world.cardProducts)),
  ...ofEachKind('POST', 'donate/course', donate((world) => world.courseProducts)),

  ...ofEachKind(
    'POST',
    'donate/coupon',
    endpoint(
      { couponId: id, userId: id, phone: maybe(text), giftType: whole, remark: maybe(text) },
      ({ couponId, userId }, { world, staff }) => {
        const template = templateOf(world, couponId)
        memberOf(world, userId)
        deliverCoupon(world, template, { userId, createUser: staff.operatorId, createTime: world.clock.time() })
      },
    ),
  ),

  'GET /member/donateRecord/page': endpoint(
    {
      ...paging,
      id: maybe(id),
      userId: maybe(id),
      userTypeTagId: maybe(id),
      donateReason: maybe(text),
      isUsed: maybe(whole),
      createUser: maybe(id),
      cardCategory: maybe(text),
      storeId: maybe(id),
      createTimeStart: maybe(text),
      createTimeEnd: maybe(text),
    },
    ({ page, size, sort, userTypeTagId, donateReason, createTimeStart, createTimeEnd, ...take }, { world }) => {
      const rows = world.gifts.filter((gift) => {
        const held = holdingOf(world, gift)
        return (
          matches(gift, { id: take.id, userId: take.userId, storeId: take.storeId, createUser: take.createUser }) &&
          (!take.cardCategory || held.categoryLevel2 === take.cardCategory) &&
          (take.isUsed === undefined || isUsed(world, held) === (take.isUsed === 1)) &&
          (!userTypeTagId || personOf(world, gift.userId)!.typeTagIds.includes(userTypeTagId)) &&
          holdsText(gift.donateReason, donateReason) &&
          isWithin(gift.createTime, createTimeStart, createTimeEnd)
        )
      })
      const result = pageOf(rows, { page, size, sort })
      return { ...result, records: result.records.map((gift) => showGift(world, gift)) }
    },
  ),
} satisfies Requests
