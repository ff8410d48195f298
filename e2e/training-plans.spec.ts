import { agree, line, pick, popup, retype } from './controls'
import { phones, signIn } from './session'
import { button, expect, seen, test } from './test'

test('stages are added, moved and removed; actions come from the library and get their numbers', async ({ page, service }) => {
  await signIn(page, service)
  await page.goto('/#/pages/gallery/index?section=plan-stages')
  const editor = page.locator('.stage-editor').first()
  const tabs = editor.locator('.stage-tabs .tab')
  const chosen = editor.locator('.stage-tabs .chosen')

  await editor.getByText('新增阶段').click()
  await button(page, '确定').click()
  await expect(popup(page).locator('.wd-cell__error-message')).toHaveText(['请输入训练阶段名称', '请选择训练阶段排序'])
  await line(page, '训练阶段名称').locator('input').fill('巩固')
  await line(page, '训练阶段排序').locator('.wd-picker__cell').click()
  await pick(page, '3阶段')
  await button(page, '确定').click()
  await expect(tabs).toHaveText(['1阶段 · 基础激活', '3阶段 · 巩固', '5阶段 · 燃脂强化'])
  await expect(chosen).toHaveText('3阶段 · 巩固')

  await editor.getByText('添加训练动作').click()
  const cards = page.locator('.library-card')
  await cards.filter({ hasText: '俯卧撑' }).first().click()
  await page.locator('.category').getByText('背部').click()
  await expect(cards.filter({ hasText: '俯卧撑' })).toHaveCount(0)
  await page.locator('.side-drawer input').filter({ visible: true }).fill('壶铃摆动')
  await expect(cards).toHaveText(['壶铃摆动'])
  await cards.first().click()
  await button(page, '确定').click()
  const actions = editor.locator('.stage-action')
  await expect(actions).toHaveCount(2)

  const sets = actions.first().locator('.number-field').first()
  await sets.locator('input').fill('100000')
  await sets.locator('input').blur()
  await expect(sets.locator('input')).toHaveValue('9999')
  await sets.getByTestId('more').click()
  await sets.getByTestId('less').click()
  await expect(sets.locator('input')).toHaveValue('9998')
  await sets.locator('input').fill('')
  await sets.locator('input').blur()
  await expect(sets.locator('input')).toHaveValue('0')

  await actions.last().getByTestId('move-up').click()
  await expect(actions.last()).toContainText('俯卧撑')
  await actions.last().getByTestId('remove-action').click()
  await agree(page)
  await expect(actions).toHaveCount(1)

  await editor.locator('.task').getByText('编辑').click()
  await line(page, '训练阶段排序').locator('.wd-picker__cell').click()
  await pick(page, '2阶段')
  await button(page, '确定').click()
  await expect(chosen).toHaveText('2阶段 · 巩固')
  await expect(actions).toHaveCount(1)
  await chosen.getByTestId('remove-stage').click()
  await agree(page)
  await expect(tabs).toHaveText(['1阶段 · 基础激活', '5阶段 · 燃脂强化'])
  await expect(chosen).toHaveText('1阶段 · 基础激活')
  const moved = (await actions.first().locator('.name').innerText()).slice(2)
  await actions.first().getByTestId('move-down').dblclick()
  await expect(actions.nth(2)).toContainText(moved)
})

test('a library is searched on the phone, and only what it holds comes back from it', async ({ page, service }) => {
  await signIn(page, service)
  await page.goto('/#/pages/gallery/index?section=libraries')
  const cards = page.locator('.library-card').filter({ visible: true })
  const chosen = page.getByTestId('chosen')

  await seen(page, '多个食物').click()
  await expect(page.locator('.count')).toHaveText('已选 2项')
  await page.locator('.category').getByText('早餐').click()
  await page.locator('.tag').getByText('高蛋白').click()
  await expect(cards).toHaveText(['水煮蛋'])
  await cards.click()
  await page.locator('.category').getByText('全部').click()
  await page.locator('.side-drawer input').filter({ visible: true }).fill(' 沙拉 ')
  await expect(cards).toHaveText(['鸡胸肉沙拉'])
  await button(page, '确定').click()
  await expect(chosen).toHaveText('鸡胸肉沙拉、水煮蛋')

  await seen(page, '一个食物').click()
  for (const food of ['水煮蛋', '清蒸鲈鱼']) await cards.filter({ hasText: food }).click()
  await button(page, '确定').click()
  await expect(chosen).toHaveText('清蒸鲈鱼')
})

