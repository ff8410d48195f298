import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { afterBurst, firstOfBurst } from './burst'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

/** Calls at these milliseconds, then a long silence; gives the moments at which something happened. */
function play(calls: number[], wrap: (act: () => void) => () => void) {
  const start = Date.now()
  const acted: number[] = []
  const call = wrap(() => acted.push(Date.now() - start))
  for (const time of calls) {
    vi.advanceTimersByTime(start + time - Date.now())
    call()
  }
  vi.advanceTimersByTime(5000)
  return acted
}

test('only the first call of a burst acts; each call prolongs the burst', () => {
  expect(play([0, 400, 800, 1300], (act) => firstOfBurst(act, 500))).toEqual([0, 1300])
})

test('a burst acts once after its end, and not when it is cancelled', () => {
  expect(play([0, 100, 300, 1000], (act) => afterBurst(act, 350))).toEqual([650, 1350])
  const act = vi.fn()
  const call = afterBurst(act, 350)
  call()
  call.cancel()
  vi.advanceTimersByTime(1000)
  expect(act).not.toHaveBeenCalled()
})
