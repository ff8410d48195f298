import { existsSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import type { Browser } from '@playwright/test'
import { sessionOf } from '../e2e/session'
import { startSite } from '../e2e/site'
import { Activity } from './activity'
import { describeDevice, type System } from './device'
import { Journal } from './journal'
import { PhoneFiles } from './files'
import { startLogic } from './logic'
import { makeNativeSide, type NativeSide } from './native-side'
import { WebViews } from './web-views'

const builtPackage = process.env.VELANTRA_BUILT_PACKAGE ?? fileURLToPath(new URL('../dist/build/app', import.meta.url))

/**
 * Runs the built package as a phone would: the logic in an engine without a document, on the framework's own phone runtime,
 * each page's view in a web view of its own, joined by messages only. The development back end answers.
 * What only a real phone has stands in `journal.lacking` when the app asks for it: a call there proves nothing.
 */
export async function startPhone(browser: Browser, options: { system?: System; now: string; signedIn?: string }) {
  const folder = builtPackage
  if (!existsSync(folder)) throw new Error(`No package in ${folder}: npm run build:app makes it.`)
  const device = describeDevice(options.system ?? 'android')
  const journal = new Journal()
  const activity = new Activity()
  const site = await startSite(folder, { now: options.now })
  const stored = new Map<string, string>()
  if (options.signedIn) stored.set('auth', JSON.stringify(sessionOf(site.service, options.signedIn)))

  const shared = { device, folder, host: site.address, journal, activity }
  const files = new PhoneFiles(shared)
  // eslint-disable-next-line prefer-const -- the views and the native side know each other
  let native: NativeSide
  const views = new WebViews({
    ...shared,
    receive(message) {
      try {
        native.happen('plusMessage', { data: message })
      } catch (error) {
        journal.fault('the app, on a message of a view', error)
      }
    },
  })
  await views.start(browser)
  native = makeNativeSide({ ...shared, views, stored, files })
  const { run, startApp } = await startLogic({ ...shared, native })
  views.create('1')
  try {
    startApp()
  } catch (error) {
    journal.fault('the app does not start', error)
  }
  await activity.rest()

  return {
    journal,
    service: site.service,
    /** The pictures that the app has put there. */
    album: files.album,
    /** The view that is seen. */
    async view() {
      const view = views.top
      if (!view) throw new Error('Nothing is shown')
      return view.page
    },
    /** The page's path. */
    get route() {
      return views.top?.__uniapp_route
    },
    rest: () => activity.rest(),
    /** Closes all pages and opens this one. */
    async open(url: string) {
      run(`uni.reLaunch({ url: ${JSON.stringify(`/${url}`)} })`, 'open')
      await activity.rest()
    },
    /** Android's own key. */
    async pressBack() {
      native.happen('backbutton')
      await activity.rest()
    },
    async stop() {
      await views.stop()
      await site.stop()
    },
  }
}

export type Phone = Awaited<ReturnType<typeof startPhone>>
