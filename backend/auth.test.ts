import { describe, expect, test } from 'vitest'
import type { Captcha, LoginReply, PermissionTree } from '../src/api/auth'
import { signedIn } from './test-client'

const phone = '10000001004'

/** Reads the captcha as a person would. */
function readCaptcha({ captchaId, captcha }: Captcha) {
  const digits = [...decodeURIComponent(captcha).matchAll(/>(\d)</g)].map(([, digit]) => digit).join('')
  return { captchaId, captchaCode: digits }
}

describe('signing in by SMS code', () => {
  test('captcha, code, session', () => {
    const { send, reply, service } = signedIn('nobody')
    const captcha = readCaptcha(send<Captcha>('GET /getCaptcha'))
    const { msg } = reply('POST /checkCaptcha', { ...captcha, phone, test: [1, 2, 3] })
    const verifyCode = msg?.match(/\d{6}$/)?.[0]
    const { token, systemList } = send<LoginReply>('POST /smsLogin', { phone, verifyCode })
    expect(systemList).toEqual([{ systemId: 12, systemType: 2 }])
    const header = { authorization: `Bearer ${token}` }
    const account = service.handle({ method: 'GET', path: '/getInitInfo', data: {}, header }).body
    expect(account).toMatchObject({ code: 0, data: { accountInfo: { name: '陈嘉树' }, brandInfo: { id: 1 } } })
  })

  test.each([
    ['a wrong captcha', { captchaCode: 'x' }, '图形验证码错误'],
    ['an unknown captcha', { captchaId: 'x' }, '图形验证码错误'],
    ['a phone without an account', { phone: '13900000000' }, '该手机号未开通员工账号'],
    ['a frozen account', { phone: '10000001024' }, '该手机号未开通员工账号'],
    ['an account that has ended', { phone: '10000001025' }, '该手机号未开通员工账号'],
  ])('%s gets no code', (_, changed, msg) => {
    const { send, reply, world } = signedIn('nobody')
    const captcha = readCaptcha(send<Captcha>('GET /getCaptcha'))
    expect(reply('POST /checkCaptcha', { ...captcha, phone, test: [1, 2, 3], ...changed })).toMatchObject({ code: 1, msg })
    expect(world.smsCodes.size).toBe(0)
  })

  test('only the last code sent to this very phone opens a session, and only once', () => {
    const { send, reply, world } = signedIn('nobody')
    const refused = { code: 1, msg: '短信验证码错误' }
    expect(reply('POST /smsLogin', { phone, verifyCode: '000000' })).toMatchObject(refused)
    world.smsCodes.set('10000001005', '111111').set(phone, '222222')
    expect(reply('POST /smsLogin', { phone, verifyCode: '111111' })).toMatchObject(refused)
    expect(send<LoginReply>('POST /smsLogin', { phone, verifyCode: '222222' }).token).toBeTruthy()
    expect(reply('POST /smsLogin', { phone, verifyCode: '222222' })).toMatchObject(refused)
  })
})

test('one-tap login refuses a frozen account', () => {
  const { reply } = signedIn('nobody')
  const answer = reply('POST /fastLogin', { accessToken: 'x', openid: '10000001024' })
  expect(answer).toMatchObject({ code: 1, msg: '一键登录失败，请使用手机验证码登录' })
})

test('without a session, and after the account was frozen, a request ends the session', () => {
  expect(signedIn('nobody').reply('GET /listSystem').code).toBe(3)
  const { reply, staff } = signedIn(phone)
  expect(reply('GET /listSystem').code).toBe(0)
  staff!.status = 2
  expect(reply('GET /listSystem').code).toBe(3)
})

describe('what a system grants', () => {
  const modules = ['member', 'business', 'report', 'workbench']
  test.each([
    ['10000001001', 11, modules],
    ['10000001002', 11, ['business', 'report', 'workbench']],
    ['10000001003', 13, []],
    ['10000001004', 12, modules],
    ['10000001007', 12, ['member', 'business', 'workbench']],
    ['10000001014', 12, ['member', 'business', 'workbench']],
    ['10000001020', 12, ['member', 'workbench']],
    ['10000001023', 12, []],
  ])('%s in system %i sees the tabs %j', (staffPhone, systemId, tabs) => {
    expect(Object.keys(signedIn(staffPhone).send<PermissionTree>('GET /chooseSystem', { systemId }))).toEqual(tabs)
  })

  test('a system without a role of the account is closed', () => {
    expect(signedIn(phone).reply('GET /chooseSystem', { systemId: 11 }).code).toBe(1)
  })
})

test('a field that is missing or unknown is refused by its name', () => {
  const { reply } = signedIn(phone)
  expect(reply('GET /chooseSystem').msg).toContain('systemId')
  expect(reply('GET /listSystem', { storeId: 1 }).msg).toContain('storeId')
})
