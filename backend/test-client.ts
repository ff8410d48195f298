import { parse } from 'qs'
import { queryString } from '../src/utils/query-string'
import type { ApiResponse } from '../src/utils/request'
import type { RequestName } from './requests'
import { Service } from './service'

export const now = '2026-03-18 10:26:00'

/** For tests: a fresh club, and what a staff member's phone gets when it sends something. */
export function signedIn(phone = '10000001004', service = new Service({ now })) {
  const staff = service.world.staff.find((member) => member.phone === phone)
  const token = `token of ${phone}`
  if (staff) service.world.sessions.set(token, staff.id)

  /** The whole reply. Data of a GET travels as a query, so everything arrives as text. */
  function reply(request: RequestName, data: object = {}) {
    const [method, path] = request.split(' ') as ['GET' | 'POST', string]
    const sent = method === 'GET' ? parse(queryString(data)) : data
    return service.handle({ method, path, data: sent, header: { authorization: `Bearer ${token}` } }).body as ApiResponse
  }

  /** What the reply carries; a refusal throws its message. */
  function send<T = unknown>(request: RequestName, data?: object): T {
    const { code, msg, data: answer } = reply(request, data)
    if (code !== 0) throw new Error(msg)
    return answer as T
  }

  return { service, world: service.world, staff, reply, send }
}
