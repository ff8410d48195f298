import type { MemberCourse } from '@/api/business'
import { formatClassCount, formatTeachingMethods, getBillingModeName, getCourseTypeName } from '@/utils/business-labels'
import { parseOptionalNumber, textOrDash } from '@/utils/display-text'
import { ActivationType, CourseBillingMode } from '@/utils/enumerations'
import { getCourseStatusText } from '@/utils/holding-status'
import { line, namesLine, valueLeft, worthLine, yuan, type DetailCard } from './detail-card'

const red = '#ff2e1f'
const statusColors: Record<number, string | undefined> = { 1: red, 2: '#019b39', 3: red, 4: red, 5: red, 6: '#ff7700', 7: red }

/** Lessons in all and used, as far as the course tells. */
export function lessonCounts(course: Partial<MemberCourse>) {
  const [buy, gift, available] = [course.buyCount, course.donateCount, course.availableCount].map(parseOptionalNumber)
  const sum = buy === undefined && gift === undefined ? undefined : (buy ?? 0) + (gift ?? 0)
  const total = parseOptionalNumber(course.totalCount) ?? sum
  const used = total !== undefined && available !== undefined ? total - available : parseOptionalNumber(course.usedCount)
  return { buy, gift, available, total, used }
}

export function remainingValue(course: Parameters<typeof valueLeft>[0]) {
  const value = valueLeft(course)
  return value === undefined ? '-' : `${yuan(value)}元`
}

const namesOf = ({ courseNames, courseName, spuName }: MemberCourse) => {
  const names = [courseNames ?? []].flat().filter((name) => name?.trim())
  return names.length ? names : [courseName || spuName].filter(Boolean)
}

/** Everything about a held course; who comes from the member's profile also sees what it is worth. */
export function courseInfo(course: MemberCourse, isFromProfile: boolean): DetailCard {
  const { buy, gift, available, total, used } = lessonCounts(course)
  const isByLesson = Number(course.cardTag) === CourseBillingMode.LESSON
  return {
    lines: [
      line('私教产品名称', textOrDash(course.spuName)),
      namesLine('课程名称', namesOf(course)),
      line('课程状态', getCourseStatusText(course), statusColors[course.status]),
      line('会员跟进人', course.staffName || '-'),
      line('私教跟进人', course.coachName || '-'),
      line('产品分类', textOrDash(course.categoryName)),
      line('课程属性', getCourseTypeName(course.cardType) || '-'),
      line('授课方式', formatTeachingMethods(course.teachingMethods)),
      line('课种类型', getBillingModeName(Number(course.cardTag)) || '-'),
      line('购买数量', formatClassCount(buy)),
      line('赠送数量', formatClassCount(gift)),
      line('课时总数', formatClassCount(total)),
      line('已耗数量', formatClassCount(used)),
      line('剩余数量', formatClassCount(available)),
      line('生效方式', ActivationType.get(Number(course.activeType)) ?? '-'),
      line('有效开始时间', course.activeTime || '-'),
      line('有效期至', course.expireTime || (isByLesson ? '不限' : '-')),
      ...(isFromProfile
        ? [
            line('业绩归属门店', textOrDash(course.performanceStoreName)),
            worthLine('剩余价值', remainingValue(course)),
            line('备注', textOrDash(course.remark)),
          ]
        : []),
    ],
  }
}
