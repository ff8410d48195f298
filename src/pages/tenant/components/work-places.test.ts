import { expect, test } from 'vitest'
import type { Staff } from '@/api/staff/staff'
import { departmentText, workPlaces } from './work-places'

test.each<[string, Partial<Staff>, number[]]>([
  ['named twice and out of order', { inType: [2, 2, 1] }, [1, 2]],
  ['named, whatever else is known', { inType: [2], entryBrandInfo: {} }, [2]],
  ['not named', { entryBrandInfo: {}, entryStoreInfo: {} }, [1, 2]],
  ['named by codes of another kind', { inType: [7], entryStoreInfo: {} }, [2]],
  ['unknown', {}, []],
])('where somebody works: %s', (_, staff, places) => {
  expect(workPlaces(staff as Staff)).toEqual(places)
})

const departments = [
  { id: '1', name: '总部' },
  { id: '11', name: '运营部' },
]
test.each([
  [{ fullPath: '1, 11', name: '运营部' }, '总部 / 运营部'],
  [{ fullPath: '1,11,119', name: '夜班组' }, '夜班组'],
  [{ fullPath: '总部/运营部', name: '运营部' }, '总部/运营部'],
  [{ fullPath: '', name: '运营部' }, '运营部'],
  [undefined, undefined],
])('the department %j reads %s', (department, text) => {
  expect(departmentText(department, departments)).toBe(text)
})
