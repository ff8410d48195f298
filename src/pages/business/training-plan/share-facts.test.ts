import { expect, it } from 'vitest'
import type { TrainingPlan } from '@/api/training/fitness-plan'
import { goalFigures, planTitle } from './share-facts'

it('shows three targets in their order, and the plan where the goal has fewer', () => {
  const plan = { frequencyValue: 3, durationDays: 56, stages: [] } as unknown as TrainingPlan
  const metric = (sortOrder: number, metricName: string) => ({ metricId: 1, metricName, sortOrder, changeDirection: 2, changeValue: 3, targetValue: 58, unit: 'kg' })
  expect(goalFigures({ ...plan, goalSnapshot: { goalMetricSnapshot: [metric(3, '腰围'), metric(0, '体重'), metric(2, '脂肪量'), metric(1, 'BMI')] } }).map(({ label }) => label))
    .toEqual(['体重', 'BMI', '脂肪量'])
  expect(goalFigures({ ...plan, goalSnapshot: { goalMetricSnapshot: [metric(0, '体重')] } })).toEqual([
    { label: '体重', value: '58', unit: 'kg', change: '↓ 降低 3kg', isDown: true },
    { label: '训练周期', value: '56', unit: '天' },
    { label: '训练阶段', value: '--', unit: '个' },
  ])
})

it.each([
  ['春季减脂计划', '春季减脂计划'],
  ['春季减脂', '春季减脂计划'],
  [undefined, '--计划'],
])('calls %s %s', (name, title) => expect(planTitle(name)).toBe(title))
