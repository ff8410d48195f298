import { reactive, ref, shallowRef } from 'vue'
import { log } from '@/utils/log'
import { sendQuietly, type ApiResponse } from '@/utils/request'
import type { Id } from '@/utils/same-id'

/** A record that staff chose. Its id stands in the form's values; only the latest choice counts, however late answers come. */
export function useChosenRecord<Key extends string, T>(
  values: Record<Key, Id>,
  key: Key,
  load: (id: Id) => Promise<ApiResponse<T | null>>,
) {
  const data = shallowRef<T>()
  const isLoading = ref(false)
  /** Whose record couldn't be had: it can be chosen again. */
  const lostId = ref<Id>('')
  let latest = 0

  /** Gives the record, unless it can't be had or another was chosen meanwhile. One that is `known` isn't asked for. */
  async function choose(id?: Id | null, known?: T) {
    const choice = ++latest
    values[key] = id ?? ''
    data.value = known
    lostId.value = ''
    isLoading.value = false
    if (!id || known) return known
    isLoading.value = true
    const answer = await sendQuietly(() => load(id)).catch((error) => log('error', 'order', '获取详情失败:', error)) // the request has said why
    if (choice !== latest) return undefined
    isLoading.value = false
    data.value = answer?.data ?? undefined
    if (data.value) return data.value
    values[key] = ''
    lostId.value = id
  }

  return reactive({ data, isLoading, lostId, choose })
}
