/** 'not determined': the phone asks at the next use. 'config error': the app's package doesn't declare it. */
export type PermissionState = 'authorized' | 'denied' | 'not determined' | 'config error'

type Settings = Partial<Record<'cameraAuthorized' | 'albumAuthorized', PermissionState>>

function settings(): Settings {
  // #ifdef APP
  return uni.getAppAuthorizeSetting() as Settings
  // #endif
  // #ifdef H5
  return {} // a browser asks by itself
  // #endif
}

export const cameraPermission = () => settings().cameraAuthorized ?? 'authorized'

/** Only some phones tell; the others ask when a picture is saved. */
export const albumPermission = () => settings().albumAuthorized ?? 'authorized'

/** Opens the phone's settings of this app. */
export function openPermissionSettings(): Promise<void> {
  return new Promise((resolve, reject) => {
    // #ifdef APP
    uni.openAppAuthorizeSetting({ success: () => resolve(), fail: reject })
    // #endif
    // #ifdef H5
    const content = '请在浏览器地址栏左侧的网站设置中修改权限'
    uni.showModal({ title: '权限设置', content, showCancel: false, success: () => resolve(), fail: reject })
    // #endif
  })
}
