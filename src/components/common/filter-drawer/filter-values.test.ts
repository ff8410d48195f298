import { describe, expect, test } from 'vitest'
import type { FilterColumn, FilterValues } from './filter-column'
import { valuesAfterReset, valuesToEdit, valuesToSubmit } from './filter-values'

const time = (text: string) => new Date(text).getTime()
const column = (type: FilterColumn['type'], attrs?: FilterColumn['attrs']) => ({ key: 'field', type, attrs }) as FilterColumn
const only = (values: FilterValues) => values.field

describe('a stored value, as it is edited and as it is handed on again', () => {
  const day = time('2026-03-18T00:00:00')
  const range = [time('2026-03-01T00:00:00'), day]
  test.each<[FilterColumn['type'], unknown, unknown, unknown]>([
    ['date', '2026-03-18', day, '2026-03-18'],
    ['date', undefined, null, null],
    ['date', 'bald', null, null],
    ['datetime', '2026-03-18 10:26:05', time('2026-03-18T10:26:05'), '2026-03-18 10:26:05'],
    ['month', '2026-03', range[0], '2026-03'],
    ['daterange', ['2026-03-01', '2026-03-18'], range, ['2026-03-01', '2026-03-18']],
    ['datetimerange', range, range, ['2026-03-01 00:00:00', '2026-03-18 00:00:00']],
    ['daterange', ['2026-03-01'], [], []],
    ['daterange', null, null, null],
    ['dates', ['2026-03-18'], [day], ['2026-03-18']],
    ['input', null, '', ''],
    ['radio', 0, 0, 0],
    ['selector-staff', undefined, null, null],
    ['selector-staff', [3, 4], [3, 4], [3, 4]],
  ])('%s %j', (type, stored, edited, submitted) => {
    const copy = valuesToEdit([column(type)], { field: stored, other: 1 })
    expect(copy).toEqual({ field: edited })
    expect(valuesToSubmit([column(type)], copy)).toEqual({ field: submitted })
  })

  test('the column says what stands where the filter has nothing', () => {
    expect(only(valuesToEdit([column('radio', { initialValue: 2 })], {}))).toBe(2)
    expect(only(valuesToEdit([column('radio', { defaultValue: 1, initialValue: 2 })], { field: 0 }))).toBe(0)
  })
})

test.each<[FilterColumn['type'], unknown, FilterColumn['attrs'], unknown]>([
  ['input', '18', undefined, ''],
  ['radio', 1, undefined, null],
  ['radio', [1], undefined, []],
  ['selector-staff', 7, undefined, []],
  ['selector-coach', 7, { resetValue: 12 }, 12],
  ['selector-store', [7], { resetValue: null }, null],
  ['monthrange', null, undefined, []],
  ['date', 5, undefined, null],
])('a reset %s of %j with %j leaves %j', (type, current, attrs, left) => {
  expect(only(valuesAfterReset([column(type, attrs)], { field: current }))).toEqual(left)
})
