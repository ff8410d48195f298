import type { MemberCourse } from '@/api/business'
import { CourseBillingMode, MemberCourseStatus, OrderType, SaleStoreType } from '@/utils/enumerations'
import { getHoldingStatusCode, statusesByOrder, type HoldingAction } from '@/utils/holding-status'
import { isSameId } from '@/utils/same-id'

const { ACTIVE, NEARLY_USED_UP, EXPIRED } = MemberCourseStatus
const delayable = [ACTIVE, NEARLY_USED_UP, EXPIRED]

const actions: { key: HoldingAction; text: string }[] = [
  { key: 'delay', text: '课程延期' },
  { key: OrderType.RENEW_PT_COURSE, text: '续课' },
  { key: OrderType.UPGRADE_PT_COURSE, text: '升级' },
  { key: OrderType.TRANSFER_PT_COURSE, text: '转让' },
  { key: OrderType.CANCEL_PT_COURSE, text: '退课' },
]

/** What a store may do with a held course that it can sell itself. */
export function courseActions(course: MemberCourse, { isBrandSystem, storeId }: { isBrandSystem: boolean; storeId: number | string }) {
  const { saleStoreType, saleStoreIds = [], cardTag, expireTime } = course
  const isSoldHere = Number(saleStoreType) === SaleStoreType.ALL || saleStoreIds.some((id) => isSameId(id, storeId))
  if (isBrandSystem || !isSoldHere) return []
  const code = getHoldingStatusCode(course)
  const canBeDelayed = delayable.includes(code) && Number(cardTag) === CourseBillingMode.LESSON && !!expireTime
  return actions.filter(({ key }) => (key === 'delay' ? canBeDelayed : statusesByOrder[key]?.includes(code)))
}
