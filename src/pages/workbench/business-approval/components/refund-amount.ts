import { yuanToFen } from '@/utils/money'

/** Why the typed yuan can't be paid back, or nothing. A refund is only ever lowered. */
export function refundAmountFault(text: string, presentFen: number) {
  if (!text.trim()) return '请输入退款金额修改值'
  const fen = yuanToFen(Number(text))
  if (!Number.isFinite(Number(text)) || fen <= 0) return '请输入有效的金额'
  return fen > presentFen ? '输入金额不能大于退款金额' : ''
}
