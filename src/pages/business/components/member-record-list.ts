import type { ListDescription } from '@/components/business/use-record-list'
import { toOptions } from '@/components/common/filter-drawer/filter-column'
import { useConfigStore } from '@/store/modules/config.store'
import type { MemberItemRow } from '@/utils/member-rows'

export type MemberRecordRow<Item> = MemberItemRow & { key: number | string; record: Item }

/** Records about members: deposits, what came in and went out of them, gifts. */
export interface MemberRecordList<Item, Query> extends ListDescription<Item, Query, MemberRecordRow<Item>> {
  open: (item: Item) => void
}

export async function memberTypeOptions() {
  const config = useConfigStore()
  await config.getMemberTypes()
  return toOptions(config.memberTypes)
}
