import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import type { ApiResponse, PageResult } from '@/utils/request'
import { useListPage, type ListFilter } from './use-list-page'

interface Member {
  id: number
}
type Reply = ApiResponse<PageResult<Member> | Member[] | null>

const page = (ids: number[], total?: number) =>
  ({ code: 0, data: { records: ids.map((id) => ({ id })), total, pages: 1 } }) as Reply

/** A screen with its list view and a back end that answers when the test says so. */
function openScreen(options: Partial<Parameters<typeof useListPage<Member, ListFilter>>[0]> = {}) {
  const sent: { query: ListFilter; answer: (reply: Reply) => void; refuse: (failure: object) => void }[] = []
  const apiFn = (query: ListFilter) =>
    new Promise<Reply>((answer, refuse) => {
      sent.push({ query, answer, refuse })
    })
  const list = useListPage({ apiFn, ...options })
  const view = {
    reload: vi.fn(async () => list.queryList(1, 2)),
    refresh: vi.fn(),
    complete: vi.fn(),
    completeByNoMore: vi.fn(),
    completeByError: vi.fn(),
    setLocalPaging: vi.fn(),
    scrollToTop: vi.fn(),
  }
  list.paging.value = view
  return { list, view, sent }
}

beforeEach(() => {
  vi.useFakeTimers()
  vi.spyOn(console, 'error').mockImplementation(() => {})
})
afterEach(() => vi.useRealTimers())
const settle = () => vi.advanceTimersByTimeAsync(0)

it('asks with the filter and the keyword, and with what the screen makes of them', async () => {
  const { list, sent } = openScreen({
    defaultFilter: { status: 1 },
    beforeRequest: (query) => ({ ...query, storeId: 7 }),
  })
  await list.handleSearch('沈')
  expect(sent[0].query).toEqual({ status: 1, keyword: '沈', page: 1, size: 2, storeId: 7 })
  await list.handleFilterSubmit({ level: 3 })
  await list.handleSearch({})
  expect(sent.at(-1)!.query).toEqual({ level: 3, page: 1, size: 2, storeId: 7 })
  await list.resetAndReload()
  expect(sent.at(-1)!.query).toEqual({ status: 1, page: 1, size: 2, storeId: 7 })
})

it('shows an empty list when the screen has nothing to ask for', async () => {
  const { list, view, sent } = openScreen({ beforeRequest: () => false })
  await list.queryList(1, 2)
  expect(sent).toEqual([])
  expect(view.completeByNoMore).toHaveBeenCalledWith([], true)
  expect(list.loading.value).toBe(false)
})

it.each([
  ['more rows exist', page([1, 2], 5), [1, 2], false],
  ['the last page', page([1, 2], 2), [1, 2], true],
  ['a full page without a total', page([1, 2]), [1, 2], false],
  ['a short page without a total', page([1]), [1], true],
  ['no records', { code: 0, data: null } as Reply, [], true],
])('tells the view about %s', async (_, reply, ids, noMore) => {
  const { list, view, sent } = openScreen()
  const query = list.queryList(1, 2)
  sent[0].answer(reply)
  await query
  expect(view.completeByNoMore).toHaveBeenCalledWith(
    ids.map((id) => ({ id })),
    noMore,
  )
})

it('goes on after a page of which the screen drops rows', async () => {
  const { list, view, sent } = openScreen({ processList: (items) => items.slice(1) })
  const query = list.queryList(1, 2)
  sent[0].answer(page([1, 2], 5))
  await query
  expect(view.completeByNoMore).toHaveBeenCalledWith([{ id: 2 }], false)
})

it('keeps a late reply to an old filter out of the newer rows', async () => {
  const { list, view, sent } = openScreen()
  await list.handleFilterSubmit({ level: 1 })
  await list.handleFilterSubmit({ level: 2 })
  sent[1].answer(page([2], 1))
  await settle()
  sent[0].answer(page([1], 1))
  await settle()
  expect(view.completeByNoMore.mock.calls).toEqual([[[{ id: 2 }], true]])
  expect(list.loading.value).toBe(false)
})

it('answers two that ask at once with one request', async () => {
  const { list, view, sent } = openScreen()
  await Promise.all([list.reload(), list.reload()])
  expect(sent).toHaveLength(1)
  sent[0].answer(page([1], 1))
  await settle()
  expect(view.completeByNoMore).toHaveBeenCalledOnce()
  expect(list.loading.value).toBe(false)
})

it('waits its turn while somebody else sends the same request', async () => {
  const { list, view, sent } = openScreen()
  list.queryList(1, 2)
  sent[0].refuse({ code: -2 })
  await vi.advanceTimersByTimeAsync(300)
  expect(view.completeByError).not.toHaveBeenCalled()
  sent[1].answer(page([1], 1))
  await settle()
  expect(view.completeByNoMore).toHaveBeenCalledWith([{ id: 1 }], true)
})

it('shows why a page failed', async () => {
  const { list, view, sent } = openScreen()
  const query = list.queryList(2, 2)
  sent[0].refuse({ code: -1, msg: '网络异常，稍候片刻！' })
  await query
  expect(view.completeByError).toHaveBeenCalledWith('网络异常，稍候片刻！')
  expect(list.loading.value).toBe(false)
})

it('hands over a list that comes whole', async () => {
  const { list, view, sent } = openScreen({ localPaging: true })
  list.queryList(1, 2)
  expect(sent[0].query).toEqual({})
  sent[0].answer({ code: 0, data: [{ id: 1 }, { id: 2 }, { id: 3 }] })
  await settle()
  expect(view.setLocalPaging).toHaveBeenCalledWith([{ id: 1 }, { id: 2 }, { id: 3 }])
})
