import type { Locator } from '@playwright/test'
import { button, expect, type Page } from './test'

/** The controls that many pages have, as a person uses them. */
export const line = (page: Page, label: string | RegExp) => page.locator('.form-item').filter({ hasText: label, visible: true }).first()

/** A button once it can be tapped: neither greyed nor busy. */
export const ready = (page: Page, text: string) => button(page, text).and(page.locator(':not(.is-disabled, .is-loading)'))

const drawer = (page: Page) => page.locator('.side-drawer').filter({ visible: true }).last()
export const inDrawer = (page: Page, text: string) => drawer(page).getByText(text).first()
/** A choice that shows as a chip, in a form or a filter. */
export const chip = (page: Page, text: string) => page.locator('.chip').filter({ hasText: text, visible: true })
export const popup = (page: Page) => page.locator('.wd-popup').filter({ visible: true }).last()

/** Takes a row of the selector that is open; without a text the first. */
export async function chooseRow(page: Page, text = '') {
  const open = drawer(page)
  await open.locator('.row').filter({ hasText: text }).first().click()
  await open.getByText('确认').click()
  await expect(open).toBeHidden()
}

/** The same for one that only a search finds. */
export async function findMember(page: Page, phone: string) {
  const search = drawer(page).locator('input').filter({ visible: true })
  await search.fill(phone)
  await search.press('Enter')
  await chooseRow(page, phone)
}

/** Takes an option of the wheel that is open; without one what it shows. On its way in it escapes an early finger. */
export async function pick(page: Page, option = '') {
  const wheel = page.locator('.wd-picker__popup, .wd-datetime-picker__popup').filter({ visible: true, hasText: option }).last()
  await expect(wheel).toBeInViewport({ ratio: 1 })
  if (option) await wheel.getByText(option).click()
  await wheel.getByText('完成', { exact: true }).click()
  await expect(wheel).not.toBeInViewport()
}

/** Takes a day, or both ends, in the month that the open calendar shows first. It scrolls to today just after opening, under an early finger. */
export async function chooseDays(page: Page, ...days: number[]) {
  const calendar = page.locator('.wd-calendar__view').filter({ visible: true })
  const taken = calendar.locator('.is-start, .is-end, .is-selected').locator('.wd-month__day-text')
  await expect(async () => {
    for (const day of days) await calendar.locator('.wd-month__day').getByText(String(day), { exact: true }).first().click()
    await expect(taken).toHaveText(days.map(String), { timeout: 500 })
  }).toPass()
  const done = page.locator('.wd-calendar__confirm uni-button').filter({ visible: true })
  await done.click()
  await expect(done).toHaveCount(0)
}

/** Types anew just after a text was refused. Fields tell their text ten times a second: an earlier tap would send the one before. */
export async function retype(field: Locator, text: string) {
  await field.fill(text)
  await field.page().waitForTimeout(100)
}

/** Says yes to a question. */
export const agree = (page: Page) => page.locator('.uni-modal__btn_primary').filter({ visible: true }).click()
