import { expect, it } from 'vitest'
import { fenToYuan, formatFenOrDash, formatThousands, percentTrend } from './money'

it.each([
  [12345, undefined, '123.45'],
  [5, 2, '0.05'],
  [-5, 2, '-0.05'],
  [150, 0, '2'],
  [null, 2, '0.00'],
  // A binary fraction would show 90071992547409.84 here.
  [9007199254740985, 2, '90071992547409.85'],
  [Number.MAX_SAFE_INTEGER, 2, '90071992547409.91'],
])('%s fen with %s decimals are %s yuan', (fen, decimals, yuan) => {
  expect(fenToYuan(fen, decimals)).toBe(yuan)
})

it('shows a dash for an amount that is not there', () => {
  expect(['1999', 0, 'abc', null, '', undefined].map(formatFenOrDash)).toEqual(['19.99', '0.00', '-', '-', '-', '-'])
})

it('separates thousands', () => {
  expect(formatThousands(1234567.891)).toBe('1,234,567.89')
  expect(formatThousands(1.999, 2)).toBe('2.00')
  expect(formatThousands(-1234.5, 2, '¥')).toBe('¥-1,234.50')
  expect(formatThousands('123456', 0)).toBe('123,456')
  expect(formatThousands('-', 1, '', ' ', ',')).toBe('0,0')
})

it('tells a rising percentage from a falling one', () => {
  expect(['12.5%', ' -3.2% ', '0%', '--', null].map(percentTrend)).toEqual([true, false, undefined, undefined, undefined])
})
