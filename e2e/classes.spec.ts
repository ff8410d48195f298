import { chooseIn, emptyCalendar, fillBooking } from './booking'
import { line, pick } from './controls'
import { phones, signIn } from './session'
import { swipe } from './swipe'
import { button, expect, seen, test, type Page } from './test'

const tile = (page: Page, text: string) => page.locator('.tile', { hasText: text }).filter({ visible: true })
const coach = '罗一舟'

test.describe('a class', () => {
  test.use({ expectedErrors: ['保存失败'] })

  test('is booked, held and confirmed, and takes one lesson', async ({ page, service }) => {
    await signIn(page, service)
    const { held, member } = emptyCalendar(service)
    const lessons = held.availableCount
    await page.goto('/#/pages/business/reservation-management')
    await expect(seen(page, '暂无预约课程')).toBeVisible()
    await button(page, '预约课程').click()

    await fillBooking(page, member.name)
    await chooseIn(page, '教练', coach)
    await line(page, '上课时段').locator('.link-value').click()
    await page.locator('.slot', { hasText: '14:00' }).click()
    await button(page, '确定').click()

    // Somebody else was faster; nothing has to be filled in again.
    service.disturb('POST /ptBusinessSchedule/edit/add', { fail: '该时段教练已有其他课程' })
    await button(page, '确认').click()
    await expect(seen(page, '该时段教练已有其他课程')).toBeVisible()
    await expect(line(page, '上课时段')).toContainText('14:00')
    await button(page, '确认').click()
    await expect(page.locator('.class', { hasText: member.name }).filter({ visible: true })).toContainText(/14:00-15:00.*待上课/s)

    await page.goto('/#/pages/business/class-entry-exit-management')
    await button(page, '上课').click()
    await page.locator('.ui-switch').click()
    await button(page, '上课签到').click()
    await tile(page, '上课中').click()
    await button(page, '下课').click()
    await button(page, '下课签退').click()
    await tile(page, '待会员确认').click()
    await button(page, '确认').click()
    await button(page, '移动端确认').click()

    const scan = async (code: string) => {
      await seen(page, '扫码确认').click()
      await page.locator('.uni-modal textarea').fill(code)
      await page.locator('.uni-modal__btn_primary').click()
    }
    await scan('12345')
    await expect(seen(page, '出入场码与上课会员不一致')).toBeVisible()
    await button(page, '重试').click()
    await scan(String(member.userId))
    await expect(seen(page, '已确认会员上课信息!')).toBeVisible()
    expect(held.availableCount).toBe(lessons - 1)
    await button(page, '结束确认').click()
    await expect(seen(page, '暂无课程')).toBeVisible()
  })
})

test('a second member joins a class for two; both move to another day, then they are taken out', async ({ page, service, expectedErrors }) => {
  const staff = await signIn(page, service)
  // What is done is noted under their name, also when the app didn't learn it at its start.
  expectedErrors.push('获取员工信息失败')
  service.disturb('GET /getInitInfo', { fail: '服务繁忙' })
  const { world } = service
  const lesson = world.classes.find(
    ({ teachingMethod, storeId, scheduleStartTime, places }) =>
      teachingMethod === 2 && storeId === 101 && scheduleStartTime > '2026-03-19' && places.length === 1,
  )!
  const held = world.courses.find(({ cardId }) => cardId === lesson.places[0].cardId)!
  const friend = world.members.find(({ userId, storeId }) => storeId === 101 && userId !== held.userId)!
  world.courses.push({ ...held, cardId: 99_001, id: 99_001, userId: friend.userId })

  await page.goto(`/#/pages/business/reservation-details?id=${lesson.classNo}`)
  await button(page, '添加上课会员').click()
  await chooseIn(page, '会员', friend.name)
  await line(page, '产品').locator('.link-value').click()
  await page.locator('.side-drawer.open .tile').first().click()
  await button(page, '确定').click()
  await button(page, '确认').click()
  await expect(seen(page, '添加成功')).toBeVisible()
  expect(service.calls('POST /ptBusinessSchedule/edit/add')).toMatchObject([{ operatorName: staff.name }])
  await expect(page).toHaveURL(/reservation-management/)

  await page.goto(`/#/pages/business/reservation-details?id=${lesson.classNo}`)
  await expect(seen(page, '2 / 2')).toBeVisible()
  await button(page, '修改预约').click()
  await line(page, '修改人员').click()
  await pick(page)
  await line(page, '新上课日期').click()
  await pick(page)
  await chooseIn(page, '新教练', world.staff.find(({ id }) => id === lesson.coachId)!.name)
  await line(page, '新上课时段').locator('.link-value').click()
  await page.locator('.slot:not(.booked)').last().click()
  await button(page, '确定').click()
  await page.locator('textarea').filter({ visible: true }).fill('会员出差')
  await button(page, '确认').click()
  await expect(seen(page, '修改预约成功')).toBeVisible()
  await expect(page).toHaveURL(/reservation-management/)
  expect(lesson).toMatchObject({ scheduleStartTime: expect.stringMatching(/^2026-03-18/), places: { length: 2 } })

  await page.goto(`/#/pages/business/reservation-details?id=${lesson.classNo}`)
  await button(page, '取消预约').click()
  await line(page, '取消范围').click()
  await pick(page)
  await page.locator('textarea').filter({ visible: true }).fill('教练临时有事')
  await button(page, '确认').click()
  await expect(seen(page, '取消预约成功')).toBeVisible()
  await expect(page).toHaveURL(/reservation-management/)
  await page.goto(`/#/pages/business/reservation-details?id=${lesson.classNo}`)
  await expect(seen(page, '已取消')).toBeVisible()
})

