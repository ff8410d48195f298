import { activeEnv } from './environment'
import { endLoading, startLoading } from './loading-indicator'
import { log, redact } from './log'
import { queryString } from './query-string'
import { withoutNulls } from './without-nulls'

export interface ApiResponse<T = unknown> {
  /** 0 done, 3 the session has ended, -1 network failure, -2 refused duplicate; any other: refused by the back end. */
  code: number
  msg?: string
  data: T
}

/** One page of a list. */
export interface PageResult<T> {
  records: T[]
  total: number
  pages: number
}

/** The answer to a list that needn't be asked for. */
export const emptyPage: ApiResponse<PageResult<never>> = { code: 0, msg: '', data: { records: [], total: 0, pages: 0 } }

export interface PageQuery {
  /** Counted from 1; the back end counts from 0 and gets it so. */
  page?: number
  size?: number
  sort?: string
}

export interface RequestOptions {
  /** A path under the base URL, or an absolute web address. */
  url: string
  data?: object
  envUrlType?: 'apiBaseUrl' | 'saasUrl'
  timeout?: number
  header?: Record<string, string>
  showLoading?: boolean
  showError?: boolean
  /** Refuse the request while an identical one is under way. */
  preventDuplicate?: boolean
}

type Method = 'GET' | 'POST'

/** What the client needs to know of the session. main.ts connects it, so that this file stands below the stores. */
export interface SessionLink {
  token: () => string
  systemType: () => number | undefined
  end: () => void
}

let session: SessionLink = { token: () => '', systemType: () => undefined, end: () => {} }

export function connectSession(link: SessionLink) {
  session = link
}

export const sessionToken = () => session.token()
/** Differs from session to session, and from system to system, as requests tell theirs. */
export const systemKey = () => `${session.token()} ${session.systemType()}`

/** What holds for the requests that are being sent, whatever their operations say. */
let imposed: Pick<RequestOptions, 'showLoading' | 'preventDuplicate'> = {}

/** For screens with loading signs of their own, which also drop the answer to the older of two equal questions. */
export function sendQuietly<T>(send: () => T): T {
  imposed = { showLoading: false, preventDuplicate: false }
  try {
    return send()
  } finally {
    imposed = {}
  }
}

/** The guarded requests under way: the key of each, and which call holds it. */
const pendingRequests = new Map<string, object>()

export function clearPendingRequests() {
  pendingRequests.clear()
}

const absoluteUrl = /^https?:\/\/[\w.-]+(:\d+)?(\/\S*)?$/

export function joinUrl(url: string, envUrlType: RequestOptions['envUrlType'] = 'apiBaseUrl') {
  if (absoluteUrl.test(url)) return url
  return `${activeEnv[envUrlType].replace(/\/$/, '')}/${url.replace(/^\//, '')}`
}

export function buildRequestKey(
  url: string,
  method: Method,
  data?: object,
  envUrlType?: RequestOptions['envUrlType'],
) {
  const sorted = Object.fromEntries(Object.entries(data ?? {}).sort(([a], [b]) => (a < b ? -1 : 1)))
  return `${joinUrl(url, envUrlType)}&${method}&${JSON.stringify(sorted)}`
}

export function showErrorToast(response: Pick<ApiResponse, 'msg'>) {
  uni.showToast({ title: response.msg || '网络错误，稍候片刻！', icon: 'none', duration: 3000 })
}

/** What a screen says in place of the data that didn't come. The back end's words stand; the phone's own, such as "request:fail timeout", say nothing to staff. */
export function failureText(failure: unknown) {
  if (failure instanceof Error) return '数据无法显示，请联系管理员'
  const { code = -1, msg = '' } = (failure ?? {}) as Partial<ApiResponse>
  return msg && (code > 0 || /[\u4e00-\u9fff]/.test(msg)) ? msg : '网络不给力，请检查你的网络设置~'
}

/** Says why something failed whose request shows no message of its own. */
export function explainFailure(failure: unknown) {
  const { msg, message } = (failure ?? {}) as { msg?: string; message?: string }
  showErrorToast({ msg: message || (msg ? failureText(failure) : '操作失败') })
}

