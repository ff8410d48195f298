import type { BodyMeasureRecord } from '@/api/training/body-measure'
import { toDate } from './date'
import { calcDecimal } from './decimal'
import { isPresent, parseOptionalNumber } from './display-text'

/** Scales send numbers as numbers or as text, or leave them out. */
type Measured = number | string | undefined

/** What a scan says of the whole body, in the order in which screens show it. */
export const bodyCompositionMetrics = [
  { key: 'weight', label: '体重', unit: 'kg' },
  { key: 'fat', label: '脂肪量', unit: 'kg' },
  { key: 'ffb', label: '去脂体重', unit: 'kg' },
  { key: 'isSalt', label: '无机盐', unit: 'kg' },
  { key: 'muscle', label: '肌肉量', unit: 'kg' },
  { key: 'pr', label: '蛋白质', unit: 'kg' },
  { key: 'tbw', label: '身体水分', unit: 'kg' },
  { key: 'bmi', label: 'BMI', unit: '' },
  { key: 'bmr', label: '基础代谢', unit: 'kcal' },
  { key: 'metabolicAge', label: '身体年龄', unit: '岁' },
] as const

export type BodyCompositionMetric = (typeof bodyCompositionMetrics)[number]

/** Cut, not rounded, without added zeros: 65.19 is 65.1. */
export function truncateDecimals(value: number, decimals: number) {
  // Through the text: 1.1 * 10 is a little more than 11, and 4.35 * 100 a little less than 435.
  const [whole, fraction = ''] = value.toFixed(8).split('.')
  return String(Number(`${whole}.${fraction.slice(0, decimals)}`) || 0)
}

export function formatMeasureValue(value: Measured, decimals = 1) {
  const number = parseOptionalNumber(value)
  return number === undefined ? '--' : truncateDecimals(number, decimals)
}

export function formatRange(bottom: Measured, top: Measured, decimals = 2) {
  const [low, high] = [bottom, top].map(parseOptionalNumber)
  if (low === undefined || high === undefined) return '-'
  return `${truncateDecimals(low, decimals)} - ${truncateDecimals(high, decimals)}`
}

export type MeasureLevel = 'low' | 'normal' | 'high' | ''

const bmiLevels: { below: number; text: string; level: MeasureLevel }[] = [
  { below: 18.5, text: '偏瘦', level: 'low' },
  { below: 24, text: '正常', level: 'normal' },
  { below: 28, text: '超重', level: 'high' },
  { below: 32.5, text: '肥胖（轻度）', level: 'high' },
  { below: 37.5, text: '肥胖（中度）', level: 'high' },
  { below: 50, text: '肥胖（重度）', level: 'high' },
  { below: Infinity, text: '肥胖（极重度）', level: 'high' },
]

/** The ranges of scales end elsewhere, some at 23.9: the level goes with the words. */
export function rateBmi(bmi: Measured): { text: string; level: MeasureLevel } {
  const value = parseOptionalNumber(bmi)
  return bmiLevels.find(({ below }) => value !== undefined && value < below) ?? { text: '', level: '' }
}

export const bmiLevelText = (bmi: Measured) => rateBmi(bmi).text

/** Both ends of the range are normal; empty when one of the three is missing. */
export function rangeLevel(value: Measured, bottom: Measured, top: Measured): MeasureLevel {
  const [number, low, high] = [value, bottom, top].map(parseOptionalNumber)
  if (number === undefined || low === undefined || high === undefined) return ''
  return number < low ? 'low' : number > high ? 'high' : 'normal'
}

const levelTexts = { low: '偏低', high: '偏高', '': '' }

export function rangeLevelText(value: Measured, bottom: Measured, top: Measured, normal = '标准') {
  const level = rangeLevel(value, bottom, top)
  return level === 'normal' ? normal : levelTexts[level]
}

/** By how much the body is older than its person, or younger. */
export function bodyAgeDiff(bodyAge: Measured, age: Measured) {
  const [body, real] = [bodyAge, age].map(parseOptionalNumber)
  const years = body === undefined || real === undefined ? 0 : calcDecimal(body, real, '-', 1)
  if (!years) return { text: '', className: '' as const }
  return { text: `${Math.abs(years)}岁`, className: years > 0 ? ('up' as const) : ('down' as const) }
}

const lower = 2

/** What a training goal wants of a metric: "降低 5kg". */
export function formatGoalChange(goal: { changeValue?: Measured; changeDirection?: number; unit?: string }) {
  if (!isPresent(goal.changeValue)) return ''
  return `${goal.changeDirection === lower ? '降低' : '提高'} ${goal.changeValue}${goal.unit ?? ''}`
}

/** Numbers that travel as the text of a list; what is no number leaves a gap in its place. */
export function parseNumberList(text: string | undefined): (number | undefined)[] {
  try {
    const list: unknown = JSON.parse(text || '[]')
    return Array.isArray(list) ? list.map(parseOptionalNumber) : []
  } catch {
    return []
  }
}

const timeOf = ({ createTime }: BodyMeasureRecord) => toDate(createTime)?.valueOf() ?? 0

/** Those without a time come first. */
export const oldestFirst = (records: readonly BodyMeasureRecord[]) => [...records].sort((a, b) => timeOf(a) - timeOf(b))

type Person = Pick<BodyMeasureRecord, 'name' | 'nickName' | 'phone'>

/** The scan's own name for the person, or else the member's. */
export const bodyMeasureUserName = (
  { userName, staffName, nickName, name, phone }: BodyMeasureRecord,
  member: Person = {},
) => [userName, staffName, nickName, name, phone, member.name, member.nickName, member.phone].find(isPresent) ?? '--'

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
export function measureStatus({ status, bmi }: BodyMeasureRecord) {
  const { text, level } = rateBmi(bmi)
  return unfinished[Number(status)] ?? { text: text || '正常', color: levelColors[level] }
}
