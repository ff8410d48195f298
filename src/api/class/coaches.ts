import { requestGet, requestPost, type PageQuery, type PageResult } from '@/utils/request'
import type { Id } from '@/utils/same-id'
import type { FileAttachment } from '../announcement'
import type { TeachableCourse } from '../business/products'

/** A course that a coach may teach, as the back end or another page names it. */
export type CourseMention = Partial<Omit<TeachableCourse, 'id'>> & { id?: Id }

/** "HH:mm" on the half hour, up to "24:00" as end. */
export interface WorkTimeRange {
  startTime: string
  endTime: string
}

export interface DayWorkTime {
  /** "1" Monday to "7" Sunday. */
  weekDay: string
  workTimeList: WorkTimeRange[]
}

/** What one or several coaches are given at once. */
export interface WeeklyWorkSchedule {
  staffIds: string[]
  /** Booking closes beyond it. */
  weekMaxClassCount: number
  /** 1 the same every day, 2 each day its own. */
  workTimeType: number
  /** All seven days from Monday on, also with type 1. */
  timeList: DayWorkTime[]
}

/** A tag of the brand's library. The coach's own have id, name and category. */
export interface CoachTag {
  id: number
  name: string
  /** CoachTagCategory. */
  category: number
  /** Whether it is recommended: YesNo. */
  isHot?: number
  /** ShelfStatus. */
  status?: number
  /** Coaches who carry it. */
  number?: number
  createUserName?: string
  createTime?: string
}

export interface CoachVideo {
  id: number
  /** May be empty. */
  videoName: string
  /** The video's id in the video service, not an address. */
  videoUrl: string
  /** An object key, and the address under which it loads. */
  coverImage?: string
  coverUrl?: string
  /** Seconds. */
  duration?: number
}

/** Whole days on which a coach can't be booked. */
export interface CoachLeave {
  leaveNo: string
  staffId: number
  /** The coach. */
  name?: string
  phone?: string
  avatar?: string
  sex?: number
  /** LeaveStatus. */
  status: number
  /** Both days are counted. */
  leaveStartTime: string
  leaveEndTime: string
  leaveDays: number
  /** Of a stopped leave. */
  actualEndTime?: string
  realLeaveDays?: number
  leaveReason: string
  createTime: string
  updateTime: string
}

/** A staff member who teaches personal training. Pickers get staffId, name, phone and avatar; the rest comes with the coach pages. */
export interface Coach {
  /** The Staff id, under which members, classes and schedules know the coach. */
  staffId: number
  /** The coach record's own id. */
  id?: number
  name?: string
  /** Read when name is empty. */
  staffName?: string
  phone?: string
  avatar?: string
  sex?: number
  /** The coach's stores, joined by "、". */
  storeName?: string
  /** CoachWorkStatus. */
  status?: number
  /** Of the leave that runs. */
  leaveDays?: number
  leaveStartTime?: string
  leaveEndTime?: string
  /** Years. */
  experienceYear?: number
  classCount?: number
  /** JSON text of the certificates. */
  jobCertification?: string
  bmi?: number
  courseList?: TeachableCourse[]
  weekMaxClassCount?: number
  /** 1 the same every day, 2 each day its own. */
  workTimeType?: number
  /** A plain list of ranges holds for every day. */
  workTimeList?: DayWorkTime[] | WorkTimeRange[]
  /** Class videos; only in their list. */
  count?: number
  createTime?: string
  updateTime?: string
}

/** A coach seen whole. */
export interface CoachProfile extends Coach {
  /** Read when name or phone is empty. */
  nameEncrypted?: string
  phoneEncrypted?: string
  wecomQrCodeUrl?: string
  displayPhotoUrlList?: string[]
  /** Read when the other is missing. */
  displayPhotoUrls?: string | string[]
  jobCertificationList?: FileAttachment[]
  /** Rich text. */
  description?: string
  /** From 0 on; the larger, the later a coach is shown. */
  sort?: number
  tagList?: CoachTag[]
  /** Where the coach teaches. */
  storeList?: { id: number; name: string; address?: string; avatar?: string }[]
  /** The stores of the staff account. */
  workStoreList?: { storeName: string }[]
  classVideoList?: CoachVideo[]
}

/** The days of a week that a coach works. */
export interface CoachCalendarRow extends Pick<Coach, 'staffId' | 'id' | 'name' | 'avatar'> {
  /** An empty workTimeList: no work that day. */
  dailyScheduleList?: { scheduleDate: string; weekDay: number | string; workTimeList?: WorkTimeRange[] }[]
  /** The usual week, read where the days are missing; workTime is the same as JSON text. */
  workTimeList?: unknown
  workTime?: string
}

/** A member's case, shown under a title. Lists have caseNo, caseName, userName, phone and createTime. */
export interface StudentCase {
  caseNo: string
  caseName: string
  userId?: number
  userName: string
  phone?: string
  /** 1: the member isn't named to others. */
  privacyProtection?: number
  /** Object keys, and the addresses under which they load. */
  coverUrl?: string
  coverUrlFull?: string
  imageUrlList?: string[]
  imageUrlListFull?: string[]
  /** Rich text. */
  description?: string
  /** Staff ids. */
  coachIdList?: number[]
  createUserName?: string
  createTime: string
}

interface CoachListQuery extends PageQuery {
  coachId?: Id
  storeId?: Id
  /** When the coach was changed last. */
  startTime?: string
  endTime?: string
}

