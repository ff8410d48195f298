import { requestGet, requestPost, type PageQuery, type PageResult } from '@/utils/request'
import type { PlanContent } from './fitness-plan'

export interface PlanTemplateForm extends PlanContent {
  templateName: string
  /** TemplateType. */
  templateType: number
}

export interface PlanTemplate extends PlanTemplateForm {
  id: number
  goalDirectionName?: string
  /** The account (`operatorId`) that made it. */
  createUser?: number
  createUserName?: string
  createTime: string
  /** How many plans were made from it. */
  usageCount?: number
}

interface PlanTemplateQuery extends PageQuery {
  templateName?: string
  templateType?: number
  goalDirection?: string
}

/** Plans without a member and dates. */
export const fitnessPlanTemplateApi = {
  add: (data: PlanTemplateForm) => requestPost({ url: '/fitnessPlanTemplate/add', data }),
  edit: (data: PlanTemplateForm & { id: number | string }) => requestPost({ url: '/fitnessPlanTemplate/edit', data }),
  /** The body is the bare list. */
  delete: (ids: (number | string)[]) => requestPost({ url: '/fitnessPlanTemplate/delete', data: ids }),
  page: (data: PlanTemplateQuery) =>
    requestGet<PageResult<PlanTemplate>>({ url: '/fitnessPlanTemplate/search/page', data, showLoading: false }),
  detail: (data: { id: number | string }) =>
    requestGet<PlanTemplate | null>({ url: '/fitnessPlanTemplate/search/detail', data }),
}
