import type { BusinessList, ListScope } from './use-business-list'
import type { HoldingRow } from './holding-row'

/** A list of held cards or courses, of their businesses, of delays or of products. */
export interface HoldingList<Item, Query> extends BusinessList<Item, Query, HoldingRow<Item>> {
  tabs?: { key: number; name: string }[]
  tabColumns?: number
  open: (item: Item) => void
  /** Opens the same rows with boxes to tick. */
  openBatch?: (query: Query) => void
  canBatch?: (scope: ListScope) => boolean
}
