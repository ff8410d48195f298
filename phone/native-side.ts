import type { Activity } from './activity'
import type { Device } from './device'
import type { PhoneFiles } from './files'
import type { Journal } from './journal'
import type { Overlay } from './overlay'
import type { WebViews } from './web-views'

type Listener = (event: unknown) => void

interface Request {
  url: string
  method: string
  headers: Record<string, string>
  body?: string
}

/** Where production packages look for the back end. */
const productionApi = 'https://api.velantra.example/api'

/** The phone's own half, as the app's logic sees it: `plus`, and the native modules behind `weex`. */
export function makeNativeSide(options: {
  device: Device
  /** The development back end. */
  host: string
  views: WebViews
  journal: Journal
  activity: Activity
  stored: Map<string, string>
  files: PhoneFiles
  overlay: Overlay
  /** The back end has answered the app. */
  answered: (url: string, text: string) => void
  /** The page that something outside the app asks for: a link, a notice. */
  startsAt?: string
}) {
  const { device, host, views, journal, activity, stored, files, overlay } = options
  const { resolveLocalFileSystemURL, getImageInfo, FileReader, nativeObj, downloader, uploader, camera, gallery, openDocument } = files.parts()
  const { os, size, scale, statusBar, insets } = device
  const nothing = () => {}
  const listeners = new Map<string, Listener[]>()
  const listen = (name: string, listener: Listener) =>
    void listeners.set(name, [...(listeners.get(name) ?? []), listener])
  const statusBarStyle = { value: 'dark' }
  const ui = overlay.parts()
  /** The framework's own page with the camera, which the phone draws without a web view: here somebody types what the code says. */
  const makeScanner = (id: string) => {
    const closed: (() => void)[] = []
    const close = () => closed.forEach((tell) => tell())
    const answer = ({ index, value: result }: { index: number; value?: string }) =>
      index ? happen('native plusMessage', { data: { __message: { __page: id, data: { event: 'marked', detail: { result } } } } }) : close()
    return {
      id,
      addEventListener: (name: string, tell: () => void) => void (name === 'close' && closed.push(tell)),
      show: () => ui.prompt('扫码', answer, '', '', ['取消', '确定']),
      close,
    }
  }

  const plus = journal.standIn('plus', {
    os,
    runtime: journal.standIn('plus.runtime', {
      arguments: '', innerVersion: '1.9.9', version: '1.0.0', appid: 'HBuilder', launcher: 'default', channel: '',
      openDocument,
    }),
    screen: journal.standIn('plus.screen', {
      scale,
      resolutionWidth: size.width,
      getCurrentSize: () => ({ resolutionWidth: size.width, resolutionHeight: size.height }),
    }),
    navigator: journal.standIn('plus.navigator', {
      isImmersedStatusbar: () => true,
      getStatusbarHeight: () => statusBar,
      getSafeAreaInsets: () => insets,
      getStatusBarStyle: () => statusBarStyle.value,
      setStatusBarStyle: (style: string) => void (statusBarStyle.value = style),
      getUIStyle: () => 'light',
      getOrientation: () => 0,
      closeSplashscreen: nothing,
    }),
    storage: journal.standIn('plus.storage', {
      getItem: (key: string) => stored.get(key) ?? null,
      setItem: (key: string, value: string) => void stored.set(key, value),
      removeItem: (key: string) => void stored.delete(key),
      getLength: () => stored.size,
      key: (index: number) => [...stored.keys()][index],
    }),
    webview: journal.standIn('plus.webview', {
      create: (_path: string, id: string, style: { uniNView?: object }) => (style.uniNView ? makeScanner(id) : views.create(id, style)),
      currentWebview: () => views.top,
      getWebviewById: (id: string) => views.find(id),
      getLaunchWebview: () => views.find('1'),
      // Charts ask one how wide a text is, and wait for the answer: every text is of one width here.
      all: () => [{ getURL: () => 'www/__uniappview.html', evalJSSync: () => '60' }],
      postMessageToUniNView: nothing,
    }),
    key: journal.standIn('plus.key', {
      addEventListener: listen,
      removeEventListener: (name: string) => void listeners.delete(name),
      hideSoftKeybord: nothing,
      showSoftKeybord: nothing,
    }),
    globalEvent: journal.standIn('plus.globalEvent', { addEventListener: listen, removeEventListener: nothing }),
    nativeUI: journal.standIn('plus.nativeUI', ui),
    // Without a SIM card: no carrier vouches for a number.
    oauth: journal.standIn('plus.oauth', { getServices: (_done: Listener, fail: Listener) => fail({ code: -1, message: 'none' }) }),
    device: journal.standIn('plus.device', { dial: (phone: string) => journal.note('call', phone) }),
    io: journal.standIn('plus.io', {
      convertLocalFileSystemURL: files.find,
      convertAbsoluteFileSystem: (path: string) => path,
      resolveLocalFileSystemURL,
      getImageInfo,
      FileReader,
    }),
    nativeObj: journal.standIn('plus.nativeObj', nativeObj),
    downloader: journal.standIn('plus.downloader', downloader),
    uploader: journal.standIn('plus.uploader', uploader),
    camera: journal.standIn('plus.camera', camera),
    gallery: journal.standIn('plus.gallery', gallery),
  })

  async function send({ url, method, headers, body }: Request, done: (answer: object) => void) {
    const address = url.startsWith(productionApi) ? url.replace(productionApi, `${host}/api`) : url
    if (!address.startsWith(host)) {
      journal.fault('the app asks another host', url)
      return done({ ok: false, status: 0, errorMsg: 'no such host' })
    }
    const answer = await fetch(address, { method, headers, body: method === 'GET' ? undefined : body }).catch(() => undefined)
    if (!answer) return done({ ok: false, status: -1, errorMsg: 'ERR_CONNECT_FAILED' })
    const data = await answer.text()
    journal.note(`${method} ${url.replace(productionApi, '')} ${answer.status}`, data.slice(0, 60))
    setTimeout(() => options.answered(url, data))
    try {
      done({ ok: answer.ok, status: answer.status, data, headers: Object.fromEntries(answer.headers) })
    } catch (error) {
      journal.fault('the app, on an answer', error)
    }
  }

  const systemInfo = {
    deviceBrand: 'none', deviceModel: 'none', deviceType: 'phone', deviceId: '1', deviceOrientation: 'portrait',
    osName: os.name.toLowerCase(), osVersion: os.version, osLanguage: os.language, hostTheme: 'light',
    appId: '', appName: 'Velantra', appVersion: '1.0.0', uniPlatform: 'app',
  }
  const chat = { name: '' }
  const [path, query] = options.startsAt?.split('?') ?? []
  const modules: Record<string, object> = {
    plus: journal.standIn('native plus', {
      getLanguage: () => 'zh-Hans',
      getSystemInfoSync: () => JSON.stringify(systemInfo),
      getRedirectInfo: () => ({ path, query }),
      getAppState: () => 0,
      getAppAuthorizeSetting: () => ({ cameraAuthorized: 'authorized' }),
    }),
    globalEvent: journal.standIn('native globalEvent', {
      addEventListener: (name: string, listener: Listener) => listen(`native ${name}`, listener),
    }),
    stream: journal.standIn('native stream', {
      fetch: (request: Request, done: (answer: object) => void) => void activity.follow(send(request, done)),
    }),
    'MeiQia-ChatPlugin': journal.standIn('chat plugin', {
      initChatViewManger: nothing,
      setLoginCustomizedId: nothing,
      setClientInfo: ({ clientInfo }: { clientInfo: typeof chat }) => void Object.assign(chat, clientInfo),
      showMeiQiaChatView: () => ui.alert(chat.name, nothing, '联系客服'),
    }),
    'uni-tabview': journal.standIn('native uni-tabview', {
      onClick: nothing, onMaskClick: nothing, onMidButtonClick: nothing, switchSelect: nothing,
      hideTabBar: nothing, showTabBar: nothing, setTabBarStyle: nothing, setMask: nothing,
      append: ({ id }: { id: string }, done: (answer: object) => void) => {
        views.find(id)?.show()
        done({ code: 0 })
      },
    }),
  }
  const weex = {
    config: { env: { platform: os.name, scale, deviceWidth: size.width * scale }, preload: true },
    requireModule(name: string) {
      if (!(name in modules)) journal.lacking.add(`native module ${name}`)
      return modules[name]
    },
  }

  /** Something happens to the phone: a key is pressed, a view sends a message. */
  const happen = (name: string, event: object = {}) => listeners.get(name)?.forEach((listener) => listener(event))
  return { plus, weex, happen }
}

export type NativeSide = ReturnType<typeof makeNativeSide>
