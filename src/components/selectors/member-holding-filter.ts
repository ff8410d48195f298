import type { CardTag, CourseCategory } from '@/api/business'
import type { FilterColumn } from '@/components/common/filter-drawer/filter-column'
import { CardKind, CardSaleForm, CourseBillingMode, CourseType, TeachingMethod, UseStoreType } from '@/utils/enumerations'

const radio = (title: string, key: string, list: readonly { id?: number; code?: string; name: string }[]): FilterColumn => ({
  type: 'radio',
  title,
  key,
  options: list.map(({ id, code, name }) => ({ label: name, value: code ?? id })),
})

export const cardFilter = (tags: CardTag[]) => [
  radio('会员卡适用范围', 'useStoreType', UseStoreType.list),
  radio('卡种', 'cardKind', CardKind.list),
  radio('标签', 'cardTag', tags),
]

export const courseFilter = (categories: CourseCategory[], types = CourseType.list) => [
  radio('课程属性', 'cardType', types),
  radio('私教产品分类', 'categoryCode', categories.filter(({ code }) => code)),
  radio('课种属性', 'cardTag', CourseBillingMode.list),
  radio('授课方式', 'teachingMethod', TeachingMethod.list),
  radio('产品销售形式', 'cardSaleForm', CardSaleForm.list),
]
