import { FinishSource, isActive, isCard, isLeft, isNearlyExpiring, isWaiting, type Held } from '../world/business/holdings'
import type { Person } from '../world/member/members'

type Tab = 'all' | 'waiting' | 'running' | 'expiring' | 'expired' | 'cancelled' | 'elsewhere'

/** The status tabs of both lists, by the codes that each sends. */
export const cardTabs: Record<number, Tab | undefined> = {
  0: 'all',
  1: 'running',
  2: 'expiring',
  3: 'expired',
  7: 'cancelled',
  8: 'elsewhere',
}
export const courseTabs: Record<number, Tab | undefined> = {
  0: 'all',
  1: 'waiting',
  2: 'running',
  3: 'expiring',
  4: 'expired',
  5: 'cancelled',
  6: 'elsewhere',
}

/** Good for one of the stores by name, not just everywhere. */
const namesStore = (held: Held, storeIds: number[]) =>
  (isCard(held) ? [held.useStoreId] : held.saleStoreIds).some((id) => id !== undefined && storeIds.includes(id))

const lastBought = (held: Held[]) => held.reduce((last, next) => (next.buyTime > last.buyTime ? next : last), held[0])

/** Whether somebody with these holdings stands in a status tab. For those from elsewhere, the stores are the current one. */
export function isInTab(tab: Tab, person: Pick<Person, 'storeId'>, held: Held[], today: string, storeIds: number[] = []) {
  const left = held.filter(isLeft)
  const running = left.filter(isActive)
  const hasLeftByItself = [FinishSource.EXPIRED, FinishSource.USED_UP].some(
    (source) => lastBought(held)?.finishSource === source,
  )
  switch (tab) {
    case 'all':
      return true
    case 'waiting':
      return left.some(isWaiting) && !running.length
    case 'running':
      return running.length > 0
    case 'expiring':
      return running.length > 0 && running.every((entry) => isNearlyExpiring(entry, today))
    case 'expired':
      return held.length > 0 && !left.length && hasLeftByItself
    case 'cancelled':
      return held.length > 0 && !left.length && !hasLeftByItself
    case 'elsewhere':
      return person.storeId > 0 && !storeIds.includes(person.storeId) && left.some((entry) => namesStore(entry, storeIds))
  }
}
