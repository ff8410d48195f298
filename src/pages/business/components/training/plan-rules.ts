import type { PlanContent } from '@/api/training/fitness-plan'
import { isPresent } from '@/utils/display-text'
import { FrequencyUnit } from '@/utils/enumerations'
import type { PlanStage } from '@/utils/plan-stages'
import { mostOften, unitOf } from '@/utils/training-plan'

/** What the forms of plans and of their templates have in common. */
export interface PlanValues {
  goalDirection: string
  planIntro: string
  durationDays?: number | string
  totalSessions?: number | string
  frequencyValue?: number | string
  frequencyUnit: number
  coachNotes: string
  stages: PlanStage[]
}

/** What a record says of them; without one what a new form begins with. */
export const planBasics = (record: Partial<PlanContent> = {}): Omit<PlanValues, 'stages'> => ({
  goalDirection: String(record.goalDirection ?? ''),
  planIntro: record.planIntro ?? '',
  durationDays: record.durationDays ?? undefined,
  totalSessions: record.totalSessions ?? undefined,
  frequencyValue: record.frequencyValue ?? undefined,
  frequencyUnit: unitOf(record),
  coachNotes: record.coachNotes ?? '',
})

export const isWhole = (value: unknown) => !isPresent(value) || /^\d+$/.test(String(value))

/** Why nobody can train so often; empty when one can. */
export function frequencyFault({ totalSessions, frequencyValue, frequencyUnit }: PlanValues) {
  if (!isWhole(frequencyValue)) return '训练频次须为整数'
  const most = mostOften(frequencyUnit)
  const word = frequencyUnit === FrequencyUnit.WEEK ? '每周' : '每月'
  if (Number(frequencyValue) > most) return `${word}训练频次不能超过${most}次`
  return Number(totalSessions) && Number(totalSessions) < Number(frequencyValue) ? '训练次数不能小于频次次数' : ''
}
