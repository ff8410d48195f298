import { requestGet, type PageQuery, type PageResult } from '@/utils/request'

interface MoneyFlow {
  financeNo: string
  productName: string
  /** The member who paid, or was paid; income entered by hand has none. */
  avatar?: string
  gender?: number
  memberTypes?: ({ name: string } | string)[]
  /** Fen, also as text. */
  amount: number | string
  tradeTime: string
  remark?: string
}

/** Money that came in. */
export interface IncomeFlow extends MoneyFlow {
  /** IncomeFlowType. */
  orderBizType: number
  /** Of the order or the receipt. */
  incomeBizNo: string
  paymentNo?: string
  /** PaymentType ids, also as text joined by ",". */
  paymentType?: number[] | string
  payerId?: number
  payerName?: string
  payerPhone?: string
  receiverStoreName?: string
}

/** Money that went out. */
export interface ExpenseFlow extends MoneyFlow {
  /** ExpenseFlowType. */
  bizType: number
  /** A business record's bizId for bizType 1, else an order's or a refund's number. */
  bizNo: string
  receiverId?: number
  receiverName?: string
  receiverPhone?: string
  payerStoreName?: string
}

interface FlowQuery extends PageQuery {
  financeNo?: string
  productName?: string
  tradeTimeStartTime?: string
  tradeTimeEndTime?: string
}

export interface IncomeFlowQuery extends FlowQuery {
  receiverStoreId?: number | string
  incomeBizNo?: string
  paymentNo?: string
  orderBizType?: number
  payerId?: number | string
  payerPhone?: string
  paymentType?: number
}

export interface ExpenseFlowQuery extends FlowQuery {
  payerStoreId?: number | string
  bizNo?: string
  bizType?: number
  receiverId?: number | string
  receiverPhone?: string
}

export const financeFlowApi = {
  getTradeIncomePage: (data: IncomeFlowQuery) =>
    requestGet<PageResult<IncomeFlow>>({ url: '/finance/flow/search/tradeIncomePage', data }),
  getTradeExpendPage: (data: ExpenseFlowQuery) =>
    requestGet<PageResult<ExpenseFlow>>({ url: '/finance/flow/search/tradeExpendPage', data }),
}
