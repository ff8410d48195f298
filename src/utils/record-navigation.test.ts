import { expect, it } from 'vitest'
import { phone } from '@/test/uni-stub'
import { openMemberDetails, openOrderDetail } from './record-navigation'

const opened = () => phone().navigateTo.mock.calls[0]?.[0].url
const named = (...names: string[]) => names.map((name) => ({ name }))

it.each([
  [named('私教会员', '持卡会员'), 1],
  [named('私教会员'), 2],
  [named('持卡会员', '私教潜客'), 2],
  [named('体验'), 2],
])('opens the profile of %j as kind %i', (tags, memberType) => {
  openMemberDetails(tags, 7)
  expect(opened()).toBe(`/pages/member/details?id=7&memberType=${memberType}`)
})

it.each([
  [{ orderType: 1 }, false, 4],
  [{ orderType: 5 }, false, 5],
  [{ orderType: '2' }, false, 0],
  [{ orderType: 2, sourceType: 1 }, false, 0],
  [{ orderType: 2, sourceType: 3 }, false, 1],
  [{ orderType: 4 }, true, 2],
])('opens order %j, refund %s, on tab %i', (row, isRefund, tabType) => {
  openOrderDetail({ orderNo: 'A/1', ...row }, isRefund)
  expect(opened()).toBe(`/pages/workbench/finance-management/order-detail?id=A%2F1&tabType=${tabType}`)
})

it.each([
  [{ orderNo: 'A1', orderType: 4 }, '暂不支持查看该订单'],
  [{ orderNo: 'A1', orderType: 2, sourceType: 2 }, '暂不支持查看该订单'],
  [{ orderNo: 'A1', orderType: 3 }, '无法识别订单类型'],
  [{ orderType: 2 }, undefined],
])('opens nothing for %j', (row, toast) => {
  openOrderDetail(row)
  expect(opened()).toBeUndefined()
  expect(phone().showToast.mock.calls[0]?.[0].title).toBe(toast)
})
