import { expect, it } from 'vitest'
import { lengthText } from './video-length'

it.each([[59.6, '01:00'], [4500, '75:00'], [9, '00:09'], [0, '']])('a video of %d seconds says %j', (seconds, text) => {
  expect(lengthText(seconds)).toBe(text)
})
