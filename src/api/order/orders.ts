import { requestPost, type RequestOptions } from '@/utils/request'
import type { PaymentOrder, RefundOrder } from '../finance/payments'

/** What every order says of the people and stores concerned; fields without a value are left out. */
interface OrderParties {
  userId: number | string
  userName: string
  phone?: string
  storeId?: number | string
  storeName?: string
  /** The member's followers. */
  staffId?: number | string
  staffName?: string
  coachId?: number | string
  coachName?: string
}

interface OrderProduct {
  spuId: number | string
  spuName: string
  skuId: number | string
  skuName: string
}

/** The store and the staff member who are credited; "": none. */
interface OrderPerformance {
  performanceStoreId?: number | string
  performanceStoreName?: string
  performanceOwnerId?: number | string
  performanceOwnerName?: string
}

/** What is left of the holding that an order begins from; value in fen. */
interface OrderRemainder {
  availableCount?: number
  availableValue?: number
}

/** Buys, renews or upgrades; money in fen, days as "YYYY-MM-DD". */
export interface SaleOrder extends OrderParties, OrderProduct, OrderPerformance, OrderRemainder {
  orderType: string
  /** Renewed holding. */
  cardId?: number | string
  /** Holding that an upgrade gives up, and its product. */
  originCardId?: number | string
  originSpuId?: number | string
  originSpuName?: string
  originSkuId?: number | string
  originSkuName?: string
  buyCount: number
  donateCount?: number
  /** 0: no limit. */
  validDays?: number | null
  activeType?: number
  validStartTime?: string
  validEndTime?: string
  manualAmount?: number
  /** NoYes. */
  isUseCoupon?: number
  couponAmount?: number
  userCouponId?: number | string
  userCouponName?: string
  /** Deal price. */
  orderAmount: number
  /** NoYes; never together with a coupon. */
  isUseDeposit?: number
  depositAmount?: number
  payAmount: number
  /** SKUs of the trial courses given with a card. */
  donateTrailSkuId?: (number | string)[]
  remark?: string
}

export interface TransferOrder extends OrderParties, OrderProduct, OrderPerformance, OrderRemainder {
  orderType: string
  cardId: number | string
  newUserId: number | string
  newUserName: string
  newUserPhone?: string
  newStaffId?: number | string
  newStaffName?: string
  newCoachId?: number | string
  newCoachName?: string
  activeType?: number
  /** Whether for a fee, as YesNo; the fee stands in the three amounts. */
  haveTransferAmount: number
  transferAmount: number
  orderAmount: number
  payAmount: number
  receiverStoreId?: number | string
  receiverStoreName?: string
  remark?: string
}

export interface CancelOrder extends OrderParties, OrderProduct, OrderRemainder {
  orderType: string
  cardId: number | string
  refundReason: string
  refundAmount: number
  /** Cards: what was typed, and the penalty taken off it. */
  inputRefundAmount?: number
  deditAmount?: number
  /** Courses. */
  serviceFee?: number
}

export interface DepositOrder {
  orderType: string
  userId: number | string
  userName: string
  phone?: string
  /** Fen. */
  orderAmount: number
  receiverStoreId?: number | string
  receiverStoreName?: string
  remark?: string
}

/** The whole balance goes back, what orders hold of it too. */
export interface DepositRefund {
  userId: number | string
  userName: string
  phone?: string
  /** Home store. */
  storeId?: number | string
  storeName?: string
  storeSubjectName?: string
  accountBalance: number
  refundAmount: number
  refundReason?: string
}

export type OrderRequest<Order> = Omit<RequestOptions, 'url' | 'data'> & { data: Order }

const pay =
  <Order extends object>(url: string) =>
    (options: OrderRequest<Order>) =>
      requestPost<PaymentOrder>({ url, ...options })

const refund =
  <Order extends object>(url: string) =>
    (options: OrderRequest<Order>) =>
      requestPost<RefundOrder>({ url, ...options })

export const orderRequests = {
  buyCard: pay<SaleOrder>('/order/buy/card'),
  renewCard: pay<SaleOrder>('/order/renew/card'),
  upgradeCard: pay<SaleOrder>('/order/upgrade/card'),
  transferCard: pay<TransferOrder>('/order/transfer/card'),
  cancelCard: refund<CancelOrder>('/order/cancel/card'),
  buyCourse: pay<SaleOrder>('/order/buy/course'),
  renewCourse: pay<SaleOrder>('/order/renew/course'),
  upgradeCourse: pay<SaleOrder>('/order/upgrade/course'),
  transferCourse: pay<TransferOrder>('/order/transfer/course'),
  cancelCourse: refund<CancelOrder>('/order/cancel/course'),
  buyDeposit: pay<DepositOrder>('/order/deposit/sign'),
  depositRefund: refund<DepositRefund>('/order/deposit/refund'),
}
