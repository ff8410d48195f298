import { expect, test } from 'vitest'
import type { Member } from '@/api/member'
import { memberBody, memberValues } from './member-values'

test('whoever follows a member stays the same person, however long their id is', () => {
  const staffId = '1955526122200367106'
  const member = { staffId, coachId: '0', customerTags: [{ id: staffId }, { id: '3' }] } as unknown as Member
  expect(memberBody(memberValues(member))).toMatchObject({ staffId, coachId: '', tagIds: [staffId, 3] })
})
