import { onShow, onUnload } from '@dcloudio/uni-app'
import { ref } from 'vue'
import { dayjs, formatDateOnly } from '@/utils/date'

/** Today as "YYYY-MM-DD", also for somebody who looks at the page at midnight. */
export function useToday() {
  const today = ref('')
  let timer: ReturnType<typeof setTimeout>

  function look() {
    clearTimeout(timer)
    today.value = formatDateOnly(Date.now())
    timer = setTimeout(look, dayjs().endOf('day').diff(dayjs()) + 1)
  }

  look()
  onShow(look) // a phone that slept has slept through its timers, too
  onUnload(() => clearTimeout(timer))
  return today
}
