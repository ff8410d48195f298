import { expect, it } from 'vitest'
import { MemberCardStatus, MemberCourseStatus } from './enumerations'
import { getCardStatusCode, getCardStatusText, getCourseStatusText, getHoldingStatusCode } from './holding-status'

it.each([
  [{ status: 1 }, 1, 1],
  [{ status: 2, freezeStatus: 1, freezeSource: 3 }, 2, 2],
  [{ status: 2, freezeStatus: 2, freezeSource: 1 }, 21, 21],
  [{ status: 1, freezeStatus: 2, freezeSource: 9 }, 20, 20],
  [{ status: 3, finishSource: 2 }, 32, 32],
  [{ status: 3, finishSource: 5 }, 35, 33],
  [{ status: 3 }, 3, 3],
  [{ status: 4 }, 0, 0],
  [{}, 0, 0],
])('%j has the code %i, as a course %i', (holding, code, courseCode) => {
  expect(getCardStatusCode(holding)).toBe(code)
  expect(getCardStatusCode(holding, true)).toBe(courseCode)
})

const tenths = (available: number, comsumerVal?: number) => ({
  status: 2,
  totalCount: 10,
  availableCount: available,
  comsumerVal,
})
it.each([
  ['used to the limit', tenths(2, 80), 232],
  ['used less', tenths(3, 80), 2],
  ['used up', tenths(0, 80), 2],
  ['without a limit', tenths(1), 2],
  ['bought and given', { status: 2, buyCount: 8, donateCount: 2, availableCount: 1, comsumerVal: 90 }, 232],
  ['on leave', { ...tenths(1, 80), freezeStatus: 2, freezeSource: 1 }, 21],
])('a holding %s', (_, holding, code) => {
  expect(getHoldingStatusCode(holding)).toBe(code)
})

it('names the status as cards and courses call it', () => {
  const upgrading = { status: 2, freezeStatus: 2, freezeSource: 4 }
  expect([getCardStatusText(upgrading), getCourseStatusText(upgrading)]).toEqual(['升卡中', '升课中'])
  expect(getCardStatusText({})).toBe('')
  expect([MemberCardStatus.list.length, MemberCourseStatus.list.length]).toEqual([16, 16])
})
