import { expect, it } from 'vitest'
import type { PlanTemplate } from '@/api/training/plan-template'
import { templateContent, templateValues } from './template-values'

const sent = {
  templateName: '女性减脂塑形8周',
  templateType: 2,
  goalDirection: '2',
  planIntro: '<p>每周三练</p>',
  durationDays: 56,
  totalSessions: 24,
  frequencyValue: 0,
  frequencyUnit: 1,
  coachNotes: '',
  stages: [{ stageName: '激活', stageIntro: '', suggestedSessions: null, sortOrder: 0, actions: [] }],
}

it('sends an untouched template as it was loaded, and null for what was cleared', () => {
  const { sortOrder: _, ...withoutPlace } = sent.stages[0]
  const values = templateValues({ ...sent, stages: [withoutPlace], id: 401, createUser: 7, createTime: '' } as PlanTemplate, true)
  expect(templateContent(values)).toEqual(sent)
  const cleared = { ...values, templateName: ' 肩部放松 ', durationDays: '', totalSessions: undefined, frequencyValue: '3' }
  expect(templateContent(cleared)).toMatchObject({ templateName: '肩部放松', durationDays: null, totalSessions: null, frequencyValue: 3 })
  expect([true, false].map((isBrandSystem) => templateValues(undefined, isBrandSystem).templateType)).toEqual([1, 2])
})
