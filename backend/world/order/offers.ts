import type { CardProduct } from '../../../src/api/business'
import { ActivationType, CardKind, CourseBillingMode, CourseType } from '../../../src/utils/enumerations/product'
import { priceOf } from '../../../src/utils/order-prices'
import type { Held, SaleTerms } from '../business/holdings'
import type { CourseOnSale } from '../business/products-courses'
import { addDays } from '../clock'
import type { Random } from '../random'

export type Product = CardProduct | CourseOnSale

const isCardProduct = (product: Product): product is CardProduct => product.categoryLevel2 === '0101'

/** List and sale price of so many units in fen. Packages and trial courses have one price. */
export function pricesOf(product: Product, buyCount: number) {
  const isCard = isCardProduct(product)
  const isCounted = isCard || (product.cardTag === CourseBillingMode.LESSON && product.cardType !== CourseType.TRIAL)
  const price = (amount: number) => priceOf(isCounted ? buyCount : 1, amount, isCard ? product.useCount : 1)
  return { originPrice: price(product.originPrice), salePrice: price(product.salePrice) }
}

/** What staff of the demo club agree on: as much as the product is meant for. */
export function usualTerms(random: Random, product: Product, renewed: Held | undefined, day: string): SaleTerms {
  const activeType = renewed || random.chance(0.5) ? ActivationType.AT_ONCE : ActivationType.FIRST_USE
  const expireDay = renewed?.expireTime?.slice(0, 10) ?? ''
  const lasting = (buyCount: number, donateCount: number, validDays: number): SaleTerms => ({
    buyCount,
    donateCount,
    validDays,
    activeType,
    // The end of a renewal stands in the order; anything else is counted from its first day.
    validEndTime: renewed && validDays ? addDays(expireDay >= day ? expireDay : addDays(day, -1), validDays) : undefined,
    trialSpuIds: [],
  })
  if (isCardProduct(product)) {
    const { useCount, donateCount, validDays = 0, cardKind } = product
    return lasting(useCount, donateCount, cardKind === CardKind.PERIOD ? useCount + donateCount : validDays)
  }
  if (product.cardTag !== CourseBillingMode.LESSON) return lasting(1, 0, (product.byMonth ?? product.bySeasonAndHalf)!.validDays)
  const lessons = random.pick([10, 12, 20, 24, 36, 48])
  const freeFor = product.bySection?.triggerCount
  return lasting(lessons, freeFor ? Math.floor(lessons / freeFor) : 0, lessons * 15)
}
