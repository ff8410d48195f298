import type { World } from '../backend/world/world'
import { readingsOf } from '../backend/world/training/body-scans'
import { agree, chip, inDrawer, line, pick, popup } from './controls'
import { phones, signIn } from './session'
import { button, expect, seen, test, type Page } from './test'

const question = (page: Page, text: string) => page.locator('.question').filter({ hasText: text, visible: true })
const answer = (page: Page, asked: string, text: string) => question(page, asked).locator('.chip').filter({ hasText: text }).click()
const card = (page: Page, text: string) => page.locator('.record-card').filter({ hasText: text, visible: true }).first()
const profile = (page: Page) => page.locator('.member-profile-card').filter({ visible: true })
const tab = (page: Page, text: string) => page.locator('.tag-select .option').filter({ hasText: text, visible: true })

/** A member of that coach who was on the scales, and has neither a survey nor a goal. */
function newTrainee(world: World, coachId: number) {
  const scan = world.bodyScans.filter(({ userId }) => world.members.some((person) => person.userId === userId)).at(-1)!
  const person = world.members.find(({ userId }) => userId === scan.userId)!
  Object.assign(person, { coachId, name: '沈嘉宁' })
  for (const records of [world.surveys, world.goals]) {
    records.splice(0, records.length, ...(records.filter(({ userId }) => userId !== person.userId) as never[]))
  }
  return { person, fat: Number(readingsOf(scan).fat) }
}

