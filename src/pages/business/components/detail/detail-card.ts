import type { CardField } from '@/components/common/card-lines'
import { formatFenPlainOrDash, isPresent } from '@/utils/display-text'
import { cyclesOf, type ValueCycles } from '@/utils/value-cycle'

/** One line of a detail. */
export type DetailLine = CardField & {
  /** Where a tap leads. */
  open?: () => void
  /** Of courses: several open in a list. */
  names?: string[]
}

export interface DetailCard {
  title?: string
  /** What comes of a business, beside what was before. */
  isNew?: boolean
  lines: DetailLine[]
}

export const linkColor = '#016fde'
export const problemColor = '#ff2e1f'

export const line = (label: string, value: unknown, color?: string): DetailLine => ({
  label,
  formatter: () => (isPresent(value) ? String(value) : ''),
  valueStyle: color ? { color } : undefined,
})

export const link = (label: string, value: unknown, open: () => void): DetailLine => ({ ...line(label, value, linkColor), open })

export const namesLine = (label: string, names: string[]): DetailLine =>
  names.length ? { label, names, slotName: 'names' } : line(label, '-')

/** A value that a tap explains, purchase by purchase. */
export const worthLine = (label: string, value: string): DetailLine => ({ ...line(label, value), slotName: 'worth' })

/** Yuan without a unit. */
export const yuan = (fen?: number) => formatFenPlainOrDash(fen ?? 0)

/** What a holding is still worth in fen, if everything about it is known. */
export function valueLeft(record: ValueCycles & { availableValue?: number }) {
  if (typeof record.availableValue === 'number') return record.availableValue
  const values = cyclesOf(record).map(({ availableValue }) => availableValue)
  if (!values.length || values.some((value) => typeof value !== 'number')) return
  return values.reduce<number>((sum, value) => sum + value!, 0)
}
