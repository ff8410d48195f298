import { signIn } from './session'
import { expect, seen, test } from './test'

test('the app starts', async ({ page }) => {
  await page.goto('/')
  await expect(seen(page, '手机验证码登录')).toBeVisible()
})

test('what is asked for at a start covers nothing that stands already', async ({ page, service }) => {
  await signIn(page, service)
  const slow = ['GET /getInitInfo', 'GET /store/listByOperator', 'GET /message/notice/search/list'] as const
  for (const request of slow) service.disturb(request, { delay: 20_000 })
  await page.goto('/')
  await expect.poll(() => service.calls('GET /getInitInfo')).toHaveLength(1)
  await page.clock.runFor(1000)
  await page.getByTestId('tab-member').click({ timeout: 5000 })
  await expect(page).toHaveURL(/member/)
})
