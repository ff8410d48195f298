import type { Service } from '../backend/service'
import { phoneOf } from '../phone/phone'
import type { Page } from './test'

/** Staff of the demo club to sign in as. */
export const phones = {
  headOffice: '10000001001',
  severalSystems: '10000001003',
  storeManager: '10000001004',
  advisor: '10000001007',
  coachManager: '10000001013',
  coach: '10000001014',
  reception: '10000001020',
}

/** What the app keeps of somebody who has signed in. */
export function sessionOf(service: Service, phone: string, systemId?: number) {
  const staff = service.world.staff.find((member) => member.phone === phone)
  if (!staff) throw new Error(`The demo club has no account ${phone}`)
  const systemList = service.world.systemsOf(staff)
  const currentSystem = systemId ? systemList.find((system) => system.systemId === systemId) : systemList[0]
  if (!currentSystem) throw new Error(`${staff.name} has no system ${systemId ?? ''}`)
  const token = crypto.randomUUID()
  service.world.sessions.set(token, staff.id)
  const storeList = currentSystem.systemType === 2 ? service.world.storesOf(staff) : []
  return { token, systemList, currentSystem, storeList, storeId: storeList[0]?.id ?? '' }
}

/** The store persists as text, which the framework's storage wraps once more. */
const stored = (session: object) => JSON.stringify({ type: 'string', data: JSON.stringify(session) })

/** Puts a session into the browser before the app loads, as if the staff member had signed in the day before. */
export async function signIn(page: Page, service: Service, phone: string = phones.storeManager, systemId?: number) {
  const session = sessionOf(service, phone, systemId)
  phoneOf(page)?.stored.set('auth', JSON.stringify(session))
  // A reload keeps what the app has saved since.
  await page.addInitScript((saved) => {
    if (!localStorage.getItem('auth')) localStorage.setItem('auth', saved)
  }, stored(session))
  return service.world.staffOfSession(session.token)!
}

/** Somebody else goes on, on a page of their own. */
export async function goOnAs(page: Page, service: Service, phone: string, path: string) {
  const device = phoneOf(page)
  if (device) {
    device.end()
    device.stored.clear()
    await signIn(page, service, phone)
    return page.goto(path)
  }
  await page.evaluate((saved) => {
    localStorage.clear()
    localStorage.setItem('auth', saved)
  }, stored(sessionOf(service, phone)))
  await page.goto(`/#/${path}`)
  await page.reload()
}
