import {
  approvalApi,
  type ApproveResult,
  type ContractApprovalQuery,
  type ContractApprovalTask,
  type RefundApprovalQuery,
  type RefundApprovalTask,
} from '@/api/finance/approval'
import { one, type ListDescription } from '@/components/business/use-record-list'
import type { DetailFact } from '@/components/common/fact-cards'
import { toOptions, type FilterColumn } from '@/components/common/filter-drawer/filter-column'
import { formatDateTime } from '@/utils/date'
import { formatFenPlainOrDash } from '@/utils/display-text'
import { BizFlowItem, contractFlowItems, ContractSignType, refundFlowItems } from '@/utils/enumerations'
import { dayRange } from '@/utils/list-query'
import type { StatusLook } from '@/utils/tones'
import type { Decide } from './use-decisions'

/** One fact of a task's card. */
export interface TaskFact {
  label: string
  value?: string
  /** The amount that is decided about. */
  isSum?: boolean
}

/** A task in its list. */
export interface TaskRow<Task> {
  key: number
  task: Task
  number: string
  status: StatusLook
  facts: TaskFact[]
  isPending: boolean
  /** Where its amount may be lowered. */
  refund?: RefundApprovalTask
}

/** New contracts or refunds: what is listed, shown and sent of them. */
export interface ApprovalKind<Task, Query> {
  /** Names the kind to the detail page. */
  dataType: 1 | 2
  list: ListDescription<Task, Query, TaskRow<Task>>
  decide: Decide
  numberOf: (task: Task) => { contractNo: string } | { refundNo: string }
  details: (task: Task) => DetailFact[]
  /** The refund whose amount may be lowered on the detail page. */
  changeable?: (task: Task) => RefundApprovalTask | undefined
}

export const approvalTabs = [
  { key: 0, title: '待审批' },
  { key: 1, title: '审批通过' },
  { key: 2, title: '审批未通过' },
]
const pendingTab = 0
export const rejectedTab = 2
export const results: (ApproveResult | undefined)[] = [undefined, 'approved', 'rejected']
const statuses = [
  { text: '待审批', color: '#ff7700' },
  { text: '已通过', color: '#019b39' },
  { text: '未通过', color: '#ff2e1f' },
]

const pending = 0
const rowOf = <Task extends { taskId: number; status?: number }>(task: Task, tab: number) => ({
  key: task.taskId,
  task,
  status: statuses[tab],
  isPending: tab === pendingTab || task.status === pending,
})

const yuan = (fen?: number) => formatFenPlainOrDash(fen ?? 0)
const flowItemColumn = (items: Record<string, string | undefined>): FilterColumn => ({
  key: 'bizFlowItem',
  title: '业务类型',
  type: 'radio',
  options: toOptions(Object.entries(items).map(([id, name]) => ({ id, name }))),
})
const productName: FilterColumn = { key: 'spuName', title: '产品名称', type: 'input' }

/** Asked only for what is decided. */
function decidedQuery(tab: number, finishTime: unknown) {
  if (tab === pendingTab) return {}
  const [finishTimeBegin = '', finishTimeEnd = ''] = dayRange(finishTime)
  return { approveResult: results[tab], finishTimeBegin, finishTimeEnd }
}

