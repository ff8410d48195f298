/** The browser tests take the machine's Chromium; where there is none, this gets one. */
import { execFileSync } from 'node:child_process'
import { chromium } from '@playwright/test'
import { existsSync } from 'node:fs'
import { findBrowser } from '../e2e/browser'

const run = (command: string, ...words: string[]) => {
  try {
    execFileSync(command, words, { stdio: 'inherit', env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' } })
    return true
  } catch {
    return false
  }
}
const hasBrowser = () => !!findBrowser() || existsSync(chromium.executablePath())

if (!hasBrowser()) {
  console.log('No Chromium on this machine: getting one.')
  const isRoot = process.getuid?.() === 0
  // Debian has the small headless one; elsewhere Playwright brings its own.
  const isInstalled =
    isRoot && run('apt-get', 'update') && run('apt-get', 'install', '-y', 'chromium-headless-shell', 'fonts-noto-cjk')
  if (!isInstalled) run('npx', 'playwright', 'install', ...(isRoot ? ['--with-deps'] : []), '--only-shell', 'chromium')
  if (!hasBrowser()) {
    console.error('Install Chromium, or name one in VELANTRA_BROWSER.')
    process.exit(1)
  }
}
