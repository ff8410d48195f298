import { EventEmitter } from 'node:events'
import { existsSync } from 'node:fs'
import { fileURLToPath, pathToFileURL } from 'node:url'
import type { Browser, Page, Response } from '@playwright/test'
import { watchPage } from '../e2e/watch'
import { Activity } from './activity'
import { Clock } from './clock'
import { describeDevice, type System } from './device'
import { PhoneFiles } from './files'
import { Journal } from './journal'
import { startLogic } from './logic'
import { makeNativeSide, type NativeSide } from './native-side'
import { Overlay, type Answer } from './overlay'
import { layNativeParts, WebViews } from './web-views'

const entryPage = '/pages/index/index'
const folder = process.env.VELANTRA_BUILT_PACKAGE ?? fileURLToPath(new URL('../dist/build/app', import.meta.url))
const screen = pathToFileURL(fileURLToPath(new URL('screen.html', import.meta.url))).href

type Answered = Pick<Response, 'url' | 'json' | 'finished'>

/**
 * Runs the built package as a phone would: the logic in an engine without a document, on the framework's own phone runtime,
 * each page's view in a frame of its own, joined by messages only. The development back end answers.
 * What only a real phone has stands in `journal.lacking` when the app asks for it: a call there proves nothing.
 *
 * The page is the phone's screen, and is used as the browser build's: what a test looks for is looked for in the view that is seen.
 */
