import { describe, expect, test } from 'vitest'
import type { BlackListHistoryRecord } from '../../src/api/marketing/black-list'
import type { MemberCard } from '../../src/api/business'
import type {
  CardMemberRow,
  FollowUpRecord,
  GiftRecord,
  LeadRow,
  Member,
  MemberForm,
  MemberLeave,
  MemberSimple,
  RepurchaseMemberRow,
} from '../../src/api/member'
import type { PageResult } from '../../src/utils/request'
import { signedIn } from '../test-client'
import { activate } from '../world/business/holdings'
import { isCardMember, isLead } from '../world/member/members'

const firstPage = { page: 0, size: 1000, sort: 'create_time,desc' }

/** A club, and the ids of the leads that a list finds in it. */
function club() {
  const client = signedIn()
  const rows = (filters: object) =>
    client.send<PageResult<LeadRow>>('GET /member/search/page_leads', { ...firstPage, leadType: 0, ...filters }).records
  const leads = (filters: object = {}) => rows(filters).map(({ userId }) => userId)
  return { ...client, rows, leads }
}

describe('leads', () => {
  test('of one store, without a store, and all of the brand', () => {
    const { rows, leads } = club()
    const homes = (storeIds: number[]) => new Set(rows({ storeIds }).map(({ storeId }) => storeId))
    expect(homes([101])).toEqual(new Set([101]))
    expect(homes([0, 102])).toEqual(new Set([0, 102]))
    expect(leads({ noStoreUser: '1' }).length).toBeGreaterThan(leads({ noStoreUser: '0', storeIds: [101, 102, 103, 104] }).length)
  })

  test('the filters must all match, and both ends of a range belong to it', () => {
    const { world, leads } = club()
    const [one, other] = world.members.filter(isLead)
    Object.assign(one, { tagIds: [11, 12], sourceId: 5, staffId: 1007, createTime: '2020-05-01 23:59:59' })
    Object.assign(other, { tagIds: [12], sourceId: 5, staffId: 1008, createTime: '2020-05-03 00:00:00' })
    const day = { beginTime: '2020-05-01 00:00:00', endTime: '2020-05-03 23:59:59' }
    expect(leads(day)).toEqual([other.userId, one.userId])
    expect(leads({ ...day, tagId: '11', sourceId: '5' })).toEqual([one.userId])
    expect(leads({ ...day, tagId: '11', staffIds: ['1008'] })).toEqual([])
  })

  const form: MemberForm = {
    name: '沈嘉宁',
    phone: '10155550001',
    gender: 2,
    photo: '',
    birthday: '1996-03-19',
    idcard: '',
    iceContact: '',
    icePhone: '',
    userLevel: 1,
    sourceId: '1',
    tagIds: [11],
    intentionIds: [1],
    staffId: '1007',
    coachId: '',
    referrerId: '',
    remark: '',
  }

  test('a new one stands first, without a store until one is assigned', () => {
    const { send, rows, leads } = club()
    send('POST /member/edit/add', form)
    const [added] = rows({})
    expect(added).toMatchObject({ name: '沈嘉宁', storeId: 0, staffName: '宋以宁', leadCustomerTypes: [{ name: '会员卡潜客' }] })
    expect(leads({ storeIds: [102] })).not.toContain(added.userId)
    send('POST /member/changeStore', { storeId: 102, userIds: [added.userId] })
    expect(leads({ storeIds: [102] })[0]).toBe(added.userId)
    expect(send<Member>('GET /ptMember/search/detail', { userId: added.userId })).toMatchObject({ storeName: '城西店', age: 29 })
  })

  test('one phone belongs to one person', () => {
    const { send, world } = club()
    const [first, second] = world.members
    expect(() => send('POST /member/edit/add', { ...form, phone: first.phone })).toThrow(first.name)
    expect(() => send('POST /member/edit', { ...form, userId: second.userId, phone: first.phone })).toThrow(first.name)
    send('POST /member/edit', { ...form, userId: first.userId, phone: first.phone })
    expect(first.name).toBe('沈嘉宁')
  })
})

