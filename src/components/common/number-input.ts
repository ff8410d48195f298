import { calcDecimal, countDecimals, toFixedText, toPlainDecimalString } from '@/utils/decimal'

export interface NumberLimits {
  min: number
  max: number
  step: number
  /** None: the number stays as typed. */
  precision?: number
  /** Decimals are dropped, not rounded. */
  isWhole?: boolean
}

const decimalsOf = ({ precision, step }: NumberLimits) =>
  precision === undefined ? undefined : Math.max(precision, countDecimals(step))

export function readNumber(text: string) {
  const number = text === '' ? NaN : Number(text)
  return Number.isFinite(number) ? number : undefined
}

export function formatNumber(value: number | null | undefined, limits: NumberLimits) {
  if (!Number.isFinite(value)) return ''
  const decimals = decimalsOf(limits)
  return decimals ? toFixedText(value, decimals) : toPlainDecimalString(value as number)
}

/** The number that a left field holds: between the limits and rounded. */
export function settleNumber(text: string, limits: NumberLimits) {
  const number = readNumber(text)
  if (number === undefined) return undefined
  const clamped = Math.min(Math.max(limits.isWhole ? Math.trunc(number) : number, limits.min), limits.max)
  const decimals = decimalsOf(limits)
  return decimals === undefined ? clamped : calcDecimal(clamped, 1, '*', decimals)
}
