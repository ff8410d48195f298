import type { Service } from '../backend/service'
import { deliverCoupon } from '../backend/world/marketing/member-coupons'
import { balanceOf } from '../backend/world/order/deposits'
import { payOrder } from '../backend/world/order/orders'
import { PaymentType } from '../src/utils/enumerations/finance'
import { getHoldingStatusCode } from '../src/utils/holding-status'
import { chooseRow, findMember, inDrawer, line, popup as sheet, ready } from './controls'
import { signIn } from './session'
import { button, choosePicture, expect, now, seen, test, type Page } from './test'

const toPay = (page: Page) => page.getByTestId('pay-amount').filter({ visible: true })
const sold = 'POST /order/buy/card'

async function openOrder(page: Page, orderType: string, userId: number, cardId?: number) {
  await page.goto(`/#/pages/business/order/order-page?orderType=${orderType}&userId=${userId}${cardId ? `&cardId=${cardId}` : ''}`)
}

/** Without a row: the first. */
async function choose(page: Page, label: string, row?: string) {
  await line(page, label).locator('.link-value').click()
  await chooseRow(page, row)
}

async function type(page: Page, label: string, text: string) {
  await line(page, label).locator('input').fill(text)
  await line(page, label).locator('input').blur()
}

/** Somebody of this store who holds nothing yet, with a coupon of 300 yuan. */
function buyerWithCoupon({ world }: Service) {
  const holders = new Set([...world.cards, ...world.courses].map(({ userId }) => userId))
  const buyer = world.members.find(({ userId, storeId }) => storeId === 101 && !holders.has(userId))!
  const template = world.couponTemplates.find(({ name }) => name === '年卡满减券')!
  deliverCoupon(world, template, { userId: buyer.userId, createUser: 5004, createTime: now })
  return buyer
}

/** 澜山年卡: 365 days for 2980 yuan, less 80 by hand and 300 by the coupon. */
async function fillInYearCard(page: Page, userId: number) {
  await openOrder(page, 'buy-card', userId)
  await choose(page, '会员卡', '澜山月卡')
  await type(page, '人工调价金额', '300')
  await choose(page, '会员卡', '澜山年卡')
  await expect(toPay(page)).toHaveText('2680') // as much less as for the card before
  await type(page, '人工调价金额', '80')
  await expect(toPay(page)).toHaveText('2900')
  await line(page, '抵扣方式').getByText('代金券').click()
  await seen(page, '选择代金券').click()
  await page.locator('.coupon-item').filter({ visible: true }).click()
  await page.locator('.side-drawer').filter({ visible: true }).last().getByText('确认').click()
  await expect(toPay(page)).toHaveText('2600')
}

test('a year card is sold for what the form shows, and paid once', async ({ page, service }) => {
  await signIn(page, service)
  const { userId } = buyerWithCoupon(service)
  await fillInYearCard(page, userId)

  await button(page, '现金收款').evaluate((element: HTMLElement) => [1, 2].forEach(() => element.click()))
  await expect(sheet(page)).toContainText('￥2600')
  expect(service.calls(sold)).toHaveLength(1)
  expect(service.calls(sold)[0]).toMatchObject({ manualAmount: 8000, couponAmount: 30000, orderAmount: 260000, payAmount: 260000 })
  await button(page, '已完成现金收款').evaluate((element: HTMLElement) => [1, 2].forEach(() => element.click()))
  await expect(sheet(page)).toContainText('付款成功')
  expect(service.calls('POST /pay/payOffline')).toHaveLength(1)
  await button(page, '查看合同').click()
  await expect(page.locator('.contract')).toContainText('线下签约')
  await button(page, '办理完成').click()
  await expect(page.locator('.result')).toContainText(/线下签署（纸质合同）.*合同原价金额\(￥\)3980.*代金券抵扣金额\(￥\)300.*合同成交金额\(￥\)2600/s)

  const [card] = service.world.cards.filter((held) => held.userId === userId)
  expect(card).toMatchObject({ spuName: '澜山年卡', expireTime: '2027-04-16 23:59:59', totalCount: 395 })
  expect(service.world.coupons.find((coupon) => coupon.userId === userId)).toMatchObject({ status: 4 })
})

