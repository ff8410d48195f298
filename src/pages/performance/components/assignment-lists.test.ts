import { parse } from 'qs'
import { beforeEach, describe, expect, it, vi } from 'vitest'
import { createApp } from 'vue'
import { listScope } from '@/components/business/use-record-list'
import { createStores } from '@/store'
import { useAuthStore } from '@/store/modules/auth.store'
import { usePermissionStore } from '@/store/modules/permission.store'
import { phone } from '@/test/uni-stub'
import { assignmentButtons, assignmentList, sourceOf, type AssignmentKind } from './assignment-lists'

beforeEach(() => void createApp({}).use(createStores()))

function signIn(systemType: 1 | 2, role = '') {
  const staffInfo = { id: 7, roleList: [{ code: role, systemType }] }
  useAuthStore().$patch({ token: 'T', currentSystem: { systemId: 1, systemType }, storeId: 101, staffInfo } as never)
  usePermissionStore().setPermissions({})
}

const filters = (kind: AssignmentKind, tab: number) =>
  assignmentList(kind)
    .list.filterColumns(listScope(tab), [])
    .map(({ key }) => key)
    .join(' ')
/** What is sent for the people of a pool. */
async function query(kind: AssignmentKind, tab: number, filter = {}) {
  const { list } = assignmentList(kind)
  const page = list.request(list.toQuery(filter, listScope(tab)), tab)
  await vi.waitFor(() => expect(phone().sent).toHaveLength(2))
  phone().sent.forEach(({ answer }) => answer({ statusCode: 200, data: { code: 0 } }))
  await page
  const { url } = phone().sent.find(({ url }) => url.includes('tabCode'))!
  return parse(url.split('?')[1])
}
const labels = (kind: AssignmentKind, tab: number, item = {}) =>
  assignmentList(kind)
    .list.toRow(item as never, listScope(tab))
    .grid?.map(({ label, value }) => `${label}=${value}`)

describe('head office', () => {
  beforeEach(() => signIn(1))

  it.each([
    ['lead', 0, 'userTypeTagId storeIds staffIds coachIds recentFollowUpTime'],
    ['lead', 3, 'userTypeTagId storeIds coachIds recentFollowUpTime'],
    ['lead', 5, 'userTypeTagId'],
    ['card', 11, 'sourceId storeIds staffIds recentFollowUpTime'],
    ['course', 12, 'sourceId storeIds coachIds recentFollowUpTime'],
  ] as const)('filters %s pool %i by %s', (kind, tab, keys) => expect(filters(kind, tab)).toBe(keys))

  it('gives leads without a store one, and sees the stores it picks', async () => {
    expect(assignmentList('lead').pools.map(({ key }) => key)).toEqual([0, 1, 2, 3, 4, 5])
    expect(assignmentButtons('lead', 5).map(({ key }) => key)).toEqual(['assign-store'])
    expect(await query('card', 0, { storeIds: [102] })).toMatchObject({ storeIds: ['102'] })
  })
})

it.each([
  ['an advisor', '', 0, '7'],
  ['an advisor', '', 11, undefined],
  ['a store manager', 'StoreManager', 0, undefined],
])('%s (%s) in pool %i of the own store sees those followed by %s', async (_, role, tab, currentStaffId) => {
  signIn(2, role)
  const sent = await query('card', tab, { storeIds: [102] })
  expect([sent.storeIds, sent.currentStaffId]).toEqual([['101'], currentStaffId])
})

it('says of a person what the pool is about', () => {
  signIn(2)
  const lead = { leadCustomerTypes: [], customerTags: [{ name: '亲子' }], leadType: '到访', sourceId: 9 }
  expect(labels('lead', 0, lead)).toEqual(['潜客类型=到访', '获客来源=9', '归属门店=', '跟进人=-/-', '最近跟进时间='])
  expect(labels('card', 11, { sourceName: '抖音' })).toEqual(['获客来源=抖音', '归属门店=', '最近跟进时间='])
  expect(sourceOf({ sourceId: 7 }, [{ id: '7' as never, name: '地推活动' }])).toBe('地推活动')
})

it('takes the coach of the course bought last for a member without one', () => {
  signIn(2)
  const cards = [{ coachId: 1 }, { coachId: 2, buyTime: '2026-03-02' }, { coachId: 3, buyTime: '2026-03-01' }]
  const { list } = assignmentList('course')
  expect(list.toRow({ coachId: '0', cards } as never, listScope()).coachId).toBe(2)
})
