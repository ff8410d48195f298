import { expect, test } from 'vitest'
import type { ReportGroup } from '../../src/api/home/home-report'
import { signedIn } from '../test-client'

const february = { startDate: '2026-02-01', endDate: '2026-02-28' }

/** A club in which only this has happened. */
function club() {
  const { world, send } = signedIn()
  world.entries.length = world.orders.length = 0
  const rows = (request: Parameters<typeof send>[0], data: object, column: string) =>
    send<ReportGroup>(request, data).reports[0].data.map((row) => `${row.store_name} ${row[column]}`)
  return { world, rows }
}

test('who has gone out again is no longer inside', () => {
  const { world, rows } = club()
  const pass = (personId: number, inOutType: number, updateTime: string) =>
    world.entries.push({ personId, inOutType, updateTime, storeId: 102 } as (typeof world.entries)[number])
  pass(1, 1, '2026-03-17 21:00:00')
  pass(2, 1, '2026-03-18 08:00:00')
  pass(3, 1, '2026-03-18 08:10:00')
  pass(2, 0, '2026-03-18 09:30:00')
  expect(rows('POST /report/rank/presenceRank', {}, 'user_count')).toEqual(['城西店 1', '湖滨店 0', '滨江店 0'])
})

test('a store earns by its floor area what was paid there in those days', () => {
  const { world, rows } = club()
  const pay = (payTime: string | undefined, payAmount: number) =>
    world.orders.push({ receiverStoreId: 101, payTime, payAmount } as (typeof world.orders)[number])
  world.receipts = []
  pay('2026-02-28 21:00:00', 480_000)
  pay('2026-03-01 09:00:00', 999_900)
  pay(undefined, 999_900)
  const rank = (more: object) => rows('POST /report/index/queryAreaRank', { ...february, params: {}, ...more }, 'area_ratio')
  expect(rank({ areaType: 2 })).toEqual(['湖滨店 2.00'])
  expect(rank({ areaType: 4 })).toEqual([])
})
