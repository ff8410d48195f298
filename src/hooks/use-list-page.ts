import { computed, ref, shallowRef, type Ref } from 'vue'
import { loadedRows } from '@/utils/records-of'
import type { ApiResponse, PageResult } from '@/utils/request'
import { usePaging, type LoadedRows } from './use-paging'

/** What a filter drawer or a search box sets, by the names of the request's fields. */
export type PageFilter = Record<string, unknown>

/** What a page is asked with: the filter's values, the keyword, page and size. */
type ListQuery<Query> = Query & PageFilter & { keyword?: string }

interface FilterDrawer {
  open: () => void
  show: boolean
}

type ListReply<Item> = ApiResponse<PageResult<Item> | Item[] | null>

export interface ListPageOptions<Item, Row, Query, Column> {
  /** The request of one page; `memberApi.getLeadsPage` and the like. */
  apiFn: (query: Query) => Promise<ListReply<Item>>
  /** Turns the records of a page into the rows to show. */
  processList?: (items: Item[]) => Row[]
  afterResponse?: (rows: Row[]) => Row[]
  /** Columns of the filter drawer; a ref when they change. */
  filterColumns?: Column[] | Ref<Column[]>
  defaultFilter?: PageFilter
  /** Gives what to send instead, or false to send nothing and show an empty list. */
  beforeRequest?: (query: ListQuery<Query>) => Query | false
  /** The request answers with the whole list, which is then shown page by page. */
  localPaging?: boolean
  pageSize?: number
}

/** Pages through a request. The screen binds what it returns to its list, search box and filter drawer. */
export function useListPage<Item, Query = PageFilter, Row = Item, Column = unknown>(
  options: ListPageOptions<Item, Row, Query, Column>,
) {
  const filterDrawerRef = ref<FilterDrawer>()
  const filterColumns = shallowRef(options.filterColumns ?? []) as Ref<Column[]>
  const filterData = ref<PageFilter>({ ...options.defaultFilter })
  const searchValue = ref('')
  const paging = usePaging(loadRows, options.pageSize)

  /** As the first page was asked for: what is typed since then counts once it is searched for. */
  let asked: PageFilter = {}

  function buildQuery(page: number, size: number) {
    if (page === 1) asked = { ...filterData.value, ...(searchValue.value && { keyword: searchValue.value }) }
    const query = { ...asked, ...(!options.localPaging && { page, size }) } as ListQuery<Query>
    return options.beforeRequest ? options.beforeRequest(query) : query
  }

  async function loadRows(page: number, size: number): Promise<LoadedRows<Row>> {
    const query = buildQuery(page, size)
    if (query === false) return { rows: [] }
    const { data } = await options.apiFn(query)
    const { rows: items, total } = loadedRows(data)
    const rows = options.processList ? options.processList(items) : (items as unknown[] as Row[])
    return {
      rows: options.afterResponse ? options.afterResponse(rows) : rows,
      received: items.length,
      total,
    }
  }

  function resetAndReload() {
    filterData.value = { ...options.defaultFilter }
    searchValue.value = ''
    return paging.reload()
  }

  function handleFilterSubmit(values: PageFilter) {
    filterData.value = { ...values }
    return paging.reload()
  }

  function handleSearch(search: string | { value?: string }) {
    searchValue.value = typeof search === 'string' ? search : String(search.value ?? '')
    return paging.reload()
  }

  return {
    /** For the PagedList of the screen. */
    paging,
    itemList: computed(() => paging.rows),
    loading: computed(() => paging.state === 'loading' || paging.state === 'refreshing'),
    reload: paging.reload,
    refresh: () => paging.refresh(),
    filterData,
    filterDrawerRef,
    filterColumns,
    searchValue,
    resetAndReload,
    openFilter: () => filterDrawerRef.value?.open(),
    closeFilter: () => {
      if (filterDrawerRef.value) filterDrawerRef.value.show = false
    },
    handleFilterSubmit,
    handleSearch,
  }
}
