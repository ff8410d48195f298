import type { TrainingPlan } from '@/api/training/fitness-plan'
import { dayjs, toDate } from '@/utils/date'
import { toNumberOr } from '@/utils/decimal'
import { FrequencyUnit } from '@/utils/enumerations'
import type { PlanStage } from '@/utils/plan-stages'
import { unitOf } from '@/utils/training-plan'

export interface ShareDay {
  /** "YYYY-MM-DD" */
  key: string
  day: number
  isOutside: boolean
  isTraining: boolean
  /** The place of the stage that the training belongs to, where the stages say how many they take. */
  stage?: number
}

export interface ShareMonth {
  label: string
  /** Six weeks from a Sunday on. */
  days: ShareDay[]
  trainings: number
}

type PlanDays = Pick<TrainingPlan, 'startDate' | 'endDate' | 'frequencyUnit' | 'expectedWeekDays' | 'totalSessions'>

const mostMonths = 3
const keyOf = (date: dayjs.Dayjs) => date.format('YYYY-MM-DD')

/** By training, the place of its stage: each stage gets its share of all, the last one what is left. */
function stagesOfTrainings(total: number, stages: readonly PlanStage[]) {
  const suggested = stages.map(({ suggestedSessions }) => Math.max(0, toNumberOr(suggestedSessions)))
  const sum = suggested.reduce((a, b) => a + b, 0)
  if (!sum) return []
  const places = stages.flatMap(({ sortOrder }, index) => {
    const share = index < stages.length - 1 ? Math.round((total * suggested[index]) / sum) : total
    return Array<number>(share).fill(sortOrder ?? index)
  })
  return places.slice(0, total)
}

/** The first months of a plan with the days on which the member is expected. */
export function buildShareCalendar(plan: PlanDays, stages: readonly PlanStage[]): ShareMonth[] {
  const start = (toDate(plan.startDate) ?? dayjs()).startOf('day')
  const end = toDate(plan.endDate) ?? start
  const first = start.startOf('month')
  const months = Math.min(Math.max(end.startOf('month').diff(first, 'month') + 1, 1), mostMonths)

  const expected = new Set((plan.expectedWeekDays ?? []).map(Number).filter(Boolean))
  const isExpected = (date: dayjs.Dayjs) =>
    !expected.size || expected.has(unitOf(plan) === FrequencyUnit.MONTH ? date.date() : date.isoWeekday())

  const total = Math.max(0, Math.floor(toNumberOr(plan.totalSessions)))
  const places = stagesOfTrainings(total, stages)
  const trainings = new Map<string, number | undefined>()
  const lastDay = first.add(months, 'month')
  for (let date = start; date.isBefore(lastDay) && !date.isAfter(end) && trainings.size < total; date = date.add(1, 'day'))
    if (isExpected(date)) trainings.set(keyOf(date), places[trainings.size])

  return Array.from({ length: months }, (_, index) => {
    const month = first.add(index, 'month')
    const days = Array.from({ length: 42 }, (_, cell): ShareDay => {
      const date = month.subtract(month.day(), 'day').add(cell, 'day')
      const key = keyOf(date)
      const isOutside = !date.isSame(month, 'month')
      const isTraining = !isOutside && trainings.has(key)
      return { key, day: date.date(), isOutside, isTraining, stage: isTraining ? trainings.get(key) : undefined }
    })
    return { label: month.format('YYYY年M月'), days, trainings: days.filter(({ isTraining }) => isTraining).length }
  })
}
