import type { Locator } from '@playwright/test'
import { retype } from './controls'
import { phones, signIn } from './session'
import { button, expect, seen, test } from './test'

test('a list shows whether it is empty, has failed, goes on or has ended', async ({ page, service, expectedErrors }) => {
  expectedErrors.push('获取列表失败')
  await signIn(page, service)
  await page.goto('/#/pages/gallery/index?section=paged-list')
  const rows = page.locator('.card')
  const bottom = async () => {
    await rows.last().scrollIntoViewIfNeeded()
    await rows.last().hover()
    await page.mouse.wheel(0, 3000)
  }
  await expect(rows.first()).toBeVisible()
  await seen(page, '数百行').click()
  await expect(rows.first()).toBeVisible()
  await expect(async () => {
    await bottom()
    await expect(seen(page, '没有更多了')).toBeVisible({ timeout: 500 })
  }).toPass()
  await expect(rows).toHaveCount(35)

  await page.getByText('一行', { exact: true }).click()
  await expect(rows).toHaveCount(1)
  await expect(page.getByText('没有更多了').filter({ visible: true })).toHaveCount(0)

  await page.getByText('空', { exact: true }).click()
  await expect(seen(page, '没有符合筛选条件的会员')).toBeVisible()

  await page.getByText('失败', { exact: true }).click()
  await expect(seen(page, '网络异常，稍候片刻！')).toBeVisible()
  await expect(button(page, '重新加载')).toBeVisible()

  await page.getByText('第二页失败', { exact: true }).click()
  await expect(rows).toHaveCount(10)
  await expect(seen(page, '加载失败，点此重新加载')).toBeVisible()
})

test('a rejection needs its reason, keeps it after 取消, and is sent once', async ({ page, service }) => {
  await signIn(page, service)
  await page.goto('/#/pages/gallery/index?section=buttons')
  const reason = page.locator('.reject-reason-popup input')
  await page.getByTestId('reject').click()
  await reason.fill('  ')
  await button(page, '确定').click()
  await expect(seen(page, '请输入审批不通过原因')).toBeVisible()
  await retype(reason, ' 资料不全')
  await button(page, '取消').click()
  await expect(reason).toBeHidden()

  await page.getByTestId('reject').click()
  await expect(reason).toHaveValue(' 资料不全')
  await button(page, '确定').dblclick()
  await expect(seen(page, '原因：“ 资料不全”（1次）')).toBeVisible()
  await expect(reason).toBeHidden()
})

/** As a finger does it: the second tap falls on what lies there by then, sooner for what opens at once. */
async function tapTwice(target: Locator, pause = 150) {
  await target.hover() // once the page stands still
  await target.evaluate(async (element, pause) => {
    const { x, y, width, height } = element.getBoundingClientRect()
    const tap = () => (document.elementFromPoint(x + width / 2, y + height / 2) as HTMLElement).click()
    tap()
    await new Promise((resolve) => setTimeout(resolve, pause))
    tap()
  }, pause)
}

test('the second of two quick taps is not for what the first has opened', async ({ page, service }) => {
  await signIn(page, service)
  await page.goto('/#/pages/gallery/index?section=popups')
  await tapTwice(button(page, '居中弹窗')) // it would close the popup
  await button(page, '查看合同').click()

  await page.goto('/#/pages/member/gift-card-course?type=1&memberType=1')
  const card = page.locator('.selector-cell').filter({ hasText: '请选择会员卡' })
  await expect(card.locator('.wd-cell__arrow-right')).toBeVisible()
  await tapTwice(card) // it would choose the row below the finger
  await expect(seen(page, '七日体验卡')).toBeVisible()
  await expect(page.locator('.side-drawer .is-selected')).toHaveCount(0)
})

test('the second of two quick taps is not for the page that the first has opened', async ({ page, service }) => {
  await signIn(page, service, phones.headOffice)
  await page.goto('/#/pages/workbench/business-approval/new-sig-contract')
  await tapTwice(page.locator('.task').nth(3).locator('.label').nth(1), 250) // it would approve what nobody has read
  await button(page, '不通过').click()
  await expect(seen(page, '请提交不通过原因')).toBeVisible()
  expect(service.calls('POST /approval/newly/edit/approveTask')).toEqual([])
})

test('staff of two stores change between them; the entry code is theirs', async ({ page, service }) => {
  const staff = await signIn(page, service, phones.severalSystems, 12)
  const stores = service.world.storesOf(staff)
  expect(stores.length).toBeGreaterThan(1)
  await page.goto('/')
  const menu = page.getByTestId('nav-menu')
  await expect(menu).toContainText(stores[0].name)
  await menu.click()
  await seen(page, '切换门店').click()
  await page.locator('.side-drawer').getByText(stores[1].name, { exact: true }).click()
  await button(page, '确认').click()
  await expect(seen(page, `已切换到${stores[1].name}`)).toBeVisible()
  await expect(menu).toContainText(stores[1].name)

  await page.getByTestId('nav-entry').click()
  await expect(page.getByTestId('qr-code')).toBeVisible()
  await page.getByTestId('popup-close').filter({ visible: true }).click()
  await page.getByTestId('chat').click()
  await expect(seen(page, staff.name)).toBeVisible()
})

test('a swipe over the shortcuts moves them, not the tab below', async ({ page, service }) => {
  await signIn(page, service)
  await page.goto('/#/pages/member/index')
  await seen(page, '持卡会员').click()
  const shortcuts = page.locator('.quick-operation').filter({ visible: true }).last()
  const last = shortcuts.locator('.entry').last()
  await expect(shortcuts).toBeInViewport({ ratio: 1 })
  await expect(last).not.toBeInViewport({ ratio: 1 })
  const { x, y, width, height } = (await shortcuts.boundingBox())!
  const cdp = await page.context().newCDPSession(page)
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', at?: number) =>
    cdp.send('Input.dispatchTouchEvent', { type, touchPoints: at === undefined ? [] : [{ x: at, y: y + height / 2 }] })
  await touch('touchStart', x + width - 20)
  for (let moved = 20; moved <= 240; moved += 20) await touch('touchMove', x + width - 20 - moved)
  await touch('touchEnd')
  await expect(last).toBeInViewport({ ratio: 1 })
  await expect(shortcuts).toBeInViewport({ ratio: 1 })
})