export async function makePhone(page: Page, { system, now, host }: { system: System; now: string; host: string }) {
  if (!existsSync(folder)) throw new Error(`No package in ${folder}: npm run build:app makes it.`)
  const device = describeDevice(system)
  const journal = new Journal()
  const activity = new Activity()
  let clock = new Clock(Date.parse(`${now.replace(' ', 'T')}+08:00`))
  const stored = new Map<string, string>()
  const files = new PhoneFiles({ page, folder, host, journal, activity })
  const answered = new EventEmitter<{ answer: [Answered] }>()
  const shared = { page, device, folder, host, journal, activity, stored, files }
  let app: { native: NativeSide; overlay: Overlay; run: (code: string) => unknown; settle: () => Promise<void> } | undefined

  async function startApp(startsAt?: string) {
    await page.mainFrame().goto(screen)
    clock = new Clock(clock.now())
    const currentPage = () =>
      logic.run('(([page]) => page && { id: String(page.$page.id), url: page.$page.fullPath })(getCurrentPages().slice(-1))') as { id: string; url: string } | undefined
    /** What is drawn over the app lies in the view that is seen. */
    const show = async () => {
      const view = views.top
      if (!view) return
      await overlay.draw(await view.frame)
      await page.evaluate(
        ([top, url]) => {
          for (const { classList, name } of document.querySelectorAll('iframe')) classList.toggle('top', name === top)
          history.replaceState(null, '', `#${url}`)
        },
        [view.id, currentPage()?.url],
      )
    }
    let shown = Promise.resolve()
    const update = () => void (shown = shown.then(show).catch((error) => journal.note('screen', String(error))))
    /** Until the page that the app is at is the one that is seen. A page that is asked for while the next view loads waits for it. */
    const settle = async () => {
      const end = Date.now() + 5000
      const isWaiting = !views.areReady
      do await new Promise((resolve) => setTimeout(resolve, 5))
      while (!((views.areReady || !isWaiting) && views.top?.id === currentPage()?.id) && Date.now() < end)
      await shown
    }
    const overlay = new Overlay({ clock, journal, update })
    const views = new WebViews({ ...shared, update })
    const native = makeNativeSide({
      ...shared,
      views,
      overlay,
      startsAt,
      answered: (url, text) => void answered.emit('answer', { url: () => url, json: () => Promise.resolve(JSON.parse(text)), finished: () => Promise.resolve(null) }),
    })
    const logic = await startLogic({ ...shared, clock, native })
    app = { native, overlay, run: logic.run, settle }
    views.create('1')
    try {
      logic.startApp()
    } catch (error) {
      journal.fault('the app does not start', error)
    }
  }

  /** In the app that runs the page lies over the others, as after a tap on a notice, unless it is to be the only one. */
  async function open(url: string, { alone = false } = {}) {
    const [, path = entryPage] = url.split('#')
    const isTab = () => app!.run(`__uniRoutes.find(({ path }) => path === ${JSON.stringify(path.split('?')[0])}).meta.isTabBar`)
    if (app) app.run(`uni.${alone ? 'reLaunch' : isTab() ? 'switchTab' : 'navigateTo'}({ url: ${JSON.stringify(path)} })`)
    else await startApp(path)
    await app!.settle()
  }

  /** Ends the app: the next page starts it anew. */
  function end() {
    clock.stop()
    app = undefined
  }

  /** What the screen has to say. */
  const hear = (name: string, take: (...given: never[]) => unknown) =>
    page.exposeBinding(name, async (_source, ...given) => {
      try {
        await take(...(given as never[]))
      } catch (error) {
        journal.fault('the app, on something from the screen', error)
      }
    })
  await hear('__toLogic', (data: object) => app?.native.happen('plusMessage', { data }))
  await hear('__answer', (id: number, answer: Answer) => app?.overlay.answer(id, answer))
  await hear('__writePicture', (path: string, data: string) => files.write(path, Buffer.from(data.replace(/^.*,/, ''), 'base64')))
  await hear('__tapped', async (tap: number) => {
    journal.noteTap(clock.now())
    app?.overlay.clearMessages()
    await app?.settle()
    await page.evaluate(`answerTap(${tap})`)
  })
  await page.addLocatorHandler(page.locator('#busy'), async () => {})
  await page.addInitScript('globalThis.__name ??= (value) => value') // tsx writes it into functions
  await page.addInitScript(layNativeParts, { folder, documents: files.documents, device })
  page.on('console', (message) => message.type() === 'info' && journal.note('view', message.text()))
  watchPage(page, host, (fault) => journal.fault('a view', fault))

  const { runFor } = page.clock
  page.clock.runFor = async (milliseconds) => {
    await clock.runFor(Number(milliseconds))
    await runFor.call(page.clock, milliseconds)
  }
  const seen = page.frameLocator('iframe.top')
  Object.assign(page, {
    locator: seen.locator.bind(seen),
    getByText: seen.getByText.bind(seen),
    getByTestId: seen.getByTestId.bind(seen),
    goto: (url: string) => open(url),
    async reload() {
      const url = page.url()
      end()
      await open(url)
    },
    waitForResponse: (fits: RegExp | ((answer: Answered) => boolean)) =>
      new Promise((resolve) => {
        const look = (answer: Answered) => {
          if (!(fits instanceof RegExp ? fits.test(answer.url()) : fits(answer))) return
          answered.off('answer', look)
          resolve(answer)
        }
        answered.on('answer', look)
      }),
    /** Android's own key. */
    async goBack() {
      app?.native.happen('backbutton')
      await app?.settle()
    },
  })

  const phone = {
    page,
    journal,
    stored,
    open,
    /** The pictures that the app has put there. */
    album: files.album,
    rest: () => activity.rest(),
    /** It is locked, or another app opened; then this one stands there again. */
    comeBack() {
      app?.native.happen('pause')
      app?.native.happen('resume')
    },
    end,
    stop() {
      end()
      files.remove()
    },
  }
  phones.set(page, phone)
  return phone
}

/** A phone by itself, for whoever isn't given a page. */
export async function openPhone(browser: Browser, options: Parameters<typeof makePhone>[1]) {
  const { size: viewport, scale: deviceScaleFactor } = describeDevice(options.system)
  const context = await browser.newContext({ viewport, deviceScaleFactor, isMobile: true, hasTouch: true })
  return makePhone(await context.newPage(), options)
}

export type Phone = Awaited<ReturnType<typeof makePhone>>

const phones = new WeakMap<Page, Phone>()
/** The phone whose screen it is; none for a browser's page. */
export const phoneOf = (page: Page) => phones.get(page)
