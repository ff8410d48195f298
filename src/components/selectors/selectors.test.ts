import { expect, test } from 'vitest'
import { ref } from 'vue'
import type { Role, Staff } from '@/api/staff/staff'
import { nameOrPhone } from './member-options'
import { emptyFilter, matchesFields, productFilterColumns, wantedFields } from './product-filter'
import { searchPeople } from './search-people'
import { staffRows } from './staff-rows'
import { useChoice, type Choice } from './use-choice'

const row = (id: number) => ({ id })
const choice = (bound: Choice) => {
  const chosen = useChoice<{ id: number }>(ref(bound), ({ id }) => id)
  chosen.restart()
  return chosen
}

test('one choice replaces the last, and a second tap takes it back', () => {
  const chosen = choice(1)
  chosen.handleSelect(row(2))
  expect(chosen.value()).toBe(2)
  chosen.handleSelect(row(2))
  expect(chosen.value()).toBeNull()
})

test('all of the list can be chosen and left without touching what was chosen elsewhere', () => {
  const chosen = choice([9])
  const list = [row(1), row(2)]
  chosen.selectAll(list, true)
  expect(chosen.value()).toEqual([9, 1, 2])
  expect(chosen.isAllSelected(list)).toBe(true)
  chosen.selectAll(list, false)
  expect(chosen.value()).toEqual([9])
})

test('what an owner holds as text is chosen in the list', () => {
  const chosen = choice(['9', '1'])
  expect(chosen.isSelected(row(1))).toBe(true)
  expect(chosen.value()).toEqual(['9', '1'])
})

test('a whole mobile number searches the numbers, anything else the names', () => {
  const people = [{ name: 'Ann 138', phone: '13812345678' }, { name: '安然', phone: '13900000000' }, { phone: '1' }]
  expect(searchPeople(people, '13812345678')).toEqual([people[0]])
  expect(searchPeople(people, '138')).toEqual([people[0]])
  expect(searchPeople(people, '139')).toEqual([])
  expect(searchPeople(people, 'ANN')).toEqual([people[0]])
  expect(nameOrPhone('1381234567', 'name')).toEqual({ name: '1381234567' })
})

test('staff are offered by status and role', () => {
  const staff = [
    { id: 1, operatorId: 11, status: 1 },
    { id: 2, operatorId: 12, status: 3 },
    { id: 3, operatorId: 13 },
  ] as Staff[]
  const roles = { 11: [{ code: 'Coach' }] as Role[] }
  const ids = (filterStatus: number[], roleCodes: string[] = []) =>
    staffRows(staff, roles, { filterStatus, roleCodes }).map(({ id }) => id)
  expect(ids([1, 2])).toEqual([1])
  expect(ids([0, 1, 3])).toEqual([1, 2, 3])
  expect(ids([0, 1, 3], ['Coach'])).toEqual([1])
})

test('a product filter asks only for what is set, and reads texts as numbers', () => {
  const wanted = wantedFields({ ...emptyFilter(), cardAttr: 1, cardKind: '', courseType: 3 }, true)
  expect(wanted).toEqual({ cardType: 1 })
  expect(matchesFields({ cardType: '1' }, wanted)).toBe(true)
  expect(matchesFields({ cardType: 2 }, wanted)).toBe(false)
})

test.each([
  [true, 'full', 'full', ['applicable', 'cardKind', 'cardAttr', 'cardTag']],
  [true, 'experience', 'coach', ['applicable', 'cardKind']],
  [false, 'experience', 'coach', ['saleStoreType']],
  [false, 'full', 'coach', ['categoryId', 'teachingMethod']],
  [false, 'full', 'full', ['courseType', 'courseDuration', 'teachingMethod']],
] as const)('product filters: card %s, presets %s and %s', (isCard, cardFilterPreset, courseFilterPreset, keys) => {
  const setting = { isCard, cardFilterPreset, courseFilterPreset, cardTags: [], courseCategoryOptions: [] }
  expect(productFilterColumns(setting).map(({ key }) => key)).toEqual(keys)
})
