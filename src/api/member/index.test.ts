import { expect, test } from 'vitest'
import { phone } from '@/test/uni-stub'
import { memberApi } from '.'

const coupon = { couponId: 1, userId: 2, phone: '', giftType: 1 } as const

test.each([
  ['a lead, unless a kind is given', () => memberApi.getMemberDetail({ userId: 2 }), 'GET', '/member/search/detail?userId=2'],
  ['the kind stands in the path', () => memberApi.donateCoupon(coupon, 'ptMember'), 'POST', '/ptMember/donate/coupon'],
  ['held courses are read by POST', () => memberApi.getMemberCourses({ userIds: [2], status: 0 }), 'POST', '/ptMember/search/listByUserId'],
  [
    'the balance is asked for with the caller’s options',
    () => memberApi.memberUserBalance({ data: { userId: 2, accountType: 1 }, showLoading: false }),
    'GET',
    '/balanceAccount/getByUser?userId=2&accountType=1',
  ],
])('%s', (_, send, method, address) => {
  void send()
  const [request] = phone().sent
  expect(request.method).toBe(method)
  expect(request.url.endsWith(address)).toBe(true)
})
