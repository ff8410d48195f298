import {
  approvalApi,
  type OfflineReceipt,
  type OfflineReceiptQuery,
  type PaymentOrder,
  type PaymentOrderQuery,
  type RefundOrder,
  type RefundOrderQuery,
  type WriteOffOrder,
  type WriteOffOrderQuery,
} from '@/api/finance/approval'
import { one, type ListDescription, type ListScope } from '@/components/business/use-record-list'
import { toOptions, type FilterColumn } from '@/components/common/filter-drawer/filter-column'
import { formatDateTime } from '@/utils/date'
import {
  anyMember,
  OrderBizType,
  OrderChannel,
  PayChannel,
  PaymentOrderType,
  ProductCategory,
  RefundChannel,
  RefundEvent,
  RefundStatus,
  RefundWay,
} from '@/utils/enumerations'
import type { Fact } from '@/utils/grid'
import { dayRange } from '@/utils/list-query'
import { formatFenOrDash } from '@/utils/money'
import { OrderDetailTab } from '@/utils/record-navigation'
import type { StatusLook } from '@/utils/tones'
import { orderStatus, refundStatus, writeOffStatus } from './order-status'

/** One order, refund or receipt in its list. */
export interface OrderRow {
  /** The order's number, or the refund's. */
  key: string
  /** Whom it is about; income entered by hand has nobody. */
  person?: { userId: number; name: string; phone: string; gender?: number; avatar?: string }
  title?: string
  status?: StatusLook
  facts: Fact[]
  remark?: string
  /** The bank refused to pay back: a store does it by hand. */
  canRefundOffline?: boolean
}

export type OrderList<Item, Query> = ListDescription<Item, Query, OrderRow>

/** Head office looks into one store; a store sees its own. */
const storeColumns = ({ isBrandSystem }: ListScope, key: string, title: string, attrs?: FilterColumn['attrs']): FilterColumn[] =>
  isBrandSystem ? [{ key, title, type: 'selector-store', attrs }] : []

const orderNumber: FilterColumn = { key: 'orderNo', title: '订单号', type: 'input' }
const bizType: FilterColumn = { key: 'bizType', title: '业务类型', type: 'radio', options: OrderBizType.options }
const productName: FilterColumn = { key: 'spuName', title: '商品名称', type: 'input' }
const productChoice = (tabValues: number[]): FilterColumn => ({
  ...productName,
  type: 'selector-product',
  attrs: { tabValues, valueKey: 'spuName', ...one },
})

const paymentOrders = (
  fixed: Pick<PaymentOrderQuery, 'orderType' | 'filterOrder'>,
  product: FilterColumn[] = [orderNumber, productName],
): OrderList<PaymentOrder, PaymentOrderQuery> => ({
  searchFor: anyMember,
  searchKeys: ['userId'],
  filterColumns: (scope) => [
    bizType,
    ...product,
    ...storeColumns(scope, 'receiverStoreId', '收款门店', one),
    { key: 'payTime', title: '支付时间', type: 'daterange' },
  ],
  request: approvalApi.orderPage,
  toQuery({ payTime, ...filter }, { storeId: performanceStoreId }) {
    const [payTimeStartTime, payTimeEndTime] = dayRange(payTime)
    return { ...filter, ...fixed, payTimeStartTime, payTimeEndTime, performanceStoreId, sort: 'o.create_time,desc' }
  },
  toRow: (order) => ({
    key: order.orderNo,
    person: order,
    status: orderStatus(order),
    facts: [
      { label: '产品名称', value: order.spuName, class: 'wide' },
      { label: '支付渠道', value: PayChannel.get(Number(order.channel)) ?? '' },
      { label: '业务类型', value: OrderBizType.get(order.bizType) ?? '' },
      { label: '成交价(¥)', value: formatFenOrDash(order.orderAmount) },
      { label: '付款金额(¥)', value: formatFenOrDash(order.payAmount), class: 'sum' },
      { label: '付款时间', value: formatDateTime(order.payTime), class: 'wide' },
      { label: '收款门店', value: order.receiverStoreName ?? '', class: 'wide' },
    ],
    remark: order.remark,
  }),
  emptyText: '没有符合条件的订单',
})

const { CARD, COURSE } = ProductCategory
const cardCategory: FilterColumn = {
  key: 'cardCategory',
  title: '卡类型',
  type: 'radio',
  options: toOptions([
    { id: CARD, name: '会员卡' },
    { id: COURSE, name: '私教课' },
  ]),
}

const writeOffOrders: OrderList<WriteOffOrder, WriteOffOrderQuery> = {
  searchFor: anyMember,
  searchKeys: ['userId'],
  filterColumns: (scope) => [
    ...storeColumns(scope, 'storeIds', '门店编号'),
    { key: 'receiptCode', title: '核销码', type: 'input' },
    { key: 'channelProductName', title: '核销商品名称', type: 'input' },
    { key: 'channel', title: '渠道', type: 'radio', options: OrderChannel.options },
    orderNumber,
    productChoice([0]),
    { key: 'verifyTime', title: '核销时间', type: 'daterange' },
  ],
  defaultFilter: () => ({ storeIds: [] }),
  request: approvalApi.verifyPage,
  toQuery({ verifyTime, ...filter }, { storeId: performanceStoreId }) {
    const [verifyTimeStartTime, verifyTimeEndTime] = dayRange(verifyTime)
    return { ...filter, verifyTimeStartTime, verifyTimeEndTime, performanceStoreId, sort: 'ovr.verify_time,desc' }
  },
  toRow: (order) => ({
    key: order.orderNo,
    person: order,
    status: writeOffStatus(order),
    facts: [
      { label: '核销码', value: order.receiptCode, class: 'wide' },
      { label: '团购商品', value: order.channelProductName, class: 'wide' },
      { label: '商品售价', value: formatFenOrDash(order.verifyAmount), class: 'sum' },
      { label: '核销时间', value: formatDateTime(order.verifyTime), class: 'wide' },
      { label: '核销门店', value: order.storeName, class: 'wide' },
      { label: '预估核销收入', value: formatFenOrDash(order.verifyRevenue) },
    ],
    remark: order.remark,
  }),
  emptyText: '没有符合条件的核销订单',
}

