import { expect, it, vi } from 'vitest'
import { log } from './log'

const secret = 'S3CRET'

it.each([
  ['a sign-in', { phone: '13800001234', verifyCode: secret }],
  ['a captcha', { captchaId: '7', captchaCode: secret }],
  ['a one-tap sign-in', { accessToken: secret, openid: secret }],
  ['the reply to it', { code: 0, data: { token: secret, systemList: [] } }],
  ['an upload policy', { ossSignature: { policy: secret, xossCredential: secret, xossSignature: secret } }],
  ['an upload form', { key: 'a.png', 'x-oss-security-token': secret, signature: secret, OSSAccessKeyId: secret }],
  ['video credentials', { ossToken: { accessKeyId: secret, accessKeySecret: secret, securityToken: secret } }],
  ['headers', { header: { Authorization: `Bearer ${secret}` } }],
  ['a signed address', { url: `https://files.example/a.png?Expires=1&Signature=${secret}` }],
  ['an error', new Error(`refused: Bearer ${secret}`)],
  ['a text', `https://files.example/a.png?Signature=${secret}`],
])('keeps the secrets of %s out of the log', (_, detail) => {
  const line = vi.spyOn(console, 'log').mockImplementation(() => {})
  log('log', 'test', `下载失败: https://files.example/a.png?sign=${secret}`, detail)
  const written = JSON.stringify(line.mock.calls)
  expect(written).not.toContain(secret)
  expect(written).toContain('***')
})

it('keeps an SMS code out, and the rest readable', () => {
  const line = vi.spyOn(console, 'warn').mockImplementation(() => {})
  const circle: { self?: object } = {}
  circle.self = circle
  log('warn', 'login', '已发送', { code: 0, msg: '验证码已发送：482913', data: null })
  log('warn', 'login', '失败', new Error('没有网络'))
  log('warn', 'login', '循环', circle)
  log('warn', 'login', '完毕')
  expect(line.mock.calls).toEqual([
    ['[login] 已发送', { code: 0, msg: '验证码已发送：***', data: null }],
    ['[login] 失败', '没有网络'],
    ['[login] 循环', '[object Object]'],
    ['[login] 完毕'],
  ])
})
