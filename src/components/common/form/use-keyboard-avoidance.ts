import { computed, getCurrentInstance, nextTick, onUnmounted, ref, watch } from 'vue'

type Box = { top?: number; bottom?: number } | null
/** Room between the field and the keyboard, in px. */
const gap = 12

interface Measures {
  area: { bottom: number }
  target: { bottom: number }
  /** Height of the window now, when the form was built, and of the keyboard. */
  windowHeight: number
  baseHeight: number
  keyboardHeight: number
}

/** How much of the scroll area the keyboard covers, and how far the field must rise to be seen. */
export function clearance({ area, target, windowHeight, baseHeight, keyboardHeight }: Measures) {
  // Some phones shrink the window for the keyboard, others lay it over the page.
  const visibleBottom = Math.min(area.bottom, windowHeight, baseHeight - keyboardHeight)
  return { overlap: Math.max(0, area.bottom - visibleBottom), shift: target.bottom - visibleBottom + gap }
}

const windowHeight = () => uni.getWindowInfo().windowHeight

/** Keeps the field that is being filled in above the soft keyboard, by scrolling the form's own scroll area. */
export function useKeyboardAvoidance(isOn: () => boolean, onKeyboard: (isUp: boolean) => void) {
  const instance = getCurrentInstance()
  const keyboardHeight = ref(0)
  const overlap = ref(0)
  const scrollTop = ref(0)
  const isUp = computed(() => keyboardHeight.value > 0)
  let target = ''
  let baseHeight = 0
  let position = 0
  let run = 0

  function measure(selectors: string[]) {
    const query = uni.createSelectorQuery().in(instance?.proxy)
    selectors.forEach((selector) => query.select(selector).boundingClientRect())
    return new Promise<Box[]>((resolve) => query.exec(resolve))
  }

  async function adjust() {
    const current = ++run
    const isStale = () => current !== run || !isUp.value
    if (!isOn() || !isUp.value || !target) return
    await nextTick()
    if (isStale()) return
    const [area, field] = await measure(['.form-render__keyboard-scroll', `.${target}`])
    if (isStale() || area?.bottom === undefined || field?.bottom === undefined) return
    const measures = { windowHeight: windowHeight(), baseHeight, keyboardHeight: keyboardHeight.value }
    const { overlap: covered, shift } = clearance({
      area: { bottom: area.bottom },
      target: { bottom: field.bottom },
      ...measures,
    })
    overlap.value = covered
    if (shift <= 0) return
    // Where the user has scrolled is told only now: told all the time, it would fight with the finger.
    scrollTop.value = position
    await nextTick()
    if (!isStale()) scrollTop.value = position + shift
  }

  function forget() {
    run++
    overlap.value = 0
    target = ''
  }

  function setHeight({ height }: { height: number }) {
    keyboardHeight.value = Math.max(0, height)
    if (isUp.value) adjust()
    else forget()
  }

  function stop() {
    uni.offKeyboardHeightChange?.(setHeight)
    keyboardHeight.value = 0
    forget()
  }

  watch(
    isOn,
    (on) => {
      stop()
      if (!on) return
      baseHeight = windowHeight()
      scrollTop.value = 0
      uni.onKeyboardHeightChange?.(setHeight)
    },
    { immediate: true },
  )
  watch(isUp, onKeyboard)
  onUnmounted(stop)

  return {
    overlap,
    scrollTop,
    onScroll: (event: { detail: { scrollTop: number } }) => (position = event.detail.scrollTop),
    /** The field with this class is being filled in. */
    focusOn(fieldClass: string) {
      if (!isOn()) return
      target = fieldClass
      adjust()
    },
  }
}
