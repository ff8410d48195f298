import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { phone } from '@/test/uni-stub'
import { endLoading, noteMessage, startLoading } from './loading-indicator'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.runAllTimers())

const shown = () => phone().showLoading.mock.calls.length
const hidden = () => phone().hideLoading.mock.calls.length

it('stays away from requests that are answered at once', () => {
  startLoading()
  vi.advanceTimersByTime(200)
  endLoading()
  vi.runAllTimers()
  expect([shown(), hidden()]).toEqual([0, 0])
})

it('stands from the first slow request to the last', () => {
  startLoading()
  startLoading()
  vi.advanceTimersByTime(400)
  endLoading()
  vi.advanceTimersByTime(400)
  expect([shown(), hidden()]).toEqual([1, 0])
  endLoading()
  expect([shown(), hidden()]).toEqual([1, 1])
})

it('is never taken away in the moment in which it appears', () => {
  startLoading()
  vi.advanceTimersByTime(301)
  endLoading()
  expect([shown(), hidden()]).toEqual([1, 0])
  vi.runAllTimers()
  expect([shown(), hidden()]).toEqual([1, 1])
})

it('gives way to a message and comes back after it', () => {
  startLoading()
  vi.advanceTimersByTime(400)
  noteMessage({ title: '已保存', duration: 1500 })
  vi.advanceTimersByTime(1400)
  expect(shown()).toBe(1)
  vi.advanceTimersByTime(200)
  expect(shown()).toBe(2)
  endLoading()
  vi.runAllTimers()
  expect(hidden()).toBe(1)
})
