import { RefundEvent } from '../../src/utils/enumerations/finance'
import { OrderType, PaymentOrderType } from '../../src/utils/enumerations/order'
import { endpoint, type Requests } from '../endpoint'
import { id, maybe, text, whole } from '../fields'
import { showPaymentOrder } from '../finance/payment-orders'
import { showRefund } from '../finance/refund-orders'
import { memberOf } from '../names'
import { balanceOf, refundUnderWay } from '../world/order/deposits'
import { placeOrder } from '../world/order/orders'
import { needsRefundApproval, requestRefund } from '../world/order/refunds'
import { cancelUnpaid, refuseIf } from './checks'

export const depositOrderRequests = {
  'POST /order/deposit/sign': endpoint(
    {
      orderType: text,
      userId: id,
      userName: text,
      phone: maybe(text),
      orderAmount: whole,
      receiverStoreId: maybe(id),
      receiverStoreName: maybe(text),
      remark: maybe(text),
    },
    ({ userId, orderAmount, receiverStoreId, remark }, { world, staff }) => {
      const { storeId, staffId, coachId } = memberOf(world, userId)
      refuseIf(orderAmount <= 0, '定金金额须大于0')
      const receiver = receiverStoreId || storeId
      cancelUnpaid(world, { kind: OrderType.BUY_DEPOSIT, userId })
      const order = placeOrder(world, {
        kind: OrderType.BUY_DEPOSIT,
        orderType: PaymentOrderType.DEPOSIT,
        bizType: 5,
        userId,
        spuName: '定金',
        originPrice: orderAmount,
        salePrice: orderAmount,
        manualAmount: 0,
        couponAmount: 0,
        orderAmount,
        depositAmount: 0,
        payAmount: orderAmount,
        receiverStoreId: receiver,
        performanceStoreId: receiver,
        performanceOwnerId: 0,
        staffId,
        coachId,
        createUser: staff.operatorId,
        remark,
        createTime: world.clock.time(),
      })
      return showPaymentOrder(world, order)
    },
  ),

  'POST /order/deposit/refund': endpoint(
    {
      userId: id,
      userName: text,
      phone: maybe(text),
      storeId: maybe(id),
      storeName: maybe(text),
      storeSubjectName: maybe(text),
      accountBalance: whole,
      refundAmount: whole,
      refundReason: maybe(text),
    },
    ({ userId, storeId, refundAmount, refundReason }, { world, staff }) => {
      const person = memberOf(world, userId)
      const { totalBalance } = balanceOf(world, userId)
      refuseIf(refundUnderWay(world, userId), '该会员的定金正在退款')
      refuseIf(totalBalance <= 0, '该会员没有可退的定金')
      refuseIf(refundAmount !== totalBalance, '定金余额已变化，请刷新后重试')
      if (needsRefundApproval(world, RefundEvent.DEPOSIT) && !world.saleRules.approvers.refund)
        return { status: 'unconfigured' }
      const refund = requestRefund(world, {
        refundEvent: RefundEvent.DEPOSIT,
        userId,
        spuName: '定金',
        refundAmount,
        keptAmount: 0,
        storeId: storeId || person.storeId,
        staffId: person.staffId,
        coachId: person.coachId,
        createUser: staff.operatorId,
        reason: refundReason,
        createTime: world.clock.time(),
      })
      return showRefund(world, refund)
    },
  ),
} satisfies Requests
