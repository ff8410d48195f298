import type { Service } from '../backend/service'
import { agree, chip, chooseDays, chooseRow, findMember, inDrawer, line, pick, popup } from './controls'
import { goOnAs, phones, signIn } from './session'
import { button, expect, seen, test, type Page } from './test'

/** What head office and the stores do to win members and to keep others out. */
const operation = 'pages/workbench/operation'
const cards = (page: Page, text: string) => page.locator('.base-card').filter({ hasText: text, visible: true })
const textIn = (page: Page, label: string) => line(page, label).locator('input')

/** Somebody of the first store who holds nothing yet. */
function newcomer({ world }: Service) {
  const holders = new Set([...world.cards, ...world.courses].map(({ userId }) => userId))
  return world.members.find(({ userId, storeId }) => storeId === 101 && !holders.has(userId))!
}

async function chooseCard(page: Page) {
  await line(page, '会员卡').locator('.link-value').click()
  await chooseRow(page, '澜山年卡')
}

/** Those of the member whose order is open. */
async function openCoupons(page: Page) {
  await chooseCard(page)
  await line(page, '抵扣方式').getByText('代金券').click()
  await seen(page, '选择代金券').click()
}

test('a coupon from its template to the till: made, sent, listed, and used once', async ({ page, service }) => {
  test.slow()
  await signIn(page, service, phones.headOffice)
  const { userId, phone, name } = newcomer(service)
  await page.goto(`/#/${operation}/coupon/coupon-list`)
  await button(page, '创建代金券').click()
  await button(page, '确定').click()
  await expect(line(page, '使用范围')).toContainText('请选择使用范围')
  await textIn(page, '代金券名称').fill('春日办卡券')
  await textIn(page, '代金券金额').fill('120.555')
  await line(page, '使用范围').getByText('签约卡课').click()
  await line(page, /^有效期(?!类型)/).locator('.link-value').click()
  await chooseDays(page, 18, 25)
  await button(page, '确定').click()
  await expect(cards(page, '春日办卡券')).toContainText('2026-03-18 ~ 2026-03-25')

  await cards(page, '春日办卡券').getByText('编辑').click()
  await line(page, '满减条件').getByText('消费满减').click()
  await line(page, '使用条件').locator('input').fill('1000')
  await button(page, '确定').click()
  await expect(cards(page, '春日办卡券')).toContainText('消费满1000.00元可用')

  await button(page, '代金券发送').click()
  await button(page, '选择会员').click()
  await findMember(page, phone)
  await button(page, '下一步').click()
  await button(page, '选择代金券').click()
  await page.locator('.side-drawer .coupon-item').filter({ hasText: '春日办卡券' }).click()
  await inDrawer(page, '确认').click()
  await button(page, '下一步').click()
  await button(page, '确认发送').click()
  await expect(cards(page, '春日办卡券')).toContainText('已发放1')
  await expect(cards(page, '春日办卡券').getByText('编辑')).toHaveCount(0)

  await goOnAs(page, service, phones.storeManager, `pages/business/order/order-page?orderType=buy-card&userId=${userId}`)
  await openCoupons(page)
  await cards(page, '春日办卡券').click()
  await inDrawer(page, '确认').click()
  await expect(page.getByTestId('pay-amount').filter({ visible: true })).toHaveText('2859.44')
  await button(page, '现金收款').click()
  await button(page, '已完成现金收款').click()
  await button(page, '查看合同').click()
  await button(page, '办理完成').click()

  await page.goto(`/#/${operation}/coupon/coupon-record`)
  await expect(cards(page, '春日办卡券')).toContainText(new RegExp(`已使用.*${name}`))
  await page.goto(`/#/pages/member/coupon-list?userId=${userId}`)
  await expect(cards(page, '春日办卡券')).toContainText('已使用')
  await page.goto(`/#/pages/business/order/order-page?orderType=buy-card&userId=${userId}`)
  await page.reload()
  await openCoupons(page)
  await expect(cards(page, '春日办卡券')).toContainText('不满足可用状态')
})

test('who is put on the blacklist buys nothing until they are taken off it', async ({ page, service }) => {
  await signIn(page, service)
  const { userId, phone, name } = newcomer(service)
  await page.goto(`/#/${operation}/blacklist/black-list`)
  await seen(page, '添加黑名单').click()
  await button(page, '确定').click()
  await expect(page.locator('.wd-cell__error-message').filter({ visible: true })).toHaveText('请选择会员')
  await page.locator('.nobody').click()
  await findMember(page, phone)
  await expect(seen(page, '湖滨店')).toBeVisible()
  await page.locator('textarea').filter({ visible: true }).fill('  多次拖欠费用 ')
  await button(page, '确定').click()
  await expect(cards(page, name)).toContainText('多次拖欠费用')
  expect(service.calls('POST /blackList/edit/add')).toEqual([{ userId: String(userId), remark: '多次拖欠费用' }])

  await page.goto(`/#/pages/business/order/order-page?orderType=buy-card&userId=${userId}`)
  await chooseCard(page)
  await button(page, '现金收款').click()
  await expect(seen(page, '该会员状态异常，请联系门店工作人员')).toBeVisible()
  expect(service.calls('POST /order/buy/card')).toEqual([])

  await page.goto(`/#/${operation}/blacklist/black-list`)
  await seen(page, '历史记录').click()
  await expect(cards(page, name)).toHaveCount(0)
  await seen(page, '会员黑名单').click()
  await cards(page, name).getByText('移除').click()
  await agree(page)
  await expect(cards(page, name)).toHaveCount(0)
  await seen(page, '历史记录').click()
  await expect(cards(page, name)).toContainText('移除人')
})

