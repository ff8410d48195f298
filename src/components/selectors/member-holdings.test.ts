import { describe, expect, it } from 'vitest'
import type { MemberCard, MemberCourse } from '@/api/business'
import { isOffered, matchesFilter, withStatus } from './member-holdings'

const card = (fields: Partial<MemberCard>) => withStatus(fields as MemberCard, true)
const course = (fields: Partial<MemberCourse>) => withStatus(fields as MemberCourse, false)

const notActivated = { status: 1 }
const active = { status: 2 }
const frozen = { status: 2, freezeStatus: 2, freezeSource: 1 }
const expired = { status: 3, finishSource: 1 }
const usedUp = { status: 3, finishSource: 2 }
const cancelled = { status: 3, finishSource: 3 }
const nearlyUsedUp = { status: 2, comsumerVal: 80, totalCount: 10, availableCount: 1 }

describe('isOffered', () => {
  const states = { notActivated, active, frozen, expired, usedUp, cancelled }
  it.each([
    ['renew-card', ['active', 'expired', 'usedUp']],
    ['upgrade-card', ['active', 'expired']],
    ['transfer-card', ['active']],
    ['cancel-card', ['notActivated', 'active']],
  ])('%s takes cards that are %s', (orderType, expected) => {
    const offered = Object.entries(states).filter(([, state]) => isOffered(card(state), { isCard: true, orderType, storeId: 8 }))
    expect(offered.map(([name]) => name)).toEqual(expected)
  })

  it('cancels a course that is nearly used up, not one that is used up', () => {
    const purpose = { isCard: false, orderType: 'cancel-pt-course', storeId: 8 }
    expect([nearlyUsedUp, usedUp].map((state) => isOffered(course(state), purpose))).toEqual([true, false])
  })

  it.each([
    ['card bound to the current store', true, { useStoreId: 8 }, true],
    ['card bound to another store', true, { useStoreId: 9 }, false],
    ['course sold in other stores', false, { saleStoreType: 3, saleStoreIds: [9] }, false],
    ['course sold everywhere', false, { saleStoreType: 2, saleStoreIds: [9] }, true],
  ])('a %s', (_, isCard, stores, offered) => {
    const item = withStatus({ ...active, ...stores } as MemberCard, isCard)
    expect(isOffered(item, { isCard, filterStatus: [2], storeId: '8' })).toBe(offered)
    expect(isOffered(item, { isCard, storeId: '8' })).toBe(true)
  })

  it('keeps every status for an order kind without a rule of its own', () => {
    expect(isOffered(card(cancelled), { isCard: true, orderType: 'buy-card', filterStatus: [2], storeId: 8 })).toBe(true)
  })
})

it('narrows by every chosen field', () => {
  const item = card({ cardKind: 1, useStoreType: 2 })
  expect(matchesFilter(item, { cardKind: 1, useStoreType: null, cardTag: '' })).toBe(true)
  expect(matchesFilter(item, { cardKind: 1, useStoreType: 1 })).toBe(false)
  expect(matchesFilter(course({ categoryId: 'PT01' as never }), { categoryCode: 'PT01', cardSaleForm: 1 })).toBe(true)
})
