import { approvalApi, type ApprovalDecision, type ContractApprovalTask, type RefundApprovalTask } from '@/api/finance/approval'
import { formatDateTime } from '@/utils/date'
import { formatFenPlainOrDash } from '@/utils/display-text'
import { BizFlowItem } from '@/utils/enumerations'
import { openPage } from '@/utils/navigation'
import { OrderDetailTab, openMemberDetails } from '@/utils/record-navigation'
import { recordsOf } from '@/utils/records-of'

/** A task in the table of the home page. */
export interface ApprovalRow {
  taskId: number
  name: string
  phone: string
  openMember: () => void
  store: string
  subject: string
  amount: string
  number: string
  openNumber: () => void
  time: string
}

/** What is decided on the home page itself. */
export interface Approvals {
  load: (storeId?: number | string) => Promise<ApprovalRow[]>
  decide: (decision: ApprovalDecision, showLoading: boolean) => Promise<unknown>
}

const firstPage = { page: 1, size: 5 }

const rowOf = ({ taskId, name, phone, memberTypes, userId }: ContractApprovalTask | RefundApprovalTask) => ({
  taskId,
  name,
  phone,
  openMember: () => openMemberDetails(memberTypes, userId),
})

const contractRow = (task: ContractApprovalTask): ApprovalRow => ({
  ...rowOf(task),
  store: task.orderReceiverStoreName ?? '',
  subject: BizFlowItem[task.bizFlowItem] ?? '',
  amount: formatFenPlainOrDash(task.orderAmount),
  number: task.contractNo,
  openNumber: () => openPage('pages/workbench/contract/detail', { contractId: task.contractId, isEdit: false }),
  time: formatDateTime(task.contractCreateTime),
})

const refundRow = (task: RefundApprovalTask): ApprovalRow => ({
  ...rowOf(task),
  store: task.refundStoreName ?? '',
  subject: task.spuName,
  amount: formatFenPlainOrDash(task.refundAmount),
  number: task.refundNo,
  openNumber: () =>
    openPage('pages/workbench/finance-management/order-detail', { id: task.refundNo, tabType: OrderDetailTab.REFUND }),
  time: formatDateTime(task.refundCreateTime),
})

export const contractApprovals: Approvals = {
  load: async (orderReceiverStoreId) => {
    const { data } = await approvalApi.newlyTaskPage({ ...firstPage, orderReceiverStoreId })
    return recordsOf(data).map(contractRow)
  },
  decide: approvalApi.approveTask,
}

export const refundApprovals: Approvals = {
  load: async (refundStoreId) => {
    const { data } = await approvalApi.refundTaskPage({ ...firstPage, refundStoreId })
    return recordsOf(data).map(refundRow)
  },
  decide: approvalApi.refundApproveTask,
}
