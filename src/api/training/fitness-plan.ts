import { requestGet, requestPost, type PageQuery, type PageResult } from '@/utils/request'
import type { BodyMeasureRecord } from './body-measure'
import type { GoalMetric } from './fitness-goal'

/** An action in a stage, with its training numbers, as the back end keeps it. */
export interface StageActionRecord {
  actionId: number | string
  actionName: string
  /** ActionType. */
  actionType: number
  sets?: number
  /** Per set. */
  reps?: number
  restSeconds?: number
  /** From 0. */
  sortOrder?: number
  thumbnailUrl?: string
  /** The library's entry when the stage was saved; some replies bring it as JSON text. */
  actionSnapshot?: string | { thumbnailUrl?: string; caloriesBurned?: number; categoryName?: string }
}

/** A stage of a plan, a template or (one) of a lesson preparation, as the back end keeps it. */
export interface PlanStageRecord {
  id?: number
  stageName?: string
  stageIntro?: string
  suggestedSessions?: number | null
  /** The place it takes, 0 to 5; each only once. */
  sortOrder?: number
  actions?: StageActionRecord[]
}

/** What plans and templates have in common. */
export interface PlanContent {
  /** A code of the dictionary "plan_train_type". */
  goalDirection: string
  /** Rich text. */
  planIntro: string
  durationDays?: number | null
  totalSessions?: number | null
  /** Trainings a week or a month. */
  frequencyValue?: number | null
  /** FrequencyUnit. */
  frequencyUnit: number
  coachNotes: string
  stages: PlanStageRecord[]
}

export interface PlanForm extends PlanContent {
  userId: number | string
  planTemplateId?: number | string
  goalRecordId?: number | string
  planName: string
  intensityPref?: string
  trainingHobby?: string
  /** Days. */
  startDate: string
  endDate: string
  /** Weekdays "1" to "7", or days of the month "1" to "31". */
  expectedWeekDays: string[]
  /** "HH:mm" or empty. */
  expectedClassTime: string
}

export interface TrainingPlan extends PlanForm {
  id: number
  goalDirectionName?: string
  /** 2: reviewed. */
  planStatus?: number
  reviewId?: number
  reviewTime?: string
  /** Of the review: 1 reached, 2 partly, 3 missed. */
  deliveryResult?: number
  /** Trainings so far. */
  hasTrainSessions?: number
  createTime: string
  /** The goal as it was when the plan was saved. */
  goalSnapshot?: {
    name?: string
    expectedMonths?: number
    goalTagNames?: string[]
    goalMetricSnapshot?: GoalMetric[]
  }
}

export interface PlanRow {
  id: number
  planName: string
  goalDirection?: string
  goalDirectionName?: string
  totalSessions?: number
  frequencyValue?: number
  frequencyUnit?: number
  durationDays?: number
  startDate?: string
  userId: number
  userName?: string
  gender?: number
  phone?: string
  avatarUrl?: string
  photo?: string
  coachName?: string
  lastTrainTime?: string
  lastClassNo?: string
}

/** What a plan amounts to. */
export interface TrainingVolume {
  classCount?: number
  classDurationMinutes?: number
  trainingCycleDays?: number
  stageCount?: number
  preparationCount?: number
  trainingActionSets?: number
  aerobicActionSets?: number
  totalCalories?: number
}

/** A plan's targets beside what the scales say. */
export interface TrainingOutcome {
  metricList?: GoalMetric[]
  oldestBodyMeasure?: BodyMeasureRecord
  latestBodyMeasure?: BodyMeasureRecord
}

export interface PlanQuery extends PageQuery {
  userId?: number | string
  planName?: string
  storeId?: number | string
  planStartDateStart?: string
  planStartDateEnd?: string
  lastTrainTimeStart?: string
  lastTrainTimeEnd?: string
}

/** The answer to an add: the id itself, or a record around it. */
export type AddedId =
  | number
  | string
  | null
  | { id?: number | string; planId?: number | string; preparationId?: number | string; data?: { id?: number | string } }

/** A member's way to a goal, in stages. */
export const fitnessPlanApi = {
  add: (data: PlanForm) => requestPost<AddedId>({ url: '/fitnessPlan/add', data }),
  edit: (data: PlanForm & { id: number | string }) => requestPost({ url: '/fitnessPlan/edit', data }),
  delete: (data: { ids: (number | string)[] }) => requestPost({ url: '/fitnessPlan/delete', data }),
  detail: (data: { id: number | string }) =>
    requestGet<TrainingPlan | null>({ url: '/fitnessPlan/search/detail', data }),
  trainingVolume: (data: { id: number | string }) =>
    requestGet<TrainingVolume | null>({ url: '/fitnessPlan/search/trainingVolume', data }),
  goalMetrics: (data: { id: number | string }) =>
    requestGet<TrainingOutcome | null>({ url: '/fitnessPlan/search/goalMetrics', data }),
  /** Plans that aren't reviewed yet. */
  trainingStatusPage: (data: PlanQuery) =>
    requestGet<PageResult<PlanRow>>({ url: '/fitnessPlan/search/trainingStatusPage', data, showLoading: false }),
  reviewStatusPage: (data: PlanQuery) =>
    requestGet<PageResult<PlanRow>>({ url: '/fitnessPlan/search/reviewStatusPage', data, showLoading: false }),
}
