import { describe, expect, test } from 'vitest'
import type { Coach, WorkTimeRange } from '@/api/business'
import { hoursFault, likelyTime, readHours, setTime, timeOptions, toSchedule, type WorkHours } from './work-times'

const range = (text: string): WorkTimeRange => {
  const [startTime, endTime] = text.split('-')
  return { startTime, endTime }
}
const ranges = (text: string) => text.split(' ').filter(Boolean).map(range)

describe('the wheel', () => {
  const offered = (text: string, index: number, side: keyof WorkTimeRange) =>
    timeOptions(ranges(text), index, side)
      .filter(({ disabled }) => !disabled)
      .map(({ value }) => value)

  test.each<[string, string, keyof WorkTimeRange, string[], string[]]>([
    ['a start anywhere but at midnight', '-', 'startTime', ['00:00', '23:30'], ['24:00']],
    ['an end after the start only', '23:00-', 'endTime', ['23:30', '24:00'], ['00:00', '23:00']],
    ['nothing of another range, nor its ends', '- 08:00-10:00', 'startTime', ['07:30', '10:30'], ['08:00', '09:00', '10:00']],
    ['what a range turned round would cover', '- 10:00-08:00', 'startTime', ['09:00'], []],
  ])('offers %s', (_, text, side, yes, no) => {
    const times = offered(text, 0, side)
    expect(times).toEqual(expect.arrayContaining(yes))
    expect(times.filter((time) => no.includes(time))).toEqual([])
  })

  test.each<[string, number, keyof WorkTimeRange, string]>([
    ['-', 0, 'startTime', '08:00'],
    ['08:00-12:00 -', 1, 'startTime', '12:30'],
    ['08:00-12:00 13:30-', 1, 'endTime', '13:30'],
    ['08:00-12:00', 0, 'endTime', '12:00'],
  ])('of %s (%i, %s) begins at %s', (text, index, side, time) => {
    expect(likelyTime(ranges(text), index, side)).toBe(time)
  })

  test.each<[string, keyof WorkTimeRange, string, string, boolean]>([
    ['08:00-12:00', 'startTime', '12:00', '12:00-', false],
    ['08:00-12:00', 'endTime', '07:00', '-07:00', true],
    ['08:00-12:00', 'endTime', '13:00', '08:00-13:00', false],
  ])('%s with %s at %s becomes %s', (text, side, time, result, isStartGone) => {
    const changed = range(text)
    expect(setTime(changed, side, time)).toBe(isStartGone)
    expect(changed).toEqual(range(result))
  })
})

const day = (weekDay: string, text: string) => ({ weekDay, workTimeList: ranges(text) })

test.each<[string, Partial<Coach>, Partial<WorkHours>]>([
  ['nobody has set any', { workTimeList: [] }, { limit: '40', type: 1, ranges: [] }],
  ['a plain list', { workTimeList: ranges('08:00-12:00'), weekMaxClassCount: 25 }, { limit: '25', type: 1, ranges: ranges('08:00-12:00') }],
  ['seven equal days', { workTimeType: 1, workTimeList: [day('1', ''), day('2', '08:00-12:00')] }, { type: 1, ranges: ranges('08:00-12:00') }],
  ['days that differ, whatever the record calls them', { workTimeType: 1, workTimeList: [day('1', '08:00-12:00'), day('2', '14:00-18:00')] }, { type: 2, ranges: [] }],
  ['a day each', { workTimeType: 2, workTimeList: [day('3', '08:00-12:00')] }, { type: 2, ranges: [] }],
])('hours are read where %s', (_, coach, hours) => {
  expect(readHours(coach)).toMatchObject(hours)
})

test.each<[string, Partial<WorkHours>, string | undefined]>([
  ['touching ranges', { ranges: ranges('12:00-14:00 08:00-12:00') }, undefined],
  ['an empty range beside a whole one', { ranges: ranges('- 08:00-12:00') }, undefined],
  ['no limit', { limit: '' }, '请输入每周上课上限'],
  ['half a class', { limit: '0.5' }, '请输入每周上课上限'],
  ['classes and a half', { limit: '2.5' }, '请输入每周上课上限'],
  ['more classes than a week has', { limit: '9'.repeat(20) }, '请输入每周上课上限'],
  ['nothing', {}, '请至少新增一个工作时间段'],
  ['half a range', { ranges: ranges('08:00-') }, '工作时间时间段未填写完整'],
  ['a range turned round', { ranges: ranges('10:00-08:00') }, '结束时间必须大于开始时间'],
  ['one range around another', { ranges: ranges('10:00-11:00 09:00-12:00') }, '工作时间时间段不能重叠'],
  ['the same on one day', { type: 2, week: { ...readHours().week, 3: ranges('10:00-11:00 09:00-12:00') } }, '周三时间段不能重叠'],
  ['hours of the other kind only', { type: 2, ranges: ranges('08:00-12:00') }, '请至少新增一个工作时间段'],
])('%s: %o', (_, hours, fault) => {
  expect(hoursFault({ ...readHours(), ...hours })).toBe(fault)
})

test('are sent as seven days in order of time, of the kind that is shown', () => {
  const hours = { ...readHours(), limit: '2', ranges: ranges('18:00-21:00 - 08:00-12:00'), week: { ...readHours().week, 3: ranges('09:00-10:00') } }
  const sent = (type: number) => toSchedule({ ...hours, type }).timeList.map(({ workTimeList }) => workTimeList)
  expect(sent(1)).toEqual(Array(7).fill(ranges('08:00-12:00 18:00-21:00')))
  expect(sent(2)).toEqual([[], [], ranges('09:00-10:00'), [], [], [], []])
  expect(toSchedule(hours)).toMatchObject({ weekMaxClassCount: 2, workTimeType: 1 })
})
