import { MemberType } from '../src/utils/enumerations/member'
import type { Endpoint, Requests } from './endpoint'

/** One endpoint under the path of each kind of member: all reach any person and do the same. */
export const ofEachKind = (method: 'GET' | 'POST', path: string, endpoint: Endpoint): Requests =>
  Object.fromEntries(
    [MemberType.MEMBER, MemberType.CARD_MEMBER, MemberType.PT_MEMBER].map((kind) => [`${method} /${kind}/${path}`, endpoint]),
  )
