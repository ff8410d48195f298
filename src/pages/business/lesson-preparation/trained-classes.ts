import { memberApi } from '@/api/member'
import type { TrainingPlan } from '@/api/training/fitness-plan'
import { toNumberOr } from '@/utils/decimal'

const signedOut = 8

/** When the member trains by a plan; nothing where one of them isn't known. */
export const planTime = (userId: number | string, { startDate = '', endDate = '' }: Partial<TrainingPlan> = {}) =>
  !!userId && !!startDate && !!endDate && { userId, startDate, endDate }

/** How many classes the member has had in a plan's time. */
export async function countTrainedClasses({ userId, startDate, endDate }: Exclude<ReturnType<typeof planTime>, false>) {
  const { data, ...reply } = await memberApi.commonGetCourseSchedulePage({
    userId: String(userId),
    status: signedOut,
    scheduleStartTime: startDate,
    scheduleEndTime: endDate,
    page: 1,
    size: 100,
  })
  return { ...reply, data: Math.max(0, toNumberOr(data?.total)) }
}
