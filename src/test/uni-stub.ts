import { vi } from 'vitest'

type Answer = { statusCode: number; data: unknown } | { errMsg: string }

export interface SentRequest {
  url: string
  method: string
  header: Record<string, string>
  data?: string
  /** Answers the request, when the test wants it to. */
  answer: (answer: Answer) => void
}

/** The phone as the app sees it: storage that keeps, and calls that a test can read. */
export function createUniStub() {
  const storage = new Map<string, unknown>()
  const pages: { route: string }[] = [{ route: 'pages/index/index' }]
  const sent: SentRequest[] = []
  const uni = {
    storage,
    sent,
    getStorageSync: (key: string) => storage.get(key) ?? '',
    setStorageSync: (key: string, value: unknown) => void storage.set(key, value),
    removeStorageSync: (key: string) => void storage.delete(key),
    getStorageInfoSync: () => ({ keys: [...storage.keys()] }),
    request: (options: {
      url: string
      method: string
      header: Record<string, string>
      data?: string
      success: (reply: object) => void
      fail: (reply: object) => void
    }) => {
      const answer = (reply: Answer) => ('errMsg' in reply ? options.fail(reply) : options.success(reply))
      sent.push({ url: options.url, method: options.method, header: options.header, data: options.data, answer })
    },
    showToast: vi.fn(),
    showLoading: vi.fn(),
    hideLoading: vi.fn(),
    showModal: vi.fn(),
    navigateTo: vi.fn(),
    redirectTo: vi.fn(),
    reLaunch: vi.fn(),
    switchTab: vi.fn(),
    navigateBack: vi.fn(),
    setNavigationBarColor: vi.fn(),
  }
  return { uni, pages }
}

/** The stub behind the global `uni` of the running test. */
export const phone = () => uni as unknown as ReturnType<typeof createUniStub>['uni']
