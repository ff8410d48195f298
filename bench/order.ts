import { signIn } from '../e2e/session'
import { timeUntil, type Bench } from './bench'

/** Renewing a card that somebody holds: how fast its form comes, and a new total after a change. */
export async function order({ site, page, note, rounds }: Bench) {
  const card = site.service.world.cards.find((held) => held.status === 2 && held.freezeStatus !== 2 && held.cardKind === 1)!
  await signIn(page, site.service)
  await page.goto(`${site.address}/#/pages/member/index`)
  await timeUntil(page, '.member-item', 10)
  await page.waitForLoadState('networkidle')

  const wizard = `/pages/business/order/order-page?orderType=renew-card&userId=${card.userId}&cardId=${card.cardId}`
  const open = () =>
    page.evaluate(
      ([address, name]) =>
        new Promise<number>((resolve) => {
          const start = performance.now()
          location.hash = address
          const stands = () => [...document.querySelectorAll('.form-item')].some((line) => line.textContent?.includes(name))
          const look = () => (stands() ? resolve(performance.now() - start) : requestAnimationFrame(look))
          requestAnimationFrame(look)
        }),
      [wizard, card.spuName],
    )
  await open() // what is loaded once is there by then
  await page.waitForLoadState('networkidle')
  await page.goBack()
  await page.waitForFunction(() => !document.querySelector('.form-item'))
  note('order: until the form stands with its member and card', 'ms', await open(), 500)
  await page.waitForLoadState('networkidle')

  const count = page.locator('.form-item').filter({ hasText: '续卡购买' }).locator('input').first()
  for (let times = 1; times <= rounds(5); times++) {
    await page.waitForTimeout(300) // the kit hears late that the field was left before
    await count.fill(String(times * 10))
    note('order: from a changed count to the new total', 'ms', await timeToNewTotal(), 100)
  }

  /** The count counts when its field is left. */
  function timeToNewTotal() {
    return count.evaluate(
      (input: HTMLInputElement) =>
        new Promise<number>((resolve) => {
          const total = () => document.querySelector('[data-testid=pay-amount]')?.textContent
          const [before, start] = [total(), performance.now()]
          input.blur()
          const look = () => (total() === before ? requestAnimationFrame(look) : resolve(performance.now() - start))
          requestAnimationFrame(look)
        }),
    )
  }
}
