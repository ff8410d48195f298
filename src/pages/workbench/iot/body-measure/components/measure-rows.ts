import type { BodyMeasureRecord } from '@/api/training/body-measure'
import {
  bodyAgeDiff,
  bodyCompositionMetrics,
  formatMeasureValue,
  formatRange,
  parseNumberList,
  rangeLevel,
  rangeLevelText,
  rateBmi,
  type BodyCompositionMetric,
  type MeasureLevel,
} from '@/utils/body-measure'
import { calcDecimal } from '@/utils/decimal'
import { parseOptionalNumber } from '@/utils/display-text'

/** A value against its standard range. */
interface Rating {
  /** "50 - 70", or "-". */
  range: string
  status: string
  level: MeasureLevel
}

export interface SegmentRow extends Rating {
  key: string
  label: string
  value: string
}

export interface Trend {
  text: string
  className: 'up' | 'down' | ''
}

export interface CompositionItem extends Partial<Rating> {
  id: string
  label: string
  value: string
  unit: string
  /** How far the value lies outside. */
  trend?: Trend
  /** Where the value stands on the gauge, whose middle third is the range, in percent. */
  place?: number
}

type Value = number | string | undefined

const rangeNames = {
  weight: 'wt',
  fat: 'fat',
  ffb: 'ffb',
  isSalt: 'is',
  muscle: 'muscle',
  pr: 'pr',
  tbw: 'tbw',
  bmi: 'bmi',
} as const

function distance(value: Value, bottom: Value, top: Value, level: MeasureLevel): Trend {
  const [number, low, high] = [value, bottom, top].map(parseOptionalNumber)
  const above = level === 'high' ? calcDecimal(number, high, '-', 1) : 0
  const below = level === 'low' ? calcDecimal(low, number, '-', 1) : 0
  if (above > 0) return { text: String(above), className: 'up' }
  return below > 0 ? { text: String(below), className: 'down' } : { text: '', className: '' }
}

function placeOnGauge(value: Value, bottom: Value, top: Value) {
  const [number, low, high] = [value, bottom, top].map(parseOptionalNumber)
  if (number === undefined || low === undefined || high === undefined || high <= low) return undefined
  const thirds = 1 + (number - low) / (high - low)
  return Math.round(Math.min(Math.max(thirds / 3, 0.04), 0.96) * 100)
}

function compositionItem(record: BodyMeasureRecord, { key, label, unit }: BodyCompositionMetric): CompositionItem {
  const value = record[key]
  const item = { id: key, label, value: formatMeasureValue(value), unit }
  if (key === 'bmr') return item
  if (key === 'metabolicAge') return { ...item, trend: bodyAgeDiff(value, parseOptionalNumber(record.age) || undefined) }
  const [bottom, top] = [record[`${rangeNames[key]}RangeBottom`], record[`${rangeNames[key]}RangeTop`]]
  const rating =
    key === 'bmi' ? rateBmi(value) : { text: rangeLevelText(value, bottom, top, '正常'), level: rangeLevel(value, bottom, top) }
  return {
    ...item,
    range: formatRange(bottom, top),
    status: rating.text,
    level: rating.level,
    trend: distance(value, bottom, top, rating.level),
    place: placeOnGauge(value, bottom, top),
  }
}

export const compositionItems = (record: BodyMeasureRecord) =>
  bodyCompositionMetrics.map((metric) => compositionItem(record, metric))

const segments = [
  { key: 'leftUpper', label: '左上' },
  { key: 'rightUpper', label: '右上' },
  { key: 'trunk', label: '躯干' },
  { key: 'leftLower', label: '左下' },
  { key: 'rightLower', label: '右下' },
]

/** Arms, trunk and legs, each against its limits. */
export function buildSegmentRows(values?: string, tops?: string, bottoms?: string): SegmentRow[] {
  const [numbers, highs, lows] = [values, tops, bottoms].map(parseNumberList)
  return segments.map((segment, index) => {
    const [value, low, high] = [numbers[index], lows[index], highs[index]]
    return {
      ...segment,
      value: formatMeasureValue(value),
      range: formatRange(low, high),
      status: rangeLevelText(value, low, high, '正常') || '-',
      level: rangeLevel(value, low, high),
    }
  })
}

/** How hard to train, where the scale gives a level and its words. */
export function exerciseItems(record: BodyMeasureRecord) {
  const { cardioTrainingIntensity, cardioTrainingIntensityDesc, strengthTrainingIntensity, strengthTrainingIntensityDesc } = record
  return [
    { title: '心肺功能训练强度', level: parseOptionalNumber(cardioTrainingIntensity), description: cardioTrainingIntensityDesc?.trim() },
    { title: '力量训练强度', level: parseOptionalNumber(strengthTrainingIntensity), description: strengthTrainingIntensityDesc?.trim() },
  ].filter(({ level, description }) => level && description)
}

export type ExerciseItem = ReturnType<typeof exerciseItems>[number]
