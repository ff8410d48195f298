import { describe, expect, test } from 'vitest'
import type { BusinessRecord, DepositAccount, DepositUseRecord, MemberCourse } from '../../src/api/business'
import type { PageResult } from '../../src/utils/request'
import { signedIn } from '../test-client'

type Page<T> = PageResult<T>
const all = { page: 0, size: 2000 }

describe('businesses', () => {
  const { send, world } = signedIn()
  const cards = (filters: object) => send<Page<BusinessRecord>>('GET /cardBusiness/search/bizPage', { ...all, ...filters }).records
  const courses = (filters: object) => send<Page<BusinessRecord>>('GET /ptMember/search/coachCard/allBizPage', { ...all, ...filters }).records
  const detail = (bizId: number) => send<BusinessRecord>('GET /cardBusiness/search/bizDetail', { bizId })

  test('of every kind can be opened, and say the same', () => {
    const rows = [...cards({}), ...courses({})]
    expect(new Set(rows.map(({ bizType }) => bizType))).toEqual(new Set([1, 2, 3, 4, 5]))
    const oneOfEach = new Map(rows.map((row) => [`${row.bizType}-${row.bizStatus}`, row])).values()
    for (const { bizId, bizType, bizStatus, spuName, orderNo } of oneOfEach)
      expect(detail(bizId)).toMatchObject({ bizId, bizType, status: bizStatus, spuName, orderNo })
  })

  test('of one card are found from what it was and from what it became', () => {
    const upgrade = world.orders.find(({ kind, newCardId }) => kind === 'upgrade-card' && newCardId)!
    const ids = (cardId?: number) => send<Page<BusinessRecord>>('GET /cardBusiness/search/bizPage', { cardId }).records.map(({ bizId }) => bizId)
    expect(ids(upgrade.cardId)).toContain(upgrade.business!.bizId)
    expect(ids(upgrade.newCardId)).toContain(upgrade.business!.bizId)
    const record = detail(upgrade.business!.bizId)
    expect(record.newCardNo).not.toBe(record.cardNo)
  })

  test('stand in the course, too', () => {
    const renewal = world.orders.find(({ kind, newCardId }) => kind === 'renew-pt-course' && newCardId)!
    const { courseCardOperationRecords } = send<MemberCourse>('GET /ptBusiness/courseDetail', { cardId: renewal.newCardId })
    expect(courseCardOperationRecords).toContainEqual(expect.objectContaining({ operationType: 2, operationTime: renewal.createTime }))
  })
})

test('a deposit that was spent stands in the exchanges and has left the account', () => {
  const { send, world } = signedIn()
  const order = world.orders.find(({ depositAmount, balanceAfter }) => depositAmount && balanceAfter === 0)!
  const { records } = send<Page<DepositUseRecord>>('GET /deposit/search/depositUsePage', { ...all, userId: order.userId })
  expect(records[0]).toMatchObject({ orderNo: order.orderNo, depositAmount: order.depositAmount, totalBalance: 0 })
  const accounts = send<Page<DepositAccount>>('GET /deposit/search/balancePage', { ...all, userId: order.userId })
  expect(accounts.records[0]).toMatchObject({ totalBalance: 0, availableBalance: 0 })
  const elsewhere = [101, 102, 103].filter((storeId) => storeId !== accounts.records[0].storeId)
  expect(send<Page<DepositAccount>>('GET /deposit/search/balancePage', { ...all, userId: order.userId, storeIds: elsewhere }).total).toBe(0)
})
