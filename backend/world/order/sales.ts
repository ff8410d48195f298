import type { CardDelayRecord } from '../../../src/api/business'
import type { FileAttachment } from '../../../src/api/announcement'
import type { ApproveResult } from '../../../src/api/finance/approval'
import type { CouponTemplate } from '../../../src/api/marketing/coupon'
import { orderKinds, type OrderType } from '../../../src/utils/enumerations/order'
import { getHoldingStatusCode, statusesByOrder } from '../../../src/utils/holding-status'
import { Refusal } from '../../refusal'
import { isFrozen, type Held, type HoldingRecords, type SaleTerms } from '../business/holdings'
import type { ProductRecords } from '../business/products'
import type { HeldCoupon } from '../marketing/member-coupons'
import type { MemberRecords } from '../member/records'
import type { PeopleRecords } from '../staff/people'

/** What a delay itself says; the rest of its record is the card's. */
export type CardDelay = Pick<
  CardDelayRecord,
  'id' | 'cardId' | 'delayDays' | 'expireTime' | 'delayExpireTime' | 'delayReason' | 'operatorName' | 'createTime'
>

/** A decision that is waited for, or was made. */
export interface Approval {
  taskId: number
  result?: ApproveResult
  comment?: string
  /** Staff id of who decided, and when. */
  assigneeId?: number
  finishTime?: string
}

export interface SignedContract {
  id: number
  contractNo: string
  /** ContractStatus. */
  status: number
  signType: number
  createTime: string
  approval?: Approval
  /** Since when an electronic one lies with the member. */
  sentTime?: string
  signTime?: string
  /** Last day of what was sold. */
  endTime?: string
  /** Signed addresses of the photographed paper. */
  images: string[]
  /** Once the holding was cancelled. */
  cancelTime?: string
  cancelReason?: string
  /** Of the refund that it carries: the newest contract of a cancelled holding. */
  refundNo?: string
}

/** One purchase, renewal, upgrade, transfer or cancellation of a card or a course. */
export interface Business {
  bizId: number
  /** The holding from which it began, as it was then. */
  before?: Held
  /** A renewed holding as agreed. */
  after?: Held
}

/** Everything that came of one order: payment, approval, contract and business are read from here, never kept twice. Money in fen. */
export interface Order {
  id: number
  orderNo: string
  /** What the wizard sold; vouchers and old orders that no request makes have none. */
  kind?: OrderType
  /** PaymentOrderType, order source, OrderBizType. */
  orderType: number
  sourceType?: number
  bizType: number
  /** OrderStatus. */
  status: number
  userId: number
  /** Who takes over a transferred holding. */
  newUserId?: number
  cardCategory?: '0101' | '0102'
  spuId?: number
  spuName: string

  originPrice: number
  salePrice: number
  manualAmount: number
  couponAmount: number
  orderAmount: number
  depositAmount: number
  payAmount: number
  /** Fee of the payment. */
  serviceAmount: number
  userCouponId?: number

  receiverStoreId: number
  performanceStoreId: number
  /** Staff ids: credited, and the member's followers; 0: none. */
  performanceOwnerId: number
  staffId: number
  coachId: number
  /** Who made it: Staff.operatorId. */
  createUser: number
  remark?: string

  createTime: string
  payTime?: string
  completeTime?: string
  /** PayChannel, and the PaymentType of the money. */
  channel: number
  paymentType?: number
  paymentNo?: string

  /** Of a card or a course. */
  terms?: SaleTerms
  /** The holding that is renewed, given up or handed over. */
  cardId?: number
  /** The holding that came of it. */
  newCardId?: number
  business?: Business
  contract?: SignedContract
  /** The group-buy voucher that was redeemed by it. */
  voucher?: { id: number; code: string; productName: string; verifyChannel: number }
  /** Its deposit is set aside, but not spent yet. */
  holdsDeposit?: boolean
  /** The member's deposit after this order was in force. */
  balanceAfter?: number
}

/** Money that goes back to a member, and the cancellation that it comes from. In fen. */
export interface Refund {
  id: number
  refundNo: string
  /** RefundStatus, RefundEvent, RefundWay, RefundChannel. */
  status: number
  refundEvent: number
  refundWay: number
  refundChannel: number
  paymentNo?: string
  userId: number
  cardCategory?: '0101' | '0102'
  spuId?: number
  spuName: string
  refundAmount: number
  /** Penalty or service fee. */
  keptAmount: number
  storeId: number
  staffId: number
  coachId: number
  createUser: number
  reason?: string
  createTime: string
  completeTime?: string
  approval?: Approval
  /** Evidence of a refund made by hand. */
  files: FileAttachment[]
  remark?: string
  /** The cancelled holding. */
  cardId?: number
  business?: Business
  /** The order that was rejected. */
  orderNo?: string
  /** Of a deposit: what is left on the account. */
  balanceAfter?: number
}

export interface Deposit {
  id: number
  userId: number
  /** Fen; orders under way may hold a part of it. */
  totalBalance: number
}

/** What the brand has set up for its orders. */
export interface SaleRules {
  /** BizFlowItems that need an approval. */
  approvedItems: string[]
  /** Role ids of those who approve; an absent list: nobody was named yet. */
  approvers: { contract?: number[]; refund?: number[] }
  /** Kinds whose contract the member signs in the own app. */
  signedOnline: OrderType[]
}

export interface SaleRecords {
  saleRules: SaleRules
  /** In the order in which they were made. */
  orders: Order[]
  refunds: Refund[]
  deposits: Deposit[]
  cardDelays: CardDelay[]
}

export const makeSales = (): SaleRecords => ({
  saleRules: {
    approvedItems: ['member_card_transfer', 'member_balance_deposit', 'member_card_refund', 'member_balance_refund'],
    approvers: { contract: [1, 4], refund: [1, 2] },
    signedOnline: ['buy-pt-course', 'renew-pt-course', 'upgrade-pt-course', 'transfer-pt-course'],
  },
  orders: [],
  refunds: [],
  deposits: [],
  cardDelays: [],
})

/** The part of the club that its sales read and change. */
export type SaleWorld = SaleRecords &
  HoldingRecords &
  Pick<ProductRecords, 'cardProducts' | 'courseProducts'> &
  Pick<MemberRecords, 'members' | 'gifts'> &
  Pick<PeopleRecords, 'brandSettings'> & { coupons: HeldCoupon[]; couponTemplates: CouponTemplate[] }

/** "DD202603180031": what it is, the day, and a number. */
export const numberFor = (prefix: string, time: string, id: number) =>
  prefix + time.slice(0, 10).replace(/-/g, '') + String(id % 10_000).padStart(4, '0')

export function holdingOf({ cards, courses }: HoldingRecords, cardId?: number): Held | undefined {
  if (!cardId) return
  return cards.find((held) => held.cardId === cardId) ?? courses.find((held) => held.cardId === cardId)
}

/** What has ended for good, or stands still for another business, can't go through this one. */
export function refuseUnlessOpen(held: Held, kind: OrderType) {
  if (isFrozen(held) || !statusesByOrder[kind]?.includes(getHoldingStatusCode(held)))
    throw new Refusal(`${held.spuName}当前状态不能${orderKinds[kind]!.name}`)
}

export type Decision = Required<Pick<Approval, 'result' | 'assigneeId'>> & { comment?: string; time: string }

export function decide(approval: Approval | undefined, { result, assigneeId, comment, time }: Decision) {
  if (!approval || approval.result) throw new Refusal('该审批已处理')
  Object.assign(approval, { result, assigneeId, comment: comment || undefined, finishTime: time })
}
