import { requestGet, requestPost, type PageQuery, type PageResult } from '@/utils/request'
import type { AddedId, PlanStageRecord, StageActionRecord } from './fitness-plan'

export interface PreparationForm {
  trainingGoal: string
  lessonIntro: string
  /** Codes of the dictionaries "intensity_pref" and "training_hobby", here as numbers. */
  intensityPref?: number
  trainingHobby?: number
  userPlanId?: number | string
  /** The stage of that plan. */
  userStageId?: number | string
  coachNotes?: string
  actions: StageActionRecord[]
}

/** What a coach has in mind for one member in one class. */
export interface LessonPreparation extends Omit<PreparationForm, 'actions'> {
  id: number
  classNo: string
  userId: number
  /** The plan's stage as it was, with the actions of this class. */
  resDto?: PlanStageRecord
  createTime?: string
}

export interface PreparationRow {
  id: number
  createTime: string
  planName?: string
  classNo: string
  courseName?: string
  coachName?: string
  teachingMethod?: number
  scheduleStartTime?: string
  userName?: string
  gender?: number
  age?: number
}

export interface UnpreparedMember {
  userId: number
  userName?: string
  photo?: string
  phone?: string
  gender?: number
}

interface PreparationQuery extends PageQuery {
  courseName?: string
  userId?: number | string
  phone?: string
  storeId?: number | string
  teachingMethod?: number
  scheduleStartTimeStart?: string
  scheduleStartTimeEnd?: string
  prepTimeStart?: string
  prepTimeEnd?: string
}

export const lessonPreparationApi = {
  effectUserList: (data: { classNo: number | string }) =>
    requestGet({ url: '/fitnessPreparationClass/search/classNoEffectUserList', data }),
  /** The class's members whom nobody has prepared for. */
  unpreparedUserList: (data: { classNo: number | string }) =>
    requestGet<UnpreparedMember[]>({ url: '/fitnessPreparationClass/search/classNoPreparationUserList', data }),
  add: (data: PreparationForm & { classNo: number | string; userId: number | string }) =>
    requestPost<AddedId>({ url: '/fitnessPreparationClass/add', data }),
  edit: (data: PreparationForm & { id: number | string }) =>
    requestPost({ url: '/fitnessPreparationClass/edit', data }),
  detail: (data: { id: number | string }) =>
    requestGet<LessonPreparation | null>({ url: '/fitnessPreparationClass/search/detail', data }),
  page: (data: PreparationQuery) =>
    requestGet<PageResult<PreparationRow>>({ url: '/fitnessPreparationClass/search/page', data, showLoading: false }),
}
