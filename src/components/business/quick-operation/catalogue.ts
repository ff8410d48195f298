import { OrderType, type MemberKind } from '@/utils/enumerations'
import { openPage } from '@/utils/navigation'

export interface QuickOperationEntry {
  key: string
  text: string
  icon: string
  /** None: for everybody. Two of them depend on the kind of member that the page is about. */
  permissionPath?: string | ((memberType: MemberKind) => string)
  /** None: the app has no page for it, and a tap only says its name. */
  open?: (memberType: MemberKind) => void
  /** The page around the strip answers the tap. */
  isForPage?: boolean
}

const giftPermission = (memberType: MemberKind) =>
  ['/member/edit', '/cardMember/edit', '/ptMember/edit'][memberType]

/** Every shortcut of the app, in the order in which all of them are shown. */
export const catalogue: QuickOperationEntry[] = [
  {
    key: 'member-health-record',
    text: '会员健康档案',
    icon: '/static/training-management/member-health.png',
    permissionPath: '/surveyHealth',
    open: () => openPage('pages/business/survey-health/list'),
  },
  {
    key: 'training-goal-management',
    text: '训练目标管理',
    icon: '/static/training-management/training-goal.png',
    permissionPath: '/fitnessGoal',
    open: () => openPage('pages/business/training-goal/list'),
  },
  {
    key: 'training-plan-management',
    text: '训练计划管理',
    icon: '/static/training-management/training-plan.png',
    permissionPath: '/fitnessPlan',
    open: () => openPage('pages/business/training-plan/list'),
  },
  {
    key: 'training-review-management',
    text: '训练复盘管理',
    icon: '/static/training-management/training-review.png',
    permissionPath: '/fitnessReview',
    open: () => openPage('pages/business/training-review/list'),
  },
  {
    key: 'plan-template-management',
    text: '计划模板管理',
    icon: '/static/training-management/plan-template.png',
    permissionPath: '/fitnessPlanTemplate',
    open: () => openPage('pages/business/plan-template/list'),
  },
  {
    key: 'lesson-preparation-management',
    text: '备课管理',
    icon: '/static/training-management/lesson-preparation.png',
    permissionPath: '/fitnessPreparationClass',
    open: () => openPage('pages/business/lesson-preparation/list'),
  },
  {
    key: 'add-guest',
    text: '添加潜客',
    icon: '/static/quick-operation/add-guest.webp',
    permissionPath: '/member/edit',
    open: () => openPage('pages/member/edit'),
  },
  {
    key: 'buy-deposit',
    text: '收定金',
    icon: '/static/quick-operation/buy-deposit.webp',
    permissionPath: '/deposit/search',
    open: () => openPage('pages/business/order/order-page', { orderType: OrderType.BUY_DEPOSIT }),
  },
  {
    key: 'sign-contract',
    text: '录合同',
    icon: '/static/quick-operation/sign-contract.webp',
    open: () => openPage('pages/business/order/order-page'),
  },
  {
    key: 'buy-card',
    text: '购卡',
    icon: '/static/quick-operation/buy-card.png',
    permissionPath: '/order/buy/card',
    open: () => openPage('pages/business/order/order-page', { orderType: OrderType.BUY_CARD }),
  },
  {
    key: 'buy-pt-course',
    text: '购课',
    icon: '/static/quick-operation/buy-pt-course.png',
    permissionPath: '/order/buy/course',
    open: () => openPage('pages/business/order/order-page', { orderType: OrderType.BUY_PT_COURSE }),
  },
  {
    key: 'give-experience-card',
    text: '赠体验卡',
    icon: '/static/quick-operation/give-experience-card.png',
    permissionPath: giftPermission,
    open: (memberType) => openPage('pages/member/gift-card-course', { type: 1, memberType }),
  },
  {
    key: 'give-experience-course',
    text: '赠体验课',
    icon: '/static/quick-operation/give-experience-course.png',
    permissionPath: giftPermission,
    open: (memberType) => openPage('pages/member/gift-card-course', { type: 2, memberType }),
  },
  {
    key: 'member-follow-record',
    text: '会员跟进记录',
    icon: '/static/quick-operation/member-follow-record.webp',
    open: () => openPage('pages/member/follow-record'),
  },
  { key: 'member-course-withdrawal-record', text: '会员退课记录', icon: '' },
  {
    key: 'member-test-record',
    text: '会员体测记录',
    icon: '/static/quick-operation/member-test-record.webp',
    open: () => openPage('pages/workbench/iot/body-measure/list', { mode: 'member' }),
  },
  {
    key: 'member-reservation-record',
    text: '预约管理',
    icon: '/static/quick-operation/member-reservation-record.webp',
    permissionPath: '/ptBusinessSchedule/search',
    open: () => openPage('pages/business/reservation-management'),
  },
  {
    key: 'member-course-record',
    text: '私教课管理',
    icon: '/static/quick-operation/member-course-record.webp',
    permissionPath: '/ptBusinessCourse',
  },
  {
    key: 'member-evaluation-record',
    text: '会员评价',
    icon: '/static/quick-operation/member-evaluation-record.webp',
    permissionPath: '/ptBusinessEvaluation/search',
    open: () => openPage('pages/business/member-reviews-list'),
  },
  {
    key: 'member-up-and-down-class-record',
    text: '上下课管理',
    icon: '/static/quick-operation/member-up-and-down-class-record.webp',
    permissionPath: '/ptBusinessClass/search',
    open: () => openPage('pages/business/class-entry-exit-management'),
  },
  {
    key: 'member-leave-record',
    text: '会员请假记录',
    icon: '/static/quick-operation/member-leave-record.webp',
    permissionPath: '/memberLeave/search',
    open: () => openPage('pages/member/member-leave-record'),
  },
  { key: 'member-transfer-record', text: '会员转店记录', icon: '' },
  {
    key: 'member-card-record',
    text: '会员卡管理',
    icon: '/static/quick-operation/member-card-record.webp',
    permissionPath: '/cardBusiness/search',
    open: () => openPage('pages/business/card-list'),
  },
  { key: 'member-card-statistics', text: '会员卡业务统计', icon: '', permissionPath: '/cardBusiness/search' },
  {
    key: 'card-signing-record',
    text: '会员卡签约记录',
    icon: '/static/quick-operation/card-signing-record.webp',
    permissionPath: '/cardBusinessRecord/search',
    open: () => openPage('pages/business/sign-contract', { type: 1 }),
  },
  {
    key: 'course-signing-record',
    text: '私教签约记录',
    icon: '/static/quick-operation/course-signing-record.webp',
    permissionPath: '/ptBusinessRecord/search',
    open: () => openPage('pages/business/sign-contract', { type: 2 }),
  },
  {
    key: 'member-card-delay-record',
    text: '会员卡延时记录',
    icon: '/static/quick-operation/member-card-delay-record.webp',
    permissionPath: '/cardDelay/search',
    open: () => openPage('pages/business/delay-record'),
  },
  {
    key: 'deposit-receive-record',
    text: '定金收取记录',
    icon: '/static/quick-operation/deposit-receive-record.webp',
    permissionPath: '/deposit/search',
    open: () => openPage('pages/business/deposit-receive-record'),
  },
  {
    key: 'deposit-exchange-record',
    text: '定金兑换记录',
    icon: '/static/quick-operation/deposit-exchange-record.webp',
    permissionPath: '/deposit/search',
    open: () => openPage('pages/business/deposit-exchange-record'),
  },
  {
    key: 'deposit-refund-record',
    text: '定金退款记录',
    icon: '/static/quick-operation/deposit-refund-record.webp',
    permissionPath: '/deposit/search',
    open: () => openPage('pages/business/deposit-refund-record'),
  },
  { key: 'deposit-business-statistics', text: '定金业务统计', icon: '', permissionPath: '/deposit/search' },
  { key: 'member-follow-setting', text: '客户跟进设定', icon: '/static/quick-operation/member-follow-setting.webp' },
  {
    key: 'member-follow-detail',
    text: '客户跟进明细',
    icon: '/static/quick-operation/member-follow-detail.webp',
    open: () => openPage('pages/member/follow-record'),
  },
  { key: 'member-follow-statistics', text: '客户跟进统计', icon: '/static/quick-operation/member-follow-statistics.webp' },
  {
    key: 'member-entry-exit-record',
    text: '会员出入场记录',
    icon: '/static/quick-operation/member-entry-exit-record.webp',
    permissionPath: '/cardMember/inOutRecord/search',
    open: () => openPage('pages/member/member-appear-records'),
  },
  {
    key: 'member-donate-record',
    text: '赠送卡课记录',
    icon: '/static/quick-operation/member-donate-record.webp',
    permissionPath: '/member/donateRecord/page',
    open: () => openPage('pages/business/donate-record'),
  },
  { key: 'monthly-member-follow', text: '月付会员跟进', icon: '' },
  { key: 'card-member-setting', text: '持卡会员设定', icon: '' },
  { key: 'card-member-ranking', text: '持卡会员内卷榜', icon: '' },
  { key: 'pt-member-setting', text: '私教会员设定', icon: '' },
  { key: 'pt-member-ranking', text: '私教会员大神榜', icon: '' },
  { key: 'private-product-management', text: '私教产品管理', icon: '' },
  {
    key: 'tenant-staff-create',
    text: '创建员工',
    icon: '/static/quick-operation/tenant-staff-create.webp',
    isForPage: true,
  },
  {
    key: 'tenant-staff-entry-records',
    text: '出入场记录',
    icon: '/static/quick-operation/tenant-staff-entry-records.webp',
    isForPage: true,
  },
  {
    key: 'coach-schedule-management',
    text: '排课管理',
    icon: '/static/quick-operation/coach/schedule-management.webp',
    permissionPath: '/coachSchedule/search',
    open: () => openPage('pages/workbench/tenant/coach/schedule-management'),
  },
  {
    key: 'coach-test-record',
    text: '教练体测记录',
    icon: '/static/quick-operation/coach/body-measure-record.webp',
    permissionPath: '/coachBodyMeasure/search',
    open: () => openPage('pages/workbench/iot/body-measure/list', { mode: 'coach' }),
  },
  {
    key: 'student-case',
    text: '学员案例',
    icon: '/static/quick-operation/coach/student-case.webp',
    permissionPath: '/coachCase/search',
    open: () => openPage('pages/workbench/tenant/coach/student-case-list'),
  },
  {
    key: 'coach-leave-record',
    text: '教练请假记录',
    icon: '/static/quick-operation/coach/leave-record.webp',
    permissionPath: '/coachLeave/search',
    open: () => openPage('pages/workbench/tenant/coach/leave-record'),
  },
  {
    key: 'tag-management',
    text: '标签库管理',
    icon: '/static/quick-operation/coach/tag-management.webp',
    permissionPath: '/coachTag/search',
    open: () => openPage('pages/workbench/tenant/coach/tag-library'),
  },
  {
    key: 'coach-video-management',
    text: '上课视频管理',
    icon: '/static/quick-operation/coach/class-video.webp',
    open: () => openPage('pages/workbench/tenant/coach/video-management'),
  },
  {
    key: 'coupon-record',
    text: '发送记录',
    icon: '/static/quick-operation/coupon/record.png',
    open: () => openPage('pages/workbench/operation/coupon/coupon-record'),
  },
  { key: 'coupon-statistics', text: '代金券统计', icon: '/static/quick-operation/coupon/statistics.png' },
  {
    key: 'write-off-add',
    text: '新增核销',
    icon: '/static/quick-operation/group-buy/write-off-add.webp',
    open: () => openPage('pages/workbench/write-off/add'),
  },
]
