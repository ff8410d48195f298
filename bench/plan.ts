import { signIn } from '../e2e/session'
import { timeUntil, type Bench } from './bench'

/** The largest plan there can be, six stages of twenty actions: how soon its form stands, and a changed number on the screen. */
export async function plan({ site, page, note, rounds }: Bench) {
  const { world } = site.service
  const [stage] = world.plans[0].stages
  const actions = Array.from({ length: 20 }, (_, sortOrder) => ({ ...stage.actions[sortOrder % stage.actions.length], sortOrder }))
  const stages = Array.from({ length: 6 }, (_, sortOrder) => ({ ...stage, id: sortOrder, sortOrder, actions }))
  for (const large of world.plans) large.stages = stages

  await signIn(page, site.service)
  await page.goto(`${site.address}/#/pages/business/training-plan/list`)
  await timeUntil(page, '.record-card')
  await page.waitForLoadState('networkidle')
  await open(0) // what is loaded once is there by then
  await page.goBack()
  await page.waitForFunction(() => !document.querySelector('.stage-action'))
  const { stands, whole } = await open(1)
  note('plan: from its data until the form stands', 'ms', stands, 500)
  note('plan: from its data until the last action is there', 'ms', whole)
  await page.waitForLoadState('networkidle')

  for (let times = 1; times <= rounds(5); times++) {
    await page.waitForTimeout(300)
    note('plan: from a changed number to the new sum', 'ms', await timeToNewSum(), 100)
  }

  /** Counts from the moment when the data is there: the listener hears of it before the app does. */
  async function open(row: number) {
    await page.evaluate(() => {
      const begin = XMLHttpRequest.prototype.open as (...request: unknown[]) => void
      XMLHttpRequest.prototype.open = function (this: XMLHttpRequest, ...request: unknown[]) {
        if (String(request[1]).includes('/fitnessPlan/search/detail')) this.addEventListener('load', () => performance.mark('plan'))
        begin.apply(this, request)
      }
    })
    const seen = [timeUntil(page, '.stage-action'), timeUntil(page, '.stage-action', 20)]
    await page.locator('.record-card').nth(row).getByText('编辑').click()
    const times = await Promise.all(seen)
    const data = await page.evaluate(() => performance.getEntriesByName('plan').pop()!.startTime)
    const [stands, whole] = times.map((time) => time - data)
    return { stands, whole }
  }

  function timeToNewSum() {
    return page
      .getByTestId('more')
      .first()
      .evaluate(
        (button) =>
          new Promise<number>((resolve) => {
            const sum = () => document.querySelector('.plan-summary')?.textContent
            const [before, start] = [sum(), performance.now()]
            button.dispatchEvent(new MouseEvent('click', { bubbles: true }))
            const look = () => (sum() === before ? requestAnimationFrame(look) : resolve(performance.now() - start))
            requestAnimationFrame(look)
          }),
      )
  }
}
