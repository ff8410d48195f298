import { expect, it } from 'vitest'
import { createGridBuilder } from './grid'
import {
  createCardMemberListAdapter,
  createCourseMemberListAdapter,
  createLeadListAdapter,
  createMemberListAdapter,
} from './member-rows'

const bought = (buyTime?: string, fields: object = {}) => ({ status: 2, buyTime, ...fields })
const texts = (grid?: { label: string; value: string }[]) => grid?.map(({ label, value }) => `${label}=${value}`)

it('builds the cells that a row has', () => {
  const grid = createGridBuilder<{ cards?: { spuName: string }[]; count: number }>([
    { label: '卡', valueKey: 'cards[0].spuName' },
    { label: '无', show: ({ count }) => count > 5 },
    { label: '次数', valueKey: 'count', formatter: (count) => `${count}次`, span: 2 },
  ])
  expect(texts(grid({ count: 0 }))).toEqual(['卡=', '次数=0次'])
  expect(texts(grid({ count: 6, cards: [{ spuName: '年卡' }] }))).toEqual(['卡=年卡', '无=', '次数=6次'])
  expect(grid(undefined)).toEqual([])
})

it('names the person of a record, whatever the list calls them', () => {
  const record = { id: 9, personId: 3, personName: '陶然', phone: '13800001234', personAvatar: 'gate.png' }
  const none = createGridBuilder<object>([])
  const [row] = createMemberListAdapter(none).dataList([record])
  expect(row).toMatchObject({ recordId: 9, id: 3, name: '陶然', phone: '13800001234', photo: 'gate.png' })
  const [masked] = createMemberListAdapter(none, { maskPhone: true, avatarPhotoFallback: false }).dataList([record])
  expect(masked).toMatchObject({ phone: '138****1234', photo: undefined })
  const [bare] = createMemberListAdapter(none, { maskPhone: true }).dataList([{ userId: '', personId: 3, phone: 138 as never }])
  expect(bare).toMatchObject({ id: 3, phone: 138 })
})

it('shows what matters of a lead', () => {
  const lead = { leadCustomerTypes: [{ name: ' 会员卡潜客' }, { name: '' }, { name: '私教潜客' }], staffName: '周岚' }
  const [{ grid }] = createLeadListAdapter().dataList([{ ...lead, createTime: '2026-03-18 10:26:00' }])
  expect(texts(grid)).toEqual([
    '归属门店=',
    '潜客类型=会员卡潜客/私教潜客',
    '跟进人=周岚/-',
    '添加时间=2026-03-18 10:26',
    '跟进次数=0次',
  ])
})

it('keeps the five cards bought last, newest first', () => {
  const days = ['03', '07', '01', undefined, '05', '02', '06']
  const cards = days.map((day) => bought(day && `2026-03-${day} 09:00:00`))
  const [row] = createCardMemberListAdapter().dataList([{ userId: 1, cards }])
  expect(row.cards?.map(({ buyTime }) => buyTime?.slice(8, 10))).toEqual(['07', '06', '05', '03', '02'])
  expect(texts(row.grid)).toContain('最近签约时间=2026-03-07 09:00')
  expect(cards[0].buyTime).toContain('03-03')
})

it('leaves expired courses out of the cross-store tab', () => {
  const expired = bought('2026-03-02', { status: 3, finishSource: 1 })
  const member = { userId: 1, cards: [expired, bought('2026-03-01')] }
  const statusOn = (tabCode: number) => createCourseMemberListAdapter().dataList([member], { tabCode })[0].status
  expect([statusOn(0), statusOn(6)]).toEqual([31, 2])
})
