import type { FileAttachment } from '../../src/api/announcement'
import type { OfflineReceipt, PaymentOrder, WriteOffOrder } from '../../src/api/finance/approval'
import { RefundStatus } from '../../src/utils/enumerations/finance'
import { OrderBizType, PaymentOrderType } from '../../src/utils/enumerations/order'
import { endpoint, type Requests } from '../endpoint'
import { id, ids, list, maybe, paging, record, text, whole } from '../fields'
import { holdsText, isOneOf, isWithin, matches, showPage } from '../lists'
import { staffName, storeName } from '../names'
import { Refusal } from '../refusal'
import { clubTime } from '../world/clock'
import { addReceipt, type Receipt } from '../world/finance/receipts'
import { refundByHand } from '../world/order/refunds'
import type { Order } from '../world/order/sales'
import type { World } from '../world/world'
import { showPaymentOrder } from './payment-orders'
import { showRefund } from './refund-orders'

const card = '0101'
const mostFiles = 3

const placedAt = ({ createTime }: { createTime: string }) => createTime

const attachments = list(record({ fileName: text, fileUrl: text }))
const store = (world: World, files: FileAttachment[]) =>
  files.map(({ fileName, fileUrl }) => ({ fileName, fileUrl: world.files.urlOf(fileUrl) }))

function showWriteOffOrder(world: World, order: Order): WriteOffOrder {
  const { name, phone, gender, avatar, photo, userId } = showPaymentOrder(world, order)
  return {
    userId,
    name,
    phone,
    gender,
    avatar,
    photo,
    orderNo: order.orderNo,
    receiptCode: order.voucher!.code,
    channelProductName: order.voucher!.productName,
    spuName: order.spuName,
    verifyTime: order.createTime,
    storeName: storeName(world, order.receiverStoreId) ?? '',
    verifyStatus: 1,
    channel: order.channel,
    verifyAmount: order.payAmount,
    verifyRevenue: order.payAmount - order.serviceAmount,
    remark: order.remark,
  }
}

const showReceipt = (world: World, { id: _id, storeId, staffId, ...receipt }: Receipt): OfflineReceipt => ({
  ...receipt,
  storeName: storeName(world, storeId) ?? '',
  operatorName: staffName(world, staffId) ?? '',
})

