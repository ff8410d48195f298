import { expect, it } from 'vitest'
import { ContractStatus, getCardKindText, OrderBizType } from './enumerations'
import { createLookup, listToMap } from './lookup'
import { idCardPattern, phonePattern } from './patterns'

it('finds names by the exact code, those of a dictionary also by its text', () => {
  expect([1, '1', 7, null].map((id) => OrderBizType.get(id))).toEqual(['购卡/课', undefined, undefined, undefined])
  const sources = createLookup([{ id: '4', name: '自然到店' }], String)
  expect([4, '4', undefined].map((id) => sources.get(id))).toEqual(['自然到店', '自然到店', undefined])
  expect([2, 9, null].map(getCardKindText)).toEqual(['期限卡', '', ''])
  expect(ContractStatus.options.map(({ value }) => value)).toEqual([10, 20, 21, 30, 32, 31, 11])
})

it('lets the later of two entries win', () => {
  const entries = [
    { id: 1, name: '旧' },
    { id: 1, name: '新' },
    { id: 2, name: '新' },
  ]
  const lookup = createLookup(entries)
  expect([lookup.get(1), lookup.map.get(1), lookup.getId('新'), lookup.list.length]).toEqual(['新', '新', 2, 3])
  expect(listToMap(entries)).toEqual({ 1: '新', 2: '新' })
  expect(() => listToMap({} as [])).toThrow('第一个参数必须是数组')
})

it.each([
  ['13800001234', true],
  ['1380000123', false],
  ['138000012345', false],
  ['23800001234', false],
])('mobile number %s: %s', (text, isValid) => {
  expect(phonePattern.test(text)).toBe(isValid)
})

it.each([
  ['11010519900307123x', true],
  ['110105199003311234', true],
  ['110105199003001234', false],
  ['110105199013071234', false],
  ['010105199003071234', false],
  ['110105170003071234', false],
  ['1101051990030712345', false],
])('ID number %s: %s', (text, isValid) => {
  expect(idCardPattern.test(text)).toBe(isValid)
})
