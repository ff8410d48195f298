import { expect, it } from 'vitest'
import { bmiLevelText, formatMeasureValue, measureStatus } from './body-measure'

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

const range = { bmiRangeBottom: 18.5, bmiRangeTop: '23.9' }
it.each([
  ['nothing measured', {}, '正常', '#00a63c'],
  ['too much', { bmi: 28.3, ...range }, '肥胖（轻度）', '#ff2f2f'],
  ['too little', { bmi: 17, ...range }, '偏瘦', '#ff9900'],
  ['at the upper end', { bmi: '23.9', ...range }, '正常', '#00a63c'],
  ['no longer valid, whatever it was', { status: 4, bmi: 21, ...range }, '已失效', '#ff2f2f'],
  ['under way', { status: 1 }, '处理中', '#ff9900'],
])('%s', (_, record, text, color) => expect(measureStatus(record)).toEqual({ text, color }))
