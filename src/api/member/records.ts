import { requestGet, type PageQuery, type PageResult } from '@/utils/request'
import type { PaymentOrder } from '../finance/approval'
import type { BusinessRecord, ClassEvaluation, CourseSchedule } from '../business'
import type { Contract } from '../finance/contract'

interface OneMember extends PageQuery {
  userId: number | string
}

export interface MemberOrderQuery extends OneMember {
  /** OrderStatus codes. */
  status: number[]
  /** 1: cards and deposits. */
  cardType: number
  /** 1: without gifts. */
  filterDonate: number
  performanceStoreId?: number | string
}

export interface MemberClassQuery extends OneMember {
  /** 8: classes that were signed out. */
  status: number
  scheduleStartTime?: string
  scheduleEndTime?: string
}

export interface ReservationQuery extends PageQuery {
  /** 1 to come, 4 done, 5 cancelled. */
  status: number
  courseName?: string
  userId?: number | string
  coachId?: number | string
  teachingMethod?: number
  reserveMethod?: number
  scheduleStartTime?: string
  scheduleEndTime?: string
  storeId?: number | string
}

/** What the profile shows of one member, without the permissions for the areas that the records come from. */
export const memberRecordRequests = {
  commonGetOrderPage: (data: MemberOrderQuery) =>
    requestGet<PageResult<PaymentOrder>>({ url: '/finance/payment/common/page', data }),
  commonGetCourseBusinessPage: (data: OneMember & { storeId?: number | string }) =>
    requestGet<PageResult<BusinessRecord>>({ url: '/ptMember/common/coachCard/allBizPage', data }),
  /** Status 7: all bookings. */
  commonGetCourseAppointmentPage: (data: OneMember & { status: 7; excludeType: 2 }) =>
    requestGet<PageResult<CourseSchedule>>({ url: '/ptBusinessSchedule/common/page', data }),
  /** The area's own list of bookings. */
  getCourseAppointmentPage: (data: ReservationQuery) =>
    requestGet<PageResult<CourseSchedule>>({ url: '/ptBusinessSchedule/search/page', data }),
  commonGetCourseSchedulePage: (data: MemberClassQuery) =>
    requestGet<PageResult<CourseSchedule>>({ url: '/ptBusinessClass/common/page', data }),
  commonGetCourseEvaluationPage: (data: OneMember) =>
    requestGet<PageResult<ClassEvaluation>>({ url: '/ptBusinessEvaluation/common/page', data }),
  commonGetContractPage: (data: OneMember & { performanceStoreId?: number | string }) =>
    requestGet<PageResult<Contract>>({ url: '/contract/common/page', data }),
}
