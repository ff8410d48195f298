import type { Page } from '@playwright/test'

/** Reports console errors, page errors and requests to another host. */
export function watchPage(page: Page, host: string, report: (fault: string) => void) {
  page.on('console', (message) => {
    if (message.type() === 'error') report(`${message.text()} ${message.location().url}`)
  })
  page.on('pageerror', (error) => report(error.message))
  page.on('request', (request) => {
    if (/^https?:/.test(request.url()) && !request.url().startsWith(host)) report(`出站请求 ${request.url()}`)
  })
}