export const paymentRequests = {
  'GET /finance/payment/search/page': endpoint(
    {
      ...paging,
      orderType: maybe(whole),
      filterOrder: maybe(whole),
      performanceStoreId: maybe(id),
      receiverStoreId: maybe(id),
      userId: maybe(id),
      bizType: maybe(whole),
      cardCategory: maybe(text),
      channel: maybe(whole),
      status: maybe(whole),
      orderNo: maybe(text),
      spuName: maybe(text),
      payTimeStartTime: maybe(text),
      payTimeEndTime: maybe(text),
    },
    ({ orderType, performanceStoreId, receiverStoreId, userId, bizType, channel, status, ...take }, { world }) => {
      const rows = world.orders.filter(
        (order) =>
          matches(order, { orderType, performanceStoreId, receiverStoreId, userId, bizType, channel, status }) &&
          !(take.filterOrder && order.voucher) &&
          (!take.cardCategory || order.cardCategory === take.cardCategory) &&
          holdsText(order.orderNo, take.orderNo) &&
          holdsText(order.spuName, take.spuName) &&
          isWithin(order.payTime, take.payTimeStartTime, take.payTimeEndTime),
      )
      return showPage(rows, take, placedAt, (order) => showPaymentOrder(world, order))
    },
  ),
  'GET /finance/payment/search/detail': endpoint({ orderNo: text }, ({ orderNo }, { world }) => {
    const order = world.orders.find((entry) => entry.orderNo === orderNo)
    return order && showPaymentOrder(world, order)
  }),
  'GET /finance/payment/common/page': endpoint(
    {
      ...paging,
      userId: id,
      status: maybe(ids),
      cardType: maybe(whole),
      filterDonate: maybe(whole),
      performanceStoreId: maybe(id),
    },
    ({ userId, status, cardType, filterDonate, performanceStoreId, ...take }, { world }) => {
      const rows = world.orders.filter(
        (order) =>
          matches(order, { userId, performanceStoreId }) &&
          isOneOf(order.status, status) &&
          (!cardType || order.cardCategory === card || order.orderType === PaymentOrderType.DEPOSIT) &&
          !(filterDonate && order.bizType === OrderBizType.GIFT),
      )
      // With 5 the app would open a deposit as a refund.
      return showPage(rows, take, placedAt, (order): PaymentOrder => {
        const shown = showPaymentOrder(world, order)
        return order.orderType === PaymentOrderType.DEPOSIT ? { ...shown, bizType: undefined } : shown
      })
    },
  ),

  'GET /finance/payment/search/refund/page': endpoint(
    {
      ...paging,
      storeIds: maybe(ids),
      userId: maybe(id),
      refundNo: maybe(text),
      spuName: maybe(text),
      refundChannel: maybe(whole),
      refundEvent: maybe(whole),
      refundWay: maybe(whole),
      status: maybe(whole),
      createTimeStartTime: maybe(text),
      createTimeEndTime: maybe(text),
      completeTimeStartTime: maybe(text),
      completeTimeEndTime: maybe(text),
    },
    ({ storeIds, userId, refundChannel, refundEvent, refundWay, status, ...take }, { world }) => {
      const rows = world.refunds.filter(
        (refund) =>
          matches(refund, { userId, refundChannel, refundEvent, refundWay, status }) &&
          isOneOf(refund.storeId, storeIds) &&
          holdsText(refund.refundNo, take.refundNo) &&
          holdsText(refund.spuName, take.spuName) &&
          isWithin(refund.createTime, take.createTimeStartTime, take.createTimeEndTime) &&
          isWithin(refund.completeTime, take.completeTimeStartTime, take.completeTimeEndTime),
      )
      // Those that still wait stand first, refused ones by the day of the decision.
      return showPage(
        rows,
        take,
        ({ status, completeTime, approval }) => completeTime ?? (status === RefundStatus.FAILED ? approval?.finishTime : '9'),
        (refund) => showRefund(world, refund),
      )
    },
  ),
  'GET /finance/payment/search/detail/refund': endpoint({ refundNo: text }, ({ refundNo }, { world }) => {
    const refund = world.refunds.find((entry) => entry.refundNo === refundNo)
    return refund && showRefund(world, refund)
  }),
  'POST /finance/payment/refundOrder/refundOffline': endpoint(
    { refundNo: text, refundChannel: whole, files: attachments, remark: maybe(text) },
    ({ refundNo, refundChannel, files, remark }, { world }) => {
      const refund = world.refunds.find((entry) => entry.refundNo === refundNo)
      if (!files.length || files.length > mostFiles) throw new Refusal(`请上传1至${mostFiles}个退款凭证`)
      refundByHand(world, refund, { refundChannel, files: store(world, files), remark, time: world.clock.time() })
    },
  ),

  'GET /finance/payment/search/verify/page': endpoint(
    {
      ...paging,
      page: maybe(whole),
      performanceStoreId: maybe(id),
      storeIds: maybe(ids),
      userId: maybe(id),
      orderNo: maybe(text),
      receiptCode: maybe(text),
      channelProductName: maybe(text),
      spuName: maybe(text),
      channel: maybe(whole),
      verifyTimeStartTime: maybe(text),
      verifyTimeEndTime: maybe(text),
    },
    ({ performanceStoreId, storeIds, userId, channel, ...take }, { world }) => {
      const rows = world.orders.filter(
        (order) =>
          order.voucher &&
          matches(order, { performanceStoreId, userId, channel }) &&
          isOneOf(order.receiverStoreId, storeIds) &&
          holdsText(order.orderNo, take.orderNo) &&
          holdsText(order.voucher.code, take.receiptCode) &&
          holdsText(order.voucher.productName, take.channelProductName) &&
          holdsText(order.spuName, take.spuName) &&
          isWithin(order.createTime, take.verifyTimeStartTime, take.verifyTimeEndTime),
      )
      return showPage(rows, take, placedAt, (order) => showWriteOffOrder(world, order))
    },
  ),

  'GET /finance/payment/search/receiptOffline/page': endpoint(
    {
      ...paging,
      page: maybe(whole),
      storeIds: maybe(ids),
      name: maybe(text),
      orderNo: maybe(text),
      operateTimeStartTime: maybe(text),
      operateTimeEndTime: maybe(text),
    },
    ({ storeIds, name, orderNo, ...take }, { world }) => {
      const rows = world.receipts.filter(
        (receipt) =>
          isOneOf(receipt.storeId, storeIds) &&
          holdsText(receipt.name, name) &&
          holdsText(receipt.orderNo, orderNo) &&
          isWithin(receipt.operateTime, take.operateTimeStartTime, take.operateTimeEndTime),
      )
      return showPage(rows, take, placedAt, (receipt) => showReceipt(world, receipt))
    },
  ),
  'POST /finance/payment/edit/receiptOffline/add': endpoint(
    { name: text, orderAmount: whole, operateTime: whole, storeId: id, files: attachments, remark: maybe(text) },
    ({ name, orderAmount, operateTime, storeId, files, remark }, { world, staff }) => {
      if (orderAmount < 0) throw new Refusal('收入金额不正确')
      if (!world.stores.some((entry) => entry.id === storeId)) throw new Refusal('门店不存在')
      addReceipt(world.receipts, {
        name,
        orderAmount,
        operateTime: clubTime(operateTime),
        storeId,
        staffId: staff.id,
        createTime: world.clock.time(),
        files: store(world, files),
        remark,
      })
    },
  ),
} satisfies Requests
