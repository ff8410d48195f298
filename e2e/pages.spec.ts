import { builtPages, sampleUrl } from './built-pages'
import { phones, signIn } from './session'
import { test } from './test'

/** The club doesn't keep every record that a page can show. */
const saysUnknown = '不存在'

for (const path of builtPages)
  test(`head office opens ${path}`, async ({ page, service, expectedErrors }) => {
    expectedErrors.push(saysUnknown)
    await signIn(page, service, phones.headOffice)
    await page.goto(`/#${sampleUrl(path, service.world)}`)
    await page.locator('uni-page').filter({ visible: true }).first().waitFor()
    await page.waitForLoadState('networkidle')
  })
