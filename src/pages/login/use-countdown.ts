import { onBeforeUnmount, ref } from 'vue'

const seconds = 60

/** The seconds until another SMS code may be asked for. */
export function useCountdown() {
  const isRunning = ref(false)
  const left = ref(seconds)
  let timer: ReturnType<typeof setInterval> | undefined

  function reset() {
    clearInterval(timer)
    isRunning.value = false
    left.value = seconds
  }

  function start() {
    reset()
    isRunning.value = true
    timer = setInterval(() => (left.value > 0 ? left.value-- : reset()), 1000)
  }

  onBeforeUnmount(reset)
  return { isRunning, left, start, reset }
}
