import { ApproveStatus, RefundStatus } from '@/utils/enumerations'

/** What became of a request for a refund: a RefundOrder, or a word where the brand has no way to approve it. */
export interface RefundReply {
  status?: number | string
  approveStatus?: number | string
}

interface Result {
  icon: string
  title: string
  text: string
  /** What follows the link to the refunds; without it there is none. */
  rest?: string
}

const results = {
  unconfigured: {
    icon: 'error-icon',
    title: '未配置退款审批流程，不能退款！',
    text: '请联系管理员完成审批流程配置后再试！',
  },
  approval: {
    icon: 'warning-icon',
    title: '退款申请已提交，需通过审核后，才能进行退款',
    text: '您可手动查询退款状态或直接查看订单详情',
  },
  warning: {
    icon: 'warning-icon',
    title: '退款申请已受理',
    text: '您无需在本页面等待，您可前往“',
    rest: '”中查看退款进展',
  },
  error: { icon: 'error-icon', title: '线上退款失败！', text: '您可前往“', rest: '”中进行线下退款' },
  success: { icon: 'success-icon', title: '退款成功！', text: '您可前往“', rest: '”中查看退款详情' },
} satisfies Record<string, Result>

const words: Record<string, keyof typeof results | undefined> = {
  unconfigured: 'unconfigured',
  success: 'success',
  failed: 'error',
  approval: 'approval',
}

export function refundResult({ status, approveStatus }: RefundReply = {}): Result {
  switch (Number(status)) {
    case RefundStatus.PENDING:
      return Number(approveStatus) === ApproveStatus.WAITING ? results.approval : results.warning
    case RefundStatus.DONE:
      return results.success
    case RefundStatus.FAILED_ONLINE:
      return results.error
  }
  return results[words[String(status)] ?? 'warning']
}
