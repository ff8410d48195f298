import type { BodyMeasureRecord } from '@/api/training/body-measure'
import { isPresent, parseOptionalNumber } from './display-text'

/** Scales send numbers as numbers or as text, or leave them out. */
type Measured = number | string | undefined

/** Cut, not rounded, without added zeros: 65.19 is 65.1. */
export function formatMeasureValue(value: Measured, decimals = 1) {
  const number = parseOptionalNumber(value)
  if (number === undefined) return '--'
  // Through the text: 1.1 * 10 is a little more than 11, and 4.35 * 100 a little less than 435.
  const [whole, fraction = ''] = number.toFixed(8).split('.')
  return String(Number(`${whole}.${fraction.slice(0, decimals)}`) || 0)
}

const bmiLevels: [number, string][] = [
  [18.5, '偏瘦'],
  [24, '正常'],
  [28, '超重'],
  [32.5, '肥胖（轻度）'],
  [37.5, '肥胖（中度）'],
  [50, '肥胖（重度）'],
  [Infinity, '肥胖（极重度）'],
]

export function bmiLevelText(bmi: Measured) {
  const value = parseOptionalNumber(bmi)
  return value === undefined ? '' : bmiLevels.find(([end]) => value < end)![1]
}

/** Both ends of the range are normal; empty when one of the three is missing. */
export function rangeLevel(value: Measured, bottom: Measured, top: Measured) {
  const [number, low, high] = [value, bottom, top].map(parseOptionalNumber)
  if (number === undefined || low === undefined || high === undefined) return ''
  return number < low ? 'low' : number > high ? 'high' : 'normal'
}

export const bodyMeasureUserName = ({ userName, staffName, nickName, name, phone }: BodyMeasureRecord) =>
  [userName, staffName, nickName, name, phone].find(isPresent) ?? '--'

export const bodyMeasureRecordKey = ({ id, scanId, createTime }: BodyMeasureRecord) =>
  [id, scanId, createTime].find(isPresent) ?? ''

const [orange, red, green] = ['#ff9900', '#ff2f2f', '#00a63c']
const unfinished: Record<number, { text: string; color: string } | undefined> = {
  1: { text: '处理中', color: orange },
  3: { text: '失败', color: red },
  4: { text: '已失效', color: red },
}
const levelColors = { low: orange, high: red, normal: green, '': green }

/** How far a member's measurement has come; of a finished one what it says about the weight. */
export const measureStatus = ({ status = 0, bmi, bmiRangeBottom, bmiRangeTop }: BodyMeasureRecord) =>
  unfinished[status] ?? {
    text: bmiLevelText(bmi) || '正常',
    color: levelColors[rangeLevel(bmi, bmiRangeBottom, bmiRangeTop)],
  }
