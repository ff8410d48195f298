import { execFileSync } from 'node:child_process'

const names = ['chromium-headless-shell', 'chromium', 'google-chrome', 'chrome']

/** The machine's own Chromium; undefined lets Playwright look for the one it has installed. */
export function findBrowser() {
  if (process.env.VELANTRA_BROWSER) return process.env.VELANTRA_BROWSER
  for (const name of names) {
    try {
      return execFileSync('which', [name], { encoding: 'utf8' }).trim()
    } catch {
      // not this one
    }
  }
}