test('a plan is made from a template, changed, shared and found; opened again it is the same', async ({ page, service }) => {
  const { world } = service
  const save = page.getByText('保存', { exact: true }).filter({ visible: true })
  const here = new Set(world.members.filter(({ storeId }) => storeId === world.stores[0].id).map(({ userId }) => userId))
  const goal = world.goals.find(({ userId }) => here.has(userId))!
  const template = world.planTemplates.find(({ durationDays }) => durationDays === 84)!
  const picture = `<img src="oss://${world.files.keyOf(world.files.action('squat'))}">`
  template.planIntro = `<p>前三周找回发力感觉</p><p>${picture}</p>`
  await signIn(page, service)
  await page.goto(`/#/pages/business/training-plan/edit?userId=${goal.userId}`)

  await save.click()
  const faults = page.locator('.wd-cell__error-message').filter({ visible: true })
  await expect(faults.first()).toBeInViewport()
  await expect(faults).toContainText(['请输入训练目标方向', '请输入训练计划名称', '请输入训练计划简介', '请选择开始时间'])

  await line(page, '关联训练目标').locator('.wd-picker__cell').click()
  await pick(page, goal.name)
  await expect(seen(page, '核心量化指标')).toBeVisible()
  await line(page, '训练计划模板').locator('.wd-picker__cell').click()
  await pick(page, template.templateName)
  const name = line(page, '训练计划名称').locator('input')
  await expect(name).toHaveValue(template.templateName)
  await expect(line(page, '训练时间周期')).toContainText('2026.03.18–2026.06.09')
  await expect(faults).toHaveCount(0)

  await name.fill('春天的新计划')
  const intro = page.locator('.ql-editor')
  await expect(intro.locator('img')).toHaveAttribute('src', /signature/)
  await intro.getByText('找回发力感觉').click()
  await page.keyboard.press('End')
  await page.keyboard.type('，每周三练')
  const tabs = page.locator('.stage-tabs .tab')
  await tabs.last().getByTestId('remove-stage').click()
  await agree(page)
  await expect(tabs).toHaveCount(template.stages.length - 1)
  // A look at the templates takes nothing away, nor does another one without a yes.
  for (const other of [template, world.planTemplates.find(({ id }) => id !== template.id)!]) {
    await line(page, '训练计划模板').locator('.wd-picker__cell').click()
    await pick(page, other.templateName)
  }
  await page.locator('.uni-modal__btn_default').filter({ visible: true }).click()
  await expect(line(page, '训练计划模板')).toContainText(template.templateName)
  await expect(name).toHaveValue('春天的新计划')
  const reps = page.locator('.stage-action').first().locator('.number-field').nth(1)
  await reps.getByTestId('more').click()
  for (const day of ['周五', '周一']) await line(page, '期望上课日期').getByText(day).click()

  await line(page, '训练频次').locator('input').fill('6')
  await button(page, '保存并分享').click()
  await expect(faults).toHaveText('每周训练频次不能超过5次')
  await retype(line(page, '训练频次').locator('input'), '2')
  await button(page, '保存并分享').click()
  await expect(seen(page, '训练专属计划')).toBeVisible()
  await page.goBack()
  await save.click()
  await expect(save).toBeHidden()
  expect(service.calls('POST /fitnessPlan/edit')).toHaveLength(1)

  const [made] = service.calls('POST /fitnessPlan/add') as [typeof world.plans[0]]
  const { id, stages } = world.plans.find(({ planName }) => planName === '春天的新计划')!
  expect(made).toMatchObject({ expectedWeekDays: ['1', '5'], startDate: '2026-03-18', endDate: '2026-06-09', durationDays: 84, frequencyValue: 2 })
  expect(made.planIntro).toMatch(/^<p>前三周找回发力感觉，每周三练<\/p><p><img src="oss:[^"?]+"[^>]*><\/p>$/)
  expect(stages).toHaveLength(template.stages.length - 1)
  expect(stages[0].actions[0].reps).toBe(template.stages[0].actions[0].reps! + 1)
  expect(service.calls('POST /fitnessPlan/edit')).toEqual([{ ...made, id: String(id) }])

  await page.goto('/#/pages/business/training-plan/list')
  await seen(page, '筛选').click()
  await page.locator('.side-drawer input').filter({ visible: true }).first().fill('春天')
  await button(page, '提交').click()
  const cards = page.locator('.record-card').filter({ visible: true })
  await expect(cards).toHaveCount(1)
  await expect(cards).toContainText('每周2次')
  await button(page, '编辑').click()
  await expect(name).toHaveValue('春天的新计划')
  await expect(intro.locator('img')).toBeVisible()
  await save.click()
  await expect(cards).toHaveCount(1)
  expect(service.calls('POST /fitnessPlan/edit')[1]).toEqual({ ...made, id: String(id), userId: goal.userId })

  // A template that is on its way isn't saved by its name alone.
  await button(page, '编辑').click()
  await expect(name).toHaveValue('春天的新计划')
  service.disturb('GET /fitnessPlanTemplate/search/detail', { delay: 2000 })
  await line(page, '训练计划模板').locator('.wd-picker__cell').click()
  await pick(page, world.planTemplates.find(({ id }) => id !== template.id)!.templateName)
  await save.evaluate((element) => (element as HTMLElement).click())
  await expect(seen(page, '模板加载中，请稍候')).toBeVisible()
  await page.goBack()

  await cards.click()
  await expect(seen(page, '距计划到期仅剩 84 天')).toBeVisible()
  await expect(button(page, '返回')).toBeVisible()
  await expect(save).toBeHidden()
  await page.goBack()
  await cards.getByTestId('remove-plan').click()
  await agree(page)
  await expect(cards).toHaveCount(0)
})

