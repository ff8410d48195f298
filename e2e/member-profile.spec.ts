import { ready } from './controls'
import { signIn } from './session'
import { expect, seen, test, type Page } from './test'

const save = (page: Page) => page.locator('.page-layout .footer').filter({ visible: true }).getByText('确认').click()
const field = (page: Page, label: string) =>
  page.locator('.form-item').filter({ visible: true, hasText: label }).locator('input, textarea').first()
const cards = (page: Page, list: string) => page.getByTestId(`list-${list}`).locator('.member-item')
const section = (page: Page, title: string) =>
  page.locator('.fold-section').filter({ visible: true, has: page.getByText(title, { exact: true }) })

/** Where the page that is seen has scrolled to. */
const scrolled = (page: Page, to?: number) =>
  page
    .locator('.page-layout .scroll')
    .filter({ visible: true })
    .last()
    .evaluate((view, top) => {
      const box = [...view.querySelectorAll('*')].find((element) => getComputedStyle(element).overflowY === 'auto')!
      if (top !== undefined) box.scrollTop = top
      return box.scrollTop
    }, to)

test.describe('a lead', () => {
  test.use({ expectedErrors: ['保存失败'] })

  test('is added in spite of a refusal, and stands at the top of the list', async ({ page, service }) => {
    await signIn(page, service)
    await page.goto('/#/pages/member/index')
    await expect(cards(page, 'lead').first()).toBeVisible()
    await seen(page, '添加潜客').click()

    await save(page)
    await expect(seen(page, '请填写会员姓名')).toBeVisible()
    await expect(seen(page, '请选择会员跟进人')).toBeVisible()
    await field(page, '会员姓名').fill('祝 100%&晴')
    await field(page, '联系方式').fill(service.world.members[0].phone)
    await seen(page, '朋友介绍').click()
    await page.locator('.wd-checkbox').filter({ visible: true, hasText: '私教课' }).click()
    await seen(page, '请选择会员跟进人').click()
    await page.locator('.side-drawer').getByText('韩东篱').click()
    await page.locator('.side-drawer .wd-button').filter({ visible: true, hasText: '确认' }).click()
    await expect(page.locator('.form-item').filter({ visible: true, hasText: '会员跟进人' })).toContainText('韩东篱')

    await save(page)
    await expect(seen(page, '已属于')).toBeVisible()
    await field(page, '联系方式').fill('19900000001')
    await save(page)
    await expect(cards(page, 'lead').first()).toContainText('祝 100%&晴')
    expect(service.calls('POST /member/edit/add').at(-1)).toMatchObject({ storeId: '101', userLevel: 1, idcard: '', coachId: '' })
  })
})

test('a member is changed from the profile: the change shows there and in the list, and the page stays where it was', async ({
  page,
  service,
}) => {
  await signIn(page, service)
  await page.goto('/#/pages/member/index')
  await seen(page, '持卡会员').click()
  await cards(page, 'card').first().locator('.name').first().click()
  await expect(section(page, '持有的会员卡').locator('.held-item').first()).toBeVisible()
  await section(page, '会员记录').getByText('合同签约记录').click()

  const place = await scrolled(page, 20)
  await page.getByTestId('edit').click()
  await field(page, '会员姓名').fill('沈嘉宁')
  await field(page, '身份证号').fill('310106199004122024')
  await field(page, '身份证号').blur()
  await expect(page.locator('.form-item').filter({ visible: true, hasText: '出生年月' })).toContainText('1990-04-12')
  await save(page)

  await expect(page.locator('.basic-info').filter({ visible: true })).toContainText('沈嘉宁')
  expect(await scrolled(page)).toBe(place)
  await expect(section(page, '会员记录').locator('.segment.chosen')).toHaveText('跟进记录')
  await page.goBack()
  await expect(cards(page, 'card').first()).toContainText('沈嘉宁')
})

test.describe('a section that fails', () => {
  test.use({ expectedErrors: ['获取详情失败', '获取列表失败'] })

  test('leaves the others working and is asked for again', async ({ page, service }) => {
    await signIn(page, service)
    const { userId } = service.world.cards.find(({ status, useStoreType }) => status === 2 && useStoreType === 1)!
    service.disturb('GET /cardMember/search/listByUserId', { fail: '会员卡暂不可用' })
    service.disturb('GET /balanceAccount/getByUser', { fail: '余额暂不可用' })
    service.disturb('GET /assignment/common/page_follow_up_members', { fail: '跟进暂不可用' })
    await page.goto(`/#/pages/member/details?id=${userId}&memberType=1`)
    const held = section(page, '持有的会员卡')
    await held.getByText('加载失败，点击重试').click()
    await expect(held.locator('.held-item').first()).toBeVisible()
    await section(page, '会员记录').getByText('加载失败，点击重试').click()
    await expect(section(page, '会员记录').getByText('加载失败')).toHaveCount(0)
  })
})

test('a member on the blacklist is marked, and may give a card back, but not renew it', async ({ page, service }) => {
  await signIn(page, service)
  const { world } = service
  const isFree = ({ status, freezeStatus, useStoreType, cardType }: (typeof world.cards)[number]) =>
    status === 2 && freezeStatus !== 2 && useStoreType === 1 && cardType !== 3
  const { userId, cardId } = world.cards.find(isFree)!
  world.blackList.push({ id: 999, userId, remark: '', createUser: 1, createTime: '2026-03-01 10:00:00' })
  await page.goto(`/#/pages/member/details?id=${userId}&memberType=1`)
  await expect(page.locator('.basic-info')).toContainText('黑名单')

  const act = async (action: string) => {
    await section(page, '持有的会员卡').locator('.held-item').filter({ hasText: '更多' }).first().getByText('更多').click()
    await page.locator('.wd-action-sheet__action').filter({ visible: true, hasText: action }).click()
  }
  await act('续卡')
  await expect(seen(page, '该会员状态异常，请联系门店工作人员')).toBeVisible()
  await expect(page).toHaveURL(/member\/details/)
  const settings = 'GET /approval/getBizSettings'
  service.disturb(settings, { delay: 500 })
  async function giveBack() {
    await act('退卡')
    await expect(page).toHaveURL(new RegExp(`order-page.*cancel-card.*userId=${userId}.*cardId=${cardId}`))
    await page.locator('textarea').filter({ visible: true }).first().fill('搬家')
    await ready(page, '下一步').click()
  }
  await giveBack()
  await expect.poll(() => service.calls(settings)).toHaveLength(1)
  await page.goBack() // before it is sent
  await giveBack()
  await expect(seen(page, '退卡/课待审核')).toBeVisible()
  expect(service.calls('POST /order/cancel/card')).toHaveLength(1)
})