test('a follower is assigned as member or as training follower, and counts whom they follow', () => {
  const { send, world } = signedIn()
  const person = world.members.find((member) => isCardMember(member) && !member.staffId && !member.coachId)!
  const coach = world.staff.find(({ id }) => id === 1014)!
  const before = coach.followUserCount!
  send('POST /member/changeStaff', { staffId: 1014, staffType: 2, userIds: [person.userId] })
  const { records } = send<PageResult<CardMemberRow>>('GET /cardMember/search/page_card_members', {
    ...firstPage,
    tabCode: 0,
    userId: person.userId,
  })
  expect(records).toMatchObject([{ staffId: 0, coachId: 1014, coachName: '罗一舟' }])
  expect(coach.followUserCount).toBe(before + 1)
})

test('pickers find a whole phone number or a part of the name, within a kind and a store', () => {
  const { send, world } = signedIn()
  const find = (search: object) => send<MemberSimple[]>('GET /member/search/lists_simple', search).map(({ userId }) => userId)
  const person = world.members.find(isCardMember)!
  Object.assign(person, { name: '欧阳思远', storeId: 103 })
  expect(find({ phone: person.phone })).toEqual([person.userId])
  expect(find({ phone: person.phone.slice(0, 10) })).toEqual([])
  expect(find({ name: '阳思', userType: 2, memberType: 1, storeIds: [103] })).toContain(person.userId)
  expect(find({ name: '阳思', userType: 1 })).not.toContain(person.userId)
  expect(find({ name: '阳思', storeIds: [101] })).not.toContain(person.userId)
})

test('a follow-up counts for the person and stands in the records', () => {
  const { send, world, staff } = signedIn()
  const person = world.members.find(isLead)!
  const count = () => send<Member>('GET /member/common/detail', { userId: person.userId }).userFollowUpInfo.followUpCount
  const before = count()
  const note = { userId: person.userId, content: '周末来店参观', type: 1, staffType: 1, staffId: staff!.id, images: [] }
  send('POST /member/followUp/add', note)
  expect(count()).toBe(before + 1)
  const { records } = send<PageResult<FollowUpRecord>>('GET /assignment/common/page_follow_up_members', {
    ...firstPage,
    userId: person.userId,
  })
  expect(records[0]).toMatchObject({ content: '周末来店参观', staffName: '陈嘉树', followUpTime: '2026-03-18 10:26:00' })
})

describe('time', () => {
  /** A member whose only card is good for 30 days from today. */
  function monthCard() {
    const client = signedIn()
    const { world, send } = client
    const card = world.cards.find(
      ({ userId, cardKind }) => cardKind === 2 && world.cards.filter((other) => other.userId === userId).length === 1,
    )!
    world.courses = []
    world.leaves = []
    world.leaveDelays = []
    Object.assign(card, { totalDays: 30, finishSource: undefined, freezeStatus: 1 })
    activate(card, '2026-03-18 00:00:00')
    /** The status tabs in which the member stands. */
    const tabs = () =>
      [1, 2, 3].filter((tabCode) => {
        const query = { ...firstPage, tabCode, userId: card.userId }
        return send<PageResult<CardMemberRow>>('GET /cardMember/search/page_card_members', query).total
      })
    return { ...client, card, tabs }
  }

  test('lets a card run out at the end of its last day', () => {
    const { world, card, tabs } = monthCard()
    world.clock.set('2026-04-16 23:59:59')
    expect(tabs()).toEqual([1, 2])
    expect(card.availableCount).toBe(1)
    world.clock.set('2026-04-17 00:00:00')
    expect(tabs()).toEqual([3])
  })

  const leave = { userName: '', phone: '', storeName: '湖滨店', remark: '出差', applyOperatoreName: '陈嘉树' }

  test('begins and ends a leave, and gives its days back', () => {
    const { world, card, send, tabs } = monthCard()
    const { userId } = card
    const status = () => send<Member>('GET /member/common/detail', { userId }).userLeaveStatus
    send('POST /memberLeave/edit/add', { ...leave, userId, leaveStartTime: '2026-03-20', leaveEndTime: '2026-04-20' })
    expect(() => send('GET /member/common/canLeave', { userId })).toThrow('已有请假')
    expect(status()).toBe(1)
    world.clock.set('2026-04-20 12:00:00')
    expect(status()).toBe(2)
    expect(tabs()).toEqual([1, 2])
    world.clock.set('2026-04-21 08:00:00')
    expect(status()).toBe(0)
    expect(card.expireTime).toBe('2026-05-18 23:59:59')
    expect(card.availableCount).toBe(28)
  })

  test('a leave that staff end early gives back only the days that were taken', () => {
    const { world, card, send } = monthCard()
    const { userId } = card
    send('POST /memberLeave/edit/add', { ...leave, userId, leaveStartTime: '2026-03-18', leaveEndTime: '2026-04-20' })
    const { id } = send<MemberLeave>('GET /memberLeave/search/findUserLeave', { userId })
    expect(() => send('POST /memberLeave/edit/cancel', { id, cancelOperatoreName: '陈嘉树' })).toThrow('还没开始')
    world.clock.set('2026-03-21 09:00:00')
    send('POST /memberLeave/edit/complete', { id, endWay: 1, endOperatorName: '陈嘉树' })
    expect(card.expireTime).toBe('2026-04-19 23:59:59')
    expect(send('GET /memberLeave/search/leaveDelayRecordList', { id })).toMatchObject([{ cardId: card.cardId }])
  })
})

