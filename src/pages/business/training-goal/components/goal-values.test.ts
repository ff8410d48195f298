import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { TrainingGoal } from '@/api/training/fitness-goal'
import type { Member } from '@/api/member'
import { goalContent, goalValues, metricOptions, newTarget } from './goal-values'
import { targetGroups } from './target-groups'

beforeEach(() => void vi.setSystemTime('2026-03-18T10:26:00'))
afterEach(() => void vi.useRealTimers())

const names: Record<string, string> = { 2: '减脂', 9: '塑形', 10: '康复' }
const directionName = (code: string): string | undefined => names[code]
const member = { name: '沈嘉宁', birthday: '1991-05-02' } as Member
const targets = [
  { metricId: 4, metricName: '体重', changeDirection: 2, changeValue: 3, targetValue: '58.5', sortOrder: 0 },
  { metricId: 7, metricName: '腰围', changeDirection: 1, changeValue: 0, targetValue: 70, sortOrder: 1 },
]

test('an untouched goal is saved as it was, but for its name', () => {
  const goal = { id: 1, userId: 5, birthday: '1990-01-01', goalTags: ['2', '77'], expectedMonths: 3 }
  const metricList = targets.map((target) => ({ ...target, id: 8, unit: 'kg' }))
  const values = goalValues({ ...goal, metricList, name: '沈嘉宁-减脂-2026022817', createTime: '' } as TrainingGoal)
  expect(goalContent(values, { member, birthday: goal.birthday, directionName })).toEqual({
    name: '沈嘉宁-减脂-2026031810',
    ...{ userId: 5, birthday: '1990-01-01', goalTags: ['2', '77'], expectedMonths: 3 },
    metricList: targets.map((target) => ({ ...target, metricId: String(target.metricId) })),
  })
})

test('directions are named as they were chosen and sent by number; targets count from the first again', () => {
  const values = { ...goalValues(undefined, '5'), goalTags: ['10', '9'], expectedMonths: 2 }
  values.metricList = [newTarget(), newTarget(), newTarget()]
  values.metricList.splice(1, 1)
  const content = goalContent(values, { member, directionName })
  expect(content).toMatchObject({ name: '沈嘉宁-康复，塑形-2026031810', goalTags: ['9', '10'], birthday: '1991-05-02' })
  expect(content.metricList.map(({ sortOrder }) => sortOrder)).toEqual([0, 1])
  expect(goalContent({ ...values, goalTags: ['77'] }, { directionName })).toMatchObject({ name: '2026031810', birthday: '' })
})

test('a metric that has left the library keeps its name, and can be chosen only where there is no other', () => {
  const own = [{ ...newTarget(), metricId: '7', metricName: '腰围' }, { ...newTarget(), metricId: '4' }, newTarget()]
  expect(metricOptions([{ id: 4, name: '体重' }], own)).toEqual([
    { label: '体重', value: '4', disabled: false },
    { label: '腰围', value: '7', disabled: true },
  ])
  expect(metricOptions([], own)).toEqual([
    { label: '腰围', value: '7', disabled: false },
    { label: '--', value: '4', disabled: false },
  ])
})

test('before the library has come, a target takes the metric of another one together with its name', () => {
  const own = [{ ...newTarget(), metricId: '7', metricName: '腰围', unit: 'cm' }, { ...newTarget(), metricId: '4', metricName: '体重', unit: 'kg' }]
  const [first] = targetGroups(own, { rows: [], state: 'loading', retry() {} })
  own[0].metricId = '4'
  first.fields![0].onChange!({} as never)
  expect(own[0]).toMatchObject({ metricName: '体重', unit: 'kg' })
})
