import type { BusinessRecord } from '../../src/api/business'
import { getBillingModeName } from '../../src/utils/business-labels'
import { CardBizType } from '../../src/utils/enumerations/order'
import { endpoint, type Requests } from '../endpoint'
import { id, maybe, paging, text, whole } from '../fields'
import { holdsText, isWithin, matches, pageOf } from '../lists'
import { operatorName, personOf, staffName, storeName } from '../names'
import type { World } from '../world/world'
import { cardNoOf, dealsOf, isAbout, orderOf, type Deal } from './deals'
import { showBusiness } from './record-details'

function recordRow(world: World, deal: Deal): BusinessRecord {
  const person = personOf(world, deal.userId)
  return {
    bizId: deal.bizId,
    bizType: deal.bizType,
    bizStatus: deal.progress,
    businessTime: deal.createTime,
    createTime: deal.createTime,
    userId: deal.userId,
    spuName: deal.spuName,
    ...orderOf(deal),
    contractNo: deal.contractOrder?.contract?.contractNo,
    orderAmount: deal.order?.orderAmount,
    payAmount: deal.order?.payAmount,
    storeName: storeName(world, deal.storeId),
    performanceOwnerName: staffName(world, deal.performanceOwnerId),
    userName: person?.name,
    phone: person?.phone,
    gender: person?.gender,
  }
}

function cardRow(world: World, deal: Deal): BusinessRecord {
  const { imagePath, cardKind, cardTagName, useStoreType } = world.cardProducts.find(({ spuId }) => spuId === deal.spuId)!
  return { ...recordRow(world, deal), imagePath, cardNo: cardNoOf(deal), cardKind, cardTagName, useStoreType }
}

function courseRow(world: World, deal: Deal): BusinessRecord {
  const { bizType, before, refund, order } = deal
  const { courseList, categoryName, cardTag } = world.courseProducts.find(({ spuId }) => spuId === deal.spuId)!
  const row = recordRow(world, deal)
  const receiver = personOf(world, deal.newUserId)
  return {
    ...row,
    memberName: row.userName,
    memberPhone: row.phone,
    createUserName: operatorName(world, deal.createUser),
    courseNames: courseList.map(({ name }) => name),
    categoryName,
    cardTag,
    cardTagName: getBillingModeName(cardTag),
    staffName: staffName(world, deal.staffId),
    coachName: staffName(world, deal.coachId),
    ...(bizType === CardBizType.UPGRADE && { newSpuName: deal.spuName, newCourseName: courseList[0].name }),
    transferBizExtra:
      bizType === CardBizType.TRANSFER
        ? {
            originUserName: row.userName,
            originPhone: row.phone,
            newUserName: receiver?.name,
            transferCount: before?.availableCount,
            transferAmount: order?.orderAmount,
            newStaffName: staffName(world, receiver?.staffId),
            newCoachName: staffName(world, receiver?.coachId),
          }
        : undefined,
    cancelBizExtra: refund && {
      refundAmount: refund.refundAmount,
      serviceAmount: refund.keptAmount,
      refundWay: refund.refundWay,
      refundTime: refund.completeTime,
      refundReason: refund.reason,
    },
  }
}

const filters = {
  ...paging,
  page: maybe(whole),
  cardId: maybe(id),
  userId: maybe(id),
  bizType: maybe(whole),
  status: maybe(whole),
  spuName: maybe(text),
  storeId: maybe(id),
  performanceStoreId: maybe(id),
  performanceOwnerId: maybe(id),
  staffId: maybe(id),
  coachId: maybe(id),
  businessStartTime: maybe(text),
  businessEndTime: maybe(text),
}

/** The businesses of one category; some requests are for one kind of business. */
const recordPage = (category: Deal['category'], show: typeof cardRow, ownBizType?: number) =>
  endpoint(filters, ({ page, size, cardId, bizType = ownBizType, status, spuName, ...take }, { world }) => {
    const { userId, storeId, performanceStoreId, performanceOwnerId, staffId, coachId } = take
    const deals = dealsOf(world).filter(
      (deal) =>
        matches(deal, { category, userId, storeId, performanceStoreId, performanceOwnerId, staffId, coachId, bizType }) &&
        (!status || !bizType || deal.progress === status) &&
        (!cardId || isAbout(deal, cardId)) &&
        holdsText(deal.spuName, spuName) &&
        isWithin(deal.createTime, take.businessStartTime, take.businessEndTime),
    )
    const found = pageOf(deals, { page, size, sort: 'create_time,biz_id,desc' })
    return { ...found, records: found.records.map((deal) => show(world, deal)) }
  })

const cardRecords = recordPage('0101', cardRow)
const courseRecords = recordPage('0102', courseRow)

export const businessRecordRequests = {
  'GET /cardBusiness/search/bizPage': cardRecords,
  'GET /cardBusiness/common/bizPage': cardRecords,
  'GET /cardBusiness/search/bizDetail': endpoint({ bizId: id }, ({ bizId }, { world }) => {
    const deal = dealsOf(world).find((entry) => entry.bizId === bizId)
    return deal && showBusiness(world, deal)
  }),

  'GET /ptMember/search/coachCard/allBizPage': courseRecords,
  'GET /ptMember/common/coachCard/allBizPage': courseRecords,
  'GET /ptMember/search/coachCard/buyBizPage': recordPage('0102', courseRow, 1),
  'GET /ptMember/search/coachCard/renewBizPage': recordPage('0102', courseRow, 2),
  'GET /ptMember/search/coachCard/upgradeBizPage': recordPage('0102', courseRow, 3),
  'GET /ptMember/search/coachCard/transferBizPage': recordPage('0102', courseRow, 4),
  'GET /ptMember/search/coachCard/cancelBizPage': recordPage('0102', courseRow, 5),
} satisfies Requests
