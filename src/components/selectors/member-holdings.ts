import type { CardProduct, CardTag, CourseCategory, CourseProduct, MemberCard, MemberCourse } from '@/api/business'
import {
  CardKind,
  CourseBillingMode,
  CourseType,
  ProductCategory,
  SaleStoreType,
  TeachingMethod,
  UseStoreType,
} from '@/utils/enumerations'
import { getCardStatusCode, getHoldingStatusCode, statusesByOrder } from '@/utils/holding-status'
import { isSameId } from '@/utils/same-id'

export type Held = MemberCard | MemberCourse

export const isCard = (item: Held): item is MemberCard => item.categoryLevel2 === ProductCategory.CARD

/** The status is worked out on the phone, whatever the back end says. */
export const withStatus = <Item extends Held>(item: Item): Item => ({
  ...item,
  customStatus: isCard(item) ? getCardStatusCode(item) : getHoldingStatusCode(item, true),
})

function isUsableIn(storeId: number | string, item: Held) {
  if (isCard(item)) return !item.useStoreId || isSameId(item.useStoreId, storeId)
  return item.saleStoreType === SaleStoreType.ALL || !item.saleStoreIds || item.saleStoreIds.some((id) => isSameId(id, storeId))
}

export interface HoldingPurpose {
  /** What is done with the card or course; decides over `filterStatus`. */
  orderType?: string
  filterStatus?: number[]
  storeId: number | string
}

/** Whether a business, or whoever asks for certain statuses, can use this card or course. */
export function isOffered(item: Held, { orderType, filterStatus, storeId }: HoldingPurpose) {
  if (!orderType && !filterStatus) return true
  const statuses = orderType ? statusesByOrder[orderType] : filterStatus
  return isUsableIn(storeId, item) && (!statuses || statuses.includes(item.customStatus ?? 0))
}

/** The filter's fields are named as the item's. */
export const matchesFilter = (item: Held, filter: Record<string, unknown>) =>
  Object.entries(filter).every(([field, chosen]) => {
    const isUnset = chosen === undefined || chosen === null || chosen === ''
    return isUnset || isSameId((item as unknown as Record<string, number>)[field], chosen as number)
  })

/** Names that come from the brand's own lists. */
export interface BrandNames {
  cardTags: CardTag[]
  categories: CourseCategory[]
}

type Named = readonly { id: number | string; name: string }[]
const nameIn = (list: Named, id?: number | string) => (id ? [list.find((entry) => entry.id === id)?.name ?? '-'] : [])

type CardFields = Pick<MemberCard | CardProduct, 'categoryLevel2' | 'useStoreType' | 'cardKind' | 'cardTag'>
type CourseFields = Pick<MemberCourse | CourseProduct, 'categoryLevel2' | 'cardType' | 'cardTag' | 'teachingMethod'> &
  Pick<CourseProduct, 'categoryCode' | 'categoryId' | 'categoryName'>

function categoryName(course: CourseFields, categories: CourseCategory[]) {
  const { categoryCode, categoryId } = course
  const found = categories.find(({ code }) => code === categoryCode) ?? categories.find(({ id }) => id === categoryId)
  return course.categoryName || found?.name
}

/** The words under the name of a card or course, held or on sale. */
export function holdingTags(item: CardFields | CourseFields, { cardTags, categories }: BrandNames) {
  if (item.categoryLevel2 === ProductCategory.CARD) {
    return [
      ...nameIn(UseStoreType.list, item.useStoreType),
      ...nameIn(CardKind.list, item.cardKind),
      ...nameIn(cardTags, item.cardTag),
    ]
  }
  return [
    categoryName(item, categories) ?? [],
    nameIn(CourseType.list, item.cardType),
    nameIn(CourseBillingMode.list, item.cardTag),
    nameIn(TeachingMethod.list, item.teachingMethod),
  ].flat()
}
