import { beforeEach, expect, it, vi } from 'vitest'
import { usePaging, type LoadedRows } from './use-paging'

const range = (from: number, to: number) => Array.from({ length: Math.max(0, to - from + 1) }, (_, i) => from + i)

/** A list of which the test answers each question itself, in whatever order. */
function openList(size = 2) {
  const asked: { page: number; size: number; answer: (reply: LoadedRows<number>) => void; refuse: (why: unknown) => void }[] = []
  const list = usePaging<number>(
    (page, count) => new Promise((answer, refuse) => void asked.push({ page, size: count, answer, refuse })),
    size,
  )
  const settle = () => new Promise((resolve) => setTimeout(resolve))
  /** Answers the newest question from a back end with so many rows, which gives no more than `most` at once. */
  const answer = async (total: number, most = Infinity) => {
    const { page, size: count, answer } = asked.at(-1)!
    const given = Math.min(count, most)
    answer({ rows: range((page - 1) * given + 1, Math.min(total, page * given)), total })
    await settle()
  }
  return { list, asked, settle, answer }
}

beforeEach(() => void vi.spyOn(console, 'error').mockImplementation(() => {}))

it.each([
  ['as asked', Infinity],
  ['smaller than asked', 1],
])('a list holds every row once, also after a refresh on the way, with pages %s', async (_, most) => {
  const { list, settle, answer } = openList()
  const take = async (ask: () => Promise<void>) => {
    ask()
    await settle()
    await answer(5, most)
  }
  for (const ask of [list.more, list.more, list.refresh]) await take(ask)
  while (list.state !== 'end') await take(list.more)
  expect(list.rows).toEqual(range(1, 5))
})

it('a list that comes whole is shown page by page, and again as far after a refresh', async () => {
  const { list, asked, settle } = openList()
  list.more()
  await settle()
  asked[0].answer({ rows: range(1, 5), total: 5 })
  await settle()
  await list.more()
  expect([list.rows, list.state]).toEqual([range(1, 4), 'ready'])
  list.refresh()
  await settle()
  asked[1].answer({ rows: range(11, 15), total: 5 })
  await settle()
  expect([list.rows, list.state]).toEqual([range(11, 14), 'ready'])
  await list.more()
  expect([list.rows, list.state, asked.length]).toEqual([range(11, 15), 'end', 2])
})

it('a refresh overtakes the next page, a reload overtakes both, and late answers count for nothing', async () => {
  const { list, asked, settle, answer } = openList()
  list.more()
  await settle()
  await answer(9)
  for (const ask of [list.more, list.refresh, list.reload]) {
    ask()
    await settle()
  }
  asked[3].answer({ rows: [7, 8], total: 9 })
  await settle()
  asked[1].answer({ rows: [3, 4], total: 9 })
  asked[2].refuse({ msg: '太慢' })
  await settle()
  expect([list.rows, list.state]).toEqual([[7, 8], 'ready'])
})

it('what is asked twice at once is sent once', async () => {
  const { list, asked, settle } = openList()
  list.refresh() // a list that was never shown has nothing to refresh
  list.more()
  list.reload()
  list.more()
  await settle()
  expect(asked).toHaveLength(1)
})

it('a failure keeps the rows; only a failed page stops the list, and says why', async () => {
  const { list, asked, settle, answer } = openList()
  list.more()
  await settle()
  await answer(4)
  list.refresh()
  await settle()
  asked[1].refuse({ msg: '没有网络' })
  await settle()
  expect([list.rows, list.state, list.isOld]).toEqual([[1, 2], 'ready', true])
  list.more()
  await settle()
  asked[2].refuse({ msg: '没有网络' })
  await settle()
  expect([list.rows, list.state, list.reason]).toEqual([[1, 2], 'failed', '没有网络'])
  list.more()
  await settle()
  await answer(4)
  expect([list.rows, list.state]).toEqual([range(1, 4), 'end'])
  list.refresh()
  await settle()
  await answer(4)
  expect(list.isOld).toBe(false)
})
