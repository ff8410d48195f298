import { describe, expect, test } from 'vitest'
import type { CardDelayRecord, CardProduct, Coach, CourseProduct, MemberCard, MemberCourse, ExperienceRecord } from '../../src/api/business'
import type { PageResult } from '../../src/utils/request'
import { signedIn } from '../test-client'
import { activate, freeze, FreezeSource, release, type Held } from '../world/business/holdings'

describe('product pickers', () => {
  const firstPage = { page: '0', size: '100' }

  test.each([
    ['cards of one store, with those sold everywhere', { saleStoreId: '101', cardKind: '1', cardType: '1' }, '湖滨店10次卡 50次通用卡 30次通用卡'],
    ['trial cards on sale', { cardType: '3', saleStatus: '1' }, '三次体验卡 单次体验卡 七日体验卡'],
    ['a tag and a part of the name', { cardTag: '1', name: '年卡' }, '周年庆限定年卡 澜山年卡'],
    ['chosen products but no trial cards', { spuIds: ['2013', '2001'], excludeCardTypes: ['3'] }, '澜山年卡'],
  ])('%s', (_, filters, names) => {
    const { send } = signedIn()
    const { records } = send<PageResult<CardProduct>>('GET /card/common/page', { ...firstPage, ...filters })
    expect(records.map(({ name }) => name).join(' ')).toBe(names)
  })

  test.each([
    ['withdrawn courses stay away', { name: '燃脂' }, ''],
    ['unless they are asked for', { name: '燃脂', includeOffShelf: '1' }, '春季燃脂特训课'],
    ['a course that other stores sell', { name: '拳击', storeId: '101' }, ''],
    ['by category and billing', { categoryId: '1', cardTag: '2' }, '力量打卡包月'],
  ])('%s', (_, filters, names) => {
    const { send } = signedIn()
    const { records } = send<PageResult<CourseProduct>>('GET /ptBusinessCourseCard/common/page', { ...firstPage, ...filters })
    expect(records.map(({ name }) => name).join(' ')).toBe(names)
  })
})

test('coaches of one store; those who left only when asked for', () => {
  const { send } = signedIn()
  const names = (data: object) => send<Coach[]>('GET /coach/common/findCoachAll', data).map(({ name }) => name)
  expect(names({ storeId: 103 })).toEqual(['顾南星', '魏行之', '杜若'])
  expect(names({ storeId: 103, freeze: 1 })).toContain('冯远山')
  expect(names({})).toHaveLength(8)
})

describe('delays', () => {
  /** A club with two fresh cards, good for 30 days from today. */
  function twoCards() {
    const client = signedIn()
    const cards = client.world.cards.slice(0, 2)
    for (const card of cards) {
      Object.assign(card, { freezeStatus: 1, finishSource: undefined, totalDays: 30 })
      activate(card, '2026-03-18 00:00:00')
    }
    const delay = (delayDays: string) =>
      client.reply('POST /cardDelay/edit/delay', { cardIds: cards.map(({ id }) => id), delayDays, delayReason: '闭馆' })
    return { ...client, cards, delay }
  }

  test('move the end of every card and are written down', () => {
    const { cards, delay, world } = twoCards()
    expect(delay('7').code).toBe(0)
    expect(cards.map(({ expireTime }) => expireTime)).toEqual(['2026-04-23 23:59:59', '2026-04-23 23:59:59'])
    expect(world.cardDelays).toHaveLength(2)
    expect(world.cardDelays[0]).toMatchObject({ expireTime: '2026-04-16 23:59:59', operatorName: '陈嘉树' })
  })

  test('bring an expired card back', () => {
    const { cards, delay } = twoCards()
    Object.assign(cards[0], { status: 3, finishSource: 1, expireTime: '2026-03-15 23:59:59' })
    delay('7')
    expect(cards[0]).toMatchObject({ status: 2, expireTime: '2026-03-22 23:59:59' })
  })

  test.each([
    ['one of them is frozen', (card: Held) => freeze(card, FreezeSource.LEAVE), '7'],
    ['one of them was cancelled', (card: Held) => Object.assign(card, { status: 3, finishSource: 3 }), '7'],
    ['one of them has no end', (card: Held) => Object.assign(card, { expireTime: undefined }), '7'],
    ['the days are none', () => {}, '0'],
  ])('move nothing when %s', (_, spoil, days) => {
    const { cards, delay, world } = twoCards()
    spoil(cards[1])
    expect(delay(days).code).toBe(1)
    expect(cards[0].expireTime).toBe('2026-04-16 23:59:59')
    expect(world.cardDelays).toEqual([])
  })

  test('are taken back all together or not at all', () => {
    const { cards, delay, reply, send } = twoCards()
    delay('7')
    const { records } = send<PageResult<CardDelayRecord>>('GET /cardDelay/search/delayRecordPage', { page: 0, size: 10, filterEffect: 2 })
    const ids = records.map(({ id }) => id)
    freeze(cards[1], FreezeSource.LEAVE)
    expect(reply('POST /cardDelay/edit/cancelDelay', { ids }).msg).toBe('会员卡状态为：请假中，无法撤销！')
    expect(cards[0].expireTime).toBe('2026-04-23 23:59:59')
    release(cards[1])
    send('POST /cardDelay/edit/cancelDelay', { ids })
    expect(cards.map(({ expireTime }) => expireTime)).toEqual(['2026-04-16 23:59:59', '2026-04-16 23:59:59'])
    expect(reply('POST /cardDelay/edit/cancelDelayValid', { ids }).code).toBe(1)
  })
})

