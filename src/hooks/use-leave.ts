import { onHide, onShow, onUnload } from '@dcloudio/uni-app'
import { goBack } from '@/utils/navigation'

/**
 * For a page that closes by itself, as after a save. Staff may have gone back while it was on its way: a second step would
 * close the page below as well. Or they read another page over it: this one closes when they come back.
 */
export function useLeave() {
  let isOpen = true
  let isOnTop = true
  let onReturn: (() => void) | undefined
  onUnload(() => (isOpen = false))
  onHide(() => (isOnTop = false))
  onShow(() => {
    isOnTop = true
    onReturn?.()
    onReturn = undefined
  })
  return (way = goBack) => {
    if (!isOpen) return
    if (isOnTop) way()
    else onReturn = way
  }
}
