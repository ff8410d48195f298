import { expect, it } from 'vitest'
import {
  bmiLevelText,
  bodyAgeDiff,
  formatGoalChange,
  formatMeasureValue,
  formatRange,
  measureStatus,
  parseNumberList,
  rangeLevelText,
} from './body-measure'

it.each([
  [65.19, 1, '65.1'],
  ['65.30', 1, '65.3'],
  [70, 1, '70'],
  [4.35, 2, '4.35'],
  [31.9, 0, '31'],
  [-0.04, 1, '0'],
  ['', 1, '--'],
  ['n/a', 1, '--'],
])('writes %j with at most %i decimals as %s', (value, decimals, text) => {
  expect(formatMeasureValue(value, decimals)).toBe(text)
})

it.each([
  [18.4, '偏瘦'],
  [18.5, '正常'],
  ['24', '超重'],
  [50, '肥胖（极重度）'],
  [undefined, ''],
])('a BMI of %s is %s', (bmi, text) => expect(bmiLevelText(bmi)).toBe(text))

it.each([
  ['nothing measured', {}, '正常', '#00a63c'],
  ['too much', { bmi: 28.3 }, '肥胖（轻度）', '#ff2f2f'],
  ['too little', { bmi: 17 }, '偏瘦', '#ff9900'],
  ['just over the range of the scale', { bmi: '23.95', bmiRangeTop: 23.9 }, '正常', '#00a63c'],
  ['no longer valid, whatever it was', { status: 4, bmi: 21 }, '已失效', '#ff2f2f'],
  ['under way', { status: 1 }, '处理中', '#ff9900'],
])('%s', (_, record, text, color) => expect(measureStatus(record)).toEqual({ text, color }))

it.each([
  [49.7, 49.7, 64.2, '标准'],
  [64.3, 49.7, 64.2, '偏高'],
  ['9', '10', '20', '偏低'],
  [9, 10, undefined, ''],
])('%s between %s and %s is "%s"', (value, bottom, top, text) => expect(rangeLevelText(value, bottom, top)).toBe(text))

it('a range has both ends or none', () => {
  expect(formatRange(50, '70.567')).toBe('50 - 70.56')
  expect(formatRange(undefined, 70)).toBe('-')
})

it.each([
  [30, 25, { text: '5岁', className: 'up' }],
  [22.5, 25, { text: '2.5岁', className: 'down' }],
  [25, 25.04, { text: '', className: '' }],
  [25, undefined, { text: '', className: '' }],
])('a body of %s at the age of %s', (body, age, diff) => expect(bodyAgeDiff(body, age)).toEqual(diff))

it.each([
  [{ changeValue: 5, changeDirection: 2, unit: 'kg' }, '降低 5kg'],
  [{ changeValue: 0, changeDirection: 1 }, '提高 0'],
  [{ changeValue: '', unit: 'kg' }, ''],
])('the goal %j reads "%s"', (goal, text) => expect(formatGoalChange(goal)).toBe(text))

it.each([
  ['[1, "2", null, "x"]', [1, 2, undefined, undefined]],
  ['{"a": 1}', []],
  ['[1, 2', []],
  ['', []],
])('%s is a list of %j', (text, numbers) => expect(parseNumberList(text)).toEqual(numbers))
