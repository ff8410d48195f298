import { watch } from 'vue'
import { afterPaint } from '@/utils/after-paint'

/** Milliseconds in which the second of two quick taps comes. kit.scss knows them, too. */
const burst = 350

/** Tells whether something has only now come into sight: the second tap isn't for what the first has opened. */
export function useJustOpened(isOpen: () => boolean) {
  let isNew = false
  watch(
    isOpen,
    (is) => {
      isNew = is
      if (is) afterPaint(() => setTimeout(() => (isNew = false), burst))
    },
    { immediate: true },
  )
  return () => isNew
}