test.describe('a coach', () => {
  test.use({ expectedErrors: ['保存失败', '获取问卷失败'] })

  test('asks a new member about their health, and loses no answer', async ({ page, service }) => {
    const coach = await signIn(page, service, phones.coach)
    const { person } = newTrainee(service.world, coach.id)
    const [first, other] = service.world.questionnaires

    service.disturb('GET /surveyTemplate/common/search/listByType', { delay: 3000 })
    await page.goto(`/#/pages/business/survey-health/edit?userId=${person.userId}`)
    await expect(seen(page, '沈嘉宁')).toBeVisible()
    await line(page, '健康问卷模板').click()
    await pick(page, '加载中') // nothing to choose from yet
    await line(page, '健康问卷模板').click()
    await pick(page, first.name)
    await answer(page, '胸痛', '否')
    await answer(page, '哪些情况', '哮喘')
    await answer(page, '哪些情况', '高血压')
    await answer(page, '哪些情况', '哮喘')
    await question(page, '药物').locator('input').fill('降压药')

    // Other questions that don't come take nothing away.
    service.disturb('GET /surveyTemplate/common/search/templateDetail', { fail: '服务繁忙' })
    await line(page, '健康问卷模板').click()
    await pick(page, other.name)
    await expect(seen(page, '加载失败，点击重试')).toBeVisible()
    await line(page, '健康问卷模板').click()
    await pick(page, first.name)
    await expect(question(page, '药物').locator('input')).toHaveValue('降压药')

    const asked = [first, other].map(({ id }) => ({ id: String(id) }))
    expect(service.calls('GET /surveyTemplate/common/search/templateDetail')).toEqual(asked)

    await button(page, '保存').click()
    await expect(line(page, '会员健康度评估')).toContainText('请选择会员健康度评估')
    await chip(page, '中风险').click()
    await line(page, '健康评估意见').locator('textarea').fill('先控制血压')
    service.disturb('POST /surveyHealth/add', { fail: '档案未保存' })
    await button(page, '保存').click()
    await expect(seen(page, '档案未保存')).toBeVisible()
    await button(page, '保存').click()
    await expect(seen(page, '保存成功')).toBeVisible()
    const [, sent] = service.calls('POST /surveyHealth/add') as { answers: { answerContent: string[] }[] }[]
    expect(sent).toMatchObject({ healthLevel: 3, evaluationComment: '先控制血压' })
    expect(sent.answers.map(({ answerContent }) => answerContent)).toEqual([['否'], ['高血压'], ['降压药']])

    await page.goto(`/#/pages/business/training-goal/edit?userId=${person.userId}`)
    await profile(page).getByText('健康档案').click()
    await expect(profile(page)).toContainText('先控制血压')

    await page.goto('/#/pages/business/survey-health/list')
    await expect(card(page, '沈嘉宁')).toBeVisible()
    await tab(page, '中风险').click()
    await card(page, '沈嘉宁').getByText('编辑').click()
    await chip(page, '低风险').click()
    // A look at the member takes nothing away, whatever the back end says of the survey by then.
    service.disturb('GET /surveyHealth/search/detail', { body: { code: 0, msg: '', data: null } })
    await seen(page, '详情').click()
    await expect(seen(page, '其他快捷功能')).toBeVisible()
    await page.goBack()
    await button(page, '保存').click()
    await expect(page.locator('.record-card').filter({ hasText: '沈嘉宁', visible: true })).toHaveCount(0)
    await tab(page, '低风险').click()
    await expect(card(page, '沈嘉宁')).toContainText('低风险')
    const [changed] = service.calls('POST /surveyHealth/edit') as (typeof sent)[]
    expect(changed.answers).toEqual(sent.answers)
  })

  test('sets a goal by the latest measurement', async ({ page, service }) => {
    const coach = await signIn(page, service, phones.coach)
    const { person, fat } = newTrainee(service.world, coach.id)
    await page.goto(`/#/pages/business/training-goal/edit?userId=${person.userId}`)
    await profile(page).getByText('体测信息').click()
    await expect(profile(page)).toContainText(`脂肪量${fat}kg`)
    await chip(page, '塑形').click()
    await chip(page, '减脂').click()
    await line(page, '期望多久达成目标').click()
    await pick(page, '3个月')
    await button(page, '保存').click()
    await expect(seen(page, '请至少添加一个核心量化指标')).toBeVisible()
    await seen(page, '添加核心量化指标').click()
    await line(page, '指标类型').click()
    await pick(page, '脂肪量')
    // A wheel that is turned and left changes nothing, also to the eye.
    await line(page, '指标类型').click()
    await expect(popup(page)).toBeInViewport({ ratio: 1 })
    await popup(page).getByText('肌肉量').click()
    await expect(popup(page).locator('.wd-picker-view-column__item--active')).toHaveText('肌肉量')
    await popup(page).getByText('取消').click()
    await seen(page, '添加核心量化指标').click()
    await page.getByText('删除', { exact: true }).filter({ visible: true }).last().click()
    await agree(page)
    await expect(line(page, '指标类型').locator('.wd-picker__cell')).toContainText('脂肪量')
    await line(page, '变化方向').click()
    await pick(page, '减少')
    await line(page, '变化数值').locator('input').fill('3')
    await line(page, '目标数值').locator('input').fill(String(fat - 3))
    await button(page, '保存').click()
    await expect(seen(page, '保存成功')).toBeVisible()

    // Whoever writes the plan has it before their eyes.
    await page.goto(`/#/pages/business/training-plan/edit?userId=${person.userId}`)
    await profile(page).getByText('训练目标').click()
    await expect(profile(page)).toContainText(`脂肪量${fat - 3}kg (初${fat}kg)`)

    await page.goto('/#/pages/business/training-goal/list')
    await tab(page, '塑形').click()
    await card(page, '沈嘉宁-塑形，减脂-2026031810').click()
    await expect(seen(page, '查看训练目标')).toBeVisible()
    await expect(line(page, '目标数值')).toContainText(`${fat - 3}kg`)
    await button(page, '返回').click()
    await card(page, '沈嘉宁').getByText('编辑').click()
    await chip(page, '塑形').click()
    await button(page, '保存').click()
    await expect(card(page, '沈嘉宁')).toHaveCount(0)
    await tab(page, '减脂').click()
    await card(page, '沈嘉宁').getByText('删除').click()
    await agree(page)
    await expect(seen(page, '删除成功')).toBeVisible()
    await expect(card(page, '沈嘉宁')).toHaveCount(0)
  })
})

for (const list of [
  { path: 'survey-health', request: 'GET /surveyHealth/search/page', own: (id: number) => ({ coachId: String(id) }) },
  { path: 'training-goal', request: 'GET /fitnessGoal/search/pageGoalMembers', own: (id: number) => ({ coachIds: [String(id)] }) },
] as const)
  test(`${list.path}: who is only a coach gets nobody else's, however early the page asks`, async ({ page, service }) => {
    service.disturb('GET /getInitInfo', { delay: 1000 })
    const coach = await signIn(page, service, phones.coach)
    await page.goto(`/#/pages/business/${list.path}/list`)
    await expect(page.locator('.record-card').first()).toBeVisible()
    for (const query of service.calls(list.request)) expect(query).toMatchObject(list.own(coach.id))

    await page.locator('.filter').filter({ visible: true }).click()
    await inDrawer(page, '重置').click()
    await inDrawer(page, '提交').click()
    await expect(page.locator('.record-card').first()).toBeVisible()
    for (const query of service.calls(list.request)) expect(query).toMatchObject(list.own(coach.id))
  })
