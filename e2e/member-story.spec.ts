import type { Service } from '../backend/service'
import { sign } from '../backend/world/order/orders'
import { chooseIn, fillBooking } from './booking'
import { chip, chooseRow, findMember, inDrawer, line, pick, ready } from './controls'
import { goOnAs, phones, signIn } from './session'
import { button, expect, now, seen, test, type Page } from './test'

const coach = '罗一舟'
const member = { name: '顾晚舟', phone: '19900000011' }
const friend = { name: '程知夏', phone: '19900000012' }

const input = (page: Page, label: string) => line(page, label).locator('input')
/** Takes somebody of the list that the field opens. */
async function choosePerson(page: Page, label: string, name: string) {
  await line(page, label).locator('.link-value').click()
  await chooseRow(page, name)
}
const row = (page: Page, kind: string, text: string) => page.locator(kind).filter({ hasText: text, visible: true }).first()
/** Sends a form, which closes. */
async function save(page: Page, name: string, done: string) {
  const form = page.url()
  await button(page, name).click()
  await expect(seen(page, done)).toBeVisible()
  await expect(page).not.toHaveURL(form)
}

async function addLead(page: Page, { name, phone }: typeof member, more: () => Promise<void>) {
  await page.goto('/#/pages/member/edit')
  await input(page, '会员姓名').fill(name)
  await input(page, '联系方式').fill(phone)
  await line(page, '获客来源').getByText('朋友介绍').click()
  await line(page, '消费意向').getByText('私教课').click()
  await choosePerson(page, '会员跟进人', '韩东篱')
  await more()
  await save(page, '确认', '新增成功')
}

/** A course comes with a count of its own, which a new one replaces. */
async function buyLessons(page: Page, label: string, count: string) {
  await expect(input(page, label)).toHaveValue(/\d/)
  await input(page, label).fill(count)
  await input(page, label).blur()
}

/** Up to the result of an order whose products are chosen. An electronic contract is signed on the member's own phone. */
async function payCash(page: Page, { world }: Service) {
  await ready(page, '现金收款').click()
  await button(page, '已完成现金收款').click()
  await button(page, '查看合同').click()
  await ready(page, '办理完成').click()
  await expect(page.locator('.result')).toBeVisible()
  const order = world.orders.at(-1)!
  if (!order.contract!.signTime) sign(world, order, now)
}

