import type { Contract } from '../../src/api/finance/contract'
import { ContractStatus } from '../../src/utils/enumerations/contract'
import { OrderBizType } from '../../src/utils/enumerations/order'
import { endpoint, type Requests } from '../endpoint'
import { id, list, maybe, paging, text, whole } from '../fields'
import { holdsText, isWithin, matches, showPage } from '../lists'
import { personOf, staffName, storeName } from '../names'
import { Refusal } from '../refusal'
import { signOnPaper } from '../world/order/orders'
import type { Order } from '../world/order/sales'
import type { World } from '../world/world'
import { documentOf } from './contract-document'

const withDocument = 1
const mostImages = 10

export function showContract(world: World, order: Order): Contract {
  const person = personOf(world, order.userId)
  const { approval, refundNo, status, createTime, sentTime: _sent, ...contract } = order.contract!
  const refund = refundNo ? world.refunds.find((entry) => entry.refundNo === refundNo) : undefined
  return {
    ...contract,
    contractStatus: status,
    orderCreateTime: createTime,
    bizType: order.bizType,
    bizTypeName: OrderBizType.get(order.bizType) ?? '',
    orderNo: order.orderNo,
    orderType: order.orderType,
    sourceType: order.sourceType,
    spuName: order.spuName,
    userId: order.userId,
    name: person?.name ?? '',
    gender: person?.gender,
    phone: person?.phone ?? '',
    photo: person?.photo,
    originPrice: order.originPrice,
    salePrice: order.salePrice,
    orderAmount: order.orderAmount,
    couponAmount: order.couponAmount,
    depositAmount: order.depositAmount,
    payAmount: order.payAmount,
    receiverStoreName: storeName(world, order.receiverStoreId),
    performanceStoreName: storeName(world, order.performanceStoreId),
    performanceOwnerName: staffName(world, order.performanceOwnerId),
    staffName: staffName(world, order.staffId),
    coachName: staffName(world, order.coachId),
    approver: approval?.assigneeId,
    approverName: staffName(world, approval?.assigneeId),
    approveTime: approval?.finishTime,
    approveComment: approval?.comment,
    refundAmount: refund?.refundAmount,
    refundTime: refund?.completeTime,
    ...documentOf(world, order),
  }
}

const signed = (world: World) => world.orders.filter(({ contract }) => contract)
const timeOf = ({ contract }: Order) => contract!.createTime
const orderOf = (world: World, contractId: number) => world.orders.find(({ contract }) => contract?.id === contractId)

/** A cancelled holding's business names its refund instead of an order. */
const detailByOrderNo = endpoint({ orderNo: text }, ({ orderNo }, { world }) => {
  const order = signed(world).find((entry) => entry.orderNo === orderNo || entry.contract!.refundNo === orderNo)
  return order && showContract(world, order)
})

export const contractRequests = {
  'GET /contract/search/page': endpoint(
    {
      ...paging,
      contractStatus: maybe(whole),
      performanceStoreId: maybe(id),
      receiverStoreId: maybe(id),
      userId: maybe(id),
      staffId: maybe(id),
      coachId: maybe(id),
      signType: maybe(whole),
      bizType: maybe(whole),
      hasPdf: maybe(whole),
      contractNo: maybe(text),
      spuName: maybe(text),
      contractCreateTimeBegin: maybe(text),
      contractCreateTimeEnd: maybe(text),
    },
    (take, { world }) => {
      const {
        performanceStoreId,
        receiverStoreId,
        userId,
        staffId,
        coachId,
        bizType,
        signType,
        contractStatus: status,
      } = take
      const rows = signed(world).filter(
        (order) =>
          matches(order, { performanceStoreId, receiverStoreId, userId, staffId, coachId, bizType }) &&
          matches(order.contract!, { signType, status }) &&
          (!take.hasPdf || order.contract!.status >= ContractStatus.IN_FORCE === (take.hasPdf === withDocument)) &&
          holdsText(order.contract!.contractNo, take.contractNo) &&
          holdsText(order.spuName, take.spuName) &&
          isWithin(timeOf(order), take.contractCreateTimeBegin, take.contractCreateTimeEnd),
      )
      return showPage(rows, take, timeOf, (order) => showContract(world, order))
    },
  ),
  'GET /contract/common/page': endpoint(
    { ...paging, userId: id, performanceStoreId: maybe(id) },
    ({ userId, performanceStoreId, ...order }, { world }) => {
      const rows = signed(world).filter((entry) => matches(entry, { userId, performanceStoreId }))
      return showPage(rows, order, timeOf, (entry) => showContract(world, entry))
    },
  ),
  'GET /contract/search/info': endpoint({ contractId: id }, ({ contractId }, { world }) => {
    const order = orderOf(world, contractId)
    return order && showContract(world, order)
  }),
  'GET /contract/search/detailByOrderNo': detailByOrderNo,
  'GET /contract/common/detailByOrderNo': detailByOrderNo,

  // Changes the contract, in spite of its method.
  'GET /contract/edit/transferOffline': endpoint({ contractId: id }, ({ contractId }, { world }) =>
    signOnPaper(world, orderOf(world, contractId), world.clock.time()),
  ),
  'POST /contract/edit/uploadContractImage': endpoint(
    { contractId: id, images: list(text) },
    ({ contractId, images }, { world }) => {
      const contract = orderOf(world, contractId)?.contract
      if (!contract) throw new Refusal('合同不存在')
      if (images.length > mostImages) throw new Refusal(`最多上传${mostImages}张合同图片`)
      contract.images = images.map((key) => world.files.urlOf(key))
    },
  ),
} satisfies Requests
