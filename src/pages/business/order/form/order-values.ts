import { ActivationType, YesNo } from '@/utils/enumerations'
import type { Id } from '@/utils/same-id'

export type Deduction = 'none' | 'coupon' | 'deposit'
type Typed = number | null | undefined

/** What staff fill in; amounts in yuan, as they are typed. */
export interface OrderValues {
  userId: Id
  /** Who gets what is transferred. */
  newUserId: Id
  /** The card or course that the member holds. */
  cardId: Id
  /** The product that is sold. */
  spuId: Id
  /** Times, days or lessons. */
  buyCount: Typed
  donateCount: Typed
  validDays: Typed
  /** ActivationType. */
  activeType: number
  manualAmount: Typed
  deduction: Deduction
  /** SKUs of the trial courses given with a card. */
  donateTrailSkuId: string[]
  /** Where and who is credited. */
  performanceStoreId: Id
  performanceStoreName: string
  performanceOwnerId: Id
  performanceOwnerName: string
  /** Whether a transfer costs a fee: YesNo. */
  haveTransferAmount: number
  transferAmount: Typed
  /** What is given back for a card, and what the club keeps of it. */
  inputRefundAmount: Typed
  deditAmount: Typed
  /** What the club keeps for a course. */
  serviceFee: Typed
  refundReason: string
  /** A deposit, and the store that takes it. */
  orderAmount: Typed
  receiverStoreId: Id
  remark: string
}

export const startValues = (isCourse: boolean): OrderValues => ({
  userId: '',
  newUserId: '',
  cardId: '',
  spuId: '',
  buyCount: null,
  donateCount: null,
  validDays: null,
  activeType: ActivationType.AT_ONCE,
  manualAmount: null,
  deduction: 'none',
  donateTrailSkuId: [],
  performanceStoreId: '',
  performanceStoreName: '',
  performanceOwnerId: '',
  performanceOwnerName: '',
  haveTransferAmount: isCourse ? YesNo.YES : YesNo.NO,
  transferAmount: 0,
  inputRefundAmount: 0,
  deditAmount: 0,
  serviceFee: 0,
  refundReason: '',
  orderAmount: null,
  receiverStoreId: '',
  remark: '',
})
