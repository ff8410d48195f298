import { needsBlacklistCheck, type OrderType } from '@/utils/enumerations'
import { openPage } from '@/utils/navigation'
import type { Id } from '@/utils/same-id'
import { useBlacklistCheck } from './use-blacklist-check'

/** Opens the order wizard for a member, with what is renewed, upgraded, handed over or cancelled; not for somebody who may not buy. */
export function useOrderWizard() {
  const { checkBlacklist } = useBlacklistCheck()

  return async (orderType: OrderType, { userId, cardId }: { userId: Id; cardId?: Id }) => {
    if (needsBlacklistCheck(orderType) && (await checkBlacklist(userId))) return
    openPage('pages/business/order/order-page', { orderType, userId, cardId })
  }
}
