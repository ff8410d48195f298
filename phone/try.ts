/**
 * Runs the built package (npm run build:app) without a phone, as a store manager:
 *
 *   npm run phone -- pages/member/index 筛选 请输入会员姓名或者手机号=陈 back
 *
 * Steps in order: a page, a text to tap, a text to tap and what to type there, Android's back key. No step: the login page.
 * SYSTEM=ios runs it as an iPhone, SHOTS=folder keeps a picture after each step and what went into the album.
 */
import { writeFileSync } from 'node:fs'
import { chromium } from '@playwright/test'
import { findBrowser } from '../e2e/browser'
import { signIn } from '../e2e/session'
import { startSite } from '../e2e/site'
import { now } from '../e2e/test'
import { openPhone } from './phone'

const steps = process.argv.slice(2)
const { SYSTEM, SHOTS } = process.env
const browser = await chromium.launch({ executablePath: findBrowser() })
const site = await startSite('', { now })
const phone = await openPhone(browser, { now, host: site.address, system: SYSTEM === 'ios' ? 'ios' : 'android' })
const { page, journal } = phone
if (steps.length) await signIn(page, site.service)

async function take(step: string) {
  if (step.startsWith('pages/')) return phone.open(`/#/${step}`, { alone: true })
  if (step === 'back') return page.goBack()
  const [, text, typed] = /^([^=]+)=?(.*)$/.exec(step)!
  // A placeholder lies below its input.
  await page.getByText(text, { exact: true }).filter({ visible: true }).first().tap({ timeout: 3000, force: true })
  if (typed) await page.keyboard.type(typed)
}

if (!steps.length || !steps[0].startsWith('pages/')) await page.goto('/')
for (const [index, step] of (steps.length ? steps : ['']).entries()) {
  if (step) await take(step).catch((error) => journal.fault(step, error))
  await phone.rest()
  console.log(`\n■ ${step || 'start'}: ${page.url().split('#')[1]}`)
  for (const event of journal.events.splice(0)) console.log(`  ${event}`)
  console.log((await page.locator('body').innerText()).replace(/\n+/g, ' | ').slice(0, 600))
  for (const fault of journal.faults.splice(0)) {
    process.exitCode = 1
    console.log(`✗ ${fault}`)
  }
  if (SHOTS) await page.screenshot({ path: `${SHOTS}/${index}.png` })
}
if (journal.lacking.size) console.log(`\nOnly on a real phone: ${[...journal.lacking].join(', ')}`)
if (SHOTS) phone.album.forEach((picture, index) => writeFileSync(`${SHOTS}/album-${index}.png`, picture))
phone.stop()
await browser.close()
process.exit()
