import { expect, test } from 'vitest'
import type { Coach, CoachLeave } from '@/api/business'
import { coachFacts, leaveFacts } from './coach-facts'

const valuesOf = (facts: { label: string; value: string }[]) => Object.fromEntries(facts.map(({ label, value }) => [label, value]))

test.each<[string, Partial<Coach>, object]>([
  [
    'a coach at work',
    { status: 2, experienceYear: 0, classCount: 312, jobCertification: '[{},{},{}]', bmi: 21.4 },
    { 从业年限: '0年', 累计上课: '312节', '资质&荣誉数量': '3', 最新BMI: '21.4' },
  ],
  ['a coach of whom nothing is known', { jobCertification: '{"a":1' }, { 从业年限: '--年', 累计上课: '--节', '资质&荣誉数量': '--', 最新BMI: '--' }],
  [
    'a coach on leave',
    { status: 3, leaveDays: 5, leaveStartTime: '2026-03-17', leaveEndTime: '2026-03-21', classCount: 3 },
    { 请假时长: '5', 开始时间: '2026-03-17', 结束时间: '2026-03-21' },
  ],
])('%s', (_, coach, facts) => {
  expect(valuesOf(coachFacts(coach as Coach))).toEqual(facts)
})

const leave = { leaveReason: '培训', leaveStartTime: '2026-03-01', leaveEndTime: '2026-03-05', leaveDays: 5, updateTime: '2026-03-02 18:40:00' }
const planned = { 请假事由: '培训', 请假开始: '2026-03-01', 请假结束: '2026-03-05', 请假天数: '5' }

test.each<[string, Partial<CoachLeave>, object]>([
  ['that runs keeps its planned end', { status: 2, actualEndTime: '2026-03-03' }, planned],
  ['that ended early tells when', { status: 3, actualEndTime: '2026-03-03' }, { ...planned, 请假结束: '2026-03-03' }],
  ['that ended by itself', { status: 3 }, planned],
  ['that was withdrawn tells when', { status: 4 }, { ...planned, 取消时间: '2026-03-02 18:40:00' }],
])('a leave %s', (_, more, facts) => {
  expect(valuesOf(leaveFacts({ ...leave, ...more } as CoachLeave))).toEqual(facts)
})
