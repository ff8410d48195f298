import { isActive, isFrozen } from '../backend/world/business/holdings'
import { phones, signIn } from './session'
import { expect, seen, test } from './test'

test('tabs with numbers for keys change at a tap and then stay', async ({ page, service }) => {
  await signIn(page, service)
  await page.goto('/#/pages/gallery/index?section=tabs-and-tiles')
  await seen(page, '三月前十名').waitFor()
  await seen(page, '周排行榜').click()
  await expect(seen(page, '本周前十名')).toBeVisible()
  await page.clock.runFor(1000)
  await expect(page.locator('.ui-tabs .is-active')).toHaveText('周排行榜')
})

test('a tap on a card reaches what it hit and nothing behind; one of two tabs with alike values is chosen', async ({ page, service }) => {
  await signIn(page, service)
  await page.goto('/#/pages/gallery/index?section=cards')
  const [goal, plan] = [0, 1].map((index) => page.locator('.record-card').nth(index))
  await goal.getByText('编辑').click()
  await plan.getByText('复盘').click({ force: true }) // can't be done
  await plan.locator('.headline-action .wd-icon').click()
  await plan.getByText('周岚').click()
  await expect(page.getByTestId('events')).toHaveText('edit,删除计划,卡片')
  await expect(goal).toContainText('创建时间--')
  await expect(goal.getByText('私教会员')).toHaveCount(1)
  await expect(plan.locator('.metrics')).toContainText('0训练节数')

  const tab = (text: string) => page.locator('.tag-select .option').filter({ hasText: text })
  const active = page.locator('.tag-select .active')
  await expect(active).toHaveText('全部')
  for (const text of ['全部', '高风险', '低风险']) await tab(text).click()
  await expect(active).toHaveText('低风险')
  await page.getByText('筛选').click() // the list loads
  await tab('中风险').click()
  await expect(active).toHaveText('低风险')
  await expect(page.getByTestId('events')).toHaveText('edit,删除计划,卡片,低风险')
})

test("a member's card is chosen for renewal and delayed", async ({ page, service }) => {
  const me = await signIn(page, service, phones.storeManager)
  const { cards, members } = service.world
  const card = cards.find((held) => isActive(held) && !isFrozen(held) && held.expireTime && !held.useStoreId)!
  const holder = members.find(({ userId }) => userId === card.userId)!
  holder.storeId = service.world.stores[0].id
  const cancelled = { ...card, id: 1, cardId: 1, spuName: '已经退掉的卡', status: 3, finishSource: 3 }
  cards.push(cancelled)
  const end = new Date(card.expireTime!).getTime()

  await page.goto('/#/pages/gallery/index?section=holdings')
  await seen(page, '会员').click()
  await page.locator('.base-search input').filter({ visible: true }).fill(holder.phone)
  await page.keyboard.press('Enter')
  await seen(page, holder.name).click()
  await seen(page, '确认').click()

  await seen(page, '续卡/课').click()
  await expect(seen(page, card.spuName)).toBeVisible()
  await expect(seen(page, cancelled.spuName)).toBeHidden()
  await seen(page, card.spuName).click()
  await seen(page, '确认').click()

  await seen(page, '延时所选').click()
  const days = page.locator('.wd-popup input').filter({ visible: true })
  await days.fill('-5')
  await seen(page, '确认').click()
  await expect(seen(page, '延时天数须为正整数')).toBeVisible()
  await days.fill('30')
  await seen(page, '确认').click()
  await expect(seen(page, '请输入延时原因').nth(0)).toBeVisible()
  await page.locator('.wd-popup textarea').filter({ visible: true }).fill('闭馆维修')
  await seen(page, '确认').click()
  await expect(seen(page, '延时申请已提交')).toBeVisible()
  await expect(seen(page, '成功1次')).toBeVisible()

  expect(new Date(card.expireTime!).getTime() - end).toBe(30 * 24 * 3600 * 1000)
  expect(service.world.cardDelays.at(-1)).toMatchObject({ cardId: card.cardId, delayReason: '闭馆维修', operatorName: me.name })
})
