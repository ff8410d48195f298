import { join } from 'node:path'
import { pathToFileURL } from 'node:url'
import type { Browser, BrowserContext, Page } from '@playwright/test'
import type { Activity } from './activity'
import type { Device } from './device'
import type { Journal } from './journal'

type Listener = (event: unknown) => void

export interface WebView {
  id: string
  page: Promise<Page>
  /** The framework notes here which page the view shows. */
  __uniapp_route?: string
  show: () => void
}

/** The views of a phone's pages: each a page of Chromium that knows the app's logic only by messages. */
export class WebViews {
  private context!: BrowserContext
  private readonly views = new Map<string, WebView>()
  /** They lie on one another: the last is seen, and when it closes the one below. */
  private readonly shown = new Set<WebView>()

  constructor(
    private readonly options: {
      device: Device
      /** The built package. */
      folder: string
      /** The only host that a view may ask. */
      host: string
      journal: Journal
      activity: Activity
      /** A message for the logic. */
      receive: (message: unknown) => void
    },
  ) {}

  async start(browser: Browser) {
    const { device, receive } = this.options
    this.context = await browser.newContext({ viewport: device.size, deviceScaleFactor: device.scale, isMobile: true, hasTouch: true })
    await this.context.exposeBinding('__toLogic', (_source, message) => receive(message))
    await this.context.addInitScript('globalThis.__name ??= (value) => value') // tsx writes it into functions
  }

  stop() {
    return this.context.close()
  }

  get top() {
    return [...this.shown].pop()
  }

  find(id: string) {
    return this.views.get(id)
  }

  create(id: string, firstStyle: object = {}): WebView {
    const { journal, activity, device } = this.options
    const listeners = new Map<string, Listener[]>()
    const tell = (name: string) => listeners.get(name)?.forEach((listener) => listener({}))
    let style = firstStyle
    const page = activity.follow(this.open(id))
    const evaluate = async (code: string) => {
      try {
        await (await page).evaluate(code)
      } catch (error) {
        if (!/closed|detached/.test(String(error))) journal.fault(`view ${id}, on a message`, error)
      }
    }
    const view: WebView = journal.standIn('webview', {
      id,
      page,
      loaded: false,
      nvue: undefined,
      popupSubNVueWebviews: undefined,
      getStyle: () => style,
      setStyle: (changes: object) => void (style = { ...style, ...changes }),
      getSafeAreaInsets: () => device.insets,
      children: () => [],
      addEventListener: (name: string, listener: Listener) =>
        void listeners.set(name, [...(listeners.get(name) ?? []), listener]),
      removeEventListener: () => {},
      evalJS: (code: string) => void activity.follow(evaluate(code)),
      show: (_animation?: string, _duration?: number, done?: () => void) => {
        this.shown.delete(view)
        this.shown.add(view)
        tell('show')
        if (done) setTimeout(done, 50)
      },
      hide: () => {
        this.shown.delete(view)
        tell('hide')
      },
      close: () => {
        this.views.delete(id)
        this.shown.delete(view)
        tell('close')
        page.then((opened) => opened.close()).catch(() => {})
      },
    })
    this.views.set(id, view)
    return view
  }

  private async open(id: string) {
    const { device, folder, host, journal } = this.options
    const page = await this.context.newPage()
    page.on('pageerror', (error) => journal.fault(`view ${id}`, error))
    page.on('console', (message) => {
      if (message.type() === 'info') journal.note('view', message.text())
      if (message.type() === 'error') journal.fault(`view ${id}, console`, `${message.text()} ${message.location().url}`)
    })
    page.on('request', (request) => {
      if (/^https?:/.test(request.url()) && !request.url().startsWith(host))
        journal.fault(`view ${id} asks another host`, request.url())
    })
    await page.addInitScript(layNativeParts, { id, folder, device })
    await page.goto(pathToFileURL(join(folder, '__uniappview.html')).href)
    return page
  }
}

/** Runs inside the view: what its half of the framework expects of the phone. */
function layNativeParts({ id, folder, device }: { id: string; folder: string; device: Device }) {
  const { size, scale, insets, statusBar, os } = device
  const nothing = () => {}
  const webview = {
    id,
    getStyle: () => ({}),
    getSafeAreaInsets: () => insets,
    setStyle: nothing,
    addEventListener: nothing,
    append: nothing,
    setSoftinputTemporary: ({ mode }: { mode: string }) => console.info(`keyboard: ${mode}`),
  }
  /** Lies over the view; nobody sees it here. */
  const map = { setZoom: nothing, setStyles: nothing, addOverlay: nothing, removeOverlay: nothing, show: nothing, hide: nothing, close: nothing }
  class Spot {
    setIcon = nothing
  }
  Object.assign(window, {
    plus: {
      os,
      screen: { scale, getCurrentSize: () => ({ resolutionWidth: size.width, resolutionHeight: size.height }) },
      navigator: {
        getStatusbarHeight: () => statusBar,
        isImmersedStatusbar: () => true,
        getSafeAreaInsets: () => insets,
        getUIStyle: () => 'light',
      },
      io: { convertLocalFileSystemURL: (path: string) => path.replace(/^_www/, folder) },
      key: { showSoftKeybord: nothing },
      maps: { create: () => map, Point: Spot, Marker: Spot },
      webview: {
        currentWebview: () => webview,
        postMessageToUniNView: (message: unknown) =>
          (window as unknown as { __toLogic: (message: unknown) => void }).__toLogic(JSON.parse(JSON.stringify(message))),
      },
    },
  })
}
