import { log } from './log'

/** HarmonyOS NEXT has no carrier one-tap login. */
export function isHarmonyNext() {
  try {
    const { platform, system } = uni.getSystemInfoSync()
    return platform === 'harmonyos' && !!system?.includes('HarmonyOS')
  } catch (error) {
    log('warn', 'utils/platform', '检测平台信息失败:', error)
    return false
  }
}