test('a deposit pays for a part; the order leads to its contract, which keeps the signed paper', async ({ page, service }) => {
  await signIn(page, service)
  const { world } = service
  const { userId } = world.deposits.find((deposit) => {
    const { availableBalance } = balanceOf(world, deposit.userId)
    return availableBalance > 0 && availableBalance < 288000 && personStore(service, deposit.userId) === 101
  })!
  const { totalBalance, availableBalance } = balanceOf(world, userId)
  const rest = 288000 - availableBalance
  const other = world.deposits.find((deposit) => deposit.userId !== userId && balanceOf(world, deposit.userId).availableBalance > 0)!
  await openOrder(page, 'buy-card', other.userId)
  await choose(page, '会员卡', '湖滨店10次卡')
  await type(page, '人工调价金额', '100')
  await choose(page, '会员卡', '澜山年卡') // ten days of it cost less than is taken off, which stays all the same
  await line(page, '抵扣方式').getByText('定金').click()
  await line(page, '会员姓名').locator('.link-value').click()
  await inDrawer(page, '持卡会员').click()
  await findMember(page, world.members.find((person) => person.userId === userId)!.phone!)
  await expect(toPay(page)).toHaveText(String(rest / 100))
  await button(page, '现金收款').click()
  await button(page, '已完成现金收款').click()
  await button(page, '查看合同').click()
  await button(page, '办理完成').click()
  await choosePicture(page, '合同.png')
  await expect(page.locator('.wd-upload__close')).toBeVisible()
  await button(page, '完成').click()
  await expect(seen(page, '合同图片提交成功')).toBeVisible()
  await expect(page).not.toHaveURL(/order-page/)
  expect(balanceOf(world, userId).totalBalance).toBe(totalBalance - availableBalance)

  const { orderNo, contract } = world.orders.at(-1)!
  expect(contract!.images).toHaveLength(1)
  await page.goto('/#/pages/workbench/finance-management/pay-order')
  const row = page.locator('.person-card').filter({ hasText: orderNo, visible: true })
  await expect(row).toContainText((rest / 100).toFixed(2))
  await row.getByText('查看').click()
  await expect(page.locator('.line').filter({ hasText: '实际付款金额', visible: true })).toContainText((rest / 100).toFixed(2))
  await page.locator('.link').filter({ hasText: contract!.contractNo, visible: true }).click()
  await expect(seen(page, '已生效')).toBeVisible()
})

test('more lessons than may be given are told as soon as the field is left, until enough are bought', async ({ page, service }) => {
  await signIn(page, service)
  await page.goto(`/#/pages/business/order/order-page?userId=${buyerWithCoupon(service).userId}`)
  await seen(page, '购课').click()
  service.disturb('GET /ptBusinessCourseCard/common/productCourseCard/detail', { delay: 800 })
  await choose(page, '私教产品名称', '增肌私教课')
  await type(page, '赠送数量', '2') // not before the course has come, which would undo it
  await expect(line(page, '赠送数量')).toContainText('当前最多可赠送0节')
  await type(page, '购买数量', '20')
  await expect(line(page, '赠送数量')).not.toContainText('最多可赠送')
  for (const days of ['50', '250']) await type(page, '请输入天', days) // as many as 20 lessons give, also after fewer
  await expect(line(page, '有效时间')).toContainText('2026-11-22')
})

test('the last day of a renewal can be moved once its course is chosen, also after many years', async ({ page, service }) => {
  await signIn(page, service)
  const [course] = service.world.courses
  Object.assign(course, { activeTime: '2014-03-18 00:00:00', totalDays: 4475, expireTime: '2026-06-18 23:59:59' })
  await openOrder(page, 'renew-pt-course', course.userId)
  const period = line(page, '有效时间').locator('.link-value')
  await period.click() // a calendar without a first day would never be drawn
  await choose(page, '私教产品名称', course.spuName)
  await expect(period).toContainText('2014-03-18 ~ 2026-07-')
  await period.click()
  await expect(page.locator('.wd-month__title').last()).toHaveText('2028年7月')
})

