import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { signInByOneTap } from './one-tap-sign-in'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

const number = { access_token: 'a', openid: 'b' }
const unsuitable = { code: 30001 }

test.each([
  ['a network that suits at the third try', [unsuitable, { errCode: '30001' }, number], true, 3, true],
  ['a network that never suits', [unsuitable, unsuitable, unsuitable, number], true, 3, false],
  ['any other failure', [{ code: 30003 }, number], true, 1, false],
  ['a phone that can ask only once', [unsuitable, number], false, 1, false],
])('%s', async (_, outcomes, canRepeat, tries, isSignedIn) => {
  const request = vi.fn()
  for (const outcome of outcomes)
    if (outcome === number) request.mockResolvedValueOnce(outcome)
    else request.mockRejectedValueOnce(outcome)
  const result = signInByOneTap(request, canRepeat).catch(() => undefined)
  await vi.advanceTimersByTimeAsync(5000)
  expect(await result).toBe(isSignedIn ? number : undefined)
  expect(request).toHaveBeenCalledTimes(tries)
})
