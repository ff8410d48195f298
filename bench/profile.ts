import type { Page } from '@playwright/test'
import { signIn } from '../e2e/session'
import { timeFromTap, timeUntil, type Bench } from './bench'

/** A member's profile: how soon it opens from the list, and how it scrolls for somebody who holds sixty cards. */
export async function profile({ site, page, note }: Bench) {
  const { world } = site.service
  await signIn(page, site.service)
  await page.addInitScript(() => localStorage.setItem('memberActiveTab', '{"type":"number","data":2}'))
  await page.goto(`${site.address}/#/pages/member/index`)
  await timeUntil(page, '.long-row:nth-child(10) .member-item')
  await page.waitForLoadState('networkidle')

  const row = page.locator('.member-item').filter({ visible: true }).first()
  const phone = await row.locator('.phone').textContent()
  const person = world.members.find((member) => member.phone === phone)!
  const card = world.cards.find(({ userId }) => userId === person.userId)!
  const next = Math.max(...[...world.cards, ...world.courses].map(({ cardId }) => cardId)) + 1
  world.cards.push(...Array.from({ length: 60 }, (_, index) => ({ ...card, cardId: next + index, id: next + index })))

  note('profile: tap until name and actions stand', 'ms', await timeFromTap(row.locator('.name'), '.basic-info .actions'), 300)
  await page.locator('.held-item').first().waitFor()
  await page.waitForLoadState('networkidle')
  note('profile: the longest frame while it scrolls', 'ms', await longestFrame(page))
}

/** Scrolls the page in view from top to end, a thumb's stroke a frame. */
const longestFrame = (page: Page) =>
  page.evaluate(
    () =>
      new Promise<number>((resolve) => {
        let area = [...document.querySelectorAll('.held-item')].pop()!.parentElement!
        while (!/auto|scroll/.test(getComputedStyle(area).overflowY)) area = area.parentElement!
        let longest = 0
        let before = performance.now()
        const step = (now: number) => {
          longest = Math.max(longest, now - before)
          before = now
          const place = area.scrollTop
          area.scrollTop += 120
          if (area.scrollTop === place) resolve(longest)
          else requestAnimationFrame(step)
        }
        requestAnimationFrame(step)
      }),
  )
