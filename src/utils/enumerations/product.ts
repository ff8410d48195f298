import { createCodes, lookupLabel } from '../lookup'

/** In gifts, CARD is a trial card. */
export const ProductCategory = { CARD: '0101', COURSE: '0102' } as const
export type ProductCategory = (typeof ProductCategory)[keyof typeof ProductCategory]

export const UseStoreType = createCodes({ ALL: [1, '全店通'], ONE: [2, '单店'] })
export const getUseStoreTypeText = lookupLabel(UseStoreType)

export const SaleStoreType = createCodes({ ONE: [1, '单门店'], ALL: [2, '全部门店'], SOME: [3, '部分门店'] })

/** Counted by visits or by time. */
export const CardKind = createCodes({ COUNT: [1, '次卡'], PERIOD: [2, '期限卡'] })
export const getCardKindText = lookupLabel(CardKind)

/** `cardType` of a card product. */
export const CardType = createCodes({ MAIN: [1, '主力卡'], ATTRACTION: [2, '引流卡'], TRIAL: [3, '体验卡'] })

/** `cardType` of a course product or a held course. */
export const CourseType = createCodes({
  ORDINARY: [1, '普通课'],
  SPECIAL: [2, '特色课'],
  TRIAL: [3, '体验课'],
})

export const CardSaleForm = createCodes({ SINGLE: [1, '单独售卖'], ONE_OF_SEVERAL: [2, 'N选1'] })

/** `cardTag` of a course: its value counts in lessons, or in time. */
export const CourseBillingMode = createCodes({
  LESSON: [1, '按节'],
  MONTH: [2, '包月'],
  SEASON: [3, '包季'],
  HALF_YEAR: [4, '半年'],
})

/** The id is also the number of members in a class. */
export const TeachingMethod = createCodes({ ONE: [1, '一对一'], TWO: [2, '一对二'], THREE: [3, '一对三'] })

/** `valueWay`: the price by which what is left of a holding is worked out. */
export const ValueWay = createCodes({ LIST_PRICE: [1, '按原价'], DEAL_PRICE: [2, '按成交价'] })

/** `activeType`: from when a card or a course runs. */
export const ActivationType = createCodes({ AT_ONCE: [1, '立即生效'], FIRST_USE: [2, '首次使用生效'] })

/** On or off the shelf. */
export const ShelfStatus = createCodes({ IN: [1, '上架'], OUT: [2, '下架'] } as const)

export const YesNo = { YES: 1, NO: 2 } as const
/** `isSuccessPay`, `isUseCoupon`, `isUseDeposit` and `isBuyCountLimited` count the other way round. */
export const NoYes = { NO: 1, YES: 2 } as const
