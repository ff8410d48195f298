import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { classTimeText, dayRangeText, frequencyText, isPlanReviewed, planProgress, trainingDays } from './training-plan'

beforeEach(() => void vi.setSystemTime('2026-03-18T10:26:00'))
afterEach(() => void vi.useRealTimers())

it('says when and how often somebody trains', () => {
  const often = (frequencyUnit?: number, frequencyValue?: number) => frequencyText({ frequencyUnit, frequencyValue })
  expect([often(1, 3), often(3, 2), often(4, 0), often(1), often(9, 1)]).toEqual(['每周3次', '每季2次', '每半年0次', '--', '--'])
  const times = ['8:05', '12:00', '18:30', '周三 19:00 左右', '31:00', '下班后', '', undefined]
  expect(times.map(classTimeText)).toEqual(['8:05 (上午)', '12:00 (下午)', '18:30 (晚上)', '19:00 (晚上)', '31:00', '下班后', '--', '--'])
  expect(dayRangeText('2026-03-02', '2026-04-26')).toBe('2026.03.02 – 2026.04.26')
  expect(dayRangeText('2026-03-02', '')).toBe('--')
  expect([trainingDays(1)[6], trainingDays(2)[30]]).toEqual([{ label: '周日', value: '7' }, { label: '31号', value: '31' }])
})

it.each([
  ['under way', { totalSessions: 8, hasTrainSessions: 1, endDate: '2026-03-18' }, { done: 1, left: 7, percent: 13, daysLeft: 1 }],
  ['trained more than planned', { totalSessions: 12, hasTrainSessions: 15, endDate: '2026-03-10' }, { done: 12, left: 0, percent: 100, daysLeft: 0 }],
  ['without a number', { hasTrainSessions: 3, endDate: 'bald' }, { done: 0, left: 0, percent: 0, daysLeft: undefined }],
])('knows how far a plan is: %s', (_, plan, expected) => {
  expect(planProgress(plan)).toMatchObject(expected)
})

it('knows a reviewed plan by any trace of its review', () => {
  const plans = [{ planStatus: 2 }, { planStatus: 1, reviewId: 7 }, { reviewTime: '2026-03-01 10:00:00' }, { planStatus: 1 }]
  expect(plans.map(isPlanReviewed)).toEqual([true, true, true, false])
})
