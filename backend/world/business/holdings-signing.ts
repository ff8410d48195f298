import type { CardProduct, CourseProduct, ValueCycle } from '../../../src/api/business'
import { FreezeStatus, MemberCardStatus } from '../../../src/utils/enumerations/member'
import { CardBizType } from '../../../src/utils/enumerations/order'
import { ActivationType, CardKind, CourseBillingMode, UseStoreType, ValueWay } from '../../../src/utils/enumerations/product'
import { activate, setEnd, type HeldBase, type HeldCard, type HeldCourse, type HoldingRecords } from './holdings'

/** What a member and the club have agreed on. */
export interface Signing {
  userId: number
  time: string
  storeId: number
  /** Times, days or lessons. */
  buyCount: number
  donateCount: number
  /** Validity; 0: no limit. */
  totalDays: number
  /** ActivationType: 1 from the day of signing on, 2 from the first use on. */
  activeType: number
  /** First and last day, where they were agreed on. */
  validStartTime?: string
  validEndTime?: string
  /** Purchase, upgrade or transfer: see ValueCycle. */
  bizType?: number
  /** List and deal price in fen; a gift has none. */
  originPrice?: number
  orderAmount?: number
  contractNo?: string
  remark?: string
}

/** Cards and courses share one row of ids. */
export const nextHoldingId = ({ cards, courses }: HoldingRecords) => 50_001 + cards.length + courses.length

type Purchase = Pick<Signing, 'bizType' | 'buyCount' | 'donateCount' | 'originPrice' | 'orderAmount'>

export function cycleOf({ bizType = CardBizType.BUY, buyCount, donateCount, originPrice = 0, orderAmount = 0 }: Purchase): ValueCycle {
  const totalCount = buyCount + donateCount
  return {
    bizType,
    totalCount,
    availableCount: totalCount,
    valueWay: ValueWay.DEAL_PRICE,
    deductAmountByOriginal: buyCount ? Math.round(originPrice / buyCount) : 0,
    deductAmountByDeal: totalCount ? Math.round(orderAmount / totalCount) : 0,
    totalValue: orderAmount,
    availableValue: orderAmount,
  }
}

/** The fields that a new card and a new course share. */
function sign(product: CardProduct | CourseProduct, cardId: number, signing: Signing): HeldBase & { cardType: number } {
  const { buyCount, donateCount } = signing
  return {
    cardId,
    id: cardId,
    userId: signing.userId,
    spuId: product.spuId,
    spuName: product.spuName,
    skuId: product.skuId,
    skuName: product.skuName,
    imagePath: product.imagePath,
    cardType: product.cardType,
    status: MemberCardStatus.NOT_ACTIVATED,
    freezeStatus: FreezeStatus.NONE,
    comsumerVal: 80,
    buyCount,
    donateCount,
    totalCount: buyCount + donateCount,
    availableBuyCount: buyCount,
    availableDonateCount: donateCount,
    availableCount: buyCount + donateCount,
    totalDays: signing.totalDays,
    activeType: signing.activeType,
    buyTime: signing.time,
    buyStoreId: signing.storeId,
    contractNo: signing.contractNo,
    remark: signing.remark,
    valueCycles: [cycleOf(signing)],
  }
}

/** Joined by assign: spreading so many fields takes a hundred times as long, and the demo club signs a thousand. */
function complete<T extends object>({ validStartTime, validEndTime }: Signing, signed: ReturnType<typeof sign>, fields: T) {
  const held = Object.assign(signed, fields)
  if (held.activeType !== ActivationType.AT_ONCE) return held
  activate(held, `${validStartTime ?? held.buyTime.slice(0, 10)} 00:00:00`)
  if (validEndTime) setEnd(held, `${validEndTime} 23:59:59`)
  return held
}

export const signCard = (product: CardProduct, cardId: number, signing: Signing): HeldCard =>
  complete(signing, sign(product, cardId, signing), {
    categoryLevel2: '0101' as const,
    cardNo: `88${String(cardId).padStart(8, '0')}`,
    cardKind: product.cardKind,
    cardTag: product.cardTag,
    cardTagName: product.cardTagName,
    useStoreType: product.useStoreType,
    useStoreId: product.useStoreType === UseStoreType.ONE ? signing.storeId : undefined,
    validDays: (product.cardKind === CardKind.COUNT && signing.totalDays) || undefined,
  })

export const signCourse = (product: CourseProduct, cardId: number, signing: Signing): HeldCourse =>
  complete(signing, sign(product, cardId, signing), {
    categoryLevel2: '0102' as const,
    courseName: product.courseList.map(({ name }) => name).join('、'),
    courseNames: product.courseList.map(({ name }) => name),
    categoryId: product.categoryId,
    categoryCode: product.categoryCode,
    categoryName: product.categoryName,
    cardTag: product.cardTag,
    cardTagName: CourseBillingMode.get(product.cardTag) ?? '',
    cardSaleForm: product.cardSaleForm,
    teachingMethod: product.teachingMethod,
    saleStoreType: product.saleStoreType,
    saleStoreIds: product.saleStoreIds,
  })
