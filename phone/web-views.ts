import { join } from 'node:path'
import { pathToFileURL } from 'node:url'
import type { Frame, Page } from '@playwright/test'
import type { Activity } from './activity'
import type { Device } from './device'
import type { Journal } from './journal'

type Listener = (event: unknown) => void

export interface WebView {
  id: string
  frame: Promise<Frame>
  /** The framework notes here that it has heard of the view. */
  loaded: boolean
  show: () => void
}

/** The views of a phone's pages: each a frame of the screen that knows the app's logic only by messages. */
export class WebViews {
  private readonly views = new Map<string, WebView>()
  /** They lie on one another: the last is seen, and when it closes the one below. */
  private readonly shown = new Set<WebView>()

  constructor(
    private readonly options: {
      page: Page
      /** The built package. */
      folder: string
      device: Device
      journal: Journal
      activity: Activity
      /** Another view is seen now. */
      update: () => void
    },
  ) {}

  get top() {
    return [...this.shown].pop()
  }

  find(id: string) {
    return this.views.get(id)
  }

  /** One is always made ahead, for the next page. */
  get areReady() {
    return [...this.views.values()].every(({ loaded }) => loaded)
  }

  create(id: string, firstStyle: object = {}): WebView {
    const { journal, activity, device } = this.options
    const listeners = new Map<string, Listener[]>()
    const tell = (name: string) => listeners.get(name)?.forEach((listener) => listener({}))
    let style = firstStyle
    const frame = activity.follow(this.open(id))
    const evaluate = async (code: string) => {
      try {
        await (await frame).evaluate(code)
      } catch (error) {
        if (!/closed|detached|destroyed/.test(String(error))) journal.fault(`view ${id}, on a message`, error)
      }
    }
    const change = (work: () => void) => {
      const before = this.top
      work()
      if (this.top !== before) this.options.update()
    }
    const view: WebView = journal.standIn('webview', {
      id,
      frame,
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
        change(() => {
          this.shown.delete(view)
          this.shown.add(view)
        })
        tell('show')
        if (done) setTimeout(done)
      },
      hide: () => {
        change(() => this.shown.delete(view))
        tell('hide')
      },
      close: () => {
        this.views.delete(id)
        change(() => this.shown.delete(view))
        tell('close')
        void this.remove(id).catch(() => {}) // with the screen itself
      },
    })
    this.views.set(id, view)
    return view
  }

  private async open(id: string) {
    const { page, folder } = this.options
    const address = pathToFileURL(join(folder, '__uniappview.html')).href
    await page.evaluate(
      ([name, src]) =>
        new Promise((resolve) => document.body.append(Object.assign(document.createElement('iframe'), { name, src, onload: resolve }))),
      [id, address],
    )
    return page.frame(id)!
  }

  private async remove(id: string) {
    const { page } = this.options
    await page.evaluate((name) => document.getElementsByName(name)[0]?.remove(), id)
  }
}

/** Runs inside the view: what its half of the framework expects of the phone. */
export function layNativeParts({ folder, documents, device }: { folder: string; documents: string; device: Device }) {
  const { size, scale, insets, statusBar, os } = device
  const nothing = () => {}
  window.addEventListener('click', () => parent.postMessage('tap', '*'), true)
  const webview = {
    id: window.name,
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
  const { __toLogic, __writePicture } = window as unknown as {
    __toLogic: (message: unknown) => void
    __writePicture: (path: string, data: string) => Promise<void>
  }
  /** A canvas becomes a file by it. */
  const entryOf = (path: string) => ({
    getDirectory: (name: string, _options: object, done: (entry: unknown) => void) => done(entryOf(`${path}/${name}`)),
    getFile: (name: string, _options: object, done: (entry: unknown) => void) => done(entryOf(`${path}/${name}`)),
    createWriter: (done: (writer: object) => void) => {
      const writer = {
        onwrite: nothing,
        seek: nothing,
        writeAsBinary: (data: string) => void __writePicture(path, data).then(() => writer.onwrite()),
      }
      done(writer)
    },
  })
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
      io: {
        convertLocalFileSystemURL: (path: string) => path.replace(/^_www/, folder).replace(/^_doc/, documents),
        resolveLocalFileSystemURL: (path: string, done: (entry: object) => void) => done(entryOf(path)),
      },
      key: { showSoftKeybord: nothing },
      maps: { create: () => map, Point: Spot, Marker: Spot },
      webview: {
        currentWebview: () => webview,
        postMessageToUniNView: (message: unknown) => __toLogic(JSON.parse(JSON.stringify(message))),
      },
    },
  })
}
