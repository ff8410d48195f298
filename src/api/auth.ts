import { requestGet, requestPost } from '@/utils/request'
import type { Staff } from './staff/staff'

/** A business system that the account may enter. */
export interface SystemEntry {
  systemId: number
  /** SystemType. */
  systemType: number
}

/** A granted permission: a back-end path, an administration route or a name. */
export interface PermissionEntry {
  path?: string
  url?: string
  name?: string
}

/** Module key ("member", "business" …) to what is granted in it. */
export type PermissionTree = Record<string, PermissionEntry[]>

export interface LoginReply {
  token?: string
  systemList?: SystemEntry[]
}

export interface Captcha {
  captchaId: string
  /** Image source. */
  captcha: string
}

export interface BrandInfo {
  id: number
  name: string
  tenantId: number
  permTenantId: number
}

export interface InitInfo {
  accountInfo?: Staff
  brandInfo?: BrandInfo
}

export interface CaptchaCheck {
  captchaId: string
  captchaCode: string
  phone: string
}

export const authApi = {
  getCaptcha: () => requestGet<Captcha>({ url: '/getCaptcha', preventDuplicate: false }),
  checkCaptcha: (data: CaptchaCheck) => requestPost({ url: '/checkCaptcha', data: { ...data, test: [1, 2, 3] } }),
  fastLogin: (data: { accessToken: string; openid: string }) => requestPost<LoginReply>({ url: '/fastLogin', data }),
  smsLogin: (data: { verifyCode: string; phone: string }) => requestPost<LoginReply>({ url: '/smsLogin', data }),
  // Sent at each start too, behind a page that already stands: whoever makes somebody wait for them shows the sign.
  chooseSystem: (systemId: number) =>
    requestGet<PermissionTree>({ url: '/chooseSystem', data: { systemId }, showLoading: false }),
  getInitInfo: () => requestGet<InitInfo>({ url: '/getInitInfo', showLoading: false }),
  listSystem: () => requestGet<SystemEntry[]>({ url: '/listSystem', showLoading: false }),
}
