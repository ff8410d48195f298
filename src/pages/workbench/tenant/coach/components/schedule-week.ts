import type { CoachCalendarRow, WorkTimeRange } from '@/api/business'
import { ConfigValueUtil } from '@/utils/config-value'
import { addDaysFormatted, dayjs, formatDateOnly } from '@/utils/date'
import { inOrder, weekDays } from './work-times'

export interface ScheduleDay {
  /** "YYYY-MM-DD" */
  date: string
  /** "1" Monday to "7" Sunday. */
  weekDay: string
  name: string
}

/** Monday to Sunday of the week that holds a day. */
export function daysOfWeek(day: string): ScheduleDay[] {
  const monday = formatDateOnly(dayjs(day).startOf('isoWeek').valueOf())
  return weekDays.map((weekDay, index) => ({ ...weekDay, date: addDaysFormatted(monday, index) }))
}

/** Weeks are counted from the first of the month, whatever weekday that is. */
export function weekTitle(day: string) {
  const [year, month, date] = day.split('-').map(Number)
  return `${year}年${month}月 第${Math.ceil(date / 7)}周`
}

const isRange = (entry: unknown): entry is WorkTimeRange => {
  const { startTime, endTime } = (entry ?? {}) as Partial<WorkTimeRange>
  return typeof startTime === 'string' && typeof endTime === 'string'
}

const listOr = (value: unknown) => (Array.isArray(value) ? (value as WorkTimeRange[]) : [])

/** The usual week is a list for all days, a list of days or an object by weekday. */
function usualHours({ workTimeList, workTime }: CoachCalendarRow, weekDay: string): WorkTimeRange[] {
  const pattern = workTimeList ?? ConfigValueUtil.safeParse(workTime)
  if (!pattern || typeof pattern !== 'object') return []
  if (!Array.isArray(pattern)) return listOr((pattern as Record<string, unknown>)[weekDay])
  if (pattern.every(isRange)) return pattern
  return listOr(pattern.find((entry) => String(entry?.weekDay) === weekDay)?.workTimeList)
}

/** When a coach works on a day, in order of time: what the back end says of that day, else of the usual week. */
export function hoursOn(row: CoachCalendarRow, { date, weekDay }: ScheduleDay): WorkTimeRange[] {
  const days = Array.isArray(row.dailyScheduleList) ? row.dailyScheduleList : []
  const own = days.find(({ scheduleDate }) => scheduleDate === date) ?? days.find((day) => String(day.weekDay) === weekDay)
  return inOrder(own?.workTimeList ?? usualHours(row, weekDay))
}
