import { clipSeconds } from '../backend/world/videos'
import { phoneOf } from '../phone/phone'
import { chooseRow, inDrawer, line, popup } from './controls'
import { goOnAs, phones, signIn } from './session'
import { button, choosePicture, expect, seen, test, type Page } from './test'

const staffId = 1014
const editor = `pages/workbench/tenant/coach/detail?id=${staffId}`

/** As a phone that was locked, or an app that was left for the album. */
const comeBack = (page: Page) =>
  phoneOf(page)?.comeBack() ??
  page.evaluate(() => {
    for (const state of ['hidden', 'visible']) {
      Object.defineProperty(document, 'visibilityState', { value: state, configurable: true })
      document.dispatchEvent(new Event('visibilitychange'))
    }
  })

test('a profile that nobody changed is saved as it was', async ({ page, service }) => {
  await signIn(page, service)
  const coach = service.world.coaches.find((one) => one.staffId === staffId)!
  const before = structuredClone(coach)
  await page.goto(`/#/${editor}`)
  await button(page, '保存').click()
  await expect(seen(page, '保存成功')).toBeVisible()
  expect(coach).toEqual({ ...before, updateTime: service.world.clock.time() })
})

test.describe('a picture that did not arrive', () => {
  test.use({ expectedErrors: ['uploadFile error', 'net::ERR', '网络不给力'] })
  test('keeps the profile from being saved until it is tried again', async ({ page, service }) => {
    await signIn(page, service)
    await page.goto(`/#/${editor}`)
    await page.locator('.wd-upload__preview').first().waitFor()
    service.isAway = true
    await choosePicture(page, '新形象.png')
    await page.getByTestId('retry-upload').waitFor()
    service.isAway = false
    await button(page, '保存').click()
    await expect(seen(page, '有文件上传失败，请重试或移除')).toBeVisible()
    await page.getByTestId('retry-upload').click()
    await expect(page.getByTestId('retry-upload')).toBeHidden()
    await button(page, '保存').click()
    await expect(seen(page, '保存成功')).toBeVisible()
    expect(service.calls('POST /coach/edit')).toMatchObject([{ displayPhotoUrlList: { length: 4 } }])
  })
})

test('a manager changes what a coach shows, and the coach sees it', async ({ page, service }) => {
  await signIn(page, service)
  await page.goto(`/#/${editor}`)
  const photos = line(page, '形象展示图片')
  await expect(photos.locator('.wd-upload__preview')).toHaveCount(3)
  await choosePicture(page, '新形象.png')
  await expect(photos.locator('.wd-upload__preview')).toHaveCount(4)
  await comeBack(page)
  await expect(photos.locator('.wd-upload__preview')).toHaveCount(4)

  await seen(page, '职业信息').click()
  await line(page, '擅长方向').locator('.link-value').click()
  await popup(page).getByText('体态矫正').click()
  await popup(page).locator('input').first().fill('马拉松')
  service.disturb('POST /coachTag/edit/add', { delay: 1000 })
  await button(page, '添加').click()
  await expect(button(page, '确定')).toHaveClass(/is-disabled/) // the coach would go without the new tag
  await expect(popup(page).locator('.chip.chosen')).toHaveText(['减脂', '体态矫正', '马拉松'])
  await button(page, '确定').click()
  await line(page, '从业年限').locator('input').fill('')
  await seen(page, '上课信息').click()
  await line(page, '上课门店').locator('.link-value').click()
  await inDrawer(page, '城西店').waitFor()
  await chooseRow(page, '城西店')
  await expect(line(page, '上课门店')).toContainText('城西店')

  // What is missing stands elsewhere: its part opens by itself.
  await button(page, '保存').click()
  await expect(line(page, '从业年限')).toContainText('请输入从业年限')
  await line(page, '从业年限').locator('input').fill('11')
  await button(page, '保存').click()
  await expect(seen(page, '保存成功')).toBeVisible()

  await goOnAs(page, service, phones.coach, `${editor}&isView=true`)
  await expect(line(page, '形象展示图片').locator('.wd-img')).toHaveCount(4)
  await seen(page, '职业信息').click()
  await expect(line(page, '擅长方向')).toContainText('减脂，体态矫正，马拉松')
  await expect(line(page, '从业年限')).toContainText('11年')
  await seen(page, '上课信息').click()
  await expect(line(page, '上课门店')).toContainText(/湖滨店.*城西店|城西店.*湖滨店/)
})

test("a coach's class videos get a name and a cover, and one is deleted", async ({ page, service }) => {
  await signIn(page, service)
  const coach = service.world.coaches.find(({ classVideoList = [], storeList }) => classVideoList.length === 3 && storeList?.[0].id === 101)!
  const [kept, gone] = coach.classVideoList!
  // Only the video service knows how long the others are, and staff save before it has answered.
  service.disturb('GET /oss/getVideoInfo', { delay: 3000 })
  await page.goto('/#/pages/workbench/tenant/coach/video-management')
  const card = page.locator('.person-card', { hasText: coach.name })
  await card.getByText('上传视频').click()
  const videos = page.locator('.base-card', { has: page.getByTestId('play') }).filter({ visible: true })
  await expect(videos).toHaveCount(3)

  await videos.first().getByText('重命名').click()
  await popup(page).locator('input').fill('深蹲三步走')
  await popup(page).getByText('保存').click()
  const chooser = page.waitForEvent('filechooser')
  await videos.first().getByText('修改封面').click()
  await (await chooser).setFiles({ name: '封面.png', mimeType: 'image/png', buffer: Buffer.alloc(20) })
  await videos.nth(1).getByTestId('remove').click()
  await button(page, '保存').click()
  await expect(seen(page, '保存成功')).toBeVisible()
  await expect(videos).toHaveCount(2)
  expect(coach.classVideoList).toMatchObject([{ id: kept.id, videoName: '深蹲三步走' }, { videoName: '拉伸放松一小节', coverImage: '', duration: clipSeconds }])
  expect(coach.classVideoList![0].coverImage).toMatch(/uploads/)
  expect(coach.classVideoList!.some(({ id }) => id === gone.id)).toBe(false)

  await page.getByTestId('back').filter({ visible: true }).click()
  await expect(card).toContainText('视频数量：2')
})
