import { expect, it } from 'vitest'
import type { ClassOperationRecord, ScheduleClassUser } from '@/api/business'
import { buildClassOperationRecords } from './operation-records'

const member = (userId: number, more: Partial<ScheduleClassUser> = {}) =>
  ({ id: userId, userId, userName: `会员${userId}`, classNo: 'SK1', status: 3, ...more }) as ScheduleClassUser
const record = (operationType: number, userId: number | string, more: Partial<ClassOperationRecord> = {}) =>
  ({ operationType, userId, operateTime: '2026-03-18 10:00:00', ...more }) as ClassOperationRecord

it('puts the members of a step together, in the order of the steps', () => {
  const members = [member(12, { arriveStatus: 2 }), member(13, { arriveStatus: 1, coachRemark: '堵车' })]
  const records = [record(1, 12), record(5, '12', { reserveMethod: 1, operatorName: '周岚' }), record(4, 12), record(5, 13), record(8, 13)]
  const built = buildClassOperationRecords(records, members)
  expect(built.map(({ type }) => type)).toEqual(['下课签退', '上课签到'])
  expect(built[0]).toMatchObject({
    method: ['教练操作'],
    name: ['周岚'],
    description: ['会员12,已到场', '会员13,堵车'],
    time: ['2026-03-18 10:00', '2026-03-18 10:00'],
  })
})

it.each([
  ['confirmed by nobody yet', 6, {}, '会员12,会员未确认'],
  ['confirmed', 7, { endStatus: 2 }, '会员12,会员已确认上课'],
  ['verified without a word', 9, { verifyStatus: 2, verifyExplan: '' }, '会员12,已上课'],
  ['verified with one', 9, { verifyStatus: 1, verifyExplan: '停电' }, '会员12,停电'],
])('%s', (_, type, state, text) => {
  expect(buildClassOperationRecords([record(type, 12)], [member(12, state)])[0].description).toEqual([text])
})

it('bears a member who is not in the class', () => {
  const built = buildClassOperationRecords([record(4, 99), record(6, 99)], [])
  expect(built.map(({ description }) => description)).toEqual([[], ['会员未确认']])
})
