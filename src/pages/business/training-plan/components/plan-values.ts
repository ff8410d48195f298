import type { PlanForm, TrainingPlan } from '@/api/training/fitness-plan'
import type { PlanTemplate } from '@/api/training/plan-template'
import { addDaysFormatted, diffDays, formatDateOnly, toDate } from '@/utils/date'
import { normalizePlanStages, serializePlanStages } from '@/utils/plan-stages'
import { planBasics } from '../../components/training/plan-rules'

const text = (id?: number | string) => String(id ?? '')

/** What the form begins with. */
export const planValues = (plan?: TrainingPlan, userId?: string) => ({
  ...planBasics(plan),
  userId: plan?.userId ?? userId ?? null,
  planTemplateId: text(plan?.planTemplateId),
  goalRecordId: text(plan?.goalRecordId),
  planName: plan?.planName ?? '',
  intensityPref: text(plan?.intensityPref),
  trainingHobby: text(plan?.trainingHobby),
  /** Days as texts or, once they were picked, in milliseconds. */
  startDate: (plan?.startDate ?? '') as number | string,
  endDate: (plan?.endDate ?? '') as number | string,
  expectedWeekDays: (plan?.expectedWeekDays ?? []).map(String),
  expectedClassTime: plan?.expectedClassTime ?? '',
  stages: normalizePlanStages(plan?.stages),
})
export type PlanFormValues = ReturnType<typeof planValues>

/** What a template changes in a plan: it begins today, and its days are still to be chosen. */
export const valuesOfTemplate = (template: PlanTemplate): Partial<PlanFormValues> => ({
  ...planBasics(template),
  planName: template.templateName,
  stages: normalizePlanStages(template.stages),
  expectedWeekDays: [],
  startDate: template.durationDays ? formatDateOnly(Date.now()) : '',
  endDate: template.durationDays ? addDaysFormatted(Date.now(), template.durationDays - 1) : '',
})

/** The days from start to end, both included. */
export const daysOfPlan = ({ startDate, endDate }: Pick<PlanFormValues, 'startDate' | 'endDate'>) =>
  toDate(startDate) && toDate(endDate) ? Math.max(0, diffDays(endDate, startDate) + 1) : undefined

export const planContent = (values: PlanFormValues): PlanForm => ({
  ...values,
  userId: values.userId!,
  planTemplateId: values.planTemplateId || undefined,
  goalRecordId: values.goalRecordId || undefined,
  intensityPref: values.intensityPref || undefined,
  trainingHobby: values.trainingHobby || undefined,
  startDate: formatDateOnly(values.startDate),
  endDate: formatDateOnly(values.endDate),
  durationDays: Number(values.durationDays) || undefined,
  totalSessions: Number(values.totalSessions) || undefined,
  frequencyValue: Number(values.frequencyValue) || undefined,
  expectedWeekDays: [...values.expectedWeekDays].sort((a, b) => Number(a) - Number(b)),
  stages: serializePlanStages(values.stages),
})
