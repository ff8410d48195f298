import { agree, pick, popup } from './controls'
import { phones, signIn } from './session'
import { button, choosePicture, expect, seen, test } from './test'

const twice = (element: HTMLElement) => [1, 2].forEach(() => element.click())
const approvals = '/#/pages/workbench/business-approval'
const finance = '/#/pages/workbench/finance-management'

test('a refund is lowered, approved once, and stands among refunds and expenses', async ({ page, service }) => {
  await signIn(page, service, phones.headOffice)
  await page.goto(`${approvals}/refund`)
  const task = page.locator('.task').filter({ hasText: '修改金额' }).first()
  const refundNo = (await task.locator('.number').textContent())!
  const refund = service.world.refunds.find((entry) => entry.refundNo === refundNo)!
  await task.getByText('修改金额').click()
  await popup(page).locator('input').fill('12.5')
  await button(page, '确定').click()
  const lowered = page.locator('.task').filter({ hasText: refundNo })
  await expect(lowered.locator('.sum')).toHaveText('12.5')
  await lowered.getByText('通过', { exact: true }).evaluate(twice)
  await expect(lowered).toHaveCount(0)
  expect(service.calls('POST /approval/refund/edit/approveTask')).toHaveLength(1)
  expect(refund).toMatchObject({ refundAmount: 1250, status: 2 })

  await page.goto(`${finance}/pay-order?tabCode=2`)
  await expect(page.locator('.person-card').filter({ hasText: refundNo })).toContainText(/退款成功.*12\.50/s)
  await page.goto(`${finance}/flow-list`)
  await seen(page, '支出').click()
  await expect(page.locator('.person-card').filter({ hasText: '¥12.50' })).toContainText(refund.spuName)
})

test('a contract for the phone is signed on paper instead; photos of signed papers are kept', async ({ page, service }) => {
  await signIn(page, service)
  const contractOf = (number: string) => service.world.orders.find(({ contract }) => contract?.contractNo === number)!.contract!
  const first = (text: string) => page.locator('.person-card').filter({ hasText: text, visible: true }).first()
  const numberOf = async (text: string) => (await first(text).locator('.headline').innerText()).match(/合同号 (\S+)/)![1]
  await page.goto('/#/pages/workbench/contract/list')
  await seen(page, '待签署').click()
  const waiting = await numberOf('已签署')
  await first('已签署').getByText('已签署').click()
  await agree(page)
  await expect(page.locator('.person-card').filter({ hasText: waiting })).toHaveCount(0)
  expect(contractOf(waiting)).toMatchObject({ signType: 1, status: 30 })

  await seen(page, '已生效').click()
  const inForce = await numberOf('编辑')
  await first('编辑').getByText('编辑').click()
  service.disturb('GET /oss/getSignature', { delay: 1000 }) // the photo is still on its way when it is to be saved
  await choosePicture(page, '合同.png')
  await page.locator('.wd-upload__preview').waitFor()
  await button(page, '确认').evaluate(twice)
  await expect(page).toHaveURL(/contract\/list/)
  expect(contractOf(inForce).images).toHaveLength(1)
  expect(service.calls('POST /contract/edit/uploadContractImage')).toHaveLength(1)
})

test('what the bank refused to pay back is paid by hand, with the proof', async ({ page, service }) => {
  await signIn(page, service)
  const refund = service.world.refunds.find(({ storeId, status, refundEvent }) => storeId === 101 && status === 3 && refundEvent !== 1)!
  await page.goto(`${finance}/pay-order?tabCode=2`)
  const row = page.locator('.person-card').filter({ hasText: refund.refundNo })
  await row.getByText('线下退款', { exact: true }).last().click()
  await button(page, '确定').click()
  await expect(seen(page, '请上传附件凭证')).toBeVisible()
  await seen(page, '请选择支付渠道').click()
  await pick(page)
  await choosePicture(page, '回单.png')
  await expect(seen(page, '请上传附件凭证')).toBeHidden()
  await button(page, '确定').evaluate(twice)
  await expect(row).toContainText('退款成功')
  expect(service.calls('POST /finance/payment/refundOrder/refundOffline')).toMatchObject([{ refundNo: refund.refundNo, refundChannel: 1 }])
  await row.getByText('查看').click()
  await expect(page.locator('.line').filter({ hasText: '退款证据' }).locator('uni-image')).toHaveCount(1)
})

