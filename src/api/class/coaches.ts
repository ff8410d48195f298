import { requestGet } from '@/utils/request'
import type { FileAttachment } from '../announcement'
import type { TeachableCourse } from '../business/products'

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

export interface CoachTag {
  id: number
  name: string
  /** 1 character, 2 speciality, 3 style. */
  category: number
}

/** Whole days on which a coach can't be booked. */
export interface CoachLeave {
  leaveNo: string
  staffId: number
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
  /** 1 to be scheduled, 2 working, 3 on leave. */
  status?: number
  experienceYear?: number
  classCount?: number
  jobCertificationList?: FileAttachment[]
  description?: string
  sort?: number
  tagList?: CoachTag[]
  courseList?: TeachableCourse[]
  /** Where the coach teaches. */
  storeList?: { id: number; name: string; address?: string; avatar?: string }[]
  /** The stores of the staff account. */
  workStoreList?: { storeName: string }[]
  weekMaxClassCount?: number
  /** 1 the same every day, 2 each day its own. */
  workTimeType?: number
  workTimeList?: DayWorkTime[]
  createTime?: string
  updateTime?: string
}

export const coachPickerRequests = {
  /** Without a store all coaches; with freeze 1 also those whose account isn't active any more. */
  findCoachAll: (data?: { storeId?: number | string; freeze?: 1 }) =>
    requestGet<Coach[]>({ url: '/coach/common/findCoachAll', data }),
}
