import { chip, pick } from './controls'
import { phones, signIn } from './session'
import { button, expect, seen, test, type Page } from './test'

const row = (page: Page, text: string) => page.locator('.row', { hasText: text }).filter({ visible: true }).first()
const cell = (page: Page, label: string) => page.locator('.selector-cell', { hasText: label })
const mask = (page: Page) => page.getByTestId('drawer-mask').filter({ visible: true })
const confirmed = (page: Page) => page.getByTestId('confirmed')

/** A keyboard's search key. */
async function search(page: Page, text: string) {
  const input = page.locator('.search-box input').filter({ visible: true })
  await input.fill(text)
  await input.press('Enter')
}

test('a choice holds until it is confirmed, and is there again at the next opening', async ({ page, service }) => {
  await signIn(page, service)
  await page.goto('/#/pages/gallery/index?section=selector-staff-store')

  await cell(page, '跟进人').click()
  await expect(seen(page, '选择跟进人')).toBeVisible()
  await row(page, '宋以宁').click()
  await button(page, '取消').click()
  await expect(cell(page, '跟进人')).toContainText('请选择')

  await cell(page, '跟进人').click()
  await expect(row(page, '宋以宁')).not.toHaveClass(/is-selected/)
  await search(page, '陈')
  await expect(row(page, '宋以宁')).toHaveCount(0)
  await row(page, '陈嘉树').click()
  await button(page, '确认').click()
  await expect(cell(page, '跟进人')).toContainText('陈嘉树')
  await expect(confirmed(page)).toContainText('陈嘉树')

  // Before the list has come.
  service.disturb('GET /staff/listByStore', { delay: 2000 })
  await cell(page, '跟进人').click()
  await button(page, '确认').click()
  await expect(button(page, '确认')).toBeHidden()
  await expect(confirmed(page)).toContainText('陈嘉树')

  // When the list lacks who was chosen, and has somebody without an account.
  const others = [{ id: 9, operatorId: 9, name: '陈知远', status: 1 }, { id: 8, name: '陈行之', status: 1 }]
  service.disturb('GET /staff/listByStore', { body: { code: 0, data: others } })
  await cell(page, '跟进人').click()
  await expect(row(page, '陈知远')).toBeVisible()
  await button(page, '确认').click()
  await expect(button(page, '确认')).toBeHidden()
  await expect(confirmed(page)).toContainText('陈嘉树')

  await cell(page, '跟进人').click()
  await expect(row(page, '陈嘉树')).toHaveClass(/is-selected/)
  await row(page, '陈嘉树').click()
  await button(page, '确认').click()
  await expect(confirmed(page)).toHaveText('null')
})

test('members without a store are asked for when the stores are shown, not at the tick', async ({ page, service }) => {
  await signIn(page, service)
  await page.goto('/#/pages/gallery/index?section=selector-staff-store')
  const stores = () => service.calls('GET /store/allList')

  await cell(page, '归属门店').click()
  await expect(row(page, '湖滨店')).toBeVisible()
  await button(page, '取消').click()
  await seen(page, '无归属门店').click()
  await expect(page.locator('.without-store')).toHaveClass(/is-checked/)
  expect(stores()).toHaveLength(1)
  await cell(page, '归属门店').click()
  await expect.poll(stores).toHaveLength(2)
  expect(stores()[1]).toMatchObject({ storeId: '0' })
})

test('several choices outlive a search, and the back key closes the drawer only', async ({ page, service }) => {
  await signIn(page, service)
  await page.goto('/#/pages/gallery/index')
  await seen(page, 'selector-staff-store').click()

  await cell(page, '多个员工').click()
  await row(page, '宋以宁').click()
  await search(page, '陈')
  await expect(row(page, '暂不分配')).toBeVisible()
  await row(page, '陈嘉树').click()
  await button(page, '确认').click()
  await expect(cell(page, '多个员工')).toContainText('宋以宁,陈嘉树')

  await cell(page, '四百家').click()
  await expect(row(page, '1号店')).toBeVisible()
  await page.goBack()
  await expect(row(page, '1号店')).toHaveCount(0)
  await expect(cell(page, '四百家')).toBeVisible()
  expect(page.url()).toContain('selector-staff-store')
})

