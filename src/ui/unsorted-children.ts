import { defineComponent, inject, provide, type ComponentPublicInstance, type InjectionKey } from 'vue'
import { CONFIG_PROVIDER_KEY } from 'wot-design-uni/components/wd-config-provider/types'
import { FORM_KEY } from 'wot-design-uni/components/wd-form/types'

interface Parent {
  children: ComponentPublicInstance[]
  link: (child: { proxy: ComponentPublicInstance | null }) => void
  unlink: (child: { proxy: ComponentPublicInstance | null }) => void
}

/**
 * For each control that is added, the kit walks through the whole page to put all controls in order: a form of a hundred
 * fields opens seconds later. Neither a form nor the theme needs that order, so inside this part nobody sorts.
 */
export default defineComponent({
  setup(_, { slots }) {
    for (const key of [FORM_KEY, CONFIG_PROVIDER_KEY] as unknown as InjectionKey<Parent | null>[]) {
      const parent = inject(key, null)
      if (!parent) continue
      const { children } = parent
      provide(key, {
        ...parent,
        link: ({ proxy }) => void (proxy && children.push(proxy)),
        unlink: ({ proxy }) => void (proxy && children.splice(children.indexOf(proxy), 1)),
      })
    }
    return () => slots.default?.()
  },
})
