import { line, pick } from './controls'
import { signIn } from './session'
import { button, expect, seen, test } from './test'

test('a form of forty fields is checked, corrected and submitted', async ({ page, service }) => {
  await signIn(page, service)
  await page.goto('/#/pages/gallery/index?section=form')
  const result = page.getByTestId('result')

  await button(page, '提交').click()
  await expect(result).toContainText('还有 7 处需要修改')
  await expect(seen(page, '请输入联系电话')).toBeInViewport()

  await line(page, '联系电话').locator('input').fill('1380013')
  await expect(seen(page, '请输入11位手机号码')).toBeVisible()
  await line(page, '联系电话').locator('input').fill('13800138000')
  await expect(line(page, '联系电话').locator('.wd-cell__error-message')).toBeHidden()
  await expect(line(page, '负责人').locator('.wd-cell__error-message')).toHaveText('请输入负责人')

  await line(page, '门店类型').locator('.wd-picker__cell').click()
  await pick(page)
  await line(page, '所在地区').locator('.wd-col-picker__cell').click()
  await seen(page, '浙江省').click()
  await seen(page, '省会').click()
  await seen(page, '停业').click()
  await seen(page, '团课').click()
  await button(page, '提交').click()
  await expect(result).toContainText('还有 2 处需要修改')
  await expect(line(page, '负责人')).toBeInViewport()

  await line(page, '负责人').locator('input').fill('沈嘉宁')
  await button(page, '同意').click()
  await button(page, '提交').click()
  await expect(result).toContainText('已提交')
  const sent = JSON.parse((await result.innerText()).replace('已提交', ''))
  expect(sent).toMatchObject({ storeName: '望京旗舰店', phone: '13800138000', kind: 1, region: [33, 1], state: 2, services: [2] })
})

test('an older record is changed without its long name and remark, which are judged once somebody touches them', async ({ page, service }) => {
  const { world } = service
  const person = world.members.find(({ userId }) => world.cards.some((card) => card.userId === userId))!
  const [name, remark] = ['阿卜杜拉·买买提·艾力江', '每周三、周五晚上来，膝盖做过手术，深蹲减半。'.repeat(3)]
  Object.assign(person, { name, remark })
  await signIn(page, service)
  const edit = `/#/pages/member/edit?id=${person.userId}&type=2`
  const field = (label: string) => line(page, label).locator('input, textarea')

  await page.goto(edit)
  await field('紧急联系人').fill('买买提')
  await button(page, '确认').click()
  await expect(seen(page, '编辑成功')).toBeVisible()
  expect(person).toMatchObject({ name, remark, iceContact: '买买提' })

  await page.goto(edit)
  for (const label of ['会员姓名', '备注']) {
    await field(label).press('End')
    await field(label).press('Backspace')
  }
  await expect(field('备注')).toHaveValue(remark.slice(0, -1))
  await button(page, '确认').click()
  await expect(line(page, '会员姓名').locator('.wd-cell__error-message')).toHaveText('会员姓名需为2-10个字符')
})

test('each row of a list is filled in, checked and removed by itself', async ({ page, service }) => {
  await signIn(page, service)
  await page.goto('/#/pages/gallery/index?section=form-rows')
  const target = (row: number) => page.locator('.form-item').filter({ hasText: '目标值' }).nth(row)
  const faults = page.locator('.wd-cell__error-message')

  await button(page, '确认').click()
  await expect(faults).toHaveText(['请选择类型', '请输入目标值'])
  await target(1).locator('input').fill('20')
  await expect(faults).toHaveText(['请选择类型'])
  await seen(page, '删除').click()
  await expect(target(0).locator('input')).toHaveValue('20')
  await line(page, '类型').locator('.wd-picker__cell').click()
  await pick(page)
  await button(page, '确认').click()
  await expect(page.getByTestId('sent')).toHaveText('[{"target":"20","kind":1}]')
})

test('a control shows what the record holds, and an empty range begins today', async ({ page, service }) => {
  await signIn(page, service)
  await page.goto('/#/pages/gallery/index?section=form-controls')
  const cell = (title: string) => page.locator('.wd-cell').filter({ hasText: title })

  await expect(cell('对外展示').locator('.wd-switch')).not.toHaveClass(/is-checked/)
  const floors = cell('楼层数')
  await expect(floors.locator('input')).toHaveValue('')
  await cell('节数').locator('.wd-input-number__action').last().click() // the limit of the floors
  await expect(cell('节数').locator('input')).toHaveValue('4')
  await expect(floors.locator('input')).toHaveValue('')
  await floors.locator('.wd-input-number__action').last().click()
  await expect(floors.locator('input')).toHaveValue('1')

  await cell('有效期').click()
  await pick(page)
  await expect(cell('有效期')).toContainText('2026-03-18 至 2026-03-18')
})

test('the field in use stands above the keyboard', async ({ page, service }) => {
  await signIn(page, service)
  await page.goto('/#/pages/gallery/index')
  await expect(seen(page, 'form-vertical')).toBeVisible()
  // A browser has no soft keyboard: the phone's reports come from here.
  const keyboard = await page.evaluateHandle(() => {
    const reports: { tell?: (report: { height: number }) => void } = {}
    Object.assign(uni, { onKeyboardHeightChange: (tell: typeof reports.tell) => (reports.tell = tell), offKeyboardHeightChange: () => {} })
    return reports
  })
  await seen(page, 'form-vertical').click()
  const note = page.locator('textarea').filter({ visible: true })
  await note.click()
  await keyboard.evaluate((reports) => reports.tell?.({ height: 320 }))
  const bottom = async () => {
    const box = await note.boundingBox()
    return box && box.y + box.height
  }
  await expect.poll(bottom).toBeLessThan(844 - 320)
})

test.describe('pictures', () => {
  test.use({ expectedErrors: ['uploadFile error', 'net::ERR'] })

  test('are refused when too large, tried again after a failure, and removed one by one', async ({ page, service }) => {
    await signIn(page, service)
    await page.goto('/#/pages/gallery/index?section=form-upload')
    const form = page.locator('.form-upload')
    const keys = page.getByTestId('photos')
    const choose = async (...files: [name: string, size: number][]) => {
      const chooser = page.waitForEvent('filechooser')
      await form.locator('.wd-upload__evoke').click()
      await (await chooser).setFiles(files.map(([name, size]) => ({ name, mimeType: 'image/png', buffer: Buffer.alloc(size) })))
    }

    await choose(['large.png', 1024 * 1024 + 1])
    await expect(seen(page, '文件large.png，大小不能超过1MB')).toBeVisible()

    await page.route((url) => url.pathname === '/', (route) => route.abort(), { times: 1 })
    await choose(['photo.png', 10], ['photo.png', 20])
    await expect(keys).toHaveText('png，png')
    await page.getByTestId('retry-upload').click()
    await expect(keys).toHaveText('png，png，png')
    await expect(form.locator('.wd-upload__evoke')).toBeHidden()

    await form.locator('.wd-upload__close').last().click()
    await expect(seen(page, '确定删除该文件吗？')).toBeVisible()
    await page.getByText('确定', { exact: true }).click()
    await expect(keys).toHaveText('png，png')

    const cover = page.locator('.ui-upload').nth(1)
    const chooser = page.waitForEvent('filechooser')
    await cover.locator('.wd-upload__evoke').click()
    await (await chooser).setFiles('src/static/logo.png')
    await page.evaluate(() => Object.assign(HTMLCanvasElement.prototype, { toDataURL: undefined }))
    await page.locator('.wd-img-cropper uni-button').click()
    await expect(cover).toContainText('裁剪失败')
  })
})
