import type { PlanTemplate } from '@/api/training/plan-template'

/** `templateType`: head office keeps the public ones, everybody in a store their own. */
export const TemplateType = { PUBLIC: 1, PERSONAL: 2 } as const

export const templateTypeName = (type: number) => (type === TemplateType.PUBLIC ? '公共模板' : '我的模板')

interface Editor {
  isBrandSystem: boolean
  /** The account that is signed in. */
  operatorId?: number | string
}

export function canEditTemplate({ templateType, createUser }: PlanTemplate, { isBrandSystem, operatorId }: Editor) {
  if (isBrandSystem) return templateType === TemplateType.PUBLIC
  return templateType === TemplateType.PERSONAL && !!operatorId && String(createUser) === String(operatorId)
}
