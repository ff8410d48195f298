import type { PageParameters } from '@/page-parameters'
import { routes, tabPages, type PagePath, type Route, type TabPath } from '@/routes'
import { log } from './log'
import { queryString } from './query-string'

type ParametersOf<P extends PagePath> = P extends keyof PageParameters ? PageParameters[P] : undefined

/** The parameters may be left out only where the page needs none. */
type Arguments<P extends PagePath> = undefined extends ParametersOf<P>
  ? [parameters?: ParametersOf<P>]
  : Partial<ParametersOf<P>> extends ParametersOf<P>
    ? [parameters?: ParametersOf<P>]
    : [parameters: ParametersOf<P>]

const home: TabPath = 'pages/index/index'

/** The path of the page on top, without a leading "/"; empty before the first page. */
export function getCurrentRoute() {
  const pages = getCurrentPages()
  return pages[pages.length - 1]?.route ?? ''
}

export const isTabBarPage = (path?: string) =>
  tabPages.some((tab) => tab.path === (path || getCurrentRoute()).replace(/^\//, ''))

/** Whether the framework draws the bar of the page on top: it then begins below the phone's status bar. */
export const hasTitleBar = () =>
  routes.some(({ path, bar }: Route) => path === getCurrentRoute() && bar === 'standard')

export function pageUrl(path: PagePath, parameters?: object) {
  const query = queryString(parameters)
  return query ? `/${path}?${query}` : `/${path}`
}

const failed = (url: string) => (error: { errMsg?: string }) => {
  // The second of two quick taps: the page is opening already.
  if (error.errMsg?.endsWith(' locked')) return
  log('warn', 'navigation', `页面打不开：${url}`, error.errMsg ?? '')
  uni.showToast({ title: '页面打不开，请稍后重试', icon: 'none' })
}

/** Opens a page over the current one and gives its event channel, for pages that hand something back. */
export function openPage<P extends PagePath>(path: P, ...[parameters]: Arguments<P>) {
  return openUrl(pageUrl(path, parameters as object | undefined))
}

/** Follows an address that comes from the back end, such as a message's link; whether it led anywhere. Everything else takes openPage. */
export async function openLink(url: string) {
  if (!isTabBarPage(url.split('?')[0])) return !!(await openUrl(url))
  return new Promise<boolean>((resolve) => {
    uni.switchTab({ url: url.split('?')[0], success: () => resolve(true), fail: () => resolve(false) })
  })
}

function openUrl(url: string): Promise<UniApp.EventChannel | undefined> {
  return new Promise((resolve) => {
    uni.navigateTo({
      url,
      success: ({ eventChannel }) => resolve(eventChannel),
      fail: (error) => {
        failed(url)(error)
        resolve(undefined)
      },
    })
  })
}

export function replacePage<P extends PagePath>(path: P, ...[parameters]: Arguments<P>) {
  replaceUrl(pageUrl(path, parameters as object | undefined))
}

/** For addresses that a page was handed. Everything else takes replacePage. */
export function replaceUrl(url: string) {
  uni.redirectTo({ url, fail: failed(url) })
}

/** Closes every page and opens this one. */
export function restartAt<P extends PagePath>(path: P, ...[parameters]: Arguments<P>) {
  const url = pageUrl(path, parameters as object | undefined)
  uni.reLaunch({ url, fail: failed(url) })
}

export function openTab(path: TabPath) {
  const url = pageUrl(path)
  uni.switchTab({ url, fail: failed(url) })
}

/** Back to the page below, or to the home tab where there is none. */
export function goBack() {
  if (getCurrentPages().length > 1) uni.navigateBack()
  else openTab(home)
}