test('an order ends once the signatures that the store has left are known', async ({ page, service }) => {
  await signIn(page, service)
  await openOrder(page, 'buy-pt-course', buyerWithCoupon(service).userId)
  await choose(page, '私教产品名称', '减脂私教课')
  await type(page, '人工调价金额', '20')
  await choose(page, '私教产品名称', '增肌私教课') // begins with as many lessons, and has its end all the same
  await ready(page, '现金收款').click()
  await button(page, '已完成现金收款').click()
  expect(service.calls('POST /order/buy/course')).toMatchObject([{ validDays: 15, validEndTime: '2026-04-01', manualAmount: 2000 }])
  const signatures = 'GET /premiumApp/common/balanceAccount'
  service.disturb(signatures, { delay: 2000 })
  await button(page, '查看合同').click()
  await expect.poll(() => service.calls(signatures)).toHaveLength(1)
  await button(page, '办理完成').evaluate((element: HTMLElement) => element.click())
  await ready(page, '办理完成').click()
  await expect(page.locator('.result')).toContainText('已推送到会员端')
})

test('what a member pays after the sheet was closed is not taken again', async ({ page, service }) => {
  await signIn(page, service)
  await openOrder(page, 'buy-card', buyerWithCoupon(service).userId)
  await choose(page, '会员卡', '澜山月卡')
  await button(page, '二维码收款').click()
  await expect(page.getByTestId('qr-code')).toBeVisible()
  await page.getByTestId('sheet-close').filter({ visible: true }).click()
  const order = service.world.orders.at(-1)!
  payOrder(service.world, order, { time: now, way: PaymentType.SCAN })

  await button(page, '现金收款').click()
  await expect(sheet(page)).toContainText(order.orderNo)
  await expect(sheet(page)).toContainText('付款成功')
  expect(service.calls(sold)).toHaveLength(1)
  expect(service.calls('POST /pay/payOffline')).toHaveLength(0)
})

test('a scanned payment that takes its time is found when staff have closed its sheet', async ({ page, service }) => {
  await signIn(page, service)
  await openOrder(page, 'buy-card', buyerWithCoupon(service).userId)
  await choose(page, '会员卡', '澜山月卡')
  await button(page, '扫码收款').click()
  await sheet(page).locator('uni-button').filter({ hasText: '扫码收款' }).click()
  service.disturb('GET /pay/query', { body: { code: 0, data: { isSuccessPay: 1, status: 1 } } })
  await page.locator('.uni-modal__textarea').fill('286512345678901234')
  await page.locator('.uni-modal').getByText('确定').click()
  await expect(sheet(page)).toContainText('等待支付处理中')
  await page.getByTestId('sheet-close').filter({ visible: true }).click()
  const asked = () => service.calls('GET /pay/query')
  await expect.poll(asked).toHaveLength(1)
  await page.clock.runFor(20_000)
  expect(asked()).toHaveLength(1)

  await button(page, '扫码收款').click()
  await expect(sheet(page)).toContainText('付款成功')
  expect(service.calls(sold)).toHaveLength(1)
  expect(service.calls('POST /pay/bscPay')).toHaveLength(1)
})

test.describe('a payment whose answer gets lost', () => {
  test.use({ expectedErrors: ['收款失败', 'ERR_EMPTY_RESPONSE', 'Failed to load'] })
  test('counts if the money has come', async ({ page, service }) => {
    await signIn(page, service)
    await openOrder(page, 'buy-card', buyerWithCoupon(service).userId)
    await choose(page, '会员卡', '澜山月卡')
    await button(page, '现金收款').click()
    await expect(sheet(page)).toContainText('￥398')
    payOrder(service.world, service.world.orders.at(-1)!, { time: now, way: PaymentType.CASH })
    service.disturb('POST /pay/payOffline', { drop: true })
    await button(page, '已完成现金收款').click()
    await expect(sheet(page)).toContainText('付款成功')
  })
})

test.describe('an order that the service refuses', () => {
  test.use({ expectedErrors: ['提交失败'] })
  test('says why before any money is taken, and the form keeps what was typed', async ({ page, service }) => {
    await signIn(page, service)
    const { userId } = buyerWithCoupon(service)
    await fillInYearCard(page, userId)
    service.world.cardProducts.find(({ spuName }) => spuName === '澜山年卡')!.saleStatus = 2
    await button(page, '扫码收款').click()
    await expect(seen(page, /下架/)).toBeVisible()
    await expect(toPay(page)).toHaveText('2600')
    await expect(line(page, '人工调价金额').locator('input')).toHaveValue('80.00')
  })
})

