import { isOneTapManagerAvailable, requestOneTap } from '@/platform/one-tap-login'
import { log } from '@/utils/log'

/** The carrier's word for a network over which it can't tell the number, such as Wi-Fi. */
const unsuitableNetwork = 30001
const tries = 3
const pause = (time: number) => new Promise((resolve) => setTimeout(resolve, time))

const codeOf = (error: unknown) => {
  const { code, errCode } = (error ?? {}) as { code?: unknown; errCode?: unknown }
  return Number(code ?? errCode)
}

/** Asks the carrier for the phone's number; where the network is at fault, up to three times. */
export async function signInByOneTap(request = requestOneTap, canRepeat = isOneTapManagerAvailable()) {
  for (let attempt = 1; ; attempt++) {
    try {
      return await request()
    } catch (error) {
      if (!canRepeat || attempt === tries || codeOf(error) !== unsuitableNetwork) throw error
      log('warn', 'login', '当前网络环境不适合执行一键登录，1s 后重试')
      await pause(1000)
    }
  }
}
