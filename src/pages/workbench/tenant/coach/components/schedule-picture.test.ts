import { expect, test } from 'vitest'
import { measure } from './schedule-picture'

const coaches = (count: number, ranges = 4) =>
  Array.from({ length: count }, () => ({ hours: [Array(ranges).fill({ startTime: '08:00', endTime: '09:00' }), [], [], [], [], [], []] }))

test.each([
  ['one coach', coaches(1), 3, { height: 504, scale: 3 }],
  ['five ranges on a day', coaches(1, 5), 3, { height: 526, scale: 3 }],
  ['thirty coaches on a sharp screen', coaches(30), 3, { height: 3868, scale: 2.34 }],
  ['thirty coaches', coaches(30), 2, { height: 3868, scale: 2 }],
  ['more than fit', coaches(150), 3, { height: 17788, scale: 1 }],
  ['a browser on a desk', coaches(1), 1, { height: 504, scale: 2 }],
])('%s', (_, rows, pixelRatio, measures) => {
  expect(measure(rows, pixelRatio)).toEqual(measures)
})
