import type { InviteActivity, InviteReward } from '../../../src/api/marketing/invite-activity'
import { InviteActivityStatus } from '../../../src/utils/enumerations/marketing'
import { dayFormat } from '../clock'
import { isCardMember, isCourseMember, type Person } from '../member/records'
import type { PeopleRecords } from '../staff/people'
import type { Tools } from '../tools'

/** Its state is worked out from its days; who made it, from the staff. */
export type Activity = Omit<InviteActivity, 'status' | 'createUserName'> & {
  /** When it was ended early. */
  endedAt?: string
}

export function statusOf({ startTime, endTime, endedAt }: Activity, now: string) {
  if (endedAt || endTime < now) return InviteActivityStatus.ENDED
  return startTime > now ? InviteActivityStatus.WAITING : InviteActivityStatus.RUNNING
}

interface ActivityLine {
  name: string
  /** First and last day, counted from today. */
  days: [first: number, last: number]
  inviterReward: InviteReward
  conditions?: string[]
}

const lines: ActivityLine[] = [
  { name: '全年好友计划', days: [-700, -270], inviterReward: { rewardType: 'points', points: 300 }, conditions: ['buyCard'] },
  { name: '暑期好友同行', days: [-260, -200], inviterReward: { rewardType: 'points', points: 200 } },
  { name: '老友带新友，双方有礼', days: [-45, 30], inviterReward: { rewardType: 'coupon', couponId: 501 }, conditions: ['buyCard'] },
  { name: '夏日邀请季', days: [60, 100], inviterReward: { rewardType: 'points', points: 500 }, conditions: ['buyCard', 'consumeCourse'] },
]

const conditionOrder = ['register', 'buyCard', 'consumeCourse']
const conditionOf = (conditionType: string) => ({ conditionType, sort: conditionOrder.indexOf(conditionType) + 1 })

export const makeInviteActivities = ({ clock, files }: Tools, { staff }: PeopleRecords): Activity[] =>
  lines.map(({ name, days, inviterReward, conditions = [] }, index) => {
    const [first, last] = days.map((offset) => clock.now().add(offset, 'day').format(dayFormat))
    return {
      id: 801 + index,
      activityName: name,
      startTime: `${first} 00:00:00`,
      endTime: `${last} 23:59:59`,
      coverImg: [files.cover('share-network', index)],
      detailImg: [files.cover('users-three', index + 1), files.cover('gift', index + 2)],
      inviteDesc: '邀请好友注册会员端，好友完成任务后双方均可获得奖励。',
      endDisplayType: 2,
      activityNecessaryCondition: { necessaryConditions: [conditionOf('register')] },
      activityUnnecessaryCondition: { unnecessaryCompleteType: 1, unnecessaryConditions: conditions.map(conditionOf) },
      inviterReward,
      inviteeReward: { rewardType: 'points', points: 100 },
      createUserId: staff[0].operatorId,
      createTime: clock.now().add(Math.min(days[0], 0) - 5, 'day').format('YYYY-MM-DD 10:30:00'),
    }
  })

const isDone: Record<string, (person: Person) => boolean> = {
  register: () => true,
  buyCard: isCardMember,
  consumeCourse: isCourseMember,
}
const allNeeded = 2

function hasDoneTask({ activityUnnecessaryCondition: task }: Activity, person: Person) {
  const done = task.unnecessaryConditions.map(({ conditionType }) => isDone[conditionType](person))
  if (!done.length) return true
  return task.unnecessaryCompleteType === allNeeded ? done.every(Boolean) : done.some(Boolean)
}

/** Who invited somebody while it ran, with the people they brought. */
export function invitersOf({ members }: { members: Person[] }, activity: Activity) {
  const { startTime, createTime, endTime, endedAt = endTime } = activity
  const begin = startTime > createTime ? startTime : createTime
  const invitees = new Map<number, Person[]>()
  for (const person of members) {
    if (!person.referrerId || person.createTime < begin || person.createTime > endedAt) continue
    invitees.set(person.referrerId, [...(invitees.get(person.referrerId) ?? []), person])
  }
  return [...invitees].map(([userId, brought]) => ({
    userId,
    inviteeNum: brought.length,
    completeTaskNum: brought.filter((person) => hasDoneTask(activity, person)).length,
  }))
}
