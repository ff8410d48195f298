import { toFixedText } from '@/utils/decimal'

/** A share as a percentage: 0.5 is 50.00%. A text stands as it is. */
export function formatCompleteRate(rate: number | string | undefined) {
  if (typeof rate === 'string') return rate.trim() || '--'
  return Number.isFinite(rate) ? `${toFixedText(rate! * 100)}%` : '--'
}
