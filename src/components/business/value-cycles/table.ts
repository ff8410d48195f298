import type { ValueCycle } from '@/api/business'
import { dayjs } from '@/utils/date'
import { calcDecimal } from '@/utils/decimal'
import { cardBizTypeLabels, courseBizTypeLabels, ProductCategory, ValueWay } from '@/utils/enumerations'
import { fenToYuan } from '@/utils/money'
import {
  cardKindUnit,
  cardValueCycleRowLabels,
  courseValueCycleRowLabels,
  cyclesOf,
  isNil,
  multiCycleOnlyRowKeys,
  sumOf,
  valueCycleRowKeys,
  type ValueCycleRowKey,
  type ValueCycles,
} from '@/utils/value-cycle'

/** The part of a held card or course that its value is worked out from. */
export interface ValuedHolding extends ValueCycles {
  spuName?: string
  /** Cards only. */
  cardKind?: number
}

export interface ValueRow {
  key: ValueCycleRowKey
  label: string
  /** One a cycle. */
  cells: string[]
}

export const countUnit = (category: string, cardKind?: number) =>
  category === ProductCategory.CARD ? cardKindUnit(cardKind) : '节'

function unitPrice({ valueWay, deductAmountByOriginal, deductAmountByDeal }: ValueCycle) {
  if (valueWay === ValueWay.LIST_PRICE) return deductAmountByOriginal
  return valueWay === ValueWay.DEAL_PRICE ? deductAmountByDeal : undefined
}

/** What has been used of a cycle. It is never worth more than the cycle was, and all of it once the cycle is over. */
function usageOf(cycle: ValueCycle, now = Date.now()) {
  const { totalCount, availableCount, totalValue, availableValue, endTime } = cycle
  const usedCount = Math.max(0, (totalCount ?? 0) - (availableCount ?? 0))
  const byPrice = calcDecimal(usedCount, unitPrice(cycle) ?? 0, '*')
  const capped = byPrice > (totalValue ?? 0)
  const expired = (!!endTime && dayjs(endTime).valueOf() < now) || (!capped && availableValue === 0)
  return { usedCount, usedValue: capped || expired ? (totalValue ?? 0) : byPrice, capped, expired }
}

function progressText({ totalCount, availableCount }: ValueCycle, unit: string) {
  if (isNil(totalCount)) return '-/-'
  return isNil(availableCount) ? `-/${totalCount}` : `${Math.max(0, totalCount - availableCount)}/${totalCount}${unit}`
}

function usedValueText(cycle: ValueCycle, unit: string, now?: number) {
  const price = unitPrice(cycle)
  const { totalValue, availableValue } = cycle
  if (isNil(price) || isNil(totalValue) || isNil(availableValue)) return '-'
  if (totalValue === 0 || totalValue === availableValue) return '0元'
  const { usedCount, usedValue, capped, expired } = usageOf(cycle, now)
  const product = `${usedCount}${unit} ✕ ${fenToYuan(price)}元/${unit}`
  const total = fenToYuan(totalValue)
  if (capped) return `${product} > ${total}元 ≈ ${total}元`
  return expired ? `${fenToYuan(availableValue)}元` : `${product} = ${fenToYuan(usedValue)}元`
}

function remainingValueText(cycle: ValueCycle, now?: number) {
  const { totalValue, availableValue } = cycle
  if (isNil(totalValue) || isNil(availableValue)) return '-'
  const { usedValue, expired } = usageOf(cycle, now)
  const remaining = fenToYuan(availableValue)
  return expired ? `${remaining}元` : `${fenToYuan(totalValue)} - ${fenToYuan(usedValue)} = ${remaining}元`
}

/** The table that shows staff, purchase by purchase, how the remaining value comes about. */
export function valueTable(category: string, holding: ValuedHolding, now?: number): ValueRow[] {
  const cycles = cyclesOf(holding)
  const isCard = category === ProductCategory.CARD
  const labels = isCard ? cardValueCycleRowLabels : courseValueCycleRowLabels
  const bizTypes = isCard ? cardBizTypeLabels : courseBizTypeLabels
  const unit = countUnit(category, holding.cardKind)
  const isSingle = cycles.length === 1
  const money = (fen?: number | null) => (isNil(fen) ? '-' : `${fenToYuan(fen)}元`)
  const price = (fen?: number | null) => (isNil(fen) ? '-' : `${money(fen)}/${unit}`)
  const lastOnly = (index: number) => (index === cycles.length - 1 ? money(sumOf(cycles, 'availableValue')) : '-')

  const cell: Record<ValueCycleRowKey, (cycle: ValueCycle, index: number) => string> = {
    bizType: ({ bizType }) => bizTypes[bizType ?? 0] ?? '-',
    signName: () => holding.spuName ?? '-',
    priceOriginal: ({ deductAmountByOriginal }) => price(deductAmountByOriginal),
    priceDeal: ({ deductAmountByDeal }) => price(deductAmountByDeal),
    signCount: ({ totalCount }) => (isNil(totalCount) ? '-' : `${totalCount}${unit}`),
    signValue: ({ totalValue }) => money(totalValue),
    progress: (cycle) => progressText(cycle, unit),
    deductRule: ({ valueWay }) => ValueWay.get(valueWay) ?? '-',
    usedValue: (cycle) => usedValueText(cycle, unit, now),
    availableValue: ({ availableValue }) => money(availableValue),
    finalValue: (cycle, index) => (isSingle ? remainingValueText(cycle, now) : lastOnly(index)),
  }

  const keys = valueCycleRowKeys.filter((key) => !isSingle || !multiCycleOnlyRowKeys.includes(key))
  if (!cycles.length) return []
  return keys.map((key) => ({
    key,
    label: isSingle && key === 'finalValue' ? '剩余价值' : labels[key],
    cells: cycles.map(cell[key]),
  }))
}
