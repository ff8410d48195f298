import { computed, ref } from 'vue'
import type { FilterColumn, FilterOption, FilterValues } from '@/components/common/filter-drawer/filter-column'
import { useListPage } from '@/hooks/use-list-page'
import { getScopeStoreId, useAuthStore } from '@/store/modules/auth.store'
import type { MemberType } from '@/utils/enumerations'
import { chosenIn } from '@/utils/list-query'
import { sendQuietly, type ApiResponse, type PageResult } from '@/utils/request'
import { shareRequest } from '@/utils/share-request'

/** From where a list is seen. */
export interface ListScope {
  /** The chosen tab; 0 without tabs. */
  tab: number
  isBrandSystem: boolean
  /** The store worked in, also as a list; none for head office, which may choose one: `{ storeId = filter.storeId }`. */
  storeId?: number | string
  storeIds?: (number | string)[]
}

export function listScope(tab = 0): ListScope {
  const storeId = getScopeStoreId()
  return { tab, isBrandSystem: useAuthStore().isBrandSystem, storeId, storeIds: storeId ? [storeId] : undefined }
}

/** What is chosen in a filter, with what the search box found. */
export type ListFilter<Query> = FilterValues & Partial<Omit<Query, 'page' | 'size' | 'sort'>> & { keyword?: string; userId?: number | string }

/** What lists differ in. RecordList draws them. */
export interface ListDescription<Item, Query, Row> {
  /** Status tiles; the first is chosen at first. */
  tabs?: { key: number; name: string }[]
  tabColumns?: number
  /** The search box finds members of these kinds; without them a text, the filter's `keyword`. */
  searchFor?: MemberType[]
  searchAllStores?: boolean
  searchPlaceholder?: string
  /** Chips of the filter that the back end knows. */
  loadOptions?: () => Promise<FilterOption[]>
  filterColumns: (scope: ListScope, options: FilterOption[]) => FilterColumn[]
  /** A field that begins with a list lets several be chosen. */
  defaultFilter?: (scope: ListScope) => FilterValues
  /** Filters that mean something else in another tab: there they begin anew. */
  filtersOfTab?: string[]
  /** What the search row sets: a new filter of the drawer leaves it. */
  searchKeys?: string[]
  request: (query: Query, tab: number) => Promise<ApiResponse<PageResult<Item>>>
  /** Without page and size. The filter has only what is chosen; what must go as an empty text all the same stands before it. */
  toQuery: (filter: ListFilter<Query>, scope: ListScope) => Query
  /** Nothing for a record that the list leaves out. */
  toRow: (item: Item, scope: ListScope) => Row
  emptyText?: string
  pageSize?: number
}

/** Settings of a filter that holds one record: the drawer's reset leaves room for several. */
export const one = { resetValue: null }

export function useRecordList<Item, Query, Row>(list: ListDescription<Item, Query, Row>, preset?: FilterValues) {
  const tab = ref(list.tabs?.[0].key ?? 0)
  const scope = computed(() => listScope(tab.value))

  const options = ref<FilterOption[]>([])
  /** Those that haven't come are asked for again when the filter is opened. */
  const loadOptions = shareRequest(async () => {
    if (list.loadOptions && !options.value.length) options.value = await sendQuietly(list.loadOptions)
  })
  loadOptions().catch(() => {}) // the request has said why
  const filterColumns = computed(() => list.filterColumns(scope.value, options.value))

  const defaultFilter: FilterValues = { ...list.defaultFilter?.(scope.value), ...preset }
  const toQuery = (filter: FilterValues) => list.toQuery(chosenIn(filter) as ListFilter<Query>, scope.value)

  const page = useListPage({
    apiFn: (query: Query) => list.request(query, tab.value),
    defaultFilter,
    beforeRequest: ({ page, size, ...filter }) => ({ ...toQuery(filter), page, size }),
    processList: (items: Item[]) => items.flatMap((item) => list.toRow(item, scope.value) ?? []),
    pageSize: list.pageSize,
  })

  /** Fields that let several be chosen do so again after a tab that hides them. */
  const emptyLists = Object.fromEntries(Object.entries(defaultFilter).flatMap(([key, value]) => (Array.isArray(value) ? [[key, []]] : [])))

  /** The drawer knows only its own columns. */
  function setFilter(values: FilterValues) {
    const searches = (list.searchKeys ?? []).map((key) => [key, page.filterData.value[key]])
    page.filterData.value = { ...emptyLists, ...values, ...Object.fromEntries(searches) }
  }

  function chooseTab(key: number | string) {
    tab.value = Number(key)
    for (const filter of list.filtersOfTab ?? []) page.filterData.value[filter] = defaultFilter[filter] ?? null
    page.reload()
  }

  return { ...page, list, tab, scope, filterColumns, loadOptions, toQuery, setFilter, chooseTab }
}

export type RecordListPage<Item, Query, Row> = ReturnType<typeof useRecordList<Item, Query, Row>>
