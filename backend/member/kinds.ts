import { MemberType } from '../../src/utils/enumerations/member'
import type { Endpoint } from '../endpoint'

const kinds = [MemberType.MEMBER, MemberType.CARD_MEMBER, MemberType.PT_MEMBER] as const
type Kind = (typeof kinds)[number]

/** One endpoint under the path of each kind of member: all reach any person and do the same. */
export const ofEachKind = <Method extends 'GET' | 'POST', Path extends string>(method: Method, path: Path, endpoint: Endpoint) =>
  Object.fromEntries(
    kinds.map((kind) => [`${method} /${kind}/${path}`, endpoint]),
  ) as Record<`${Method} /${Kind}/${Path}`, Endpoint>
