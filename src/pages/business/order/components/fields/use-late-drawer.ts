import { nextTick, ref } from 'vue'

/** A form has many drawers, of which few are opened: each is built when it is first needed. */
export function useLateDrawer<Drawer extends { open: (...args: never[]) => unknown }>() {
  const drawer = ref<Drawer>()
  const isNeeded = ref(false)

  async function open(...args: Parameters<Drawer['open']>) {
    isNeeded.value = true
    await nextTick()
    drawer.value?.open(...args)
  }

  return { drawer, isNeeded, open }
}
