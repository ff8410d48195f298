import { defineConfig } from '@playwright/test'
import { findBrowser } from './e2e/browser'
import type { Options } from './e2e/test'

/** Parts of titles: stories that run in the browser only. All others run on the phone package, too. */
const ofBrowserOnly = [
  'pages.spec',
  'bench.spec',
  // A package has no gallery of parts.
  'forms.spec',
  'selectors.spec',
  'widgets.spec',
  'a list shows whether it is empty',
  'a rejection needs its reason',
  'the second of two quick taps is not for',
  'stages are added, moved and removed',
  'a library is searched on the phone',
  // The carrier's page, and the player over a view, are parts of a real phone.
  'one tap signs in',
  'the college finds a document',
]

/** Signing in, pictures taken and pictures made: what an iPhone does in its own way. */
const alsoOnIphone = ['signs in by SMS', 'a plan becomes a picture', 'photos of signed papers are kept']

export default defineConfig<Options>({
  testDir: 'e2e',
  fullyParallel: true,
  workers: process.env.CI ? 6 : 4,
  // On a busy machine a message may be gone before anybody looks. What needed a second try is listed as flaky.
  retries: 1,
  timeout: 90_000,
  expect: { timeout: 15_000 },
  reporter: [['list']],
  use: {
    // What can't be tapped is named by its line, long before the test runs out of time.
    actionTimeout: 15_000,
    viewport: { width: 390, height: 844 },
    deviceScaleFactor: 2,
    isMobile: true,
    hasTouch: true,
    locale: 'zh-CN',
    timezoneId: 'Asia/Shanghai',
    launchOptions: { executablePath: findBrowser() },
    trace: 'retain-on-failure',
  },
  projects: [
    { name: 'browser', testIgnore: 'phone.spec.ts' },
    {
      name: 'phone',
      grepInvert: new RegExp(ofBrowserOnly.join('|')),
      // On Android the framework's canvas loads the phone's files itself, and counts on being allowed to.
      use: { system: 'android', launchOptions: { executablePath: findBrowser(), args: ['--allow-file-access-from-files'] } },
    },
    { name: 'iphone', grep: new RegExp(alsoOnIphone.join('|')), use: { system: 'ios' } },
  ],
})