/** The same for a form that sends it: its values stay. */
export const explained = <T>(reply: Promise<T>) =>
  reply.catch((failure) => {
    explainFailure(failure)
    throw failure
  })

/** The screens count pages from 1, the back end from 0. The caller's own data stays as it is, so that it can be sent again. */
function withWirePage(data: object | undefined) {
  if (!data || Array.isArray(data) || !('page' in data) || !data.page) return data
  return { ...data, page: Number(data.page) - 1 }
}

function headersFor(token: string, own: RequestOptions['header']) {
  const systemType = session.systemType()
  return {
    'content-type': 'application/json',
    'Accept-Language': 'zh-CN',
    v: '1.0.0',
    client: '2',
    ...(systemType !== undefined && { SysType: String(systemType) }),
    ...(token && { Authorization: `Bearer ${token}` }),
    ...own,
  }
}

function addressAndBody(options: RequestOptions, method: Method, data: object | undefined, contentType: string) {
  const url = joinUrl(options.url, options.envUrlType)
  if (method === 'POST') {
    if (contentType === 'application/x-www-form-urlencoded') return { url, body: queryString(data) }
    return { url, body: data && JSON.stringify(data) }
  }
  const query = queryString(data)
  return { url: query ? `${url}${url.includes('?') ? '&' : '?'}${query}` : url }
}

const isEnvelope = (body: unknown): body is ApiResponse =>
  typeof body === 'object' && body !== null && typeof (body as ApiResponse).code === 'number'

function readAnswer(status: number, body: unknown): ApiResponse {
  if (status < 200 || status > 399) return { code: -1, msg: '网络异常，稍候片刻！', data: null }
  if (isEnvelope(body)) return { ...body, data: withoutNulls(body.data) }
  return { code: -1, msg: '网络错误，稍候片刻！', data: null }
}

function request<T>(options: RequestOptions, method: Method): Promise<ApiResponse<T>> {
  const { showLoading = true, showError = true, preventDuplicate = true } = { ...options, ...imposed }
  const data = withWirePage(options.data)
  const key = preventDuplicate ? systemKey() + buildRequestKey(options.url, method, data, options.envUrlType) : ''
  const call = {}
  if (key && pendingRequests.has(key)) {
    log('error', 'request', `重复请求：${method} ${options.url}`, data)
    return Promise.reject({ code: -2, msg: '请求过于频繁，请稍后再试', data: null })
  }
  if (key) pendingRequests.set(key, call)

  const token = session.token()
  const header = headersFor(token, options.header)
  const { url, body } = addressAndBody(options, method, data, header['content-type'])
  if (showLoading) startLoading()

  return new Promise((resolve, reject) => {
    const settle = (answer: ApiResponse) => {
      if (showLoading) endLoading()
      // The key may belong to a newer call by now: leaving a page clears them all.
      if (pendingRequests.get(key) === call) pendingRequests.delete(key)
      // What somebody asked for who has signed out since must not reach the next person.
      if (session.token() !== token) {
        // Why the session has ended is still news on the login page.
        if (answer.code === 3 && showError && !session.token()) showErrorToast(answer)
        return reject({ code: answer.code || -1, data: null })
      }
      if (answer.code === 0) return resolve(answer as ApiResponse<T>)
      if (answer.code === 3) session.end()
      if (showError) showErrorToast(answer)
      reject(answer)
    }
    uni.request({
      url,
      method,
      header,
      data: body,
      timeout: options.timeout,
      success: ({ statusCode, data: reply }) => {
        const answer = readAnswer(statusCode, reply)
        // Replies hold members' data: only development sees them whole.
        log('log', 'request', `请求成功：${method} ${options.url} ${answer.code}`, import.meta.env.DEV ? answer : undefined)
        settle(answer)
      },
      fail: ({ errMsg }) => {
        log('log', 'request', `请求失败：${method} ${options.url}`, redact(errMsg))
        settle({ code: -1, msg: '网络不给力，请检查你的网络设置~', data: null })
      },
    })
  })
}

export const requestGet = <T = null>(options: RequestOptions) => request<T>(options, 'GET')
export const requestPost = <T = null>(options: RequestOptions) => request<T>(options, 'POST')
