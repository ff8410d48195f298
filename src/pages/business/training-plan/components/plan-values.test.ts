import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import type { TrainingPlan } from '@/api/training/fitness-plan'
import type { PlanTemplate } from '@/api/training/plan-template'
import { daysOfPlan, planContent, planValues, valuesOfTemplate } from './plan-values'

beforeEach(() => void vi.setSystemTime('2026-03-18T10:26:00'))
afterEach(() => void vi.useRealTimers())

const sent = {
  userId: 5,
  planTemplateId: '401',
  goalRecordId: undefined,
  planName: '春季减脂塑形',
  goalDirection: '2',
  planIntro: '<p>每周三练</p>',
  intensityPref: '1',
  trainingHobby: undefined,
  startDate: '2026-03-02',
  endDate: '2026-04-26',
  durationDays: 56,
  totalSessions: 24,
  frequencyValue: 3,
  frequencyUnit: 1,
  expectedWeekDays: ['1', '3', '10'],
  expectedClassTime: '',
  coachNotes: '',
  stages: [],
}

it('sends an untouched plan as it was loaded', () => {
  const { goalRecordId: _, trainingHobby: __, ...plan } = sent
  expect(planContent(planValues({ ...plan, id: 9, planStatus: 1, createTime: '2026-03-01 10:00:00' } as TrainingPlan))).toEqual(sent)
})

it('sends days in their order, and numbers that say something', () => {
  const typed = { ...planValues(undefined, '5'), startDate: Date.parse('2026-03-02T00:00:00'), expectedWeekDays: ['10', '1', '3'], totalSessions: '0', frequencyValue: '3' }
  expect(planContent(typed)).toMatchObject({ startDate: '2026-03-02', expectedWeekDays: ['1', '3', '10'], totalSessions: undefined, frequencyValue: 3 })
})

it.each([
  ['2026-03-01', '2026-03-31', 31],
  ['2026-03-01', '2026-03-01', 1],
  ['2026-03-02', '2026-03-01', 0],
  ['', '2026-03-01', undefined],
])('from %s to %s', (startDate, endDate, days) => {
  expect(daysOfPlan({ startDate, endDate })).toBe(days)
})

it('begins today where a template says how long it takes', () => {
  const template = { templateName: '增肌入门', goalDirection: '1', planIntro: '', frequencyUnit: 2, coachNotes: '', stages: [] }
  const dates = (durationDays?: number) => valuesOfTemplate({ ...template, durationDays } as unknown as PlanTemplate)
  expect(dates(30)).toMatchObject({ planName: '增肌入门', startDate: '2026-03-18', endDate: '2026-04-16', durationDays: 30, expectedWeekDays: [] })
  expect(dates()).toMatchObject({ startDate: '', endDate: '', durationDays: undefined, frequencyUnit: 2 })
})
