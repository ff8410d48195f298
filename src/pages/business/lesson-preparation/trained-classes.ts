import { memberApi } from '@/api/member'

const signedOut = 8

interface PlanTime {
  userId: number | string
  startDate: string
  endDate: string
}

/** How many classes the member has had in a plan's time. */
export async function countTrainedClasses({ userId, startDate, endDate }: PlanTime) {
  const { data, ...reply } = await memberApi.commonGetCourseSchedulePage({
    userId: String(userId),
    status: signedOut,
    scheduleStartTime: startDate,
    scheduleEndTime: endDate,
    page: 1,
    size: 100,
  })
  return { ...reply, data: data.total }
}
