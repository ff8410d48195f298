import { expect, it } from 'vitest'
import { pickedText, toPickerValue, withUnit } from './date-picker-value'
import { keepWhole, kitProperties } from './kit-control'

it('a control gets the app’s defaults under what the caller sets, and events by the kit’s names', () => {
  const change = () => {}
  const given = { 'close-on-click-modal': false, clearable: undefined, onChange: change, title: '教练' }
  const wrapping = { defaults: { clearable: true, closeOnClickModal: true }, events: { onChange: 'onConfirm' } }
  expect(kitProperties(given, wrapping)).toEqual({ clearable: true, closeOnClickModal: false, onConfirm: change, title: '教练' })
})

it('a field has room for a text that is longer than it takes, but for no longer one', () => {
  const whole = keepWhole()
  const field = (modelValue: string, maxlength = 3) => whole({ modelValue, maxlength }) as { maxlength: number; 'onUpdate:modelValue': (text: string) => void }
  const given = field('十二周体脂管理')
  expect(given.maxlength).toBe(7)
  given['onUpdate:modelValue']('十二周体脂')
  expect(field('十二周体脂').maxlength).toBe(7)
  expect(field('体脂').maxlength).toBe(3)
  expect(field('十二周体脂', -1).maxlength).toBe(-1)
})

const noon = new Date(2026, 2, 18, 12).getTime()
it.each([
  ['2026-03-18 12:00:00', 'datetime', noon],
  [noon, 'date', noon],
  ['', 'date', ''],
  ['尽快', 'date', ''],
  ['09:30', 'time', '09:30'],
  ['晚上 18:30 左右', 'time', '18:30'],
  ['下班后', 'time', ''],
  [['2026-03-18 12:00:00', ''], 'date', [noon, '']],
])('the date picker takes %o of type %s as %o', (value, type, expected) => {
  expect(toPickerValue(value, type)).toEqual(expected)
})

it.each([
  [[2026, 3, 18], 'date', '2026-03-18'],
  [[2026, 3, 18, 9, 5], 'datetime', '2026-03-18 09:05'],
  [[9, 5], 'time', '09:05'],
])('the columns %o of type %s read %s', (columns, type, expected) => {
  expect(pickedText(columns.map((value) => ({ value })), type)).toBe(expected)
})

it('columns name their unit', () => {
  expect([withUnit('year', 2026), withUnit('minute', '05'), withUnit('second', '07')]).toEqual(['2026年', '05分', '07'])
})