test('back closes a drawer also on the first page, which only the next press leaves', async ({ page, service, expectedErrors }) => {
  expectedErrors.push('localStorage') // the browser's empty page, to which it leads, keeps no session
  await signIn(page, service)
  await page.goto('/#/pages/member/index')
  for (const time of ['first', 'second']) {
    await page.locator('.search-pill').filter({ visible: true }).click()
    await expect(mask(page), time).toBeVisible()
    await page.goBack()
    await expect(mask(page)).toBeHidden()
    await expect(seen(page, '筛选')).toBeVisible()
  }
  await page.goBack()
  await expect(page).toHaveURL('about:blank')
})

test('a member is searched by kind and name, and named for an id from outside', async ({ page, service }) => {
  await signIn(page, service)
  await page.goto('/#/pages/gallery/index?section=selector-people')
  await expect(page.locator('.search-pill').nth(1)).not.toContainText('请输入')

  await page.locator('.search-pill').first().click()
  await seen(page, '持卡会员').click()
  const first = page.locator('.row').filter({ visible: true }).first()
  await expect(first).toBeVisible()
  const name = await first.locator('.name').innerText()
  await search(page, name)
  await row(page, name).click()
  await button(page, '确认').click()
  await expect(page.locator('.search-pill').first()).toContainText(`${name}(1`)
  await page.locator('.search-pill').first().getByTestId('clear-person').click()
  await expect(confirmed(page)).toHaveText('会员 null')
})

test('a filter reaches its page on submit, a reset at once, a dismissal never', async ({ page, service }) => {
  await signIn(page, service)
  await page.goto('/#/pages/gallery/index')
  await seen(page, 'filter-drawer').click()
  const field = (title: string) => page.locator('.filter-item', { hasText: title })
  const submitted = page.getByTestId('submitted')

  await button(page, '打开筛选').click()
  await chip(page, '期限卡').click()
  await mask(page).click({ position: { x: 10, y: 400 } })
  await expect(field('卡种')).toBeHidden()

  await button(page, '打开筛选').click()
  await expect(field('卡种').locator('.is-chosen')).toHaveText('次卡')
  await chip(page, '抖音').click()
  await field('归属门店').locator('.selector-cell').click()
  await row(page, '湖滨店').click()
  await button(page, '确认').click()
  await expect(field('归属门店')).toContainText('湖滨店')
  const wheel = page.locator('.wd-picker__action').filter({ hasText: '完成', visible: true })
  await field('状态').locator('.wd-picker__cell').click()
  await expect(wheel).toBeInViewport({ ratio: 1 })
  await page.goBack()
  await expect(wheel).not.toBeInViewport()
  await expect(field('状态')).toBeVisible()
  // The wheel shows its first entry, so that is what 完成 takes.
  await field('状态').locator('.wd-picker__cell').click()
  await pick(page)
  await button(page, '提交').click()
  await expect(submitted).toContainText('"kind": 1')
  const values = JSON.parse(await submitted.innerText())
  expect(values).toMatchObject({ signed: ['2026-03-01', '2026-03-18'], stores: [101], status: 1, added: null, orderNo: '' })
  expect(values.sourceId).toEqual(expect.any(Number))

  await button(page, '打开筛选').click()
  await button(page, '重置').click()
  await mask(page).click({ position: { x: 10, y: 400 } })
  await expect(field('卡种')).toBeHidden()
  await button(page, '打开筛选').click()
  await expect(field('归属门店')).toContainText('请选择')
  await expect(page.locator('.is-chosen')).toHaveCount(0)
})

test.describe('what a filter offers can be asked for again in its drawer:', () => {
  for (const { words, path, request, times, option } of [
    { words: 'words of the brand', path: 'member/follow-record', request: 'GET /brand/dict/list', times: 4, option: '电话' },
    { words: 'options of a list', path: 'business/index', request: 'GET /card/common/productCardTag/list', times: 2, option: '亲子' },
  ] as const)
    test(words, async ({ page, service, expectedErrors }) => {
      expectedErrors.push('获取选项失败')
      await signIn(page, service, phones.headOffice)
      for (let time = 0; time < times; time++) service.disturb(request, { fail: '暂不可用' })
      await page.goto(`/#/pages/${path}`)
      await expect(seen(page, '暂不可用')).toBeVisible()
      await page.locator('.filter-row .filter').filter({ visible: true }).click()
      await expect(seen(page, '加载失败，点击重试')).toBeVisible()
      await seen(page, '加载失败，点击重试').click()
      await expect(seen(page, option)).toBeVisible()
    })
})
