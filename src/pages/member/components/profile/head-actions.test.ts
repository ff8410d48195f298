import { expect, test } from 'vitest'
import { SystemType } from '@/utils/enumerations'
import { headActions } from './head-actions'

const [lead, cardMember, courseMember] = [0, 1, 2]
const me = 7
const here = { storeId: '101', staffId: 3, coachId: 4 }
const assign = '分配私教跟进人 分配会员跟进人'

test.each([
  ['a lead', lead, here, `录合同 ${assign}`],
  ['a lead whom one follows', lead, { ...here, staffId: '7' }, `录合同 写跟进 ${assign}`],
  ['a lead whom one coaches', lead, { ...here, coachId: me }, `录合同 写跟进 ${assign}`],
  ['a card member whom one follows', cardMember, { ...here, staffId: me }, `录合同 写跟进 ${assign}`],
  ['a card member whom one coaches', cardMember, { ...here, coachId: me }, `录合同 ${assign}`],
  ['a course member whom one coaches', courseMember, { ...here, coachId: me }, `录合同 写跟进 ${assign}`],
  ['a course member whom one follows', courseMember, { ...here, staffId: me }, `录合同 ${assign}`],
  ["another store's member", cardMember, { ...here, storeId: 102, staffId: me }, '录合同 写跟进'],
  ['somebody without a store', lead, { storeId: 0 }, '录合同'],
])('in a store, %s', (_, memberType, person, expected) => {
  const scope = { memberType, systemType: SystemType.STORE, storeId: 101, staffId: me }
  expect(headActions(person, scope).map(({ label }) => label).join(' ')).toBe(expected)
})

test('nobody without a staff id writes a follow-up, not even about a person whom nobody follows', () => {
  const scope = { memberType: lead, systemType: SystemType.STORE, storeId: 101, staffId: '' }
  expect(headActions({ storeId: 101, staffId: '' }, scope).map(({ key }) => key)).not.toContain('write-follow')
})

test.each([
  [SystemType.BRAND, lead, ['change-store']],
  [SystemType.BRAND, cardMember, []],
  [SystemType.INVESTOR, lead, []],
])('in a system of type %i, a person of kind %i', (systemType, memberType, expected) => {
  const scope = { memberType, systemType, storeId: '', staffId: me }
  expect(headActions({ staffId: me }, scope).map(({ key }) => key)).toEqual(expected)
})
