import { chooseIn, emptyCalendar, fillBooking } from './booking'
import { line, pick, popup, retype } from './controls'
import { phones, signIn } from './session'
import { button, expect, seen, test, type Page } from './test'

const coachId = 1014
const coach = '罗一舟'

const card = (page: Page, name: string) => page.locator('.coach-card', { hasText: name }).filter({ visible: true })
const tile = (page: Page, name: string) => page.locator('.tile', { hasText: name }).filter({ visible: true })
/** What the week's table says of a coach's today. */
const todayOf = (page: Page, name: string) => page.locator('.row', { hasText: name }).filter({ visible: true }).locator('.today')
const takeLeave = (page: Page) => page.getByText('请假', { exact: true }).filter({ visible: true }).click()
const schedules = '/#/pages/workbench/tenant/coach/schedule-management'

test('the hours that a manager sets are what the week shows and a booking offers, until a leave closes them', async ({ page, service, expectedErrors }) => {
  await signIn(page, service)
  const { member } = emptyCalendar(service)
  await page.goto(schedules)
  await tile(page, '工作中').click()
  await card(page, coach).getByText('去排课').click()

  // No mornings any more; afternoons an hour shorter at both ends.
  await page.locator('[data-testid="delete-range"]').first().click()
  await page.locator('.time', { hasText: '14:00' }).click()
  await pick(page, '15:00')
  await page.locator('.time', { hasText: '21:00' }).click()
  await pick(page, '20:00')
  await page.locator('.well input').fill('')
  await button(page, '保存').click()
  await expect(seen(page, '请输入每周上课上限')).toBeVisible()
  await retype(page.locator('.well input'), '30')
  service.disturb('GET /coachSchedule/search/page', { delay: 1000 })
  await button(page, '保存').click()
  await expect(tile(page, '工作中')).toHaveClass(/active/)
  // Whoever opens them again at once finds the new ones.
  await card(page, coach).locator('uni-button:not(.is-disabled)', { hasText: '去排课' }).click()
  await expect(page.locator('.well input')).toHaveValue('30')
  // Nobody is stuck when the list doesn't load again: a tap asks for it, and the next one opens them.
  expectedErrors.push('获取列表失败')
  service.disturb('GET /coachSchedule/search/page', { fail: '服务繁忙' })
  await button(page, '取消').click()
  await expect(seen(page, '服务繁忙')).toBeVisible()
  await expect(async () => {
    await card(page, coach).getByText('去排课').click()
    await expect(page.locator('.well input')).toHaveValue('30', { timeout: 1000 })
  }).toPass()
  await button(page, '取消').click()

  await seen(page, '排课表').click()
  await expect(todayOf(page, coach)).toHaveText('15:00 20:00')

  await page.goto('/#/pages/business/reservation-edit?mode=add')
  await fillBooking(page, member.name)
  await chooseIn(page, '教练', coach)
  await line(page, '上课时段').locator('.link-value').click()
  await expect(page.locator('.slot')).toHaveText(['15:00', '15:30', '16:00', '16:30', '17:00', '17:30', '18:00', '18:30', '19:00'])
  await button(page, '取消').click()

  await page.goto('/#/pages/workbench/tenant/coach/leave-record')
  await takeLeave(page)
  await line(page, '教练姓名').locator('.link-value').click()
  await page.locator('.side-drawer.open .row', { hasText: coach }).click()
  await button(page, '确认').click()
  await popup(page).locator('textarea').fill('家里有急事，'.repeat(12))
  await button(page, '确定').click()
  const reason = card(page, coach).locator('.value', { hasText: '家里有急事' })
  await expect(reason).toBeVisible()
  expect(await reason.evaluate(({ scrollHeight, clientHeight }) => scrollHeight - clientHeight)).toBeLessThan(2) // seen to its end

  await page.goto('/#/pages/workbench/tenant/coach/schedule-table')
  await expect(todayOf(page, coach)).toHaveText('无排课')
  await page.goto('/#/pages/business/reservation-edit?mode=add')
  await page.reload() // what was filled in before is gone
  await fillBooking(page, member.name)
  await line(page, '教练').locator('.selector-cell').click()
  await expect(page.locator('.side-drawer.open .row').first()).toBeVisible()
  await expect(page.locator('.side-drawer.open .row', { hasText: coach })).toHaveCount(0)
})