test.describe('what does not load', () => {
  test.use({ expectedErrors: ['获取详情失败'] })
  test('a member is asked for again, and keeps the card that the order is for', async ({ page, service }) => {
    await signIn(page, service)
    const { cards, members } = service.world
    const card = cards.find((held) => getHoldingStatusCode(held) === 2 && held.cardType !== 3)!
    service.disturb('GET /member/common/detail', { fail: '服务繁忙' })
    service.disturb('GET /card/common/detail', { fail: '服务繁忙' })
    await openOrder(page, 'renew-card', card.userId, card.cardId)
    await line(page, '会员姓名').getByText('加载失败，点此重试').click()
    await expect(line(page, '会员姓名')).toContainText(members.find(({ userId }) => userId === card.userId)!.name)
    // Without its product the renewal would cost nothing.
    await type(page, '续卡购买', '10')
    await ready(page, '下一步').click()
    await expect(line(page, '会员卡')).toContainText('请选择会员卡')
    expect(service.calls('POST /order/renew/card')).toEqual([])
    await line(page, '会员卡').getByText('加载失败，点此重试').click()
    await expect(line(page, '会员卡')).toContainText(card.spuName)
  })

  test('a card goes with its member when another is chosen', async ({ page, service }) => {
    await signIn(page, service)
    const { userId, cardId } = service.world.cards.find((held) => getHoldingStatusCode(held) === 2 && held.cardType !== 3)!
    service.disturb('GET /cardBusiness/common/memberCardDetail', { fail: '服务繁忙' })
    await openOrder(page, 'cancel-card', userId, cardId)
    await expect(line(page, '会员卡')).toContainText('加载失败')
    await choose(page, '会员姓名')
    await expect(line(page, '会员卡')).toContainText('请选择会员卡')
  })
})

const changes = [
  { kind: 'renew-card', fill: (page: Page) => type(page, '续卡购买', '10') },
  { kind: 'upgrade-card', fill: (page: Page) => choose(page, '请选择会员卡', '澜山两年尊享卡') },
  { kind: 'transfer-card', fill: (page: Page) => choose(page, '转入会员姓名') },
  { kind: 'cancel-card', fill: (page: Page) => line(page, '合同撤销原因').locator('textarea').fill('搬家') },
  {
    kind: 'renew-pt-course',
    async fill(page: Page) {
      await expect(line(page, '续课购买数量').locator('input')).toHaveValue(/\d/) // what the course comes with
      await type(page, '续课购买数量', '3')
    },
  },
  { kind: 'upgrade-pt-course', fill: (page: Page) => choose(page, '请选择私教产品', '全能私教半年包') },
  { kind: 'transfer-pt-course', fill: (page: Page) => choose(page, '转入会员') },
  { kind: 'cancel-pt-course', fill: (page: Page) => type(page, '退课服务费', '100') },
]

for (const { kind, fill } of changes)
  test(`${kind} begins from what the member holds and ends with its result`, async ({ page, service }) => {
    await signIn(page, service)
    const { world } = service
    const isCourse = kind.endsWith('course')
    const held = (isCourse ? world.courses : world.cards).find(
      (entry) => getHoldingStatusCode(entry, isCourse) === 2 && entry.cardType !== 3 && entry.totalDays && personStore(service, entry.userId) === 101,
    )!
    await openOrder(page, kind, held.userId, held.cardId)
    await expect(line(page, isCourse ? '私教产品名称' : '会员卡')).toContainText(held.spuName)
    await fill(page)
    const cash = ready(page, '现金收款')
    await expect(cash.or(ready(page, '下一步'))).toBeVisible()
    if (await cash.isVisible()) {
      await cash.click()
      await button(page, '已完成现金收款').click()
      await button(page, '查看合同').click()
    } else await button(page, '下一步').click()
    if (!kind.startsWith('cancel')) await ready(page, '办理完成').click()
    await expect(page.locator('.result')).toBeVisible()
    await expect(page.locator('.result')).toContainText(/审核|签署/)
  })

const personStore = ({ world }: Service, userId: number) => world.members.find((person) => person.userId === userId)?.storeId
