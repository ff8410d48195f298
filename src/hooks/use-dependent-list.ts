import { reactive, watch } from 'vue'
import { isPresent } from '@/utils/display-text'
import { log } from '@/utils/log'
import { recordsOf } from '@/utils/records-of'
import { sendQuietly, type ApiResponse, type PageResult } from '@/utils/request'

/** What a form offers for the choices made above it. */
export interface DependentList<Row> {
  rows: Row[]
  /** 'none' while a choice above is missing. */
  state: 'none' | 'loading' | 'ready' | 'failed'
  /** What a selector says that has nothing to offer; its own words once the list has come. */
  readonly emptyText?: string
  /** Again after a failure; else nothing. */
  retry: () => void
}

const notes: Partial<Record<DependentList<unknown>['state'], string>> = { loading: '加载中…', failed: '加载失败，请刷新重试' }

/**
 * Loads the list, or a page large enough for all, anew whenever what it depends on changes; the answer to an older choice is dropped.
 * `forget` clears what was chosen from the old list.
 */
export function useDependentList<Query extends object, Row>(
  query: () => Query | false | undefined,
  load: (query: Query) => Promise<ApiResponse<Row[] | PageResult<Row> | null>>,
  forget: () => void = () => {},
) {
  const list = reactive({
    rows: [],
    state: 'none' as DependentList<Row>['state'],
    get emptyText() {
      return notes[this.state]
    },
    retry,
  }) as DependentList<Row>
  /** Counts the questions: only the answer to the latest counts. */
  let latest = 0

  async function ask() {
    const question = ++latest
    const wanted = query()
    list.rows = []
    list.state = wanted ? 'loading' : 'none'
    if (!wanted) return
    try {
      const { data } = await sendQuietly(() => load(wanted))
      if (question === latest) Object.assign(list, { rows: recordsOf(data), state: 'ready' })
    } catch (failure) {
      log('error', 'use-dependent-list', '获取选项失败:', failure) // the request has said why
      if (question === latest) list.state = 'failed'
    }
  }

  function retry() {
    if (list.state === 'failed') ask()
  }

  watch(
    () => JSON.stringify(query() || null),
    () => {
      forget()
      ask()
    },
  )
  ask()
  return list
}

export interface DependentRecord<T> extends Pick<DependentList<T>, 'state' | 'retry'> {
  /** Nothing until it has come. */
  readonly data?: T
}

/** The one record that belongs to a choice. */
export function useDependentRecord<Query extends object, T>(
  query: () => Query | false | undefined,
  load: (query: Query) => Promise<ApiResponse<T | null>>,
): DependentRecord<T> {
  const found = useDependentList<Query, T>(
    query,
    async (wanted) => {
      const { data, ...reply } = await load(wanted)
      return { ...reply, data: isPresent(data) ? [data] : [] }
    },
  )
  return {
    get data() {
      return found.rows[0] as T | undefined
    },
    get state() {
      return found.state
    },
    retry: found.retry,
  }
}
