import { describe, expect, it } from 'vitest'
import { calcDecimal, countDecimals, toFixedText, toNumberOr, toPlainDecimalString, type Operator } from './decimal'

const sums: [a: number, operator: string, b: number, scale: number | undefined, result: number][] = [
  [0.1, '+', 0.2, undefined, 0.3],
  [0.3, '-', 0.1, undefined, 0.2],
  [1.005, '*', 1, 2, 1.01],
  [-1.005, '*', 1, 2, -1.01],
  [-2.5, '*', 1, 0, -3],
  [2, '/', 3, 2, 0.67],
  [-1, '/', 3, 2, -0.33],
  [-1, '/', -8, 2, 0.13],
  [0.0001, '/', 0.5, 4, 0.0002],
  [12.345678, '/', 1, 2, 12.35],
  [10, '/', 0, undefined, 0],
  [-0.001, '*', 1, 2, 0],
  [1.25, '+', 1, 1.9, 2.3],
  [1.234, '+', 1, -1, 2],
  [1e-7, '+', 1, 7, 1.0000001],
  [1.5e21, '-', 1.5e21, 2, 0],
  [123456, '*', 0.3333333333333333, undefined, 41152],
  [NaN, '+', 1, undefined, 0],
  [1, '*', Infinity, undefined, 0],
  [NaN, '%', 1, undefined, 0],
]

describe('calcDecimal', () => {
  it.each(sums)('%d %s %d at scale %s is %d', (a, operator, b, scale, result) => {
    expect(calcDecimal(a, b, operator as Operator, scale)).toBe(result)
  })

  it('refuses an operator that it does not know', () => {
    expect(() => calcDecimal(1, 2, '%' as Operator)).toThrow('未知的运算类型: %')
  })
})

it('writes exponents out and counts the decimals', () => {
  const texts = [1e-7, 1.5e21, -1.25e-8, 0.5, 100, Infinity].map(toPlainDecimalString)
  expect(texts).toEqual(['0.0000001', `15${'0'.repeat(20)}`, '-0.0000000125', '0.5', '100', '0'])
  expect([1e-7, 1.5e21, 19.99, 3].map(countDecimals)).toEqual([7, 0, 2, 0])
})

it('prints fixed decimals and reads numbers', () => {
  expect([toFixedText(1.005), toFixedText(3), toFixedText(2.5, 0)]).toEqual(['1.01', '3.00', '3'])
  expect([toNumberOr('12.5'), toNumberOr('x'), toNumberOr(undefined, 7)]).toEqual([12.5, 0, 7])
})
