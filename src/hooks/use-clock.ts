import { onBeforeUnmount, ref, watch, type Ref } from 'vue'

/** The present moment in milliseconds, anew each second while somebody looks. */
export function useClock(isShown: Ref<boolean>) {
  const now = ref(Date.now())
  let timer: ReturnType<typeof setInterval>
  const look = () => (now.value = Date.now())
  watch(isShown, (isOn) => {
    clearInterval(timer)
    if (!isOn) return
    look()
    timer = setInterval(look, 1000)
  })
  onBeforeUnmount(() => clearInterval(timer))
  return now
}
