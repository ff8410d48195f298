import { requestGet, requestPost, type PageQuery, type PageResult } from '@/utils/request'
import { esignRequests } from './esign'
import { paymentRequests } from './payments'
import { verificationRequests } from './verification'

export type * from './esign'
export type * from './payments'
export type * from './verification'

interface ApprovalTaskBase {
  taskId: number
  processInstanceId: number
  /** 0 pending; a decided task has none. */
  status?: number
  /** BizFlowItem. */
  bizFlowItem: string
  spuName: string
  userId: number
  name: string
  phone: string
  memberTypes: { name: string }[]
  approveReason?: string
  /** Once decided. */
  approveComment?: string
  lastAssigneeName?: string
  finishTime?: string
}

export type ApproveResult = 'approved' | 'rejected'

/** A new contract that waits for a decision, or has one; money in fen. */
export interface ContractApprovalTask extends ApprovalTaskBase {
  contractId: number
  contractNo: string
  orderNo: string
  orderAmount: number
  orderOriginPrice: number
  orderSalePrice: number
  /** ContractSignType, as text. */
  contractSignType: string
  orderReceiverStoreName?: string
  orderPerformanceStoreName?: string
  orderPerformanceOwnerName?: string
  staffName?: string
  coachName?: string
  contractCreateTime: string
}

/** A refund that waits for a decision, or has one; money in fen. */
export interface RefundApprovalTask extends ApprovalTaskBase {
  refundNo: string
  refundAmount: number
  /** What the club keeps. */
  penaltyAmount?: number
  refundStoreName?: string
  refundCreateTime: string
}

interface DecidedQuery extends PageQuery {
  /** These ask for what is decided. */
  approveResult?: ApproveResult
  finishTimeBegin?: string
  finishTimeEnd?: string
}

export interface ContractApprovalQuery extends DecidedQuery {
  orderReceiverStoreId?: number | string
  contractNo?: string
  orderNo?: string
  bizFlowItem?: string
  spuName?: string
  contractSignType?: number
  orderPerformanceStoreId?: number | string
  orderPerformanceOwnerId?: number | string
  staffId?: number | string
  contractCreateTimeBegin?: string
  contractCreateTimeEnd?: string
}

export interface RefundApprovalQuery extends DecidedQuery {
  refundStoreId?: number | string
  refundNo?: string
  bizFlowItem?: string
  spuName?: string
  paymentTradeNo?: string
  paymentMerchantAccountId?: number | string
  userId?: number | string
  refundCreateTimeBegin?: string
  refundCreateTimeEnd?: string
}

export interface ApprovalDecision {
  taskId: number
  approveResult: ApproveResult
  /** Why it is rejected; "" when approved. */
  approveComment: string
}

type BizFlowType = 'contract' | 'refund'

/** Approvals of new contracts and refunds, with the payment records, e-signature accounts and vouchers beside them. */
export const approvalApi = {
  newlyTaskPage: (data: ContractApprovalQuery) =>
    requestGet<PageResult<ContractApprovalTask>>({
      url: '/approval/newly/search/taskPage',
      data,
      preventDuplicate: false,
    }),
  proInstPage: (data: ContractApprovalQuery) =>
    requestGet<PageResult<ContractApprovalTask>>({ url: '/approval/newly/search/proInstPage', data }),
  refundTaskPage: (data: RefundApprovalQuery) =>
    requestGet<PageResult<RefundApprovalTask>>({ url: '/approval/refund/search/taskPage', data }),
  refundProInstPage: (data: RefundApprovalQuery) =>
    requestGet<PageResult<RefundApprovalTask>>({ url: '/approval/refund/search/proInstPage', data }),
  /** A batch shows its own progress. */
  approveTask: (data: ApprovalDecision, showLoading = true) =>
    requestPost({ url: '/approval/newly/edit/approveTask', data, showLoading }),
  refundApproveTask: (data: ApprovalDecision, showLoading = true) =>
    requestPost({ url: '/approval/refund/edit/approveTask', data, showLoading }),
  modifyRefundAmount: (data: { refundNo: string; taskId: number; refundAmount: number }) =>
    requestPost({ url: '/approval/refund/edit/modifyRefundAmount', data }),

  /** Whether an order kind needs approval: isOn 1 at its BizFlowItem. */
  approvalSettingGet: (data: { bizFlowType?: BizFlowType; bizFlowItem?: string }) =>
    requestGet<Record<string, { isOn: number } | undefined>>({ url: '/approval/getBizSettings', data }),
  /** A flow is set up when levelOneRoles is there. */
  approvalSettingGetFlow: (data: { bizFlowType?: BizFlowType }) =>
    requestGet<{ assignees?: { levelOneRoles?: number[] } } | null>({ url: '/approval/getAssigneeSetting', data }),

  ...paymentRequests,
  ...esignRequests,
  ...verificationRequests,
}
