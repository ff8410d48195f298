import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { phone } from '@/test/uni-stub'
import { clearPendingRequests, connectSession, failureText, joinUrl, requestGet, requestPost, sendQuietly, type RequestOptions } from './request'

const session = { token: 'T1', systemType: 2 as number | undefined, end: vi.fn() }

beforeEach(() => {
  clearPendingRequests()
  Object.assign(session, { token: 'T1', systemType: 2, end: vi.fn(() => (session.token = '')) })
  connectSession({ token: () => session.token, systemType: () => session.systemType, end: () => session.end() })
  for (const level of ['log', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => {})
})

// The client counts what is under way beyond a test.
afterEach(() => phone().sent.forEach((request) => request.answer(ok())))

const ok = (data: unknown = null) => ({ statusCode: 200, data: { code: 0, data } })
const refused = (code: number, msg?: string) => ({ statusCode: 200, data: { code, msg, data: null } })

/** Sends a request and gives it an answer; what became of it. */
async function ask(options: Partial<RequestOptions>, answer: Parameters<ReturnType<typeof phone>['sent'][0]['answer']>[0]) {
  const outcome = requestGet<unknown>({ url: '/a', ...options }).catch((failure) => failure)
  phone().sent[phone().sent.length - 1].answer(answer)
  return outcome
}

it.each([
  ['/member/list', '/api/member/list'],
  ['member/list', '/api/member/list'],
  ['https://maps.example:8080/a?b=1', 'https://maps.example:8080/a?b=1'],
])('the address of %s', (url, full) => {
  expect(joinUrl(url)).toBe(full)
})

describe('what is sent', () => {
  it('counts pages from 0, and leaves the data of the caller as it is', () => {
    const data = { page: 1, size: 10, ids: [3, 4], none: null, text: '' }
    requestGet({ url: '/a?b=1', data })
    expect(decodeURIComponent(phone().sent[0].url)).toBe('/api/a?b=1&page=0&size=10&ids[]=3&ids[]=4&text=')
    expect(phone().sent[0].data).toBeUndefined()
    expect(data.page).toBe(1)
  })

  it('sends JSON, or a form where the request says so', () => {
    const data = { page: 0, ids: [3] }
    requestPost({ url: '/a', data })
    requestPost({ url: '/b', data, header: { 'content-type': 'application/x-www-form-urlencoded' } })
    expect(phone().sent.map((request) => request.data)).toEqual(['{"page":0,"ids":[3]}', 'page=0&ids%5B%5D=3'])
  })

  it('names the session and its system, unless there is none or the caller names others', () => {
    requestGet({ url: '/a' }).catch(() => {}) // its session is over before the answer comes
    expect(phone().sent[0].header).toMatchObject({ Authorization: 'Bearer T1', SysType: '2', client: '2' })
    Object.assign(session, { token: '', systemType: undefined })
    requestGet({ url: '/b' })
    expect(phone().sent[1].header).not.toHaveProperty('Authorization')
    expect(phone().sent[1].header).not.toHaveProperty('SysType')
    requestGet({ url: '/c', header: { SysType: '1' } })
    expect(phone().sent[2].header.SysType).toBe('1')
  })
})

describe('the same request twice', () => {
  it('refuses the second without a word, until the first is answered', async () => {
    const first = requestGet({ url: '/a', data: { x: 1, y: 2 } })
    await expect(requestGet({ url: 'a', data: { y: 2, x: 1 } })).rejects.toMatchObject({ code: -2 })
    requestGet({ url: '/a', data: { x: 1, y: 3 } })
    requestGet({ url: '/a', data: { x: 1, y: 2 }, preventDuplicate: false })
    expect(phone().sent).toHaveLength(3)
    expect(phone().showToast).not.toHaveBeenCalled()
    phone().sent[0].answer(ok())
    await first
    requestGet({ url: '/a', data: { x: 1, y: 2 } })
    expect(phone().sent).toHaveLength(4)
  })

  it('goes out anew after its page was left, and stays guarded when the old one ends', async () => {
    const first = requestGet({ url: '/a' })
    clearPendingRequests()
    requestGet({ url: '/a' })
    phone().sent[0].answer(ok())
    await first
    await expect(requestGet({ url: '/a' })).rejects.toMatchObject({ code: -2 })
  })
})

it('shows the loading sign for a slow request, unless it asks for none or is sent for a list', async () => {
  vi.useFakeTimers()
  requestGet({ url: '/c', showLoading: false })
  for (let time = 0; time < 2; time++) sendQuietly(() => requestGet({ url: '/a' }))
  vi.advanceTimersByTime(1000)
  expect(phone().showLoading).not.toHaveBeenCalled()
  requestGet({ url: '/a' })
  vi.advanceTimersByTime(1000)
  expect(phone().showLoading).toHaveBeenCalledOnce()
  phone().sent[3].answer(ok())
  expect(phone().hideLoading).toHaveBeenCalledOnce()
  vi.useRealTimers()
})

describe('answers', () => {
  it('hands over the whole envelope', async () => {
    expect(await ask({}, ok([1]))).toEqual({ code: 0, data: [1] })
  })

  it.each([
    ['a refusal', refused(7, '余额不足'), { code: 7 }, '余额不足'],
    ['a refusal without words', refused(7), { code: 7 }, '网络错误，稍候片刻！'],
    ['a server error', { statusCode: 500, data: { code: 0, data: 1 } }, { code: -1 }, '网络异常，稍候片刻！'],
    ['something else than an envelope', { statusCode: 200, data: '<html>' }, { code: -1 }, '网络错误，稍候片刻！'],
    ['a time-out', { errMsg: 'request:fail timeout' }, { code: -1 }, '网络不给力，请检查你的网络设置~'],
  ])('rejects and explains %s', async (_, answer, failure, title) => {
    expect(await ask({}, answer)).toMatchObject(failure)
    expect(phone().showToast).toHaveBeenCalledWith({ title, icon: 'none', duration: 3000 })
    phone().showToast.mockClear()
    expect(await ask({ showError: false }, answer)).toMatchObject(failure)
    expect(phone().showToast).not.toHaveBeenCalled()
  })

  it('ends the session before it says why', async () => {
    session.end.mockImplementation(() => expect(phone().showToast).not.toHaveBeenCalled())
    expect(await ask({}, refused(3, '登录已过期'))).toMatchObject({ code: 3 })
    expect(session.end).toHaveBeenCalledOnce()
    expect(phone().showToast).toHaveBeenCalledOnce()
  })

  it('says why it has ended also when a silent request was the first to hear of it', async () => {
    const silent = requestGet({ url: '/a', showError: false }).catch((failure) => failure)
    const open = requestGet({ url: '/b' }).catch((failure) => failure)
    phone().sent.forEach((request) => request.answer(refused(3, '登录已过期')))
    expect([(await silent).code, (await open).code]).toEqual([3, 3])
    expect(session.end).toHaveBeenCalledOnce()
    expect(phone().showToast).toHaveBeenCalledOnce()
  })

  it.each([
    ['an end', refused(3), 3],
    ['data', ok(['a source of the last account']), -1],
  ])('keeps what the last session asked for from the next: %s', async (_, answer, code) => {
    const old = requestGet({ url: '/a' }).catch((failure) => failure)
    session.token = 'T2'
    phone().sent[0].answer(answer)
    expect(await old).toEqual({ code, data: null })
    expect(session.end).not.toHaveBeenCalled()
    expect(phone().showToast).not.toHaveBeenCalled()
  })
})

it('gives records without null: what is empty is missing, at any depth', async () => {
  const page = { records: [{ name: null, tags: null, store: { id: 0, name: null }, days: [null, 1] }], total: 1 }
  expect(await ask({}, ok(page))).toStrictEqual({ code: 0, data: { records: [{ store: { id: 0 }, days: [null, 1] }], total: 1 } })
})

it.each([
  [{ code: 5, msg: '员工列表暂不可用' }, '员工列表暂不可用'],
  [{ code: 500, msg: 'Class is full' }, 'Class is full'],
  [{ code: -1, msg: 'request:fail timeout' }, '网络不给力，请检查你的网络设置~'],
  [new TypeError('x is undefined'), '数据无法显示，请联系管理员'],
])('a screen says %o as %s', (failure, text) => expect(failureText(failure)).toBe(text))
