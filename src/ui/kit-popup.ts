import { computed, watch, type ComponentOptions, type SetupContext } from 'vue'
import WdPopup from 'wot-design-uni/components/wd-popup/wd-popup.vue'
import { useCloseOnBack } from '@/hooks/use-close-on-back'
import { afterPaint } from '@/utils/after-paint'

/**
 * Whatever opens in a popup of the kit closes on a back press as on a tap beside it, unless that tap is the second of two
 * quick ones. It is said here for all of them, since nobody outside the kit's pickers and calendars knows whether their sheet
 * is open.
 */
const popup = WdPopup as ComponentOptions<{ modelValue: boolean }>
const { setup } = popup

/** Milliseconds in which the second of two quick taps comes, as in kit.scss: there nothing can hold back the mask without letting the tap through to the page. */
const burst = 350

popup.setup = (props, context) => {
  const isShown = () => props.modelValue
  let isNew = false
  watch(
    isShown,
    (is) => {
      isNew = is
      if (is) afterPaint(() => setTimeout(() => (isNew = false), burst))
    },
    { immediate: true },
  )
  const emit: SetupContext['emit'] = (event, ...values) => {
    if (!isNew || !['click-modal', 'close', 'update:modelValue'].includes(event)) context.emit(event, ...values)
  }
  const close = () => {
    context.emit('click-modal')
    context.emit('close')
    context.emit('update:modelValue', false)
  }
  useCloseOnBack(computed({ get: isShown, set: close }))
  return setup?.(props, { ...context, emit })
}
