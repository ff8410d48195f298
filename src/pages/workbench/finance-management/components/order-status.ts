import type { PaymentOrder, RefundOrder, WriteOffOrder } from '@/api/finance/approval'
import { NoYes, OrderStatus, RefundStatus, WriteOffStatus } from '@/utils/enumerations'
import { tones, type StatusLook } from '@/utils/tones'

const orderTones: Record<number, string> = {
  [OrderStatus.UNPAID]: tones.waiting,
  [OrderStatus.CANCELLED]: tones.over,
}

export const orderStatus = ({ isSuccessPay, status }: PaymentOrder): StatusLook =>
  isSuccessPay === NoYes.YES
    ? { text: '支付成功', color: tones.done }
    : { text: OrderStatus.get(status) ?? '', color: orderTones[status] ?? tones.done }

const refundTones = [tones.waiting, tones.done, tones.failed, tones.failed]

export const refundStatus = ({ status }: RefundOrder): StatusLook => ({
  text: RefundStatus.get(Number(status)) ?? '',
  color: refundTones[Number(status) - 1],
})

export const writeOffStatus = ({ verifyStatus }: Pick<WriteOffOrder, 'verifyStatus'>): StatusLook => ({
  text: WriteOffStatus.get(verifyStatus) ?? '核销失败',
  color: verifyStatus === WriteOffStatus.DONE ? tones.done : tones.failed,
})
