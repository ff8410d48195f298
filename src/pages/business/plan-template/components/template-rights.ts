import type { PlanTemplate } from '@/api/training/plan-template'
import { TemplateType } from '@/utils/enumerations'
import { isSameId } from '@/utils/same-id'

interface Editor {
  isBrandSystem: boolean
  /** The account that is signed in. */
  operatorId?: number | string
}

export function canEditTemplate({ templateType, createUser }: PlanTemplate, { isBrandSystem, operatorId }: Editor) {
  if (isBrandSystem) return templateType === TemplateType.PUBLIC
  return templateType === TemplateType.PERSONAL && !!operatorId && isSameId(createUser, operatorId)
}
