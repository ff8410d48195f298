import { computed, watch } from 'vue'
import { businessApi, type CardProduct, type CourseProduct, type MemberCard, type MemberCourse } from '@/api/business'
import { dateFormats, formatDate } from '@/utils/date'
import { ActivationType, CardKind, CardType, CourseBillingMode } from '@/utils/enumerations'
import type { ApiResponse } from '@/utils/request'
import type { Id } from '@/utils/same-id'
import { normalizeSkuItem } from '@/utils/sku'
import { cyclesOf, sumOf } from '@/utils/value-cycle'
import { courseValidity, hasNoLimit, newCardValidity, renewedCardValidity } from '../rules/validity'
import type { OrderFormKind } from './order-form-kinds'
import type { OrderValues } from './order-values'
import { useChosenRecord } from './use-chosen-record'

export type Held = MemberCard | MemberCourse
/** With the fields of its first unit of sale, which has the prices. */
type SoldCard = ReturnType<typeof normalizeSkuItem<CardProduct>>
type SoldCourse = ReturnType<typeof normalizeSkuItem<CourseProduct>>
export type Product = SoldCard | SoldCourse

/** What a course product begins with: how much of it is bought, and the days that a unit is good for. */
function courseTerms({ cardType, cardTag, bySection, byMonth, bySeasonAndHalf, trialCourse }: SoldCourse) {
  if (cardType === CardType.TRIAL) return { count: trialCourse?.includeCount, days: trialCourse?.validDays || trialCourse?.valiDays }
  if (Number(cardTag) === CourseBillingMode.LESSON) return { count: bySection?.minBuyCount, days: bySection?.singleSectionValidDays }
  return { count: 1, days: (Number(cardTag) === CourseBillingMode.MONTH ? byMonth : bySeasonAndHalf)?.validDays }
}

const withSku = <T extends CardProduct | CourseProduct>(answer: ApiResponse<T | null>) => ({
  ...answer,
  data: answer.data && normalizeSkuItem(answer.data),
})

/** The card or course that the member holds, the product that is sold, how much of it and how long it is good for. */
export function useOrderGoods(values: OrderValues, { action, isCourse }: OrderFormKind) {
  const held = useChosenRecord<'cardId', Held>(values, 'cardId', (cardId: Id) =>
    isCourse ? businessApi.commomGetCourseDetail({ cardId }) : businessApi.getCommonMemberCardDetail({ cardId }),
  )
  const product = useChosenRecord<'spuId', Product>(values, 'spuId', async (spuId: Id) =>
    isCourse
      ? withSku(await businessApi.commonGetProductCourseCardDetail({ spuId }))
      : withSku(await businessApi.commonProductDetail({ spuId })),
  )
  const card = computed(() => (isCourse ? undefined : (product.data as SoldCard | undefined)))
  const course = computed(() => (isCourse ? (product.data as SoldCourse | undefined) : undefined))
  const isRenewal = action === 'renew'

  /** What is left of the holding, in fen. */
  const heldValue = computed(() => sumOf(cyclesOf(held.data), 'availableValue'))
  /** Decides over units and limits: a renewal sells more of what is held. */
  const goods = computed(() => (isRenewal ? held.data : product.data))
  const cardKind = computed(() => (goods.value as MemberCard | undefined)?.cardKind)
  const isByLesson = computed(() => {
    const { cardType, cardTag = CourseBillingMode.LESSON } = goods.value ?? {}
    return isCourse && (cardType === CardType.TRIAL || Number(cardTag) === CourseBillingMode.LESSON)
  })
  const terms = computed(() => course.value && courseTerms(course.value))

  const bought = computed(() => values.buyCount ?? 0)
  const units = computed(() => bought.value + (values.donateCount ?? 0))
  /** A period card is good for the days bought and given. */
  const days = computed(() => (cardKind.value === CardKind.PERIOD ? units.value : values.validDays))
  /** The holding that is renewed has no end, and gets none. */
  const staysUnlimited = computed(() => {
    if (!isRenewal || !held.data) return false
    if (!isCourse) return hasNoLimit(held.data as MemberCard)
    return held.data.cardType !== CardType.TRIAL && isByLesson.value && !held.data.totalDays
  })

  const validity = computed(() => {
    const now = formatDate(Date.now(), dateFormats.DATETIME_FULL)
    if (isRenewal && !held.data) return { text: '--' }
    if (isCourse) {
      if (staysUnlimited.value) return { start: courseValidity(null, now, held.data).start, text: '不限' }
      if (values.activeType === ActivationType.FIRST_USE) return { text: '' }
      return courseValidity(days.value, now, isRenewal ? held.data : undefined)
    }
    if (isRenewal) return renewedCardValidity(held.data as MemberCard, days.value ?? 0, now)
    return newCardValidity({ cardKind: cardKind.value, activeType: values.activeType, days: days.value ?? 0 }, now)
  })

  function resetCounts() {
    const begins = isRenewal ? undefined : card.value
    const isLimitedCount = isRenewal && !isCourse && held.data && cardKind.value !== CardKind.PERIOD && !staysUnlimited.value
    Object.assign(values, {
      buyCount: begins?.useCount ?? terms.value?.count ?? null,
      donateCount: begins?.donateCount ?? null,
      // Those of a course follow from its product, below.
      ...(!isCourse && { validDays: begins?.validDays || (isLimitedCount ? 1 : null) }),
      activeType: ActivationType.AT_ONCE,
      donateTrailSkuId: [],
    })
    if (product.data) return
    values.manualAmount = null
    // How a renewal is paid stays when another card is chosen; a course may not be payable that way.
    if (!isRenewal || !values.cardId) values.deduction = 'none'
  }

  /** A course's rules come only with its details, which may leave out the ids that its row has. */
  async function chooseProduct(id?: Id, row?: Product) {
    const sold = await product.choose(id, isCourse ? undefined : row)
    if (sold && row) Object.assign(sold, { spuId: sold.spuId ?? row.spuId, skuId: sold.skuId ?? row.skuId })
    if (!id) resetCounts()
  }
  // At once: a new price for the old count would cut what is taken off by hand.
  watch(() => product.data, (sold) => sold && resetCounts(), { flush: 'sync' })

  async function chooseHeld(id?: Id) {
    if (isRenewal) chooseProduct()
    const found = await held.choose(id)
    if (found && isRenewal) await chooseProduct(found.spuId)
    return found
  }

  /** What a course product gives for the lessons bought. */
  const daysGiven = computed(() => {
    const perLesson = isByLesson.value && goods.value?.cardType !== CardType.TRIAL
    return (terms.value?.days ?? 0) * (perLesson ? bought.value : 1)
  })
  // What is typed afterwards holds until the product or the count changes.
  watch([terms, bought, goods], () => {
    if (isCourse) values.validDays = daysGiven.value || null
  })

  return {
    held,
    product,
    card,
    course,
    heldValue,
    goods,
    cardKind,
    isByLesson,
    validity,
    days,
    daysGiven,
    staysUnlimited,
    chooseHeld,
    chooseProduct,
  }
}
