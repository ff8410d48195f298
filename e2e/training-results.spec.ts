import { readFile } from 'node:fs/promises'
import { chooseRow, line, ready } from './controls'
import { lookAt } from './picture'
import { signIn } from './session'
import { button, choosePicture, expect, now, seen, test, type Page } from './test'

/** Takes the picture of the page and sees that it holds what the page shows. */
async function download(page: Page, word: string) {
  const differenceOf = await lookAt(page.locator('.share-card').filter({ visible: true }))
  const file = page.waitForEvent('download', { timeout: 60_000 }) // a busy machine draws long
  await button(page, word).click()
  expect(await differenceOf(await readFile(await (await file).path()))).toBeLessThan(0.02)
}

test.use({ expectedErrors: ['获取选项失败'] })

test('a plan becomes a picture', async ({ page, service }) => {
  await signIn(page, service)
  const plan = service.world.plans.find(({ goalSnapshot }) => goalSnapshot)!
  plan.stages[0].sortOrder = 7 // beyond the colours for stages
  await page.goto(`/#/pages/business/training-plan/share?id=${plan.id}`)
  await seen(page, plan.goalSnapshot!.name!).waitFor()
  await download(page, '下载图片')
  await expect(seen(page, '图片下载完成')).toBeVisible()
})

test('a class is prepared from a stage of the plan, and the member gets it as a picture', async ({ page, service }) => {
  const { classes, plans, preparations, reviews, stores } = service.world
  const closed = new Set(reviews.map(({ userPlanId }) => userPlanId))
  const planOf = (userId: number) => plans.find((plan) => plan.userId === userId && !closed.has(plan.id) && plan.stages.length > 1)
  const isPrepared = (classNo: string, userId: number) => preparations.some((one) => one.classNo === classNo && one.userId === userId)
  const [lesson, plan] = classes.flatMap((one) => {
    const [{ userId, status }] = one.places
    const own = planOf(userId)
    const isOpen = one.storeId === stores[0].id && status === 1 && one.scheduleStartTime > now && !isPrepared(one.classNo, userId)
    return isOpen && own ? [[one, own] as const] : []
  })[0]
  const candidates = 'GET /fitnessPreparationClass/search/classNoPreparationUserList'
  for (let time = 0; time < 2; time++) service.disturb(candidates, { fail: '服务繁忙', delay: 1 })
  const [, stage] = plan.stages

  await signIn(page, service)
  // However early it is saved, a picture has words for its codes.
  service.disturb('GET /dict/getDictByGroups', { delay: 2000 })
  await page.goto(`/#/pages/business/lesson-preparation/share?id=${preparations[0].id}`)
  await ready(page, '分享备课计划').waitFor()
  expect(await page.locator('.share-card').innerText()).toContain('中强度')

  service.disturb('GET /fitnessPlan/search/trainingStatusPage', { fail: '服务繁忙' })
  await page.goto(`/#/pages/business/lesson-preparation/edit?classNo=${lesson.classNo}`)
  await button(page, '保存并分享').click()
  await expect(seen(page, '请选择训练计划')).toBeVisible()
  // Nobody asks again but by a tap.
  await seen(page, '选择备课会员').click()
  await expect(seen(page, '加载失败，请刷新重试')).toBeVisible()
  await button(page, '刷新').click()
  await chooseRow(page)
  await line(page, '本次上课训练目标').locator('textarea').fill('学会髋部主导的发力')
  await line(page, '本次上课简介').locator('textarea').fill('热身8分钟后进入正题')
  await line(page, '选择训练计划').getByText('重新加载').click()
  await line(page, '选择训练计划').getByText('请选择计划').click()
  await chooseRow(page, plan.planName)
  await seen(page, stage.stageName!).click()
  await expect(seen(page, `2阶段 · ${stage.stageName}`)).toBeAttached()
  const first = page.locator('.stage-action').first()
  await first.getByText(stage.actions[0].actionName).waitFor()
  // Whoever takes nobody else keeps what stands there.
  await seen(page, '切换备课会员').click()
  await page.locator('.side-drawer .row.is-selected').filter({ visible: true }).click()
  await button(page, '确认').click()
  await line(page, '选择训练强度喜好').getByText('中强度').click()
  await button(page, '保存并分享').click()

  await expect(seen(page, '备课详情')).toBeVisible()
  expect(service.calls('POST /fitnessPreparationClass/add')).toMatchObject([
    { classNo: lesson.classNo, userId: String(plan.userId), userPlanId: String(plan.id), userStageId: String(stage.id), intensityPref: 2 },
  ])
  await download(page, '分享备课计划')

  await page.goto('/#/pages/business/lesson-preparation/list')
  const card = page.locator('.record-card').filter({ hasText: lesson.classNo })
  await expect(card).toContainText(plan.planName)
  plans.splice(plans.indexOf(plan), 1)
  await card.click()
  await expect(seen(page, '暂无训练计划')).toBeAttached()
})

