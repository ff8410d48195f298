import type { Plugin } from 'vite'

/**
 * What stands in a scroll view, which the framework wrote without a template, has to be compared whole whenever the page
 * changes. Vue 3.4 doesn't know that of a component's slots until the first time: if something in them has changed by
 * itself before, elements are missing then, and the page stays as it is. Later versions of Vue know it from the start.
 */
export function wholeSlots(): Plugin {
  const setUp = 'setupComponent(instance);'
  return {
    name: 'whole-slots',
    transform(code, id) {
      if (!/uni-h5-vue\/dist\/vue\.runtime/.test(id)) return
      if (!code.includes(setUp)) this.error('Vue sets its components up in another way now')
      return { code: code.replace(setUp, `${setUp} optimized || delete instance.slots._;`), map: null }
    },
  }
}
