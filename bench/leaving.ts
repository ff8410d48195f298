import { signIn } from '../e2e/session'
import { memory, timeFromTap, timeUntil, type Bench } from './bench'

/** Opens the same page and leaves it again: how fast it comes, and whether anything of it stays. */
export async function leaving({ site, page, cdp, note, rounds }: Bench) {
  await signIn(page, site.service)
  await page.goto(`${site.address}/#/pages/member/index`)
  await timeUntil(page, '.member-item', 10)
  await page.waitForLoadState('networkidle')

  async function openAndLeave(times: number) {
    const taken: number[] = []
    for (let time = 0; time < times; time++) {
      taken.push(await timeFromTap(page.getByTestId('nav-msg'), '.page-layout'))
      await page.waitForTimeout(150)
      await page.goBack()
      await page.waitForFunction(() => !document.querySelector('.page-layout'))
      await page.waitForTimeout(150)
    }
    return taken
  }
  const [first] = await openAndLeave(rounds(10)) // what is loaded once is there by then
  note('tap until the next page is drawn (messages)', 'ms', first)
  const before = await memory(cdp)
  await openAndLeave(rounds(50))
  note('memory: growth after opening and leaving a page 50 times', '%', 100 * ((await memory(cdp)) / before - 1), 10)
}
