import type { Service } from '../backend/service'
import { chip, inDrawer, pick } from './controls'
import { phones, signIn } from './session'
import { button, expect, seen, test, type Page } from './test'

const note = (page: Page) => page.locator('textarea').filter({ visible: true })
const write = 'POST /member/followUp/add'
const list = 'GET /assignment/search/page_follow_up_members'

async function openForm(page: Page, service: Service) {
  const staff = await signIn(page, service)
  for (const person of service.world.members) Object.assign(person, { staffId: staff.id, name: '50%41&林' })
  await page.goto('/#/pages/member/index')
  await seen(page, '持卡会员').click()
  await page.locator('.member-item uni-button').filter({ hasText: '写跟进', visible: true }).first().click()
  return staff
}

async function choose(page: Page, label: string, option: string) {
  await seen(page, label).click()
  await pick(page, option)
}

test.describe('a follow-up', () => {
  test.use({ expectedErrors: ['保存失败'] })

  test('is written once in spite of a refusal, and stands in the records', async ({ page, service }) => {
    const staff = await openForm(page, service)
    await expect(page.locator('.form-item').filter({ hasText: '会员姓名', visible: true })).toContainText('50%41&林')
    await expect(seen(page, '请选择跟进方式')).toBeVisible()

    await button(page, '确认').click()
    await expect(page.locator('.wd-cell__error-message').filter({ visible: true })).toHaveText('请选择跟进方式')
    await choose(page, '请选择跟进方式', '微信')
    await note(page).fill('周六来试课\n带一位朋友')

    service.disturb(write, { fail: '服务繁忙' })
    await button(page, '确认').click()
    await expect(seen(page, '服务繁忙')).toBeVisible()
    await expect(note(page)).toHaveValue('周六来试课\n带一位朋友')

    await button(page, '确认').evaluate((element: HTMLElement) => [1, 2].forEach(() => element.click()))
    await expect(seen(page, '写跟进成功')).toBeVisible()
    await expect(page).toHaveURL(/member\/index/)
    expect(service.calls(write)).toHaveLength(2)
    expect(service.calls(write)[1]).toMatchObject({ type: 2, staffType: 1, storeId: 101, staffId: staff.id, images: [], memberTypeId: 1 })

    await page.goto('/#/pages/member/follow-record')
    await page.locator('.person-card').filter({ hasText: '带一位朋友' }).click()
    await expect(page.locator('.ui-card').filter({ hasText: '跟进方式' })).toContainText(/持卡会员.*微信/s)
    await expect(page.locator('.ui-card').filter({ hasText: '跟进内容' })).toContainText('周六来试课\n带一位朋友', { useInnerText: true })
    await expect(page.locator('.ui-card').filter({ hasText: '附件内容' })).toHaveCount(0)
  })
})

test('whoever goes back while it is saved stays on the list', async ({ page, service }) => {
  await openForm(page, service)
  await choose(page, '请选择跟进方式', '微信')
  service.disturb(write, { delay: 1500 })
  await button(page, '确认').click()
  await page.goBack()
  await expect(seen(page, '写跟进成功')).toBeVisible()
  await expect(seen(page, '写跟进成功')).toBeHidden()
  await expect(page).toHaveURL(/member\/index/)
})

test('who follows a lead in both ways chooses as whom to write', async ({ page, service }) => {
  const staff = await signIn(page, service)
  const [lead] = service.world.members
  Object.assign(lead, { staffId: staff.id, coachId: staff.id })
  await page.goto(`/#/pages/member/write-follow-up?id=${lead.userId}&memberType=0&name=${lead.name}&staffId=&coachId=`)
  await choose(page, '会员跟进人', '私教跟进人')
  await choose(page, '请选择跟进方式', '微信')
  await button(page, '确认').click()
  await expect.poll(() => service.calls(write)).toHaveLength(1)
  expect(service.calls(write)[0]).toMatchObject({ staffType: 2, content: '' })
  expect(service.calls(write)[0]).not.toHaveProperty('memberTypeId')
})

test('a tap that comes before the answers waits until it is known who writes, and as which follower', async ({ page, service }) => {
  const staff = await signIn(page, service, phones.coach)
  const [lead] = service.world.members
  Object.assign(lead, { staffId: 1, coachId: staff.id })
  service.disturb('GET /getInitInfo', { delay: 4000 })
  service.disturb('GET /member/common/detail', { delay: 3000 })
  await page.goto(`/#/pages/member/write-follow-up?id=${lead.userId}&memberType=0&name=${lead.name}&staffId=&coachId=`)
  await choose(page, '请选择跟进方式', '微信')
  await button(page, '确认').click()
  await expect(seen(page, '写跟进成功')).toBeVisible()
  expect(service.calls(write)).toMatchObject([{ staffId: staff.id, staffType: 2 }])
})

for (const { who, phone, store } of [
  { who: 'a store manager sees the store', phone: phones.storeManager, store: '101' },
  { who: 'head office sees all stores', phone: phones.headOffice, store: undefined },
])
  test(`in the records ${who}, and whether they are filtered`, async ({ page, service }) => {
    await signIn(page, service, phone)
    await page.goto('/#/pages/member/follow-record')
    const filter = page.locator('.filter-row .filter')
    await expect(page.locator('.person-card').first()).toBeVisible()
    await expect(filter).not.toHaveClass(/active/)
    expect((service.calls(list)[0] as { storeId?: string }).storeId).toBe(store)

    await filter.click()
    await chip(page, '短信').click()
    await inDrawer(page, '提交').click()
    await expect(filter).toHaveClass(/active/)
    await expect.poll(() => service.calls(list).at(-1)).toMatchObject({ type: '4', page: '0', sort: 'ucf.create_time,desc' })

    await filter.click()
    await inDrawer(page, '重置').click()
    await expect(filter).not.toHaveClass(/active/)
  })

test('a word of the brand that did not load is there on coming back', async ({ page, service }) => {
  await signIn(page, service)
  service.disturb('GET /brand/dict/list', { fail: '字典暂不可用' })
  await page.goto('/#/pages/member/follow-record-details?id=1')
  await expect(seen(page, '字典暂不可用')).toBeVisible()
  const way = page.locator('.ui-card').filter({ hasText: '跟进方式' })
  await expect(way).toContainText(/跟进方式\s*-/)
  await page.goto('/#/pages/workbench/operation/coupon/coupon-list')
  await page.goBack()
  await expect(way).toContainText(/跟进方式\s*(电话|微信|面谈|短信)/)
})

test.describe('a record that does not load', () => {
  test.use({ expectedErrors: ['获取详情失败'] })
  test('says why and is asked for again', async ({ page, service }) => {
    await signIn(page, service)
    const request = 'GET /assignment/search/page_follow_up_members/detail'
    service.disturb(request, { fail: '记录暂不可用' })
    await page.goto('/#/pages/member/follow-record-details?id=1')
    await expect(page.locator('.base-empty')).toContainText('记录暂不可用')
    await button(page, '重新加载').click()
    await expect(page.locator('.ui-card').first()).toBeVisible()
    expect(service.calls(request)).toHaveLength(2)
  })
})
