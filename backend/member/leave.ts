import type { MemberLeave, MemberMention } from '../../src/api/member'
import { LeaveStatus } from '../../src/utils/enumerations/member'
import { endpoint, type Requests } from '../endpoint'
import { id, maybe, paging, text, whole } from '../fields'
import { holdsText, isWithin, matches, pageOf } from '../lists'
import { mention, newestFirst } from './rows'
import { personOf, storeName } from '../names'
import { Refusal } from '../refusal'
import { daysBetween } from '../world/clock'
import type { Leave } from '../world/member/members'
import { endLeave, isOpenLeave, pausable } from '../world/member/leaves'
import type { World } from '../world/world'

const inTheClub = 1

function showLeave(world: World, leave: Leave): MemberLeave {
  const person = personOf(world, leave.userId)!
  return {
    ...leave,
    ...mention(person),
    storeName: storeName(world, leave.storeId),
    ownerStoreId: person.storeId,
    ownerStoreName: storeName(world, person.storeId),
  }
}

const openLeaveOf = (world: World, userId: number) =>
  world.leaves.find((leave) => leave.userId === userId && isOpenLeave(leave))

/** Why a member may not take leave. */
function obstacleFor(world: World, userId: number) {
  if (openLeaveOf(world, userId)) return '该会员已有请假申请或正在请假'
  if (!pausable(world, userId).length) return '该会员没有可以暂停的会员卡或私教课'
}

function checkLeave(world: World, userId: number) {
  const obstacle = obstacleFor(world, userId)
  if (obstacle) throw new Refusal(obstacle)
}

function leaveWith(world: World, leaveId: number, status: number, refusal: string) {
  const leave = world.leaves.find((entry) => entry.id === leaveId)
  if (leave?.status !== status) throw new Refusal(refusal)
  return leave
}

export const memberLeaveRequests = {
  'GET /member/common/canLeave': endpoint({ userId: id }, ({ userId }, { world }) => checkLeave(world, userId)),

  'GET /memberLeave/search/findUserLeave': endpoint({ userId: id }, ({ userId }, { world }) => {
    const leave = openLeaveOf(world, userId)
    return leave && showLeave(world, leave)
  }),

  'GET /memberLeave/search/detail': endpoint({ id }, (take, { world }) => {
    const leave = world.leaves.find((entry) => entry.id === take.id)
    return leave && showLeave(world, leave)
  }),

  'GET /memberLeave/search/leaveDelayRecordList': endpoint({ id }, (take, { world }) =>
    world.leaveDelays.filter(({ leaveId }) => leaveId === take.id).map(({ leaveId: _leave, ...delay }) => delay),
  ),

  'GET /memberLeave/search/getUserListByType': endpoint(
    { storeId: id, type: whole, phone: maybe(text), userName: maybe(text) },
    ({ storeId, phone, userName }, { world }): MemberMention[] =>
      newestFirst(world)
        .filter((person) => matches(person, { storeId, phone }) && holdsText(person.name, userName))
        .filter(({ userId }) => !obstacleFor(world, userId))
        .map(mention),
  ),

  'GET /memberLeave/search/page': endpoint(
    {
      ...paging,
      userId: maybe(id),
      status: maybe(whole),
      storeId: maybe(id),
      operationStartTime: maybe(text),
      operationEndTime: maybe(text),
      leaveStartTime: maybe(text),
      leaveEndTime: maybe(text),
    },
    ({ page, size, keyword, userId, status, storeId, ...range }, { world }) => {
      const rows = world.leaves.filter((leave) => {
        const person = personOf(world, leave.userId)!
        return (
          matches(leave, { userId, status, storeId }) &&
          (holdsText(person.name, keyword) || holdsText(person.phone, keyword)) &&
          isWithin(leave.applyTime, range.operationStartTime, range.operationEndTime) &&
          isWithin(`${leave.leaveStartTime} 00:00:00`, range.leaveStartTime, range.leaveEndTime)
        )
      })
      const result = pageOf(rows, { page, size, sort: 'apply_time,id,desc' })
      return { ...result, records: result.records.map((leave) => showLeave(world, leave)) }
    },
  ),

  'POST /memberLeave/edit/add': endpoint(
    {
      userId: id,
      userName: text,
      phone: text,
      storeId: maybe(id),
      storeName: text,
      ownerStoreId: maybe(id),
      ownerStoreName: maybe(text),
      leaveStartTime: text,
      leaveEndTime: text,
      remark: text,
      applyOperatorId: maybe(id),
      applyOperatoreName: text,
    },
    ({ userId, storeId, leaveStartTime, leaveEndTime, remark, applyOperatorId, applyOperatoreName }, { world }) => {
      if (leaveStartTime < world.clock.day() || leaveEndTime < leaveStartTime) throw new Refusal('请假日期不正确')
      checkLeave(world, userId)
      world.leaves.push({
        id: world.leaves.length + 1,
        userId,
        storeId: storeId ?? 0,
        leaveStartTime,
        leaveEndTime,
        leaveDays: daysBetween(leaveStartTime, leaveEndTime) + 1,
        status: LeaveStatus.REQUESTED,
        applyWay: inTheClub,
        applyOperatorId,
        applyOperatoreName,
        applyTime: world.clock.time(),
        remark,
      })
      // One that starts today runs at once.
      world.passTime()
    },
  ),

  'POST /memberLeave/edit/cancel': endpoint(
    { id, cancelOperatoreId: maybe(id), cancelOperatoreName: text },
    ({ id: leaveId, ...operator }, { world }) => {
      const leave = leaveWith(world, leaveId, LeaveStatus.REQUESTED, '只有还没开始的请假可以取消')
      Object.assign(leave, operator, { status: LeaveStatus.CANCELLED, cancelTime: world.clock.time() })
    },
  ),

  'POST /memberLeave/edit/complete': endpoint(
    { id, endWay: whole, endOperatorId: maybe(id), endOperatorName: text },
    ({ id: leaveId, endWay, endOperatorId, endOperatorName }, { world }) => {
      const leave = leaveWith(world, leaveId, LeaveStatus.RUNNING, '只有请假中的会员可以销假')
      endLeave(world, leave, { endWay, endOperatorId, endOperatoreName: endOperatorName, endTime: world.clock.time() })
    },
  ),
} satisfies Requests
