/** Every page of the package of npm run build:app, and what only a phone has: phone/phone.ts. */
import { test as base, type Browser } from '@playwright/test'
import type { Service } from '../backend/service'
import type { System } from '../phone/device'
import { openPhone, type Phone } from '../phone/phone'
import { builtPages, sampleUrl } from './built-pages'
import { signIn } from './session'
import { startSite } from './site'
import { answerTime, expect, now } from './test'

/** The club doesn't keep every record that a page can show. */
const saysUnknown = /不存在/

type OpenPhone = Phone & { service: Service }

const running = (system: System) =>
  async function ({ browser }: { browser: Browser }, use: (phone: OpenPhone) => Promise<void>) {
    const { service, address, stop } = await startSite('', { now, answerTime })
    const phone = await openPhone(browser, { system, now, host: address })
    await signIn(phone.page, service)
    await use({ ...phone, service })
    phone.stop()
    await stop()
  }

const test = base.extend<object, Record<System, OpenPhone>>({
  android: [running('android'), { scope: 'worker' }],
  ios: [running('ios'), { scope: 'worker' }],
})

// A trace of so many views takes longer than the pages themselves.
test.use({ trace: 'off' })

async function check({ page, journal, service, rest, open }: OpenPhone, path: (typeof builtPages)[number]) {
  journal.faults.length = 0
  journal.lacking.clear()
  await open(`/#${sampleUrl(path, service.world)}`, { alone: true })
  await rest()
  expect(journal.faults.filter((fault) => !saysUnknown.test(fault))).toEqual([])
  expect([...journal.lacking]).toEqual([])
  const body = page.locator('body')
  await expect.poll(async () => (await body.innerText()).trim() || (await body.locator('uni-image').count())).toBeTruthy()
}

for (const path of builtPages) test(`Android opens ${path}`, ({ android }) => check(android, path))

// One phone is enough for one page of each folder.
test.describe(() => {
  test.describe.configure({ mode: 'default' })
  const folder = (path: string) => path.replace(/\/[^/]+$/, '')
  const folders = new Map(builtPages.map((path) => [folder(path), path]))
  for (const path of folders.values()) test(`an iPhone opens ${path}`, ({ ios }) => check(ios, path))
})
