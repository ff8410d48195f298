import { expect, test } from 'vitest'
import type { CardProduct, CourseProduct } from '@/api/business'
import type { Member } from '@/api/member'
import type { Store } from '@/api/store'
import { giftBody, trialProduct, trialTerms } from './trial-product'

const card = { spuId: 3, spuName: '七日体验卡', skuList: [{ skuId: 31, skuName: '7天', useCount: 7 }], cardKind: 2 }
const course = { spuId: 4, spuName: '体验课', skuList: [{ skuId: 41, skuName: '1节' }] }

test.each([
  ['a period card', card, ['体验天数：7天']],
  ['a counted card without a limit', { ...card, cardKind: 1 }, ['体验次数：7次', '使用天数：不限']],
  ['a course', { ...course, trialCourse: { includeCount: 1, validDays: 30 } }, ['体验次数：1次', '使用天数：30天']],
  ['an older course', { ...course, trialCourse: { includeCount: 1, valiDays: 15 } }, ['体验次数：1次', '使用天数：15天']],
])('%s', (_, product, terms) => {
  expect(trialTerms(trialProduct(product as unknown as CardProduct | CourseProduct))).toEqual(terms)
})

const store = { id: 101, name: '湖滨店' } as Store
const member = { userId: 7, storeId: 102, storeName: '城西店', staffId: 9, staffName: '江临川', coachId: 0 } as Member
const options = { activeType: 1, remark: '', store }

test('a gift counts for the member’s own store and follower', () => {
  expect(giftBody(trialProduct(card as unknown as CardProduct), member, options)).toMatchObject({
    userId: '7', spuId: '3', skuId: '31', donateCount: 7, validDays: 0, storeId: '101',
    performanceStoreId: '102', performanceStoreName: '城西店', performanceOwnerId: '9',
  })
})

test('for who has neither, it counts for the store that gives it, and for nobody', () => {
  const body = giftBody(trialProduct(card as unknown as CardProduct), { ...member, storeId: 0, staffId: 0 }, options)
  expect(body).toMatchObject({ performanceStoreId: '101', performanceStoreName: '湖滨店', staffId: '0' })
  expect(body).not.toHaveProperty('performanceOwnerId')
})
