import { afterAll, beforeAll, describe, expect, test, vi } from 'vitest'
import type { MemberCard, MemberCourse } from '@/api/business'
import { cardRow, cardsOfTab, isUsableHere } from './held-cards'
import { courseRow, isSoldHere } from './held-courses'
import type { HeldFact, HeldRow } from './held-row'

beforeAll(() => void vi.useFakeTimers({ now: new Date(2026, 2, 18, 10, 26) }))
afterAll(() => void vi.useRealTimers())

const lines = (facts: HeldFact[]) => facts.map(({ label, value }) => `${label} ${value}`)
const actions = (row: HeldRow) => row.actions.map(({ name }) => name).join(' ')
const frozenByLeave = { freezeStatus: 2, freezeSource: 1 }

describe('a held card', () => {
  const card = (own: Partial<MemberCard>) =>
    ({
      ...{ id: 9, status: 2, cardKind: 2, cardType: 1, spuName: '年卡', contractNo: 'HT1', useStoreType: 1 },
      ...{ buyCount: 365, donateCount: 30, availableBuyCount: 6, availableDonateCount: 30 },
      ...{ activeTime: '2025-03-24 19:26:00', expireTime: '2026-04-23 23:59:59' },
      ...own,
    }) as MemberCard
  const inStore = (own: Partial<MemberCard>) => cardRow(card(own), { isStoreSystem: true })

  test.each([
    ['not activated', { status: 1 }, '激活 退卡'],
    ['active', {}, '续卡 升卡 转卡 退卡'],
    ['on leave', frozenByLeave, ''],
    ['expired', { status: 3, finishSource: 1 }, '续卡 升卡'],
    ['used up', { status: 3, finishSource: 2 }, '续卡'],
    ['a trial', { cardType: 3 }, ''],
  ])('%s: what can be done in a store', (_, own, expected) => {
    expect(actions(inStore(own))).toBe(expected)
    expect(actions(cardRow(card(own), { isStoreSystem: false }))).toBe('')
  })

  test('each state shows the times that matter in it', () => {
    expect(lines(inStore({}).facts)).toEqual([
      '合同编号 HT1',
      '激活时间 2025.03.24 19:26',
      '预计到期时间 2026.04.23 23:59',
    ])
    expect(lines(inStore({ status: 3, finishSource: 1 }).facts)).toEqual(['合同编号 HT1', '到期时间 2026.04.23 23:59'])
    const cancelled = inStore({ status: 3, finishSource: 3, cancelTime: '2026-01-02 08:00:00' })
    expect(lines(cancelled.facts)).toEqual(['合同编号 HT1', '退卡时间 2026.01.02 08:00'])
    expect(cancelled.canOpen).toBe(false)
    expect(lines(inStore({ cardType: 3, status: 1 }).facts)).toEqual([])
  })

  test('a count card without a validity never ends; a missing one of a period card is unknown', () => {
    const endless = { expireTime: undefined, validDays: undefined }
    expect(lines(inStore({ ...endless, cardKind: 1 }).facts)[2]).toBe('预计到期时间 不限')
    expect(lines(inStore(endless).facts)[2]).toBe('预计到期时间 --')
  })

  test('the tabs, what can be used now first, and the cards of a store', () => {
    const cards = [{ status: 3, finishSource: 1 }, {}, frozenByLeave, { status: 3, finishSource: 6 }].map(card)
    const places = (tab: number) => cardsOfTab(cards, tab).map((one) => cards.indexOf(one))
    expect([0, 1, 2, 3].map(places)).toEqual([[1, 2, 0, 3], [1], [0], [3]])

    const here = { isStoreSystem: true, storeId: 101 }
    expect(isUsableHere(card({ useStoreType: 2, useStoreId: 101 }), here)).toBe(true)
    expect(isUsableHere(card({ useStoreType: 2, useStoreId: 102 }), here)).toBe(false)
    expect(isUsableHere(card({ useStoreType: 2, useStoreId: 102 }), { ...here, isStoreSystem: false })).toBe(true)
  })
})

describe('a held course', () => {
  const course = (own: Partial<MemberCourse>) =>
    ({
      ...{ id: 9, status: 2, cardType: 2, cardTag: 1, spuName: '产后核心重建', totalDays: 180, comsumerVal: 80 },
      ...{ buyCount: 20, donateCount: 4, totalCount: 24, availableCount: 15 },
      ...{ activeTime: '2026-01-12 10:05:00', expireTime: '2026-07-11 23:59:59' },
      ...own,
    }) as MemberCourse
  const scope = { isStoreSystem: true, isOnLeave: false, tab: 0, nearlyExpiringDays: 7 }
  const rowOf = (own: Partial<MemberCourse>, change = {}) => courseRow(course(own), { ...scope, ...change })

  test.each([
    ['nearly used up', { availableCount: 2 }, '修改有效期 续课 升级 转让 转店 退课'],
    ['nearly used up, by the month', { availableCount: 2, cardTag: 2 }, '续课 升级 转让 转店 退课'],
    ['expired', { status: 3, finishSource: 1 }, '修改有效期 续课 升级'],
    ['not activated', { status: 1, expireTime: undefined }, '退课'],
    ['a trial', { cardType: 3 }, ''],
  ])('%s: what can be done in a store', (_, own, expected) => {
    expect(actions(rowOf(own))).toBe(expected)
    expect(actions(rowOf(own, { isOnLeave: true }))).toBe('')
  })

  test.each([
    ['2026-03-25 10:26:00', 'soon'],
    ['2026-03-25 10:27:00', undefined],
    ['2026-03-17 10:27:00', 'soon'],
    ['2026-03-17 10:26:00', undefined],
  ])('within seven days of its end, at %s, it is marked: %s', (expireTime, tone) => {
    expect(rowOf({ expireTime }).facts[1].tone).toBe(tone)
    expect(rowOf({ expireTime }, { nearlyExpiringDays: undefined }).facts[1].tone).toBeUndefined()
  })

  test('its times, and its lessons where they tell something', () => {
    expect(lines(rowOf({ status: 1 }).facts)).toEqual(['生效开始时间 未激活', '有效期至 未激活'])
    expect(lines(rowOf({ expireTime: undefined, totalDays: 0 }).facts)[1]).toBe('有效期至 不限')
    expect(rowOf({}).left).toEqual({ count: 15, tone: 'good' })
    expect(rowOf({}, { tab: 1 }).left).toBeUndefined()
  })

  test('a store sees what is sold there', () => {
    const here = { isStoreSystem: true, storeId: '101' }
    expect(isSoldHere(course({ saleStoreType: 2, saleStoreIds: [] }), here)).toBe(true)
    expect(isSoldHere(course({ saleStoreType: 3, saleStoreIds: [101] }), here)).toBe(true)
    expect(isSoldHere(course({ saleStoreType: 1, saleStoreIds: [102] }), here)).toBe(false)
  })
})