test('a trial card is given, noted, and makes nobody a member', () => {
  const { send, world, staff } = signedIn()
  const { userId } = world.members.find((person) => isLead(person) && !world.gifts.some((gift) => gift.userId === person.userId))!
  const gift = { userId, skuId: '20131', activeType: 1, validDays: 0, donateCount: 7, donateType: 1, storeId: 101 }
  expect(() => send('POST /member/donate/card', { ...gift, spuId: '2001' })).toThrow('体验卡')
  send('POST /member/donate/card', { ...gift, spuId: '2013' })
  expect(send<MemberCard[]>('GET /cardMember/search/listByUserId', { userId })).toMatchObject([
    { cardType: 3, buyCount: 0, expireTime: '2026-03-24 23:59:59' },
  ])
  const { records } = send<PageResult<GiftRecord>>('GET /member/donateRecord/page', { ...firstPage, userId })
  expect(records).toMatchObject([{ userType: '0', spuName: '七日体验卡', isUsed: 0, createUserName: staff!.name }])
})

test('whoever is taken off the blacklist stands in its history', () => {
  const { send, world, staff } = signedIn()
  const { userId } = world.members.find((person) => !world.blackList.some((entry) => entry.userId === person.userId))!
  const isListed = () => send('GET /blackList/common/isInBlackList', { userId })
  send('POST /blackList/edit/add', { userId: String(userId), remark: '' })
  expect(isListed()).toBe(true)
  expect(() => send('POST /blackList/edit/add', { userId, remark: '' })).toThrow('已在黑名单')
  send('POST /blackList/edit/remove', { userId })
  expect(isListed()).toBe(false)
  const query = { ...firstPage, removeUserId: staff!.operatorId }
  expect(send<PageResult<BlackListHistoryRecord>>('GET /blackList/search/history/page', query).records).toMatchObject([
    { userId, addUserName: '陈嘉树', removeUserName: '陈嘉树' },
  ])
})

test('bought again this month: bought or renewed after an earlier purchase of the same kind', () => {
  const { send, world } = signedIn()
  const card = { ...world.orders.find(({ cardCategory, bizType }) => cardCategory === '0101' && bizType === 1)!, status: 2 }
  const { spuId } = world.cardProducts.find(({ cardType }) => cardType !== 3)!
  const order = (payTime: string | undefined, more: object = {}) => ({ ...card, spuId, payTime, ...more })
  world.orders = [
    order('2025-03-01 10:00:00'),
    order('2026-03-01 10:00:00', { bizType: 2 }),
    order('2026-03-02 10:00:00', { cardCategory: '0102' }),
    order('2026-03-03 10:00:00', { status: 5 }),
    order(undefined),
  ]
  const { records } = send<PageResult<RepurchaseMemberRow>>('GET /common/page_repurchase_members', { page: 0 })
  expect(records.map(({ orders }) => orders.map(({ buyTime }) => buyTime))).toEqual([['2026-03-01 10:00:00']])
})
