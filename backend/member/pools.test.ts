import { expect, test } from 'vitest'
import { leadPools, memberPools } from './pools'
import { TypeTag, type FollowUp, type Person } from '../world/member/members'

const today = '2026-03-18'
const note = (staffType: number, day: string) => ({ staffType, followUpTime: `${day} 10:00:00` }) as FollowUp

const lead = { typeTagIds: [TypeTag.CARD_LEAD], storeId: 101, staffId: 0, coachId: 0, createTime: '2026-02-16 09:00:00' }
const member = { ...lead, typeTagIds: [TypeTag.CARD_MEMBER] }

test.each([
  ['a lead without followers', leadPools, lead, [], '3 4'],
  ['a lead without followers or store', leadPools, { ...lead, storeId: 0 }, [], '5'],
  ['a member without followers or store', memberPools, { ...member, storeId: 0 }, [], '11 12'],
  ['never called in 30 days', leadPools, { ...lead, staffId: 1007 }, [], '0 1 4'],
  ['called 29 days ago', leadPools, { ...lead, staffId: 1007 }, [note(1, '2026-02-17')], '0 4'],
  ['called only by the coach', leadPools, { ...lead, staffId: 1007, coachId: 1014 }, [note(2, '2026-03-17')], '0 1'],
  ['a member whom nobody calls', memberPools, { ...member, staffId: 1007, coachId: 1014 }, [note(1, '2026-01-05')], '0 9 10'],
])('%s', (_, pools, person, followUps, codes) => {
  const facts = { followUps, held: [], today }
  const found = Object.keys(pools).filter((code) => pools[Number(code)]!(person as Person, facts))
  expect(found.join(' ')).toBe(codes)
})
