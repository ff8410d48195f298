import { beforeEach, expect, it, vi } from 'vitest'
import { createPinia, setActivePinia } from 'pinia'
import { phone } from '@/test/uni-stub'
import { clearPendingRequests, connectSession } from '@/utils/request'
import { useAnnouncementStore } from './announcement.store'
import { useSiteMessageStore } from './site-message.store'

beforeEach(() => {
  setActivePinia(createPinia())
  clearPendingRequests()
  vi.spyOn(console, 'error').mockImplementation(() => {})
})
const answer = (index: number, data: unknown, code = 0) =>
  phone().sent[index].answer({ statusCode: 200, data: { code, data } })

it('counts once for all that ask, and anew after a change', async () => {
  const messages = useSiteMessageStore()
  const plain = [messages.refreshUnreadCount(), messages.refreshUnreadCount()]
  const forced = messages.refreshUnreadCount(true)
  expect(phone().sent).toHaveLength(1)
  answer(0, 5)
  await Promise.all(plain)
  expect(messages.unreadCount).toBe(5)
  await vi.waitFor(() => expect(phone().sent).toHaveLength(2))
  answer(1, 4)
  await forced
  expect(messages.unreadCount).toBe(4)
})

it('keeps what it knew when a request fails', async () => {
  const news = useAnnouncementStore()
  const first = news.fetchLatestAnnouncementList()
  answer(0, [{ id: 1, isRead: 0 }, { id: 2, isRead: 1 }])
  await first
  expect(news.unreadCount).toBe(1)
  const second = news.fetchLatestAnnouncementList()
  answer(1, null, 7)
  expect(await second).toHaveLength(2)
  const third = news.fetchLatestAnnouncementList()
  answer(2, null)
  expect([await third, news.unreadCount]).toEqual([[], 0])
})

it('takes no notices for those of a system that has been left', async () => {
  let token = 'T1'
  connectSession({ token: () => token, systemType: () => 2, end: () => {} })
  const news = useAnnouncementStore()
  const late = news.fetchLatestAnnouncementList()
  token = ''
  answer(0, [{ id: 1, isRead: 0 }])
  expect(await late).toEqual([])
})
