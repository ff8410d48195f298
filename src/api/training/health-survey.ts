import { requestGet, requestPost, type PageQuery, type PageResult } from '@/utils/request'

export interface SurveyQuestion {
  id: number
  /** 2: several answers may be chosen; any other takes one. */
  questionType: number
  content: string
  optionContent?: string[]
  /** In a filled-in survey. */
  answerContent?: string[]
}

export interface SurveySection {
  id: number
  name: string
  questions: SurveyQuestion[]
}

export interface SurveyTemplate {
  id?: number
  name: string
  questionCount?: number
  models: SurveySection[]
}

/** Code of HealthLevel; missing: not assessed. */
export type HealthLevel = number

export interface HealthSurvey {
  id: number
  userId: number
  surveyTemplateId: number
  surveyTemplateName: string
  /** The template as it was when the survey was filled in, with the answers. Not every survey kept it. */
  snapshotData?: SurveyTemplate
  healthLevel?: HealthLevel
  evaluationComment?: string
  submitPersonName?: string
  createTime: string
}

export interface HealthSurveyRow {
  id: number
  name: string
  gender?: number
  phone?: string
  age?: number
  avatarUrl?: string
  userTagName?: string[]
  healthLevel?: HealthLevel
  coachName?: string
  createTime: string
  updateTime?: string
}

/** Questions without an answer are not sent. */
export interface SurveyAnswer {
  questionId: number
  answerContent: string[]
}

interface SurveyContent {
  surveyTemplateId: number | string
  answers: SurveyAnswer[]
  healthLevel?: HealthLevel
  evaluationComment?: string
}

export interface HealthSurveyQuery extends PageQuery {
  userId?: number | string
  userTagId?: number | string
  coachId?: number | string
  storeId?: number | string
  createTimeStart?: string
  createTimeEnd?: string
  healthLevel?: HealthLevel
}

const healthQuestionnaire = 1
const filledInByStaff = 1

export const healthSurveyApi = {
  listTemplates: () =>
    requestGet<{ id?: number; name?: string }[]>({
      url: '/surveyTemplate/common/search/listByType',
      data: { surveyType: healthQuestionnaire },
    }),
  templateDetail: (data: { id: number | string }) =>
    requestGet<SurveyTemplate | null>({ url: '/surveyTemplate/common/search/templateDetail', data }),
  add: (data: SurveyContent & { userId: number | string }) =>
    requestPost({ url: '/surveyHealth/add', data: { ...data, submitPersonType: filledInByStaff } }),
  edit: (data: SurveyContent & { id: number | string }) => requestPost({ url: '/surveyHealth/edit', data }),
  detail: (data: { id: number | string }) =>
    requestGet<HealthSurvey | null>({ url: '/surveyHealth/search/detail', data }),
  /** How many surveys the member has, and the latest. */
  getUserSurveyHealthCount: (data: { userId: number | string }) =>
    requestGet<{ totalCount: number; least?: HealthSurvey }>({
      url: '/surveyHealth/search/getUserSurveyHealthCount',
      data,
    }),
  page: (data: HealthSurveyQuery) =>
    requestGet<PageResult<HealthSurveyRow>>({ url: '/surveyHealth/search/page', data, showLoading: false }),
}
