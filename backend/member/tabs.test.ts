import { expect, test } from 'vitest'
import { courseTabs, isInTab } from './tabs'
import type { HeldCourse } from '../world/business/holdings'

const today = '2026-03-18'
const course = (fields: Partial<HeldCourse>) =>
  ({ categoryLevel2: '0102', buyTime: '2025-01-01 10:00:00', saleStoreIds: [], ...fields }) as HeldCourse

const waiting = course({ status: 1 })
const running = course({ status: 2, expireTime: '2026-09-01 23:59:59' })
const expiring = course({ status: 2, expireTime: '2026-04-17 23:59:59' })
const endless = course({ status: 2 })
const onLeave = course({ status: 2, freezeStatus: 2, freezeSource: 1, expireTime: '2026-09-01 23:59:59' })
const usedUp = course({ status: 3, finishSource: 2, buyTime: '2025-06-01 10:00:00' })
const refunded = course({ status: 3, finishSource: 3, buyTime: '2025-03-01 10:00:00' })

test.each([
  ['not begun', [waiting], '全部 未激活'],
  ['not begun, while another runs', [waiting, running], '全部 生效中'],
  ['on leave', [onLeave, refunded], '全部 生效中'],
  ['ends on the 30th day', [expiring], '全部 生效中 即将到期'],
  ['one ends soon, the other later', [expiring, running], '全部 生效中'],
  ['one never ends', [expiring, endless], '全部 生效中'],
  ['used up after a refund', [usedUp, refunded], '全部 已到期'],
  ['refunded last', [refunded, { ...usedUp, buyTime: '2025-02-01 10:00:00' }], '全部 退课'],
])('a member with a course %s', (_, held, tabs) => {
  const names = ['全部', '未激活', '生效中', '即将到期', '已到期', '退课', '跨店会员']
  const found = names.filter((_name, code) => isInTab(courseTabs[code]!, { storeId: 101 }, held, today, [101]))
  expect(found.join(' ')).toBe(tabs)
})

test.each([
  ['a course sold in the store', 102, course({ status: 2, saleStoreIds: [101, 102] }), true],
  ['a course good everywhere', 102, course({ status: 2 }), false],
  ['a course that has ended', 102, course({ status: 3, finishSource: 1, saleStoreIds: [101] }), false],
  ['a member of the store itself', 101, course({ status: 2, saleStoreIds: [101] }), false],
])('members from elsewhere: %s', (_, storeId, held, isListed) => {
  expect(isInTab('elsewhere', { storeId }, [held], today, [101])).toBe(isListed)
})
