import { expect, it } from 'vitest'
import type { TimeSlot } from '@/api/business'
import { groupSlots } from './time-slots'

const slot = (time: string, more: Partial<TimeSlot> = {}): TimeSlot => ({
  time, display: true, whetherFull: false, currentPeople: 0, maxPeople: 2, courseId: 7, ...more,
})
const full = { whetherFull: true, currentPeople: 2, currentCourseId: 7 }
const half = { currentPeople: 1, currentCourseId: 7 }

const shown = (slots: TimeSlot[], chosen = '', onlyFree = false) =>
  groupSlots(slots, chosen, onlyFree).map(
    ({ name, slots: own }) => `${name} ${own.map(({ time, status, seats }) => [time, status, seats].join(' ').trim()).join(', ')}`,
  )

it('groups by the part of the day, without what is past', () => {
  expect(shown([slot('09:00', { display: false }), slot('11:30'), slot('12:00'), slot('17:59'), slot('18:00')])).toEqual([
    '上午 11:30 available',
    '下午 12:00 available, 17:59 available',
    '晚上 18:00 available',
  ])
})

it.each([
  ['a class of the same course can be joined', half, '', '下午 15:00 partial 1/2'],
  ['one of another course tells nothing', { ...half, currentCourseId: 8 }, '', '下午 15:00 available'],
  ['a full one stays chosen', full, '15:00', '下午 15:00 selected 2/2'],
  ['one whose seats aren’t known tells nothing', { currentPeople: 1, maxPeople: undefined }, '15:00', '下午 15:00 selected'],
])('%s', (_, more, chosen, text) => {
  expect(shown([slot('15:00', more)], chosen, true)).toEqual([text])
})

it('hides full ones on demand', () => {
  expect(shown([slot('15:00', full)])).toEqual(['下午 15:00 booked'])
  expect(shown([slot('15:00', full)], '', true)).toEqual([])
})
