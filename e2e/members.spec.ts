import type { RequestName } from '../backend/requests'
import type { Service } from '../backend/service'
import { TypeTag } from '../backend/world/member/records'
import { chip, chooseRow, inDrawer } from './controls'
import { leave, phones, signIn } from './session'
import { expect, seen, test, type Page } from './test'

const memberTab = '/#/pages/member/index'
type List = 'lead' | 'card' | 'course'
/** The lists stand side by side: a text may be in all of them. */
const inList = (page: Page, list: List) => page.getByTestId(`list-${list}`)
const cards = (page: Page, list: List) => inList(page, list).locator('.member-item')
const tile = (page: Page, list: List, name: string) => inList(page, list).locator('.tile').filter({ hasText: name }).first()
const lastCall = (service: Service, request: RequestName) => service.calls(request).at(-1)

test('a store manager gives two leads the same follower and pages to the end', async ({ page, service }) => {
  await signIn(page, service)
  const firstPage = page.waitForResponse(/page_leads/)
  await page.goto(memberTab)
  const { data } = await (await firstPage).json()
  await expect(cards(page, 'lead')).toHaveCount(10)

  const [name, other] = await cards(page, 'lead').locator('.name').allInnerTexts()
  for (const lead of [name, other].map((text) => cards(page, 'lead').filter({ hasText: text }).first())) {
    await lead.getByText('分配会员跟进人').click()
    await chooseRow(page, '韩东篱')
    await expect(lead).toContainText('韩东篱/')
  }

  await page.reload()
  await expect(cards(page, 'lead').filter({ hasText: name }).first()).toContainText('韩东篱/')

  await expect(async () => {
    await cards(page, 'lead').last().scrollIntoViewIfNeeded()
    await expect(inList(page, 'lead').getByText('没有更多了')).toBeVisible({ timeout: 200 })
  }).toPass({ timeout: 60_000 })
  expect(lastCall(service, 'GET /member/search/page_leads')).toMatchObject({ page: String(data.pages - 1) })
})

test('status tiles, the member search and the filter drawer narrow the card members', async ({ page, service }) => {
  await signIn(page, service)
  await page.goto(memberTab)
  await seen(page, '持卡会员').click()
  await tile(page, 'card', '已到期').click()
  await expect(cards(page, 'card').first()).toContainText('已到期')

  await inList(page, 'card').getByText('筛选').click()
  await chip(page, '重点').click()
  await inDrawer(page, '提交').click()
  const request = 'GET /cardMember/search/page_card_members'
  await expect.poll(() => lastCall(service, request)).toMatchObject({ tabCode: '3', userLevel: '2', storeIds: ['101'] })
  await expect(inDrawer(page, '提交')).toBeHidden()

  const member = service.world.members.find(
    ({ typeTagIds, storeId }) => storeId === 101 && typeTagIds.includes(TypeTag.CARD_MEMBER),
  )!
  await inList(page, 'card').locator('.search-pill').click()
  await expect(inDrawer(page, '确认')).toBeVisible()
  const search = page.locator('input').filter({ visible: true }).last()
  await search.fill(member.phone)
  await search.press('Enter')
  await chooseRow(page, member.phone)
  await expect.poll(() => lastCall(service, request)).toMatchObject({ userId: String(member.userId) })
})

test('a hand-over opens the right list, tab and month', async ({ page, service }) => {
  await signIn(page, service)
  await page.goto('/')
  await expect(page.getByTestId('tab-member')).toBeVisible()
  // As other pages do before they switch to the member tab.
  await leave(page, { memberActiveTab: 2, memberCardTab: 3, memberCardThisMonth: true })
  await page.getByTestId('tab-member').click()
  await expect(tile(page, 'card', '已到期')).toHaveClass(/active/)
  await expect.poll(() => lastCall(service, 'GET /cardMember/search/page_card_members')).toMatchObject({
    tabCode: '3',
    firstSignTimeBegin: '2026-03-01 00:00:00',
    firstSignTimeEnd: '2026-03-31 23:59:59',
  })

  // The list that exists already follows a second one.
  await tile(page, 'card', '全部').click()
  await page.getByTestId('tab-home').filter({ visible: true }).click()
  await leave(page, { memberActiveTab: 2, memberCardTab: 3 })
  await page.getByTestId('tab-member').filter({ visible: true }).click()
  await expect(tile(page, 'card', '已到期')).toHaveClass(/active/)
  await expect
    .poll(() => lastCall(service, 'GET /cardMember/search/page_card_members'))
    .not.toHaveProperty('firstSignTimeBegin')
})

const views = [
  { who: 'head office', phone: phones.headOffice, tab: '潜客', list: 'lead', buttons: ['分配门店', '编辑'], crossStore: 0 },
  { who: 'head office', phone: phones.headOffice, tab: '持卡会员', list: 'card', buttons: ['编辑'], crossStore: 0 },
  { who: 'a store manager', phone: phones.storeManager, tab: '持卡会员', list: 'card', buttons: ['分配私教跟进人', '分配会员跟进人', '编辑'], crossStore: 1 },
  { who: 'a coach', phone: phones.coach, tab: '持卡会员', list: 'card', buttons: ['分配私教跟进人', '分配会员跟进人'], crossStore: 1 },
] as const
for (const { who, phone, tab, list, buttons, crossStore } of views)
  test(`${who} sees their own buttons and tiles under ${tab}`, async ({ page, service }) => {
    await signIn(page, service, phone)
    await page.goto(memberTab)
    await seen(page, tab).click()
    await expect(cards(page, list).first().locator('.buttons uni-button')).toHaveText([...buttons])
    await expect(tile(page, list, '跨店会员')).toHaveCount(crossStore)
  })

test('a late answer to the old tile never replaces the newer rows', async ({ page, service }) => {
  await signIn(page, service)
  await page.goto(memberTab)
  await expect(cards(page, 'lead')).toHaveCount(10)
  const place = await tile(page, 'lead', '会员卡潜客').boundingBox()
  service.disturb('GET /member/search/page_leads', { delay: 1200 })
  const late = page.waitForResponse((response) => response.url().includes('leadType=1'))
  await tile(page, 'lead', '会员卡潜客').dispatchEvent('click')
  await expect(inList(page, 'lead').locator('.bones').first()).toBeVisible()
  expect(await tile(page, 'lead', '会员卡潜客').boundingBox()).toEqual(place)
  await tile(page, 'lead', '私教潜客').dispatchEvent('click')
  await expect(cards(page, 'lead').first()).toContainText('私教潜客')
  await late
  await expect(cards(page, 'lead').first()).toContainText('私教潜客')
  await expect(cards(page, 'lead').filter({ hasNotText: '私教潜客' })).toHaveCount(0)
})

test.describe('when the list cannot be loaded', () => {
  test.use({ expectedErrors: ['获取列表失败'] })
  test('it says why and loads again', async ({ page, service }) => {
    service.disturb('GET /member/search/page_leads', { fail: '会员列表暂不可用' })
    await signIn(page, service)
    await page.goto(memberTab)
    await expect(seen(page, '重新加载')).toBeVisible()
    await seen(page, '重新加载').click()
    await expect(cards(page, 'lead')).toHaveCount(10)
  })
})
