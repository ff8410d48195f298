import { popup } from './controls'
import { phones, signIn } from './session'
import { button, expect, seen, test, type Page } from './test'

const tile = (page: Page, name: string) => page.locator('.tile').filter({ hasText: name, visible: true })
const power = (page: Page, name: string) => tile(page, name).getByTestId('power')
const control = '/#/pages/workbench/iot/control'
const switchRequest = 'POST /iot/hardware/control/switch'

test.describe('a light', () => {
  test.use({ expectedErrors: ['操控设备失败'] })

  test('is switched once however often it is tapped, and shows what the back end confirmed', async ({ page, service }) => {
    await signIn(page, service)
    const light = service.world.lights.find(({ storeId, value }) => storeId === 101 && value === '1')!
    await page.goto(control)
    service.disturb(switchRequest, { fail: '开关离线，请检查电源' })
    await power(page, light.name).click()
    await expect(seen(page, '开关离线，请检查电源')).toBeVisible()
    await expect(tile(page, light.name)).toContainText('已开启')
    await expect(tile(page, light.name).locator('.busy')).toHaveCount(0)

    service.disturb(switchRequest, { delay: 2000 })
    await power(page, light.name).evaluate((element: HTMLElement) => [1, 2].forEach(() => element.click()))
    await page.clock.runFor(500) // longer than the pause after a quick answer
    await power(page, light.name).click()
    await expect(tile(page, light.name)).toContainText('已关闭')
    expect(service.calls(switchRequest).slice(1)).toEqual([{ switchId: light.switchId, value: '0' }])

    await tile(page, light.name).locator('.name').click()
    await seen(page, '点击开启').click()
    await expect(seen(page, '点击关闭')).toBeVisible()
    expect(light.value).toBe('1')
    await page.locator('.edit').click()
    await popup(page).locator('input').fill('力量区 100%')
    await button(page, '确定').click()
    await expect(page.locator('.name').filter({ hasText: '力量区 100%', visible: true })).toBeVisible()
    await page.goBack()
    await expect(tile(page, '力量区 100%')).toContainText('已开启')
  })
})

test('a door opens, and says so when it is asked again too soon', async ({ page, service }) => {
  await signIn(page, service, phones.reception)
  await page.goto(control)
  await page.locator('.option').filter({ hasText: '面板机' }).click()
  await power(page, '一楼正门').click()
  await expect(seen(page, '开门成功')).toBeVisible()
  await expect(tile(page, '一楼正门').locator('.busy')).toHaveCount(0)
  await tile(page, '一楼正门').locator('.name').click()
  await expect(page.locator('.edit')).toHaveCount(0)
  await seen(page, '点击开启').click()
  await expect(seen(page, '操作过于频繁，请稍后操作')).toBeVisible()
  expect(service.calls('POST /iot/hardware/control/moredian/remoteOpenDoor')).toHaveLength(2)
})

test("a terminal's code gives the password of its menu", async ({ page, service }) => {
  await signIn(page, service, phones.coach)
  const [first, second] = service.world.devices.filter(({ password }) => password)
  await page.goto('/#/pages/workbench/iot/modian-device-manage')
  const scan = async (code: string) => {
    await page.getByTestId('scan').click()
    await page.locator('.uni-modal__textarea, .uni-modal input').filter({ visible: true }).fill(code)
    await page.locator('.uni-modal__btn_primary').filter({ visible: true }).click()
  }
  await scan(` ${first.deviceSn} `)
  await expect(page.locator('.result')).toHaveText(first.password!)
  await scan(second.deviceSn)
  await expect(page.locator('.result')).toHaveText(second.password!)
  await scan('https://example.com')
  await expect(page.locator('.result')).toHaveText('获取密码失败')
})