test.use({ actionTimeout: 15_000 })
test('a lead becomes a member, trains, renews with a coupon and brings a friend: all pages tell the same', async ({ page, service }) => {
  test.slow()
  const { world } = service
  await signIn(page, service)

  // The coach gets hours, the lead a coach.
  await page.goto('/#/pages/workbench/tenant/coach/schedule-management')
  await page.locator('.tile', { hasText: '工作中' }).filter({ visible: true }).click()
  await row(page, '.coach-card', coach).getByText('去排课').click()
  await page.getByTestId('delete-range').first().click()
  await button(page, '保存').click()
  await expect(row(page, '.coach-card', coach)).toBeVisible()
  await addLead(page, member, () => choosePerson(page, '私教跟进人', coach))
  const { userId } = world.members.at(-1)!

  // Lessons are sold: a lead no more.
  await page.goto(`/#/pages/business/order/order-page?orderType=buy-pt-course&userId=${userId}`)
  await line(page, '私教产品名称').locator('.link-value').click()
  await chooseRow(page, '增肌私教课')
  await buyLessons(page, '购买数量', '10')
  await payCash(page, service)
  expect(service.calls('POST /order/buy/course')).toMatchObject([{ performanceOwnerName: coach }])
  const held = () => world.courses.filter((entry) => entry.userId === userId)
  expect(held()).toMatchObject([{ availableCount: 10 }])

  // The coach asks, sets a goal and plans.
  await goOnAs(page, service, phones.coach, `pages/business/survey-health/edit?userId=${userId}`)
  await line(page, '健康问卷模板').click()
  await pick(page, world.questionnaires[0].name)
  await expect(seen(page, '当前模板')).toBeVisible()
  await chip(page, '良好').click()
  await save(page, '保存', '保存成功')
  await page.goto(`/#/pages/business/training-goal/edit?userId=${userId}`)
  await chip(page, '增肌').click()
  await line(page, '期望多久达成目标').click()
  await pick(page, '3个月')
  await seen(page, '添加核心量化指标').click()
  await line(page, '指标类型').click()
  await pick(page, '肌肉量')
  await line(page, '变化方向').click()
  await pick(page, '增加')
  await input(page, '变化数值').fill('20')
  await input(page, '目标数值').fill('60')
  await save(page, '保存', '保存成功')
  await page.goto(`/#/pages/business/training-plan/edit?userId=${userId}`)
  await line(page, '关联训练目标').locator('.wd-picker__cell').click()
  await pick(page, `${member.name}-增肌-2026031810`)
  await line(page, '训练计划模板').locator('.wd-picker__cell').click()
  await pick(page, '增肌入门12周')
  await page.getByText('保存', { exact: true }).filter({ visible: true }).click()
  await expect(seen(page, '保存成功')).toBeVisible()
  await expect(page).not.toHaveURL(/training-plan/)

  // A class within the hours that were set; nobody comes in the morning.
  await goOnAs(page, service, phones.storeManager, `pages/business/reservation-edit?mode=add&memberId=${userId}&storeId=101`)
  await fillBooking(page)
  await chooseIn(page, '教练', coach)
  await line(page, '上课时段').locator('.link-value').click()
  await expect(page.locator('.slot', { hasText: /^(09|10|11):/ })).toHaveCount(0)
  await page.locator('.slot:not(.booked)').last().click()
  await button(page, '确定').click()
  await button(page, '确认').click()
  await expect(page).toHaveURL(/reservation-management/)
  const lesson = world.classes.find(({ places }) => places.some((place) => place.userId === userId))!
  expect(lesson).toMatchObject({ coachId: 1014, scheduleStartTime: expect.stringMatching(/^2026-03-18 (1[4-9]|2)/) })

  // Head office sends a coupon, and the store takes it off the renewal.
  await goOnAs(page, service, phones.headOffice, 'pages/workbench/operation/coupon/coupon-send')
  await button(page, '选择会员').click()
  await inDrawer(page, '私教会员').click()
  await findMember(page, member.phone)
  await button(page, '下一步').click()
  await button(page, '选择代金券').click()
  await row(page, '.side-drawer .coupon-item', '私教满减券').click()
  await button(page, '确认').click()
  await button(page, '下一步').click()
  await save(page, '确认发送', '发放任务提交成功')
  const renewal = `pages/business/order/order-page?orderType=renew-pt-course&userId=${userId}&cardId=${held()[0].cardId}`
  await goOnAs(page, service, phones.storeManager, renewal)
  await buyLessons(page, '续课购买数量', '30')
  await line(page, '抵扣方式').getByText('代金券').click()
  await seen(page, '选择代金券').click()
  await row(page, '.coupon-item', '私教满减券').click()
  await button(page, '确认').click()
  await payCash(page, service)

  // The friend whom the member brings buys a card.
  await addLead(page, friend, async () => {
    await line(page, '推荐人').locator('.link-value').click()
    await inDrawer(page, '私教会员').click()
    await findMember(page, member.phone)
  })
  const invited = world.members.at(-1)!
  expect(invited).toMatchObject({ name: friend.name, referrerId: userId })
  await page.goto(`/#/pages/business/order/order-page?orderType=buy-card&userId=${invited.userId}`)
  await page.reload() // the renewal stands at the same address but for its query
  await choosePerson(page, '会员卡', '澜山月卡')
  await payCash(page, service)

  await page.goto('/#/pages/workbench/operation/invite-activity/invite-activity-list')
  await seen(page, '进行中').click()
  await row(page, '.base-card', '老友带新友').click()
  await expect(row(page, '.data-table .line', member.name)).toContainText('1')

  // The friend misbehaves, and isn't served any more.
  await page.goto('/#/pages/workbench/operation/blacklist/add')
  await seen(page, '请选择会员').click()
  await inDrawer(page, '持卡会员').click()
  await findMember(page, friend.phone)
  await save(page, '确定', '添加成功!')
  await page.goto('/#/pages/business/index')
  await row(page, '.holding-item', friend.name).getByText('续卡').click()
  await expect(seen(page, '该会员状态异常，请联系门店工作人员')).toBeVisible()

  // Figures, orders, records and profiles.
  await page.goto('/#/pages/index/index')
  await row(page, '.member-figures', '私教会员数据').getByText('复购会员数').click()
  await expect(row(page, '.occasion-person', member.name)).toContainText('9100')
  await page.goto('/#/pages/workbench/operation/coupon/coupon-record')
  await expect(row(page, '.coupon-item', member.name)).toContainText('已使用')
  await page.goto('/#/pages/workbench/finance-management/pay-order')
  await expect(page.locator('.person-card').filter({ hasText: member.name, visible: true })).toHaveCount(2)
  await expect(page.locator('.person-card').filter({ hasText: friend.name, visible: true })).toHaveCount(1)
  await page.goto(`/#/pages/member/details?id=${userId}&memberType=2`)
  await expect(row(page, '.held-item', '增肌私教课')).toContainText('40')
  await page.goto(`/#/pages/business/training-plan/edit?userId=${userId}`)
  for (const [tab, text] of [['训练目标', '肌肉量'], ['签约信息', '续课'], ['健康档案', '良好']]) {
    await page.locator('.member-profile-card').getByText(tab).first().click()
    await expect(page.locator('.member-profile-card')).toContainText(text)
  }
  await page.goto('/#/pages/business/training-plan/list')
  await expect(row(page, '.record-card', member.name)).toContainText('增肌入门12周')

  await goOnAs(page, service, phones.coach, 'pages/business/reservation-management')
  await expect(seen(page, member.name)).toBeVisible()
})
