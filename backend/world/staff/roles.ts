import type { RoleDetail } from '../../../src/api/staff/role'
import type { Grant } from './permissions'
import { boSystem, brandSystem, storeSystem } from '../systems'

interface RoleLine {
  id: number
  name: string
  code: string
  systemType: number
  /** Under which the permission table names it; without one the role grants nothing. */
  letter?: string
  description: string
}

const roleLines: RoleLine[] = [
  {
    id: 1,
    name: '品牌管理员',
    code: 'BrandAdmin',
    systemType: brandSystem,
    letter: 'A',
    description: '管理品牌、门店、员工账号与角色权限。\n可查看全部门店的业务与报表。',
  },
  {
    id: 2,
    name: '财务专员',
    code: 'Finance',
    systemType: brandSystem,
    letter: 'F',
    description: '审批合同与退款，核对支付订单和财务流水。',
  },
  { id: 3, name: 'BO管理员', code: 'BoAdmin', systemType: boSystem, description: '管理后台系统的账号。' },
  {
    id: 4,
    name: '店长',
    code: 'StoreManager',
    systemType: storeSystem,
    letter: 'M',
    description: '负责门店的日常经营。\n可办理本店全部业务，审批签约与退款。',
  },
  {
    id: 5,
    name: '会籍顾问',
    code: 'MemberAdvisor',
    systemType: storeSystem,
    letter: 'K',
    description: '跟进潜客与持卡会员，办理会员卡业务。',
  },
  {
    id: 6,
    name: '私教经理',
    code: 'CoachManager',
    systemType: storeSystem,
    letter: 'P',
    description: '管理教练团队、排课与私教业务。',
  },
  {
    id: 7,
    name: '教练',
    code: 'Coach',
    systemType: storeSystem,
    letter: 'C',
    description: '跟进自己的私教会员，上课并制定训练计划。',
  },
  {
    id: 8,
    name: '前台',
    code: 'Reception',
    systemType: storeSystem,
    letter: 'R',
    description: '接待到店会员，登记入场，核销团购券。',
  },
  { id: 9, name: '实习生', code: 'Trainee', systemType: storeSystem, description: '熟悉门店环境，暂不开放功能。' },
  { id: 10, name: '外聘讲师', code: 'Lecturer', systemType: storeSystem, description: '来店授课的外部讲师。' },
]

/** The brand's roles with what each grants; who holds them is counted from the staff. */
export const makeRoles = (grants: Grant[], createTime: string): RoleDetail[] =>
  roleLines.map(({ letter, ...role }) => ({
    ...role,
    count: 0,
    createUserName: '林若溪',
    createTime,
    permissions: grants
      .filter((grant) => grant.systemType === role.systemType && letter && grant.roles.includes(letter))
      .map(({ id }) => ({ id })),
  }))
