import { expect, test } from 'vitest'
import type { BirthdayMemberRow, RepurchaseMemberRow } from '@/api/member'
import { birthdayPerson, birthdayText, repurchasePerson, type OccasionPerson } from './occasion-people'

const row = { userId: 7, name: '林思远', memberTypes: [{ name: '持卡会员' }, { name: '私教会员' }], storeName: '湖滨店', staffName: '江临川' }
const lines = ({ facts }: OccasionPerson) =>
  facts.map(({ label, values }) => `${label} ${values.map(({ text, hint }) => (hint ? `${text}|${hint}` : text)).join('、')}`)

test('who holds cards and courses shows both, and the followers of both', () => {
  const cards = [
    { spuName: '年卡', cardKind: 2, availableCount: 30, expireTime: '2026-04-17 23:59:59' },
    { spuName: '次卡', cardKind: 1, availableCount: 3 },
    { spuName: '泳卡', cardKind: 1, availableCount: 9 },
  ]
  const person = birthdayPerson({ ...row, birthday: '1990-05-12', cards, courseCards: [{ spuName: '减脂课', availableCount: 6 }] } as BirthdayMemberRow)
  expect(lines(person)).toEqual([
    '会员生日 05月12日',
    '会员卡 年卡|到期 2026-04-17、次卡|剩余3次、...',
    '私教课 减脂课|剩余6节',
    '归属门店 湖滨店',
    '会员跟进人 江临川',
    '私教跟进人 --',
  ])
})

test.each([
  [['持卡会员', '私教潜客'], { isLead: true, isCardMember: true, isCourseMember: false }],
  [['card', 'course'], { isLead: false, isCardMember: true, isCourseMember: true }],
])('who bought again as %s', (names, kinds) => {
  const memberTypes = names.map((name) => ({ name }))
  expect(repurchasePerson({ ...row, memberTypes } as RepurchaseMemberRow)).toMatchObject(kinds)
})

test.each([
  ['1990-05-12', '05月12日'],
  ['19900512', '19900512'],
  [undefined, '--'],
])('a birthday of %s', (birthday, text) => expect(birthdayText(birthday)).toBe(text))

test.each([
  [[12345, 11111], '235'],
  [[undefined], '0'],
  [[], '0'],
])('purchases of %s fen', (amounts, yuan) => {
  const orders = amounts.map((orderAmount) => ({ spuName: '年卡', cardCategory: '0101', orderAmount }))
  expect(repurchasePerson({ ...row, orders } as RepurchaseMemberRow).amount).toBe(yuan)
})
