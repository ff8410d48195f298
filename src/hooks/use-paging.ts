import { nextTick, reactive } from 'vue'
import { log } from '@/utils/log'
import { failureText, sendQuietly } from '@/utils/request'

/** The answer to a question for rows. */
export interface LoadedRows<Row> {
  /** May be more than asked for, up to the whole list: the rest waits on the phone for its turn. */
  rows: Row[]
  /** How many records came, where the screen makes fewer rows of them. */
  received?: number
  /** How many records exist. Where nobody says so, or fewer than have come, a short page is the last. */
  total?: number
}

/** A list that loads page by page: the only place that knows its rows and its state. PagedList draws it. */
export interface Paging<Row> {
  rows: Row[]
  /** All that have come, also those that wait for their turn. */
  whole: () => Row[]
  /** At rest with more to come, at its end or after a failed page; or on its way to the next page or to the shown ones again. */
  state: 'ready' | 'end' | 'failed' | 'loading' | 'refreshing'
  /** Why the page failed. */
  reason: string
  /** The rows were asked for again, and the new ones haven't come: on their way, or failed. */
  isOld: boolean
  /** The next page: the first of an empty list, or the one that failed. */
  more: () => Promise<void>
  /** Anew, with an empty list until the first page has come: for a new filter. */
  reload: () => Promise<void>
  /** The pages shown, in place: after a change, or on coming back. Old rows stay until the new ones have come. */
  refresh: (pages?: number) => Promise<void>
}

export function usePaging<Row>(
  load: (page: number, size: number, isLatest: () => boolean) => Promise<LoadedRows<Row>>,
  size = 10,
): Paging<Row> {
  const whole = () => [...list.rows, ...waiting]
  const list = reactive({ rows: [], whole, state: 'ready', reason: '', isOld: false, more, reload, refresh }) as Paging<Row>

  /** Counts the questions: only the answer to the latest counts. */
  let latest = 0
  let lastPage = 0
  let pagesShown = 0
  let received = 0
  let moreExist = true
  /** Rows that came before their turn. */
  let waiting: Row[] = []

  const rest = () => (list.state = moreExist || waiting.length ? 'ready' : 'end')

  function show(rows: Row[], pages: number) {
    list.rows = [...list.rows, ...rows.slice(0, pages * size)]
    waiting = rows.slice(pages * size)
    pagesShown += pages
    rest()
  }

  function take(answer: LoadedRows<Row>, page: number, pages: number) {
    const count = answer.received ?? answer.rows.length
    if (page === 1) {
      list.isOld = false
      list.rows = []
      received = pagesShown = 0
    }
    received += count
    // A back end may give fewer rows than it was asked for.
    lastPage = page > 1 ? page : Math.max(1, Math.floor(count / size))
    const { total = 0 } = answer
    moreExist = count > 0 && (total < received ? count >= pages * size : received < total)
    show(answer.rows, pages)
  }

  function fail(failure: unknown) {
    log('error', 'use-paging', '获取列表失败:', failure)
    // The request has told why; what was on the screen stays readable.
    if (list.state === 'refreshing') return rest()
    list.state = 'failed'
    list.reason = failureText(failure)
  }

  async function ask(state: 'loading' | 'refreshing', page: number, pages = 1) {
    const question = ++latest
    const isLatest = () => question === latest
    list.state = state
    list.isOld ||= state === 'refreshing'
    await nextTick() // a filter that was set just now counts
    if (!isLatest()) return
    try {
      const answer = await sendQuietly(() => load(page, pages * size, isLatest))
      if (isLatest()) take(answer, page, pages)
    } catch (failure) {
      if (isLatest()) fail(failure)
    }
  }

  async function more() {
    if (list.state !== 'ready' && list.state !== 'failed') return
    if (waiting.length) show(waiting, 1)
    else await ask('loading', lastPage + 1)
  }

  function reload() {
    list.rows = waiting = []
    lastPage = 0
    return ask('loading', 1)
  }

  async function refresh(pages = pagesShown) {
    if (!latest) return // not shown yet: it will load by itself
    await (list.rows.length ? ask('refreshing', 1, pages) : reload())
  }

  return list
}
