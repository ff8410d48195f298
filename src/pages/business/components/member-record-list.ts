import type { MemberItemRow } from '@/utils/member-rows'
import type { BusinessList } from '@/components/business/use-business-list'

export type MemberRecordRow<Item> = MemberItemRow & { key: number | string; record: Item }

/** Records about members: deposits, what came in and went out of them, gifts. */
export interface MemberRecordList<Item, Query> extends BusinessList<Item, Query, MemberRecordRow<Item>> {
  open: (item: Item) => void
}
