import type { HoldingRow } from './holding-row'
import type { ListDescription, ListScope } from '@/components/business/use-record-list'

/** A list of held cards or courses, of their businesses, of delays or of products. */
export interface HoldingList<Item, Query> extends ListDescription<Item, Query, HoldingRow<Item>> {
  /** What its rows are delayed as; cards unless told otherwise. */
  holds?: 'course'
  open: (item: Item) => void
  /** Opens the same rows with boxes to tick. */
  openBatch?: (query: Query) => void
  canBatch?: (scope: ListScope) => boolean
}
