import type { BusinessRecord } from '../../src/api/business'
import { RefundType } from '../../src/utils/enumerations/finance'
import { CardBizType } from '../../src/utils/enumerations/order'
import { ActivationType } from '../../src/utils/enumerations/product'
import { documentOf } from '../finance/contract-document'
import { personOf, staffName, storeName } from '../names'
import { daysLeft, isWaiting, valueLeft, type Held } from '../world/business/holdings'
import type { Product } from '../world/order/offers'
import type { Order } from '../world/order/sales'
import type { World } from '../world/world'
import { cardNoOf, orderOf, type Deal } from './deals'

const notActivated = '未激活'
const unlimited = '不限'

function productDetail(product?: Product) {
  if (!product) return {}
  if (product.categoryLevel2 === '0102') {
    const { cardTag, courseList } = product
    return { productCourseCardDetail: { cardTag, sku: { courseList } } }
  }
  const { cardKind, cardTagName, useStoreType, validDays = 0 } = product
  return { productMemberCardDetail: { cardKind, cardTagName, sku: { useStoreType, validDays } } }
}

const validityOf = (held: Held) =>
  isWaiting(held) ? [notActivated, notActivated] : [held.activeTime, held.expireTime ?? unlimited]

/** What the member held before, as it was then. */
function showBefore(held: Held | undefined, time: string): Partial<BusinessRecord> {
  if (!held) return {}
  const [beforeActiveTime, beforeExpireTime] = validityOf(held)
  return {
    originSpuName: held.spuName,
    beforeBuyCount: held.buyCount,
    beforeDonateCount: held.donateCount,
    availableBuyCount: held.availableBuyCount,
    availableDonateCount: held.availableDonateCount,
    availableCount: held.availableCount,
    availableDays: held.expireTime ? daysLeft(time, held.expireTime) : undefined,
    availableValue: valueLeft(held),
    valueCycleList: held.valueCycles,
    progress: `${held.totalCount - held.availableCount}节/${held.totalCount}节`,
    activeType: held.activeType,
    beforeActiveTime,
    beforeExpireTime,
  }
}

/** What was agreed on; the holding that came of it knows its days. */
function showTerms({ terms, newCardId }: Order, held?: Held): Partial<BusinessRecord> {
  if (!terms) return {}
  const { buyCount, donateCount, validDays, activeType } = terms
  const made = newCardId ? held : undefined
  const validStartTime = terms.validStartTime ?? made?.activeTime
  const validEndTime = terms.validEndTime ?? made?.expireTime
  const isWaitingForUse = activeType === ActivationType.FIRST_USE && !validStartTime
  return {
    buyCount,
    donateCount,
    validDays,
    activeType,
    afterActiveTime: isWaitingForUse ? notActivated : validStartTime,
    afterExpireTime: isWaitingForUse ? notActivated : validEndTime || (validDays ? undefined : unlimited),
  }
}

function showAfter(held?: Held): Partial<BusinessRecord> {
  if (!held) return {}
  const [afterActiveTime, afterExpireTime] = validityOf(held)
  return {
    afterAvailableBuyCount: held.availableBuyCount,
    afterAvailableDonateCount: held.availableDonateCount,
    afterAvailableCount: held.availableCount,
    afterActiveTime,
    afterExpireTime,
  }
}

/** A business with everything around it: the holding before and after, the order or refund, the contract. */
export function showBusiness(world: World, deal: Deal): BusinessRecord {
  const { bizType, before, after, held, order, refund, createTime, completeTime } = deal
  const person = personOf(world, deal.userId)
  const receiver = personOf(world, deal.newUserId)
  const contract = deal.contractOrder?.contract
  const products = deal.category === '0101' ? world.cardProducts : world.courseProducts
  const useStoreId = held && 'useStoreId' in held ? held.useStoreId : undefined
  return {
    bizId: deal.bizId,
    bizType,
    status: deal.progress,
    categoryLevel2: deal.category,
    userId: deal.userId,
    name: person?.name,
    phone: person?.phone,
    newUserName: receiver?.name,
    newPhone: receiver?.phone,
    spuName: deal.spuName,
    ...productDetail((products as Product[]).find(({ spuId }) => spuId === deal.spuId)),
    cardNo: cardNoOf(deal),
    newCardNo: bizType === CardBizType.UPGRADE ? cardNoOf({ held }) : undefined,
    useStoreName: storeName(world, useStoreId),
    receiverStoreName: storeName(world, deal.storeId),
    performanceStoreName: storeName(world, deal.performanceStoreId),
    performanceOwnerName: staffName(world, deal.performanceOwnerId),
    staffName: staffName(world, deal.staffId),
    coachName: staffName(world, deal.coachId),
    newStaffName: staffName(world, receiver?.staffId),
    newCoachName: staffName(world, receiver?.coachId),

    ...showBefore(before, createTime),
    ...(order && showTerms(order, held)),
    ...showAfter(after),
    ...(bizType === CardBizType.TRANSFER && { transferCount: before?.availableCount, transferAmount: order?.orderAmount }),
    ...(refund && {
      buyCount: before?.buyCount,
      donateCount: before?.donateCount,
      refundAmount: refund.refundAmount,
      deditAmount: refund.keptAmount,
      refundReason: refund.reason,
      refundType: RefundType.SAME_WAY,
    }),

    ...orderOf(deal),
    originPrice: order?.originPrice,
    salePrice: order?.salePrice,
    manualAmount: order?.manualAmount,
    couponAmount: order?.couponAmount,
    orderAmount: order?.orderAmount,
    depositAmount: order?.depositAmount,
    payAmount: order?.payAmount,

    contractNo: contract?.contractNo,
    contractStatus: contract?.status,
    signType: contract?.signType,
    contractPdf: contract && documentOf(world, deal.contractOrder!).pdf,
    businessTime: createTime,
    createTime,
    finishTime: completeTime,
    remark: deal.remark,
  }
}
