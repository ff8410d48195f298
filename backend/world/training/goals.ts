import type { GoalMetric, TrainingGoal } from '../../../src/api/training/fitness-goal'
import type { TrainingPlan } from '../../../src/api/training/fitness-plan'
import { addDays } from '../clock'
import { dictionaries } from '../dictionaries'
import type { Random } from '../random'
import { lastReadings } from './body-scans'
import type { TrainingClub } from './club'
import type { Metric } from './library'

/** Who made it is kept as an account. */
export type Goal = Omit<TrainingGoal, 'goalTagNames' | 'createUserName'> & { createUser: number; updateTime: string }

export const trainTypeName = (code: string) => dictionaries.plan_train_type.find((entry) => entry.code === code)?.name ?? ''

/** A target keeps the metric as it was when the goal was saved. */
export function keepTargets(metrics: Metric[], targets: GoalMetric[], firstId: number): GoalMetric[] {
  return targets.map((target, index) => {
    const metric = metrics.find(({ id }) => id === Number(target.metricId))
    return {
      id: firstId + index,
      ...target,
      metricSnapshot: { unit: metric?.unit, metricName: metric?.name ?? target.metricName, bodyMeasureCode: metric?.bodyMeasureCode },
    }
  })
}

/** The goal as a plan keeps it. */
export const goalSnapshot = (goal: Goal): TrainingPlan['goalSnapshot'] => ({
  name: goal.name,
  expectedMonths: goal.expectedMonths,
  goalTagNames: goal.goalTags.map(trainTypeName),
  goalMetricSnapshot: goal.metricList.map(
    (target): GoalMetric => ({
      ...target,
      unit: target.metricSnapshot?.unit,
      bodyMeasureCode: target.metricSnapshot?.bodyMeasureCode,
    }),
  ),
})

const [up, down] = [1, 2]
/** What a goal of each kind changes, and by how much. */
const aims: Record<string, [metric: string, direction: number, change: number][]> = {
  1: [['肌肉量', up, 2], ['深蹲重量', up, 20]],
  2: [['体重', down, 3], ['脂肪量', down, 4.2], ['肌肉量', up, 0.9]],
  3: [['腰围', down, 5], ['脂肪量', down, 2.5]],
  4: [['平板支撑时长', up, 60], ['基础代谢', up, 50]],
  5: [['平板支撑时长', up, 30]],
}
/** From where, unless a scan says it. */
const startOf: Record<string, number> = { 体重: 60, 脂肪量: 16, 肌肉量: 41.4, 基础代谢: 1320, 腰围: 78, 深蹲重量: 40, 平板支撑时长: 45 }

export function makeGoals({ today, trainees, coachOf, metrics, bodyScans }: TrainingClub, random: Random): Goal[] {
  const goals = trainees
    .filter(() => random.chance(0.75))
    .map((person): Omit<Goal, 'id'> => {
      const codes = [...new Set([random.pick(['1', '2', '2', '3', '4', '5']), random.pick(['2', '3', '3'])])].sort()
      const readings = lastReadings(bodyScans.filter(({ userId }) => userId === person.userId))
      const targets = codes
        .flatMap((code) => aims[code])
        .filter(([name], index, all) => all.findIndex((other) => other[0] === name) === index)
        .map(([metricName, changeDirection, changeValue], sortOrder) => {
          const { id: metricId, bodyMeasureCode } = metrics.find(({ name }) => name === metricName)!
          const start = Number(readings?.[bodyMeasureCode as 'weight'] ?? startOf[metricName])
          const targetValue = Math.round((start + (changeDirection === up ? changeValue : -changeValue)) * 10) / 10
          return { metricId, metricName, changeDirection, changeValue, targetValue, sortOrder }
        })
      const day = addDays(today, -random.whole(1, 60))
      const createTime = `${day} ${random.whole(10, 19)}:20:00`
      return {
        name: `${person.name}-${codes.map(trainTypeName).join('，')}-${createTime.replace(/\D/g, '').slice(0, 10)}`,
        userId: person.userId,
        birthday: person.birthday ?? '',
        goalTags: codes,
        expectedMonths: random.whole(1, 6),
        metricList: keepTargets(metrics, targets, 1),
        createUser: coachOf(person).operatorId,
        createTime,
        updateTime: createTime,
      }
    })
  return goals.sort((a, b) => a.createTime.localeCompare(b.createTime)).map((goal, index) => ({ id: 1001 + index, ...goal }))
}
