import type { Service } from '../backend/service'
import { isFrozen, isLeft } from '../backend/world/business/holdings'
import { line, pick } from './controls'
import { button, expect, type Page } from './test'

export const course = '增肌力量私教'

/** A store without classes, and a member of it who holds lessons of the course. */
export function emptyCalendar({ world }: Service) {
  world.classes.length = 0
  const held = world.courses.find(
    (entry) =>
      entry.courseNames.includes(course) &&
      entry.cardTag === 1 &&
      isLeft(entry) &&
      !isFrozen(entry) &&
      world.members.some(({ userId, storeId }) => userId === entry.userId && storeId === 101),
  )!
  return { held, member: world.members.find(({ userId }) => userId === held.userId)! }
}

/** Takes the one that the search finds. */
export async function chooseIn(page: Page, label: string, option: string) {
  await line(page, label).locator('.selector-cell:not(.is-disabled)').click()
  const search = page.locator('.side-drawer.open .search-box input')
  await search.fill(option)
  await search.press('Enter')
  await page.locator('.side-drawer.open .row', { hasText: option }).first().click()
  await button(page, '确认').click()
}

/** A class for today, up to the choice of its coach; without a member where the page has one already. */
export async function fillBooking(page: Page, member?: string) {
  if (member) await chooseIn(page, '会员', member)
  await line(page, '上课日期').click()
  await pick(page)
  await expect(line(page, '课程')).toContainText('请选择课程')
  await chooseIn(page, '课程', course)
  await line(page, '产品').locator('.link-value').click()
  await page.locator('.side-drawer.open .tile').first().click()
  await button(page, '确定').click()
}
