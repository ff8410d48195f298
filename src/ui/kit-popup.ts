import { computed, type ComponentOptions, type ComponentPublicInstance } from 'vue'
import WdPopup from 'wot-design-uni/components/wd-popup/wd-popup.vue'
import { useCloseOnBack } from '@/hooks/use-close-on-back'

/**
 * Whatever opens in a popup of the kit closes on a back press as on a tap beside it. It is said here for all of them,
 * since nobody outside the kit's pickers and calendars knows whether their sheet is open.
 */
const closesOnBack = {
  created(this: ComponentPublicInstance<{ modelValue: boolean }>) {
    const close = () => {
      this.$emit('click-modal')
      this.$emit('close')
      this.$emit('update:modelValue', false)
    }
    useCloseOnBack(computed({ get: () => this.modelValue, set: close }))
  },
}

;(WdPopup as ComponentOptions).mixins = [closesOnBack]
