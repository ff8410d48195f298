import type { CollegeCategory, CollegeContent } from '../../../src/api/training/college'
import { addDays } from '../clock'
import type { Tools } from '../tools'
import type { StoredVideo } from '../videos'

export interface CollegeRecords {
  collegeCategories: CollegeCategory[]
  collegeContents: (Omit<CollegeContent, 'categorizeTitle'> & { categorizeId: number })[]
}

const document = 1
const video = 2
const categories = ['会员与跟进', '签约与收款', '私教与上课', '门店设置']

/** Per category: what can be read about it. */
const lessons = [
  ['添加潜客与分配跟进人', '批量转移会员', '写跟进与查看跟进记录', '会员请假与销假', '采集人脸', '会员标签怎么用'],
  ['购买会员卡', '续卡、升卡与转卡', '收定金与抵扣定金', '发放和使用代金券', '团购券核销', '合同审批与电子签', '退卡退款'],
  ['预约私教课', '签到、签退与确认上课', '制定训练目标', '写训练计划与复盘', '课前备课', '教练请假后的课程安排'],
  ['员工角色与权限', '门禁和灯控', '教练排班表导出', '黑名单的作用'],
]

const paragraphs = (title: string) =>
  `<h3>什么时候用</h3><p>需要${title}时，先确认当前系统和门店是否正确。</p><h3>操作步骤</h3><p>1. 打开工作台，找到对应的功能。</p><p>2. 按页面提示填写，带星号的为必填。</p><p>3. 提交后可在记录中查看结果。</p>`

/** Articles and videos that teach staff the system. */
export function makeCollege({ clock, files }: Tools, videos: StoredVideo[]): CollegeRecords {
  const at = (index: number) => `${addDays(clock.day(), -3 - index * 5)} 09:30:00`
  /** As the office's editor writes it; phones draw no video in a text. */
  const poster = `<video src="https://velantra.test/clip.mp4" controls></video><p><img src="oss://${files.keyOf(files.room(2))}"></p>`
  const articles = lessons.flatMap((titles, category) => titles.map((title) => ({ title, categorizeId: category + 1 })))
  return {
    collegeCategories: categories.map((title, index) => ({ id: index + 1, title })),
    collegeContents: [
      ...articles.map(({ title, categorizeId }, index) => ({
        id: 1 + index,
        type: document,
        title,
        categorizeId,
        briefContent: `${title}的适用场景、操作步骤和常见问题。`,
        createTime: at(index),
        content: paragraphs(title) + (index % 4 ? '' : poster),
      })),
      ...videos.map(({ id, title = '' }, index) => ({
        id: 101 + index,
        type: video,
        title,
        categorizeId: 1 + (index % categories.length),
        briefContent: index % 2 ? '' : `一起看看${title}。`,
        createTime: at(index),
        videoUrl: id,
        videoCoverUrl: '',
      })),
    ],
  }
}
