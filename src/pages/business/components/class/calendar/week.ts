import { addDaysFormatted, dayjs, formatDateOnly } from '@/utils/date'

export interface WeekDay {
  /** "YYYY-MM-DD" */
  day: string
  label: string
  date: number
}

/** Monday to Sunday of the week that holds a day, or of one so many weeks away. */
export function weekOf(day: string, weeksLater: number, today: string): WeekDay[] {
  const monday = formatDateOnly(dayjs(day).startOf('isoWeek').valueOf())
  return ['周一', '周二', '周三', '周四', '周五', '周六', '周日'].map((name, index) => {
    const own = addDaysFormatted(monday, weeksLater * 7 + index)
    return { day: own, label: own === today ? '今天' : name, date: Number(own.slice(8)) }
  })
}
