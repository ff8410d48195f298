import { onBackPress } from '@dcloudio/uni-app'
import { onBeforeUnmount, watch, type Ref } from 'vue'

interface Layer {
  show: Ref<boolean>
  page: unknown
}

/** What stands open over its page, the topmost last. */
const layers: Layer[] = []

/** The oldest phones have no `at`. */
const last = <T>(list: T[]): T | undefined => list[list.length - 1]
const currentPage = () => last(getCurrentPages())

function topLayer() {
  const layer = last(layers)
  return layer?.show.value && layer.page === currentPage() ? layer : undefined
}

/** A back press closes the drawer, sheet or popup on top instead of leaving the page. */
export function useCloseOnBack(show: Ref<boolean>) {
  function forget() {
    const index = layers.findIndex((layer) => layer.show === show)
    if (index >= 0) layers.splice(index, 1)
  }
  // Layers leave the list after the press was handled, so that one press never closes two.
  function follow(isShown: boolean) {
    if (!isShown) return forget()
    layers.push({ show, page: currentPage() })
    // #ifdef H5
    keepEntryBefore()
    // #endif
  }
  watch(show, follow, { immediate: true })
  onBeforeUnmount(forget)

  onBackPress(({ from }) => {
    if (from !== 'backbutton' || topLayer()?.show !== show) return false
    show.value = false
    return true
  })
}

// #ifdef H5
/**
 * Back from the first page leaves the app, and nothing can send the browser forward again. So the page gets a spare entry
 * before its own; a press without a layer passes it by.
 */
function keepEntryBefore() {
  if (getCurrentPages().length > 1 || history.length === 1 || history.state?.isSpare === false) return
  history.replaceState({ ...history.state, isSpare: true }, '')
  history.pushState({ ...history.state, isSpare: false }, '')
}

/** A browser has gone back by the time it says so: it is sent forward again, and the router hears of neither. */
let isReturning = false

window.addEventListener(
  'popstate',
  (event) => {
    const layer = topLayer()
    const isSpare = event.state?.isSpare
    if (!isReturning && !layer && !isSpare) return
    event.stopImmediatePropagation()
    if (!isReturning && !layer) return history.back()
    if (!isReturning) history.forward()
    isReturning = !isReturning
    if (layer && isReturning) layer.show.value = false
  },
  true,
)
// #endif
