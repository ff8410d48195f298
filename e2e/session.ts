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
  const staffInfo = { ...staff, roleList: service.world.rolesOf(staff) }
  return { token, systemList, currentSystem, staffInfo, brandInfo: service.world.brand, storeList, storeId: storeList[0]?.id ?? '' }
}

/** As the framework's storage holds a value, on a phone and in a browser. */
const stored = (value: unknown) => JSON.stringify({ type: typeof value, data: value })

/** Leaves values in the storage of the app that runs. */
export async function leave(page: Page, values: Record<string, unknown>) {
  const entries = Object.entries(values).map(([key, value]) => [key, stored(value)] as const)
  const phone = phoneOf(page)
  if (phone) for (const [key, text] of entries) phone.stored.set(key, text)
  else await page.evaluate((given) => given.forEach(([key, text]) => localStorage.setItem(key, text)), entries)
}

/** Leaves a value that the app finds when it starts, unless it has one of its own. */
export async function keep(page: Page, key: string, value: unknown) {
  if (phoneOf(page)) return leave(page, { [key]: value })
  await page.addInitScript(
    ([name, text]) => {
      if (!localStorage.getItem(name)) localStorage.setItem(name, text)
    },
    [key, stored(value)],
  )
}

/** As if the staff member had signed in the day before. */
export async function signIn(page: Page, service: Service, phone: string = phones.storeManager, systemId?: number) {
  const session = sessionOf(service, phone, systemId)
  await keep(page, 'auth', JSON.stringify(session))
  return service.world.staffOfSession(session.token)!
}

/** Somebody else goes on, on a page of their own. */
export async function goOnAs(page: Page, service: Service, phone: string, path: string) {
  const device = phoneOf(page)
  if (device) {
    device.end()
    device.stored.clear()
    await signIn(page, service, phone)
    return void (await page.goto(`/#/${path}`))
  }
  await page.evaluate(() => localStorage.clear())
  await leave(page, { auth: JSON.stringify(sessionOf(service, phone)) })
  await page.goto(`/#/${path}`)
  await page.reload()
}
