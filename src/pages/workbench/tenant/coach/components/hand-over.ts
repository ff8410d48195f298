import type { Coach } from '@/api/business'
import { leaveInStorage, readFromStorage, type CoachHandOver } from '@/utils/hand-over'
import { openPage } from '@/utils/navigation'

type ScheduleKey = `coach-schedule-edit-${number}`
type CourseKey = `coach-course-batch-set-${number}`

/** The coach record's own id stands in for a missing staff id. */
export const coachKey = ({ staffId, id }: Pick<Coach, 'staffId' | 'id'>) => String(staffId || id || '')

export const named = (coach: Coach) => ({ staffId: coachKey(coach), name: coach.name || '教练' })

export function editHours(handOver: CoachHandOver) {
  const cacheKey: ScheduleKey = `coach-schedule-edit-${Date.now()}`
  leaveInStorage(cacheKey, handOver)
  openPage('pages/workbench/tenant/coach/schedule-edit', { cacheKey })
}

export function editCourses(handOver: CoachHandOver) {
  const cacheKey: CourseKey = `coach-course-batch-set-${Date.now()}`
  leaveInStorage(cacheKey, handOver)
  openPage('pages/workbench/tenant/coach/course-batch-set', { cacheKey })
}

/** The coaches that a page was opened for. They stay in storage until the page has saved or is cancelled. */
export function useHandedCoaches(cacheKey: string | undefined) {
  const handOver = cacheKey ? readFromStorage(cacheKey as ScheduleKey | CourseKey) : undefined
  if (!handOver?.coachList?.length) return undefined
  const leave = (pages: number) => {
    uni.removeStorageSync(cacheKey!)
    uni.navigateBack({ delta: pages })
  }
  return {
    ...handOver,
    cancel: () => leave(1),
    /** Back to the schedules, past the page on which several coaches were ticked. */
    finish: () => leave(handOver.source === 'batch' ? 2 : 1),
  }
}
