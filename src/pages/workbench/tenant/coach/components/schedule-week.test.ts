import { expect, test } from 'vitest'
import type { CoachCalendarRow } from '@/api/business'
import { daysOfWeek, hoursOn, weekTitle } from './schedule-week'

test.each([
  ['2026-12-16', '2026年12月 第3周', '2026-12-14', '2026-12-20'],
  ['2026-12-14', '2026年12月 第2周', '2026-12-14', '2026-12-20'],
  ['2026-12-31', '2026年12月 第5周', '2026-12-28', '2027-01-03'],
  ['2027-01-07', '2027年1月 第1周', '2027-01-04', '2027-01-10'],
])('the week of %s is %s', (day, title, monday, sunday) => {
  const week = daysOfWeek(day)
  expect([weekTitle(day), week[0].date, week[6].date]).toEqual([title, monday, sunday])
  expect(week[6]).toMatchObject({ weekDay: '7', name: '周日' })
})

const [morning, evening] = [
  { startTime: '08:00', endTime: '12:00' },
  { startTime: '18:00', endTime: '22:00' },
]
const day = (weekDay: number, workTimeList?: object[], scheduleDate = '') => ({ scheduleDate, weekDay, workTimeList })

test.each<[string, object, object[]]>([
  ['the day itself', { dailyScheduleList: [day(3, [evening]), day(3, [morning], '2026-03-18')] }, [morning]],
  ['its weekday', { dailyScheduleList: [day(2, [evening]), day(3, [morning])] }, [morning]],
  ['a free day, whatever the usual week', { dailyScheduleList: [day(3, [], '2026-03-18')], workTimeList: [morning] }, []],
  ['the usual week where the day says nothing', { dailyScheduleList: [day(3)], workTimeList: [morning, evening] }, [morning, evening]],
  ['a usual week as text, in any order', { workTime: JSON.stringify([evening, morning]) }, [morning, evening]],
  ['a usual week by day', { workTimeList: [day(2, [evening]), day(3, [morning])] }, [morning]],
  ['a usual week by weekday', { workTimeList: { 2: [evening], 3: [morning] } }, [morning]],
  ['nothing at all', {}, []],
  ['text that is none', { workTime: '{' }, []],
])('a Wednesday is read from %s', (_, row, hours) => {
  expect(hoursOn(row as CoachCalendarRow, daysOfWeek('2026-03-18')[2])).toEqual(hours)
})
