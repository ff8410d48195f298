import type { ContractApprovalTask, PaymentOrder, RefundApprovalTask, RefundOrder } from '../../../src/api/finance/approval'
import type { Contract } from '../../../src/api/finance/contract'
import type { CouponTemplate } from '../../../src/api/marketing/coupon'
import { makeCouponTemplates } from '../marketing/coupons'
import type { PeopleRecords } from '../staff/people'
import type { Tools } from '../world'

export interface MoneyRecords {
  couponTemplates: CouponTemplate[]
  paymentOrders: PaymentOrder[]
  refundOrders: RefundOrder[]
  contracts: Contract[]
  contractApprovals: ContractApprovalTask[]
  refundApprovals: RefundApprovalTask[]
}

export const makeMoney = (tools: Tools, people: PeopleRecords): MoneyRecords => ({
  couponTemplates: makeCouponTemplates(tools, people),
  paymentOrders: [],
  refundOrders: [],
  contracts: [],
  contractApprovals: [],
  refundApprovals: [],
})
