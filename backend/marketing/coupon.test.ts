import { expect, test } from 'vitest'
import type { CouponTemplate, MemberCoupon } from '../../src/api/marketing/coupon'
import type { PageResult } from '../../src/utils/request'
import { signedIn } from '../test-client'
import { deliverCoupon } from '../world/marketing/member-coupons'

const form = { name: '春季券', amount: 5000, condition: 2, conditionAmount: 0, status: 1, validType: 2, validDays: 1, couponType: 2, category: 1 }

test('a coupon is made, given, and can’t be changed from then on', () => {
  const { send, world } = signedIn()
  send('POST /coupon/edit/add', form)
  const { records } = send<PageResult<CouponTemplate>>('GET /coupon/search/page', { page: 0, size: 1 })
  const { id } = records[0]
  send('POST /coupon/edit', { ...form, id, amount: 6000 })
  const [one, other] = world.members
  const before = send<Record<string, number>>('GET /coupon/member/common/count', { userId: one.userId })['2']
  const delivery = { userPhoneMap: { [one.userId]: one.phone, [other.userId]: other.phone }, couponIds: [String(id)], sendType: 1 }
  send('POST /coupon/send/batchSendByMap', delivery)
  send('POST /ptMember/donate/coupon', { couponId: id, userId: one.userId, phone: one.phone, giftType: 1 })
  expect(send<Record<string, number>>('GET /coupon/member/common/count', { userId: one.userId })['2']).toBe(before + 2)
  const own = { page: 0, size: 20, userId: one.userId, status: [2], name: '春季' }
  expect(send<PageResult<MemberCoupon>>('GET /coupon/member/common/page', own).records[0]).toMatchObject({
    amount: 6000,
    validEndTime: '2026-03-18 23:59:59',
    createUserName: '陈嘉树',
  })
  expect(send<CouponTemplate>('GET /coupon/search/detail', { couponId: id })).toMatchObject({ isDelivered: 1, deliveredAmount: 3 })
  expect(() => send('POST /coupon/edit', { ...form, id })).toThrow('未曾发放')
  expect(() => send('POST /coupon/edit/delete', { couponId: id })).toThrow('不允许删除')
})

test('a coupon past its last day has expired, whether it was activated or not', () => {
  const { send, world } = signedIn()
  const { userId } = world.members[0]
  const template = world.couponTemplates.find(({ validDays }) => validDays)!
  const given = [1, 2].map((status) => deliverCoupon(world, template, { userId, status, createUser: 5004, createTime: '2026-03-18 09:00:00' }))
  world.clock.set('2029-01-01 10:00:00')
  send('GET /coupon/member/common/count', { userId })
  expect(given.map(({ status }) => status)).toEqual([5, 5])
})
