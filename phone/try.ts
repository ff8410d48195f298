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
import { phones } from '../e2e/session'
import { now } from '../e2e/test'
import { startPhone } from './phone'

const steps = process.argv.slice(2)
const { SYSTEM, SHOTS } = process.env
const browser = await chromium.launch({ executablePath: findBrowser() })
const phone = await startPhone(browser, {
  now,
  system: SYSTEM === 'ios' ? 'ios' : 'android',
  signedIn: steps.length ? phones.storeManager : undefined,
})
const { journal } = phone

async function take(step: string) {
  if (step.startsWith('pages/')) return phone.open(step)
  if (step === 'back') return phone.pressBack()
  const [, text, typed] = /^([^=]+)=?(.*)$/.exec(step)!
  const view = await phone.view()
  // A placeholder lies below its input.
  await view.getByText(text, { exact: true }).filter({ visible: true }).first().tap({ timeout: 3000, force: true })
  if (typed) await view.keyboard.type(typed)
  await phone.rest()
}

for (const [index, step] of ['', ...steps].entries()) {
  if (step) await take(step).catch((error) => journal.fault(step, error))
  const view = await phone.view()
  console.log(`\n■ ${step || 'start'}: ${phone.route}`)
  for (const event of journal.events.splice(0)) console.log(`  ${event}`)
  console.log((await view.innerText('body')).replace(/\n+/g, ' | ').slice(0, 600))
  for (const fault of journal.faults.splice(0)) {
    process.exitCode = 1
    console.log(`✗ ${fault}`)
  }
  if (SHOTS) await view.screenshot({ path: `${SHOTS}/${index}.png` })
}
if (journal.lacking.size) console.log(`\nOnly on a real phone: ${[...journal.lacking].join(', ')}`)
if (SHOTS) phone.album.forEach((picture, index) => writeFileSync(`${SHOTS}/album-${index}.png`, picture))
await phone.stop()
await browser.close()
process.exit()
