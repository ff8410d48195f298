import type { PermissionEntry } from '../../../src/api/auth'
import type { PermissionNode } from '../../../src/api/staff/role'
import { brandSystem, storeSystem } from '../systems'

/** Name, back-end path, administration route, and which roles hold it in a brand and in a store system. */
type Leaf = [name: string, path: string, url: string, brandRoles: string, storeRoles: string]

interface Group {
  /** Empty: the leaves stand right below the module. */
  name: string
  leaves: Leaf[]
}

interface Module {
  key: string
  name: string
  groups: Group[]
}

const reportGroup = (name: string, brandRoles: string, storeRoles: string, reports: Record<string, string>): Group => ({
  name,
  leaves: Object.entries(reports).map(([key, report]) => [report, '', `/report/detail/${key}`, brandRoles, storeRoles]),
})

const reportGroups = [
  reportGroup('业务报表', 'AF', 'M', {
    'performance-summary': '业绩综合统计',
    'core-business-stats': '核心业务经营统计',
    'deposit-stats': '定金业务统计',
    'approval-stats': '业务审批统计',
    verify: '团购核销统计',
    'private-domain-stats': '私域线上转化统计',
    'experience-stats': '业务体验转化统计',
    cardBiz: '会员卡业务统计',
    courseBiz: '私教业务统计',
    'course-consumption-stats': '耗课统计',
  }),
  reportGroup('会员报表', 'A', 'MP', {
    'valid-member-stats': '有效会员统计',
    'member-portrait': '持卡会员画像',
    'member-active-stats': '持卡会员活跃统计',
    'member-repurchase-stats': '持卡会员复购统计',
    'member-conversion-stats': '持卡会员转化统计',
    'member-evaluation-stats': '会员评价统计',
    'pt-member-portrait': '私教会员画像',
    'pt-member-active-stats': '私教会员活跃统计',
    'pt-member-repurchase-stats': '私教会员复购统计',
    'pt-member-conversion-stats': '私教会员转化统计',
  }),
  reportGroup('产品报表', 'A', 'M', {
    'member-card-sales': '会员卡销售统计',
    'pt-course-sales': '私教课程销售统计',
    'pt-course-booking': '私教课程预约统计',
  }),
  reportGroup('门店报表', 'A', 'M', {
    'store-cost-ranking': '门店综合成本排名',
    'store-performance-ranking': '门店业绩排名',
    'store-liability-ranking': '门店负债排名',
    'store-efficiency-ranking': '门店效能排名',
    'store-output-ranking': '门店产值排名',
    'store-activity-ranking': '门店会员活跃度排名',
    'store-traffic-ranking': '门店客流排名',
    'store-realtime-ranking': '门店实时在场人数排名',
    'store-areal-efficiency-ranking': '门店坪效排名',
  }),
  reportGroup('人员报表', 'A', 'MP', {
    'customer-followup-stats': '客户跟进统计',
    'avg-efficiency-analysis': '人均效能分析',
    'avg-output-analysis': '人均产值分析',
    'coach-workload-stats': '教练工作负荷统计',
  }),
  reportGroup('财务报表', 'AF', 'M', {
    'employee-salary-report': '员工薪酬报表',
    'contract-signing-stats': '合同签署统计',
    'cashflow-stats': '财务现金流统计',
    'revenue-stats': '营业收入统计',
    'expense-stats': '财务支出统计',
    'cash-accounting-stats': '财务收付实现记账统计',
    'liability-stats': '财务负债统计',
    'financial-health-report': '财务健康度报告',
  }),
]

