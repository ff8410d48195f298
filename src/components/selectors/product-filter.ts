import { toOptions, type FilterColumn } from '@/components/common/filter-drawer/filter-column'
import { isPresent } from '@/utils/display-text'
import { CardKind, CardType, CourseBillingMode, CourseType, SaleStoreType, TeachingMethod, UseStoreType } from '@/utils/enumerations'
import { isSameId } from '@/utils/same-id'

/** What each filter asks of a product, by the product's field; the requests have the same names. */
const cardFields = { applicable: 'useStoreType', cardKind: 'cardKind', cardAttr: 'cardType', cardTag: 'cardTag' } as const
const courseFields = {
  categoryId: 'categoryId',
  teachingMethod: 'teachingMethod',
  courseType: 'cardType',
  courseDuration: 'cardTag',
  saleStoreType: 'saleStoreType',
} as const

type FilterKey = keyof typeof cardFields | keyof typeof courseFields
export type ProductFilter = Record<FilterKey, unknown>

export const emptyFilter = (): ProductFilter =>
  Object.fromEntries(Object.keys({ ...cardFields, ...courseFields }).map((key) => [key, null])) as ProductFilter

/** The product fields that the filter sets, with their values. */
export function wantedFields(filter: ProductFilter, isCard: boolean): Record<string, number> {
  const fields = Object.entries(isCard ? cardFields : courseFields)
  return Object.fromEntries(
    fields.map(([key, field]) => [field, filter[key as FilterKey] as number]).filter(([, value]) => isPresent(value)),
  )
}

export const matchesFields = (product: object, wanted: Record<string, number>) =>
  Object.entries(wanted).every(([field, value]) => isSameId((product as Record<string, number>)[field], value))

const chips = (title: string, key: FilterKey, entries: readonly { id: number | string; name: string }[]) =>
  ({ type: 'radio', title, key, options: toOptions(entries) }) satisfies FilterColumn

export interface ProductFilterSetting {
  isCard: boolean
  cardFilterPreset: 'full' | 'experience'
  courseFilterPreset: 'full' | 'coach'
  cardTags: { id: number; name: string }[]
  courseCategoryOptions: unknown[]
}

export function productFilterColumns(setting: ProductFilterSetting): FilterColumn[] {
  const isTrial = setting.cardFilterPreset === 'experience'
  const teaching = chips('授课方式', 'teachingMethod', TeachingMethod.list)
  if (setting.isCard) {
    const shared = [chips('会员卡适用范围', 'applicable', UseStoreType.list), chips('卡种', 'cardKind', CardKind.list)]
    if (isTrial) return shared
    return [...shared, chips('属性', 'cardAttr', CardType.list), chips('标签', 'cardTag', setting.cardTags)]
  }
  if (isTrial) return [chips('售卖门店', 'saleStoreType', SaleStoreType.filter(({ id }) => id !== SaleStoreType.ONE))]
  if (setting.courseFilterPreset === 'coach') {
    const attrs = { columns: setting.courseCategoryOptions, placeholder: '请选择课程分类' }
    return [{ type: 'picker', title: '课程分类', key: 'categoryId', attrs }, teaching]
  }
  return [chips('课程属性', 'courseType', CourseType.list), chips('课程类型', 'courseDuration', CourseBillingMode.list), teaching]
}
