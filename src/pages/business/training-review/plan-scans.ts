import { iotApi } from '@/api/device/iot'
import { dayRange } from '@/utils/list-query'

interface PlanTime {
  userId: number | string
  startDate?: string
  endDate?: string
}

/** The member's body scans of a plan's time, oldest first. */
export function getPlanScans({ userId, startDate, endDate }: PlanTime) {
  const [startTime, endTime] = dayRange([startDate, endDate])
  const query = { userId, coachRole: false as const, page: 1, size: 1000, startTime, endTime, sort: 'create_time,id,asc' }
  return iotApi.commonGetPtMemberBodyMeasurePage(query)
}