export const contractApprovals: ApprovalKind<ContractApprovalTask, ContractApprovalQuery> = {
  dataType: 1,
  decide: approvalApi.approveTask,
  numberOf: ({ contractNo }) => ({ contractNo }),
  list: {
    searchPlaceholder: '请输入合同编号',
    filterColumns: ({ isBrandSystem, tab }) => [
      { key: 'orderNo', title: '订单编号', type: 'input' },
      flowItemColumn(contractFlowItems),
      productName,
      ...(isBrandSystem ? [{ key: 'orderReceiverStoreId', title: '签约门店', type: 'selector-store', attrs: one } as const] : []),
      { key: 'contractSignType', title: '签约方式', type: 'radio', options: ContractSignType.options },
      { key: 'orderPerformanceStoreId', title: '业绩归属门店', type: 'selector-store', attrs: one },
      { key: 'orderPerformanceOwnerId', title: '业绩归属人', type: 'selector-staff', attrs: one },
      { key: 'staffId', title: '会员跟进人', type: 'selector-staff', attrs: one },
      { key: 'createTime', title: '生成时间', type: 'daterange' },
      ...(tab === pendingTab ? [] : [{ key: 'finishTime', title: '审批时间', type: 'daterange' } as const]),
    ],
    request: (query, tab) => (tab === pendingTab ? approvalApi.newlyTaskPage : approvalApi.proInstPage)(query),
    toQuery({ keyword: contractNo = '', createTime, finishTime, ...filter }, { tab, storeId: orderReceiverStoreId = filter.orderReceiverStoreId }) {
      const [contractCreateTimeBegin = '', contractCreateTimeEnd = ''] = dayRange(createTime)
      const query = { ...filter, contractNo, orderReceiverStoreId, contractCreateTimeBegin, contractCreateTimeEnd }
      return { ...query, ...decidedQuery(tab, finishTime) }
    },
    toRow: (task, { tab }) => ({
      ...rowOf(task, tab),
      number: task.contractNo,
      facts: [
        { label: '业务类型：', value: BizFlowItem[task.bizFlowItem] },
        { label: '产品名称：', value: task.spuName },
        { label: '合同成交价：', value: yuan(task.orderAmount), isSum: true },
        tab === rejectedTab
          ? { label: '未通过原因：', value: task.approveComment }
          : { label: '审批原因：', value: task.approveReason },
      ],
    }),
    emptyText: '没有符合条件的合同审批',
  },
  details: (task) => [
    { label: '合同编号', value: task.contractNo },
    { label: '订单编号', value: task.orderNo },
    { label: '业务类型', value: BizFlowItem[task.bizFlowItem] },
    { label: '产品名称', value: task.spuName },
    { label: '合同原价（¥）', value: yuan(task.orderOriginPrice) },
    { label: '合同售价（¥）', value: yuan(task.orderSalePrice) },
    { label: '合同成交价（¥）', value: yuan(task.orderAmount), isTotal: true },
    { label: '会员姓名', value: task.name },
    { label: '联系方式', value: task.phone },
    { label: '签约门店', value: task.orderReceiverStoreName },
    { label: '签约方式', value: ContractSignType.get(Number(task.contractSignType)) },
    { label: '业绩归属门店', value: task.orderPerformanceStoreName },
    { label: '业绩归属人', value: task.orderPerformanceOwnerName },
    { label: '会员跟进人', value: task.staffName },
    { label: '私教跟进人', value: task.coachName },
    { label: '生成时间', value: formatDateTime(task.contractCreateTime) },
    { label: '审批原因', value: task.approveReason },
  ],
}

const depositRefund = 'member_balance_refund'
/** Their amounts are the back end's. */
const fixedAmounts = ['mall_order_refund', depositRefund]

export const refundApprovals: ApprovalKind<RefundApprovalTask, RefundApprovalQuery> = {
  dataType: 2,
  decide: approvalApi.refundApproveTask,
  numberOf: ({ refundNo }) => ({ refundNo }),
  changeable: (task) => (task.bizFlowItem === depositRefund ? undefined : task),
  list: {
    searchPlaceholder: '请输入订单编号',
    filtersOfTab: ['finishTime'],
    filterColumns: ({ isBrandSystem, tab }) => [
      { key: 'paymentTradeNo', title: '支付交易号', type: 'input' },
      flowItemColumn(refundFlowItems),
      productName,
      { key: 'createTime', title: '生成时间', type: 'daterange' },
      ...(isBrandSystem ? [{ key: 'refundStoreId', title: '退款门店', type: 'selector-store', attrs: one } as const] : []),
      ...(tab === pendingTab ? [] : [{ key: 'finishTime', title: '审核时间', type: 'daterange' } as const]),
    ],
    request: (query, tab) => (tab === pendingTab ? approvalApi.refundTaskPage : approvalApi.refundProInstPage)(query),
    toQuery({ keyword: refundNo, createTime, finishTime, ...filter }, { tab, storeId: refundStoreId = filter.refundStoreId }) {
      const [refundCreateTimeBegin = '', refundCreateTimeEnd = ''] = dayRange(createTime)
      const query = { ...filter, refundNo, refundStoreId, refundCreateTimeBegin, refundCreateTimeEnd }
      return { ...query, ...decidedQuery(tab, finishTime) }
    },
    toRow(task, { tab }) {
      const row = rowOf(task, tab)
      return {
        ...row,
        number: task.refundNo,
        refund: row.isPending && !fixedAmounts.includes(task.bizFlowItem) ? task : undefined,
        facts: [
          { label: '业务类型：', value: BizFlowItem[task.bizFlowItem] },
          { label: '产品名称：', value: task.spuName },
          { label: '实际退款金额（￥）：', value: yuan(task.refundAmount), isSum: true },
          { label: '退款门店：', value: task.refundStoreName },
        ],
      }
    },
    emptyText: '没有符合条件的退款审批',
  },
  details: (task) => [
    { label: '订单编号', value: task.refundNo },
    { label: '业务类型', value: BizFlowItem[task.bizFlowItem] },
    { label: '产品名称', value: task.spuName },
    { label: '收款人', value: task.name },
    { label: '联系方式', value: task.phone },
    { label: '违约金(¥)', value: yuan(task.penaltyAmount) },
    { label: '实际退款金额(¥)', value: yuan(task.refundAmount), isTotal: true },
    { label: '退款门店', value: task.refundStoreName },
  ],
}
