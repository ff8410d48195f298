import type { TrainingPlan } from '@/api/training/fitness-plan'
import { dayjs, timeOfDay, toDate, type DateValue } from './date'
import { isPresent, pointedDay, textOrDashes } from './display-text'
import { FrequencyUnit } from './enumerations/training'

/** A review closes its plan; any of its traces tells. */
export const isPlanReviewed = ({ planStatus, reviewId, reviewTime }: Partial<TrainingPlan>) =>
  planStatus === 2 || !!reviewId || !!reviewTime

/** By its word in the dictionary; one that has left it is called as the plan knew it. */
export const directionText = (
  { goalDirection, goalDirectionName }: Partial<TrainingPlan>,
  nameOf: (code: string | undefined) => string | undefined,
) => nameOf(goalDirection) || goalDirectionName || textOrDashes(goalDirection)

/** At most, where a coach plans it. */
export const mostOften = (unit: number) => (unit === FrequencyUnit.WEEK ? 5 : 20)

/** What trainings are counted by: the week, unless a plan says otherwise. */
export const unitOf = ({ frequencyUnit }: { frequencyUnit?: number | string }) => Number(frequencyUnit) || FrequencyUnit.WEEK

export function frequencyText({ frequencyUnit, frequencyValue }: { frequencyUnit?: number; frequencyValue?: number | string | null }) {
  const unit = FrequencyUnit.get(Number(frequencyUnit))
  return unit && isPresent(frequencyValue) ? `每${unit}${frequencyValue}次` : '--'
}

const weekdays = ['周一', '周二', '周三', '周四', '周五', '周六', '周日']

/** The days on which a member wants to train: of the week, or of the month. */
export const trainingDays = (unit: number) =>
  unit === FrequencyUnit.WEEK
    ? weekdays.map((label, index) => ({ label, value: String(index + 1) }))
    : Array.from({ length: 31 }, (_, index) => ({ label: `${index + 1}号`, value: String(index + 1) }))

export const dayRangeText = (start: DateValue, end: DateValue) =>
  toDate(start) && toDate(end) ? `${pointedDay(start)} – ${pointedDay(end)}` : '--'

/** "18:30 (晚上)". */
export function classTimeText(time?: string) {
  const found = timeOfDay(time)
  if (!found) return textOrDashes(time)
  const hour = parseInt(found)
  return hour < 24 ? `${found} (${hour < 12 ? '上午' : hour < 18 ? '下午' : '晚上'})` : found
}

/** How far a plan is: trainings done and to come, and the days until its end, today included. */
export function planProgress({ totalSessions, hasTrainSessions, endDate }: Partial<TrainingPlan>) {
  const total = Math.max(0, totalSessions ?? 0)
  const done = Math.min(Math.max(0, hasTrainSessions ?? 0), total)
  const end = toDate(endDate)
  return {
    total,
    done,
    left: total - done,
    percent: total ? Math.round((done / total) * 100) : 0,
    daysLeft: end && Math.max(0, end.startOf('day').diff(dayjs().startOf('day'), 'day') + 1),
  }
}
