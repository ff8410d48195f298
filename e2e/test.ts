import { fileURLToPath } from 'node:url'
import { test as base, expect, type Page } from '@playwright/test'
import type { Service } from '../backend/service'
import type { System } from '../phone/device'
import { makePhone, phoneOf } from '../phone/phone'
import { startSite } from './site'
import { watchPage } from './watch'

const builtApp = process.env.VELANTRA_BUILT_APP ?? fileURLToPath(new URL('../dist/build/h5', import.meta.url))

/** A Wednesday morning: every test's today. */
export const now = '2026-03-18 10:26:00'

/** Milliseconds that every answer of the back end takes, as at a club, unless a test asks for another delay. */
export const answerTime = 200

type Site = Awaited<ReturnType<typeof startSite>>

export interface Options {
  /** Whose package runs; without one it is the browser build. */
  system: System | undefined
}

interface Fixtures extends Options {
  /** The back end of this test, with a fresh club. */
  service: Service
  /** Console errors that this test provokes, as parts of their text. */
  expectedErrors: string[]
}

export const test = base.extend<Fixtures & { watch: void }, { site: Site }>({
  site: [
    async ({}, use) => {
      const site = await startSite(builtApp, { now, answerTime })
      await use(site)
      await site.stop()
    },
    { scope: 'worker' },
  ],
  baseURL: async ({ site }, use) => use(site.address),
  service: async ({ site }, use) => {
    site.service.restart()
    await use(site.service)
  },
  expectedErrors: async ({}, use) => use([]),
  system: [undefined, { option: true }],
  page: async ({ page, site, system }, use, info) => {
    if (!system) return use(page)
    const phone = await makePhone(page, { system, now, host: site.address })
    await use(page)
    await info.attach('what the phone did', { body: phone.journal.events.join('\n') })
    phone.stop()
  },
  // Any console error, page error or request to another host fails the test.
  watch: [
    async ({ page, site, service: _fresh, expectedErrors }, use) => {
      const journal = phoneOf(page)?.journal
      const faults = journal?.faults ?? []
      if (!journal) watchPage(page, site.address, (fault) => faults.push(fault))
      await page.clock.install({ time: new Date(`${now.replace(' ', 'T')}+08:00`) })
      await use()
      expect(faults.filter((fault) => !expectedErrors.some((part) => fault.includes(part)))).toEqual([])
      expect(journal?.unread ?? []).toEqual([])
      expect([...(journal?.lacking ?? [])]).toEqual([])
    },
    { auto: true },
  ],
})

export { expect }
export type { Page }

/** Pages below the top one stay in the document, hidden: this finds only what is seen. */
export const seen = (page: Page, text: string | RegExp) => page.getByText(text).filter({ visible: true }).first()

/** The one on top, where pages and popups have buttons of the same name. */
export const button = (page: Page, text: string) => page.locator('uni-button').filter({ hasText: text, visible: true }).last()

export async function choosePicture(page: Page, name: string, content = Buffer.alloc(20)) {
  const chooser = page.waitForEvent('filechooser')
  await page.locator('.wd-upload__evoke, .wd-upload__evoke-slot').filter({ visible: true }).click()
  await (await chooser).setFiles({ name, mimeType: 'image/png', buffer: content })
}
