import { personOf } from '../backend/names'
import type { Service } from '../backend/service'
import { addDays } from '../backend/world/clock'
import { isLead } from '../backend/world/member/records'
import { agree, chooseDays, chooseRow, line, pick } from './controls'
import { phones, signIn } from './session'
import { button, expect, seen, test, type Page } from './test'

/** What staff do for members in the course of a day. */
const rows = (page: Page) => page.locator('.base-card').filter({ visible: true })
const held = (page: Page) => page.locator('.held-item').filter({ visible: true })

/** A running card of the first store that is all its holder has. */
function onlyCard({ world }: Service, cardKind: number) {
  const isOnly = (userId: number) => [...world.cards, ...world.courses].filter((entry) => entry.userId === userId).length === 1
  return world.cards.find(
    (card) =>
      card.cardKind === cardKind && card.status === 2 && card.freezeStatus !== 2 && card.useStoreType === 1 &&
      card.availableCount > 20 && isOnly(card.userId) && !world.leaves.some(({ userId }) => userId === card.userId),
  )!
}

test("an advisor's morning: birthdays, a follow-up, a trial card and a coupon for a lead", async ({ page, service }) => {
  const staff = await signIn(page, service, phones.advisor)
  const lead = service.world.members.find((person) => isLead(person) && person.storeId === 101)!
  Object.assign(lead, { birthday: '1996-03-19', staffId: staff.id })

  await page.goto('/#/pages/member/birthday')
  await expect(seen(page, lead.name)).toBeVisible()

  await page.goto(`/#/pages/member/details?id=${lead.userId}&memberType=0`)
  await seen(page, '写跟进').click()
  await seen(page, '请选择跟进方式').click()
  await pick(page, '微信')
  await page.locator('textarea').filter({ visible: true }).fill('祝生日快乐，约了周六来试练')
  await button(page, '确认').click()
  await expect(seen(page, '约了周六来试练')).toBeVisible()

  // The list tells less of a card than its own record, which may fail at first; and a tap may come before it.
  service.disturb('POST /card/common/list', { body: { code: 0, data: [{ spuId: 2013, spuName: '七日体验卡', cardType: 3 }] } })
  service.disturb('GET /card/common/detail', { fail: '系统繁忙' })
  service.disturb('GET /card/common/detail', { delay: 2000 })
  await button(page, '赠体验卡').click()
  await seen(page, '请选择会员卡').click()
  await chooseRow(page, '七日体验卡')
  await button(page, '确认').click()
  await expect(seen(page, '请选择会员卡')).toBeVisible()
  await button(page, '确认').dispatchEvent('click')
  await expect(held(page).filter({ hasText: '七日体验卡' }).first()).toBeVisible()

  await button(page, '赠代金券').click()
  await seen(page, '请选择代金券').click()
  await chooseRow(page)
  await button(page, '确认').click()
  await expect(seen(page, '赠送成功')).toBeVisible()
  // The message of the gift before may still stand.
  await expect.poll(() => service.world.coupons.at(-1)).toMatchObject({ userId: lead.userId })

  await page.goto('/#/pages/member/follow-record')
  await expect(rows(page).first()).toContainText('约了周六来试练')
})

