import type { GoalRow, TrainingGoal } from '../../src/api/training/fitness-goal'
import { endpoint, type Requests } from '../endpoint'
import { id, ids, list, maybe, paging, record, text, whole, type Taken } from '../fields'
import { isWithin, nextId, pageOf } from '../lists'
import { memberOf, operatorName } from '../names'
import { Refusal } from '../refusal'
import { keepTargets, trainTypeName, type Goal } from '../world/training/goals'
import type { World } from '../world/world'
import { isWanted, traineeFacts } from './trainees'

const content = {
  name: text,
  userId: id,
  birthday: text,
  goalTags: list(text),
  expectedMonths: whole,
  metricList: list(
    record({ metricId: id, metricName: text, changeDirection: whole, changeValue: text, targetValue: text, sortOrder: whole }),
  ),
}
const mostTargets = 30

/** One goal's id as the whole body. */
export const bareIds = list(id)

function goalWith(world: World, goalId: number) {
  const goal = world.goals.find((entry) => entry.id === goalId)
  if (!goal) throw new Refusal('训练目标不存在')
  return goal
}

/** Directions that a goal has had already stay right when the brand removes them from its list. */
function checked(world: World, form: Taken<typeof content>, held: string[] = []) {
  memberOf(world, form.userId)
  if (!form.goalTags.length || form.goalTags.some((code) => !trainTypeName(code) && !held.includes(code))) throw new Refusal('请选择训练目标')
  if (form.expectedMonths < 1 || form.expectedMonths > 12) throw new Refusal('期望达成周期须为1至12个月')
  if (!form.metricList.length || form.metricList.length > mostTargets) throw new Refusal(`核心量化指标须为1至${mostTargets}项`)
  return form
}

const showGoal = (world: World, { createUser, ...goal }: Goal): TrainingGoal => ({
  ...goal,
  goalTagNames: goal.goalTags.map(trainTypeName),
  createUserName: operatorName(world, createUser),
})

const showRow = (world: World, { id: goalId, name: goalName, userId, goalTags, createTime, updateTime }: Goal): GoalRow => ({
  ...traineeFacts(world, userId),
  ...{ goalId, goalName, goalTagNames: goalTags.map(trainTypeName), createTime, updateTime },
})

export const goalRequests = {
  'POST /fitnessGoal/add': endpoint(content, (form, { world, staff }) => {
    const goalId = nextId(world.goals)
    const times = { createTime: world.clock.time(), updateTime: world.clock.time() }
    const metricList = keepTargets(world.metrics, checked(world, form).metricList, 1)
    world.goals.push({ id: goalId, ...form, metricList, createUser: staff.operatorId, ...times })
  }),
  'POST /fitnessGoal/edit': endpoint({ id, ...content }, ({ id: goalId, ...form }, { world }) => {
    const goal = goalWith(world, goalId)
    const metricList = keepTargets(world.metrics, checked(world, form, goal.goalTags).metricList, 1)
    Object.assign(goal, form, { metricList, updateTime: world.clock.time() })
  }),
  'POST /fitnessGoal/delete': endpoint(bareIds, ([goalId], { world }) => {
    world.goals.splice(world.goals.indexOf(goalWith(world, goalId)), 1)
  }),

  'GET /fitnessGoal/search/detail': endpoint({ id }, (take, { world }) => {
    const goal = world.goals.find((entry) => entry.id === take.id)
    return goal && showGoal(world, goal)
  }),
  'GET /fitnessGoal/search/listByUserId': endpoint({ userId: id }, ({ userId }, { world }) =>
    world.goals
      .filter((goal) => goal.userId === userId)
      .reverse()
      .map((goal) => showGoal(world, goal)),
  ),
  'GET /fitnessGoal/search/pageGoalMembers': endpoint(
    {
      ...paging,
      userId: maybe(id),
      memberTypeTagId: maybe(id),
      coachIds: maybe(ids),
      goalTags: maybe(ids),
      createTimeBegin: maybe(text),
      createTimeEnd: maybe(text),
      storeId: maybe(id),
    },
    ({ userId, memberTypeTagId: typeTagId, coachIds, storeId, goalTags, createTimeBegin, createTimeEnd, ...take }, { world }) => {
      const rows = world.goals.filter(
        (goal) =>
          isWanted(world, goal.userId, { userId, typeTagId, coachIds, storeId }) &&
          (!goalTags?.length || goal.goalTags.some((code) => goalTags.includes(Number(code)))) &&
          isWithin(goal.createTime, createTimeBegin, createTimeEnd),
      )
      const page = pageOf(rows, take)
      return { ...page, records: page.records.map((goal) => showRow(world, goal)) }
    },
  ),
} satisfies Requests
