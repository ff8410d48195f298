import { phones, signIn } from './session'
import { button, expect, seen, test, type Page } from './test'

const card = (page: Page, title: string) =>
  page.locator('.backlog, .member-figures, .store-ranking').filter({ hasText: title, visible: true })

test('a store manager decides approvals on the home page', async ({ page, service }) => {
  await signIn(page, service)
  await page.goto('/')
  const tasks = card(page, '待办事项').locator('.line:not(.head)')
  const numbers = () => tasks.locator('.link:not(:has(.name))').allTextContents()
  await expect(tasks).toHaveCount(5)
  const [first, second] = await numbers()

  await tasks.locator('uni-button').first().click()
  await button(page, '通过').click()
  await expect(seen(page, '操作成功')).toBeVisible()
  await expect.poll(numbers).not.toContain(first)

  await tasks.locator('uni-button').first().dispatchEvent('click')
  await button(page, '不通过').click()
  await page.locator('.reject-reason-popup input').fill('资料不全')
  await button(page, '确定').click()
  await expect.poll(numbers).not.toContain(second)
  expect(service.calls('POST /approval/newly/edit/approveTask')).toMatchObject([
    { approveResult: 'approved', approveComment: '' },
    { approveResult: 'rejected', approveComment: '资料不全' },
  ])

  await card(page, '待办事项').getByText('退款待审批').dblclick() // neither tap spoils the other's answer
  await expect(tasks.first()).toBeVisible()

  const asked = () => service.calls('GET /approval/newly/search/taskPage').length
  const before = asked()
  await card(page, '待办事项').getByText('需我关注').click()
  await card(page, '待办事项').getByText('待我审批').click()
  await expect(tasks.first()).toBeVisible()
  expect(asked()).toBe(before + 1)
})

test('a figure leads to as many people as it says', async ({ page, service }) => {
  // As many as the list shows at once.
  const { world } = service
  world.cards = world.cards.filter(({ userId }) => userId % 2)
  await signIn(page, service)
  // Also for a tap that comes before it is known what is granted.
  service.disturb('GET /chooseSystem', { delay: 3000 })
  await page.goto('/')
  const figure = card(page, '持卡会员数据').locator('.figure').filter({ hasText: '即将到期会员数' })
  await expect(figure.locator('.value')).toHaveText(/^[1-9]$/)
  const count = Number(await figure.locator('.value').textContent())
  await figure.click()
  await expect(page.locator('.member-item').filter({ visible: true })).toHaveCount(count)
})

test('who may not see the people is told so', async ({ page, service }) => {
  await signIn(page, service, phones.coach)
  await page.goto('/')
  await card(page, '持卡会员数据').getByText('生效中会员数').click()
  await expect(seen(page, '暂无该功能权限，请联系管理员开通')).toBeVisible()
  await expect(card(page, '待办事项').locator('.segment')).toHaveText(['数据导出待审批'])
})

test.describe('a ranking that fails', () => {
  test.use({ expectedErrors: ['获取详情失败'] })
  test('spoils nothing else, and is asked for again', async ({ page, service }) => {
    await signIn(page, service, phones.headOffice)
    service.disturb('POST /report/rank/presenceRank', { fail: '统计服务繁忙' })
    await page.goto('/')
    const people = card(page, '门店客流和实时人数排名')
    await expect(people.locator('.value')).toHaveCount(3)
    await expect(card(page, '门店坪效排名').locator('.value')).toHaveCount(3)
    service.disturb('POST /report/rank/presenceRank', { fail: '统计服务繁忙' })
    await people.locator('.option').last().click()
    await expect(people).toContainText('统计服务繁忙')
    await button(page, '重新加载').click()
    await expect(people.locator('.value')).toHaveCount(3)
  })
})

test('the workbench opens the business tab at the panel that was meant', async ({ page, service }) => {
  await signIn(page, service)
  await page.goto('/#/pages/workbench/index')
  await seen(page, '私教业务').click()
  await expect(page).toHaveURL(/business\/index/)
  await expect(page.locator('.tab.active').filter({ hasText: '私教' }).filter({ visible: true }).first()).toBeVisible()
})

test('a report shows its figures by platform, then by staff member', async ({ page, service }) => {
  await signIn(page, service)
  await page.goto('/#/pages/report/index')
  await seen(page, '团购核销统计').click()
  const cards = page.locator('.statistic-card')
  await expect(cards).toHaveCount(3)
  await expect(cards.first()).toContainText(/全部.*10\.00.*¥84,041,312\.31/)
  await expect(page.locator('.pie-card')).toHaveCount(2)

  await page.locator('.search-field').filter({ hasText: '维度' }).click()
  await page.locator('.wd-radio').filter({ hasText: '人员', visible: true }).click()
  service.disturb('GET /role/search/rolePage', { body: { code: 0, data: { records: [] } } })
  await button(page, '确定').click()
  await expect(seen(page, '暂无角色')).toBeVisible()
  await expect(cards).toHaveCount(9)
  await cards.first().click()
  await expect(page.locator('.report-popup')).toContainText(/门店003.*¥1\.01/)
})
