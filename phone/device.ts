export type System = 'android' | 'ios'

/** What the app can ask a phone about itself. */
export function describeDevice(system: System) {
  const isIos = system === 'ios'
  const statusBar = isIos ? 47 : 28
  return {
    system,
    os: isIos ? { name: 'iOS', version: '15.4', language: 'zh-CN' } : { name: 'Android', version: '11', language: 'zh-CN' },
    size: { width: 390, height: 844 },
    scale: 2,
    statusBar,
    insets: {
      top: statusBar, left: 0, right: 0, bottom: 0,
      deviceTop: statusBar, deviceLeft: 0, deviceRight: 0, deviceBottom: isIos ? 34 : 0,
    },
  }
}

export type Device = ReturnType<typeof describeDevice>

/** Takes away what came after the engine that Android packages carry (Chrome 83's), and after iOS 15.4's. */
export const olderEngine: Record<System, string> = {
  android: `
    for (const type of [Array, String, Object.getPrototypeOf(Int8Array)]) delete type.prototype.at
    for (const name of ['findLast', 'findLastIndex', 'group', 'groupToMap', 'toReversed', 'toSorted', 'toSpliced', 'with']) delete Array.prototype[name]
    for (const name of ['replaceAll', 'isWellFormed', 'toWellFormed']) delete String.prototype[name]
    delete Object.hasOwn; delete Object.groupBy; delete Map.groupBy; delete Array.fromAsync; delete Promise.any; delete Promise.withResolvers
    delete globalThis.AggregateError; delete globalThis.WeakRef; delete globalThis.FinalizationRegistry`,
  ios: `
    for (const name of ['group', 'groupToMap', 'toReversed', 'toSorted', 'toSpliced', 'with']) delete Array.prototype[name]
    for (const name of ['isWellFormed', 'toWellFormed']) delete String.prototype[name]
    delete Object.groupBy; delete Map.groupBy; delete Array.fromAsync; delete Promise.withResolvers`,
}
