/** Every page of the app: its path, title and navigation bar. The framework's pages file is made from this table. */

export interface Route {
  path: string
  title?: string
  /** 'standard': the framework draws the bar with the title; otherwise the page draws its own. */
  bar?: 'standard'
}

export const routes = [
  { path: 'pages/index/index' },
  { path: 'pages/login/index', title: '登录' },
  { path: 'pages/login/system', title: '系统选择' },
  { path: 'pages/message/index', title: '消息中心' },
  { path: 'pages/announcement/list', title: '系统公告' },
  { path: 'pages/announcement/detail', title: '系统公告' },
  { path: 'pages/agreement/private', title: '隐私政策', bar: 'standard' },
  { path: 'pages/agreement/user', title: '用户服务协议', bar: 'standard' },
  { path: 'pages/business/survey-health/list', title: '会员健康档案管理' },
  { path: 'pages/business/survey-health/edit', title: '健康档案' },
  { path: 'pages/business/training-goal/list', title: '训练目标管理' },
  { path: 'pages/business/training-goal/edit', title: '训练目标' },
  { path: 'pages/business/training-plan/list', title: '训练计划管理' },
  { path: 'pages/business/training-plan/edit', title: '训练计划' },
  { path: 'pages/business/training-plan/share', title: '分享训练计划' },
  { path: 'pages/business/training-review/list', title: '训练复盘管理' },
  { path: 'pages/business/training-review/edit', title: '训练复盘' },
  { path: 'pages/business/training-review/share', title: '训练复盘报告详情' },
  { path: 'pages/business/plan-template/edit', title: '训练计划模板' },
  { path: 'pages/business/plan-template/list', title: '计划模板管理' },
  { path: 'pages/business/lesson-preparation/list', title: '备课管理' },
  { path: 'pages/business/lesson-preparation/edit', title: '备课' },
  { path: 'pages/business/lesson-preparation/share', title: '备课详情' },
  { path: 'pages/member/index', title: '会员' },
  { path: 'pages/member/birthday', title: '本月会员生日' },
  { path: 'pages/member/repurchase', title: '本月复购会员' },
  { path: 'pages/business/index', title: '业务' },
  { path: 'pages/report/index', title: '报表' },
  { path: 'pages/workbench/index', title: '工作台' },
  { path: 'pages/member/edit', title: '编辑会员' },
  { path: 'pages/workbench/finance-management/pay-order', title: '支付订单' },
  { path: 'pages/workbench/finance-management/flow-list', title: '财务流水管理' },
  { path: 'pages/workbench/finance-management/flow-detail', title: '财务流水详情' },
  { path: 'pages/workbench/business-approval/data-export', title: '数据导出审批', bar: 'standard' },
  { path: 'pages/workbench/business-approval/new-sig-contract', title: '新签合同审批', bar: 'standard' },
  { path: 'pages/workbench/business-approval/refund', title: '退款审批', bar: 'standard' },
  { path: 'pages/workbench/business-approval/approval-detail', title: '审批详情' },
  { path: 'pages/workbench/finance-management/income-makeup', title: '收入补录' },
  { path: 'pages/member/batch-operation', title: '会员批量操作', bar: 'standard' },
  { path: 'pages/business/batch-operation', title: '业务批量操作', bar: 'standard' },
  { path: 'pages/business/card-list', title: '会员卡管理' },
  { path: 'pages/business/card-detail', title: '查看会员卡详情' },
  { path: 'pages/business/sign-contract', title: '会员卡签约记录' },
  { path: 'pages/business/delay-record', title: '会员卡延迟记录', bar: 'standard' },
  { path: 'pages/business/donate-record', title: '赠送记录' },
  { path: 'pages/business/donate-record-detail', title: '赠送记录详情' },
  { path: 'pages/business/product-details', title: '会员卡详情' },
  { path: 'pages/business/order/order-page', title: '签约', bar: 'standard' },
  { path: 'pages/business/delay-detail', title: '会员卡延时详情' },
  { path: 'pages/member/write-follow-up', title: '写跟进', bar: 'standard' },
  { path: 'pages/member/details', title: '会员详情' },
  { path: 'pages/member/gift-card-course', title: '赠卡课' },
  { path: 'pages/member/card-course-list', title: '会员卡课体验记录' },
  { path: 'pages/member/experience-details', title: '体验记录详情' },
  { path: 'pages/member/gift-coupon', title: '赠代金券' },
  { path: 'pages/member/coupon-list', title: '代金券' },
  { path: 'pages/member/view-member-details', title: '查看会员详情' },
  { path: 'pages/workbench/contract/list', title: '合同管理' },
  { path: 'pages/workbench/contract/detail', title: '合同详情', bar: 'standard' },
  { path: 'pages/workbench/contract/preview', title: '合同预览', bar: 'standard' },
  { path: 'pages/business/reservation-management', title: '预约管理' },
  { path: 'pages/business/class-entry-exit-management', title: '上下课管理' },
  { path: 'pages/business/class-entry-exit-details', title: '上下课详情' },
  { path: 'pages/business/class-confirm-scan', title: '会员上课确认' },
  { path: 'pages/business/course-detail', title: '私教课详情' },
  { path: 'pages/business/sign-contract-detail', title: '签约记录详情' },
  { path: 'pages/business/member-reviews-list', title: '会员评价' },
  { path: 'pages/business/member-reviews-detail', title: '会员评价详情' },
  { path: 'pages/member/follow-record', title: '跟进记录', bar: 'standard' },
  { path: 'pages/member/follow-record-details', title: '跟进记录详情' },
  { path: 'pages/workbench/write-off/list', title: '团购核销记录' },
  { path: 'pages/workbench/write-off/detail', title: '团购核销记录详情' },
  { path: 'pages/workbench/write-off/add', title: '新增核销', bar: 'standard' },
  { path: 'pages/tenant/account-list', title: '员工账号管理' },
  { path: 'pages/tenant/staff-management', title: '工作人员管理' },
  { path: 'pages/tenant/staff-entry-records', title: '出入场记录' },
  { path: 'pages/tenant/external-staff-detail', title: '工作人员详情' },
  { path: 'pages/tenant/account-detail', title: '员工详情' },
  { path: 'pages/tenant/role-permission-management', title: '角色权限管理' },
  { path: 'pages/tenant/role-detail', title: '角色详情' },
  { path: 'pages/performance/assignment', title: '客户分配与跟进' },
  { path: 'pages/performance/assignment-detail', title: '分配和跟进详情' },
  { path: 'pages/performance/assignment-batch', title: '批量编辑' },
  { path: 'pages/workbench/electronic-signature/list', title: '电子签开通管理' },
  { path: 'pages/workbench/electronic-signature/record-list', title: '合同充值消耗记录' },
  { path: 'pages/business/deposit-refund', title: '退定金', bar: 'standard' },
  { path: 'pages/member/member-appear-records', title: '会员出入场记录' },
  { path: 'pages/member/member-leave-record', title: '会员请假记录' },
  { path: 'pages/member/member-leave-detail', title: '请假记录详情' },
  { path: 'pages/business/reservation-details', title: '预约详情' },
  { path: 'pages/business/reservation-edit', title: '预约管理' },
  { path: 'pages/business/deposit-receive-record', title: '定金收取记录', bar: 'standard' },
  { path: 'pages/business/deposit-exchange-record', title: '定金兑换记录', bar: 'standard' },
  { path: 'pages/business/deposit-refund-record', title: '定金退款记录', bar: 'standard' },
  { path: 'pages/business/deposit-business-detail', title: '定金详情' },
  { path: 'pages/business/deposit-record-detail', title: '定金详情' },
  { path: 'pages/workbench/finance-management/order-detail', title: '订单详情' },
  { path: 'pages/member/face-capture', title: '人脸录入', bar: 'standard' },
  { path: 'pages/member/member-appear-detail', title: '出入场详情' },
  { path: 'pages/workbench/iot/modian-device-manage', title: '魔点设备管理', bar: 'standard' },
  { path: 'pages/workbench/iot/body-measure/list', title: '体测记录' },
  { path: 'pages/workbench/iot/body-measure/detail', title: '体测详情' },
  { path: 'pages/workbench/tenant/coach/list', title: '教练管理' },
  { path: 'pages/workbench/tenant/coach/schedule-management', title: '排课管理' },
  { path: 'pages/workbench/tenant/coach/schedule-table', title: '排课表' },
  { path: 'pages/workbench/tenant/coach/schedule-edit', title: '教练排课' },
  { path: 'pages/workbench/tenant/coach/course-batch-set', title: '批量设置可授课程' },
  { path: 'pages/member/appear-add', title: '会员入场', bar: 'standard' },
  { path: 'pages/workbench/tenant/coach/test-record', title: '教练体测记录' },
  { path: 'pages/workbench/tenant/coach/student-case-list', title: '学员案例管理' },
  { path: 'pages/workbench/tenant/coach/student-case-detail', title: '学员案例详情' },
  { path: 'pages/workbench/tenant/coach/tag-library', title: '标签库管理' },
  { path: 'pages/workbench/tenant/coach/video-management', title: '上传视频管理' },
  { path: 'pages/workbench/tenant/coach/video-detail', title: '上传上课视频' },
  { path: 'pages/workbench/tenant/brand/detail', title: '品牌详情' },
  { path: 'pages/workbench/tenant/brand/department', title: '品牌组织机构' },
  { path: 'pages/workbench/tenant/store/index', title: '连锁门店管理' },
  { path: 'pages/workbench/tenant/store/edit', title: '编辑门店' },
  { path: 'pages/workbench/tenant/store/detail', title: '门店详情' },
  { path: 'pages/workbench/tenant/store/department', title: '门店统一组织机构' },
  { path: 'pages/workbench/tenant/store/current-department', title: '组织机构' },
  { path: 'pages/workbench/tenant/coach/leave-record', title: '教练请假记录' },
  { path: 'pages/workbench/tenant/coach/batch-operation', title: '排课批量操作', bar: 'standard' },
  { path: 'pages/workbench/tenant/coach/detail', title: '教练详情' },
  { path: 'pages/report/detail', title: '报表详情' },
  { path: 'pages/report/ranking', title: '持卡会员排行榜' },
  { path: 'pages/workbench/iot/hardware', title: '智能硬件管理' },
  { path: 'pages/workbench/iot/control', title: '智能硬件操控' },
  { path: 'pages/workbench/iot/control-detail', title: '智能硬件操控' },
  { path: 'pages/workbench/operation/coupon/coupon-list', title: '代金券' },
  { path: 'pages/workbench/operation/coupon/coupon-edit', title: '编辑代金券', bar: 'standard' },
  { path: 'pages/workbench/operation/coupon/coupon-send', title: '发放代金券', bar: 'standard' },
  { path: 'pages/workbench/operation/coupon/coupon-record', title: '代金券发送记录' },
  { path: 'pages/workbench/operation/invite-activity/invite-activity-list', title: '客带客活动' },
  { path: 'pages/workbench/operation/invite-activity/invite-activity-edit', title: '编辑活动', bar: 'standard' },
  { path: 'pages/workbench/operation/blacklist/black-list', title: '黑名单' },
  { path: 'pages/workbench/operation/blacklist/add', title: '添加黑名单' },
  { path: 'pages/workbench/college/index', title: 'Orvessa学院' },
  { path: 'pages/workbench/college/details', title: 'Orvessa学院详情页' },] as const satisfies readonly Route[]

