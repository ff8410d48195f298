import { openMemberList } from '@/utils/member-tab'
import { openPage } from '@/utils/navigation'
import { contractApprovals, refundApprovals, type Approvals } from './approvals'

/** Of the columns after the member and the store. */
export interface TableTitles {
  subject: string
  amount: string
  number: string
  time: string
}

export interface BacklogSegment {
  key: number
  title: string
  /** Where all of them are found. */
  openAll: () => void
  titles?: TableTitles
  approvals?: Approvals
  permissionPath?: string
}

type Segment = Omit<BacklogSegment, 'key'>

const toApprove: Segment[] = [
  {
    title: '合同待审批',
    openAll: () => openPage('pages/workbench/business-approval/new-sig-contract'),
    titles: { subject: '业务类型', amount: '成交价', number: '合同编号', time: '合同生成时间' },
    approvals: contractApprovals,
    permissionPath: '/approval/newly/search',
  },
  {
    title: '退款待审批',
    openAll: () => openPage('pages/workbench/business-approval/refund'),
    titles: { subject: '产品名称', amount: '退款金额', number: '订单编号', time: '退款申请时间' },
    approvals: refundApprovals,
    permissionPath: '/approval/refund/search',
  },
  { title: '数据导出待审批', openAll: () => openPage('pages/workbench/business-approval/data-export') },
]

/** Nothing is listed under the other two tabs yet; each segment leads to where its people are found. */
const titles: TableTitles = { subject: '业务类型', amount: '签约金额', number: '合同编号', time: '签约时间' }

const toHandle: Segment[] = [
  { title: '合同待签署', titles, openAll: () => openPage('pages/workbench/contract/list') },
  { title: '已上未消', titles, openAll: () => openPage('pages/business/class-entry-exit-management') },
  { title: '即将掉公海', titles, openAll: () => openPage('pages/performance/assignment') },
]

const toWatch: Segment[] = [
  { title: '会员生日', titles, openAll: () => openPage('pages/member/birthday') },
  { title: '超7天未上课', titles, openAll: () => openMemberList(3, 2) },
  { title: '课程耗尽', titles, openAll: () => openMemberList(3, 4) },
  { title: '课程即将用完', titles, openAll: () => openMemberList(3, 3) },
  { title: '会员卡即将到期', titles, openAll: () => openMemberList(2, 2) },
]

export const backlogTabs = [
  { key: 0, title: '待我审批', segments: toApprove },
  { key: 1, title: '待我处理', segments: toHandle },
  { key: 2, title: '需我关注', segments: toWatch },
]

/** What the signed-in person finds under a tab. */
export const segmentsOf = (tab: number, isGranted: (path: string) => boolean): BacklogSegment[] =>
  backlogTabs[tab].segments
    .map((segment, key) => ({ ...segment, key }))
    .filter(({ permissionPath }) => !permissionPath || isGranted(permissionPath))
