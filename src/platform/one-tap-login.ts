/** Signing in with the number of the phone's SIM card, which the carrier vouches for. */
export interface OneTapResult {
  access_token?: string
  openid?: string
}

const univerifyStyle = { fullScreen: true, otherLoginButton: { visible: false } } as unknown as UniNamespace.UniverifyStyle

/** The manager can sign in again and again; without it the phone offers a plain login. */
export function isOneTapManagerAvailable() {
  // #ifdef APP
  return typeof uni.getUniverifyManager === 'function'
  // #endif
  // #ifdef H5
  return false
  // #endif
}

export function preLogin(): Promise<void> {
  return new Promise((resolve, reject) => uni.getUniverifyManager().preLogin({ success: () => resolve(), fail: reject }))
}

/** Some phones give the result as JSON text. */
const readResult = (result: unknown) => (typeof result === 'string' ? JSON.parse(result) : result) as OneTapResult

function loginByManager(): Promise<OneTapResult> {
  return new Promise((resolve, reject) => {
    const manager = uni.getUniverifyManager()
    manager.login({
      univerifyStyle,
      success: ({ authResult }) => resolve(readResult(authResult)),
      fail: reject,
      complete: () => manager.close(),
    })
  })
}

function loginPlainly(): Promise<OneTapResult> {
  return new Promise((resolve, reject) => {
    uni.login({
      provider: 'univerify',
      univerifyStyle,
      success: ({ authResult }) => resolve(readResult(authResult)),
      fail: reject,
      complete: () => uni.closeAuthView(),
    })
  })
}

/** A browser has no SIM card: the development back end takes the number that is typed here. */
function askForNumber(): Promise<OneTapResult> {
  return new Promise((resolve, reject) => {
    uni.showModal({
      title: '本机号码一键登录',
      editable: true,
      placeholderText: '请输入手机号码',
      success: ({ confirm, content }) =>
        confirm ? resolve({ access_token: 'browser', openid: content?.trim() }) : reject(new Error('已取消一键登录')),
    })
  })
}

/** One try. The carrier's page is closed afterwards. */
export function requestOneTap() {
  // #ifdef APP
  return isOneTapManagerAvailable() ? loginByManager() : loginPlainly()
  // #endif
  // #ifdef H5
  return askForNumber()
  // #endif
}