describe('held cards', () => {
  const ids = (filters: object) => {
    const { send, world } = signedIn()
    const [shared, own, ended] = world.cards
    world.cards = [shared, own, ended]
    Object.assign(shared, { status: 2, freezeStatus: 1, finishSource: undefined, useStoreId: undefined, expireTime: undefined })
    Object.assign(own, { status: 2, freezeStatus: 1, finishSource: undefined, useStoreId: 102, expireTime: '2026-04-01 23:59:59' })
    Object.assign(ended, { status: 3, freezeStatus: 1, finishSource: 4, useStoreId: 101 })
    const { records } = send<PageResult<MemberCard>>('GET /cardBusiness/search/page', { page: 0, size: 10, tabCode: 0, ...filters })
    return records.map(({ cardId }) => ['shared', 'own', 'ended'][[shared, own, ended].findIndex((card) => card.cardId === cardId)]).sort().join()
  }
  test.each([
    ['a store finds its own and those good everywhere', { useStoreId: 102 }, 'own,shared'],
    ['about to end', { tabCode: 3 }, 'own'],
    ['given up, with those handed over', { tabCode: 5 }, 'ended'],
    ['what can be delayed', { filterDelay: 2 }, 'own'],
  ])('%s', (_, filters, found) => expect(ids(filters)).toBe(found))
})

test("a member's courses by status tab and store", () => {
  const { send, world } = signedIn()
  const [course] = world.courses
  Object.assign(course, { status: 2, freezeStatus: 1, finishSource: undefined, saleStoreType: 3, saleStoreIds: [102] })
  Object.assign(course, { totalCount: 10, availableCount: 1, expireTime: undefined })
  const ids = (status: number, storeId?: string) =>
    send<MemberCourse[]>('POST /ptMember/search/listByUserId', { userIds: [course.userId], status, storeId }).map(({ id }) => id)
  expect(ids(3)).toContain(course.id)
  expect(ids(2)).not.toContain(course.id)
  expect(ids(0, '102')).toContain(course.id)
  expect(ids(0, '101')).not.toContain(course.id)
})

test('a trial course was tried once its class is done', () => {
  const { send, world } = signedIn()
  const course = world.courses.find(({ cardType }) => cardType === 3)!
  const lesson = world.classes.at(-1)!
  const [place] = lesson.places
  const tried = () =>
    send<PageResult<ExperienceRecord>>('GET /ptBusiness/search/experiencePage', { page: 0, size: 10, userId: course.userId, courseId: course.spuId }).records
  const before = tried().length
  Object.assign(place, { userId: course.userId, cardId: course.cardId, status: 1 })
  expect(tried()).toHaveLength(before)
  place.status = 4
  expect(tried()).toHaveLength(before + 1)
  expect(tried()[0]).toMatchObject({ id: place.id, spuId: course.spuId, classCoachId: lesson.coachId })
})
