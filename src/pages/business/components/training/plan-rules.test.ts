import { expect, it } from 'vitest'
import { frequencyFault, planBasics } from './plan-rules'

it.each([
  [1, 6, 24, '每周训练频次不能超过5次'],
  [2, 6, 24, ''],
  [2, '21', 24, '每月训练频次不能超过20次'],
  [1, 2.5, 24, '训练频次须为整数'],
  [1, 3, 2, '训练次数不能小于频次次数'],
  [1, 3, 0, ''],
  [1, 3, undefined, ''],
  [1, undefined, 2, ''],
])('unit %i, %s of %s trainings: %s', (frequencyUnit, frequencyValue, totalSessions, fault) => {
  expect(frequencyFault({ ...planBasics(), stages: [], frequencyUnit, frequencyValue, totalSessions })).toBe(fault)
})
