import { expect, test } from 'vitest'
import type { Staff } from '../src/api/staff/staff'
import type { Store } from '../src/api/store'
import { signedIn } from './test-client'

const ids = (rows: { id: number }[]) => rows.map(({ id }) => id)

test.each([
  ['10000001001', []],
  ['10000001003', [101, 102, 103, 104]],
  ['10000001012', [101, 103]],
])('%s works in the stores %j', (phone, stores) => {
  expect(ids(signedIn(phone).send<Store[]>('GET /store/listByOperator'))).toEqual(stores)
})

test('members without a store can be picked by an entry of their own', () => {
  const { send } = signedIn()
  const sort = 'create_time,id,desc'
  expect(ids(send<Store[]>('GET /store/allList', { sort }))).toEqual([104, 103, 102, 101])
  expect(ids(send<Store[]>('GET /store/allList', { sort, storeId: 0 }))).toEqual([0, 104, 103, 102, 101])
})

test('a store lists whoever works there, in every state, and who works in all stores', () => {
  const staff = signedIn().send<Staff[]>('GET /staff/listByStore', { storeId: 102 })
  expect(ids(staff)).toEqual([1003, 1005, 1009, 1010, 1016, 1017, 1021, 1024])
})
