import { endpoint, openEndpoint, Reply, type Requests } from './endpoint'
import { id, list, text, whole } from './fields'
import { drawDigits } from './captcha-picture'
import { Refusal } from './refusal'
import { isActiveStaff } from './world/staff/people'
import type { World } from './world/world'

const digits = (length: number) =>
  Array.from({ length }, () => Math.floor(Math.random() * 10)).join('')

const accountOf = (world: World, phone: string) =>
  world.staff.find((staff) => staff.phone === phone && isActiveStaff(staff))

function openSession(world: World, phone: string, refusal: string) {
  const staff = accountOf(world, phone)
  if (!staff) throw new Refusal(refusal)
  const token = crypto.randomUUID()
  world.sessions.set(token, staff.id)
  return { token, systemList: world.systemsOf(staff) }
}

export const authRequests = {
  'GET /getCaptcha': openEndpoint({}, (_, { world }) => {
    const captchaId = crypto.randomUUID()
    const code = digits(4)
    world.captchas.set(captchaId, code)
    return { captchaId, captcha: drawDigits(code) }
  }),

  'POST /checkCaptcha': openEndpoint(
    { captchaId: text, captchaCode: text, phone: text, test: list(whole) },
    ({ captchaId, captchaCode, phone }, { world }) => {
      if (world.captchas.get(captchaId) !== captchaCode) throw new Refusal('图形验证码错误')
      if (!accountOf(world, phone)) throw new Refusal('该手机号未开通员工账号')
      const code = digits(6)
      world.smsCodes.set(phone, code)
      // There is no phone to send it to.
      return new Reply(null, `验证码已发送：${code}`)
    },
  ),

  'POST /smsLogin': openEndpoint({ verifyCode: text, phone: text }, ({ verifyCode, phone }, { world }) => {
    const refusal = '短信验证码错误'
    if (world.smsCodes.get(phone) !== verifyCode) throw new Refusal(refusal)
    const session = openSession(world, phone, refusal)
    world.smsCodes.delete(phone)
    return session
  }),

  // The carrier would say whose phone it is; here the openid is the phone number itself.
  'POST /fastLogin': openEndpoint({ accessToken: text, openid: text }, ({ openid }, { world }) =>
    openSession(world, openid, '一键登录失败，请使用手机验证码登录'),
  ),

  'GET /listSystem': endpoint({}, (_, { world, staff }) => world.systemsOf(staff)),

  'GET /chooseSystem': endpoint({ systemId: id }, ({ systemId }, { world, staff }) => {
    const system = world.systemsOf(staff).find((entry) => entry.systemId === systemId)
    if (!system) throw new Refusal('该账号不能进入此系统')
    return world.permissionsOf(staff, system.systemType)
  }),

  'GET /getInitInfo': endpoint({}, (_, { world, staff }) => ({ accountInfo: staff, brandInfo: world.brand })),
} satisfies Requests
