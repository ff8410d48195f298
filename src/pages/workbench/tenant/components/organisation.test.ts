import { expect, test } from 'vitest'
import { departmentsIn, placeIn, placesAbove, trailTo, type Place } from './organisation'

const department = (id: string, level: number, name: string, parentId?: string) => ({ id, level, name, parentId, count: 1 })
const way = [department('11', 2, '运营, 华东-1', '1'), department('111', 3, '100% 区域', '11'), department('1111', 4, '夜班', '111')]
const all = [department('1', 1, '总部'), ...way, department('12', 2, '财务', '1'), department('121', 3, '出纳', '12')]
const names = (place: Place) => departmentsIn(all, place).map(({ name }) => name)

test('the way down an organisation leads back to each department on it, whatever its name', () => {
  const places = way.reduce<Place[]>((down, next) => [...down, placeIn(next, down[down.length - 1])], [{}])
  const last = places[3]
  expect(trailTo(last, '澜山')).toEqual(['澜山', '运营, 华东-1', '100% 区域', '夜班'])
  expect(placesAbove(last)).toEqual(places.slice(0, 3))
  expect(places.map(names)).toEqual([['运营, 华东-1', '财务'], ['100% 区域'], ['夜班'], []])
})
