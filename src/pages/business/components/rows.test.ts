import { describe, expect, test, vi } from 'vitest'
import type { BusinessRecord, CardProduct, MemberCard, MemberCourse } from '@/api/business'
import { cardProductRow, heldCardRow } from './card-rows'
import { courseBusinessRow, heldCourseRow } from './course-rows'

const scope = { tab: 0, isBrandSystem: false, storeId: 101 }
vi.setSystemTime(new Date('2026-03-18T10:26:00'))

const cardOf = (card: object) =>
  ({ cardId: 1, status: 2, cardKind: 1, availableCount: 5, totalCount: 10, expireTime: '2026-07-10 23:59:59', ...card }) as MemberCard

describe('a held card', () => {
  test.each([
    ['runs', {}, '生效中', ['renew-card', 'delay'], '5次'],
    ['without an end can only be renewed', { expireTime: undefined }, '生效中', ['renew-card'], '5次'],
    ['nearly used up keeps its buttons', { comsumerVal: 50 }, '即将用完', ['renew-card', 'delay'], '5次'],
    ['that has expired can be delayed', { status: 3, finishSource: 1, cardKind: 2 }, '已到期', ['delay'], '5天'],
    ['on leave stands still', { freezeStatus: 2, freezeSource: 1 }, '请假中', [], '5次'],
  ])('%s', (_, card, text, actions, left) => {
    const row = heldCardRow(cardOf(card), scope)
    expect([row.status?.text, row.actions, row.figure?.value]).toEqual([text, actions, left])
    expect(heldCardRow(cardOf(card), { ...scope, isBrandSystem: true }).actions).toEqual([])
  })

  test('says in red that it ends within days', () => {
    const color = (expireTime: string) => heldCardRow(cardOf({ expireTime }), scope).figure?.color
    expect(color('2026-03-24 23:59:59')).toBeTruthy()
    expect(color('2026-04-24 23:59:59')).toBeUndefined()
  })
})

test('a card on sale shows what its unit of sale holds', () => {
  const product = { spuId: 1, cardKind: 2, skuList: [{ skuId: 11, useCount: 365, salePrice: 258000 }] }
  const { facts, figure } = cardProductRow(product as unknown as CardProduct)
  expect([facts[0].value, figure?.value]).toEqual(['365', '2580'])
})

const course = {
  ...{ cardId: 1, status: 2, cardTag: 1, totalCount: 10, usedCount: 4, availableCount: 6, saleStoreType: 3, useStoreId: 101 },
  ...{ activeTime: '2026-01-01 00:00:00', expireTime: '2026-03-13 23:59:59' },
  ...{ userleaveStartTimeTime: '2026-03-17', userleaveDays: 3 },
} as MemberCourse

describe('a held course', () => {
  test.each([
    [2, '生效中', '2026-01-01-2026-03-13', '4节/10节', 2],
    [3, '即将用完', '2026-01-01-2026-03-13', '4节/10节', 2],
    [5, '已到期', '2026-01-01 - 2026-03-13', '5天', 2],
    [6, '请假中', '2026-03-17 - 2026-03-19', '3', 0],
  ])('on tab %i reads %s', (tab, text, period, figure, actions) => {
    const row = heldCourseRow(course, { ...scope, tab })
    expect([row.status?.text, row.facts[1].value, row.figure?.value, row.actions?.length ?? 0]).toEqual([text, period, figure, actions])
  })

  test('of another store offers nothing; one without end has no limit', () => {
    expect(heldCourseRow({ ...course, useStoreId: 102 }, scope).actions).toEqual([])
    expect(heldCourseRow({ ...course, useStoreId: 102, saleStoreType: 2 }, scope).actions).toHaveLength(2)
    expect(heldCourseRow({ ...course, expireTime: undefined }, scope).facts[1].value).toBe('2026-01-01-不限')
    expect(heldCourseRow({ ...course, expireTime: '' }, { ...scope, tab: 5 }).figure?.value).toBe('0天')
  })

  test('is read with its unit of sale, its courses also from one text', () => {
    const sparse = { ...course, courseNames: '核心训练', skuList: [{ skuId: 11, cardTagName: '按节' }] }
    const { product, facts } = heldCourseRow(sparse as unknown as MemberCourse, scope)
    expect([product.tags, facts.at(-1)?.names]).toEqual([['按节'], ['核心训练']])
  })
})

test('a transfer names both members, the lessons and the fee', () => {
  const people = { originUserName: '何一鸣', newUserName: ' ', memberName: '何一鸣', originPhone: '101' }
  const record = { bizType: 4, bizStatus: 4, transferCount: 6, transferAmount: 9900, payAmount: 0, ...people } as BusinessRecord
  const row = courseBusinessRow(record, { ...scope, tab: 4 })
  expect(row.person).toMatchObject({ name: '何一鸣', receiver: '-', phone: '101' })
  expect(row.facts.map(({ label, value }) => `${label}${value}`)).toEqual(expect.arrayContaining(['转让数量6节', '新跟进人-/-']))
  expect([row.figure?.value, row.status?.text]).toEqual(['99', '办理完成'])
})
