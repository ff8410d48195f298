import { phones, signIn } from '../e2e/session'
import { timeUntil, type Bench } from './bench'

/** The app opens at the home tab, for somebody who is signed in. */
export async function start({ site, page, cdp, note }: Bench) {
  const kinds = new Map<string, string>()
  let bytes = 0
  let code = 0
  await cdp.send('Network.enable')
  cdp.on('Network.responseReceived', ({ requestId, type }) => kinds.set(requestId, type))
  cdp.on('Network.loadingFinished', ({ requestId, encodedDataLength }) => {
    bytes += encodedDataLength
    if (['Script', 'Stylesheet'].includes(kinds.get(requestId) ?? '')) code += encodedDataLength
  })
  await signIn(page, site.service, phones.headOffice)
  await page.goto(site.address)
  note('start: until the home tab can be used', 'ms', await timeUntil(page, '[data-testid=tab-member]'))
  note('start: transferred', 'kB', bytes / 1000)
  note('start: scripts and styles', 'kB', code / 1000, 300)
  await page.waitForLoadState('networkidle')
  const names = site.service.received.map(({ method, path, data }) => `${method} ${path} ${JSON.stringify(data)}`)
  note('start: requests made twice', '', names.length - new Set(names).size, 0)
}
