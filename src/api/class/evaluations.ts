import { requestGet, requestPost, type PageQuery, type PageResult } from '@/utils/request'

/** One member's review of one class. */
export interface ClassEvaluation {
  evaluationNo: string
  /** EvaluationStatus. */
  status: number
  /** EvaluationType. */
  type?: number
  userId?: number
  name?: string
  userName?: string
  phone?: string
  photo?: string
  gender?: number
  customerTags?: { name: string }[]
  tips?: string[]
  courseName: string
  coachName: string
  scheduleStartTime?: string
  scheduleEndTime?: string
  teachingMethod?: number
  reserveTime?: string
  /** Overall scores, 0 to 5: the first two in lists, the others in details. */
  storeAvgScore?: number
  coachAvgScore?: number
  storeScoreAvg?: number
  coachScoreAvg?: number
  storeScoreList?: EvaluationScore[]
  coachScoreList?: EvaluationScore[]
  /** The member's words. */
  storeEvaluation?: string
  coachEvaluation?: string
  /** The club's reply. */
  content?: string
  evaluateTime?: string
}

export interface EvaluationScore {
  code: string
  score: number
}

export interface EvaluationQuery extends PageQuery {
  status: number
  userId?: number | string
  courseName?: string
  storeId?: number | string
  coachId?: number | string
  teachingMethod?: number
  evaluationType?: number
  evaluationStartTime?: string
  evaluationEndTime?: string
}

export interface EvaluationReply {
  evaluationNo: string
  content: string
  commentUserName: string
  /** 1: commentUserId is the store's id; 2: the staff member's. */
  commentUserType: number
  commentUserId: number | string
}

export const evaluationRequests = {
  getEvaluationPage: (data: EvaluationQuery) =>
    requestGet<PageResult<ClassEvaluation>>({ url: '/ptBusinessEvaluation/search/page', data }),
  /** Type: the status under which it was found. */
  getMemberEvaluationDetail: (data: { evaluationNo: string; type: number }) =>
    requestGet<ClassEvaluation | null>({ url: '/ptBusinessEvaluation/search/detail', data }),
  commentReplay: (data: EvaluationReply) => requestPost({ url: '/ptBusinessEvaluation/edit/comment', data }),
}
