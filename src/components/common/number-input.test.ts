import { describe, expect, it } from 'vitest'
import { nextTick, reactive } from 'vue'
import { acceptText } from '@/ui/decimal-text'
import { formatNumber, settleNumber, type NumberLimits } from './number-input'
import { useNumberText } from './use-number-text'

describe('a number field', () => {
  const price: NumberLimits = { min: 0, max: 999999, step: 1, precision: 2 }
  const free: NumberLimits = { min: -Infinity, max: Infinity, step: 1 }

  it.each<[typed: string, limits: NumberLimits, value: number | undefined, shown: string]>([
    ['12。345', price, 12.35, '12.35'],
    ['.5', price, 0.5, '0.50'],
    ['-5', price, 0, '0.00'],
    ['1000000', price, 999999, '999999.00'],
    [' 1.005 ', price, 1.01, '1.01'],
    ['2.6', { ...free, precision: 0 }, 3, '3'],
    ['12.7', { ...free, isWhole: true }, 12, '12'],
    ['3', { ...free, precision: 0, step: 0.5 }, 3, '3.0'],
    ['1.23456', free, 1.23456, '1.23456'],
    ['12a3', free, 123, '123'],
    ['', price, undefined, ''],
    ['-', price, undefined, ''],
    ['.', price, undefined, ''],
  ])('typing "%s" with %j commits %s', (typed, limits, value, shown) => {
    const text = acceptText(typed)
    const settled = settleNumber(text ?? 'refused', limits)
    expect(settled).toBe(value)
    expect(formatNumber(settled, limits)).toBe(shown)
  })

  it.each(['元', '1.2.3', '--1'])('refuses "%s"', (typed) => {
    expect(acceptText(typed)).toBeUndefined()
  })

  it('takes a new number and its new limit together', async () => {
    const field = reactive({ ...price, modelValue: 50 as number | undefined, max: 50 })
    const { text } = useNumberText(field, (value) => (field.modelValue = value))
    Object.assign(field, { modelValue: 300, max: 200 })
    await nextTick()
    expect([field.modelValue, text.value]).toEqual([200, '200.00'])
  })
})