/** Roles by letter: see roles.ts. A leaf that no role of a system type holds isn't part of that type's list. */
const permissionTable: Module[] = [
  {
    key: 'member',
    name: '会员',
    groups: [
      {
        name: '客户管理',
        leaves: [
          ['潜客管理', '/member/search', '', 'A', 'MKPCR'],
          ['编辑潜客', '/member/edit', '', 'A', 'MKPCR'],
          ['赠送潜客', '/member/donate', '', '', 'MKP'],
          ['持卡会员管理', '/cardMember/search', '', 'A', 'MKR'],
          ['编辑持卡会员', '/cardMember/edit', '', 'A', 'MK'],
          ['赠送持卡会员', '/cardMember/donate', '', '', 'MK'],
          ['私教会员管理', '/ptMember/search', '', 'A', 'MPC'],
          ['编辑私教会员', '/ptMember/edit', '', 'A', 'MPC'],
          ['赠送私教会员', '/ptMember/donate', '', '', 'MP'],
          ['分配和跟进', '/assignment/search', '', 'A', 'MKPC'],
          ['会员请假记录', '/memberLeave/search', '', 'A', 'MKR'],
          ['会员出入场记录', '/cardMember/inOutRecord/search', '', 'A', 'MKR'],
          ['赠送卡课记录', '/member/donateRecord/page', '', 'A', 'MKP'],
        ],
      },
    ],
  },
  {
    key: 'business',
    name: '业务',
    groups: [
      {
        name: '业务记录',
        leaves: [
          ['会员卡业务', '/cardBusiness/search', '', 'AF', 'MK'],
          ['会员卡签约记录', '/cardBusinessRecord/search', '', 'AF', 'MK'],
          ['会员卡延时记录', '/cardDelay/search', '', 'A', 'MK'],
          ['私教业务', '/ptBusiness', '', 'AF', 'MPC'],
          ['私教课管理', '/ptBusinessCourse', '', '', 'MPC'],
          ['私教签约记录', '/ptBusinessRecord/search', '', 'AF', 'MP'],
          ['预约管理', '/ptBusinessSchedule/search', '', 'A', 'MPC'],
          ['上下课管理', '/ptBusinessClass/search', '', 'A', 'MPC'],
          ['会员评价', '/ptBusinessEvaluation/search', '', 'A', 'MPC'],
          ['定金业务', '/deposit/search', '', 'AF', 'MK'],
        ],
      },
      {
        name: '签约',
        leaves: [
          ['购卡', '/order/buy/card', '/business/card/order/buy-card', '', 'MK'],
          ['续卡', '', '/business/card/order/renew-card', '', 'MK'],
          ['升卡', '', '/business/card/order/upgrade-card', '', 'MK'],
          ['转卡', '', '/business/card/order/transfer-card', '', 'M'],
          ['退卡', '', '/business/card/order/cancel-card', '', 'M'],
          ['购课', '/order/buy/course', '/business/private-business/order/buy-pt-course', '', 'MPC'],
          ['续课', '', '/business/private-business/order/renew-pt-course', '', 'MPC'],
          ['升课', '', '/business/private-business/order/upgrade-pt-course', '', 'MP'],
          ['转课', '', '/business/private-business/order/transfer-pt-course', '', 'M'],
          ['退课', '', '/business/private-business/order/cancel-pt-course', '', 'M'],
          ['定金', '', '/business/card/order/buy-deposit', '', 'MK'],
        ],
      },
      {
        name: '训练管理',
        leaves: [
          ['会员健康档案', '/surveyHealth', '/business/private-business/survey-health', '', 'MPC'],
          ['训练目标管理', '/fitnessGoal', '/business/private-business/goal', '', 'MPC'],
          ['训练计划管理', '/fitnessPlan', '/business/private-business/plan', '', 'MPC'],
          ['训练复盘管理', '/fitnessReview', '/business/private-business/review', '', 'MPC'],
          ['计划模板管理', '/fitnessPlanTemplate', '/business/private-business/plan-template', '', 'MPC'],
          ['备课管理', '/fitnessPreparationClass', '/business/private-business/preparation-class', '', 'MPC'],
        ],
      },
    ],
  },
  {
    key: 'report',
    name: '报表',
    groups: [
      {
        name: '',
        leaves: [
          ['查看报表', '/report/index', '', 'AF', 'MP'],
        ],
      },
      ...reportGroups,
    ],
  },
  {
    key: 'workbench',
    name: '工作台',
    groups: [
      {
        name: '品牌连锁管理',
        leaves: [
          ['品牌管理', '/brand/search', '', 'A', 'M'],
          ['品牌组织机构', '', '/tenant/brandDepartment', 'A', ''],
          ['员工账号管理', '/staff/search', '', 'A', 'M'],
          ['工作人员管理', '/externalStaff/search', '', 'A', 'M'],
          ['门店组织机构', '', '/tenant/publicDepartment', 'A', ''],
          ['角色权限管理', '/role/search', '', 'A', 'M'],
          ['连锁门店管理', '/store/search', '', 'AF', 'M'],
        ],
      },
      {
        name: '教练管理',
        leaves: [
          ['教练管理', '/coach/search', '', 'A', 'MPC'],
          ['排课管理', '/coachSchedule/search', '', '', 'MPC'],
          ['教练体测记录', '/coachBodyMeasure/search', '', 'A', 'MPC'],
          ['学员案例', '/coachCase/search', '', 'A', 'MPC'],
          ['标签库管理', '/coachTag/search', '', 'A', ''],
          ['教练请假记录', '/coachLeave/search', '', 'A', 'MPC'],
          ['上课视频管理', '/coachVideo/search', '', 'A', 'MPC'],
        ],
      },
      {
        name: '业务审批',
        leaves: [
          ['新签合同审批', '/approval/newly/search', '', 'AF', 'M'],
          ['退款审批', '/approval/refund/search', '', 'AF', 'M'],
        ],
      },
      {
        name: '会员运营',
        leaves: [
          ['客带客活动', 'inviteActivity/search', '', 'A', 'MK'],
          ['黑名单', '', 'operation/black-member', 'A', 'M'],
          ['代金券', 'coupon/search', '', 'A', 'MK'],
        ],
      },
      {
        name: '财务管理',
        leaves: [
          ['合同管理', '/contract/search', '', 'AF', 'MKP'],
          ['支付订单管理', '/finance/payment/search', '', 'AF', 'M'],
          ['财务流水管理', '/finance/flow/search', '', 'AF', 'M'],
        ],
      },
      {
        name: 'IOT智能硬件管理',
        leaves: [
          ['智能硬件管理', '/iot/hardware/search', '', 'A', 'MR'],
          ['智能硬件操控', '/iot/hardware/control', '', '', 'MR'],
          ['修改设备名称', '/iot/hardware/edit', '', '', 'M'],
        ],
      },
      {
        name: '应用中心',
        leaves: [
          ['团购核销', '/verification/search', '', 'AF', 'MKR'],
          ['电子签', '/esign/search', '', 'AF', ''],
        ],
      },
    ],
  },
]

