import type { InviteActivity, InviteReward } from '../../src/api/marketing/invite-activity'
import { InviteActivityStatus } from '../../src/utils/enumerations/marketing'
import { endpoint, type Requests } from '../endpoint'
import { id, list, maybe, paging, record, text, whole, type Taken } from '../fields'
import { holdsText, isWithin, matches, pageOf } from '../lists'
import { operatorName, personOf } from '../names'
import { Refusal } from '../refusal'
import { invitersOf, statusOf, type Activity } from '../world/marketing/invite-activities'
import type { World } from '../world/world'
import { brandEndpoint } from './brand-endpoint'

const condition = record({ conditionType: text, sort: whole })
/** Name and state come back as they were loaded: they are the product's, not the reward's. */
const reward = record({
  rewardType: text,
  productSpuId: maybe(id),
  productSkuId: maybe(id),
  points: maybe(whole),
  couponId: maybe(id),
  name: maybe(text),
  saleStatus: maybe(whole),
  status: maybe(whole),
})
const form = {
  activityName: text,
  startTime: text,
  endTime: text,
  coverImg: list(text),
  detailImg: list(text),
  inviteDesc: maybe(text),
  tips: maybe(text),
  endDisplayType: whole,
  endDisplayDays: maybe(whole),
  activityNecessaryCondition: record({ necessaryConditions: list(condition) }),
  activityUnnecessaryCondition: record({ unnecessaryCompleteType: whole, unnecessaryConditions: list(condition) }),
  inviterReward: maybe(reward),
  inviteeReward: maybe(reward),
}

const activityOf = ({ inviteActivities }: World, wanted: number) =>
  inviteActivities.find((activity) => activity.id === wanted)

/** For changes: each needs the activity in a certain state. */
function activityIn(status: number, wanted: number, world: World, reason: string) {
  const activity = activityOf(world, wanted)
  if (!activity) throw new Refusal('活动不存在')
  if (statusOf(activity, world.clock.time()) !== status) throw new Refusal(reason)
  return activity
}

/** A reward as the product or coupon behind it is now. */
function showReward(world: World, given?: InviteReward): InviteReward | undefined {
  if (!given || given.rewardType === 'points') return given
  if (given.rewardType === 'coupon') {
    const coupon = world.couponTemplates.find((template) => template.id === given.couponId)
    return { ...given, name: coupon?.name, status: coupon?.status }
  }
  const products = [...world.cardProducts, ...world.courseProducts]
  const product = products.find(({ spuId }) => spuId === given.productSpuId)
  return { ...given, name: product?.spuName, saleStatus: product?.saleStatus }
}

function show(world: World, activity: Activity): InviteActivity {
  const { endedAt: _, ...shown } = activity
  return {
    ...shown,
    status: statusOf(activity, world.clock.time()),
    createUserName: operatorName(world, activity.createUserId) ?? '',
    inviterReward: showReward(world, activity.inviterReward),
    inviteeReward: showReward(world, activity.inviteeReward),
  }
}

function readReward(given: Taken<typeof reward> | undefined) {
  if (!given) return undefined
  const { name: _name, saleStatus: _sale, status: _state, ...kept } = given
  return kept as InviteReward
}

/** What the form says, checked against the other activities. */
function readForm(world: World, { coverImg, detailImg, inviteDesc = '', ...given }: Taken<typeof form>, ownId?: number) {
  const now = world.clock.time()
  const isTaken = world.inviteActivities.some(
    (other) =>
      other.id !== ownId &&
      statusOf(other, now) !== InviteActivityStatus.ENDED &&
      other.startTime <= given.endTime &&
      other.endTime >= given.startTime,
  )
  if (isTaken) throw new Refusal('同一时间，只能有一个活动在进行')
  return {
    ...given,
    inviteDesc,
    coverImg: coverImg.map((key) => world.files.urlOf(key)),
    detailImg: detailImg.map((key) => world.files.urlOf(key)),
    inviterReward: readReward(given.inviterReward),
    inviteeReward: readReward(given.inviteeReward),
  }
}

