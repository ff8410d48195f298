import { isCardMember } from '../backend/world/member/members'
import { chooseRow } from './controls'
import { phones, signIn } from './session'
import { expect, seen, test, type Page } from './test'

const button = (page: Page, text: string) => page.locator('uni-button').filter({ hasText: text, visible: true }).first()
const rows = (page: Page) => page.locator('.member-item').filter({ visible: true })
const openPool = (page: Page, pool: string) => page.locator('.segment').getByText(pool, { exact: true }).click()

async function give(page: Page, what: string, choice: string) {
  await button(page, what).click()
  await expect(page.locator('.side-drawer').filter({ visible: true }).last()).toContainText(what)
  await chooseRow(page, choice)
}

test('a store manager finds followers for members who have none, one by one and many at once', async ({ page, service }) => {
  await signIn(page, service, phones.storeManager)
  const follower = service.world.staff.find(({ name }) => name === '宋以宁')!
  const waiting = service.world.members.filter(isCardMember)
  const names = ['甲一', '乙二', '丙三']
  waiting.forEach((person, index) => Object.assign(person, { staffId: index < 3 ? 0 : 1, storeId: 101, name: names[index] ?? '其他' }))

  await page.goto('/#/pages/performance/assignment')
  await seen(page, '持卡会员').click()
  await openPool(page, '会员跟进公海')
  await expect(rows(page)).toHaveCount(3)
  const first = await rows(page).first().locator('.name').textContent()
  await give(page, '分配会员跟进人', '宋以宁')
  await expect(rows(page)).toHaveCount(2)
  await expect(rows(page).filter({ hasText: first! })).toHaveCount(0)

  await seen(page, '批量编辑').click()
  await button(page, '分配会员跟进人').click()
  await expect(seen(page, '请先选择会员')).toBeVisible()
  await expect(rows(page)).toHaveCount(2)
  await seen(page, '全选').click()
  await expect(seen(page, /已选择\s*2\s*条/)).toBeVisible()
  await give(page, '分配会员跟进人', '宋以宁')
  await expect(seen(page, '没有符合条件的会员')).toBeVisible()
  expect(waiting.slice(0, 3).map(({ staffId }) => staffId)).toEqual([follower.id, follower.id, follower.id])

  await page.goBack()
  await expect(rows(page)).toHaveCount(0)
  // The leads of the first tab were asked for once: nobody sees them any more.
  expect(service.calls('GET /assignment/search/customer/page')).toHaveLength(1)
})

test('head office gives a lead a store, where it then waits for a follower', async ({ page, service }) => {
  await signIn(page, service, phones.headOffice)
  const leads = service.world.members.filter(({ storeId }) => !storeId)
  Object.assign(leads.at(-1)!, { name: '沈嘉宁', staffId: 0 })
  await page.goto('/#/pages/performance/assignment')
  await openPool(page, '无门店潜客')
  await rows(page).filter({ hasText: '沈嘉宁' }).click()
  await give(page, '分配门店', '城西店')
  await expect(page.locator('.ui-card').filter({ hasText: '归属门店', visible: true })).toContainText('城西店')
  await page.goBack()
  await expect(rows(page).first()).toBeVisible()
  await expect(rows(page).filter({ hasText: '沈嘉宁' })).toHaveCount(0)
  await openPool(page, '会员跟进公海')
  await expect(rows(page).filter({ hasText: '沈嘉宁' })).toContainText('城西店')
})
