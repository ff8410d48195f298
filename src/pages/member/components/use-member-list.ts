import { useRecordList } from '@/components/business/use-record-list'
import { useAuthStore } from '@/store/modules/auth.store'
import { defaultFilter, type MemberList } from './member-lists'

/** A list of members, from the tab and the month that another page may ask for. */
export function useMemberList<Item, Query>(list: MemberList<Item, Query>, { subTab = 0, thisMonth = false } = {}) {
  const { isBrandSystem } = useAuthStore()
  const tabs = list.tabs.filter(({ key }) => !isBrandSystem || key !== list.crossStoreTab)
  const page = useRecordList({ ...list, tabs }, defaultFilter(list, thisMonth))
  page.tab.value = subTab
  return page
}