test('several coaches get their hours at once, and the schedules stand as they were left', async ({ page, service }) => {
  await signIn(page, service)
  await page.goto(schedules)
  await tile(page, '工作中').click()
  await seen(page, '批量编辑').click()
  await button(page, '设置排课').click()
  await expect(seen(page, '请先选择教练')).toBeVisible()
  await card(page, coach).click()
  await card(page, '秦砚').click()
  await button(page, '设置排课').click()
  await expect(seen(page, /（已选2人）/)).toBeVisible()

  await button(page, '保存').click()
  await expect(seen(page, '请至少新增一个工作时间段')).toBeVisible()
  await seen(page, '个性化').click()
  await seen(page, '周五').click()
  await seen(page, '新增时间段').click()
  await seen(page, '开始时间').click()
  await pick(page, '09:00')
  await seen(page, '结束时间').click()
  await pick(page, '10:00')
  service.disturb('GET /coachSchedule/search/page', { delay: 1000 })
  await button(page, '保存').click()

  await expect(tile(page, '工作中')).toHaveClass(/active/)
  // The list still shows the old hours: they aren't what the next change begins with.
  await card(page, coach).locator('uni-button:not(.is-disabled)').getByText('去排课').click()
  await expect(page.locator('.time').filter({ visible: true })).toHaveText(['09:00', '10:00'])
  const [sent] = service.calls('POST /coachSchedule/edit/batch') as { staffIds: string[]; timeList: { workTimeList: object[] }[] }[]
  expect(sent).toMatchObject({ staffIds: ['1013', '1014'], workTimeType: 2, weekMaxClassCount: 40 })
  expect(sent.timeList.map(({ workTimeList }) => workTimeList.length)).toEqual([0, 0, 0, 0, 1, 0, 0])
})

test('the week becomes a picture with all coaches and hours, also those that the table folds or has yet to draw', async ({ page, service }) => {
  await page.addInitScript(() => {
    const { fillText } = CanvasRenderingContext2D.prototype
    const written: string[] = []
    Object.assign(window, { written })
    CanvasRenderingContext2D.prototype.fillText = function (text, ...place) {
      written.push(text)
      return fillText.call(this, text, ...place)
    }
  })
  await signIn(page, service)
  const [some] = service.world.coachesOf(101)
  service.world.coaches.push(...Array.from({ length: 30 }, () => some))
  await page.goto('/#/pages/workbench/tenant/coach/schedule-table')
  await expect(seen(page, '展开')).toBeVisible()
  await seen(page, '导出课表').click()
  const picture = page.locator('uni-swiper img, img.uni-system-preview-image').first()
  await expect(picture).toBeVisible()
  expect(await picture.evaluate((image: HTMLImageElement) => [image.naturalWidth, image.naturalHeight])).toEqual([1500, 8432])
  const written = await page.locator('body').evaluate(() => (window as unknown as { written: string[] }).written)
  expect(written).toEqual(expect.arrayContaining(['2026年3月 第3周', '3.18', '07:00-08:30', '14:00-21:00', '33']))
})

test('who is only a coach sees their own week and takes their own leave', async ({ page, service }) => {
  await signIn(page, service, phones.coach)
  service.disturb('GET /getInitInfo', { delay: 1000 })
  await page.goto('/#/pages/workbench/tenant/coach/leave-record?coachId=1013')
  await takeLeave(page)
  await expect(popup(page)).toContainText(coach)
  await popup(page).locator('textarea').fill('培训')
  await button(page, '确定').dblclick({ delay: 100 }) // the second tap falls on a popup that leaves
  await card(page, coach).getByText('中止请假').click()
  await button(page, '确定').click()
  await tile(page, '已销假').click()
  await expect(card(page, coach)).toContainText('培训')
  expect(service.calls('POST /coachLeave/edit/add')).toHaveLength(1)
  const asked = service.calls('GET /coachLeave/search/page') as { coachId: string }[]
  expect(new Set(asked.map((query) => query.coachId))).toEqual(new Set([String(coachId)]))
  await page.goto('/#/pages/workbench/tenant/coach/list')
  await expect(page.locator('.coach-card').filter({ visible: true })).toHaveCount(1)
})

test.describe('a coach never sees the others, not even while the app asks who this is', () => {
  for (const [path, request] of [
    ['workbench/tenant/coach/list', 'GET /coach/search/page'],
    ['workbench/tenant/coach/schedule-table', 'GET /coachCalendar/search/list'],
    ['workbench/tenant/coach/student-case-list', 'GET /coachCase/search/page'],
    ['workbench/iot/body-measure/list?mode=coach', 'GET /coachBodyMeasure/search'],
    ['business/class-entry-exit-management', 'GET /ptBusinessClass/search/page'],
    ['business/reservation-management', 'GET /ptBusinessSchedule/search/calendar'],
  ] as const)
    test(path, async ({ page, service }) => {
      await signIn(page, service, phones.coach)
      service.disturb('GET /getInitInfo', { delay: 1000 })
      await page.goto(`/#/pages/${path}`)
      await expect.poll(() => service.calls(request).length).toBeGreaterThan(0)
      for (const query of service.calls(request)) expect(Object.values(query as object).flat()).toContain(String(coachId))
    })
})

test('the measurements name the coach whose they are, also when the app learns it late', async ({ page, service }) => {
  await signIn(page, service, phones.coach)
  service.disturb('GET /getInitInfo', { delay: 1000 })
  await page.goto('/#/pages/workbench/iot/body-measure/list?mode=coach')
  await expect(page.locator('.search-pill')).toContainText(coach)
})
