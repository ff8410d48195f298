import { expect, test } from 'vitest'
import type { Announcement } from '../src/api/announcement'
import type { SiteMessage } from '../src/api/site-message'
import type { PageResult } from '../src/utils/request'
import { signedIn } from './test-client'

test('an opened announcement is read, for this staff member only', () => {
  const reader = signedIn('10000001004')
  const other = signedIn('10000001007', reader.service)
  const unread = ({ send }: typeof reader) =>
    send<Announcement[]>('GET /message/notice/search/list').filter(({ isRead }) => isRead === 0)
  const [first] = unread(reader)
  expect(unread(reader)).toHaveLength(3)
  reader.send('GET /message/notice/search/detail', { id: first.id })
  expect(unread(reader)).toHaveLength(2)
  expect(unread(other)).toHaveLength(3)
})

test('the unread count follows single reads and "read all"', () => {
  const { send, reply } = signedIn()
  const count = () => send<number>('GET /message/site/search/countUnread')
  const { records, total } = send<PageResult<SiteMessage>>('GET /message/site/search/page', { page: 0, size: 20 })
  expect([records.length, total, count()]).toEqual([20, 25, 5])
  send('POST /message/site/edit/readSite', { taskNo: records[0].taskNo })
  send('POST /message/site/edit/readSite', { taskNo: records[0].taskNo })
  expect(count()).toBe(4)
  expect(reply('POST /message/site/edit/readSite', { taskNo: 'M0' }).msg).toBe('消息不存在')
  send('POST /message/site/edit/readAll')
  expect(count()).toBe(0)
})
