import { ref, shallowRef, watch } from 'vue'
import { shareRequest } from '@/utils/share-request'

/** What stands behind a typed text. A changed text forgets it, and an answer that comes too late doesn't count. */
export function useTyped<T>(text: () => string, request: (text: string) => Promise<T | undefined>) {
  const found = shallowRef<T>()
  const hasFailed = ref(false)
  const ask = shareRequest(request)

  function forget() {
    found.value = undefined
    hasFailed.value = false
  }
  watch(text, forget, { flush: 'sync' })

  /** Asks, unless the text is empty or its answer is there: whoever only touches the field again loses nothing. */
  async function look() {
    const asked = text()
    if (!asked || found.value) return found.value
    forget()
    try {
      const answer = await ask(asked)
      if (asked === text()) found.value = answer
    } catch {
      // The request has said why.
      if (asked === text()) hasFailed.value = true
    }
    return found.value
  }

  return { found, hasFailed, look }
}
