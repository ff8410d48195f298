import { log } from '@/utils/log'

export const specialLoginPhone = import.meta.env.VITE_SPECIAL_LOGIN_PHONE || '13670492581'

let isOn = false

/** On while support signs in: the log then tells its visits from the staff's own. */
export function setSpecialLoginMode(on: boolean) {
  if (on !== isOn) log('log', 'login', `技术支持登录${on ? '开始' : '结束'}`)
  isOn = on
}
