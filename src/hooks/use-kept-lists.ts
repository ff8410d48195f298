import { nextTick, reactive, ref, type Ref } from 'vue'

interface ListView {
  refresh: () => Promise<void> | undefined
}

/** One list a tab: it is made when its tab is first shown, and stays with its filter. */
export function useKeptLists<Tab extends number>(first: Tab) {
  const tab = ref(first) as Ref<Tab>
  const visited = reactive(new Set<number>())
  const views: Partial<Record<number, ListView | null>> = {}

  function openTab(next: Tab) {
    tab.value = next
    visited.add(next)
  }

  return {
    tab,
    visited,
    openTab,
    /** For the list's `ref`. */
    keep: (key: Tab) => (view: unknown) => void (views[key] = view as ListView | null),
    /** The list that is shown, in place: after a change, or on coming back. One that was made just now loads by itself. */
    async refresh() {
      const view = views[tab.value]
      await nextTick()
      await view?.refresh()
    },
  }
}
