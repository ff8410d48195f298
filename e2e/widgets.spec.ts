import { isActive, isFrozen } from '../backend/world/business/holdings'
import { pick, retype } from './controls'
import { phones, signIn } from './session'
import { button, expect, seen, test } from './test'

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
  await retype(days, '30')
  await seen(page, '确认').click()
  await expect(seen(page, '请输入延时原因').nth(0)).toBeVisible()
  await page.locator('.wd-popup textarea').filter({ visible: true }).fill('闭馆维修')
  await seen(page, '确认').click()
  await expect(seen(page, '延时申请已提交')).toBeVisible()
  await expect(seen(page, '成功1次')).toBeVisible()

  expect(new Date(card.expireTime!).getTime() - end).toBe(30 * 24 * 3600 * 1000)
  expect(service.world.cardDelays.at(-1)).toMatchObject({ cardId: card.cardId, delayReason: '闭馆维修', operatorName: me.name })
})

test('a table made for a wide screen is moved on the phone, and narrow lines are whole', async ({ page, service }) => {
  const article = service.world.collegeContents[0]
  article.content = '<table style="width: 900px"><tr><td>周一</td><td>周日</td></tr></table><p style="line-height: 1">gjpqy</p>'
  await signIn(page, service)
  await page.goto(`/#/pages/workbench/college/details?id=${article.id}`)
  const text = page.locator('.rich-text-viewer uni-rich-text')
  await expect(text).toContainText('周日')
  const hidden = await text.evaluate((shown) => {
    shown.scrollBy(900, 900)
    return { moved: shown.scrollLeft > 400, cut: shown.scrollTop }
  })
  expect(hidden).toEqual({ moved: true, cut: 0 })
})

test('rich text gets its formats, links and pictures, and keeps nothing that expires', async ({ page, service }) => {
  await signIn(page, service)
  await page.goto('/#/pages/gallery/index?section=rich-text')
  const editor = page.locator('.rich-text-editor').first()
  const text = editor.locator('.ql-editor')
  const html = page.getByTestId('html')
  const tool = (label: string) => editor.locator('.button').getByText(label, { exact: true })

  await text.getByText('前三周').waitFor()
  await text.locator('a').click()
  await expect(editor.getByTestId('link')).toHaveClass(/active/)
  await text.press('ControlOrMeta+a')
  await page.keyboard.type('每周三练')
  await expect(html).toHaveText('<p>每周三练</p>')

  await text.press('ControlOrMeta+a')
  await tool('B').click()
  await expect(tool('B')).toHaveClass(/active/)
  await expect(html).toHaveText('<p><strong>每周三练</strong></p>')
  await tool('B').click()
  await tool('中').click()
  await editor.getByText('正文').click()
  await pick(page, 'H2')
  await expect(html).toHaveText('<h2 style="text-align: center;">每周三练</h2>')
  for (const level of ['H2', '正文', '正文']) {
    await editor.locator('.wide').click()
    await pick(page, level)
    await expect(editor.locator('.wide')).toHaveText(level)
  }
  await tool('中').click()
  await expect(html).toHaveText('<p>每周三练</p>')

  let linked = ''
  for (const [typed, shown] of [['', ''], [' velantra.test/plan ', 'https://velantra.test/plan'], ['tel:4001', 'tel:4001'], ['', '']]) {
    await text.press('ControlOrMeta+a')
    await editor.getByTestId('link').click()
    const address = page.locator('.wd-popup input').filter({ visible: true })
    await expect(address).toHaveValue(linked)
    await address.fill(typed)
    await button(page, '确定').click()
    linked = shown
    const link = shown && ` href="${shown}" rel="noopener noreferrer" target="_blank"`
    await expect(html).toHaveText(link ? `<p><a${link}>每周三练</a></p>` : '<p>每周三练</p>')
  }

  const add = async (name: string, size: number) => {
    const chooser = page.waitForEvent('filechooser')
    await editor.getByTestId('image').click()
    await (await chooser).setFiles({ name, mimeType: 'image/png', buffer: Buffer.alloc(size) })
  }
  await add('large.png', 5.2 * 1024 * 1024)
  await expect(seen(page, '图片大小不能超过5MB')).toBeVisible()
  await add('squat.png', 20)
  await expect(html).toHaveText(/<img src="oss:\/\/[^"?]+\.png" alt="squat\.png" width="60%">/)
  await text.press('End')
  await page.keyboard.type('！')
  await expect(html).toHaveText(/<img src="oss:\/\/[^"?]+\.png" alt="squat\.png" width="60%">.*！/)

  await text.press('ControlOrMeta+a')
  await text.press('Delete')
  await expect(html).toHaveText('')
})
