import type { Held } from '../backend/world/business/holdings'
import { ready } from './controls'
import { keep, signIn } from './session'
import { button, expect, seen, test, type Page } from './test'

const items = (page: Page) => page.locator('.holding-item').filter({ visible: true })
const addDays = (day: string, days: number) => new Date(Date.parse(`${day.slice(0, 10)}T00:00:00Z`) + days * 86_400_000).toISOString().slice(0, 10)

async function giveDays(page: Page, days: string) {
  await page.locator('.wd-popup input').filter({ visible: true }).fill(days)
  await page.locator('.wd-popup textarea').filter({ visible: true }).fill('春节闭馆')
  await button(page, '确认').click()
}

test('a card is given days and they are taken back: the lists follow', async ({ page, service }) => {
  await signIn(page, service)
  await page.goto('/#/pages/business/index')
  const first = items(page).filter({ hasText: '延时' }).first()
  const cardNo = /ID (\d+)/.exec((await first.textContent())!)![1]
  const card = service.world.cards.find((held) => held.cardNo === cardNo)!
  const [before, after] = [card.expireTime!.slice(0, 10), addDays(card.expireTime!, 5)]
  const row = items(page).filter({ hasText: cardNo })

  await row.locator('uni-button').filter({ hasText: '延时' }).click()
  await giveDays(page, '5')
  await expect(row).toContainText(after)

  await seen(page, '会员卡延时记录').click()
  await row.click()
  await expect(seen(page, '春节闭馆')).toBeVisible()
  await button(page, '撤销延时').click()
  await expect(seen(page, '暂无延时记录')).toBeVisible()
  await page.goBack()
  await expect(row).toContainText(before)
  expect(service.calls('POST /cardDelay/edit/cancelDelay')).toHaveLength(1)
})

test('many cards are chosen over several pages, kept after a refusal and delayed once', async ({ page, service, expectedErrors }) => {
  expectedErrors.push('保存失败')
  await signIn(page, service)
  await page.goto('/#/pages/business/index')
  await seen(page, '生效中').click()
  await seen(page, '批量编辑').click()
  await expect(items(page).first()).toBeVisible()
  await seen(page, '全选').click()
  await expect(seen(page, '已选择10条')).toBeVisible()
  await page.locator('.end').filter({ visible: true }).scrollIntoViewIfNeeded()
  await expect(items(page).nth(10)).toBeAttached()
  await items(page).nth(10).click()
  await expect(seen(page, '已选择11条')).toBeVisible()

  const delay = 'POST /cardDelay/edit/delay'
  service.disturb(delay, { fail: '服务繁忙', delay: 2000 })
  await button(page, '批量延时').click()
  await giveDays(page, '3')
  await page.goBack() // the popup stays while it sends
  await expect(seen(page, '服务繁忙')).toBeVisible()
  await expect(seen(page, '已选择11条')).toBeVisible()
  await button(page, '确认').click()
  await expect(seen(page, '已选择0条')).toBeVisible()
  expect(service.calls(delay)).toHaveLength(2)
  const { cardIds } = service.calls(delay)[1] as { cardIds: Held['cardId'][] }
  expect(new Set(cardIds).size).toBe(11)
  expect(service.world.cardDelays.map(({ cardId }) => cardId).sort()).toEqual([...cardIds].sort())
})

test('a deposit is taken, and paid back whole; the account says so', async ({ page, service }) => {
  await signIn(page, service)
  await keep(page, 'businessActiveTab', 3)
  await page.goto('/#/pages/business/index')
  const account = page.locator('.person-card').filter({ hasText: '退定金', visible: true }).first()
  const name = (await account.locator('.name').textContent())!
  const before = (await account.textContent())!
  await account.locator('uni-button').filter({ hasText: '收定金' }).click()
  await ready(page, '现金收款').click()
  await button(page, '已完成现金收款').click()
  await button(page, '查看合同').click()
  expect(service.calls('POST /order/deposit/sign')).toMatchObject([{ orderAmount: 50_000 }])
  service.disturb('GET /deposit/search/balancePage', { delay: 3000 })
  await page.goBack()
  await expect(account).toHaveText(before) // the new balance is paid back all the same
  const member = service.world.members.find((person) => person.name === name)!
  member.phone = '13900000000' // the list still has the old one
  const refund = account.locator('uni-button').filter({ hasText: '退定金' })
  const reason = page.locator('textarea').filter({ visible: true })
  service.disturb('GET /member/common/detail', { delay: 3000 })
  await refund.click()
  await reason.fill('会员搬家')
  await button(page, '下一步').click()
  await expect(button(page, '取消')).toHaveClass(/is-disabled/)
  await page.goBack() // before it is sent
  service.disturb('GET /member/common/detail', { delay: 1500 })
  await refund.click()
  await expect(seen(page, name)).toBeVisible()
  await ready(page, '下一步').click()
  await expect(seen(page, '请输入退款原因')).toBeVisible()
  await reason.fill('会员搬家')
  await button(page, '下一步').click()
  await expect(seen(page, '退款申请已提交')).toBeVisible()
  expect(service.calls('POST /order/deposit/refund')).toMatchObject([{ refundReason: '会员搬家', phone: member.phone }])
  await button(page, '完成').click()
  const emptied = page.locator('.person-card').filter({ hasText: name, visible: true }).first()
  await expect(emptied).toContainText('可用余额（￥）0')
  await emptied.locator('.name').click()
  await expect(button(page, '收定金')).toBeVisible()
})

test('a signing record opens in full, and the list keeps its place', async ({ page, service }) => {
  await signIn(page, service)
  await page.goto('/#/pages/business/sign-contract?type=2')
  await page.locator('.tile').filter({ hasText: '续课', visible: true }).click()
  await expect(items(page).first()).toContainText('续课')
  await items(page).nth(5).click({ trial: true })
  await expect(items(page).nth(5)).toBeInViewport() // by then the app knows how far it has rolled
  await items(page).nth(5).click()
  await expect(seen(page, '续课业务详情')).toBeVisible()
  await expect(seen(page, '原私教课信息')).toBeVisible()
  await seen(page, '关联合同信息').click()
  await expect(seen(page, /^HT\d+/)).toBeVisible()
  await page.goBack()
  await expect(items(page).nth(5)).toBeInViewport()
  await expect(page.locator('.tile.active').filter({ visible: true })).toHaveText('续课')
})