test('a leave moves the end of a card by the days that the member was away', async ({ page, service }) => {
  const staff = await signIn(page, service)
  const card = onlyCard(service, 2)
  const [before, after] = [card.expireTime!, addDays(card.expireTime!, 4)].map((time) => new RegExp(time.slice(0, 10).replace(/-/g, '.')))
  await page.goto(`/#/pages/member/details?id=${card.userId}&memberType=1`)
  await expect(held(page)).toContainText(before)
  await button(page, '会员请假').click()
  await line(page, '请假结束时间').locator('.link-value').click()
  await chooseDays(page, 28)
  await expect(seen(page, '11天')).toBeVisible()
  await button(page, '确定').click()
  await expect(held(page)).toContainText('请假中')
  expect(service.calls('POST /memberLeave/edit/add')).toMatchObject([
    { leaveStartTime: '2026-03-18', leaveEndTime: '2026-03-28', applyOperatorId: String(staff.id) },
  ])

  service.world.clock.set('2026-03-22 09:00:00')
  await button(page, '销假').click()
  await agree(page)
  await expect(held(page)).toContainText(after)

  await page.goto('/#/pages/member/member-leave-record')
  await rows(page).filter({ hasText: personOf(service.world, card.userId)!.name }).first().click()
  await seen(page, '销假变更记录').click()
  const change = page.locator('.ui-card').filter({ hasText: '销假后到期时间' })
  await expect(change).toContainText(card.spuName)
  await expect(change).toContainText(after)
})

test('an entry written down by hand takes a visit, and its cancellation gives it back', async ({ page, service }) => {
  await signIn(page, service)
  const card = onlyCard(service, 1)
  const { availableCount: visits } = card
  await page.goto(`/#/pages/member/details?id=${card.userId}&memberType=1`)
  await expect(held(page)).toContainText(`剩余${visits}次`)
  await button(page, '会员入场').click()
  await seen(page, '请选择入场会员卡').click()
  await chooseRow(page, card.spuName)
  await seen(page, '请选择入场时间').click()
  await pick(page)
  await button(page, '确认').click()
  await expect(held(page)).toContainText(`剩余${visits - 1}次`)

  await page.goto('/#/pages/member/member-appear-records')
  await expect(rows(page).first()).toContainText(/2026-03-18 10:26.*手动录入/s)
  await rows(page).first().getByText('取消入场').click()
  await agree(page)
  await expect(seen(page, '操作成功')).toBeVisible()
  await expect(rows(page).filter({ hasText: '手动录入' })).toHaveCount(0)
  await page.goBack()
  await expect(held(page)).toContainText(`剩余${visits}次`)
})

test('a face is taken once the member has heard what for, and the profile knows it', async ({ page, service }) => {
  await signIn(page, service)
  const person = personOf(service.world, onlyCard(service, 1).userId)!
  person.hasFace = false
  await page.goto(`/#/pages/member/face-capture?userId=${person.userId}`)
  await button(page, '拍照录入').click()
  await expect(button(page, '确认并拍照')).toHaveClass(/is-disabled/)
  await page.locator('.notice').evaluate((notice) => (notice.closest('.uni-scroll-view')!.scrollTop = 9999))
  const picture = page.waitForEvent('filechooser')
  await button(page, '确认并拍照').click()
  await (await picture).setFiles({ name: 'face.png', mimeType: 'image/png', buffer: Buffer.from('face') })
  await expect(seen(page, '人脸采集成功')).toBeVisible()
  expect(person.hasFace).toBe(true)
})

test('head office gives several leads a store at once; what was ticked survives the next page', async ({ page, service }) => {
  await signIn(page, service, phones.headOffice)
  await page.goto('/#/pages/member/batch-operation?listType=lead')
  await button(page, '分配门店').click()
  await expect(seen(page, '请先选择会员')).toBeVisible()
  await expect(rows(page)).toHaveCount(10)
  await rows(page).first().click()
  await expect(async () => {
    await rows(page).last().scrollIntoViewIfNeeded()
    await expect(rows(page)).not.toHaveCount(10, { timeout: 200 })
  }).toPass()
  await rows(page).last().click()
  await expect(seen(page, /已选择\s*2\s*条/)).toBeVisible()

  await button(page, '分配门店').click()
  await chooseRow(page, '城西店')
  await expect(seen(page, '分配门店成功')).toBeVisible()
  const [{ storeId, userIds }] = service.calls('POST /member/changeStore') as { storeId: number; userIds: number[] }[]
  expect([storeId, new Set(userIds).size]).toEqual([102, 2])
  await expect(seen(page, /已选择\s*0\s*条/)).toBeVisible()
})