test('a member confirms a class with their face', async ({ page, service, expectedErrors }) => {
  await signIn(page, service)
  expectedErrors.push('获取详情失败')
  service.disturb('GET /brand/config/getConfig', { fail: '服务繁忙' })
  await page.goto('/#/pages/business/class-entry-exit-management')
  await tile(page, '待会员确认').click()
  // How members may confirm is asked for again on coming back.
  await page.locator('.class').first().click()
  await expect(seen(page, '上下课详情')).toBeVisible()
  await page.goBack()
  await button(page, '确认').click()
  await button(page, '移动端确认').click()
  const picture = page.waitForEvent('filechooser')
  await seen(page, '会员人脸确认').click()
  await (await picture).setFiles({ name: 'face.png', mimeType: 'image/png', buffer: Buffer.from('face') })
  await expect(seen(page, '已确认会员上课信息!')).toBeVisible()
  expect(service.calls('POST /ptBusinessClass/edit/photoConfirm')).toHaveLength(1)
})

test('the week strip follows the finger, and a late answer never covers the chosen day', async ({ page, service }) => {
  await signIn(page, service)
  const { held, member } = emptyCalendar(service)
  const lesson = (day: string, userName: string) => {
    const place = { id: Number(day.slice(-2)), userId: member.userId, userName, status: 1, cardId: held.cardId }
    service.world.classes.push({
      classNo: day, courseId: 3001, coachId: 1014, storeId: 101, teachingMethod: 1, duration: 60, createTime: day,
      scheduleStartTime: `${day} 10:00:00`, scheduleEndTime: `${day} 11:00:00`, places: [place], operations: [],
    })
  }
  lesson('2026-03-25', '下周的会员')
  lesson('2026-04-01', '四月的会员')
  await page.goto('/#/pages/business/reservation-management')
  const strip = page.locator('.track')
  const chosen = page.locator('.day.chosen')
  await expect(chosen).toHaveText('今天18')
  await expect(seen(page, '暂无预约课程')).toBeVisible()

  service.disturb('GET /ptBusinessSchedule/search/calendar', { delay: 700 })
  const lateAnswer = page.waitForResponse(/startDate=2026-03-25/)
  await swipe(strip, -41)
  await expect(chosen).toHaveText('周三25')
  await swipe(strip, -200)
  await expect(chosen).toHaveText('周三1')
  await expect(page.locator('.month')).toContainText('2026年04月')
  await expect(seen(page, '四月的会员')).toBeVisible()
  await (await lateAnswer).finished()
  await expect(seen(page, '四月的会员')).toBeVisible()
  await seen(page, '返回本周').click()
  await swipe(strip, 40)
  await expect(chosen).toHaveText('今天18')
})

test('a manager verifies what nobody confirmed, and answers a review', async ({ page, service }) => {
  await signIn(page, service)
  const verify = 'POST /ptBusinessClass/verify'
  await page.goto('/#/pages/business/class-entry-exit-management')
  await tile(page, '已上未消').click()
  await button(page, '核实').click()
  await button(page, '确定').click()
  await expect(seen(page, '请为每个学员选择核实状态')).toBeVisible()
  await page.locator('.wd-popup .wd-radio', { hasText: '已上课' }).click()
  await button(page, '确定').click()
  await expect(seen(page, '核实成功')).toBeVisible()
  expect(service.calls(verify)).toHaveLength(1)

  await page.goto('/#/pages/business/member-reviews-list')
  await expect(seen(page, '私教课名称').first()).toBeVisible()
  await expect(seen(page, '分配会员跟进人')).toHaveCount(0) // a review isn't yet written: nothing to do with it
  await tile(page, '待回复').click()
  await button(page, '回复').click()
  await seen(page, '会员评价信息').click()
  await page.locator('textarea').filter({ visible: true }).fill('谢谢，周五见')
  await button(page, '确定').click()
  await tile(page, '已回复').click()
  await expect(seen(page, '店长回复：谢谢，周五见')).toBeVisible()
})

test('a coach sees the own classes, verifies none, and books for nobody else', async ({ page, service, expectedErrors }) => {
  const staff = await signIn(page, service, phones.coach)
  await page.goto('/#/pages/business/class-entry-exit-management')
  await tile(page, '已上未消').click()
  await expect(page.locator('.class').first()).toBeVisible()
  await expect(button(page, '核实')).toHaveCount(0)
  await expect(page.locator('.class', { hasNotText: staff.name })).toHaveCount(0)

  expectedErrors.push('获取选项失败')
  const { member } = emptyCalendar(service)
  service.disturb('POST /ptBusinessSchedule/search/findByCourseId', { fail: '服务繁忙' })
  await page.goto('/#/pages/business/reservation-edit')
  await fillBooking(page, member.name)
  await line(page, '教练').getByText('加载失败，点此重试').click()
  await expect(line(page, '教练')).toContainText(staff.name)
})
