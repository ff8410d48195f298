import { expect, test } from 'vitest'
import { calcAge } from './age'

test.each([
  ['1990-03-18', '2026-03-18 00:00:01', 36],
  ['1990-03-19', '2026-03-18', 35],
  ['1990-12-01', '2026-03-18', 35],
  ['2000-02-29', '2026-02-28', 25],
  ['2000-02-29', '2026-03-01', 26],
  ['', '2026-03-18', NaN],
  [undefined, '2026-03-18', NaN],
  ['1990-03-18', 'soon', NaN],
])('born %s, on %s: %d', (birthday, now, age) => {
  expect(calcAge(birthday, now)).toBe(age)
})
