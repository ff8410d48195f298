import { SystemType } from '@/utils/enumerations'
import { leaveInStorage, type HandOvers } from '@/utils/hand-over'
import { openMemberList } from '@/utils/member-tab'
import { openPage, openTab } from '@/utils/navigation'

export interface WorkbenchTool {
  title: string
  /** A name in static/workbench, or the path of a picture. */
  icon: string
  open: () => void
  permissionUrl?: string
  permissionPath?: string
  /** None: in every system. */
  systemTypes?: number[]
}

export interface WorkbenchGroup {
  title: string
  tools: WorkbenchTool[]
}

const { BRAND, STORE } = SystemType

function openBusiness(panel: HandOvers['businessActiveTab']) {
  leaveInStorage('businessActiveTab', panel)
  openTab('pages/business/index')
}

/** Every tool of the app. Who finds which: visible-menu.ts. */
export const workbenchMenu: WorkbenchGroup[] = [
  {
    title: '品牌连锁管理',
    tools: [
      {
        title: '品牌管理',
        icon: 'brand-management',
        open: () => openPage('pages/workbench/tenant/brand/detail'),
        permissionPath: '/brand/search',
      },
      {
        title: '品牌组织机构',
        icon: 'headquarters-organization',
        open: () => openPage('pages/workbench/tenant/brand/department'),
        permissionUrl: '/tenant/brandDepartment',
        systemTypes: [BRAND],
      },
      {
        title: '员工账号管理',
        icon: 'employee-management',
        open: () => openPage('pages/tenant/account-list'),
        permissionPath: '/staff/search',
      },
      {
        title: '工作人员管理',
        icon: 'staff-management',
        open: () => openPage('pages/tenant/staff-management'),
        permissionPath: '/externalStaff/search',
      },
      {
        title: '门店组织机构',
        icon: 'store-organization',
        open: () => openPage('pages/workbench/tenant/store/department'),
        permissionUrl: '/tenant/publicDepartment',
        systemTypes: [BRAND],
      },
      {
        title: '角色权限管理',
        icon: 'role-permission-management',
        open: () => openPage('pages/tenant/role-permission-management'),
        permissionPath: '/role/search',
      },
      {
        title: '连锁门店管理',
        icon: 'store-management',
        open: () => openPage('pages/workbench/tenant/store/index'),
        permissionPath: '/store/search',
      },
    ],
  },
  {
    title: '教练管理',
    tools: [
      {
        title: '教练管理',
        icon: 'coach-management',
        open: () => openPage('pages/workbench/tenant/coach/list'),
        permissionPath: '/coach/search',
      },
      {
        title: '排课管理',
        icon: 'schedule-management',
        open: () => openPage('pages/workbench/tenant/coach/schedule-management'),
        permissionPath: '/coachSchedule/search',
        systemTypes: [STORE],
      },
      {
        title: '体测记录',
        icon: 'body-measure-record',
        open: () => openPage('pages/workbench/iot/body-measure/list', { mode: 'coach' }),
        permissionPath: '/coachBodyMeasure/search',
      },
      {
        title: '学员案例',
        icon: 'student-case',
        open: () => openPage('pages/workbench/tenant/coach/student-case-list'),
        permissionPath: '/coachCase/search',
      },
      {
        title: '标签库',
        icon: 'tag-library',
        open: () => openPage('pages/workbench/tenant/coach/tag-library'),
        permissionPath: '/coachTag/search',
      },
      {
        title: '请假记录',
        icon: 'leave-record',
        open: () => openPage('pages/workbench/tenant/coach/leave-record'),
        permissionPath: '/coachLeave/search',
      },
      {
        title: '上课视频',
        icon: 'class-video',
        open: () => openPage('pages/workbench/tenant/coach/video-management'),
        permissionPath: '/coachVideo/search',
      },
    ],
  },
  {
    title: '主营业务',
    tools: [
      {
        title: '定金业务',
        icon: 'deposit-business',
        open: () => openBusiness(3),
        permissionPath: '/deposit/search',
      },
      {
        title: '会员卡业务',
        icon: 'member-card-business',
        open: () => openBusiness(1),
        permissionPath: '/cardBusiness/search',
      },
      {
        title: '私教业务',
        icon: 'personal-training-business',
        open: () => openBusiness(2),
        permissionPath: '/ptBusiness',
      },
    ],
  },
  {
    title: '业务审批',
    tools: [
      {
        title: '新签合同审批',
        icon: 'new-contract-approval',
        open: () => openPage('pages/workbench/business-approval/new-sig-contract'),
        permissionPath: '/approval/newly/search',
      },
      {
        title: '退款审批',
        icon: 'refund-approval',
        open: () => openPage('pages/workbench/business-approval/refund'),
        permissionPath: '/approval/refund/search',
      },
    ],
  },
  {
    title: 'CRM会员管理',
    tools: [
      {
        title: '潜客管理',
        icon: 'prospect-management',
        open: () => openMemberList(1),
        permissionPath: '/member/search',
      },
      {
        title: '持卡会员管理',
        icon: 'card-member-management',
        open: () => openMemberList(2),
        permissionPath: '/cardMember/search',
      },
      {
        title: '私教会员管理',
        icon: 'personal-training-member-management',
        open: () => openMemberList(3),
        permissionPath: '/ptMember/search',
      },
      {
        title: '赠送卡课记录',
        icon: 'donated-card-course-record',
        open: () => openPage('pages/business/donate-record'),
        permissionPath: '/member/donateRecord/page',
      },
      {
        title: '分配和跟进',
        icon: 'assignment-follow-up',
        open: () => openPage('pages/performance/assignment'),
        permissionPath: '/assignment/search',
      },
    ],
  },
  {
    title: '会员运营',
    tools: [
      {
        title: '会员评价',
        icon: 'member-evaluation',
        open: () => openPage('pages/business/member-reviews-list'),
        permissionPath: '/ptBusinessEvaluation/search',
      },
      {
        title: '客带客活动',
        icon: 'referral-activity',
        open: () => openPage('pages/workbench/operation/invite-activity/invite-activity-list'),
        permissionPath: 'inviteActivity/search',
      },
      {
        title: '黑名单',
        icon: 'blacklist',
        open: () => openPage('pages/workbench/operation/blacklist/black-list'),
        permissionUrl: 'operation/black-member',
      },
      {
        title: '代金券',
        icon: 'coupon',
        open: () => openPage('pages/workbench/operation/coupon/coupon-list'),
        permissionPath: 'coupon/search',
      },
    ],
  },
  {
    title: '财务管理',
    tools: [
      {
        title: '合同管理',
        icon: 'contract-management',
        open: () => openPage('pages/workbench/contract/list'),
        permissionPath: '/contract/search',
      },
      {
        title: '支付订单管理',
        icon: 'order-management',
        open: () => openPage('pages/workbench/finance-management/pay-order'),
        permissionPath: '/finance/payment/search',
      },
      {
        title: '财务流水管理',
        icon: 'financial-transactions',
        open: () => openPage('pages/workbench/finance-management/flow-list'),
        permissionPath: '/finance/flow/search',
      },
    ],
  },
  {
    title: 'IOT智能硬件管理',
    tools: [
      {
        title: '智能硬件管理',
        icon: 'hardware-management',
        open: () => openPage('pages/workbench/iot/hardware'),
        permissionPath: '/iot/hardware/search',
        systemTypes: [BRAND, STORE],
      },
      {
        title: '智能硬件操控',
        icon: 'hardware-management',
        open: () => openPage('pages/workbench/iot/control'),
        permissionPath: '/iot/hardware/control',
        systemTypes: [STORE],
      },
      {
        title: '魔点硬件管理',
        icon: 'hardware-management',
        open: () => openPage('pages/workbench/iot/modian-device-manage'),
        systemTypes: [STORE],
      },
    ],
  },
  {
    title: '应用中心',
    tools: [
      {
        title: '团购核销',
        icon: 'group-buy-write-off',
        open: () => openPage('pages/workbench/write-off/list'),
        permissionPath: '/verification/search',
      },
      {
        title: '电子签',
        icon: 'electronic-signature',
        open: () => openPage('pages/workbench/electronic-signature/list'),
        permissionPath: '/esign/search',
        systemTypes: [BRAND],
      },
      {
        title: 'Orvessa学院',
        icon: 'Orvessa-college',
        open: () => openPage('pages/workbench/college/index'),
        systemTypes: [BRAND, STORE],
      },
    ],
  },
  {
    title: '训练管理',
    tools: [
      {
        title: '会员健康档案',
        icon: '/static/training-management/member-health.png',
        open: () => openPage('pages/business/survey-health/list'),
        permissionUrl: '/business/private-business/survey-health',
        systemTypes: [STORE],
      },
      {
        title: '训练目标管理',
        icon: '/static/training-management/training-goal.png',
        open: () => openPage('pages/business/training-goal/list'),
        permissionUrl: '/business/private-business/goal',
        systemTypes: [STORE],
      },
      {
        title: '训练计划管理',
        icon: '/static/training-management/training-plan.png',
        open: () => openPage('pages/business/training-plan/list'),
        permissionUrl: '/business/private-business/plan',
        systemTypes: [STORE],
      },
      {
        title: '训练复盘管理',
        icon: '/static/training-management/training-review.png',
        open: () => openPage('pages/business/training-review/list'),
        permissionUrl: '/business/private-business/review',
        systemTypes: [STORE],
      },
      {
        title: '计划模板管理',
        icon: '/static/training-management/plan-template.png',
        open: () => openPage('pages/business/plan-template/list'),
        permissionUrl: '/business/private-business/plan-template',
        systemTypes: [STORE],
      },
      {
        title: '备课管理',
        icon: '/static/training-management/lesson-preparation.png',
        open: () => openPage('pages/business/lesson-preparation/list'),
        permissionUrl: '/business/private-business/preparation-class',
        systemTypes: [STORE],
      },
    ],
  },
]
