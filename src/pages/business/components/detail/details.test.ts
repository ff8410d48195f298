import { describe, expect, test } from 'vitest'
import type { BusinessRecord, MemberCourse } from '@/api/business'
import type { GiftRecord } from '@/api/member'
import { refundResult } from '../refund-result'
import { cardRecordSections } from './card-record'
import { courseActions } from './course-actions'
import { lessonCounts, remainingValue } from './course-info'
import { courseRecordSections } from './course-record'
import type { DetailCard } from './detail-card'
import { giftLines } from './gift-detail'
import { categoryOf } from './record-category'

/** Label and text of every line. */
const texts = (cards: DetailCard[]) =>
  Object.fromEntries(
    cards.flatMap(({ lines }) => lines.map((item) => [item.label, item.formatter?.({ value: undefined, item, data: {} })])),
  )

test('counts and value of a course come from what is known', () => {
  expect(lessonCounts({ buyCount: 10, donateCount: 2, availableCount: 4 })).toMatchObject({ total: 12, used: 8 })
  expect(remainingValue({ valueCycles: [{ availableValue: 1000 }, { availableValue: 500 }] })).toBe('15元')
  expect(remainingValue({ valueCycles: [{ availableValue: 1000 }, {}] })).toBe('-')
})

describe('what a store may do with a course', () => {
  const store = { isBrandSystem: false, storeId: 101 }
  const course = { status: 2, saleStoreType: 3, saleStoreIds: [101], cardTag: 1, expireTime: '2026-07-10 23:59:59' }
  test.each([
    ['running', {}, store, '课程延期 续课 升级 转让 退课'],
    ['without an end', { expireTime: undefined }, store, '续课 升级 转让 退课'],
    ['not activated', { status: 1 }, store, '退课'],
    ['used up', { status: 3, finishSource: 2 }, store, '续课'],
    ['expired', { status: 3, finishSource: 1 }, store, '课程延期 续课 升级'],
    ['sold elsewhere', { saleStoreIds: [102] }, store, ''],
    ['seen by head office', {}, { ...store, isBrandSystem: true }, ''],
  ])('%s', (_, changes, scope, offered) => {
    const actions = courseActions({ ...course, ...changes } as MemberCourse, scope)
    expect(actions.map(({ text }) => text).join(' ')).toBe(offered)
  })
})

describe('the record of a business', () => {
  const courses = (...ways: number[]) => ({
    productCourseCardDetail: { cardTag: 1, sku: { courseList: ways.map((teachingMethod) => ({ name: '普拉提', teachingMethod })) } },
  })
  const course = (record: object, section = 0) =>
    texts(courseRecordSections((record as BusinessRecord).bizType)[section].cards!(record as BusinessRecord))

  test.each([
    ['one way of teaching', { bizType: 1, ...courses(2, 2) }, { 授课方式: '一对二' }],
    ['several ways', { bizType: 1, ...courses(1, 2) }, { 授课方式: '-' }],
    ['begins with its first use', { bizType: 1, activeType: 2 }, { 生效开始时间: '未激活', 有效期至: '未激活' }],
    ['has no end', { bizType: 1, activeType: 1, afterActiveTime: '2026-03-18 00:00:00', ...courses(1) }, { 生效开始时间: '2026-03-18', 有效期至: '不限' }],
    ['costs more than what is left', { bizType: 3, orderAmount: 50000, availableValue: 12000 }, { 升级价差: '380元' }],
    ['goes to somebody without followers', { bizType: 4, staffName: '周静', coachName: '王强', ...courses(1) }, { 会员跟进人: '-', 私教跟进人: '-' }],
    ['is paid back', { bizType: 5, refundAmount: 0, deditAmount: 250, finishTime: '不限' }, { 退课金额: '0元', 退课服务费: '2.5元' }],
  ])('of a course that %s', (_, record, lines) => expect(course(record)).toMatchObject(lines))

  test('of a card names its store by its scope, and every amount', () => {
    const record = { bizType: 1, useStoreName: '湖滨店', productMemberCardDetail: { cardKind: 1, sku: { useStoreType: 2, validDays: 0 } } }
    const [, product, order] = cardRecordSections(1)
    expect(texts(product.cards!(record as BusinessRecord))).toMatchObject({ 用卡门店: '湖滨店', '有效期（天）': '不限' })
    expect(order.facts!(record as BusinessRecord)).toContainEqual({ label: '人工调价（¥）', value: '0' })
  })

  test('is about what it says itself, else about what its opener says', () => {
    const record = (fields: object) => fields as BusinessRecord
    expect(categoryOf(record({ categoryLevel2: '0102' }), '1')).toBe('0102')
    expect(categoryOf(record({}), '1')).toBe('0101')
    expect(categoryOf(record({ productMemberCardDetail: {} }))).toBe('0101')
  })
})

test.each([
  [{ status: 1, approveStatus: 2 }, '需通过审核'],
  [{ status: 1 }, '已受理'],
  [{ status: 2 }, '退款成功'],
  [{ status: 3 }, '线上退款失败'],
  [{ status: 'unconfigured' }, '未配置退款审批流程'],
  [undefined, '已受理'],
])('a refund answered with %j', (reply, title) => expect(refundResult(reply).title).toContain(title))

test.each([
  ['a period card', { cardCategory: '0101', cardKind: 2, totalCount: 7 }, { 体验次数: '-', 有效期: '7天' }],
  ['visits without an end', { cardCategory: '0101', cardKind: 1, totalCount: 3, validDays: 0 }, { 体验次数: '3次', 有效期: '不限' }],
  ['a course for somebody who is several kinds of member', { cardCategory: '0102', totalCount: 1, userType: '1, 2' }, { 体验节数: '1节', 会员类型: '持卡会员、私教会员' }],
])('the gift of %s', (_, gift, lines) => expect(texts([{ lines: giftLines(gift as GiftRecord) }])).toMatchObject(lines))
