import type { ExpenseFlow, IncomeFlow } from '../../src/api/finance/flow'
import { ExpenseFlowType, IncomeFlowType, PayChannel, RefundEvent, RefundStatus } from '../../src/utils/enumerations/finance'
import { OrderBizType } from '../../src/utils/enumerations/order'
import { endpoint, type Requests } from '../endpoint'
import { id, maybe, paging, text, whole } from '../fields'
import { holdsText, isWithin, matches, showPage } from '../lists'
import { tagsOf } from '../member/rows'
import { personOf, storeName } from '../names'
import { numberFor, type Order, type Refund } from '../world/order/sales'
import type { World } from '../world/world'
import { paymentTypesOf } from './payment-orders'

/** Money that came in or went out, with the records that it is read from. Amounts in fen. */
interface Flow {
  financeNo: string
  /** IncomeFlowType or ExpenseFlowType. */
  bizType: number
  bizNo: string
  productName: string
  /** The member; none for income entered by hand. */
  userId?: number
  storeId: number
  amount: number
  time: string
  paymentNo?: string
  paymentTypes: number[]
  remark?: string
}

const { BUY, RENEW, UPGRADE, TRANSFER } = OrderBizType
const plainBizTypes = [BUY, RENEW, UPGRADE, TRANSFER]

function incomeTypeOf({ voucher, channel, bizType }: Order) {
  if (voucher) return channel === PayChannel.MEITUAN ? IncomeFlowType.MEITUAN : IncomeFlowType.DOUYIN
  if (bizType === OrderBizType.MONTHLY) return IncomeFlowType.MONTHLY
  return plainBizTypes.includes(bizType) ? bizType : IncomeFlowType.BUY
}

/** Each payment, and each receipt entered by hand. */
export const incomesOf = ({ orders, receipts }: World): Flow[] => [
  ...orders
    .filter(({ payTime, payAmount }) => payTime && payAmount)
    .map((order) => ({
      financeNo: numberFor('SR', order.payTime!, order.id),
      bizType: incomeTypeOf(order),
      bizNo: order.orderNo,
      productName: order.spuName,
      userId: order.userId,
      storeId: order.receiverStoreId,
      amount: order.payAmount,
      time: order.payTime!,
      paymentNo: order.paymentNo,
      paymentTypes: paymentTypesOf(order),
      remark: order.remark,
    })),
  ...receipts.map((receipt) => ({
    financeNo: numberFor('SR', receipt.operateTime, 5000 + receipt.id),
    bizType: IncomeFlowType.RECEIPT,
    bizNo: receipt.orderNo,
    productName: receipt.name,
    storeId: receipt.storeId,
    amount: receipt.orderAmount,
    time: receipt.operateTime,
    paymentTypes: [],
    remark: receipt.remark,
  })),
]

const expenseTypes: Record<number, number> = {
  [RefundEvent.CANCELLED]: ExpenseFlowType.CANCEL,
  [RefundEvent.REJECTED]: ExpenseFlowType.HALFWAY,
  [RefundEvent.DEPOSIT]: ExpenseFlowType.HALFWAY,
  [RefundEvent.MONTHLY]: ExpenseFlowType.MONTHLY,
  [RefundEvent.MALL]: ExpenseFlowType.MALL,
}

const feeTypes: Record<number, number | undefined> = {
  [PayChannel.MEITUAN]: ExpenseFlowType.MEITUAN_FEE,
  [PayChannel.DOUYIN]: ExpenseFlowType.DOUYIN_FEE,
}

/** What the app opens from the flow: the cancellation, the rejected order, or the refund itself. */
const originOf = ({ business, orderNo, refundNo }: Refund) => (business ? String(business.bizId) : (orderNo ?? refundNo))

/** Each refund that went through, and the fees of payments. */
const expensesOf = ({ refunds, orders }: World): Flow[] => [
  ...refunds
    .filter(({ status, refundAmount }) => status === RefundStatus.DONE && refundAmount)
    .map((refund) => ({
      financeNo: numberFor('ZC', refund.completeTime!, refund.id),
      bizType: expenseTypes[refund.refundEvent],
      bizNo: originOf(refund),
      productName: refund.spuName,
      userId: refund.userId,
      storeId: refund.storeId,
      amount: refund.refundAmount,
      time: refund.completeTime!,
      paymentTypes: [],
      remark: refund.reason,
    })),
  ...orders
    .filter(({ serviceAmount }) => serviceAmount)
    .map((order) => ({
      financeNo: numberFor('ZC', order.payTime!, 5000 + order.id),
      bizType: feeTypes[order.channel] ?? ExpenseFlowType.FEE,
      bizNo: order.orderNo,
      productName: order.spuName,
      userId: order.userId,
      storeId: order.receiverStoreId,
      amount: order.serviceAmount,
      time: order.payTime!,
      paymentTypes: [],
    })),
]

