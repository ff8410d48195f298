import { getCurrentInstance } from 'vue'
import type { PageParameters } from '@/page-parameters'

type KeyOf<T> = T extends unknown ? keyof T : never
type ValueOf<T, K> = T extends unknown ? (K extends keyof T ? T[K] : undefined) : never
type TextOf<T> = T extends string | number | boolean ? `${T}` : undefined

/** An address carries only texts. What was sent as 1 is '1' here, and comparing it with 1 doesn't compile. */
type Received<T> = { [K in KeyOf<T>]: TextOf<ValueOf<T, K>> }

/** What this page was opened with. For the page's own setup: `const { id } = usePageParameters<'pages/member/details'>()`. */
export function usePageParameters<P extends keyof PageParameters>() {
  const page = getCurrentInstance()!.proxy as unknown as { $page: { options: Record<string, string> } }
  const values = Object.entries(page.$page.options).map(([name, value]) => [name, plainText(value)])
  return Object.fromEntries(values) as Received<NonNullable<PageParameters[P]>>
}

/** The browser's router has decoded the values, the phone's leaves them as they were sent. */
function plainText(value: string) {
  // #ifdef APP
  try {
    return decodeURIComponent(value)
  } catch {
    // A bare "%" in an address from the back end.
  }
  // #endif
  return value
}
