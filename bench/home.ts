import { phones, signIn } from '../e2e/session'
import { timeFromTap, timeUntil, type Bench } from './bench'

/** The home tab beside a page of the same app that has next to nothing on it, and a change of ranking. */
export async function home({ site, page, note }: Bench) {
  await signIn(page, site.service, phones.headOffice)
  async function load(path: string, ready: string) {
    await page.goto('about:blank') // another page of the same address wouldn't start the app anew
    await page.goto(`${site.address}/#/${path}`)
    return timeUntil(page, ready)
  }
  await load('pages/index/index', '.backlog') // scripts lie in the browser from then on
  const empty = await load('pages/gallery/index', '.wd-cell')
  const full = await load('pages/index/index', '.backlog')
  note('home: time until it can be used, of that of an empty page', '%', (100 * full) / empty, 200)

  await page.waitForLoadState('networkidle')
  const isChosen = '.store-ranking .option:nth-child(2).chosen'
  note('home: tap until another ranking shows', 'ms', await timeFromTap(page.getByText('门店实时场内人数排名'), isChosen), 100)
}
