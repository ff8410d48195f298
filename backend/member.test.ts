import { describe, expect, test } from 'vitest'
import type { CardMemberRow, FollowUpRecord, LeadRow, Member, MemberForm, MemberSimple } from '../src/api/member'
import type { PageResult } from '../src/utils/request'
import { signedIn } from './test-client'
import { activate } from './world/holdings'
import { isCardMember, isLead } from './world/members'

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

describe('the clock', () => {
  /** The only card of a member: 30 days from today. */
  function monthCard() {
    const client = signedIn()
    const card = client.world.cards.find(({ userId, cardKind }) => {
      return cardKind === 2 && client.world.cards.filter((other) => other.userId === userId).length === 1
    })!
    client.world.leaves = []
    Object.assign(card, { totalDays: 30, finishSource: undefined, freezeStatus: 1 })
    activate(card, '2026-03-18 00:00:00')
    const tabs = () =>
      [1, 2, 3].filter((tabCode) => {
        const query = { ...firstPage, tabCode, userId: card.userId }
        return client.send<PageResult<CardMemberRow>>('GET /cardMember/search/page_card_members', query).total
      })
    return { ...client, card, tabs }
  }

  test('lets a card run out', () => {
    const { world, card, tabs } = monthCard()
    expect(tabs()).toEqual([1, 2])
    world.clock.set('2026-04-16 23:59:59')
    expect(tabs()).toEqual([1, 2])
    expect(card.availableCount).toBe(0)
    world.clock.set('2026-04-17 00:00:00')
    expect(tabs()).toEqual([3])
  })
})
