import { popup } from './controls'
import { signIn } from './session'
import { button, expect, seen, test } from './test'

test('a member sees what the scale found, and how it went over a time of their choice', async ({ page, service, expectedErrors }) => {
  await signIn(page, service)
  const [scan] = service.world.bodyScans.filter(({ userId }) => userId).slice(-1)
  Object.assign(scan, { createTime: '2026-03-18 09:40:00', status: 2, height: 164, gender: 2, bmi: 23.95 })
  const member = service.world.members.find(({ userId }) => userId === scan.userId)!
  Object.assign(member, { storeId: 101, name: '沈嘉宁' })

  await page.goto('/#/pages/workbench/iot/body-measure/list')
  await seen(page, '沈嘉宁').click()
  await expect(seen(page, '2026.03.18 09:40')).toBeVisible()
  const metric = (label: string) => page.locator('.metric').filter({ hasText: label }).first()
  await expect(metric('体重')).toContainText('偏高')
  await expect(metric('体重').locator('.trend')).toHaveText('▲0.1')
  // The scale ends its range at 23.9, the words for a BMI end theirs at 24.
  await expect(metric('BMI')).toContainText('正常')
  await expect(metric('BMI').locator('.trend')).toHaveCount(0)

  const trends = page.locator('.trends')
  await expect(trends.locator('canvas')).toHaveCount(10)
  expectedErrors.push('体测服务繁忙')
  service.disturb('GET /ptMemberBodyMeasure/search', { fail: '体测服务繁忙' })
  await trends.locator('.range').click()
  await popup(page).getByText('结束时间').click()
  await popup(page).getByText('2025年').last().click()
  await popup(page).getByText('完成').click()
  await expect(trends).toContainText('体测服务繁忙')
  await button(page, '重新加载').click()
  await expect(trends).toContainText('暂无区间体测数据')
  expect(service.calls('GET /ptMemberBodyMeasure/search').pop()).toMatchObject({
    userId: String(scan.userId),
    startTime: '2025-03-18 00:00:00',
    endTime: '2025-03-18 23:59:59',
  })
})
