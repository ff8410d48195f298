import type { RefundOrder } from '../../src/api/finance/approval'
import { personOf, storeName } from '../names'
import type { Refund } from '../world/order/sales'
import type { World } from '../world/world'

const [approved, waiting, rejected] = [1, 2, 3]

function approveStatusOf({ approval, status }: Refund) {
  if (approval) return !approval.result ? waiting : approval.result === 'approved' ? approved : rejected
  return status === 1 ? waiting : approved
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
