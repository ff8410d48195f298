import { afterEach, describe, expect, it, vi } from 'vitest'
import { phone } from '@/test/uni-stub'
import { segmentsOf } from './backlog'
import { figureGroups } from './member-figures'
import { findDataUpdateTime, rowsOf } from './report-reply'
import { lastMonthRange, presentStores, topStores, updateDay } from './store-rankings'

afterEach(() => void vi.useRealTimers())

describe('the ranking of stores', () => {
  it('goes by the newest row of each, and leaves out who has nothing', () => {
    const rows = [
      { store_name: '湖滨店', stat_date: '2026-02-28', user_count: '30' },
      { store_name: '湖滨店', stat_date: '2026-01-31', user_count: 900 },
      { store_id: 7, user_count: 30 },
      { store_name: '城西店', user_count: 0 },
      { user_count: 99 },
      ...['甲', '乙', '丙', '丁'].map((store_name, index) => ({ store_name, user_count: 50 - index })),
    ]
    expect(topStores(rows, 'user_count').map(({ store, value }) => `${store} ${value}`)).toEqual([
      ...['甲 50', '乙 49', '丙 48', '丁 47', '湖滨店 30'],
    ])
  })

  it('keeps empty stores in the order of the service for who is inside now', () => {
    const rows = [
      { store_name: '城西店', user_count: null, rank_no: 2 },
      { store_name: '湖滨店', user_count: 8, rank_no: 1 },
    ]
    expect(presentStores(rows)).toEqual([
      { store: '湖滨店', value: 8 },
      { store: '城西店', value: 0 },
    ])
  })

  it.each([
    ['2026-01-31', '2025-12-01', '2025-12-31'],
    ['2028-03-31', '2028-02-01', '2028-02-29'],
  ])('asked for on %s is that of the month before', (today, startDate, endDate) => {
    vi.useFakeTimers({ now: new Date(`${today}T12:00:00`) })
    expect(lastMonthRange()).toEqual({ startDate, endDate })
  })

  it.each([
    ['2025-03-08 06:00:00', '2025年03月08日'],
    ['2025/3/8', '2025年3月8日'],
    ['昨天 06:00', '昨天'],
    ['', ''],
  ])('updated at "%s" says "%s"', (time, day) => expect(updateDay(time)).toBe(day))
})

it('figures are found however they are wrapped', () => {
  const report = (time: string, rows: object[]) => ({ dataUpdateTime: time, reports: [{ reportCode: 'a', data: rows }] })
  expect(findDataUpdateTime([null, report('', []), { list: [report('2026-03-18', [])] }])).toBe('2026-03-18')
  expect(rowsOf([report('', [{ a: 1 }]), { data: [{ a: 2 }] }, null])).toEqual([{ a: 1 }, { a: 2 }])
})

it('a figure opens the list that it counts, and forgets what was left there before', () => {
  phone().setStorageSync('memberCardThisMonth', true)
  const navigation = (label: string) =>
    figureGroups.flatMap(({ fields }) => fields).find((field) => field.label === label)!.navigation!
  navigation('本月新增会员卡潜客数量').open()
  expect(Object.fromEntries(phone().storage)).toEqual({ memberActiveTab: 1, memberLeadTab: 1, memberLeadThisMonth: true })
  navigation('潜客总数量').open()
  expect(Object.fromEntries(phone().storage)).toEqual({ memberActiveTab: 1, memberLeadTab: 0 })
})

it('only who may decide them is shown the approvals', () => {
  const titles = (...granted: string[]) => segmentsOf(0, (path) => granted.includes(path)).map(({ title }) => title)
  expect(titles()).toEqual(['数据导出待审批'])
  expect(titles('/approval/refund/search')).toEqual(['退款待审批', '数据导出待审批'])
})
