import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, test, vi } from 'vitest'
import { requireChatPlugin, type ChatPlugin } from '@/platform/chat-plugin'
import { useAuthStore } from '@/store/modules/auth.store'
import { phone } from '@/test/uni-stub'
import { openCustomerServiceChat } from './customer-service-chat'

vi.mock('@/platform/chat-plugin', () => ({ requireChatPlugin: vi.fn() }))

const plugin = {
  initChatViewManger: vi.fn(),
  setLoginCustomizedId: vi.fn(),
  setClientInfo: vi.fn(),
  showMeiQiaChatView: vi.fn(),
} satisfies ChatPlugin

beforeEach(() => {
  setActivePinia(createPinia())
  vi.resetAllMocks()
  vi.mocked(requireChatPlugin).mockReturnValue(plugin)
  const auth = useAuthStore()
  auth.token = 'token'
  auth.staffInfo = { id: 7, name: '陈嘉树' } as typeof auth.staffInfo
  auth.brandInfo = { id: 1, name: '澜山健身', tenantId: 1, permTenantId: 1 }
})

const said = () => phone().showToast.mock.calls.map(([{ title }]) => title)

test('customer service learns who is calling, as far as it is known', () => {
  openCustomerServiceChat()
  expect(plugin.setLoginCustomizedId).toHaveBeenCalledWith('7')
  expect(plugin.setClientInfo).toHaveBeenCalledWith({
    clientInfo: { name: '陈嘉树', comment: '澜山健身' },
    override: true,
  })
  expect(plugin.showMeiQiaChatView).toHaveBeenCalled()
})

test('before the account has loaded, the plugin is left alone', () => {
  useAuthStore().staffInfo = undefined
  openCustomerServiceChat()
  expect(said()).toEqual(['登录信息尚未就绪，请稍后重试'])
  expect(requireChatPlugin).not.toHaveBeenCalled()
})

test('a package without the plugin stays silent', () => {
  vi.mocked(requireChatPlugin).mockReturnValue(undefined)
  openCustomerServiceChat()
  expect(said()).toEqual([])
})

test.each([
  ['initChatViewManger', undefined],
  ['setClientInfo', '客服用户信息绑定失败，请稍后重试'],
  ['showMeiQiaChatView', '客服暂时无法打开，请稍后重试'],
] as const)('a failure in %s ends the call and is said: %s', (step, message) => {
  plugin[step].mockImplementation(() => {
    throw new Error('native')
  })
  openCustomerServiceChat()
  expect(said()).toEqual(message ? [message] : [])
  if (step !== 'showMeiQiaChatView') expect(plugin.showMeiQiaChatView).not.toHaveBeenCalled()
})
