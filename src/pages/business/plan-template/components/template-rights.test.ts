import { expect, it } from 'vitest'
import type { PlanTemplate } from '@/api/training/plan-template'
import { canEditTemplate } from './template-rights'

it.each([
  ['a public one in head office', 1, 7, { isBrandSystem: true, operatorId: 9 }, true],
  ['a personal one in head office', 2, 9, { isBrandSystem: true, operatorId: 9 }, false],
  ['a public one in a store', 1, 9, { isBrandSystem: false, operatorId: 9 }, false],
  ['the own one', 2, 9, { isBrandSystem: false, operatorId: '9' }, true],
  ["a colleague's", 2, 7, { isBrandSystem: false, operatorId: 9 }, false],
  ['one of nobody, by nobody', 2, undefined, { isBrandSystem: false }, false],
])('%s can be changed: see %s', (_, templateType, createUser, editor, expected) => {
  expect(canEditTemplate({ templateType, createUser } as PlanTemplate, editor)).toBe(expected)
})
