import type { Page } from '@playwright/test'
import { phones, signIn } from '../e2e/session'
import { drawer, memory, timeFromTap, timeUntil, type Bench } from './bench'

/** The member tab, its drawers, and a list of a thousand rows. */
export async function memberTab({ site, page, cdp, note, rounds }: Bench) {
  // Head office lists the card members of all stores: more than a thousand.
  await signIn(page, site.service, phones.headOffice)
  await page.addInitScript(() => localStorage.setItem('memberActiveTab', '{"type":"number","data":2}'))
  await page.goto(site.address)
  await timeUntil(page, '[data-testid=tab-member]')
  await page.waitForLoadState('networkidle')

  const tab = page.getByTestId('tab-member')
  note('member tab: until ten rows stand', 'ms', await timeFromTap(tab, '.long-row:nth-child(10) .member-item'))
  await page.waitForLoadState('networkidle')
  await page.waitForTimeout(300) // the browser tidies up after so much work; no thumb is as quick
  note('member tab: tap until the filter drawer shows', 'ms', await timeFromTap(page.getByText('筛选'), drawer), 100)
  await page.waitForTimeout(400) // the second of two quick taps closes nothing
  await page.getByTestId('drawer-mask').filter({ visible: true }).dispatchEvent('click')
  await page.locator(drawer).waitFor({ state: 'hidden' })
  note('member tab: tap until the member picker shows', 'ms', await timeFromTap(page.locator('.search-pill'), drawer), 100)
  await page.locator('.side-drawer').filter({ visible: true }).getByText('取消').last().dispatchEvent('click')
  await page.locator(drawer).waitFor({ state: 'hidden' })

  const before = await memory(cdp)
  const times: number[] = []
  for (let next = 2; next <= rounds(100); next++) {
    const start = Date.now()
    await loadNextPage(page)
    times.push(Date.now() - start)
  }
  const average = (some: number[]) => some.reduce((sum, time) => sum + time, 0) / some.length
  note('list: one more page, among the first ten', 'ms', average(times.slice(0, 10)))
  note('list: one more page, among the last ten of a hundred', 'ms', average(times.slice(-10)))
  note('memory: added by 1,000 rows', 'MB', (await memory(cdp)) - before)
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
