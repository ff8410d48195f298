import { expect, it, test } from 'vitest'
import { buildSegmentRows, compositionItems, exerciseItems } from './measure-rows'

const nothing = { text: '', className: '' }

it.each([
  ['above its range', { weight: 73.46, wtRangeBottom: 50, wtRangeTop: 70 }, 'weight', { range: '50 - 70', status: '偏高', level: 'high', trend: { text: '3.5', className: 'up' }, place: 72 }],
  ['below by a whole number', { pr: '6.9', prRangeBottom: '7.9', prRangeTop: '9.6' }, 'pr', { status: '偏低', level: 'low', trend: { text: '1', className: 'down' } }],
  ['above by less than is shown', { fat: 16.94, fatRangeBottom: 11.2, fatRangeTop: 16.9 }, 'fat', { status: '偏高', trend: nothing }],
  ['without a range', { isSalt: 2.7 }, 'isSalt', { value: '2.7', range: '-', status: '', level: '', trend: nothing, place: undefined }],
  ['a BMI that the scale finds too high and its words normal', { bmi: 23.95, bmiRangeBottom: 18.5, bmiRangeTop: 23.9 }, 'bmi', { status: '正常', level: 'normal', trend: nothing }],
  ['a body older than its person', { metabolicAge: 31, age: 28 }, 'metabolicAge', { value: '31', trend: { text: '3岁', className: 'up' } }],
  ['a person of unknown age', { metabolicAge: 31, age: 0 }, 'metabolicAge', { trend: nothing }],
  ['far outside', { weight: 200, wtRangeBottom: 50, wtRangeTop: 70 }, 'weight', { place: 96 }],
])('%s', (_, record, id, expected) => {
  expect(compositionItems(record).find((item) => item.id === id)).toMatchObject(expected)
})

test('segments without a value keep their range', () => {
  const rows = buildSegmentRows('[2.5, 2.2, 18.9]', '[2.5, 2.5, 22.2, 9.2, 9.2]', '[1.9, 1.9, 19.1, 7.4, 7.4]')
  expect(rows.map(({ label, value, range, status, level }) => [label, value, range, status, level])).toEqual([
    ['左上', '2.5', '1.9 - 2.5', '正常', 'normal'],
    ['右上', '2.2', '1.9 - 2.5', '正常', 'normal'],
    ['躯干', '18.9', '19.1 - 22.2', '偏低', 'low'],
    ['左下', '--', '7.4 - 9.2', '-', ''],
    ['右下', '--', '7.4 - 9.2', '-', ''],
  ])
})

test('an exercise needs its level and its words', () => {
  const record = { cardioTrainingIntensity: 2, cardioTrainingIntensityDesc: ' ', strengthTrainingIntensity: '3', strengthTrainingIntensityDesc: ' 每周两次 ' }
  expect(exerciseItems(record)).toEqual([{ title: '力量训练强度', level: 3, description: '每周两次' }])
})
