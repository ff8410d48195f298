import { defineStore } from 'pinia'
import { computed, ref, watch } from 'vue'
import { announcementApi, type Announcement } from '@/api/announcement'
import { log } from '@/utils/log'
import { systemKey } from '@/utils/request'
import { shareRequest } from '@/utils/share-request'

export const useAnnouncementStore = defineStore('announcement', () => {
  const latestAnnouncementList = ref<Announcement[]>([])
  const unreadCount = computed(() => latestAnnouncementList.value.filter(({ isRead }) => isRead === 0).length)

  watch(systemKey, () => (latestAnnouncementList.value = []), { flush: 'sync' })

  const requestLatest = shareRequest(announcementApi.getLatestAnnouncements)

  /** Never rejects: after a failure the list stays. */
  async function fetchLatestAnnouncementList() {
    try {
      const { data } = await requestLatest()
      latestAnnouncementList.value = data ?? []
    } catch (error) {
      log('error', 'announcement.store', '获取最新公告失败:', error)
    }
    return latestAnnouncementList.value
  }

  return { latestAnnouncementList, unreadCount, fetchLatestAnnouncementList }
})
