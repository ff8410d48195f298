import type { BusinessRecord } from '@/api/business'
import { ProductCategory } from '@/utils/enumerations'

/** Whether a business is about a card or a course: as it says itself, else as its opener says (1 card, 2 course). */
export function categoryOf(record: BusinessRecord & { cardCategory?: string }, type?: string): ProductCategory {
  const own = String(record.categoryLevel2 || record.cardCategory || '')
  if (own === ProductCategory.CARD || own === ProductCategory.COURSE) return own
  if (type) return type === '1' ? ProductCategory.CARD : ProductCategory.COURSE
  return record.productMemberCardDetail ? ProductCategory.CARD : ProductCategory.COURSE
}
