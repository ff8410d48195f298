import { signIn } from './session'
import { expect, seen, test, type Page } from './test'

const card = (page: Page, title: string) => page.locator('.message').filter({ hasText: title }).first()

test.beforeEach(async ({ page, service }) => {
  await signIn(page, service)
  await page.goto('/')
})

test('messages are read, searched, followed to their page and all marked as read', async ({ page, service }) => {
  await page.getByTestId('nav-msg').click()
  await expect(page.locator('.toolbar')).toContainText('5')
  await expect(card(page, '新的预约待确认')).toContainText('1小时前')

  service.disturb('POST /message/site/edit/readSite', { fail: '服务繁忙' })
  await card(page, '系统维护通知').click()
  await expect(seen(page, '服务繁忙')).toBeVisible()
  await expect(card(page, '系统维护通知')).toHaveClass(/unread/)
  await card(page, '系统维护通知').click()
  await expect(card(page, '系统维护通知')).not.toHaveClass(/unread/)
  await expect(page.locator('.toolbar')).toContainText('4')

  const search = page.locator('.wd-search input')
  await search.fill(' 新公告 ')
  await search.press('Enter')
  await expect(card(page, '系统维护通知')).toHaveCount(0)
  expect(service.calls('GET /message/site/search/page').at(-1)).toMatchObject({ searchName: '新公告', page: '0', size: '20' })
  await card(page, '新公告').click()
  await expect(seen(page, '公告详情')).toBeVisible()
  await page.getByTestId('back').filter({ visible: true }).click()

  await seen(page, '全部已读').click()
  await expect(page.locator('.toolbar .count')).toHaveText('0')
  await page.getByTestId('back').filter({ visible: true }).click()
  await expect(page.getByTestId('nav-msg')).not.toHaveClass(/unread/)
})

test('an announcement is read with its attachment and loses its dot', async ({ page, service }) => {
  await page.getByTestId('nav-notice').click()
  const unread = page.locator('.detail-card .unread')
  await expect(unread).toHaveCount(3)
  await seen(page, '四月排班表已发布').click()
  await expect(seen(page, '如需调班，请在本周五前与店长确认。')).toBeVisible()
  const download = page.waitForEvent('download')
  await seen(page, '四月排班表.pdf').click()
  expect((await download).suggestedFilename()).toMatch(/\.pdf$/)

  await page.getByTestId('back').filter({ visible: true }).click()
  await expect(unread).toHaveCount(2)
  expect(service.calls('GET /message/notice/search/detail')).toHaveLength(1)
})

test('an announcement that does not load can be asked for again', async ({ page, service, expectedErrors }) => {
  expectedErrors.push('获取详情失败')
  service.disturb('GET /message/notice/search/detail', { fail: '服务繁忙' })
  await page.getByTestId('nav-notice').click()
  await seen(page, '四月排班表已发布').click()
  await expect(seen(page, '服务繁忙')).toBeVisible()
  await page.locator('uni-button').filter({ hasText: '重新加载', visible: true }).click()
  await expect(seen(page, '请各门店核对班次')).toBeVisible()
})
