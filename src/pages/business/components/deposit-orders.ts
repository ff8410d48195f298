import type { DepositAccount } from '@/api/business'
import { OrderType } from '@/utils/enumerations'
import { openPage } from '@/utils/navigation'

export const collectDeposit = ({ userId }: DepositAccount) =>
  openPage('pages/business/order/order-page', { orderType: OrderType.BUY_DEPOSIT, userId })

export async function refundDeposit(account: DepositAccount) {
  const channel = await openPage('pages/business/deposit-refund')
  channel?.emit('info', { ...account })
}
