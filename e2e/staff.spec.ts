import { chip, inDrawer } from './controls'
import { phones, signIn } from './session'
import { button, expect, seen, test, type Page } from './test'

/** Types into the box over a list. */
async function search(page: Page, text: string) {
  const box = page.locator('.search-bar input').filter({ visible: true })
  await box.fill(text)
  await box.press('Enter')
}

test.describe('a staff account', () => {
  test.use({ expectedErrors: ['获取详情失败'] })

  test('is found among those in force, called, and says where the person works', async ({ page, service }) => {
    const person = service.world.staff.find(({ name }) => name === '沈知行')!
    Object.assign(person, { phone: '100****1003', phoneRaw: undefined })
    await signIn(page, service, phones.headOffice)
    await page.goto('/#/pages/tenant/account-list')
    await search(page, '知')
    const cards = page.locator('.person-card').filter({ visible: true })
    await expect(cards).toHaveCount(2)
    const own = cards.filter({ hasText: '沈知行' })
    await own.getByTestId('call').click()
    await expect(seen(page, '暂无可用号码')).toBeVisible()

    service.disturb('GET /staff/detail', { fail: '员工详情暂不可用' })
    await own.click()
    await expect(page.locator('.base-empty').filter({ visible: true })).toContainText('员工详情暂不可用')
    await expect(page.getByTestId('qr-code')).toHaveCount(0)
    await button(page, '重新加载').click()
    await expect(page.getByTestId('qr-code')).toBeVisible()
    await expect(seen(page, '澜山健身总部 / 运营部 / 区域运营组')).toBeVisible()
    await page.locator('.segment').getByText('门店').click()
    await expect(seen(page, '门店 / 店务部')).toBeVisible()
  })
})

test('a role shows what it grants, and who holds it', async ({ page, service }) => {
  await signIn(page, service)
  await page.goto('/#/pages/tenant/role-permission-management')
  await seen(page, '门店角色').click()
  await page.locator('.record-card').filter({ hasText: '会籍顾问' }).click()
  const branch = (name: string) => page.locator('.branch').filter({ has: page.locator('> .row').getByText(name, { exact: true }) })
  const box = (name: string) => branch(name).locator('> .row .check')
  await expect(box('会员')).toHaveClass(/half/)
  await expect(box('编辑潜客')).toHaveClass(/checked/)
  await expect(box('训练管理')).not.toHaveClass(/checked|half/)
  await box('会员').click() // only shows
  await expect(branch('编辑潜客')).toBeVisible()
  await branch('会员').locator('> .row').click()
  await expect(branch('编辑潜客')).toHaveCount(0)
  await expect(branch('训练管理')).toBeVisible()

  await page.locator('.line').filter({ hasText: '关联账号数量' }).locator('.link').click()
  await expect(inDrawer(page, '袁野')).toBeVisible()
  await page.locator('.side-drawer input').fill('宋')
  await expect(inDrawer(page, '袁野')).toBeHidden()
  await expect(inDrawer(page, '宋以宁')).toBeVisible()
})

test("the passes of people without an account are those of one's own store", async ({ page, service }) => {
  await signIn(page, service)
  await page.goto('/#/pages/tenant/staff-management')
  await seen(page, '出入场记录').click()
  await seen(page, '筛选').click()
  await chip(page, '出场').click()
  await button(page, '提交').click()
  const request = 'GET /externalStaff/searchEntry/listStaffRecordPage'
  await expect.poll(() => service.calls(request).at(-1)).toMatchObject({ personType: '2', storeId: '101', inOutType: '0' })
  await expect(page.locator('.base-card').filter({ visible: true }).first()).toContainText(/岗位.*湖滨店.*出场/s)
})

test.describe('an organisation', () => {
  test.use({ expectedErrors: ['获取选项失败'] })

  test('is walked down to its people, and back along the way', async ({ page, service }) => {
    const [store] = service.world.stores
    store.name = '湖滨 100%&=店'
    await signIn(page, service, phones.headOffice)
    await page.goto('/#/pages/workbench/tenant/store/index')
    await page.locator('.record-card').filter({ hasText: store.name }).getByText('组织机构').click()
    const rows = page.locator('.base-card .row').filter({ visible: true })
    const trail = page.locator('.trail').filter({ visible: true })
    await expect(trail).toHaveText(store.name)
    await rows.filter({ hasText: '私教部' }).click()
    await expect(rows.filter({ hasText: '秦砚' })).toContainText(/私教经理.*教练/s)
    const coach = service.world.staff.find(({ name }) => name === '罗一舟')!
    coach.status = 3
    await rows.filter({ hasText: '私教一组 (1)' }).click()
    await button(page, '刷新').waitFor()
    coach.status = 1
    await button(page, '刷新').click()
    await expect(trail).toHaveText(`${store.name}私教部私教一组`)
    await expect(rows).toHaveText([/罗一舟/])

    service.disturb('GET /brand/search/staffList', { fail: '员工暂不可用' })
    await trail.locator('.step').last().click()
    await expect(trail).toHaveText(`${store.name}私教部`)
    await expect(rows.filter({ hasText: '私教二组' })).toBeVisible()
    await rows.filter({ hasText: '员工加载失败' }).click()
    await expect(rows.filter({ hasText: '秦砚' })).toBeVisible()
    await trail.locator('.step').first().click()
    await expect(rows.filter({ hasText: '前厅部' })).toBeVisible()
  })
})