test('a store takes only its own members off the blacklist', async ({ page, service }) => {
  await signIn(page, service)
  const { world } = service
  const [own, other] = [101, 102].map((storeId) => world.members.find((member) => member.storeId === storeId)!)
  world.blackList = [own, other].map(({ userId }, id) => ({ id, userId, remark: '', createUser: 5001, createTime: '2026-03-01 10:00:00' }))
  await page.goto(`/#/${operation}/blacklist/black-list`)
  await expect(cards(page, own.name)).toContainText('移除')
  await expect(cards(page, other.name)).toHaveCount(0)
})

test('a referral activity: set up with a cut cover, changed without a loss, called off', async ({ page, service, expectedErrors }) => {
  expectedErrors.push('Unexpected end of JSON input') // on a phone the kit's cropper moves without its animation, and says so
  await signIn(page, service, phones.headOffice)
  await page.goto(`/#/${operation}/invite-activity/invite-activity-list`)
  await cards(page, '夏日邀请季').getByText('删除').click()
  await agree(page)
  await expect(cards(page, '夏日邀请季')).toHaveCount(0)
  await seen(page, '进行中').click()
  await cards(page, '老友带新友').getByText('结束').click()
  await agree(page)
  await expect(cards(page, '老友带新友')).toHaveCount(0)

  await button(page, '创建活动').click()
  await button(page, '确定').click()
  const faults = page.locator('.wd-cell__error-message').filter({ visible: true })
  await expect(faults.filter({ hasText: '请选择会员卡' })).toHaveCount(2)
  await seen(page, '奖励代金券').click()
  await expect(faults.filter({ hasText: '请选择代金券' })).toHaveCount(1)
  await seen(page, '奖励会员卡').click()
  await textIn(page, '活动名称').fill('春日双人行')
  await line(page, '活动时间').locator('.link-value').click()
  await chooseDays(page, 20, 27)
  const chooser = page.waitForEvent('filechooser')
  await line(page, '活动头图').locator('.add').click()
  await (await chooser).setFiles('src/static/logo.png')
  await page.locator('.wd-img-cropper').waitFor()
  await page.goBack()
  await page.getByTestId('retry-upload').click()
  await page.locator('.wd-img-cropper uni-button').click()
  await expect(line(page, '活动头图').locator('.wd-upload__close')).toBeVisible()
  await seen(page, '+ 添加条件').click()
  await line(page, '达成条件').locator('.wd-picker').click()
  await pick(page, '被邀请人购买会员卡')
  await line(page, '达成条件').locator('.wd-picker').click()
  await expect(popup(page)).toBeInViewport({ ratio: 1 })
  await popup(page).getByText('被邀请人完成私教消课').click()
  await popup(page).getByText('取消', { exact: true }).click()
  await seen(page, '请选择会员卡').click()
  await chooseRow(page, '七日体验卡')
  await seen(page, '不设置奖励').click()
  await expect(line(page, '达成条件')).toContainText('被邀请人购买会员卡') // the other was called off
  await button(page, '确定').click()
  await seen(page, '待开始').click()
  await expect(cards(page, '春日双人行')).toContainText('2026-03-20~2026-03-27')
  const [{ coverImg: [cover], ...made }] = service.calls('POST /inviteActivity/edit/add') as { coverImg: string[] }[]
  expect(cover).toMatch(/^files\/uploads\//)
  expect(made).toMatchObject({ inviterReward: { productSpuId: expect.any(Number), productSkuId: expect.any(Number) } })
  expect(made).not.toHaveProperty('inviteeReward')

  await cards(page, '春日双人行').getByText('编辑').click()
  await textIn(page, '活动名称').fill('春日双人行，同练更有劲')
  await button(page, '确定').click()
  await expect(cards(page, '同练更有劲')).toBeVisible()
  const [changed] = service.calls('POST /inviteActivity/edit')
  expect(changed).toMatchObject({ ...made, coverImg: [cover], id: expect.any(String), activityName: '春日双人行，同练更有劲' })
})

test('a store reads how an activity went, page by page, and changes nothing', async ({ page, service }) => {
  await signIn(page, service)
  await page.goto(`/#/${operation}/invite-activity/invite-activity-list`)
  await seen(page, '已结束').click()
  await expect(cards(page, '全年好友计划')).toBeVisible()
  await expect(button(page, '创建活动')).toHaveCount(0)
  await cards(page, '全年好友计划').click()
  const rows = page.locator('.data-table .line').filter({ visible: true })
  await expect(rows).toHaveCount(11)
  const first = await rows.nth(1).innerText()
  await button(page, '下一页').click()
  await expect(rows.nth(1)).not.toHaveText(first)
  await expect(button(page, '上一页')).toBeEnabled()
})

test('the college finds a document by its category and plays a video', async ({ page, service, expectedErrors }) => {
  await signIn(page, service)
  // The filter asks for them again.
  expectedErrors.push('分类暂不可用')
  service.disturb('GET /college/categorize/search/categorize', { fail: '分类暂不可用' })
  await page.goto('/#/pages/workbench/college/index')
  await expect(seen(page, '分类暂不可用')).toBeVisible()
  await seen(page, '筛选').click()
  await chip(page, '签约与收款').click()
  await inDrawer(page, '提交').click()
  await cards(page, '发放和使用代金券').click()
  await expect(seen(page, '操作步骤')).toBeVisible()
  await page.goBack()
  await seen(page, '功能介绍视频').click()
  await expect(page.locator('.video').filter({ visible: true })).toHaveCount(2)
  await seen(page, '深蹲常见错误').click()
  await expect(popup(page).locator('video')).toHaveAttribute('src', /clip\.mp4/)
})
