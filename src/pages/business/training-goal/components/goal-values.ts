import type { GoalContent, TrainingGoal } from '@/api/training/fitness-goal'
import type { Member } from '@/api/member'
import type { FitnessMetric } from '@/api/training/fitness-library'
import { formatDate } from '@/utils/date'
import { GoalChangeDirection } from '@/utils/enumerations'

/** One target while it is edited. */
export interface TargetValues {
  /** Tells the rows apart. */
  key: number
  metricId: string
  metricName: string
  unit: string
  changeDirection: number
  changeValue?: number | string
  targetValue?: number | string
}

let lastKey = 0
export const newTarget = (): TargetValues => ({
  ...{ key: ++lastKey, metricId: '', metricName: '', unit: '' },
  changeDirection: GoalChangeDirection.UP,
})

export const goalValues = (goal?: TrainingGoal, userId?: string) => ({
  userId: goal?.userId ?? userId ?? null,
  goalTags: (goal?.goalTags ?? []).map(String),
  expectedMonths: goal?.expectedMonths,
  metricList: (goal?.metricList ?? []).map(
    ({ metricId, metricName, unit, metricSnapshot, changeDirection, changeValue, targetValue }): TargetValues => ({
      ...newTarget(),
      ...{ metricId: String(metricId), metricName, unit: unit || metricSnapshot?.unit || '' },
      ...{ changeDirection, changeValue, targetValue },
    }),
  ),
})
export type GoalValues = ReturnType<typeof goalValues>

/** Whom it is for, where they want to go, and when it was written: made anew each time. */
function goalName(member: Member | undefined, goalTags: string[], directionName: (code: string) => string | undefined) {
  const directions = goalTags.flatMap((code) => directionName(code) ?? []).join('，')
  return [member?.name, directions, formatDate(Date.now(), 'YYYYMMDDHH')].filter(Boolean).join('-')
}

export function goalContent(
  { userId, goalTags, expectedMonths, metricList }: GoalValues,
  { member, birthday, directionName }: { member?: Member; birthday?: string; directionName: (code: string) => string | undefined },
): GoalContent {
  return {
    name: goalName(member, goalTags, directionName),
    userId: userId!,
    birthday: birthday || member?.birthday || '',
    goalTags: [...goalTags].sort((a, b) => Number(a) - Number(b)),
    expectedMonths: expectedMonths!,
    metricList: metricList.map(({ metricId, metricName, changeDirection, changeValue, targetValue }, sortOrder) => ({
      ...{ metricId, metricName, changeDirection, changeValue: changeValue!, targetValue: targetValue!, sortOrder },
    })),
  }
}

/** What can be measured. A metric that has left the library is still named, but isn't offered again. */
export function metricOptions(library: FitnessMetric[], targets: TargetValues[]) {
  const listed = library.map(({ id, name }) => ({ label: name, value: String(id), disabled: false }))
  const known = new Set(['', ...listed.map(({ value }) => value)])
  const gone = targets.filter(({ metricId }) => !known.has(metricId) && known.add(metricId))
  return [...listed, ...gone.map(({ metricId, metricName }) => ({ label: metricName || '--', value: metricId, disabled: listed.length > 0 }))]
}