function personFields(world: World, userId?: number) {
  const person = personOf(world, userId)
  const memberTypes = person && tagsOf(world, person.typeTagIds).map(({ name }) => ({ name }))
  return { person, avatar: person?.photo, gender: person?.gender, memberTypes }
}

function showIncome(world: World, flow: Flow): IncomeFlow {
  const { person, ...looks } = personFields(world, flow.userId)
  return {
    financeNo: flow.financeNo,
    incomeBizNo: flow.bizNo,
    orderBizType: flow.bizType,
    paymentNo: flow.paymentNo,
    paymentType: flow.paymentTypes,
    productName: flow.productName,
    payerId: flow.userId,
    payerName: person?.name,
    payerPhone: person?.phone,
    ...looks,
    receiverStoreName: storeName(world, flow.storeId),
    amount: flow.amount,
    tradeTime: flow.time,
    remark: flow.remark,
  }
}

function showExpense(world: World, flow: Flow): ExpenseFlow {
  const { person, ...looks } = personFields(world, flow.userId)
  return {
    financeNo: flow.financeNo,
    bizNo: flow.bizNo,
    bizType: flow.bizType,
    productName: flow.productName,
    receiverId: flow.userId,
    receiverName: person?.name,
    receiverPhone: person?.phone,
    ...looks,
    payerStoreName: storeName(world, flow.storeId),
    amount: flow.amount,
    tradeTime: flow.time,
    remark: flow.remark,
  }
}

interface FlowFilters {
  financeNo?: string
  bizNo?: string
  productName?: string
  phone?: string
  tradeTimeStartTime?: string
  tradeTimeEndTime?: string
}

const isWanted = (world: World, flow: Flow, { financeNo, bizNo, productName, phone, ...times }: FlowFilters) =>
  holdsText(flow.financeNo, financeNo) &&
  holdsText(flow.bizNo, bizNo) &&
  holdsText(flow.productName, productName) &&
  (!phone || holdsText(personOf(world, flow.userId)?.phone, phone)) &&
  isWithin(flow.time, times.tradeTimeStartTime, times.tradeTimeEndTime)

const filters = {
  ...paging,
  financeNo: maybe(text),
  productName: maybe(text),
  tradeTimeStartTime: maybe(text),
  tradeTimeEndTime: maybe(text),
}
const tradedAt = ({ time }: Flow) => time

export const flowRequests = {
  'GET /finance/flow/search/tradeIncomePage': endpoint(
    {
      ...filters,
      receiverStoreId: maybe(id),
      incomeBizNo: maybe(text),
      paymentNo: maybe(text),
      orderBizType: maybe(whole),
      payerId: maybe(id),
      payerPhone: maybe(text),
      paymentType: maybe(whole),
    },
    (take, { world }) => {
      const { receiverStoreId: storeId, orderBizType: bizType, payerId: userId, paymentType } = take
      const wanted = { ...take, bizNo: take.incomeBizNo, phone: take.payerPhone }
      const rows = incomesOf(world).filter(
        (flow) =>
          matches(flow, { storeId, bizType, userId }) &&
          (!paymentType || flow.paymentTypes.includes(paymentType)) &&
          holdsText(flow.paymentNo, take.paymentNo) &&
          isWanted(world, flow, wanted),
      )
      return showPage(rows, take, tradedAt, (flow) => showIncome(world, flow))
    },
  ),
  'GET /finance/flow/search/tradeExpendPage': endpoint(
    {
      ...filters,
      payerStoreId: maybe(id),
      bizNo: maybe(text),
      bizType: maybe(whole),
      receiverId: maybe(id),
      receiverPhone: maybe(text),
    },
    (take, { world }) => {
      const { payerStoreId: storeId, bizType, receiverId: userId } = take
      const wanted = { ...take, phone: take.receiverPhone }
      const rows = expensesOf(world).filter(
        (flow) => matches(flow, { storeId, bizType, userId }) && isWanted(world, flow, wanted),
      )
      return showPage(rows, take, tradedAt, (flow) => showExpense(world, flow))
    },
  ),
} satisfies Requests
