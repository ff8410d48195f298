import type { ValueCycle } from '@/api/business'
import { CardKind } from './enumerations/product'

/** The purchases of a held card or course: records have them under one name or the other, and may leave the other empty. */
export interface ValueCycles {
  valueCycles?: ValueCycle[]
  valueCycleList?: ValueCycle[]
}
export const cyclesOf = ({ valueCycleList, valueCycles }: ValueCycles = {}) =>
  (valueCycleList?.length ? valueCycleList : valueCycles) ?? []

/** A missing amount counts as none. */
export const sumOf = (cycles: ValueCycle[], field: 'totalValue' | 'availableValue' | 'totalCount' | 'availableCount') =>
  cycles.reduce((sum, cycle) => sum + (cycle[field] ?? 0), 0)

/** The lines of the table that shows how the remaining value of a held card or course comes about, from top to bottom. */
export const valueCycleRowKeys = [
  'bizType',
  'signName',
  'priceOriginal',
  'priceDeal',
  'signCount',
  'signValue',
  'progress',
  'deductRule',
  'usedValue',
  'availableValue',
  'finalValue',
] as const

export type ValueCycleRowKey = (typeof valueCycleRowKeys)[number]

/** Lines that say something only when it was bought more than once. */
export const multiCycleOnlyRowKeys: readonly ValueCycleRowKey[] = ['bizType', 'signCount', 'availableValue']

export const cardValueCycleRowLabels: Record<ValueCycleRowKey, string> = {
  bizType: '签约类型',
  signName: '签约会员卡名称',
  priceOriginal: '卡原价',
  priceDeal: '卡成交价',
  signCount: '签约数量',
  signValue: '签约成交价(原始价值)',
  progress: '耗卡进度',
  deductRule: '当时的扣除规则',
  usedValue: '历史消耗价值',
  availableValue: '历史剩余价值',
  finalValue: '最终剩余价值',
}

export const courseValueCycleRowLabels: Record<ValueCycleRowKey, string> = {
  ...cardValueCycleRowLabels,
  signName: '签约课程名称',
  priceOriginal: '课原价',
  priceDeal: '课成交价',
  progress: '耗课进度',
}

/** In what the counts of a membership card are given: days of a period card, visits of any other. */
export const cardKindUnit = (cardKind?: number | null) => (cardKind === CardKind.PERIOD ? '天' : '次')

export const isNil = (value: unknown): value is null | undefined => value === null || value === undefined
