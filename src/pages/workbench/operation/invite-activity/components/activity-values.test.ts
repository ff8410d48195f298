import { expect, it, test } from 'vitest'
import type { InviteActivityForm, InviteReward } from '@/api/marketing/invite-activity'
import { activityBody, activityValues } from './activity-values'
import { formatCompleteRate } from './complete-rate'

const sent = {
  activityName: '夏日邀请季',
  startTime: '2026-06-01 00:00:00',
  endTime: '2026-07-15 23:59:59',
  coverImg: ['files/a b.png'],
  detailImg: ['files/c.png'],
  inviteDesc: '',
  tips: '一人一次',
  endDisplayType: 3,
  endDisplayDays: 7,
  activityNecessaryCondition: { necessaryConditions: [{ conditionType: 'register', sort: 1 }] },
  activityUnnecessaryCondition: { unnecessaryCompleteType: 2, unnecessaryConditions: [{ conditionType: 'buyCard', sort: 2 }] },
  inviterReward: { rewardType: 'course', productSpuId: 7, productSkuId: 71, saleStatus: 1 } as InviteReward,
}
const activity: InviteActivityForm = {
  ...sent,
  coverImg: ['https://oss.example/files/a%20b.png?signature=1'],
  detailImg: ['https://oss.example/files/c.png?signature=1'],
  inviterReward: { ...sent.inviterReward, name: '私教体验课' } as InviteReward,
}

test('an activity that is saved as it was stays as it was, also what no form shows', () => {
  expect(activityBody(activityValues(activity), activity)).toEqual(sent)
})

test('a reward is sent with what it consists of, not with what the record holds empty for other kinds', () => {
  const points = { rewardType: 'points', points: 100 }
  const inviterReward = { ...points, productSpuId: 0, couponId: '' } as unknown as InviteReward
  expect(activityBody(activityValues({ ...activity, inviterReward })).inviterReward).toEqual(points)
})

test('conditions that nobody chose aren’t sent, nor days that don’t count', () => {
  const values = { ...activityValues(activity), endDisplayType: 1, conditions: [{ sort: 2 }, { sort: 3, conditionType: 'buyCard' }] }
  expect(activityBody(values)).toMatchObject({
    endDisplayDays: undefined,
    activityUnnecessaryCondition: { unnecessaryConditions: [{ sort: 3, conditionType: 'buyCard' }] },
  })
})

it.each<[string, InviteReward, object]>([
  ['a product off the shelf', { rewardType: 'course', productSpuId: 7, productSkuId: 71, name: '体验课', saleStatus: 2 }, { productSpuId: undefined, name: undefined }],
  ['a coupon that is gone', { rewardType: 'coupon', couponId: 5 }, { couponId: undefined }],
  ['a coupon that can be given', { rewardType: 'coupon', couponId: 5, name: '生日礼券', status: 1 }, { couponId: 5, name: '生日礼券' }],
  ['points', { rewardType: 'points', points: 100 }, { points: 100 }],
])('a reward has to be chosen anew when it can’t be given any more: %s', (_, inviterReward, shown) => {
  expect(activityValues({ ...activity, inviterReward }).inviterReward).toMatchObject(shown)
})

it.each([[0.5, '50.00%'], [0, '0.00%'], [' 12% ', '12%'], ['', '--'], [NaN, '--'], [undefined, '--']])('a share of %j reads %s', (rate, text) => {
  expect(formatCompleteRate(rate)).toBe(text)
})
