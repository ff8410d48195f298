import type { ContractApprovalTask, PaymentOrder, RefundApprovalTask, RefundOrder } from '../../src/api/approval'
import type { Contract } from '../../src/api/contract'
import type { CouponTemplate } from '../../src/api/coupon'
import { makeCouponTemplates } from './money-coupons'
import type { PeopleRecords } from './people'
import type { Tools } from './world'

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
