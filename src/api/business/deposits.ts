import { requestGet, type PageQuery, type PageResult } from '@/utils/request'

/** What a member has paid in advance; money in fen. */
export interface DepositAccount {
  /** The account's own. */
  id: number
  userId: number
  name: string
  phone: string
  gender?: number
  photo?: string
  userTags: { name: string }[]
  /** Home store. */
  storeId: number
  storeName?: string
  staffName?: string
  coachName?: string
  /** What is available and what orders under way hold, together. */
  totalBalance: number
  availableBalance: number
  frozenBalance: number
}

interface DepositMovement {
  orderNo: string
  userId: number
  name: string
  phone: string
  photo?: string
  gender?: number
  customerTags?: { name: string }[]
}

/** A deposit taken. */
export interface DepositRechargeRecord extends DepositMovement {
  payTime: string
  receiverStoreName?: string
  orderAmount: number
  /** Balance after it. */
  afterTotalAmount: number
  contractNo?: string
}

/** A deposit spent in an order. */
export interface DepositUseRecord extends DepositMovement {
  completeTime: string
  spuName: string
  /** Name in the dictionary "deposit_expense_type". */
  bizTypeName: string
  receiverStoreName?: string
  contractNo?: string
  originPrice: number
  salePrice: number
  dealPrice: number
  depositAmount: number
  payAmount: number
  /** Balance after it. */
  totalBalance: number
  performanceStoreName?: string
  performanceOwnerName?: string
}

/** A deposit paid back. */
export interface DepositRefundRecord extends DepositMovement {
  /** The same as orderNo. */
  refundOrderNo: string
  refundTime: string
  refundStoreName?: string
  refundAmount: number
  afterTotalAmount: number
  refundReason?: string
}

type Ids = (number | string)[]

export interface DepositAccountQuery extends PageQuery {
  storeIds?: Ids
  userId?: number | string
  userTypeTagId?: number | string
  staffIds?: Ids
  coachId?: number | string
  useStoreId?: ''
}

/** All three may ask for one movement by its orderNo. */
interface MovementQuery extends PageQuery {
  orderNo?: string
  userId?: number | string
}

export interface DepositRechargeQuery extends MovementQuery {
  storeId?: number | string
  contractNo?: string
  receiverStoreIds?: number | string
  payBeginTime?: string
  payEndTime?: string
}

export interface DepositUseQuery extends MovementQuery {
  contractNo?: string
  receiverStoreIds?: number | string
  /** A product's spuId. */
  spuName?: number | string
  /** Code in the dictionary "deposit_expense_type". */
  bizType?: string
  useBeginTime?: string
  useEndTime?: string
  performanceOwnerId?: number | string
  performanceStoreId?: number | string
}

export interface DepositRefundQuery extends MovementQuery {
  refundOrderNo?: string
  storeId?: number | string
  refundStoreIds?: number | string
  refundBeginTime?: string
  refundEndTime?: string
}

export const depositRequests = {
  getBalancePage: (data: DepositAccountQuery) =>
    requestGet<PageResult<DepositAccount>>({ url: '/deposit/search/balancePage', data }),
  getRechargePage: (data: DepositRechargeQuery) =>
    requestGet<PageResult<DepositRechargeRecord>>({ url: '/deposit/search/rechargePage', data }),
  getDepositUsePage: (data: DepositUseQuery) =>
    requestGet<PageResult<DepositUseRecord>>({ url: '/deposit/search/depositUsePage', data }),
  getRefundPage: (data: DepositRefundQuery) =>
    requestGet<PageResult<DepositRefundRecord>>({ url: '/deposit/search/refundPage', data }),
}
