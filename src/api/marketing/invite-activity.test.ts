import { expect, it } from 'vitest'
import { inviteActivityGrid } from './invite-activity'

it.each([
  [{ startTime: '2026-03-01 00:00:00', endTime: '2026-03-31 23:59:59', createUserName: '林若溪' }, '2026-03-01~2026-03-31', '林若溪'],
  [{ startTime: '2026-03-01 00:00:00', endTime: undefined, createUserName: '' }, '2026-03-01~--', '--'],
])('an activity tells when it is and who made it: %j', (row, period, creator) => {
  expect(inviteActivityGrid(row).map(({ value }) => value)).toEqual([period, creator])
})
