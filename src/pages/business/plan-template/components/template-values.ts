import type { PlanTemplate, PlanTemplateForm } from '@/api/training/plan-template'
import { TemplateType } from '@/utils/enumerations'
import { normalizePlanStages, serializePlanStages } from '@/utils/plan-stages'
import { isPresent } from '@/utils/display-text'
import { planBasics } from '../../components/training/plan-rules'

/** What the form begins with. */
export const templateValues = (template: PlanTemplate | undefined, isBrandSystem: boolean) => ({
  ...planBasics(template),
  templateName: template?.templateName ?? '',
  templateType: template?.templateType ?? (isBrandSystem ? TemplateType.PUBLIC : TemplateType.PERSONAL),
  stages: normalizePlanStages(template?.stages, { fallbackSortOrderToIndex: true }),
})
export type TemplateValues = ReturnType<typeof templateValues>

const numberOrNull = (value?: number | string) => (isPresent(value) ? Number(value) : null)

/** Only null clears a number that is stored. */
export const templateContent = (values: TemplateValues): PlanTemplateForm => ({
  ...values,
  templateName: values.templateName.trim(),
  durationDays: numberOrNull(values.durationDays),
  totalSessions: numberOrNull(values.totalSessions),
  frequencyValue: numberOrNull(values.frequencyValue),
  stages: serializePlanStages(values.stages, { emptySuggestedSessionsAsNull: true }),
})
