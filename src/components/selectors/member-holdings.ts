import type { CardProduct, CardTag, CourseCategory, CourseProduct, MemberCard, MemberCourse } from '@/api/business'
import {
  CardKind,
  CourseBillingMode,
  CourseType,
  SaleStoreType,
  TeachingMethod,
  UseStoreType,
} from '@/utils/enumerations'
import { isPresent } from '@/utils/display-text'
import { getCardStatusCode, getHoldingStatusCode, statusesByOrder } from '@/utils/holding-status'
import { isSameId } from '@/utils/same-id'
import type { RecordId } from './use-choice'

/** As one list holds them: whoever asked for it knows whether they are cards or courses, no record tells. */
export type Held = MemberCard | MemberCourse

/** The status is worked out on the phone, whatever the back end says. */
export const withStatus = <Item extends Held>(item: Item, isCard: boolean): Item => ({
  ...item,
  customStatus: isCard ? getCardStatusCode(item) : getHoldingStatusCode(item, true),
})

/** Cards are bound to the store that may use them, courses to those that sell them. */
function isUsableIn(storeId: number | string, item: Held, isCard: boolean) {
  if (isCard) return !item.useStoreId || isSameId(item.useStoreId, storeId)
  const { saleStoreType, saleStoreIds } = item as MemberCourse
  return saleStoreType === SaleStoreType.ALL || !saleStoreIds || saleStoreIds.some((id) => isSameId(id, storeId))
}

export interface HoldingPurpose {
  isCard: boolean
  /** What is done with the card or course; decides over `filterStatus`. */
  orderType?: string
  filterStatus?: number[]
  storeId: number | string
}

/** Whether a business, or whoever asks for certain statuses, can use this card or course. */
export function isOffered(item: Held, { isCard, orderType, filterStatus, storeId }: HoldingPurpose) {
  if (!orderType && !filterStatus) return true
  const statuses = orderType ? statusesByOrder[orderType] : filterStatus
  return isUsableIn(storeId, item, isCard) && (!statuses || statuses.includes(item.customStatus ?? 0))
}

/** The filter's fields are named as the item's. Some courses have their category's code as its id, and not all tell how they were sold. */
export const matchesFilter = (item: Held, filter: Record<string, unknown>) =>
  Object.entries(filter).every(([field, chosen]) => {
    const { [field]: value, categoryId } = item as unknown as Record<string, RecordId | undefined>
    if (!isPresent(chosen) || (field === 'cardSaleForm' && !isPresent(value))) return true
    return isSameId(value, chosen as RecordId) || (field === 'categoryCode' && isSameId(categoryId, chosen as RecordId))
  })

/** Names that come from the brand's own lists. */
export interface BrandNames {
  cardTags: CardTag[]
  categories: CourseCategory[]
}

type Named = readonly { id: number | string; name: string }[]
const nameIn = (list: Named, id?: number | string) => (id ? [list.find((entry) => isSameId(entry.id, id))?.name ?? '-'] : [])

type CardFields = Pick<MemberCard | CardProduct, 'useStoreType' | 'cardKind' | 'cardTag'>
type CourseFields = Pick<MemberCourse | CourseProduct, 'cardType' | 'cardTag' | 'teachingMethod'> &
  Pick<CourseProduct, 'categoryCode' | 'categoryId' | 'categoryName'>

/** Where the course doesn't name it, the brand's list does, by code or id. */
function categoryName({ categoryName, categoryCode, categoryId }: CourseFields, categories: CourseCategory[]) {
  const find = (key?: RecordId) => (key ? categories.find(({ id, code }) => isSameId(code, key) || isSameId(id, key)) : undefined)
  return categoryName || (find(categoryCode) ?? find(categoryId))?.name
}

/** The words under the name of a card or course, held or on sale. */
export function holdingTags(item: CardFields | CourseFields, isCard: boolean, { cardTags, categories }: BrandNames) {
  if (isCard) {
    const { useStoreType, cardKind, cardTag } = item as CardFields
    return [nameIn(UseStoreType.list, useStoreType), nameIn(CardKind.list, cardKind), nameIn(cardTags, cardTag)].flat()
  }
  const course = item as CourseFields
  return [
    categoryName(course, categories) ?? [],
    nameIn(CourseType.list, course.cardType),
    nameIn(CourseBillingMode.list, course.cardTag),
    nameIn(TeachingMethod.list, course.teachingMethod),
  ].flat()
}
