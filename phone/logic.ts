import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import { fileURLToPath } from 'node:url'
import vm from 'node:vm'
import { build, type Rollup } from 'vite'
import type { Activity } from './activity'
import type { Clock } from './clock'
import { olderEngine, type Device } from './device'
import type { Journal } from './journal'
import type { NativeSide } from './native-side'

const here = fileURLToPath(new URL('.', import.meta.url))
const makers = join(here, '../node_modules/@dcloudio')

/** The framework's phone runtime in one script. */
async function bundleFramework() {
  const [{ output }] = (await build({
    configFile: false,
    logLevel: 'error',
    define: { 'process.env.NODE_ENV': '"production"' },
    resolve: {
      alias: {
        vue: join(makers, 'uni-app-vue/dist/vue.runtime.esm.dev.js'),
        'phone-runtime': join(makers, 'uni-app-plus/dist/uni.runtime.esm.js'),
        'phone-vue': join(makers, 'uni-app-plus/dist/uni.vue.js'),
      },
    },
    build: {
      write: false,
      minify: false,
      target: 'es2019',
      lib: { entry: join(here, 'framework.js'), formats: ['iife'], name: '__phone' },
    },
  })) as Rollup.RollupOutput[]
  return new vm.Script(output[0].code, { filename: 'framework.js' })
}

let framework: ReturnType<typeof bundleFramework> | undefined

/** The app's logic as on a phone: app-service.js in a JavaScript engine without a document. */
export async function startLogic(options: {
  device: Device
  folder: string
  native: NativeSide
  clock: Clock
  journal: Journal
  activity: Activity
}) {
  const { device, folder, native, clock, journal, activity } = options
  const { plus, weex } = native
  process.env.TZ = 'Asia/Shanghai' // whatever this machine's is
  const guard = (work: (...given: unknown[]) => void, given: unknown[]) => () => {
    try {
      work(...given)
    } catch (error) {
      journal.fault('the app, on a timer', error)
    }
  }
  const context: Record<string, unknown> = vm.createContext({
    plus,
    weex,
    setTimeout(work: () => void, wait = 0, ...given: unknown[]) {
      const timer = clock.set(() => (activity.end(timer), guard(work, given)()), wait)
      if (wait <= 2000) activity.begin(timer)
      return timer
    },
    clearTimeout(timer: number) {
      activity.end(timer)
      clock.clear(timer)
    },
    setInterval: (work: () => void, wait: number, ...given: unknown[]) => clock.set(guard(work, given), wait, wait),
    clearInterval: (timer: number) => clock.clear(timer),
    now: clock.now,
    console: {
      log() {},
      info() {},
      debug() {},
      warn: (...words: unknown[]) => journal.note('warning', words.map(inWords).join(' ').split('\n')[0]),
      error: (...words: unknown[]) => journal.fault('the app', words.map(inWords).join(' ')),
    },
  })
  const run = (code: string, filename = 'phone'): unknown => vm.runInContext(code, context, { filename })
  const runFile = (name: string) => run(readFileSync(join(folder, name), 'utf8'), name)

  run(`var global = globalThis; delete globalThis.WebAssembly; ${olderEngine[device.system]}`, 'engine')
  run(
    `{
      const { now } = globalThis
      delete globalThis.now
      globalThis.Date = class extends Date {
        constructor(...given) {
          super(...(given.length ? given : [now()]))
        }
        static now = now
      }
    }`,
    'clock',
  )
  context.service = {
    register(_name: string, part: { create: (...given: unknown[]) => { instance: Record<string, unknown> } }) {
      for (const [name, value] of Object.entries(part.create('1', { weex }, {}).instance))
        if (value !== undefined) context[name] = value
    },
  }
  runFile('app-config-service.js')
  context.exports = { platform: device.os.name }
  ;(await (framework ??= bundleFramework())).runInContext(context)
  delete context.exports
  run(
    `var Vue = __phone.Vue, __VUE__ = Vue
     var { uni, getApp, getCurrentPages, __definePage, __registerApp, __registerPage, UniServiceJSBridge } = __phone.framework`,
    'shell',
  )
  return { run, startApp: () => runFile('app-service.js') }
}

function inWords(value: unknown) {
  const stack = (value as Error | undefined)?.stack
  return stack ?? (typeof value === 'object' ? JSON.stringify(value) : String(value))
}
