import { describe, expect, it } from 'vitest'
import type { MemberCard, MemberCourse } from '@/api/business'
import { cardSummary, courseSummary } from './holding-summary'

const end = '2026-03-24 23:59:59'
const expired = { status: 3, finishSource: 1 }

describe('what a row says of a held card', () => {
  it.each<[card: Partial<MemberCard>, status: string, left: string, expiry: string]>([
    [{ cardKind: 1, status: 2, availableCount: 23 }, '生效中', '剩余次数 23次', '不限'],
    [{ cardKind: 2, status: 2, availableDays: 30, availableCount: 9, expireTime: end }, '生效中', '剩余天数 30天', '2026-03-24 23:59'],
    [{ cardKind: 2, status: 2, availableCount: 9 }, '生效中', '剩余天数 9天', ''],
    [{ cardKind: 2, status: 1, expireTime: end }, '未激活', '剩余天数 ', '--'],
    [{ cardKind: 2, ...expired, availableDays: 0, expireTime: end }, '已到期', '剩余天数 0天!', '2026-03-24 23:59!'],
    [{ cardKind: 1, status: 3, finishSource: 2, availableCount: 0 }, '已用完', '剩余次数 0次!', '不限'],
  ])('%j', (card, status, left, expiry) => {
    const summary = cardSummary(card as MemberCard)
    const mark = (danger?: boolean) => (danger ? '!' : '')
    expect(summary.statusText).toBe(status)
    expect(`${summary.left.label} ${summary.left.value}${mark(summary.left.danger)}`).toBe(left)
    expect(`${summary.expiry.value}${mark(summary.expiry.danger)}`).toBe(expiry)
  })

  it('warns that a card is good for all stores', () => {
    expect(cardSummary({} as MemberCard).store).toMatchObject({ value: '全部门店', danger: true })
    expect(cardSummary({ useStoreId: 5, useStoreName: '徐汇滨江店' } as MemberCard).store).toMatchObject({ value: '徐汇滨江店', danger: false })
  })
})

it.each<[course: Partial<MemberCourse>, expiry: string, progress: string]>([
  [{ status: 1, progress: '0/10' }, '未激活', '0/10节'],
  [{ status: 2, cardTag: 1 }, '不限', ''],
  [{ status: 2, cardTag: 2, expireTime: end }, '2026-03-24 23:59', ''],
])('a held course %j ends %s', (course, expiry, progress) => {
  const summary = courseSummary(course as MemberCourse, '静安寺店')
  expect([summary.expiry.value, summary.left.value]).toEqual([expiry, progress])
})

it.each([
  [{ status: 2 }, '#019B39'],
  [{ status: 2, freezeStatus: 2, freezeSource: 1 }, undefined],
  [expired, '#ff2e1f'],
])('colours %j', (card, color) => {
  expect(cardSummary(card as MemberCard).statusColor).toBe(color)
})
