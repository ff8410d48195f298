import { expect, test } from 'vitest'
import { writerRole } from './writer-role'

test.each([
  ['a card member', 1, { staffId: 9, coachId: 7 }, 1],
  ['a personal-training member', 2, { staffId: 7, coachId: 9 }, 2],
  ['a lead whom the writer follows', 0, { staffId: '7', coachId: 9 }, 1],
  ['a lead whom the writer coaches', 0, { staffId: '', coachId: '7' }, 2],
  ['a lead whom the writer follows in both ways', 0, { staffId: '7', coachId: 7 }, undefined],
  ['a lead of nobody', 0, { staffId: '', coachId: '' }, 1],
])('%s', (_, memberType, followers, role) => {
  expect(writerRole(memberType, followers, 7)).toBe(role)
})
