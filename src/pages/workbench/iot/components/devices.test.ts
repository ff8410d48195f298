import { expect, test } from 'vitest'
import { deviceList } from './devices'

const headOffice = { tab: 0, isBrandSystem: true }
const store = { tab: 0, isBrandSystem: false, storeId: 101 }

test.each([
  ['the head office asks for all stores', {}, headOffice, {}],
  ['or for the one that it picked', { storeId: 102 }, headOffice, { storeId: 102 }],
  ['a store asks for its own', { storeId: 102 }, store, { storeId: 101 }],
  ['a time has two ends', { dateRange: ['2026-03-01', '2026-03-02'] }, headOffice, { createStartTime: '2026-03-01 00:00:00', createEndTime: '2026-03-02 23:59:59' }],
  ['or none', { dateRange: ['2026-03-01'] }, headOffice, {}],
])('devices: %s', (_, filter, scope, expected) => {
  expect(deviceList.toQuery(filter, scope)).toEqual({ ...expected, sort: 'create_time,desc' })
})
