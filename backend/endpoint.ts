import type { Staff } from '../src/api/staff/staff'
import type { Field, Fields, Taken } from './fields'
import type { World } from './world/world'

/** What an endpoint knows besides the request's own data. */
export interface Call {
  world: World
  /** Who is signed in. */
  staff: Staff
  token: string
  /** The header "SysType". */
  systemType?: number
}

export interface Endpoint {
  takes: Fields | Field<unknown>
  answer: (take: never, call: Call) => unknown
  /** Answered without a session. */
  isOpen: boolean
}

type RequestLine = `${'GET' | 'POST'} /${string}`
export type Requests = Record<RequestLine, Endpoint>
type NamesOf<Group> = Group extends unknown ? keyof Group & RequestLine : never

/** Groups of requests as one; the compiler knows its names. Two groups that answer the same request are refused. */
export function joinRequests<Groups extends Requests[]>(...groups: Groups) {
  const joined = {} as Record<NamesOf<Groups[number]>, Endpoint>
  for (const [name, request] of groups.flatMap((group) => Object.entries(group)) as [keyof typeof joined, Endpoint][]) {
    if (name in joined) throw new Error(`Two groups answer ${name}`)
    joined[name] = request
  }
  return joined
}

/** One request: the fields it takes and the `data` it answers with. */
export const endpoint = <F extends Fields | Field<unknown>>(
  takes: F,
  answer: (take: Taken<F>, call: Call) => unknown,
): Endpoint => ({ takes, answer, isOpen: false })

/** A request that comes before sign-in: its call has no staff. */
export const openEndpoint = <F extends Fields>(
  takes: F,
  answer: (take: Taken<F>, call: Pick<Call, 'world'>) => unknown,
): Endpoint => ({ takes, answer, isOpen: true })

/** For the few answers whose message is shown on success. */
export class Reply {
  constructor(
    readonly data: unknown,
    readonly msg: string,
  ) {}
}
