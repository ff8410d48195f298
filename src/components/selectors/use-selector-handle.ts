import { ref } from 'vue'
import { openPart } from '@/hooks/later-part'

interface SelectorHandle {
  open: () => void
  close: () => void
  /** Loads the list of an open drawer again; a closed one loads when it opens. */
  refresh: () => void
}

/** Hands a selector's own calls on to the drawer inside it. */
export function useSelectorHandle() {
  const selector = ref<SelectorHandle>()
  const handle: SelectorHandle = {
    open: () => openPart(selector),
    close: () => selector.value?.close(),
    refresh: () => selector.value?.refresh(),
  }
  return { selector, handle }
}
