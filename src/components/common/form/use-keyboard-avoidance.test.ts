import { expect, it } from 'vitest'
import { clearance } from './use-keyboard-avoidance'

const screen = { area: { bottom: 800 }, baseHeight: 800, keyboardHeight: 300 }

it.each([
  ['the keyboard lies over the page', { ...screen, windowHeight: 800, target: { bottom: 700 } }, 300, 212],
  ['the window has shrunk for it', { ...screen, windowHeight: 480, target: { bottom: 680 } }, 320, 212],
  ['the field stands above it', { ...screen, windowHeight: 800, target: { bottom: 400 } }, 300, -88],
  ['the form ends above it', { ...screen, area: { bottom: 450 }, windowHeight: 800, target: { bottom: 440 } }, 0, 2],
])('%s', (_, measures, overlap, shift) => expect(clearance(measures)).toEqual({ overlap, shift }))
