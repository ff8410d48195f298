import { expect, it } from 'vitest'
import {
  formatBillingMode,
  formatBizFollowers,
  formatTeachingMethods,
  getBizProgressText,
  getEvaluationTypeIcon,
  joinTagNames,
  mergeBizExtra,
} from './business-labels'

it('reads the progress of a refund in its own words', () => {
  expect(getBizProgressText(3, 5)).toBe('办理成功')
  expect(getBizProgressText(3, 2)).toBe('签署合同中')
  expect(getBizProgressText('3', 2)).toBe('')
})

it.each([
  [{ bizType: 1, staffName: ' 周岚 ', newStaffName: '陶然' }, '周岚/-'],
  [{ bizType: 4, staffName: '周岚', coachName: '何一鸣', newStaffName: '陶然', newCoachName: ' ' }, '陶然/何一鸣'],
  [{ bizType: 4, staffName: ' ' }, '-/-'],
])('followers of %j', (record, text) => {
  expect(formatBizFollowers(record)).toBe(text)
})

it('lays over a record what its business type adds', () => {
  const extras = { transferBizExtra: { userName: '陶然' }, cancelBizExtra: { userName: '周岚' } }
  const nameAfter = (bizType: number) => mergeBizExtra({ bizType, userName: '沈嘉宁', ...extras }).userName
  expect([1, 4, 5].map(nameAfter)).toEqual(['沈嘉宁', '陶然', '周岚'])
})

it('shows one way of teaching, and none of several', () => {
  expect([[1], '2', [1, 2], [], undefined].map(formatTeachingMethods)).toEqual(['一对一', '一对二', '-', '-', '-'])
})

it('names the billing mode from the record, else from its code', () => {
  expect(formatBillingMode({ cardTagName: '按次', cardTag: 1 })).toBe('按次')
  expect([1, '3', 9, undefined].map((cardTag) => formatBillingMode({ cardTag }))).toEqual(['按节', '包季', '-', '-'])
})

it('joins tags into one, each name once', () => {
  expect(joinTagNames([{ name: 'A' }, { name: 'B' }, { name: 'A' }, {}])).toEqual([{ name: 'A、B' }])
  expect(joinTagNames([{ name: '' }])).toEqual([])
  expect(joinTagNames('' as never)).toEqual([])
})

it('has a face for each review', () => {
  const faces = [1, 2, 3, undefined].map((type) => getEvaluationTypeIcon(type).match(/\d/)?.[0])
  expect(faces).toEqual(['1', '3', '2', undefined])
})
