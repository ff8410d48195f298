import { getCurrentInstance, shallowRef } from 'vue'

interface OpenedPage {
  getOpenerEventChannel?: () => UniApp.EventChannel | undefined
}

/** The record that the page's opener sends right after opening it, as `info`. For the page's own setup. */
export function useOpenerRecord<T extends object>() {
  const record = shallowRef<T>()
  const page = getCurrentInstance()?.proxy as OpenedPage | null
  page?.getOpenerEventChannel?.()?.on?.('info', (sent: T) => (record.value = sent))
  return record
}
