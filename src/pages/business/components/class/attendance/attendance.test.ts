import { expect, it } from 'vitest'
import type { CourseSchedule } from '@/api/business'
import { classActions, formatClassTimeRange } from './attendance'
import { readFailure } from './confirmation'

const store = { isBrandSystem: false, isStoreManager: false, canConfirmHere: false }

it.each([
  ['a class to come', 1, { preparationStatus: 2 }, {}, '上课 备课'],
  ['one that is prepared', 1, { preparationStatus: 3 }, {}, '上课'],
  ['confirming elsewhere only', 3, {}, {}, ''],
  ['confirming here too', 3, {}, { canConfirmHere: true }, '确认'],
  ['a coach verifies nothing', 6, {}, {}, ''],
  ['the manager does', 6, {}, { isStoreManager: true }, '核实'],
  ['head office only looks', 6, {}, { isStoreManager: true, isBrandSystem: true }, ''],
  ['at what is over', 5, {}, { isBrandSystem: true }, '查看'],
])('%s', (_, tab, lesson, more, texts) => {
  expect(classActions(lesson, { tab, ...store, ...more }).map(({ text }) => text).join(' ')).toBe(texts)
})

it.each([
  [1, { scheduleStartTime: '2026-03-18 10:00:00' }, '2026.03.18 10:00--'],
  [4, { coachStartTime: '2026-03-18 10:00:00' }, '2026.03.18 10:00-'],
  [4, { coachStartTime: '2026-03-18 10:01:00', coachEndTime: '2026-03-18 11:02:00' }, '2026.03.18 10:01-11:02'],
  [3, { scheduleStartTime: '2026-03-18 10:00:00' }, '-'],
])('the time under tab %i of %j', (tab, times, text) => {
  expect(formatClassTimeRange(times as CourseSchedule, tab)).toBe(text)
})

it('tells why the scanner failed in its own words', () => {
  const failure = { code: -1, msg: 'scanCode:fail no camera' }
  expect(readFailure(failure)).toEqual(failure)
})
