import { getCurrentInstance, nextTick, onMounted, ref, watch, type WatchSource } from 'vue'

/**
 * Brings what is chosen to the middle of a strip that scrolls sideways, as far as it rolls: where the strip is to stand.
 * The classes are those of the strip, of its track and of the chosen one.
 */
export function useChosenInView(classes: [strip: string, track: string, chosen: string], changes: WatchSource[]) {
  const instance = getCurrentInstance()
  const left = ref(0)

  async function reveal() {
    await nextTick()
    uni
      .createSelectorQuery()
      .in(instance?.proxy)
      .selectAll(classes.map((name) => `.${name}`).join())
      .boundingClientRect((found) => {
        const [strip, track, chosen] = found as Required<UniApp.NodeInfo>[]
        if (!chosen) return
        const middle = Math.max(0, chosen.left - track.left - (strip.width - chosen.width) / 2)
        // The strip only hears of a changed value.
        left.value = middle === left.value ? middle + 0.1 : middle
      })
      .exec()
  }
  onMounted(reveal)
  watch(changes, reveal)

  return left
}
