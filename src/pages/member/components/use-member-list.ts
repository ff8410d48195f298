import { ref } from 'vue'
import { useListPage } from '@/hooks/use-list-page'
import { useAuthStore } from '@/store/modules/auth.store'
import { defaultFilter, type MemberList } from './member-lists'

/** The rows of a list of members, and all that narrows them. */
export function useMemberList<Item, Query>(list: MemberList<Item, Query>, { subTab = 0, thisMonth = false } = {}) {
  const auth = useAuthStore()
  const tab = ref(subTab)
  const userId = ref<number | string | null>(null)
  const page = useListPage({
    apiFn: list.request,
    defaultFilter: defaultFilter(list, thisMonth),
    beforeRequest: ({ page, size, ...filter }) => {
      const scope = { tab: tab.value, userId: userId.value, isBrandSystem: auth.isBrandSystem, storeId: auth.storeId }
      return { page, size, ...list.toQuery(filter, scope) }
    },
    processList: (items: Item[]) => list.toRows(items, tab.value),
  })
  return { ...page, tab, userId }
}
