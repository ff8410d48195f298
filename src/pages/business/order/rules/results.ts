import type { Contract } from '@/api/finance/contract'
import type { RefundOrder } from '@/api/finance/payments'
import { ApproveStatus, ContractSignType, ContractStatus, RefundStatus } from '@/utils/enumerations'

/** How an order ended. */
export const OrderResultType = {
  APPROVAL: 'approval',
  NO_APPROVAL_CONFIG: 'no-approval-config',
  OFFLINE_SIGN: 'offline-sign',
  BALANCE_OK: 'balance-ok',
  BALANCE_LOW: 'balance-low',
  REFUND_PROCESSING: 'refund-processing',
  REFUND_OK: 'refund-ok',
  REFUND_FAIL: 'refund-fail',
} as const
export type OrderResultType = (typeof OrderResultType)[keyof typeof OrderResultType]

const inApproval = [ContractStatus.APPROVING, ContractStatus.REJECTED]

interface ContractState {
  contract?: Partial<Contract>
  /** An approval flow is set up. */
  isFlow: boolean
  /** Electronic signatures that the store has left. */
  tickets: number
}

export function contractResult({ contract, isFlow, tickets }: ContractState): OrderResultType {
  if (contract?.id && (contract.approver || inApproval.includes(contract.contractStatus ?? 0)))
    return contract.approver || isFlow ? OrderResultType.APPROVAL : OrderResultType.NO_APPROVAL_CONFIG
  if (contract?.signType !== ContractSignType.ONLINE) return OrderResultType.OFFLINE_SIGN
  return tickets > 0 ? OrderResultType.BALANCE_OK : OrderResultType.BALANCE_LOW
}

export function refundResult({ status, approveStatus }: Partial<RefundOrder>, isFlow: boolean): OrderResultType {
  if (status === RefundStatus.DONE) return OrderResultType.REFUND_OK
  if (status === RefundStatus.FAILED_ONLINE) return OrderResultType.REFUND_FAIL
  if (status !== RefundStatus.PENDING || approveStatus !== ApproveStatus.WAITING) return OrderResultType.REFUND_PROCESSING
  return isFlow ? OrderResultType.APPROVAL : OrderResultType.NO_APPROVAL_CONFIG
}

interface ResultText {
  title: string
  tone?: 'success' | 'warning' | 'error'
  message?: string
  /** The line under it, around the link to contracts or refunds. */
  hint?: [before: string, after: string]
}

const refunds: Partial<Record<OrderResultType, ResultText>> = {
  [OrderResultType.APPROVAL]: {
    title: '退卡/课待审核',
    tone: 'success',
    message: '退卡/课申请已提交，需通过审核后，才能进行退款',
    hint: ['您无需在本页面等待，您可前往“', '”中查看退款进展'],
  },
  [OrderResultType.NO_APPROVAL_CONFIG]: {
    title: '退卡/课待审核',
    tone: 'warning',
    message: '退卡/课申请已提交，但未配置退款审批流程，请联系管理员完成配置',
    hint: ['您可前往“', '”中查看退款进展'],
  },
  [OrderResultType.REFUND_PROCESSING]: {
    title: '退卡/课 退款中',
    tone: 'success',
    message: '退款中',
    hint: ['您可前往“', '”中查看退款详情'],
  },
  [OrderResultType.REFUND_OK]: {
    title: '退卡/课 退款成功',
    tone: 'success',
    message: '退款成功',
    hint: ['您可前往“', '”中查看退款详情'],
  },
  [OrderResultType.REFUND_FAIL]: {
    title: '退卡/课 退款失败',
    tone: 'error',
    message: '线上退款失败！',
    hint: ['您可前往“', '”中进行线下退款'],
  },
}

const contracts: Partial<Record<OrderResultType, ResultText>> = {
  [OrderResultType.APPROVAL]: {
    title: '签约待审核',
    tone: 'success',
    message: '本业务合同需通过审核后，方可与潜客/会员完成签约',
    hint: ['您无需在本页面等待，审核的状态，您可前往“', '”中查看'],
  },
  [OrderResultType.NO_APPROVAL_CONFIG]: {
    title: '签约待审核',
    tone: 'warning',
    message: '本业务合同需通过审核，但未配置审批流程，请联系管理员完成配置',
    hint: ['您可前往“', '”中查看合同状态'],
  },
  [OrderResultType.OFFLINE_SIGN]: { title: '线下签署（纸质合同）' },
  [OrderResultType.BALANCE_OK]: {
    title: '会员端签署（电子合同）',
    tone: 'success',
    message: '电子合同已推送到会员端，等待会员签约',
    hint: ['您无需在本页面等待，会员自行签订电子合同后，您可前往“', '”中查看'],
  },
  [OrderResultType.BALANCE_LOW]: {
    title: '会员端签署（电子合同）',
    tone: 'warning',
    message: '电子合同余额不足！',
    hint: ['请联系管理员充值或前往“', '”中修改签署方式'],
  },
}

export const resultText = (result: OrderResultType, isRefund: boolean) => (isRefund ? refunds : contracts)[result]
