import { onUnload } from '@dcloudio/uni-app'
import { goBack } from '@/utils/navigation'

/**
 * For a page that closes by itself, as after a save. Staff may have gone back while it was on its way: a second step would
 * close the page below as well.
 */
export function useLeave() {
  let isOpen = true
  onUnload(() => (isOpen = false))
  return (way = goBack) => {
    if (isOpen) way()
  }
}