const rateOf = (done: number, all: number) => (all ? Number((done / all).toFixed(4)) : 0)

const inviters = (world: World, wanted: number) => {
  const activity = activityOf(world, wanted)
  return activity ? invitersOf(world, activity) : []
}

export const inviteActivityRequests = {
  'GET /inviteActivity/search/page': endpoint(
    {
      ...paging,
      status: whole,
      activityName: maybe(text),
      createUserId: maybe(id),
      createStartTime: maybe(text),
      createEndTime: maybe(text),
    },
    ({ status, activityName, createUserId, createStartTime, createEndTime, ...order }, { world }) => {
      const rows = world.inviteActivities
        .map((activity) => show(world, activity))
        .filter(
          (activity) =>
            matches(activity, { status, createUserId }) &&
            holdsText(activity.activityName, activityName) &&
            isWithin(activity.createTime, createStartTime, createEndTime),
        )
      return pageOf(rows, order)
    },
  ),

  'GET /inviteActivity/search/detail': endpoint({ id }, ({ id: wanted }, { world }) => {
    const activity = activityOf(world, wanted)
    return activity && show(world, activity)
  }),

  'POST /inviteActivity/edit/add': brandEndpoint(form, (given, { world, staff }) => {
    world.inviteActivities.push({
      ...readForm(world, given),
      id: Math.max(800, ...world.inviteActivities.map((activity) => activity.id)) + 1,
      createUserId: staff.operatorId,
      createTime: world.clock.time(),
    })
  }),

  'POST /inviteActivity/edit': brandEndpoint({ id, ...form }, ({ id: wanted, ...given }, { world }) => {
    const activity = activityIn(InviteActivityStatus.WAITING, wanted, world, '活动已开始，不能修改')
    Object.assign(activity, { tips: undefined, endDisplayDays: undefined }, readForm(world, given, wanted))
  }),

  'GET /inviteActivity/edit/delete': brandEndpoint({ id }, ({ id: wanted }, { world }) => {
    const activity = activityIn(InviteActivityStatus.WAITING, wanted, world, '活动已开始，不能删除')
    world.inviteActivities.splice(world.inviteActivities.indexOf(activity), 1)
  }),

  'POST /inviteActivity/edit/end': brandEndpoint({ id, remark: text }, ({ id: wanted, remark }, { world }) => {
    const activity = activityIn(InviteActivityStatus.RUNNING, wanted, world, '活动不在进行中')
    Object.assign(activity, { remark, endedAt: world.clock.time() })
  }),

  'GET /inviteActivity/statistics/search/count': endpoint({ id }, ({ id: wanted }, { world }) => {
    const rows = inviters(world, wanted)
    const inviteeTotalNum = rows.reduce((sum, { inviteeNum }) => sum + inviteeNum, 0)
    const completeTaskNum = rows.reduce((sum, row) => sum + row.completeTaskNum, 0)
    return {
      participantNum: rows.length,
      inviteeTotalNum,
      avgInviteeNum: rows.length ? Number((inviteeTotalNum / rows.length).toFixed(2)) : 0,
      completeTaskNum,
      completeRate: rateOf(completeTaskNum, inviteeTotalNum),
    }
  }),

  'GET /inviteActivity/statistics/search/detailPage': endpoint(
    { ...paging, activityId: id },
    ({ activityId, page, size, sort = 'invitee_num,desc' }, { world }) => {
      const rows = inviters(world, activityId).map(({ userId, ...numbers }) => ({
        memberName: personOf(world, userId)?.name ?? '',
        phone: personOf(world, userId)?.phone ?? '',
        ...numbers,
        completeRate: rateOf(numbers.completeTaskNum, numbers.inviteeNum),
      }))
      return pageOf(rows, { page, size, sort })
    },
  ),
} satisfies Requests