test('a coach sets the result of a plan against its goal; the member gets the report as a picture', async ({ page, service }) => {
  const { plans, reviews, stores, members, bodyScans } = service.world
  const closed = new Set(reviews.map(({ userPlanId }) => userPlanId))
  const own = new Set(members.filter(({ storeId }) => storeId === stores[0].id).map(({ userId }) => userId))
  const measured = new Set(bodyScans.map(({ userId }) => userId))
  const plan = plans.find(
    ({ id, userId, goalSnapshot }) =>
      !closed.has(id) && own.has(userId) && measured.has(userId) && goalSnapshot?.goalMetricSnapshot?.some((goal) => goal.bodyMeasureCode === 'fat'),
  )!
  const fat = plan.goalSnapshot!.goalMetricSnapshot!.find((goal) => goal.bodyMeasureCode === 'fat')!

  await signIn(page, service)
  await page.goto(`/#/pages/business/training-review/edit?planId=${plan.id}`)
  const results = page.locator('.metric-results')
  await results.getByText('脂肪量').click()
  await expect(results).toContainText(`目标值 ${fat.targetValue}kg`)
  await results.locator('textarea').fill('降得稳，没有掉肌肉')
  await choosePicture(page, '训练前.png', await readFile('src/static/logo.png'))

  await button(page, '提交').click()
  await expect(seen(page, '请选择交付结果')).toBeVisible()
  expect(service.calls('POST /fitnessReview/add')).toEqual([])

  await line(page, '交付结果').getByText('达标', { exact: true }).click()
  await line(page, '总结与进阶建议').locator('textarea').fill('下一期以增肌为主')
  await seen(page, '添加食谱').click()
  await seen(page, '高蛋白早餐碗').click()
  await seen(page, '确定').click()
  await button(page, '提交').click()
  await expect(seen(page, '提交成功')).toBeVisible()
  expect(service.calls('POST /fitnessReview/add')).toMatchObject([
    {
      userPlanId: String(plan.id),
      deliveryResult: 1,
      beforeAfterPhotos: [expect.stringMatching(/\.png$/)],
      metricEvaluationList: [{ metricId: fat.metricId, metricEvaluation: '降得稳，没有掉肌肉' }],
    },
  ])

  await page.goto('/#/pages/business/training-review/list')
  await page.locator('.tag-select .option').filter({ hasText: /^达标$/ }).click()
  await seen(page, service.world.reviews[service.world.reviews.length - 1].reviewName).click()
  await expect(seen(page, '降得稳，没有掉肌肉')).toBeAttached()
  await expect(seen(page, '高蛋白早餐碗')).toBeAttached()
  await download(page, '下载报告')
})

test('a report that is saved while its writer reads the plan closes when they come back', async ({ page, service }) => {
  const tap = (element: HTMLElement | SVGElement) => (element as HTMLElement).click()
  await signIn(page, service)
  await page.goto('/#/pages/business/training-plan/list')
  await button(page, '复盘').click()
  await page.locator('.member-profile-card').getByText('训练计划').click()
  await line(page, '交付结果').getByText('达标', { exact: true }).click()
  const plan = seen(page, '查看完整训练计划')
  await plan.waitFor()
  service.disturb('POST /fitnessReview/add', { delay: 3000 })
  await button(page, '提交').evaluate(tap)
  await plan.evaluate(tap)
  await expect(seen(page, '查看训练计划')).toBeVisible()
  await expect(seen(page, '提交成功')).toBeVisible()
  await button(page, '返回').click()
  await expect(page).toHaveURL(/training-plan\/list/)
  expect(service.calls('POST /fitnessReview/add')).toHaveLength(1)
})
