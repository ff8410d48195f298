import { expect, test } from 'vitest'
import type { BodyMeasureRecord } from '../../src/api/training/body-measure'
import type { PageResult } from '../../src/utils/request'
import type { RequestName } from '../requests'
import { signedIn } from '../test-client'

test('scans of members and of coaches stay apart, and each says who it was', () => {
  const { world, send } = signedIn()
  const search = (request: RequestName, filters: object) =>
    send<PageResult<BodyMeasureRecord>>(request, { page: 0, size: 1000, ...filters }).records
  const scan = world.bodyScans.find(({ userId }) => userId)!
  const person = world.members.find(({ userId }) => userId === scan.userId)!
  person.name = '沈嘉宁'

  const own = search('GET /ptMemberBodyMeasure/common/search', { coachRole: 'false', userId: scan.userId, sort: 'create_time,desc' })
  expect(own).toContainEqual(expect.objectContaining({ id: scan.id, userName: '沈嘉宁', userId: scan.userId }))
  expect(own.map(({ createTime }) => createTime)).toEqual(own.map(({ createTime }) => createTime).sort().reverse())
  const elsewhere = { coachRole: 'false', userId: scan.userId, storeId: person.storeId + 1 }
  expect(search('GET /ptMemberBodyMeasure/search', elsewhere)).toEqual([])

  const coaches = search('GET /coachBodyMeasure/search', { coachRole: 'true' })
  expect(coaches.length).toBeGreaterThan(0)
  expect(coaches.every(({ staffId, userId, staffName }) => staffId && !userId && staffName)).toBe(true)
})
