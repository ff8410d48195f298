import { expect, test } from 'vitest'
import { SystemType } from '@/utils/enumerations'
import { quickFunctions } from './quick-functions'

const labels = (memberType: number, granted: string, leaveStatus?: number, systemType: number = SystemType.STORE) =>
  quickFunctions({ memberType, systemType, hasPermission: (path) => path === granted }, leaveStatus)
    .map(({ label }) => label)
    .join(' ')

const gifts = '赠体验卡 赠体验课 赠代金券'
const training = '创建健康档案 创建训练目标 创建训练计划'

test.each([
  ['a lead', 0, '/member/donate', 0, `${gifts} 交定金 ${training}`],
  ['a card member', 1, '/cardMember/donate', 0, `${gifts} 交定金 会员请假 会员入场 ${training}`],
  ['a card member, with the permission for leads only', 1, '/member/donate', 1, `交定金 请假记录 会员入场 ${training}`],
  ['a course member on leave', 2, '/ptMember/donate', 2, `${gifts} 交定金 销假 会员入场 预约 ${training}`],
])('%s', (_, memberType, granted, leaveStatus, expected) => {
  expect(labels(memberType, granted, leaveStatus)).toBe(expected)
})

test('head office has none', () => {
  expect(labels(1, '/cardMember/donate', 0, SystemType.BRAND)).toBe('')
})
