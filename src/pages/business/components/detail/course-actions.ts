import type { MemberCourse } from '@/api/business'
import { byLesson, OrderType } from '@/utils/enumerations'
import { getHoldingStatusCode, type HoldingAction } from '@/utils/holding-status'

const everywhere = 2

interface CourseAction {
  key: HoldingAction
  text: string
  /** Display statuses in which it is offered. */
  statuses: number[]
}

const actions: CourseAction[] = [
  { key: 'delay', text: '课程延期', statuses: [2, 232, 31] },
  { key: OrderType.RENEW_PT_COURSE, text: '续课', statuses: [2, 231, 232, 31, 32] },
  { key: OrderType.UPGRADE_PT_COURSE, text: '升级', statuses: [2, 231, 232, 31] },
  { key: OrderType.TRANSFER_PT_COURSE, text: '转让', statuses: [2, 231, 232] },
  { key: OrderType.CANCEL_PT_COURSE, text: '退课', statuses: [1, 2, 231, 232] },
]

/** What a store may do with a held course that it can sell itself. */
export function courseActions(course: MemberCourse, { isBrandSystem, storeId }: { isBrandSystem: boolean; storeId: number | string }) {
  const { saleStoreType, saleStoreIds = [], cardTag, expireTime } = course
  const isSoldHere = Number(saleStoreType) === everywhere || saleStoreIds.map(String).includes(String(storeId))
  if (isBrandSystem || !isSoldHere) return []
  const code = getHoldingStatusCode(course)
  const canBeDelayed = Number(cardTag) === byLesson && !!expireTime
  return actions.filter(({ key, statuses }) => statuses.includes(code) && (key !== 'delay' || canBeDelayed))
}
