import { defineStore } from 'pinia'
import { ref } from 'vue'
import { siteMessageApi } from '@/api/site-message'
import { log } from '@/utils/log'

export const useSiteMessageStore = defineStore('siteMessage', () => {
  const unreadCount = ref(0)
  let running: Promise<void> | undefined

  async function requestCount() {
    try {
      const { data } = await siteMessageApi.countUnreadSiteMessages()
      unreadCount.value = data ?? 0
    } catch (error) {
      log('error', 'site-message.store', '获取未读消息数量失败:', error)
    } finally {
      running = undefined
    }
  }

  /** With force, counts anew after a count that started before the last change. Never rejects. */
  function refreshUnreadCount(force = false): Promise<void> {
    if (running) return force ? running.then(() => refreshUnreadCount()) : running
    running = requestCount()
    return running
  }

  return { unreadCount, refreshUnreadCount }
})
