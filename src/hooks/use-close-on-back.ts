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
  watch(show, (isShown) => (isShown ? layers.push({ show, page: currentPage() }) : forget()), { immediate: true })
  onBeforeUnmount(forget)

  onBackPress(({ from }) => {
    if (from !== 'backbutton' || topLayer()?.show !== show) return false
    show.value = false
    return true
  })
}

// #ifdef H5
/** A browser has gone back by the time it says so: it is sent forward again, and the router hears of neither. */
let isReturning = false

window.addEventListener(
  'popstate',
  (event) => {
    const layer = topLayer()
    if (!isReturning && !layer) return
    event.stopImmediatePropagation()
    if (!isReturning) history.forward()
    isReturning = !isReturning
    if (layer && isReturning) layer.show.value = false
  },
  true,
)
// #endif
