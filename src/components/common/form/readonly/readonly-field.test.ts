import { expect, it } from 'vitest'
import {
  chosenOptions,
  cutText,
  dateText,
  fieldValue,
  formatFieldValue,
  imageUrls,
  numberText,
  type ReadonlyFieldConfig,
} from './readonly-field'

it.each([
  [undefined, undefined, '-'],
  ['', '无', '无'],
  [0, '无', 0],
  [false, undefined, false],
])('%o with the default %o shows %o', (value, defaultValue, expected) => {
  expect(fieldValue({ key: 'a', defaultValue }, { a: value })).toBe(expected)
})

it.each<[unknown, ReadonlyFieldConfig, string]>([
  [123456, { thousandSeparator: true }, '1,234.56'],
  [5, { unit: 'yuan' }, '5.00'],
  [1050, { prefix: '¥', suffix: '元', decimalPlaces: 1 }, '¥10.5元'],
  [undefined, {}, '0.00'],
  ['-', {}, '-'],
])('the number %o with %o reads %s', (value, config, expected) => expect(numberText(value, config)).toBe(expected))

it.each<[unknown, ReadonlyFieldConfig, string]>([
  ['2026-03-18 10:26:00', {}, '2026-03-18'],
  ['2026-03-18 10:26:00', { showTime: true }, '2026-03-18 10:26:00'],
  [undefined, { defaultValue: '2026-03-18', format: 'MM/DD' }, '03/18'],
  [0, {}, '-'],
  ['尽快', {}, '-'],
])('the date %o with %o reads %s', (value, config, expected) => expect(dateText(value, config)).toBe(expected))

it.each<[unknown, ReadonlyFieldConfig, string, boolean]>([
  ['十二周体脂管理计划', { maxLength: 5 }, '十二周体脂', true],
  ['十二周', { maxLength: 5 }, '十二周', false],
  [0, {}, '0', false],
  ['', { defaultValue: '未填写' }, '未填写', false],
])('the text %o with %o reads %s', (value, config, text, isCut) => {
  expect(cutText(value, config)).toEqual({ text, isCut })
})

it('finds the options behind one value, several, or the steps of a region', () => {
  const zhejiang = { label: '浙江省', value: 33 }
  const hangzhou = { label: '杭州市', value: 3301 }
  expect(chosenOptions(33, { options: [hangzhou, zhejiang] })).toEqual([zhejiang])
  expect(chosenOptions('33', { options: [zhejiang] })).toEqual([])
  expect(chosenOptions([33, 3301], { options: [[zhejiang], [hangzhou]] })).toEqual([zhejiang, hangzhou])
})

it('shows no picture for a missing value', () => {
  expect(imageUrls('-', {})).toEqual([])
  expect(imageUrls('a.png', {})).toEqual(['a.png'])
  expect(imageUrls('a.png', { url: ['b.png', ''] })).toEqual(['b.png'])
})

it.each<[unknown, string | string[]]>([
  [['减脂', 2], ['减脂', '2']],
  [Promise.resolve('十二周'), '十二周'],
  [[], '-'],
  [undefined, '-'],
  [0, '0'],
])('a formatter’s %o shows %o', async (result, expected) => {
  expect(await formatFieldValue('', () => result, '-', {}, {})).toEqual(expected)
})
