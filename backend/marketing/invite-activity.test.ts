import { expect, test } from 'vitest'
import type { InviteActivity, InviteStatistics } from '../../src/api/marketing/invite-activity'
import type { PageResult } from '../../src/utils/request'
import { Service } from '../service'
import { now, signedIn } from '../test-client'

const headOffice = '10000001001'

function club() {
  const service = new Service({ now })
  const { send, world } = signedIn(headOffice, service)
  const list = (status: number) =>
    send<PageResult<InviteActivity>>('GET /inviteActivity/search/page', { page: 0, status }).records
  const form = (startTime: string, endTime: string) => ({
    activityName: '邀请好友',
    startTime: `${startTime} 00:00:00`,
    endTime: `${endTime} 23:59:59`,
    coverImg: [],
    detailImg: [],
    inviteDesc: '',
    endDisplayType: 1,
    activityNecessaryCondition: { necessaryConditions: [{ conditionType: 'register', sort: 1 }] },
    activityUnnecessaryCondition: { unnecessaryCompleteType: 1, unnecessaryConditions: [] },
    inviterReward: { rewardType: 'coupon', couponId: 502, name: '旧名', status: 2 },
  })
  return { send, world, list, form }
}

test('one activity runs at a time; one that was ended early makes room', () => {
  const { send, list, form } = club()
  const [running] = list(1)
  const overlapping = form('2026-03-18', '2026-03-25')
  expect(() => send('POST /inviteActivity/edit/add', overlapping)).toThrow('同一时间，只能有一个活动在进行')
  expect(() => send('POST /inviteActivity/edit', { ...overlapping, id: running.id })).toThrow('活动已开始，不能修改')

  send('POST /inviteActivity/edit/end', { id: running.id, remark: '提前结束' })
  expect(list(2)).toContainEqual(expect.objectContaining({ id: running.id, remark: '提前结束' }))
  send('POST /inviteActivity/edit/add', overlapping)
  expect(list(1)).toMatchObject([{ activityName: '邀请好友', inviterReward: { name: '年卡满减券', status: 1 } }])
})

test('statistics count who came through a friend while it ran', () => {
  const { send, world, list } = club()
  const [running] = list(1)
  const [friend, other, ...others] = world.members
  for (const person of others) person.referrerId = undefined
  const came = (index: number, referrerId: number, createTime: string, typeTagIds: number[]) =>
    Object.assign(others[index], { referrerId, createTime, typeTagIds })
  const { typeTagIds: buyer } = world.members.find(({ userId }) => world.cards.some((card) => card.userId === userId))!
  came(0, friend.userId, '2026-03-01 10:00:00', buyer)
  came(1, friend.userId, '2026-03-02 10:00:00', [])
  came(2, other.userId, '2025-03-02 10:00:00', buyer)
  const figures = () => send<InviteStatistics>('GET /inviteActivity/statistics/search/count', { id: running.id })
  const expected = { participantNum: 1, inviteeTotalNum: 2, avgInviteeNum: 2, completeTaskNum: 1, completeRate: 0.5 }
  expect(figures()).toEqual(expected)

  send('POST /inviteActivity/edit/end', { id: running.id, remark: '提前结束' })
  came(3, friend.userId, '2026-03-19 10:00:00', buyer)
  expect(figures()).toEqual(expected)
})
