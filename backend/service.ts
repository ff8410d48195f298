import type { ApiResponse } from '../src/utils/request'
import { Reply, type Endpoint } from './endpoint'
import { isField, readFields } from './fields'
import { Refusal } from './refusal'
import { requests, type RequestName } from './requests'
import { createWorld, type World, type WorldOptions } from './world/world'

export interface ServiceRequest {
  method: 'GET' | 'POST'
  /** Without the base URL. */
  path: string
  data: unknown
  /** Names in lower case. */
  header: Record<string, string | undefined>
}

type Disturbance = { fail?: string; code?: number; status?: number; delay?: number; drop?: boolean; body?: unknown }

export interface ServiceAnswer {
  status: number
  body: unknown
  /** Milliseconds to wait before the answer leaves. */
  delay: number
  /** The connection breaks instead. */
  drop?: boolean
}

/** The stand-in back end: takes a request and gives an answer, with a world of records behind it. */
export class Service {
  world: World
  /** Everything that came, oldest first. */
  received: ServiceRequest[] = []
  /** Nothing that is asked gets an answer, as without a network. */
  isAway = false
  /** Milliseconds that an answer takes, unless a disturbance names its own. */
  answerTime = 0
  private disturbances = new Map<string, Disturbance[]>()

  constructor(private readonly options: WorldOptions = {}) {
    this.world = createWorld(options)
  }

  /** A fresh world, as at start, but for the changes given. */
  restart(changes: WorldOptions = {}) {
    this.world = createWorld({ ...this.options, ...changes })
    this.received = []
    this.isAway = false
    this.disturbances.clear()
  }

  /** Makes the next call of a request ("GET /staff/list") fail, slow or drop. */
  disturb(request: RequestName, disturbance: Disturbance) {
    this.disturbances.set(request, [...(this.disturbances.get(request) ?? []), disturbance])
  }

  /** The data of each call of a request so far. */
  calls(request: RequestName) {
    return this.received.filter(({ method, path }) => `${method} ${path}` === request).map(({ data }) => data)
  }

  handle(request: ServiceRequest): ServiceAnswer {
    this.received.push(request)
    const name = `${request.method} ${request.path}` as RequestName
    const { delay = this.answerTime, drop, status, body, fail, code } = this.disturbances.get(name)?.shift() ?? {}
    if (drop) return { status: 0, body: null, drop, delay }
    if (status || body !== undefined) return { status: status ?? 200, body: body ?? null, delay }
    if (fail || code) return { status: 200, body: { code: code ?? 1, msg: fail ?? '', data: null }, delay }
    return { status: 200, body: this.answer(name, request), delay }
  }

  private answer(name: RequestName, request: ServiceRequest): ApiResponse {
    try {
      const endpoint: Endpoint | undefined = requests[name]
      const call = this.sessionOf(request, endpoint)
      if (!endpoint) throw new Refusal(`开发后端还没有这个接口：${name}`)
      const data = request.data ?? {}
      const taken = isField(endpoint.takes)
        ? endpoint.takes.read(data, 'body')
        : readFields(endpoint.takes, data as Record<string, unknown>)
      this.world.passTime()
      const result = endpoint.answer(taken as never, call as never)
      if (result instanceof Reply) return { code: 0, msg: result.msg, data: result.data ?? null }
      return { code: 0, msg: '成功', data: result ?? null }
    } catch (error) {
      if (error instanceof Refusal) return { code: error.code, msg: error.message, data: null }
      console.error(`[backend] ${name}`, error)
      return { code: 1, msg: `开发后端出错：${name} ${String(error)}`, data: null }
    }
  }

  private sessionOf({ header }: ServiceRequest, endpoint: Endpoint | undefined) {
    const { world } = this
    if (endpoint?.isOpen) return { world }
    const token = header.authorization?.replace(/^Bearer /, '') ?? ''
    const staff = world.staffOfSession(token)
    if (!staff) throw new Refusal('登录已失效，请重新登录', 3)
    const systemType = header.systype
    return { world, staff, token, systemType: systemType === undefined ? undefined : Number(systemType) }
  }
}
