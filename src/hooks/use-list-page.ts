import { nextTick, ref, shallowRef, type Ref } from 'vue'
import { log } from '@/utils/log'
import { isRefusedDuplicate, type ApiResponse, type PageResult } from '@/utils/request'
import { shareRequest } from '@/utils/share-request'
import type { PagedView } from './paged-view'

/** What a filter drawer or a search box sets, by the names of the request's fields. */
export type ListFilter = Record<string, unknown>

/** What a page is asked with: the filter's values, the keyword, page and size. */
type ListQuery<Query> = Query & ListFilter & { keyword?: string }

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
  defaultFilter?: ListFilter
  /** Gives what to send instead, or false to send nothing and show an empty list. */
  beforeRequest?: (query: ListQuery<Query>) => Query | false
  /** The request answers with the whole list; the view pages through it on the phone. */
  localPaging?: boolean
}

/** Two that ask for the same this close together (ms) share the answer. Later ones may want to see a change. */
const burst = 300
const pause = (time: number) => new Promise((resolve) => setTimeout(resolve, time))

/** Pages through a request. The screen binds what it returns to its list view, search box and filter drawer. */
export function useListPage<Item, Query = ListFilter, Row = Item, Column = unknown>(
  options: ListPageOptions<Item, Row, Query, Column>,
) {
  const itemList = ref([]) as Ref<Row[]>
  const paging = ref<PagedView<Row>>()
  const filterDrawerRef = ref<FilterDrawer>()
  const filterColumns = shallowRef(options.filterColumns ?? []) as Ref<Column[]>
  const filterData = ref<ListFilter>({ ...options.defaultFilter })
  const searchValue = ref('')
  const loading = ref(false)

  /** Counts the queries: only the latest may fill the list. */
  let latest = 0
  const send = shareRequest(options.apiFn, burst)

  /** Where the same request is still under way, it waits for its turn. */
  async function sendInTurn(query: Query, isLatest: () => boolean): Promise<ListReply<Item>> {
    try {
      return await send(query)
    } catch (failure) {
      if (!isRefusedDuplicate(failure) || !isLatest()) throw failure
      await pause(burst)
      return sendInTurn(query, isLatest)
    }
  }

  function buildQuery(page: number, size: number) {
    const query = {
      ...filterData.value,
      ...(searchValue.value && { keyword: searchValue.value }),
      ...(!options.localPaging && { page, size }),
    } as ListQuery<Query>
    return options.beforeRequest ? options.beforeRequest(query) : query
  }

  async function loadRows(page: number, size: number, isLatest: () => boolean) {
    const query = buildQuery(page, size)
    if (query === false) return { rows: [], noMore: true }
    const { data } = await sendInTurn(query, isLatest)
    const items = (Array.isArray(data) ? data : data?.records) ?? []
    const total = Array.isArray(data) ? items.length : data?.total
    const rows = options.processList ? options.processList(items) : (items as unknown[] as Row[])
    return {
      rows: options.afterResponse ? options.afterResponse(rows) : rows,
      // Counted before rows are dropped, or a page with one row less would end the list.
      noMore: !items.length || (typeof total === 'number' ? page * size >= total : items.length < size),
    }
  }

  async function queryList(page: number, size: number) {
    const query = ++latest
    const isLatest = () => query === latest
    loading.value = true
    try {
      const { rows, noMore } = await loadRows(page, size, isLatest)
      if (isLatest()) showRows(rows, noMore)
    } catch (failure) {
      if (!isLatest()) return
      log('error', 'use-list-page', '获取列表失败:', failure)
      showFailure((failure as Partial<ApiResponse>)?.msg)
    } finally {
      if (isLatest()) loading.value = false
    }
  }

  // Nobody waits for the view: what it promises stays open when a reload overtakes it.
  function showRows(rows: Row[], noMore: boolean) {
    if (options.localPaging) paging.value?.setLocalPaging(rows)
    else paging.value?.completeByNoMore(rows, noMore)
  }

  function showFailure(reason?: string) {
    if (options.localPaging) paging.value?.setLocalPaging([], false)
    else paging.value?.completeByError(reason)
  }

  /** From the first page, once the screen has taken in new filter values. */
  async function reload() {
    await nextTick()
    paging.value?.reload()
  }

  function resetAndReload() {
    filterData.value = { ...options.defaultFilter }
    searchValue.value = ''
    return reload()
  }

  function handleFilterSubmit(values: ListFilter) {
    filterData.value = { ...values }
    return reload()
  }

  function handleSearch(search: string | { value?: string }) {
    searchValue.value = typeof search === 'string' ? search : String(search.value ?? '')
    return reload()
  }

  return {
    itemList,
    paging,
    filterData,
    filterDrawerRef,
    filterColumns,
    searchValue,
    loading,
    queryList,
    reload,
    /** The pages shown, again, while the old rows stay: for coming back to the list. */
    refresh: () => paging.value?.refresh(),
    resetAndReload,
    openFilter: () => filterDrawerRef.value?.open(),
    closeFilter: () => {
      if (filterDrawerRef.value) filterDrawerRef.value.show = false
    },
    handleFilterSubmit,
    handleSearch,
  }
}
