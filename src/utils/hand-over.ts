import type { Coach, CourseMention, CourseSchedule } from '@/api/business'
import type { MemberItemRow } from './member-rows'

/** Coaches who are to be given hours or courses: one from a list, or several ticked ones. */
export interface CoachHandOver {
  source: 'single' | 'batch'
  coachList: { staffId: string; name: string }[]
  /** The one coach, whose hours stand there already. */
  detail?: Coach
  /** The courses to start from. */
  courseList?: CourseMention[]
}

/**
 * What a page finds in device storage, by key: a tab page has no address to carry values, and a whole record is too long for one.
 * Whoever builds such a page adds its key. What a page gives back goes over the channel that openPage resolves with.
 */
export interface HandOvers {
  memberActiveTab: 1 | 2 | 3
  memberLeadTab: 0 | 1 | 2
  memberCardTab: 0 | 1 | 2 | 3
  memberCourseTab: 0 | 2 | 3 | 4
  memberLeadThisMonth: true
  memberCardThisMonth: true
  memberCourseThisMonth: true
  /** What a list knows of the person whose profile it opens: the profile's head needn't wait for the back end. */
  memberProfileHead: Pick<MemberItemRow, 'id' | 'name' | 'phone' | 'gender' | 'photo' | 'storeId' | 'staffId' | 'coachId'>
  /** Card, course, deposit. */
  businessActiveTab: 1 | 2 | 3
  /** A DepositAccount. */
  'deposit-business-detail': { userId: number }
  /** The class of one member, and how it may be confirmed. */
  confirmRecord: { record: CourseSchedule; methods: number[] }
  /** With the time at which it was left: the address names the key. */
  [key: `coach-schedule-edit-${number}` | `coach-course-batch-set-${number}`]: CoachHandOver
}

export function leaveInStorage<K extends keyof HandOvers>(key: K, value: HandOvers[K]) {
  uni.setStorageSync(key, value)
}

/** For a page that keeps it until it is left. */
export function readFromStorage<K extends keyof HandOvers>(key: K): HandOvers[K] | undefined {
  const value = uni.getStorageSync(key)
  return value === '' ? undefined : value
}

export function takeFromStorage<K extends keyof HandOvers>(key: K) {
  const value = readFromStorage(key)
  uni.removeStorageSync(key)
  return value
}

/** Coaches who were handed over stay there after a way back: the next person must not find them. */
export function forgetCoaches() {
  const { keys } = uni.getStorageInfoSync()
  keys.filter((key) => key.startsWith('coach-')).forEach((key) => uni.removeStorageSync(key))
}
