import type { RefundOrder } from '../../src/api/finance/approval'
import { ApproveStatus, RefundStatus } from '../../src/utils/enumerations/finance'
import { personOf, storeName } from '../names'
import type { Refund } from '../world/order/sales'
import type { World } from '../world/world'

function approveStatusOf({ approval, status }: Refund) {
  const { APPROVED, WAITING, REJECTED } = ApproveStatus
  if (approval) return !approval.result ? WAITING : approval.result === 'approved' ? APPROVED : REJECTED
  return status === RefundStatus.PENDING ? WAITING : APPROVED
}

export function showRefund(world: World, refund: Refund): RefundOrder {
  const person = personOf(world, refund.userId)
  return {
    refundNo: refund.refundNo,
    status: refund.status,
    approveStatus: approveStatusOf(refund),
    refundEvent: refund.refundEvent,
    refundWay: refund.refundWay,
    refundChannel: refund.refundChannel,
    paymentNo: refund.paymentNo,
    userId: refund.userId,
    name: person?.name ?? '',
    phone: person?.phone ?? '',
    gender: person?.gender,
    avatar: person?.photo,
    photo: person?.photo,
    paymentName: person?.name,
    spuName: refund.spuName,
    refundAmount: refund.refundAmount,
    storeId: refund.storeId,
    storeName: storeName(world, refund.storeId),
    createTime: refund.createTime,
    completeTime: refund.completeTime,
    files: refund.files,
    remark: refund.remark,
  }
}
