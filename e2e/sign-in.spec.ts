import type { Service } from '../backend/service'
import { agree as confirm } from './controls'
import { keep, phones, sessionOf, signIn } from './session'
import { button, expect, seen, test, type Page } from './test'

const field = (page: Page, name: string) => page.getByTestId(name).locator('input')

/** Reads the digits off the picture, which only a person can: here from the back end that drew them. */
async function typeCaptcha(page: Page, service: Service) {
  await expect(page.getByTestId('captcha').locator('img')).toBeAttached()
  await field(page, 'captcha-code').fill([...service.world.captchas.values()].at(-1) ?? '')
}

/** Asks for the SMS and reads its code, which the development back end says in its message. */
async function receiveSms(page: Page) {
  await button(page, '获取验证码').click()
  const message = await seen(page, /验证码已发送：\d{6}/).innerText()
  return message.replace(/\D/g, '')
}

test('an account with several systems signs in by SMS, in spite of a wrong captcha and a wrong code', async ({
  page,
  service,
  expectedErrors,
}) => {
  expectedErrors.push('[login] 登录失败', '系统已切换')
  await page.goto('/')
  await seen(page, '手机验证码登录').click()
  await field(page, 'phone').fill(phones.severalSystems)

  await expect(page.getByTestId('captcha').locator('img')).toBeAttached()
  await field(page, 'captcha-code').fill('错的')
  await button(page, '获取验证码').click()
  await expect(seen(page, '图形验证码错误')).toBeVisible()
  await expect(field(page, 'captcha-code')).toHaveValue('')

  await typeCaptcha(page, service)
  const code = await receiveSms(page)
  await field(page, 'sms-code').fill(code === '000000' ? '000001' : '000000')
  await button(page, '登 录').click()
  await button(page, '我已阅读并同意以上协议').click()
  await button(page, '登 录').click()
  await expect(seen(page, '短信验证码错误')).toBeVisible()
  await expect(field(page, 'sms-code')).toHaveValue('')

  await typeCaptcha(page, service)
  await page.clock.runFor(61_000) // until the next SMS may be asked for
  await field(page, 'sms-code').fill(await receiveSms(page))
  await button(page, '登 录').click()

  await page.getByTestId('system-2').click()
  await expect(page.getByTestId('tab-home')).toBeVisible()
  await page.getByTestId('nav-menu').click()
  await seen(page, '切换系统').click()
  await page.getByTestId('system-1').click()
  await expect(page.getByTestId('nav-menu')).toContainText(service.world.brand.name)
})

test('one tap signs in once both agreements are accepted, one of them after reading it', async ({ page }) => {
  await page.goto('/')
  await seen(page, '《隐私政策》').click()
  const agree = button(page, '我同意')
  await expect(agree).toHaveClass(/is-disabled/)
  await page.getByText('九、法律声明').scrollIntoViewIfNeeded()
  await page.mouse.move(200, 400)
  await page.mouse.wheel(0, 5000)
  await expect(agree).not.toHaveClass(/is-disabled/)
  await agree.click()
  await expect(page.locator('.wd-checkbox.is-checked')).toHaveCount(1)

  await button(page, '一键登录').click()
  await button(page, '我已阅读并同意以上协议').click()
  await page.locator('.uni-modal textarea, .uni-modal input').fill(phones.storeManager)
  await confirm(page)
  await expect(page.getByTestId('nav-menu')).toContainText('湖滨店')
})

test('a session that ends in the middle of work leads to the login page, with the reason', async ({
  page,
  service,
  expectedErrors,
}) => {
  expectedErrors.push('失败', 'Failed to choose system') // all that is still on its way
  await signIn(page, service)
  await page.goto('/')
  await expect.poll(() => service.calls('GET /brandComponent')).toHaveLength(1) // the last that a start asks for
  service.world.sessions.clear()
  await page.getByTestId('nav-msg').click()
  await expect(seen(page, '登录已失效，请重新登录')).toBeVisible()
  await expect(button(page, '一键登录')).toBeVisible()
})

test('who lost their store overnight is told so and signs in anew', async ({ page, service, expectedErrors }) => {
  expectedErrors.push('失败', 'Failed to choose system') // all that is still on its way
  const staff = await signIn(page, service)
  await page.goto('/')
  await expect(page.getByTestId('nav-menu')).toContainText('湖滨店')
  const other = service.world.stores.find(({ name }) => name !== '湖滨店')
  staff.entryStoreInfo = { ...staff.entryStoreInfo!, scopeType: 2, storeIds: [other!.id] }
  await page.reload()
  await expect(seen(page, '当前门店不可用，请重新选择门店')).toBeVisible()
  await confirm(page)
  await expect(button(page, '一键登录')).toBeVisible()
})

test('without a network at the start the app keeps the session and works once it is back', async ({
  page,
  service,
  expectedErrors,
}) => {
  expectedErrors.push('ERR_EMPTY_RESPONSE', '失败', 'Failed to choose system')
  await signIn(page, service)
  await page.goto('/')
  await expect(page.getByTestId('nav-menu')).toContainText('湖滨店')
  service.isAway = true
  await page.reload()
  await expect(seen(page, /网络不给力/)).toBeVisible()
  await expect(page.getByTestId('nav-menu')).toContainText('湖滨店')

  await page.getByTestId('nav-msg').click()
  await expect(seen(page, '加载失败')).toBeVisible()
  service.isAway = false
  await button(page, '重新加载').click()
  await expect(seen(page, '新的预约待确认')).toBeVisible()
})

test('who closed the app between signing in and entering a store finds that store, and no other figures', async ({ page, service }) => {
  const { token, systemList, currentSystem } = sessionOf(service, phones.storeManager)
  await keep(page, 'auth', JSON.stringify({ token, systemList, currentSystem }))
  service.disturb('GET /getInitInfo', { delay: 4000 })
  service.disturb('GET /store/listByOperator', { delay: 1500 })
  await page.goto('/')
  await expect(seen(page, '加载中')).toBeVisible()
  await page.getByTestId('nav-entry').click()
  await expect(page.getByTestId('qr-code')).toBeVisible()
  await expect.poll(() => service.calls('POST /report/index/queryReportData').length).toBeGreaterThan(2)
  for (const { params } of service.calls('POST /report/index/queryReportData') as { params: object }[])
    expect(String(Object.values(params))).toBe('101')
})

test('signing out asks first and closes every page', async ({ page, service, expectedErrors }) => {
  expectedErrors.push('失败', 'Failed to choose system') // all that is still on its way
  await signIn(page, service)
  await page.goto('/')
  await page.getByTestId('nav-menu').click()
  await seen(page, '退出登录').click()
  await seen(page, '取消').click()
  await expect(page.getByTestId('nav-menu')).toBeVisible()
  await page.getByTestId('nav-menu').click()
  await seen(page, '退出登录').click()
  await confirm(page)
  await expect(button(page, '一键登录')).toBeVisible()
  await expect(page.getByTestId('nav-menu')).toHaveCount(0)
})
