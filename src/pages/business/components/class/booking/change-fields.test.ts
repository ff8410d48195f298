import { expect, test } from 'vitest'
import type { CourseSchedule } from '@/api/business'
import { scopeOf } from './change-fields'

test('a change for one member leaves the others alone, also where ids are texts', () => {
  const [one, other] = ['1955526122200367106', '1955526122200367107'] as unknown[] as number[]
  const lesson = { status: 1, teachingMethod: 2, scheduleClassUserList: [{ userId: one, status: 1 }, { userId: other, status: 1 }] }
  expect(scopeOf(lesson as CourseSchedule, one)).toEqual({ scopeType: 1, userIdList: [one] })
  expect(scopeOf(lesson as CourseSchedule, 'all')).toEqual({ scopeType: 0, userIdList: [one, other] })
})
