import { createLookup, lookupLabel } from '../lookup'

/** In gifts, CARD is a trial card. */
export const ProductCategory = { CARD: '0101', COURSE: '0102' } as const
export type ProductCategory = (typeof ProductCategory)[keyof typeof ProductCategory]

export const UseStoreType = createLookup([
  { id: 1, name: '全店通' },
  { id: 2, name: '单店' },
])
export const getUseStoreTypeText = lookupLabel(UseStoreType)

export const SaleStoreType = createLookup([
  { id: 1, name: '单门店' },
  { id: 2, name: '全部门店' },
  { id: 3, name: '部分门店' },
])

/** Counted by visits or by time. */
export const CardKind = createLookup([
  { id: 1, name: '次卡' },
  { id: 2, name: '期限卡' },
])
export const getCardKindText = lookupLabel(CardKind)
export const [countCard, periodCard] = [1, 2]

/** `cardType` of a card product. */
export const CardType = createLookup([
  { id: 1, name: '主力卡' },
  { id: 2, name: '引流卡' },
  { id: 3, name: '体验卡' },
])

/** The `cardType` of what is sold to be tried, a card or a course. */
export const trial = 3

/** `cardType` of a course product or a held course. */
export const CourseType = [
  { id: 1, name: '普通课' },
  { id: 2, name: '特色课' },
  { id: 3, name: '体验课' },
]

export const CardSaleForm = [
  { id: 1, name: '单独售卖' },
  { id: 2, name: 'N选1' },
]

/** `cardTag` of a course. */
export const CourseBillingMode = [
  { id: 1, name: '按节' },
  { id: 2, name: '包月' },
  { id: 3, name: '包季' },
  { id: 4, name: '半年' },
]

/** Its value counts in lessons; that of all others in time. */
export const byLesson = 1

/** The id is also the number of members in a class. */
export const TeachingMethod = [
  { id: 1, name: '一对一' },
  { id: 2, name: '一对二' },
  { id: 3, name: '一对三' },
]

/** `activeType`: from when a card or a course runs. */
export const ActivationType = [
  { id: 1, name: '立即生效' },
  { id: 2, name: '首次使用生效' },
]

/** On or off the shelf. */
export const ShelfStatus = { IN: 1, OUT: 2 } as const
export const shelfStatusLabels: Record<number, string | undefined> = { 1: '上架', 2: '下架' }

export const YesNo = { YES: 1, NO: 2 } as const
