import { readFile } from 'node:fs/promises'
import { lookAt } from './picture'
import { signIn } from './session'
import { button, expect, seen, test } from './test'

test('a plan becomes a picture that holds what the page shows', async ({ page, service }) => {
  await signIn(page, service)
  const plan = service.world.plans.find(({ goalSnapshot }) => goalSnapshot)!
  await page.goto(`/#/pages/business/training-plan/share?id=${plan.id}`)
  await seen(page, plan.goalSnapshot!.name!).waitFor()
  const differenceOf = await lookAt(page.locator('.share-card'))
  const download = page.waitForEvent('download')
  await button(page, '下载图片').click()
  const file = await download
  expect(file.suggestedFilename()).toBe('训练专属计划.png')
  expect(await differenceOf(await readFile(await file.path()))).toBeLessThan(0.02)
  await expect(seen(page, '图片下载完成')).toBeVisible()
})
