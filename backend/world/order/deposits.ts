import { RefundEvent, RefundStatus } from '../../../src/utils/enumerations/finance'
import type { SaleRecords } from './sales'

type DepositRecords = Pick<SaleRecords, 'orders' | 'refunds' | 'deposits'>

const depositOf = ({ deposits }: DepositRecords, userId: number) =>
  deposits.find((deposit) => deposit.userId === userId)

export const refundUnderWay = ({ refunds }: DepositRecords, userId: number) =>
  refunds.find(
    (refund) =>
      refund.userId === userId && refund.refundEvent === RefundEvent.DEPOSIT && refund.status === RefundStatus.PENDING,
  )

/** A member's deposit in fen. Orders under way hold what they will spend; a refund under way holds what it will pay back. */
export function balanceOf(records: DepositRecords, userId: number) {
  const totalBalance = depositOf(records, userId)?.totalBalance ?? 0
  if (!totalBalance) return { totalBalance, frozenBalance: 0, availableBalance: 0 }
  const held = records.orders.reduce(
    (sum, order) => sum + (order.holdsDeposit && order.userId === userId ? order.depositAmount : 0),
    0,
  )
  const frozenBalance = refundUnderWay(records, userId)?.refundAmount ?? held
  return { totalBalance, frozenBalance, availableBalance: totalBalance - frozenBalance }
}

/** Puts money on the account, or takes it off; gives the new balance. */
export function changeDeposit(records: DepositRecords, userId: number, amount: number) {
  let deposit = depositOf(records, userId)
  if (!deposit) {
    deposit = { id: 9001 + records.deposits.length, userId, totalBalance: 0 }
    records.deposits.push(deposit)
  }
  return (deposit.totalBalance += amount)
}
