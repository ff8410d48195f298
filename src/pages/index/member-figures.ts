import type { ReportData } from '@/api/home/home-report'
import { isPresent } from '@/utils/display-text'
import { openMemberList } from '@/utils/member-tab'
import { openPage } from '@/utils/navigation'

/** Where the people behind a figure are found. */
export interface MemberFigureNavigation {
  open: () => void
  permission?: string
  module?: string
}

interface MemberFigureField {
  label: string
  reportCode: string
  field: string
  navigation?: MemberFigureNavigation
}

export interface MemberFigureGroup {
  title: string
  icon: string
  groupCode: string
  /** How many figures stand in a row. */
  columns: number
  fields: MemberFigureField[]
}

const leads = (subTab: number, thisMonth = false): MemberFigureNavigation => ({
  permission: '/member/search',
  open: () => openMemberList(1, subTab, thisMonth),
})
const cardMembers = (subTab: number, thisMonth = false): MemberFigureNavigation => ({
  permission: '/cardMember/search',
  open: () => openMemberList(2, subTab, thisMonth),
})
const courseMembers = (subTab: number, thisMonth = false): MemberFigureNavigation => ({
  permission: '/ptMember/search',
  open: () => openMemberList(3, subTab, thisMonth),
})
const repurchases: MemberFigureNavigation = { open: () => openPage('pages/member/repurchase') }
const birthdays: MemberFigureNavigation = { module: 'member', open: () => openPage('pages/member/birthday') }

const figure = (label: string, reportCode: string, field: string, navigation?: MemberFigureNavigation): MemberFigureField => ({
  label,
  reportCode,
  field,
  navigation,
})

export const figureGroups: MemberFigureGroup[] = [
  {
    title: '潜客数据',
    icon: '/static/home/lead-data-icon.png',
    groupCode: 'customerMobile',
    columns: 3,
    fields: [
      figure('潜客总数量', 'totalCustomerRealTime', 'total_customer_count', leads(0)),
      figure('会员卡潜客总数量', 'totalCustomerRealTime', 'total_card_customer_count', leads(1)),
      figure('私教潜客总数量', 'totalCustomerRealTime', 'total_course_customer_count', leads(2)),
      figure('本月新增潜客数量', 'newCustomerRealTime', 'total_customer_count', leads(0, true)),
      figure('本月新增会员卡潜客数量', 'newCustomerRealTime', 'new_card_customer_count', leads(1, true)),
      figure('本月新增私教潜客数量', 'newCustomerRealTime', 'new_course_customer_count', leads(2, true)),
    ],
  },
  {
    title: '持卡会员数据',
    icon: '/static/home/card-member-data-icon.png',
    groupCode: 'cardUserMobile',
    columns: 4,
    fields: [
      figure('生效中会员数', 'effectCardUserRealTime', 'user_count', cardMembers(1)),
      figure('本月新增购卡会员数', 'cardNewRepeatUserRealTime', 'new_card_user_count', cardMembers(0, true)),
      figure('即将到期会员数', 'nearlyExpireCardUserRealTime', 'nearly_expire_user_count', cardMembers(2)),
      figure('已到期会员数', 'expireCardUserRealTime', 'expire_user_count', cardMembers(3)),
      figure('即将扣款会员数', 'nearlyDeductionUserRealTime', 'nearly_deduction_user_count'),
      figure('本月复购会员数', 'cardNewRepeatUserRealTime', 'repeat_card_user_count', repurchases),
      figure('本月复购率', 'cardNewRepeatUserRealTime', 'repeat_rate'),
      figure('本月持卡会员生日人数', 'birthdayCardUserRealTime', 'birthday_user_count', birthdays),
    ],
  },
  {
    title: '私教会员数据',
    icon: '/static/home/pt-member-data-icon.png',
    groupCode: 'courseUserMobile',
    columns: 4,
    fields: [
      figure('生效中会员数', 'effectCourseUserRealTime', 'user_count', courseMembers(2)),
      figure('本月新增购课会员数', 'courseNewRepeatUserRealTime', 'new_course_user_count', courseMembers(0, true)),
      figure('即将到期会员数', 'nearlyExpireCourseUserRealTime', 'nearly_expire_user_count', courseMembers(3)),
      figure('已到期会员数', 'expireCourseUserRealTime', 'expire_user_count', courseMembers(4)),
      figure('本月复购会员数', 'courseNewRepeatUserRealTime', 'repeat_course_user_count', repurchases),
      figure('本月复购率', 'courseNewRepeatUserRealTime', 'repeat_rate'),
      figure('本月私教会员生日人数', 'birthdayCourseUserRealTime', 'birthday_user_count', birthdays),
    ],
  },
]

export function figureText(reports: ReportData[], { reportCode, field }: MemberFigureField) {
  const value = reports.find((report) => report.reportCode === reportCode)?.data?.[0]?.[field]
  return isPresent(value) ? String(value) : '-'
}

export const hasFigures = (reports: ReportData[]) => reports.some(({ data }) => data?.length)
