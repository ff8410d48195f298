import { requestGet, requestPost, type PageResult } from '@/utils/request'
import type { CourseSchedule } from './classes'
import type { Coach } from './coaches'

export interface CalendarQuery {
  /** The same day twice. */
  startDate: string
  endDate: string
  coachIds?: (number | string)[]
  userId?: number | string
  storeId?: number | string
}

export interface CalendarDay {
  scheduleClassList: CourseSchedule[]
}

/** A course that a booking can choose. */
export interface AvailableCourse {
  courseId: number
  /** The same as courseId. */
  id: number
  name: string
  teachingMethod: number
  duration: number
  categoryName: string
  courseTags?: string[]
  description?: string
  coverImage?: string
  /** The product that covers it, if there is one. */
  spuId?: number
  spuName?: string
  skuId?: number
  skuName?: string
}

/** A held course from which a class can be deducted. */
export interface HeldCourseOption {
  id: number
  spuName: string
  imagePath?: string
  courseKind: number
  cardTag: number
  teachingMethod: number
  availableCount: number
  totalCount: number
}

/** One start time of a coach on a day. */
export interface TimeSlot {
  /** "HH:mm" */
  time: string
  display: boolean
  currentPeople: number
  maxPeople: number
  whetherFull: boolean
  courseId: number
  currentCourseId?: number
}

/** What a class is booked, extended and changed with. */
interface ClassChoice {
  coachId: number | string
  coachName: string
  courseId: number | string
  courseName: string
  storeId: number | string
  teachingMethod: number
  scheduleStartTime: string
  scheduleEndTime: string
  operatorName: string
}

export interface ReservationForm extends ClassChoice {
  /** Adds members to this class instead of booking a new one. */
  classNo?: string
  /** CardId: the held course, "" for none. */
  scheduleClassUserList: { userId: number; userName: string; phone: string; cardId?: number | string }[]
  /** The chosen course's id, not a held course. */
  cardId?: number | string
  spuId?: number
  spuName?: string
  skuId?: number
  skuName?: string
}

interface ReservationScope {
  classNo: string
  /** 0 all members, 1 one of several. */
  scopeType: number
  userIdList: number[]
}

/** Changes show no message of their own: the screens tell what went wrong. */
export const reservationRequests = {
  getCourseCalendar: (data: CalendarQuery) =>
    requestGet<PageResult<CalendarDay> | CalendarDay[]>({ url: '/ptBusinessSchedule/search/calendar', data }),
  getCourseReservationDetail: (data: { classNo: string }) =>
    requestGet<CourseSchedule | null>({ url: '/ptBusinessSchedule/search/detail', data }),
  createCourseReservation: (data: ReservationForm) =>
    requestPost({ url: '/ptBusinessSchedule/edit/add', data, showError: false }),
  modifyCourseReservation: (data: ClassChoice & ReservationScope & { modifyReason: string }) =>
    requestPost({ url: '/ptBusinessSchedule/edit', data, showError: false }),
  /** Remark: the reason. */
  cancelCourseReservation: (data: ReservationScope & { operatorName: string; remark: string }) =>
    requestPost({ url: '/ptBusinessSchedule/edit/cancel', data, showError: false }),

  getStoreMemberList: (data: { storeId: number | string }) =>
    requestGet<{ userId: number; userName: string; phone: string }[]>({
      url: '/ptBusinessSchedule/search/findByStoreId',
      data,
    }),
  getAvailableCourseList: (data: {
    userIds: (number | string)[]
    reserveDate: string
    storeId: number | string
    coachId: number | null
  }) => requestPost<AvailableCourse[]>({ url: '/ptBusinessSchedule/search/courseScheduleListByUserId', data }),
  findCoachByCourseId: (data: {
    courseId: number | string
    storeId: number | string
    startTime: string
    endTime: string
  }) => requestPost<Coach[]>({ url: '/ptBusinessSchedule/search/findByCourseId', data }),
  findProductByMemberAndCourse: (data: { courseId: number | string; userIds: (number | string)[] }) =>
    requestPost<{ userId: number; courseCardResDtoList: HeldCourseOption[] }[]>({
      url: '/ptBusinessSchedule/search/findByUserIdAndCourseId',
      data,
    }),
  getCourseWorkTimeSlots: (data: {
    courseId: number | string
    coachId: number | string
    scheduleStartTime: string
    scheduleEndTime: string
  }) => requestPost<TimeSlot[]>({ url: '/ptBusinessSchedule/search/courseScheduleWorkTimeGenerateTime', data }),
}