const refundOrders: OrderList<RefundOrder, RefundOrderQuery> = {
  searchFor: anyMember,
  searchKeys: ['userId'],
  filterColumns: (scope) => [
    ...storeColumns(scope, 'storeIds', '退款门店'),
    { key: 'refundNo', title: '订单编号', type: 'input' },
    productName,
    { key: 'refundChannel', title: '支付渠道', type: 'radio', options: RefundChannel.options },
    { key: 'refundEvent', title: '业务类型', type: 'radio', options: RefundEvent.options },
    { key: 'refundWay', title: '退款方式', type: 'radio', options: RefundWay.options },
    { key: 'status', title: '订单状态', type: 'radio', options: RefundStatus.options },
    { key: 'createTime', title: '申请时间', type: 'daterange' },
    { key: 'completeTime', title: '完成时间', type: 'daterange' },
  ],
  defaultFilter: () => ({ storeIds: [] }),
  request: approvalApi.refundPage,
  toQuery({ createTime, completeTime, ...filter }, { storeIds = filter.storeIds }) {
    const [createTimeStartTime, createTimeEndTime] = dayRange(createTime)
    const [completeTimeStartTime, completeTimeEndTime] = dayRange(completeTime)
    const times = { createTimeStartTime, createTimeEndTime, completeTimeStartTime, completeTimeEndTime }
    return { ...filter, ...times, storeIds, sort: 'complete_time,desc' }
  },
  toRow: (refund, { isBrandSystem }) => ({
    key: refund.refundNo,
    person: refund,
    status: refundStatus(refund),
    facts: [
      { label: '退款方式', value: RefundWay.get(Number(refund.refundWay)) ?? '' },
      { label: '业务类型', value: RefundEvent.get(Number(refund.refundEvent)) ?? '' },
      { label: '产品名称', value: refund.spuName, class: 'wide' },
      { label: '实退金额(¥)', value: formatFenOrDash(refund.refundAmount), class: 'sum' },
      { label: '退款门店', value: refund.storeName ?? '', class: 'wide' },
      { label: '退款时间', value: formatDateTime(refund.completeTime), class: 'wide' },
    ],
    remark: refund.remark,
    canRefundOffline:
      !isBrandSystem && Number(refund.status) === RefundStatus.FAILED_ONLINE && Number(refund.refundEvent) !== RefundEvent.CANCELLED,
  }),
  emptyText: '没有符合条件的退款',
}

const receipts: OrderList<OfflineReceipt, OfflineReceiptQuery> = {
  filterColumns: (scope) => [
    { key: 'orderNo', title: '收入单号', type: 'input' },
    ...storeColumns(scope, 'storeIds', '关联门店'),
    { key: 'operateTime', title: '收入时间', type: 'daterange' },
  ],
  defaultFilter: () => ({ storeIds: [] }),
  searchPlaceholder: '请输入收入名称',
  request: approvalApi.receiptOfflinePage,
  toQuery({ operateTime, keyword: name, ...filter }, { storeIds = filter.storeIds }) {
    const [operateTimeStartTime, operateTimeEndTime] = dayRange(operateTime)
    return { ...filter, name, operateTimeStartTime, operateTimeEndTime, storeIds, sort: 'create_time,desc' }
  },
  toRow: (receipt) => ({
    key: receipt.orderNo,
    title: receipt.name,
    facts: [
      { label: '实收金额(¥)', value: formatFenOrDash(receipt.orderAmount), class: 'sum' },
      { label: '关联门店', value: receipt.storeName, class: 'wide' },
      { label: '发生时间', value: formatDateTime(receipt.operateTime), class: 'wide' },
      { label: '添加人', value: receipt.operatorName },
      { label: '添加时间', value: formatDateTime(receipt.createTime), class: 'wide' },
    ],
    remark: receipt.remark,
  }),
  emptyText: '暂无收入补录',
}

/** The six kinds of orders, by their tabs. */
export const orderTabs = [
  {
    key: OrderDetailTab.ORDER,
    name: '卡课订单',
    list: paymentOrders({ orderType: PaymentOrderType.CARD_OR_COURSE, filterOrder: 1 }, [cardCategory, orderNumber, productChoice([0, 2])]),
  },
  { key: OrderDetailTab.WRITE_OFF, name: '核销订单', list: writeOffOrders },
  { key: OrderDetailTab.REFUND, name: '退款订单', list: refundOrders },
  { key: OrderDetailTab.INCOME, name: '收入补录', list: receipts },
  { key: OrderDetailTab.DEPOSIT, name: '定金订单', list: paymentOrders({ orderType: PaymentOrderType.DEPOSIT }) },
  { key: OrderDetailTab.SERVICE, name: '增值服务订单', list: paymentOrders({ orderType: PaymentOrderType.SERVICE }) },
] as const
