import { describe, expect, it } from 'vitest'
import type { GoalMetric } from '@/api/training/fitness-goal'
import { arrowText, goalsOf, metricResults, scanResults, trendOf } from './review-figures'

const target = { metricId: 1, metricName: '体重', changeDirection: 2 }
const outcome = {
  metricList: [{ ...target, bodyMeasureCode: 'weight', targetValue: '58', unit: '公斤' }],
  oldestBodyMeasure: { weight: '61.04', fat: 18 },
  latestBodyMeasure: { weight: 57.4, bmi: 21.3 },
}
const resultOf = (key: string, given?: typeof outcome, goals: GoalMetric[] = outcome.metricList) =>
  metricResults(given, goals).find((metric) => metric.key === key)

describe('the result of a plan', () => {
  it('stands beside its goal', () => {
    expect(resultOf('weight', outcome)).toMatchObject({ unit: '公斤', first: 61.04, last: 57.4, change: -3.64, target: 58 })
  })
  it('has no change where a scan lacks the value', () => {
    expect(resultOf('fat', outcome)).toMatchObject({ unit: 'kg', first: 18, last: undefined, change: undefined, goal: undefined })
    expect(resultOf('bmi', undefined)).toMatchObject({ last: undefined, change: undefined })
  })
  it('finds a goal by the metric that it was saved with', () => {
    const saved = { ...target, metricSnapshot: { bodyMeasureCode: ' muscle ' }, targetValue: 40 }
    expect(resultOf('muscle', outcome, [saved])?.target).toBe(40)
  })
})

it('takes the goal from beside the outcome, where older reviews keep it', () => {
  expect(goalsOf({ trainingOutcome: { metricList: [] }, metricList: [target] })).toEqual([target])
  expect(goalsOf({ trainingOutcome: outcome, metricList: [target] })).toBe(outcome.metricList)
})

it('follows a metric through the scans that know it', () => {
  const scans = [
    { createTime: '2026-03-09 18:20:00', fat: 17.2 },
    { createTime: '2026-03-16 18:20:00' },
    { createTime: '2026-03-02 18:20:00', fat: '18.5' },
  ]
  expect(trendOf(scans, 'fat')).toEqual({ values: [18.5, 17.2], last: 17.2, change: -1.3 })
  expect(trendOf(scans, 'bmi')).toEqual({ values: [], last: undefined, change: undefined })
  expect(scanResults(scans).find(({ key }) => key === 'fat')).toMatchObject({ first: 18.5, last: undefined, change: undefined })
})

it.each([
  [-1.256, 'kg', '↓1.26kg'],
  [0, 'kg', '↑0kg'],
  [undefined, 'kg', '--'],
])('writes a change of %s %s as %s', (change, unit, text) => expect(arrowText(change, unit)).toBe(text))
