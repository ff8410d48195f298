import { businessApi } from '@/api/business'
import type { PaymentOrder, RefundOrder } from '@/api/finance/payments'
import { OrderType } from '@/utils/enumerations'
import type { ApiResponse } from '@/utils/request'

export type OrderAction = 'buy' | 'renew' | 'upgrade' | 'transfer' | 'cancel' | 'deposit'

export interface OrderFormKind {
  orderType: OrderType
  action: OrderAction
  /** A personal-training course; otherwise a membership card. */
  isCourse: boolean
  send: (request: { data: never }) => Promise<ApiResponse<PaymentOrder | RefundOrder>>
}

type Row = [orderType: OrderType, action: OrderAction, isCourse: boolean, send: OrderFormKind['send']]

const rows: Row[] = [
  [OrderType.BUY_CARD, 'buy', false, businessApi.buyCard],
  [OrderType.RENEW_CARD, 'renew', false, businessApi.renewCard],
  [OrderType.UPGRADE_CARD, 'upgrade', false, businessApi.upgradeCard],
  [OrderType.TRANSFER_CARD, 'transfer', false, businessApi.transferCard],
  [OrderType.CANCEL_CARD, 'cancel', false, businessApi.cancelCard],
  [OrderType.BUY_PT_COURSE, 'buy', true, businessApi.buyCourse],
  [OrderType.RENEW_PT_COURSE, 'renew', true, businessApi.renewCourse],
  [OrderType.UPGRADE_PT_COURSE, 'upgrade', true, businessApi.upgradeCourse],
  [OrderType.TRANSFER_PT_COURSE, 'transfer', true, businessApi.transferCourse],
  [OrderType.CANCEL_PT_COURSE, 'cancel', true, businessApi.cancelCourse],
  [OrderType.BUY_DEPOSIT, 'deposit', false, businessApi.buyDeposit],
]

/** What the form of each kind does; what it shows stands in order-lines. */
export const orderFormKinds: OrderFormKind[] = rows.map(([orderType, action, isCourse, send]) => ({
  orderType,
  action,
  isCourse,
  send,
}))