test.describe('a batch of approvals', () => {
  test.use({ expectedErrors: ['审批失败'] })
  test('goes on past a refusal and is then no success; what is rejected shows why', async ({ page, service }) => {
    await signIn(page, service, phones.headOffice)
    await page.goto(`${approvals}/new-sig-contract`)
    await seen(page, '批量编辑').click()
    const tasks = page.locator('.task')
    await tasks.first().waitFor()
    const numbers = await tasks.locator('.number').allTextContents()
    for (const index of [0, 1, 2]) await tasks.nth(index).click()
    service.disturb('POST /approval/newly/edit/approveTask', { fail: '审批人已变更' })
    await page.locator('.footer').getByText('通过', { exact: true }).click()
    await expect(seen(page, '审批人已变更')).toBeVisible()
    await expect(page.locator('.task').filter({ hasText: numbers[1] })).toHaveCount(0)
    await expect(page.locator('.task').filter({ hasText: numbers[0] })).toBeVisible()
    await expect(seen(page, '审批通过成功')).toBeHidden()
    expect(service.calls('POST /approval/newly/edit/approveTask')).toHaveLength(3)
    const contract = service.world.orders.find((order) => order.contract?.contractNo === numbers[2])!.contract!
    expect(contract.approval?.result).toBe('approved')

    await tasks.first().getByText('不通过').click()
    await page.locator('.reject-reason-popup input').fill('资料不全')
    await button(page, '确定').click()
    await seen(page, '审批未通过').click()
    await expect(tasks.filter({ hasText: numbers[0] })).toContainText('资料不全')
  })
})

test('who taps the next task until it reacts never approves the one that moves up to its place', async ({ page, service }) => {
  await signIn(page, service, phones.headOffice)
  await page.goto(`${approvals}/new-sig-contract`)
  const approve = page.locator('.task').getByText('通过', { exact: true })
  await approve.nth(1).waitFor()
  service.disturb('GET /approval/newly/search/taskPage', { delay: 600 })
  await approve.nth(1).evaluate(async (next, first) => {
    const { x, y } = next.getBoundingClientRect()
    const top = () => document.querySelector('.task .number')!.textContent
    const approved = top()
    ;(first as HTMLElement).click()
    while (top() === approved) {
      await new Promise(requestAnimationFrame)
      ;(document.elementFromPoint(x + 1, y + 1) as HTMLElement).click()
    }
  }, await approve.first().elementHandle())
  await expect(page.locator('.task .is-disabled')).toHaveCount(0)
  expect(service.calls('POST /approval/newly/edit/approveTask')).toHaveLength(1)
})

test('a voucher is redeemed once for the member whose phone it is, and listed', async ({ page, service }) => {
  await signIn(page, service)
  const member = service.world.members.find(({ storeId }) => storeId === 101)!
  await page.goto('/#/pages/workbench/write-off/list')
  await seen(page, '新增核销').click()
  const [code, phone] = [page.locator('.code input'), page.locator('.form-item').filter({ hasText: '核销人电话' }).locator('input')]
  await code.fill('7000 0000 0004')
  await phone.fill(member.phone)
  await phone.blur()
  await expect(seen(page, '归属门店')).toBeVisible()
  await expect(seen(page, '系统商品')).toBeVisible()
  // A tap right after another code comes before its check, which may fail once.
  service.disturb('POST /verification/verify/preVerify', { fail: '系统繁忙' })
  await code.fill('7000 0000 0006')
  await button(page, '确认').click()
  await expect(seen(page, '券码错误或者过期')).toBeVisible()
  await button(page, '确认').evaluate(twice)
  await expect(page.locator('.record').first()).toContainText('700000000006')
  const sent = { receiptCode: '700000000006', userId: member.userId, channel: 2, spuId: expect.any(Number) }
  expect(service.calls('POST /verification/verify')).toMatchObject([sent])
})

test('income entered by hand stands in its list at once', async ({ page, service }) => {
  await signIn(page, service)
  await page.goto(`${finance}/pay-order?tabCode=3`)
  await page.locator('.top-bar').getByText('收入补录').click()
  const field = (label: string) => page.locator('.form-item').filter({ hasText: label, visible: true }).locator('input')
  await field('收入名称').fill('场地短租')
  await field('实收金额').pressSequentially('.29')
  await seen(page, '请选择发生时间').click()
  await pick(page)
  await button(page, '保存').evaluate(twice)
  await expect(page.locator('.person-card').filter({ hasText: '场地短租' })).toContainText('0.29')
  const operateTime = Date.parse('2026-03-18T10:00:00+08:00')
  expect(service.calls('POST /finance/payment/edit/receiptOffline/add')).toMatchObject([{ orderAmount: 29, operateTime, storeId: 101 }])
})
