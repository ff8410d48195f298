import { requireChatPlugin, type ChatClientInfo, type ChatPlugin } from '@/platform/chat-plugin'
import { useAuthStore } from '@/store/modules/auth.store'
import { log } from '@/utils/log'

const place = 'meiqia'

function getChatPlugin() {
  try {
    return requireChatPlugin()
  } catch (error) {
    log('error', place, '未获取到美洽插件，请确认原生包中已添加该插件', error)
  }
}

/** Who is calling, as the agents see it; only what is known. */
function clientInfo(): ChatClientInfo {
  const { staffInfo, brandInfo, currentStore } = useAuthStore()
  const known = {
    name: staffInfo?.name,
    tel: staffInfo?.phone,
    avatar: staffInfo?.photoUrl,
    comment: [brandInfo?.name, currentStore?.name].filter(Boolean).join(':'),
  }
  return Object.fromEntries(Object.entries(known).filter(([, value]) => value))
}

function bindCaller(plugin: ChatPlugin, staffId: string) {
  plugin.setLoginCustomizedId(staffId)
  const info = clientInfo()
  if (Object.keys(info).length) plugin.setClientInfo({ clientInfo: info, override: true })
}

/** Every step of the plugin may throw: what was being done says what to tell, if anything. */
export function openCustomerServiceChat() {
  const { isLogin, staffId } = useAuthStore()
  const say = (title: string) => uni.showToast({ title, icon: 'none' })
  if (!isLogin || !staffId) return say('登录信息尚未就绪，请稍后重试')
  const plugin = getChatPlugin()
  if (!plugin) return

  const steps = [
    { run: () => plugin.initChatViewManger(), failure: '美洽初始化失败', message: '' },
    {
      run: () => bindCaller(plugin, String(staffId)),
      failure: '绑定美洽登录用户信息失败',
      message: '客服用户信息绑定失败，请稍后重试',
    },
    { run: () => plugin.showMeiQiaChatView(), failure: '打开客服页面失败', message: '客服暂时无法打开，请稍后重试' },
  ]
  for (const { run, failure, message } of steps) {
    try {
      run()
    } catch (error) {
      log('error', place, failure, error)
      if (message) say(message)
      return
    }
  }
}
