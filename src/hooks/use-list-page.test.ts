import { beforeEach, expect, it, vi } from 'vitest'
import type { ApiResponse, PageResult } from '@/utils/request'
import { useListPage, type PageFilter, type ListPageOptions } from './use-list-page'

interface Member {
  id: number
}
type Reply = ApiResponse<PageResult<Member> | Member[] | null>

/** A screen and a back end that answers as the test says; what it was asked. */
function openScreen(reply: Reply, options: Partial<ListPageOptions<Member, Member, PageFilter, unknown>> = {}) {
  const asked: PageFilter[] = []
  const apiFn = async (query: PageFilter) => {
    asked.push(query)
    return reply
  }
  return { asked, ...useListPage<Member>({ apiFn, pageSize: 2, ...options }) }
}
const page = (ids: number[], total?: number) =>
  ({ code: 0, data: { records: ids.map((id) => ({ id })), total, pages: 1 } }) as Reply

beforeEach(() => void vi.spyOn(console, 'error').mockImplementation(() => {}))

it('asks with the filter and the keyword, and with what the screen makes of them', async () => {
  const list = openScreen(page([]), { defaultFilter: { status: 1 }, beforeRequest: (query) => ({ ...query, storeId: 7 }) })
  await list.handleSearch('沈')
  await list.handleFilterSubmit({ level: 3 })
  await list.handleSearch({})
  await list.resetAndReload()
  expect(list.asked).toEqual([
    { status: 1, keyword: '沈', page: 1, size: 2, storeId: 7 },
    { level: 3, keyword: '沈', page: 1, size: 2, storeId: 7 },
    { level: 3, page: 1, size: 2, storeId: 7 },
    { status: 1, page: 1, size: 2, storeId: 7 },
  ])
})

it('asks for the next page as for the first, whatever is being typed by then', async () => {
  const list = openScreen(page([1, 2], 5))
  await list.reload()
  list.searchValue.value = '沈'
  await list.paging.more()
  expect(list.asked).toEqual([{ page: 1, size: 2 }, { page: 2, size: 2 }])
})

it.each([
  ['more rows exist', page([1, 2], 5), {}, [1, 2], 'ready'],
  ['the last page', page([1, 2], 2), {}, [1, 2], 'end'],
  ['rows that nobody has counted', page([1, 2], 0), {}, [1, 2], 'ready'],
  ['no data', { code: 0, data: null } as Reply, {}, [], 'end'],
  ['rows that the screen drops', page([1, 2], 5), { processList: (items: Member[]) => items.slice(1) }, [2], 'ready'],
  ['nothing to ask for', page([1, 2], 5), { beforeRequest: () => false as const }, [], 'end'],
  ['a list that comes whole', { code: 0, data: [{ id: 1 }, { id: 2 }, { id: 3 }] }, { localPaging: true }, [1, 2], 'ready'],
])('shows %s', async (_, reply, options, ids, state) => {
  const { reload, itemList, paging, loading } = openScreen(reply, options)
  await reload()
  expect([itemList.value.map(({ id }) => id), paging.state, loading.value]).toEqual([ids, state, false])
})
