import { onShow } from '@dcloudio/uni-app'
import { reactive } from 'vue'
import { log } from '@/utils/log'
import { failureText, sendQuietly, type ApiResponse } from '@/utils/request'

/** The one record that a page is about. RecordView draws it. */
export interface LoadedRecord<T> {
  data?: T
  /** Why it hasn't come; empty while it is on its way. */
  failure: string
  /** Again after a failure, or after a change: what stands there stays until the new one has come. */
  load: () => Promise<void>
}

/** An empty object says nothing, and a text is no record. */
const isBlank = (data: unknown) =>
  typeof data === 'string' || (typeof data === 'object' && !Array.isArray(data) && !Object.keys(data ?? {}).length)

/** One that gives nothing isn't sent. */
type RecordRequest<T> = () => Promise<ApiResponse<T | null>> | '' | undefined

function createRecord<T>(request: RecordRequest<T>) {
  const record = reactive({ data: undefined, failure: '', load }) as LoadedRecord<T>
  /** Counts the questions: only the answer to the latest counts. */
  let latest = 0

  async function load() {
    const question = ++latest
    record.failure = ''
    try {
      const answer = await sendQuietly(request)
      if (question !== latest) return
      record.data = (answer && !isBlank(answer.data) && answer.data) || undefined
      if (!record.data) record.failure = '记录不存在'
    } catch (failure) {
      log('error', 'use-record', '获取详情失败:', failure)
      if (question === latest) record.failure = failureText(failure)
    }
  }

  return record
}

/** Asks when the page is shown, also when one comes back to it. */
export function useRecord<T>(request: RecordRequest<T>) {
  const record = createRecord(request)
  onShow(record.load)
  return record
}

/** What a form is filled with. Once it has come it isn't asked for again: no later reply takes the form away, and what was typed with it. */
export function useFormRecord<T>(request: RecordRequest<T>) {
  const record = createRecord(request)
  onShow(() => record.data || record.load())
  return record
}
