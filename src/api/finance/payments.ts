import { requestGet, requestPost, type PageQuery, type PageResult } from '@/utils/request'
import type { FileAttachment } from '../announcement'

/** A code that may come as text: `Number` makes it comparable. */
type CodeOrText = number | string

interface Payer {
  userId: number
  name: string
  phone: string
  gender?: number
  /** In lists avatar, in details photo. */
  avatar?: string
  photo?: string
}

/** An order for a card, a course, a deposit or a value-added service; money in fen. */
export interface PaymentOrder extends Payer {
  id: number
  orderNo: string
  /** PaymentOrderType. */
  orderType: number
  /** 3: a redeemed voucher. */
  sourceType?: number
  /** OrderBizType; deposits have none in lists. */
  bizType?: number
  /** OrderStatus. */
  status: number
  /** 2: paid. */
  isSuccessPay: number
  spuName: string
  /** ProductCategory. */
  cardCategory?: '0101' | '0102'
  /** PayChannel. */
  channel: CodeOrText
  /** Transaction number of the payment; cash has none. */
  paymentNo?: string
  paymentTypeDesc: string[]
  originPrice: number
  salePrice: number
  /** Deal price; what coupon, deposit and money paid of it follows. */
  orderAmount: number
  couponAmount: number
  depositAmount: number
  payAmount: number
  /** Fee of the payment, and what is left after it. */
  serviceAmount: number
  actualReceiveAmount: number
  /** Payee. */
  paymentName?: string
  /** Store whose e-signature account is asked; in replies to a new order. */
  storeId?: number
  receiverStoreId?: number
  receiverStoreName?: string
  performanceStoreId?: number
  createTime: string
  payTime?: string
  completeTime?: string
  contractNo?: string
  remark?: string
}

/** Money paid back to a member; in fen. */
export interface RefundOrder extends Payer {
  refundNo: string
  orderNo?: string
  /** RefundStatus; a deposit refund without an approval flow is answered with the text. */
  status: CodeOrText
  /** ApproveStatus; approved where nobody has to. */
  approveStatus: number
  refundEvent: CodeOrText
  refundWay?: CodeOrText
  refundChannel?: CodeOrText
  /** Transaction number of the refunded payment. */
  paymentNo?: string
  paymentName?: string
  spuName: string
  refundAmount: number
  storeId?: number
  storeName?: string
  createTime: string
  completeTime?: string
  /** Evidence of an offline refund. */
  files: FileAttachment[]
  remark?: string
}

/** A redeemed group-buy voucher, seen as an order. */
export interface WriteOffOrder extends Payer {
  orderNo: string
  receiptCode: string
  channelProductName: string
  spuName: string
  verifyTime: string
  storeName: string
  verifyStatus: number
  /** OrderChannel. */
  channel: CodeOrText
  verifyAmount: number
  /** Expected income, less the platform's fee. */
  verifyRevenue: number
  remark?: string
}

/** Income that was entered by hand. */
export interface OfflineReceipt {
  orderNo: string
  name: string
  orderAmount: number
  operateTime: string
  storeName: string
  operatorName: string
  createTime: string
  files: FileAttachment[]
  remark?: string
}

export interface PaymentOrderQuery extends PageQuery {
  orderType?: number
  /** 1: without vouchers. */
  filterOrder?: 1
  performanceStoreId?: number | string
  receiverStoreId?: number | string
  userId?: number | string
  bizType?: number
  cardCategory?: string
  channel?: number
  status?: number
  orderNo?: string
  spuName?: string
  payTimeStartTime?: string
  payTimeEndTime?: string
}

export interface WriteOffOrderQuery extends PageQuery {
  performanceStoreId?: number | string
  storeIds?: (number | string)[]
  userId?: number | string
  orderNo?: string
  receiptCode?: string
  channelProductName?: string
  spuName?: string
  channel?: number
  verifyTimeStartTime?: string
  verifyTimeEndTime?: string
}

export interface RefundOrderQuery extends PageQuery {
  storeIds?: (number | string)[] | number | string
  userId?: number | string
  refundNo?: string
  spuName?: string
  refundChannel?: number
  refundEvent?: number
  refundWay?: number
  status?: number
  createTimeStartTime?: string
  createTimeEndTime?: string
  completeTimeStartTime?: string
  completeTimeEndTime?: string
}

export interface OfflineReceiptQuery extends PageQuery {
  storeIds?: (number | string)[] | number | string
  name?: string
  orderNo?: string
  operateTimeStartTime?: string
  operateTimeEndTime?: string
}

export interface OfflineReceiptForm {
  name: string
  orderAmount: number
  /** Milliseconds since 1970. */
  operateTime: number
  storeId: number | string
  files: FileAttachment[]
  remark: string | null
}

export interface OfflineRefundForm {
  refundNo: string
  /** 1 WeChat, 2 Alipay, 3 收钱吧: not the codes of RefundOrder. */
  refundChannel: number
  files: FileAttachment[]
  remark?: string
}

export const paymentRequests = {
  orderPage: (data: PaymentOrderQuery) =>
    requestGet<PageResult<PaymentOrder>>({ url: '/finance/payment/search/page', data }),
  orderDetail: (data: { orderNo: string }) =>
    requestGet<PaymentOrder | null>({ url: '/finance/payment/search/detail', data }),
  verifyPage: (data: WriteOffOrderQuery) =>
    requestGet<PageResult<WriteOffOrder>>({ url: '/finance/payment/search/verify/page', data }),
  refundPage: (data: RefundOrderQuery) =>
    requestGet<PageResult<RefundOrder>>({ url: '/finance/payment/search/refund/page', data }),
  refundDetail: (data: { refundNo: string }) =>
    requestGet<RefundOrder | null>({ url: '/finance/payment/search/detail/refund', data }),
  refundOffline: (data: OfflineRefundForm) =>
    requestPost({ url: '/finance/payment/refundOrder/refundOffline', data }),
  receiptOfflinePage: (data: OfflineReceiptQuery) =>
    requestGet<PageResult<OfflineReceipt>>({ url: '/finance/payment/search/receiptOffline/page', data }),
  receiptOfflineAdd: (data: OfflineReceiptForm) =>
    requestPost({ url: '/finance/payment/edit/receiptOffline/add', data }),
}
