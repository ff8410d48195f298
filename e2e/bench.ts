/** Measures the built app with the processor slowed four times: `npm run bench`. Prints a table and writes JSON. */
import { mkdirSync, writeFileSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import { chromium, type CDPSession, type Page } from '@playwright/test'
import { findBrowser } from './browser'
import { phones, signIn } from './session'
import { startSite } from './site'

const runs = 5
const slowdown = 4
const folder = fileURLToPath(new URL('..', import.meta.url))

/** The tool that runs this file marks functions with their names, also those that are sent to the page. */
const nameMark = 'globalThis.__name ??= (value) => value'

interface Measure {
  name: string
  unit: 'kB' | 'ms' | 'MB' | '%' | ''
  target?: number
  values: number[]
}
const measures = new Map<string, Measure>()

function note(name: string, unit: Measure['unit'], value: number, target?: number) {
  const measure = measures.get(name) ?? { name, unit, target, values: [] }
  measure.values.push(value)
  measures.set(name, measure)
}

/** From a tap until the screen has drawn what `ready` waits for, measured in the page by its own clock. */
async function timeFromTap(page: Page, tap: string, ready: string) {
  return page.evaluate(
    ([target, wanted]) =>
      new Promise<number>((resolve, reject) => {
        setTimeout(() => reject(new Error(`Nothing like ${wanted} after a tap on ${target}`)), 20_000)
        const isSeen = (element: Element) => {
          const { width, left, right } = element.getBoundingClientRect()
          return width > 0 && right > 0 && left < innerWidth
        }
        const find = (selector: string) => [...document.querySelectorAll(selector)].filter(isSeen).at(-1)
        const start = performance.now()
        find(target)?.dispatchEvent(new MouseEvent('click', { bubbles: true }))
        const look = () => (find(wanted) ? resolve(performance.now() - start) : requestAnimationFrame(look))
        requestAnimationFrame(look)
      }),
    [tap, ready],
  )
}

async function memory(cdp: CDPSession) {
  for (let round = 0; round < 3; round++) await cdp.send('HeapProfiler.collectGarbage')
  const { metrics } = await cdp.send('Performance.getMetrics')
  return metrics.find(({ name }) => name === 'JSHeapUsedSize')!.value / 1e6
}

async function waitFor(page: Page, selector: string, count = 1) {
  await page.waitForFunction(
    ([wanted, least]) => document.querySelectorAll(wanted as string).length >= Number(least),
    [selector, count] as const,
    { polling: 'raf', timeout: 60_000 },
  )
  return page.evaluate(() => performance.now())
}

/** Scrolls as a thumb does, back and forth near the end, until the list has grown by a page. */
const loadNextPage = (page: Page) =>
  page.evaluate(
    () =>
      new Promise<void>((resolve) => {
        let list = document.querySelector('.long-rows')!.parentElement!
        while (!/auto|scroll/.test(getComputedStyle(list).overflowY)) list = list.parentElement!
        const blocks = () => document.querySelectorAll('.long-rows .block').length
        const before = blocks()
        let frame = 0
        const step = () => {
          list.scrollTop = list.scrollHeight - list.clientHeight - (frame++ % 2 ? 0 : 60)
          if (blocks() > before) resolve()
          else requestAnimationFrame(step)
        }
        step()
      }),
  )

/** Stands in the same picture as the panel, which slides in without the page's help. */
const drawer = '.side-drawer.open .mask'

async function measureOnce(site: Awaited<ReturnType<typeof startSite>>) {
  site.service.restart({ members: 3000 })
  const browser = await chromium.launch({ executablePath: findBrowser() })
  const context = await browser.newContext({ viewport: { width: 390, height: 844 }, isMobile: true, hasTouch: true })
  const page = await context.newPage()
  await page.addInitScript(nameMark)
  const cdp = await context.newCDPSession(page)
  await cdp.send('Emulation.setCPUThrottlingRate', { rate: slowdown })
  await cdp.send('Network.enable')
  await cdp.send('Performance.enable')
  let bytes = 0
  let code = 0
  const kinds = new Map<string, string>()
  cdp.on('Network.responseReceived', ({ requestId, type }) => kinds.set(requestId, type))
  cdp.on('Network.loadingFinished', ({ requestId, encodedDataLength }) => {
    bytes += encodedDataLength
    if (['Script', 'Stylesheet'].includes(kinds.get(requestId) ?? '')) code += encodedDataLength
  })
  // Head office lists the card members of all stores: more than a thousand.
  await signIn(page, site.service, phones.headOffice)
  await page.addInitScript(() => localStorage.setItem('memberActiveTab', '{"type":"number","data":2}'))

  await page.goto(site.address)
  note('start: until the home tab can be used', 'ms', await waitFor(page, '[data-testid=tab-member]'))
  note('start: transferred', 'kB', bytes / 1000)
  note('start: scripts and styles', 'kB', code / 1000, 300)
  await page.waitForLoadState('networkidle')
  const names = site.service.received.map(({ method, path, data }) => `${method} ${path} ${JSON.stringify(data)}`)
  note('start: requests made twice', '', names.length - new Set(names).size, 0)

  note('member tab: until ten rows stand', 'ms', await timeFromTap(page, '[data-testid=tab-member]', '.long-row:nth-child(10) .member-item'))
  await page.waitForLoadState('networkidle')
  note('member tab: tap until the filter drawer shows', 'ms', await timeFromTap(page, '.filter', drawer), 100)
  await page.locator('[data-testid=drawer-mask]').filter({ visible: true }).dispatchEvent('click')
  await page.waitForTimeout(600)
  note('member tab: tap until the member picker shows', 'ms', await timeFromTap(page, '.search-pill', drawer), 100)
  await page.locator('.side-drawer').filter({ visible: true }).getByText('取消').last().dispatchEvent('click')
  await page.waitForTimeout(600)
  note('tap until the next page is drawn (messages)', 'ms', await timeFromTap(page, '[data-testid=nav-msg]', '.page-layout'))
  await page.goBack()
  await page.waitForTimeout(600)

  const before = await memory(cdp)
  const pageTimes: number[] = []
  for (let next = 2; next <= 100; next++) {
    const start = Date.now()
    await loadNextPage(page)
    pageTimes.push(Date.now() - start)
  }
  const average = (times: number[]) => times.reduce((sum, time) => sum + time, 0) / times.length
  note('list: one more page, among the first ten', 'ms', average(pageTimes.slice(0, 10)))
  note('list: one more page, among the last ten of a hundred', 'ms', average(pageTimes.slice(-10)))
  note('memory: added by 1,000 rows', 'MB', (await memory(cdp)) - before)
  await browser.close()
}

/** Opens the same page and leaves it again, fifty times. */
async function measureLeaving(site: Awaited<ReturnType<typeof startSite>>) {
  site.service.restart({ members: 600 })
  const browser = await chromium.launch({ executablePath: findBrowser() })
  const page = await browser.newPage({ viewport: { width: 390, height: 844 } })
  await page.addInitScript(nameMark)
  const cdp = await page.context().newCDPSession(page)
  await cdp.send('Performance.enable')
  await signIn(page, site.service)
  await page.goto(`${site.address}/#/pages/member/index`)
  await waitFor(page, '.member-item', 10)
  const openAndLeave = async (times: number) => {
    for (let time = 0; time < times; time++) {
      await timeFromTap(page, '[data-testid=nav-msg]', '.page-layout')
      await page.waitForTimeout(150)
      await page.goBack()
      await page.waitForFunction(() => !document.querySelector('.page-layout'))
      await page.waitForTimeout(150)
    }
  }
  await openAndLeave(10) // what is loaded once is there by then
  const before = await memory(cdp)
  await openAndLeave(50)
  note('memory: growth after opening and leaving a page 50 times', '%', 100 * ((await memory(cdp)) / before - 1), 10)
  await browser.close()
}

const round = (value: number) => Math.round(value * 10) / 10

function summary({ name, unit, target, values }: Measure) {
  const sorted = [...values].sort((a, b) => a - b)
  const median = sorted[Math.floor(sorted.length / 2)]
  return { name, median: round(median), from: round(sorted[0]), to: round(sorted.at(-1)!), unit, target }
}

const site = await startSite(process.env.VELANTRA_BUILT_APP ?? `${folder}dist/build/h5`)
for (let run = 1; run <= runs; run++) {
  console.log(`run ${run} of ${runs}`)
  await measureOnce(site)
}
await measureLeaving(site)
await site.stop()

const results = [...measures.values()].map(summary)
console.table(results)
mkdirSync(`${folder}bench-results`, { recursive: true })
writeFileSync(`${folder}bench-results/bench.json`, `${JSON.stringify(results, null, 2)}\n`)
const missed = results.filter(({ median, target }) => target !== undefined && median > target)
console.log(missed.length ? `Targets missed: ${missed.map(({ name }) => name).join('; ')}` : 'Every target is met.')
