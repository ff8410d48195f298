import type { SiteMessage } from '@/api/site-message'
import { dayjs } from '@/utils/date'

const minute = 60_000
const hour = 60 * minute
const earlierDays = ['', '昨天 ', '前天 ']

/** When a message was sent, as one would say it. */
export function formatRelativeTime(sendTime: string | undefined, moment = Date.now()) {
  const now = dayjs(moment)
  const sent = dayjs(sendTime?.trim() || null)
  if (!sent.isValid()) return '-'
  const passed = now.diff(sent)
  if (passed < 0) return sent.format('YYYY年M月D日 HH:mm')
  if (passed < minute) return '刚刚'
  if (passed < hour) return `${Math.floor(passed / minute)}分钟前`
  if (passed <= 6 * hour) return `${Math.floor(passed / hour)}小时前`
  const day = earlierDays[now.startOf('day').diff(sent.startOf('day'), 'day')]
  if (day !== undefined) return day + sent.format('HH:mm')
  return sent.format(sent.isSame(now, 'year') ? 'M月D日 HH:mm' : 'YYYY年M月D日 HH:mm')
}

export interface MessageMonth {
  label: string
  messages: SiteMessage[]
}

/** The messages by month, in the order in which they came. */
export function groupByMonth(messages: SiteMessage[], moment = Date.now()): MessageMonth[] {
  const months = new Map<string, MessageMonth>()
  for (const message of messages) {
    const sent = dayjs(message.sendTime)
    const key = sent.isValid() ? sent.format('YYYY-MM') : ''
    const label = !key ? '更早' : sent.format(sent.isSame(moment, 'year') ? 'M月' : 'YYYY年M月')
    const month = months.get(key) ?? { label, messages: [] }
    month.messages.push(message)
    months.set(key, month)
  }
  return [...months.values()]
}