test("coaches write templates of their own; a colleague's is read only", async ({ page, service }) => {
  const me = await signIn(page, service, phones.coach)
  const { planTemplates } = service.world
  const colleague = planTemplates.find(({ templateType, createUser }) => templateType === 2 && createUser !== me.operatorId)!
  await page.goto('/#/pages/business/plan-template/list')
  const card = (name: string) => page.locator('.record-card').filter({ hasText: name, visible: true })
  await expect(card(colleague.templateName)).not.toContainText('编辑')
  await card(colleague.templateName).click()
  await expect(seen(page, '查看训练计划模板')).toBeVisible()
  await expect(seen(page, '保存')).toBeHidden()
  await button(page, '返回').click()

  await seen(page, '添加训练模板').click()
  await line(page, '训练计划模板名称').locator('input').fill(' 肩部放松 ')
  await line(page, '训练目标方向').getByText('康复').click()
  await page.locator('.ql-editor').click()
  await page.keyboard.type('每次十分钟')
  await line(page, '计划训练时长').locator('input').fill('0')
  await button(page, '保存').click()
  await expect(seen(page, '计划训练时长须为1至3650的整数')).toBeVisible()
  await retype(line(page, '计划训练时长').locator('input'), '')
  await button(page, '保存').click()
  await expect(card('肩部放松')).toContainText(me.name)
  expect(service.calls('POST /fitnessPlanTemplate/add')).toEqual([
    {
      ...{ templateName: '肩部放松', templateType: 2, goalDirection: '5', planIntro: '<p>每次十分钟</p>', coachNotes: '', stages: [] },
      ...{ durationDays: null, totalSessions: null, frequencyValue: null, frequencyUnit: 1 },
    },
  ])
  await card('肩部放松').getByText('删除').click()
  await agree(page)
  await expect(card('肩部放松')).toHaveCount(0)
  expect(planTemplates.some(({ templateName }) => templateName === '肩部放松')).toBe(false)
})

test('two quick taps on what closes a drawer do nothing to the page behind it', async ({ page, service }) => {
  const me = await signIn(page, service, phones.coach)
  const { id, stages } = service.world.planTemplates.find(({ createUser }) => createUser === me.operatorId)!
  await page.goto(`/#/pages/business/plan-template/edit?id=${id}`)
  await seen(page, '添加训练动作').click()
  await page.locator('.library-card').first().click()
  await button(page, '确定').dblclick()
  await expect(page.locator('.stage-action')).toHaveCount(stages[0].actions.length + 1)
  await expect(page.locator('.side-drawer')).toBeHidden()
  expect(service.calls('POST /fitnessPlanTemplate/edit')).toEqual([])
})
