import { describe, expect, it, vi } from 'vitest'
import type { HoldingMembersQuery, LeadsQuery } from '@/api/member'
import type { ListScope } from '@/components/business/use-record-list'
import { cardMemberList, courseMemberList, defaultFilter, leadsList } from './member-lists'

const store: ListScope = { tab: 0, isBrandSystem: false, storeId: 101, storeIds: [101] }
const brand: ListScope = { tab: 0, isBrandSystem: true }

describe('which stores a list asks for', () => {
  it.each([
    ['leads in a store', leadsList, undefined, store, { storeIds: [101] }],
    ['leads in a store, others picked', leadsList, [102, 103], store, { storeIds: [102, 103] }],
    ['leads without a current store', leadsList, undefined, { tab: 0, isBrandSystem: false }, { storeIds: undefined }],
    ['all leads of the brand, also those without a store', leadsList, undefined, brand, { storeIds: undefined, noStoreUser: '1' }],
    ['leads of one store of the brand', leadsList, [102], brand, { storeIds: [102], noStoreUser: '0' }],
    ['card members in a store', cardMemberList, undefined, store, { storeIds: [101] }],
    ['cross-store card members', cardMemberList, [102], { ...store, tab: 8 }, { storeIds: [101], anotherStoreIds: [102] }],
    ['cross-store course members', courseMemberList, undefined, { ...store, tab: 6 }, { storeIds: [101] }],
    ['card members left over on tab 6', cardMemberList, [102], { ...store, tab: 6 }, { storeIds: [102] }],
  ] as const)('%s', (_, list, storeIds, scope, expected) => {
    const { storeIds: asked, anotherStoreIds, noStoreUser } = list.toQuery({ storeIds: storeIds as never }, scope) as LeadsQuery & HoldingMembersQuery
    expect({ storeIds: asked, anotherStoreIds, noStoreUser }).toEqual({
      anotherStoreIds: undefined,
      noStoreUser: undefined,
      ...expected,
    })
  })
})

it('sends a range of days from its first to its last second, under the name that each list has for it', () => {
  const range = ['2026-03-01', '2026-03-31']
  const [begin, end] = ['2026-03-01 00:00:00', '2026-03-31 23:59:59']
  expect(leadsList.toQuery({ createTime: range }, store)).toMatchObject({ beginTime: begin, endTime: end })
  expect(cardMemberList.toQuery({ createTime: range, firstSignTime: [] }, store)).toMatchObject({
    productBuyTimeBegin: begin,
    productBuyTimeEnd: end,
    firstSignTimeBegin: undefined,
    recentSignTimeEnd: undefined,
  })
})

it('fills "this month" into the day range that counts for the list', () => {
  vi.useFakeTimers({ now: new Date(2028, 1, 10) })
  expect(defaultFilter(leadsList, true)).toMatchObject({ createTime: ['2028-02-01', '2028-02-29'] })
  expect(defaultFilter(cardMemberList, true)).toMatchObject({
    createTime: [],
    firstSignTime: ['2028-02-01', '2028-02-29'],
  })
  expect(defaultFilter(leadsList, false)).toMatchObject({ createTime: [], sourceId: null })
  vi.useRealTimers()
})
