import { requestGet, requestPost, type PageQuery, type PageResult } from '@/utils/request'

/** One personal-training class. */
export interface CourseSchedule {
  classNo: string
  /** ClassStatus, also of each member's place in it. */
  status: number
  courseId?: number
  courseName: string
  /** The coach's Staff id. */
  coachId?: number
  coachName: string
  avatar?: string
  storeId?: number
  storeName?: string
  /** TeachingMethod: also the number of seats. */
  teachingMethod?: number
  /** Minutes. */
  duration?: number
  scheduleStartTime: string
  scheduleEndTime: string
  /** "HH:mm"; in the calendar only. */
  startTime?: string
  endTime?: string
  /** The coach's sign-in and sign-out. */
  coachStartTime?: string
  coachEndTime?: string
  userEndTime?: string
  cancelTime?: string
  cancelReason?: string
  /** Lesson prepared for 1 nobody, 2 some, 3 all. */
  preparationStatus?: number
  scheduleClassUserList?: ScheduleClassUser[]
  /** The one member whom a list row is about. */
  scheduleClassUserResDTO?: ScheduleClassUser
  scheduleClassOperationRecordList?: ClassOperationRecord[]
  evaluationList?: { userId: number; evaluationNo: string; status: number }[]
}

/** One member's place in a class. */
export interface ScheduleClassUser {
  id: number
  userId: number
  userName: string
  phone?: string
  photo?: string
  gender?: number
  classNo: string
  /** The held course that pays for it. */
  cardId?: number
  status: number
  reserveTime?: string
  reserveMethod?: number
  /** ArriveStatus. */
  arriveStatus?: number
  coachRemark?: string
  /** After the sign-out: 1 waits for the member, 2 waits for the manager. */
  confirmType?: number
  endTime?: string
  /** The member says 1 no class, 2 class taken. */
  endStatus?: number
  /** BookingTerminal. */
  endTerminal?: number
  /** 1 by hand, 2 QR code, 3 face. */
  endMethod?: number
  deductCount?: number
  /** The manager says 1 no class, 2 class taken. */
  verifyStatus?: number
  verifyExplan?: string
  cancelOperatorName?: string
  cancelTime?: string
  remark?: string
}

export interface ClassOperationRecord {
  /** ClassOperationType. */
  operationType: number
  userId?: number
  reserveMethod?: number
  operatorName?: string
  operateTime: string
  remark?: string
}

export interface CourseScheduleQuery extends PageQuery {
  queryType?: 2
  /** Tab of the class list. */
  status: number
  /** A held course: only its classes. */
  cardId?: number | string
  storeId?: number | string
  courseName?: string
  userId?: number | string
  coachId?: number | string
  teachingMethod?: number
  scheduleStartTime?: string
  scheduleEndTime?: string
}

interface ClassPlace {
  /** The place's id: ScheduleClassUser.id. */
  id: number
  userId: number
  classNo: string
}

export interface ClassSignForm {
  classNo: string
  /** 1 in, 2 out. */
  signInOrOut: number
  operatorName: string
  userList: (ClassPlace & { arriveStatus: number; coachRemark: string })[]
}

export interface ClassVerificationForm {
  classNo: string
  operatorName: string
  classUserList: (ClassPlace & { verifyStatus: number; verifyExplan: string })[]
}

/** True when the class is confirmed; anything else says why it isn't. */
export type ClassConfirmation = boolean | { code?: number; msg?: string } | null

/** Changes show no message of their own: the screens tell what went wrong. */
export const classRequests = {
  getCourseSchedulePage: (data: CourseScheduleQuery) =>
    requestGet<PageResult<CourseSchedule>>({ url: '/ptBusinessClass/search/page', data }),
  getCourseScheduleDetail: (data: { classNo: string }) =>
    requestGet<CourseSchedule | null>({ url: '/ptBusinessClass/search/courseScheduleDetail', data }),
  signCourse: (data: ClassSignForm) => requestPost({ url: '/ptBusinessClass/edit', data, showError: false }),
  verifyCourse: (data: ClassVerificationForm) => requestPost({ url: '/ptBusinessClass/verify', data, showError: false }),
  /** Code: the text of the member's entry code. */
  confirmCourse: (data: { classNo: string; code: string; id: number; operatorName: string }) =>
    requestPost<ClassConfirmation>({ url: '/ptBusinessClass/edit/scanQrcodeConfirm', data, showError: false }),
  confirmCourseByPhoto: (data: {
    classNo: string
    id: number
    operatorName: string
    sourceFaceContrastPictureUrl: string
  }) => requestPost<ClassConfirmation>({ url: '/ptBusinessClass/edit/photoConfirm', data, showError: false }),
}
