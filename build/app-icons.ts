/** Sizes of the icon of the phone packages; `npm run pictures` draws each. */
const android = { hdpi: 72, xhdpi: 96, xxhdpi: 144, xxxhdpi: 192 }
const iphone = {
  'app@2x': 120, 'app@3x': 180, 'spotlight@2x': 80, 'spotlight@3x': 120,
  'settings@2x': 58, 'settings@3x': 87, 'notification@2x': 40, 'notification@3x': 60,
}
const ipad = {
  app: 76, 'app@2x': 152, 'proapp@2x': 167, spotlight: 40, 'spotlight@2x': 80,
  settings: 29, 'settings@2x': 58, notification: 20, 'notification@2x': 40,
}
const appStore = 1024

export const iconSizes = [...new Set([android, iphone, ipad].flatMap((sizes) => Object.values(sizes))), appStore]

export const iconFile = (size: number) => `static/app-icon/${size}.png`
const files = (sizes: Record<string, number>) =>
  Object.fromEntries(Object.entries(sizes).map(([name, size]) => [name, iconFile(size)]))

export const appIcons = {
  android: files(android),
  ios: { appstore: iconFile(appStore), iphone: files(iphone), ipad: files(ipad) },
}
/** HarmonyOS lays a sign over a ground by itself. */
export const harmonyIcons = { foreground: 'static/app-icon/sign.png', background: 'static/app-icon/ground.png' }
