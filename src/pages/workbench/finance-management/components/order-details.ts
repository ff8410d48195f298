import type { FileAttachment } from '@/api/announcement'
import {
  approvalApi,
  type OfflineReceipt,
  type PaymentOrder,
  type RefundOrder,
  type WriteOffOrder,
} from '@/api/finance/approval'
import type { DetailFact } from '@/components/common/fact-cards'
import { textOrDash } from '@/utils/display-text'
import { OrderBizType, OrderChannel, PayChannel, RefundChannel, RefundEvent, RefundWay } from '@/utils/enumerations'
import { formatFenOrDash } from '@/utils/money'
import { contractOpener, OrderDetailTab } from '@/utils/record-navigation'
import { firstOf } from '@/utils/records-of'
import type { ApiResponse } from '@/utils/request'
import { orderStatus, refundStatus, writeOffStatus } from './order-status'

interface Person {
  userId?: number
  name?: string
  phone?: string
  photo?: string
  gender?: number
}

/** Evidence, where there is any. */
const picturesOf = (files: FileAttachment[]) => (Array.isArray(files) ? files.flatMap(({ fileUrl }) => fileUrl || []) : [])

/** An order of one kind on its page. */
export interface OrderDetail {
  /** Whom it is about; income entered by hand has nobody. */
  person?: Person
  facts: DetailFact[]
}

interface OrderKind<Item> {
  title: string
  request: (id: string, storeId?: number | string) => Promise<ApiResponse<Item | null>>
  show: (item: Item) => OrderDetail
}

const orderKind = <Item>({ title, request, show }: OrderKind<Item>) => ({
  title,
  async load(id: string, storeId?: number | string) {
    const { data, ...reply } = await request(id, storeId)
    return { ...reply, data: data ? show(data) : null }
  },
})

const paymentOrder = (title: string) => orderKind<PaymentOrder>({
  title,
  request: (orderNo) => approvalApi.orderDetail({ orderNo }),
  show: (order) => ({
    person: order,
    facts: [
      { label: '订单编号', value: order.orderNo },
      { label: '支付交易号', value: textOrDash(order.paymentNo) },
      { label: '支付渠道', value: PayChannel.get(Number(order.channel)) },
      { label: '业务类型', value: OrderBizType.get(order.bizType) },
      { label: '产品名称', value: order.spuName },
      { label: '付款人', value: order.name },
      { label: '付款方式', value: order.paymentTypeDesc?.join('、') },
      { label: '订单原价(￥)', value: formatFenOrDash(order.originPrice) },
      { label: '订单售价(￥)', value: formatFenOrDash(order.salePrice) },
      { label: '订单成交价(￥)', value: formatFenOrDash(order.orderAmount) },
      { label: '定金抵扣金额(￥)', value: formatFenOrDash(order.depositAmount) },
      { label: '代金券抵扣金额(￥)', value: formatFenOrDash(order.couponAmount) },
      { label: '实际付款金额(￥)', value: formatFenOrDash(order.payAmount), isTotal: true },
      { label: '收款人', value: order.paymentName },
      { label: '收款门店', value: order.receiverStoreName },
      { label: '支付手续费金额(￥)', value: formatFenOrDash(order.serviceAmount) },
      { label: '实际收款金额(￥)', value: formatFenOrDash(order.actualReceiveAmount) },
      { label: '付款状态', status: orderStatus(order) },
      { label: '付款时间', value: order.payTime },
      { label: '合同编号', value: textOrDash(order.contractNo), open: contractOpener(order) },
      { label: '备注', value: order.remark },
    ],
  }),
})

const writeOff = orderKind<WriteOffOrder>({
  title: '核销订单详情',
  request: (orderNo, performanceStoreId) => firstOf(approvalApi.verifyPage({ orderNo, performanceStoreId })),
  show: (order) => ({
    person: order,
    facts: [
      { label: '订单编号', value: order.orderNo },
      { label: '核销码', value: order.receiptCode },
      { label: '团购渠道', value: OrderChannel.get(Number(order.channel)) },
      { label: '团购商品', value: order.channelProductName },
      { label: '系统商品', value: order.spuName },
      { label: '核销门店', value: order.storeName },
      { label: '商品售价(￥)', value: formatFenOrDash(order.verifyAmount) },
      { label: '预估核销收入(￥)', value: formatFenOrDash(order.verifyRevenue), isTotal: true },
      { label: '核销人', value: order.name },
      { label: '状态', status: writeOffStatus(order) },
      { label: '核销时间', value: order.verifyTime },
      { label: '备注', value: order.remark },
    ],
  }),
})

const refund = orderKind<RefundOrder>({
  title: '退款订单详情',
  request: (refundNo) => approvalApi.refundDetail({ refundNo }),
  show(order) {
    const isOffline = Number(order.refundWay) === RefundWay.OFFLINE
    const way: DetailFact = { label: '退款方式', value: RefundWay.get(Number(order.refundWay)) }
    return {
      person: order,
      facts: [
        { label: '订单编号', value: order.refundNo },
        ...(isOffline ? [] : [{ label: '支付交易号', value: order.paymentNo }]),
        { label: '支付渠道', value: RefundChannel.get(Number(order.refundChannel)) },
        { label: '业务类型', value: RefundEvent.get(Number(order.refundEvent)) },
        { label: '产品名称', value: order.spuName },
        { label: '收款人', value: order.paymentName },
        { label: '联系方式', value: order.phone },
        { label: '实际退款金额(￥)', value: formatFenOrDash(order.refundAmount), isTotal: true },
        { label: '退款人', value: '（缺）' },
        { label: '退款门店', value: order.storeName },
        ...(isOffline ? [way] : []),
        { label: '退款时间', value: order.completeTime },
        { label: '退款状态', status: refundStatus(order) },
        isOffline ? { label: '退款证据', pictures: picturesOf(order.files) } : way,
        { label: '备注', value: order.remark },
      ],
    }
  },
})

const receipt = orderKind<OfflineReceipt>({
  title: '收入补录详情',
  request: (orderNo) => firstOf(approvalApi.receiptOfflinePage({ orderNo })),
  show: (income) => ({
    facts: [
      { label: '订单编号', value: income.orderNo },
      { label: '收入名称', value: income.name },
      { label: '实收金额(￥)', value: formatFenOrDash(income.orderAmount), isTotal: true },
      { label: '发生时间', value: income.operateTime },
      { label: '关联门店', value: income.storeName },
      { label: '添加人', value: income.operatorName },
      { label: '添加时间', value: income.createTime },
      { label: '附件', pictures: picturesOf(income.files) },
      { label: '备注', value: income.remark },
    ],
  }),
})

/** By the tabs of the list. */
export const orderDetails: Record<string, ReturnType<typeof orderKind> | undefined> = {
  [OrderDetailTab.ORDER]: paymentOrder('卡课订单详情'),
  [OrderDetailTab.WRITE_OFF]: writeOff,
  [OrderDetailTab.REFUND]: refund,
  [OrderDetailTab.INCOME]: receipt,
  [OrderDetailTab.DEPOSIT]: paymentOrder('定金订单详情'),
  [OrderDetailTab.SERVICE]: paymentOrder('增值服务订单详情'),
}
