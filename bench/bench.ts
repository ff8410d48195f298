import { chromium, type CDPSession, type Locator, type Page } from '@playwright/test'
import { findBrowser } from '../e2e/browser'
import type { startSite } from '../e2e/site'

/** How much slower than this machine a phone is. */
const slowdown = 4

export type Unit = 'kB' | 'ms' | 'MB' | '%' | ''
export type Note = (name: string, unit: Unit, value: number, target?: number) => void

/** What a measure works with: an app in a fresh browser, as slow as a phone, and the club behind it. */
export interface Bench {
  site: Awaited<ReturnType<typeof startSite>>
  page: Page
  cdp: CDPSession
  note: Note
  /** Times to repeat what one round of doesn't tell; the tests take a few only, to see that a measure still works. */
  rounds: (count: number) => number
}

export async function withBench(options: Pick<Bench, 'site' | 'note'> & { isTrial?: boolean }, measure: (bench: Bench) => Promise<void>) {
  const { site, note, isTrial } = options
  const browser = await chromium.launch({ executablePath: findBrowser() })
  const context = await browser.newContext({ viewport: { width: 390, height: 844 }, isMobile: true, hasTouch: true })
  const page = await context.newPage()
  // The tool that runs these files marks functions with their names, also those that are sent to the page.
  await page.addInitScript('globalThis.__name ??= (value) => value')
  const cdp = await context.newCDPSession(page)
  await cdp.send('Emulation.setCPUThrottlingRate', { rate: isTrial ? 1 : slowdown })
  await cdp.send('Performance.enable')
  try {
    await measure({ site, page, cdp, note, rounds: (count) => (isTrial ? Math.min(count, 3) : count) })
  } finally {
    await browser.close()
  }
}

/** Milliseconds from a tap until the screen has drawn what `ready` names, by the page's own clock. */
export const timeFromTap = (target: Locator, ready: string) =>
  target
    .filter({ visible: true })
    .last()
    .evaluate(
      (element, wanted) =>
        new Promise<number>((resolve, reject) => {
          setTimeout(() => reject(new Error(`Nothing like ${wanted} after a tap`)), 20_000)
          const isSeen = (found: Element) => {
            const { width, left, right } = found.getBoundingClientRect()
            return width > 0 && right > 0 && left < innerWidth
          }
          const start = performance.now()
          element.dispatchEvent(new MouseEvent('click', { bubbles: true }))
          const look = () =>
            [...document.querySelectorAll(wanted)].some(isSeen) ? resolve(performance.now() - start) : requestAnimationFrame(look)
          requestAnimationFrame(look)
        }),
      ready,
    )

/** Milliseconds from the start of the page until that many stand in the document, by the page's own clock. */
export const timeUntil = (page: Page, selector: string, count = 1) =>
  page.evaluate(
    ([wanted, least]) =>
      new Promise<number>((resolve, reject) => {
        setTimeout(() => reject(new Error(`Fewer than ${least} of ${wanted}`)), 60_000)
        const look = () =>
          document.querySelectorAll(wanted).length >= least ? resolve(performance.now()) : requestAnimationFrame(look)
        look()
      }),
    [selector, count] as const,
  )

/** Megabytes that the page's script holds. */
export async function memory(cdp: CDPSession) {
  for (let round = 0; round < 3; round++) await cdp.send('HeapProfiler.collectGarbage')
  const { metrics } = await cdp.send('Performance.getMetrics')
  return metrics.find(({ name }) => name === 'JSHeapUsedSize')!.value / 1e6
}

/** Stands in the same picture as a drawer's panel, which slides in without the page's help. */
export const drawer = '.side-drawer.open .mask'
