import type { SiteMessage } from '../../src/api/site-message'
import type { Staff } from '../../src/api/staff/staff'
import { timeFormat } from './clock'
import type { Tools } from './tools'

const business = 1
const personal = 2
const system = 3

/** Kind, title, text, and the page that a tap opens. */
type Line = [msgType: number, title: string, content: string, redirectPath?: string]

const lines: Line[] = [
  [business, '新的预约待确认', '会员预约了明天的私教课，\n请及时确认。', '/pages/business/reservation-management'],
  [system, '系统维护通知', '今晚 23:30 至次日 01:00 系统维护，期间暂停签约。'],
  [business, '合同已签署', '会员已在手机上完成合同签署。', '/pages/workbench/contract/list'],
  [personal, '工资条已发放', '上月工资条已发送至您的邮箱，请查收。'],
  [business, '会员生日提醒', '本月有会员过生日，记得送上祝福。', '/pages/member/birthday'],
  [business, '会员卡即将到期', '您跟进的会员中有会员卡将在七天内到期，请尽快联系续卡。'],
  [personal, '培训报名成功', '您已报名本月的服务礼仪培训。'],
  [system, '新公告', '总部发布了新的公告，请查看。', '/pages/announcement/detail?id=12'],
]

const messageCount = 25
const unreadCount = 5

/** The same for everyone, over the last three months, newest first; the first ones are unread. */
export function makeSiteMessages({ clock }: Tools, staff: Staff[]): Map<number, SiteMessage[]> {
  const now = clock.now()
  const messages = Array.from({ length: messageCount }, (_, index) => {
    const [msgType, title, content, redirectPath] = lines[index % lines.length]
    return {
      taskNo: String(messageCount - index).padStart(3, '0'),
      title,
      content,
      msgType,
      sendTime: now.subtract(index * 3.6 * 24 + 1, 'hour').format(timeFormat),
      readStatus: index < unreadCount ? 0 : 1,
      supportRedirect: redirectPath ? 1 : 0,
      ...(redirectPath && { redirectPath }),
    }
  })
  return new Map(
    staff.map(({ id }) => [id, messages.map((message) => ({ ...message, taskNo: `M${id}${message.taskNo}` }))]),
  )
}
