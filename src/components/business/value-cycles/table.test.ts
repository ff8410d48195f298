import { describe, expect, it } from 'vitest'
import type { ValueCycle } from '@/api/business'
import { valueTable } from './table'

const now = new Date('2026-03-18T10:26:00').getTime()
const cycle: ValueCycle = {
  bizType: 1,
  totalCount: 10,
  availableCount: 4,
  valueWay: 2,
  deductAmountByOriginal: 12000,
  deductAmountByDeal: 10000,
  totalValue: 100000,
  availableValue: 40000,
}

const tableOf = (...valueCycles: ValueCycle[]) => {
  const rows = valueTable('0101', { valueCycles, spuName: '午间通行次卡', cardKind: 1 }, now)
  return Object.fromEntries(rows.map(({ key, label, cells }) => [key, [label, ...cells]]))
}

describe('valueTable', () => {
  it('explains the one purchase of a card', () => {
    expect(tableOf(cycle)).toEqual({
      signName: ['签约会员卡名称', '午间通行次卡'],
      priceOriginal: ['卡原价', '120.00元/次'],
      priceDeal: ['卡成交价', '100.00元/次'],
      signValue: ['签约成交价(原始价值)', '1000.00元'],
      progress: ['耗卡进度', '6/10次'],
      deductRule: ['当时的扣除规则', '按成交价'],
      usedValue: ['历史消耗价值', '6次 ✕ 100.00元/次 = 600.00元'],
      finalValue: ['剩余价值', '1000.00 - 600.00 = 400.00元'],
    })
  })

  it.each<[name: string, change: ValueCycle, used: string, remaining: string]>([
    ['nothing used', { availableCount: 10, availableValue: 100000 }, '0元', '1000.00 - 0.00 = 1000.00元'],
    [
      'used for more than it was worth',
      { availableCount: 0, totalValue: 80000, availableValue: 0 },
      '10次 ✕ 100.00元/次 > 800.00元 ≈ 800.00元',
      '800.00 - 800.00 = 0.00元',
    ],
    ['over since this morning', { endTime: '2026-03-18' }, '400.00元', '400.00元'],
    ['runs until tonight', { endTime: '2026-03-18 23:59:59' }, '6次 ✕ 100.00元/次 = 600.00元', '1000.00 - 600.00 = 400.00元'],
    ['nothing left', { availableValue: 0 }, '0.00元', '0.00元'],
    ['unknown rule', { valueWay: 3 }, '-', '1000.00 - 0.00 = 400.00元'],
    ['value missing', { totalValue: undefined }, '-', '-'],
  ])('%s', (_, change, used, remaining) => {
    const table = tableOf({ ...cycle, ...change })
    expect([table.usedValue[1], table.finalValue[1]]).toEqual([used, remaining])
  })

  it('adds up several purchases in the last column', () => {
    const table = tableOf(cycle, { ...cycle, bizType: 2 }, { bizType: 9 })
    expect(table.bizType).toEqual(['签约类型', '购卡', '续卡', '-'])
    expect(table.progress).toEqual(['耗卡进度', '6/10次', '6/10次', '-/-'])
    expect(table.finalValue).toEqual(['最终剩余价值', '-', '-', '800.00元'])
  })

  it('counts a period card in days, a course in lessons', () => {
    const progress = (category: string) =>
      valueTable(category, { valueCycles: [cycle], cardKind: 2 }, now).find(({ key }) => key === 'progress')?.cells
    expect([progress('0101'), progress('0102')]).toEqual([['6/10天'], ['6/10节']])
  })
})