export interface CoachScheduleQuery extends CoachListQuery {
  /** CoachWorkStatus. */
  status: number
}

export interface CoachLeaveQuery extends PageQuery {
  /** LeaveStatus. */
  status: number
  coachId?: Id
  storeId?: Id
  leaveStartTime?: string
  leaveEndTime?: string
}

export interface StudentCaseQuery extends PageQuery {
  caseName?: string
  userId?: Id
  coachId?: Id
  storeId?: Id
  createBeginTime?: string
  createEndTime?: string
}

export interface CoachTagQuery extends PageQuery {
  name?: string
  category?: number
  /** 1 in the back office, 2 by staff. */
  addWay?: number
  isHot?: number
  status?: number
}

export interface TeachableCourseQuery extends PageQuery {
  name?: string
  categoryId?: Id
  teachingMethod?: number
}

/** Everything in it replaces what the coach had. */
export interface CoachProfileForm {
  id: string
  staffId: string
  /** Pictures and files are object keys here, "" for none. */
  wecomQrCodeUrl: string
  displayPhotoUrlList: string[]
  experienceYear: number
  jobCertificationList: FileAttachment[]
  /** As it was loaded. */
  description: string
  sort: number
  classCount: number
  storeIds: string[]
  courseIds: string[]
  tagDtos: { staffId: string; category: number; tagId: string }[]
}

export const coachPickerRequests = {
  /** Without a store all coaches; with freeze 1 also those whose account isn't active any more. */
  findCoachAll: (data?: { storeId?: number | string; freeze?: 1 }) =>
    requestGet<Coach[]>({ url: '/coach/common/findCoachAll', data }),
}

const client = 2

export const coachApi = {
  coachSearchPage: (data: CoachListQuery) =>
    requestGet<PageResult<Coach>>({ url: '/coach/search/page', data: { ...data, client, filterIncomplete: false } }),
  /** The coachId is the staff id. */
  coachDetail: (data: { coachId: Id }) => requestGet<CoachProfile | null>({ url: '/coach/search/detail', data }),
  coachEdit: (data: CoachProfileForm) => requestPost({ url: '/coach/edit', data }),

  coachScheduleSearchPage: (data: CoachScheduleQuery) =>
    requestGet<PageResult<Coach>>({ url: '/coachSchedule/search/page', data: { ...data, client } }),
  coachScheduleBatchEdit: (data: WeeklyWorkSchedule) => requestPost({ url: '/coachSchedule/edit/batch', data }),
  coachScheduleBatchSetCourse: (data: { staffIds: string[]; courseIds: string[] }) =>
    requestPost({ url: '/coachSchedule/edit/batchSetCourse', data }),
  coursePageList: (data: TeachableCourseQuery) =>
    requestGet<PageResult<TeachableCourse>>({ url: '/ptBusinessCourse/common/coursePageList', data }),
  /** The days of a week, Monday and Sunday. Without staffIds all coaches. */
  coachScheduleTableList: (data: { staffIds?: Id[]; storeId?: Id; startDate: string; endDate: string }) =>
    requestGet<CoachCalendarRow[]>({ url: '/coachCalendar/search/list', data }),

  coachLeaveSearchPage: (data: CoachLeaveQuery) =>
    requestGet<PageResult<CoachLeave>>({ url: '/coachLeave/search/page', data }),
  coachLeaveAdd: (data: {
    staffId: string
    leaveStartTime: string
    leaveEndTime: string
    leaveReason: string
    storeId?: string
  }) => requestPost({ url: '/coachLeave/edit/add', data }),
  /** Status: 1 withdraws a leave that hasn't begun, 2 ends one that runs. */
  coachLeaveCancelOrStop: (data: { leaveNo: string; status: 1 | 2 }) =>
    requestPost({ url: '/coachLeave/edit/cancelOrsuStop', data }),

  coachTagSearchPage: (data: CoachTagQuery) =>
    requestGet<PageResult<CoachTag>>({ url: '/coachTag/search/page', data }),
  coachTagFindList: (data: { category: number; name?: string; isHot?: 1 }) =>
    requestGet<CoachTag[]>({ url: '/coachTag/common/findTagList', data }),
  coachTagAdd: (data: { name: string; category: number; isHot: 2; status: 1; addWay: 2 }) =>
    requestPost({ url: '/coachTag/edit/add', data }),

  coachVideoPage: (data: PageQuery & { staffId?: Id; storeId?: Id }) =>
    requestGet<PageResult<Coach>>({ url: '/coachVideo/search/page', data }),
  /** The coach's whole list, in this order. CoverImage: an object key, "" for none. */
  coachVideoEdit: (data: {
    staffId: string
    videoList: Pick<CoachVideo, 'coverImage' | 'videoName' | 'videoUrl' | 'duration'>[]
  }) => requestPost({ url: '/coachVideo/edit', data }),
  /** Deletes, although it is a GET. */
  coachVideoDelete: (data: { id: Id }) => requestGet({ url: '/coachVideo/edit/deleteVideoById', data }),

  userCasePage: (data: StudentCaseQuery) =>
    requestGet<PageResult<StudentCase>>({ url: '/coachCase/search/page', data }),
  userCaseDetail: (data: { caseNo: string }) =>
    requestGet<StudentCase | null>({ url: '/coachCase/search/detail', data }),
}
