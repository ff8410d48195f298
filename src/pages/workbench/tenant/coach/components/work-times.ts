import type { Coach, DayWorkTime, WorkTimeRange } from '@/api/business'

export const WorkTimeType = { SAME: 1, BY_DAY: 2 } as const

/** The ranges of each day, "1" Monday to "7" Sunday. */
export type WorkWeek = Record<string, WorkTimeRange[]>

export const weekDays = ['周一', '周二', '周三', '周四', '周五', '周六', '周日'].map((name, index) => ({
  weekDay: String(index + 1),
  name,
}))

export const mostRanges = 5

const endOfDay = '24:00'
/** From "00:00" to "24:00". As texts they stand in the order of time. */
const halfHours = Array.from({ length: 49 }, (_, index) => {
  const hour = String(Math.floor(index / 2)).padStart(2, '0')
  return `${hour}:${index % 2 ? '30' : '00'}`
})

export const inOrder = (ranges: WorkTimeRange[]) => [...ranges].sort((a, b) => (a.startTime < b.startTime ? -1 : 1))

export const isComplete = ({ startTime, endTime }: WorkTimeRange) => !!startTime && !!endTime && startTime < endTime

/** What the wheel offers for one end of a range; times of the other ranges are taken, their ends included. */
export function timeOptions(ranges: WorkTimeRange[], index: number, side: keyof WorkTimeRange) {
  const others = ranges.filter((range, other) => other !== index && isComplete(range))
  const { startTime } = ranges[index]
  const isTooEarly = (time: string) => (side === 'startTime' ? time === endOfDay : !!startTime && time <= startTime)
  return halfHours.map((time) => ({
    label: time,
    value: time,
    disabled: isTooEarly(time) || others.some((range) => range.startTime <= time && time <= range.endTime),
  }))
}

/** Where the wheel stands at first: on the time chosen, else where the next range would begin. */
export function likelyTime(ranges: WorkTimeRange[], index: number, side: keyof WorkTimeRange) {
  const { startTime, [side]: chosen } = ranges[index]
  if (chosen || (side === 'endTime' && startTime)) return chosen || startTime
  const lastEnd = ranges.reduce((last, { endTime }) => (endTime > last ? endTime : last), '')
  const next = timeOptions(ranges, index, side).find(({ value, disabled }) => !disabled && value > lastEnd)
  return lastEnd && next ? next.value : '08:00'
}

/** The other end goes when it no longer fits; whether a start had to go. */
export function setTime(range: WorkTimeRange, side: keyof WorkTimeRange, time: string) {
  range[side] = time
  const { startTime, endTime } = range
  if (!startTime || !endTime || startTime < endTime) return false
  range[side === 'startTime' ? 'endTime' : 'startTime'] = ''
  return side === 'endTime'
}

const emptyWeek = (): WorkWeek => Object.fromEntries(weekDays.map(({ weekDay }) => [weekDay, []]))

const copy = (ranges: WorkTimeRange[]) => ranges.map(({ startTime, endTime }) => ({ startTime: startTime ?? '', endTime: endTime ?? '' }))
const isRange = (entry: object): entry is WorkTimeRange => 'startTime' in entry && 'endTime' in entry
const isDay = (entry: object): entry is DayWorkTime => 'weekDay' in entry && 'workTimeList' in entry

const differ = (lists: WorkTimeRange[][]) => new Set(lists.map((ranges) => JSON.stringify(copy(inOrder(ranges))))).size > 1

/** What the page begins with: the hours of one coach, or none. */
export function readHours({ weekMaxClassCount, workTimeType, workTimeList }: Partial<Coach> = {}) {
  const list: object[] = Array.isArray(workTimeList) ? workTimeList : []
  const days = list.filter(isDay)
  const workdays = days.map(({ workTimeList: hours }) => hours.filter(isRange)).filter(({ length }) => length)
  const week = emptyWeek()
  let ranges: WorkTimeRange[] = []
  // Days that differ stay so, even if the record calls them the same: saved as one list, all but one would be lost.
  const type: number = workTimeType === WorkTimeType.BY_DAY || differ(workdays) ? WorkTimeType.BY_DAY : WorkTimeType.SAME
  if (type === WorkTimeType.BY_DAY) {
    for (const { weekDay, workTimeList: hours } of days) if (weekDay in week) week[weekDay] = copy(hours.filter(isRange))
  } else ranges = copy(workdays[0] ?? list.filter(isRange))
  return { limit: String(weekMaxClassCount || 40), type, ranges, week }
}

export type WorkHours = ReturnType<typeof readHours>

function rangesFault(name: string, ranges: WorkTimeRange[]) {
  if (ranges.some(({ startTime, endTime }) => !startTime !== !endTime)) return `${name}时间段未填写完整`
  if (ranges.some((range) => range.startTime && !isComplete(range))) return '结束时间必须大于开始时间'
  const whole = inOrder(ranges.filter(isComplete))
  if (whole.some(({ startTime }, index) => index && startTime < whole[index - 1].endTime)) return `${name}时间段不能重叠`
}

/** The first thing that is wrong; nothing lets the hours be saved. */
export function hoursFault({ limit, type, ranges, week }: WorkHours) {
  if (!Number.isSafeInteger(Number(limit)) || Number(limit) < 1) return '请输入每周上课上限'
  const groups =
    type === WorkTimeType.SAME ? [{ name: '工作时间', ranges }] : weekDays.map(({ weekDay, name }) => ({ name, ranges: week[weekDay] }))
  const fault = groups.map((group) => rangesFault(group.name, group.ranges)).find(Boolean)
  if (fault) return fault
  if (!groups.some((group) => group.ranges.some(isComplete))) return '请至少新增一个工作时间段'
}

/** As the back end takes them: always seven days, each in order of time, without the ranges that were left empty. */
export const toSchedule = ({ limit, type, ranges, week }: WorkHours) => ({
  weekMaxClassCount: Number(limit),
  workTimeType: type,
  timeList: weekDays.map(({ weekDay }) => ({
    weekDay,
    workTimeList: copy(inOrder((type === WorkTimeType.SAME ? ranges : week[weekDay]).filter(isComplete))),
  })),
})
