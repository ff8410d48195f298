import { describe, expect, test } from 'vitest'
import { listQuery } from './batch-list'
import { depositAccountList, depositExchangeList } from './deposit-lists'
import { giftList } from './gift-list'
import { heldCardList, heldCourseList } from './held-lists'
import { cardBusinessList, courseBusinessList } from './record-lists'

const store = { tab: 0, isBrandSystem: false, storeId: 101, storeIds: [101] }
const brand = { tab: 0, isBrandSystem: true }

describe('what a list asks for', () => {
  test.each([
    ['cards usable in the current store', heldCardList, {}, store, { useStoreId: 101, userStoreId: 101 }],
    ['cards of another store, of members of this one', heldCardList, { useStoreId: 102 }, store, { useStoreId: 102, userStoreId: 101 }],
    ['cards of all stores', heldCardList, { userStoreId: 103 }, brand, { useStoreId: undefined, userStoreId: 103 }],
    ['cards by status only on the tab of all', heldCardList, { status: 5 }, { ...store, tab: 3 }, { tabCode: 3, status: undefined }],
    ['courses by tab', heldCourseList, { buyTime: ['2026-03-01', '2026-03-02'] }, { ...store, tab: 6 }, { status: 6, storeId: 101, buyStartTime: '2026-03-01', buyEndTime: '2026-03-02' }],
    ['card businesses by progress only within one kind', cardBusinessList, { handleStatus: 3, keyword: '年卡' }, store, { status: undefined, bizType: undefined, spuName: '年卡' }],
    ['card businesses of a store, credited to another', cardBusinessList, { handleStatus: 3, handleStoreId: 1, storeId: 2 }, { ...store, tab: 5 }, { status: 3, bizType: 5, storeId: 1, performanceStoreId: 2 }],
    ['course businesses', courseBusinessList, { businessTime: ['2026-03-01', '2026-03-02'] }, { ...store, tab: 2 }, { bizType: 2, businessStartTime: '2026-03-01 00:00:00', businessEndTime: '2026-03-02 23:59:59' }],
    ['deposits of the current store', depositAccountList, { storeIds: [102] }, store, { storeIds: [101] }],
    ['deposits of the picked stores', depositAccountList, { storeIds: [102] }, brand, { storeIds: [102] }],
    ['deposits spent for the current store', depositExchangeList, { performanceStoreId: 102 }, store, { performanceStoreId: 101 }],
    ['unused gifts', giftList, { isUsed: 0, createTime: ['2026-03-01', ''] }, store, { isUsed: 0, storeId: 101, createTimeStart: '2026-03-01 00:00:00', createTimeEnd: undefined }],
  ])('%s', (_, list, filter, scope, expected) => expect(list.toQuery(filter as never, scope)).toMatchObject(expected))
})

test.each([
  ['as it was sent', '{"tabCode":2}', { tabCode: 2 }],
  ['still encoded', encodeURIComponent('{"tabCode":2}'), { tabCode: 2 }],
  ['a list', '[1]', undefined],
  ['empty', '{}', undefined],
  ['no JSON', '%', undefined],
])('the batch page takes over a query %s', (_, text, query) => expect(listQuery(text)).toEqual(query))
