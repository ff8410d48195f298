import type { Staff } from '../src/api/staff'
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

export type Requests = Record<`${'GET' | 'POST'} /${string}`, Endpoint>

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
