import type { Announcement } from '../../src/api/announcement'
import { timeFormat } from './clock'
import type { Tools } from './tools'

const escape = (html: string) => html.replaceAll('&', '&amp;').replaceAll('<', '&lt;').replaceAll('>', '&gt;')

const paragraphs = (...lines: string[]) => lines.map((line) => `<p>${line}</p>`).join('')

/** Older ones, which everybody has read. */
const older = [
  ['春季会籍顾问培训安排', '本月二十日下午两点在湖滨店培训室集中学习，请提前安排好值班。'],
  ['会员请假规则调整', '自下月起，年卡会员每次请假不少于七天，系统会自动顺延有效期。'],
  ['滨江店淋浴间检修完成', '热水供应已恢复正常，感谢各位同事的配合。'],
  ['团购券核销注意事项', '核销前请先核对会员手机号，核销后不能撤销。'],
  ['教练资质年审提醒', '请各位教练在月底前更新证书照片。'],
  ['消防演练通知', '各门店本周完成一次疏散演练，并由店长留存记录。'],
  ['新版体测报告上线', '体测完成后，会员可在手机上直接查看报告。'],
  ['春节营业时间', '除夕至初二闭店，初三起恢复正常营业。'],
  ['年度优秀员工名单', '感谢每一位同事一年来的付出。'],
]

/** Newest first; the first three nobody has read yet. */
export function makeAnnouncements({ clock, files }: Tools): Announcement[] {
  const now = clock.now()
  const total = older.length + 3
  const sent = (index: number) => ({
    id: total - index,
    sendTime: now.subtract(index * 6, 'day').subtract(70 + index * 13, 'minute').format(timeFormat),
    isRead: index < 3 ? 0 : 1,
  })
  const poster = files.keyOf(files.room(1))
  return [
    {
      ...sent(0),
      title: '四月排班表已发布',
      subTitle: '请各门店核对班次',
      content: paragraphs('四月排班表见附件。如需调班，请在本周五前与店长确认。'),
      attachmentList: [
        {
          fileName: '四月排班表.pdf',
          fileUrl: files.document('四月排班表', [
            '湖滨店',
            '早班 07:00 至 15:00：陈嘉树、何小满',
            '晚班 14:30 至 22:30：宋以宁、韩东篱',
          ]),
        },
      ],
    },
    {
      ...sent(1),
      title: '城西店器械区焕新开放',
      subTitle: '欢迎带会员体验',
      content: `${paragraphs('城西店器械区完成升级，新增自由力量区与拉伸区。')}<p><img src="oss://${poster}"></p>`,
    },
    {
      ...sent(2),
      title: '客带客活动规则说明',
      content: escape(
        '<p><strong>活动时间</strong>：即日起至月底。</p><p>老会员邀请好友<u>成功办卡</u>，双方各得代金券一张。</p>',
      ),
    },
    ...older.map(([title, line], index) => ({ ...sent(index + 3), title, content: paragraphs(line) })),
  ]
}
