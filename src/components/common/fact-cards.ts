import type { StatusLook } from '@/utils/tones'

/** One line of a record that is only read. */
export interface DetailFact {
  label: string
  value?: string | number
  /** The amount that the record is about: the largest, and the last of its card. */
  isTotal?: boolean
  /** A chip instead of a value. */
  status?: StatusLook
  /** The value leads somewhere. */
  open?: () => void
  /** Addresses of pictures, instead of a value. */
  pictures?: string[]
  /** The page's slot that draws the value. */
  slot?: string
}

/** A card ends with the total. */
export function factCards(facts: DetailFact[]) {
  const end = facts.findIndex(({ isTotal }) => isTotal) + 1
  return [facts.slice(0, end), facts.slice(end)].filter(({ length }) => length)
}
