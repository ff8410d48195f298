import type { CardProduct } from '../../../src/api/business'
import { CardKind } from '../../../src/utils/enumerations/product'
import type { HoldingRecords } from '../business/holdings'
import type { CourseOnSale } from '../business/products-courses'
import { nextHoldingId, signCard, signCourse, type Signing } from '../business/holdings-signing'
import type { Gift, MemberRecords } from './records'

/** What a giver decides about a trial card or course. */
export type GiftTerms = Omit<Gift, 'id' | 'cardId'> & {
  /** Lessons, visits, or days of a period card. */
  count: number
  /** 0: no limit. */
  validDays: number
  activeType: number
}

const isCardProduct = (product: CardProduct | CourseOnSale): product is CardProduct => product.categoryLevel2 === '0101'

/** Gives a trial product: a holding that nobody paid for, and the note of it. It makes nobody a member. */
export function give(
  records: HoldingRecords & Pick<MemberRecords, 'gifts'>,
  product: CardProduct | CourseOnSale,
  { count, validDays, activeType, ...note }: GiftTerms,
) {
  const cardId = nextHoldingId(records)
  const signing: Signing = {
    userId: note.userId,
    time: note.createTime,
    storeId: note.storeId,
    buyCount: 0,
    donateCount: count,
    totalDays: isCardProduct(product) && product.cardKind === CardKind.PERIOD ? count : validDays,
    activeType,
    remark: note.donateReason,
  }
  if (isCardProduct(product)) records.cards.push(signCard(product, cardId, signing))
  else records.courses.push(signCourse(product, cardId, signing))
  records.gifts.push({ ...note, id: records.gifts.length + 1, cardId })
}