export interface Grant extends PermissionNode {
  module: string
  /** Letters of the roles that hold it. */
  roles: string
  entry: PermissionEntry
}

/** The brand's permission list, flat, and its leaves with what they grant. */
export function makePermissions() {
  const permissionNodes: PermissionNode[] = []
  const grants: Grant[] = []
  const add = (name: string, systemType: number, parentId?: number) => {
    const node = { id: permissionNodes.length + 1, name, systemType, parentId }
    permissionNodes.push(node)
    return node
  }
  for (const systemType of [brandSystem, storeSystem]) {
    const rolesOf = (leaf: Leaf) => leaf[systemType === brandSystem ? 3 : 4]
    for (const module of permissionTable) {
      const moduleNode = add(module.name, systemType)
      for (const group of module.groups) {
        const leaves = group.leaves.filter(rolesOf)
        if (!leaves.length) continue
        const parent = group.name ? add(group.name, systemType, moduleNode.id) : moduleNode
        for (const leaf of leaves) {
          const [name, path, url] = leaf
          const entry = { name, ...(path && { path }), ...(url && { url }) }
          grants.push({ ...add(name, systemType, parent.id), module: module.key, roles: rolesOf(leaf), entry })
        }
      }
    }
  }
  return { permissionNodes, grants }
}
