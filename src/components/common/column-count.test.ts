import { expect, it } from 'vitest'
import { columnCount } from './column-count'

it.each([
  [360, 2],
  [375, 3],
  [414, 3],
  [768, 4],
  [1100, 5],
])('a window of %i px has room for %i columns', (width, columns) => {
  expect(columnCount(width)).toBe(columns)
})
