import type { CardProduct, CourseProduct } from '@/api/business'
import type { DonateHoldingForm, Member } from '@/api/member'
import type { Store } from '@/api/store'
import { CardKind } from '@/utils/enumerations'
import { isRealId } from '@/utils/same-id'
import { normalizeSkuItem } from '@/utils/sku'

/** A trial card or trial course as it is given away. */
export interface TrialProduct {
  spuId?: string
  skuId?: string
  name: string
  /** Visits, lessons, or days of a period card. */
  count: number
  /** 0: no limit. */
  validDays: number
  isPeriod: boolean
}

export function trialProduct(product: CardProduct | CourseProduct): TrialProduct {
  const { spuId, skuId, spuName: name, ...terms } = normalizeSkuItem(product as CardProduct & Pick<CourseProduct, 'trialCourse'>)
  if (terms.trialCourse) {
    const { includeCount, validDays, valiDays } = terms.trialCourse
    return { spuId, skuId, name, count: includeCount || 0, validDays: validDays || valiDays || 0, isPeriod: false }
  }
  const { useCount, validDays, cardKind } = terms
  return { spuId, skuId, name, count: useCount || 0, validDays: validDays || 0, isPeriod: cardKind === CardKind.PERIOD }
}

/** What the member gets by it. */
export function trialTerms({ count, validDays, isPeriod }: TrialProduct) {
  if (isPeriod) return [`体验天数：${count}天`]
  return [`体验次数：${count}次`, `使用天数：${validDays ? `${validDays}天` : '不限'}`]
}

const nobody = '0'
const idText = (id?: number | string) => (id === undefined || id === '' ? undefined : String(id))

/** The gift counts for the member's own store and follower, or for the store that gives it. */
export function giftBody(
  { spuId = '', skuId = '', count, validDays }: TrialProduct,
  member: Member,
  { activeType, remark, store }: { activeType: number; remark: string; store?: Store },
): DonateHoldingForm {
  const staffId = idText(member.staffId)
  const hasStore = isRealId(member.storeId)
  return {
    userId: String(member.userId),
    spuId,
    skuId,
    activeType,
    validDays,
    donateCount: count,
    donateType: 1,
    remark: remark || undefined,
    storeId: idText(store?.id),
    storeName: store?.name,
    performanceStoreId: hasStore ? idText(member.storeId) : idText(store?.id),
    performanceStoreName: hasStore ? member.storeName : store?.name,
    staffId,
    staffName: member.staffName,
    coachId: idText(member.coachId),
    coachName: member.coachName,
    ...(staffId !== nobody && { performanceOwnerId: staffId, performanceOwnerName: member.staffName }),
  }
}
