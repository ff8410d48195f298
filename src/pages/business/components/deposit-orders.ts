import { businessApi, type DepositAccount } from '@/api/business'
import { listScope } from '@/components/business/use-record-list'
import { OrderType } from '@/utils/enumerations'
import { openPage } from '@/utils/navigation'
import { firstOf } from '@/utils/records-of'
import { shareRequest } from '@/utils/share-request'
import { depositAccountList } from './deposit-lists'

/** How a member's account stands now. Two quick taps get one answer. */
export const findAccount = shareRequest((userId: DepositAccount['userId']) => {
  const query = depositAccountList.toQuery({ userId }, listScope())
  return firstOf(businessApi.getBalancePage({ ...query, page: 1, size: 1 }))
})

export const collectDeposit = ({ userId }: DepositAccount) =>
  openPage('pages/business/order/order-page', { orderType: OrderType.BUY_DEPOSIT, userId })

/** All that is there goes back, and the screen may still show the balance of a moment ago. */
export async function refundDeposit(shown: DepositAccount) {
  const newest = await findAccount(shown.userId).catch(() => undefined) // the club refuses a wrong amount
  const channel = await openPage('pages/business/deposit-refund')
  channel?.emit('info', { ...shown, ...newest?.data })
}
