import { PaymentType } from '../../src/utils/enumerations/finance'
import { NoYes } from '../../src/utils/enumerations/product'
import { endpoint, type Requests } from '../endpoint'
import { text, whole } from '../fields'
import { isPaid } from '../finance/payment-orders'
import { payOrder } from '../world/order/orders'
import { Refusal } from '../refusal'
import type { World } from '../world/world'
import { refuseIf } from './checks'

function orderOf(world: World, orderNo: string) {
  const order = world.orders.find((entry) => entry.orderNo === orderNo)
  if (!order) throw new Refusal('订单不存在')
  return order
}

export const payByScan = (world: World, orderNo: string) =>
  payOrder(world, orderOf(world, orderNo), { time: world.clock.time(), way: PaymentType.SCAN })

export const payRequests = {
  'POST /pay/bscPay': endpoint({ orderNo: text, dynamicCode: text }, ({ orderNo }, { world }) => payByScan(world, orderNo)),
  'POST /pay/payOffline': endpoint({ orderNo: text }, ({ orderNo }, { world }) =>
    payOrder(world, orderOf(world, orderNo), { time: world.clock.time(), way: PaymentType.CASH }),
  ),
  'POST /pay/payWithNoCash': endpoint({ orderNo: text }, ({ orderNo }, { world }) => {
    const order = orderOf(world, orderNo)
    refuseIf(order.payAmount, '订单还有金额待支付')
    payOrder(world, order, { time: world.clock.time() })
  }),
  'POST /pay/updateStatus': endpoint(
    { orderNo: text, payStatus: whole, chargeFee: whole, finishTime: text },
    ({ orderNo, payStatus, chargeFee, finishTime }, { world }) => {
      refuseIf(payStatus !== NoYes.YES, '只能模拟收款成功')
      payOrder(world, orderOf(world, orderNo), { time: finishTime, way: PaymentType.SCAN, fee: chargeFee })
    },
  ),
  'GET /pay/query': endpoint({ orderNo: text }, ({ orderNo }, { world }) => {
    const order = orderOf(world, orderNo)
    return { isSuccessPay: isPaid(order) ? NoYes.YES : NoYes.NO, status: order.status }
  }),
} satisfies Requests
