export interface ChatClientInfo {
  name?: string
  tel?: string
  avatar?: string
  comment?: string
}

/** The customer-service chat as its plugin offers it. Every operation throws on failure. */
export interface ChatPlugin {
  initChatViewManger(): void
  setLoginCustomizedId(id: string): void
  setClientInfo(info: { clientInfo: ChatClientInfo; override: boolean }): void
  showMeiQiaChatView(): void
}

/** A browser has no chat: it shows who would be talking to customer service. */
function browserChat(): ChatPlugin {
  let caller: ChatClientInfo = {}
  return {
    initChatViewManger: () => {},
    setLoginCustomizedId: () => {},
    setClientInfo: ({ clientInfo }) => void (caller = clientInfo),
    showMeiQiaChatView: () => {
      const content = [caller.name, caller.tel, caller.comment].filter(Boolean).join('\n')
      uni.showModal({ title: '联系客服', content, showCancel: false })
    },
  }
}

/** Nothing where the package was built without the plugin. */
export function requireChatPlugin(): ChatPlugin | undefined {
  // #ifdef APP
  return uni.requireNativePlugin('MeiQia-ChatPlugin')
  // #endif
  // #ifdef H5
  return browserChat()
  // #endif
}