export type PagePath = (typeof routes)[number]['path']

/** The tab pages, in tab order. */
export const tabPages = [
  { path: 'pages/index/index', text: '首页', icon: 'home' },
  { path: 'pages/member/index', text: '会员', icon: 'member' },
  { path: 'pages/business/index', text: '业务', icon: 'business' },
  { path: 'pages/report/index', text: '报表', icon: 'report' },
  { path: 'pages/workbench/index', text: '工作台', icon: 'workbench' },
] as const satisfies readonly { path: PagePath; text: string; icon: string }[]

export type TabPath = (typeof tabPages)[number]['path']

/**
 * What each page takes in its address, written by whoever builds the page.
 * A page without an entry takes any parameters until then.
 */
export interface PageParameters {
  'pages/index/index': undefined
  'pages/login/index': { backUrl?: string }
  'pages/login/system': undefined
  /** The list whose members are edited together. */
  'pages/member/batch-operation': { listType: 'lead' | 'card' | 'course' }
  /** type: MemberTypeCode plus one. Without parameters: a new lead. */
  'pages/member/edit': { type: number; id: number | string } | undefined
  'pages/member/write-follow-up': {
    id: number | string
    memberType: number
    name: string
    staffId: number | string
    coachId: number | string
  }
  /** The member's userId and MemberTypeCode. */
  'pages/member/details': { id: number | string; memberType: number }
  /** The order's number and OrderDetailTab. */
  'pages/workbench/finance-management/order-detail': { id: string; tabType: number }
}
