import type { BadgeColors, HoldingAction } from '@/utils/holding-status'
import type { Fact } from '@/utils/grid'

/** A held card or course, a product on sale or a business, as HoldingItem draws it. */
export interface HoldingRow<Item = unknown> {
  key: number | string
  record: Item
  person?: RowPerson
  product: {
    name: string
    image?: string
    isCounted?: boolean
    isEnded?: boolean
    tags: string[]
    cardNo?: string
  }
  badge?: BadgeColors & { text: string }
  status?: Partial<BadgeColors> & { text: string }
  facts: Fact[]
  /** What staff look for first. */
  figure?: Fact
  actions?: HoldingAction[]
}

export interface RowPerson {
  name: string
  /** Who gets what this person hands over. */
  receiver?: string
  gender?: number
  phone?: string
}

export const presentTexts = (texts: (string | null | undefined)[]) => texts.filter((text): text is string => !!text)
