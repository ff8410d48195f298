/** The package of npm run build:app, run as phones run it: phone/phone.ts. */
import { test as base, type Browser } from '@playwright/test'
import type { System } from '../phone/device'
import { startPhone, type Phone } from '../phone/phone'
import { builtPages, sampleUrl } from './built-pages'
import { lookAt } from './picture'
import { phones } from './session'
import { swipe } from './swipe'
import { expect, now } from './test'

/** The club doesn't keep every record that a page can show. */
const saysUnknown = /不存在/

const running = (system: System) =>
  async function ({ browser }: { browser: Browser }, use: (phone: Phone) => Promise<void>) {
    const phone = await startPhone(browser, { system, now, signedIn: phones.storeManager })
    await use(phone)
    await phone.stop()
  }

const test = base.extend<object, Record<System, Phone>>({
  android: [running('android'), { scope: 'worker' }],
  ios: [running('ios'), { scope: 'worker' }],
})

// A trace of so many views takes longer than the pages themselves.
test.use({ trace: 'off' })

async function open(phone: Phone, path: (typeof builtPages)[number]) {
  phone.journal.faults = []
  await phone.open(sampleUrl(path, phone.service.world).slice(1))
  expect(phone.journal.faults.filter((fault) => !saysUnknown.test(fault))).toEqual([])
  const view = await phone.view()
  await expect.poll(async () => (await view.innerText('body')).trim() || (await view.locator('uni-image').count())).toBeTruthy()
}

test('somebody signs in by SMS on a phone', async ({ browser }) => {
  const phone = await startPhone(browser, { now })
  const { journal, service } = phone
  await expect.poll(() => phone.route).toBe('pages/login/index')
  const view = await phone.view()
  const type = async (field: string, text: string) => {
    await view.getByTestId(field).locator('input').fill(text)
    await phone.rest()
  }
  await view.getByText('手机验证码登录').tap()
  await type('phone', phones.storeManager)
  await expect(view.getByTestId('captcha').locator('img')).toBeAttached()
  expect(journal.events).toContain('view: keyboard: adjustPan') // the page moves up, instead of lying below it
  await type('captcha-code', [...service.world.captchas.values()].at(-1)!)
  await view.getByText('获取验证码').tap()
  await phone.rest()
  await type('sms-code', /验证码已发送：(\d{6})/.exec(journal.events.join())![1])
  for (const agreement of await view.locator('.wd-checkbox').all()) await agreement.tap()
  await view.getByText('登 录').tap()
  await expect.poll(() => phone.route).toBe('pages/index/index')
  await expect((await phone.view()).getByText(service.world.stores[0].name).first()).toBeVisible()
  expect(journal.faults).toEqual([])
  await phone.stop()
})

test('the week strip follows the finger on a phone', async ({ android }) => {
  await android.open('pages/business/reservation-management')
  const view = await android.view()
  const nextWeek = await view.locator('.week').nth(2).innerText()
  await swipe(view.locator('.track'), -60)
  await expect(view.locator('.week').nth(1)).toHaveText(nextWeek, { useInnerText: true })
  await expect(view.locator('.day.chosen')).toBeInViewport()
})

test('a report goes into the album as a picture, with its photos', async ({ android }) => {
  const review = android.service.world.reviews.find(({ beforeAfterPhotos }) => beforeAfterPhotos.length)!
  await android.open(`pages/business/training-review/share?id=${review.id}`)
  const view = await android.view()
  const differenceOf = await lookAt(view.locator('.share-card'))
  await view.getByText('下载报告').tap()
  await expect.poll(() => android.album.length).toBe(1)
  expect(await differenceOf(android.album[0])).toBeLessThan(0.02)
})

for (const path of builtPages) test(`Android opens ${path}`, ({ android }) => open(android, path))

// One phone is enough for one page of each folder.
test.describe(() => {
  test.describe.configure({ mode: 'default' })
  const folder = (path: string) => path.replace(/\/[^/]+$/, '')
  const folders = new Map(builtPages.map((path) => [folder(path), path]))
  for (const path of folders.values()) test(`an iPhone opens ${path}`, ({ ios }) => open(ios, path))
})
