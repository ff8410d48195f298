import { requestGet, requestPost, type PageQuery, type PageResult } from '@/utils/request'

/** One target of a goal. Where it starts isn't stored: it follows from target and change. */
export interface GoalMetric {
  id?: number
  metricId: number | string
  metricName: string
  /** GoalChangeDirection. */
  changeDirection: number
  changeValue?: number | string
  targetValue?: number | string
  /** From 0. */
  sortOrder?: number
  unit?: string
  /** The metric when the goal was saved; its unit counts where the target has none. */
  metricSnapshot?: { unit?: string; metricName?: string; bodyMeasureCode?: string }
  /** In a plan and its result. */
  bodyMeasureCode?: string
  /** What the coach says to it in a review. */
  metricEvaluation?: string
}

export interface TrainingGoal {
  id: number
  name: string
  userId: number
  birthday?: string
  /** Codes of the dictionary "plan_train_type". */
  goalTags: string[]
  goalTagNames?: string[]
  expectedMonths: number
  metricList: GoalMetric[]
  createUserName?: string
  createTime: string
  updateTime?: string
}

export interface GoalRow {
  goalId: number
  goalName: string
  goalTagNames?: string[]
  createTime: string
  updateTime?: string
  /** Of the member. */
  name?: string
  gender?: number
  phone?: string
  age?: number
  photo?: string
  memberTypes?: { name: string }[]
  coachName?: string
}

export interface GoalContent {
  name: string
  userId: number | string
  birthday: string
  goalTags: string[]
  expectedMonths: number
  metricList: Required<
    Pick<GoalMetric, 'metricId' | 'metricName' | 'changeDirection' | 'changeValue' | 'targetValue' | 'sortOrder'>
  >[]
}

interface GoalQuery extends PageQuery {
  userId?: number | string
  memberTypeTagId?: number | string
  coachIds?: (number | string)[]
  goalTags?: string[]
  createTimeBegin?: string
  createTimeEnd?: string
  storeId?: number | string
}

/** What members want to reach, in figures. */
export const fitnessGoalApi = {
  add: (data: GoalContent) => requestPost({ url: '/fitnessGoal/add', data }),
  edit: (data: GoalContent & { id: number | string }) => requestPost({ url: '/fitnessGoal/edit', data }),
  /** The body is the bare list. */
  delete: (ids: (number | string)[]) => requestPost({ url: '/fitnessGoal/delete', data: ids }),
  detail: (data: { id: number | string }) =>
    requestGet<TrainingGoal | null>({ url: '/fitnessGoal/search/detail', data }),
  /** Newest first. */
  listByUserId: (data: { userId: number | string }) =>
    requestGet<TrainingGoal[]>({ url: '/fitnessGoal/search/listByUserId', data }),
  page: (data: GoalQuery) =>
    requestGet<PageResult<GoalRow>>({ url: '/fitnessGoal/search/pageGoalMembers', data, showLoading: false }),
}
