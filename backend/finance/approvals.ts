import type { ContractApprovalTask, RefundApprovalTask } from '../../src/api/finance/approval'
import { orderKinds } from '../../src/utils/enumerations/order'
import { endpoint, type Requests } from '../endpoint'
import { id, maybe, maybeEmpty, number, paging, text, whole } from '../fields'
import { holdsText, isWithin, matches, showPage } from '../lists'
import { tagsOf } from '../member/rows'
import { personOf, staffName, storeName } from '../names'
import { Refusal } from '../refusal'
import { decideOrder } from '../world/order/orders'
import { decideRefund, refundFlowItem } from '../world/order/refunds'
import type { Approval, Decision, Order, Refund } from '../world/order/sales'
import type { World } from '../world/world'

const pending = 0

/** What both kinds of task tell of their state and their member. */
function showTask(world: World, { taskId, result, comment, assigneeId, finishTime }: Approval, userId: number) {
  const person = personOf(world, userId)
  return {
    taskId,
    processInstanceId: taskId + 20_000,
    status: result ? undefined : pending,
    approveComment: comment,
    lastAssigneeName: staffName(world, assigneeId),
    finishTime,
    userId,
    name: person?.name ?? '',
    phone: person?.phone ?? '',
    memberTypes: tagsOf(world, person?.typeTagIds ?? []).map(({ name }) => ({ name })),
  }
}

const orderFlowItem = ({ kind }: Order) => orderKinds[kind!]?.bizFlowItem ?? ''

function showOrderTask(world: World, order: Order): ContractApprovalTask {
  const { id: contractId, contractNo, signType, createTime, approval } = order.contract!
  return {
    ...showTask(world, approval!, order.userId),
    bizFlowItem: orderFlowItem(order),
    spuName: order.spuName,
    contractId,
    contractNo,
    orderNo: order.orderNo,
    orderAmount: order.orderAmount,
    orderOriginPrice: order.originPrice,
    orderSalePrice: order.salePrice,
    contractSignType: String(signType),
    orderReceiverStoreName: storeName(world, order.receiverStoreId),
    orderPerformanceStoreName: storeName(world, order.performanceStoreId),
    orderPerformanceOwnerName: staffName(world, order.performanceOwnerId),
    staffName: staffName(world, order.staffId),
    coachName: staffName(world, order.coachId),
    contractCreateTime: createTime,
    approveReason: order.remark,
  }
}

const showRefundTask = (world: World, refund: Refund): RefundApprovalTask => ({
  ...showTask(world, refund.approval!, refund.userId),
  bizFlowItem: refundFlowItem(refund) ?? '',
  spuName: refund.spuName,
  refundNo: refund.refundNo,
  refundAmount: refund.refundAmount,
  penaltyAmount: refund.keptAmount,
  refundStoreName: storeName(world, refund.storeId),
  refundCreateTime: refund.createTime,
  approveReason: refund.reason,
})

const decided = { approveResult: maybe(text), finishTimeBegin: maybe(text), finishTimeEnd: maybe(text) }
interface Decided {
  approveResult?: string
  finishTimeBegin?: string
  finishTimeEnd?: string
}

const isListed = (
  approval: Approval | undefined,
  isDecided: boolean,
  { approveResult, finishTimeBegin, finishTimeEnd }: Decided,
) =>
  !!approval &&
  !!approval.result === isDecided &&
  (!approveResult || approval.result === approveResult) &&
  isWithin(approval.finishTime, finishTimeBegin, finishTimeEnd)

const orderTasks = (isDecided: boolean) =>
  endpoint(
    {
      ...paging,
      ...decided,
      orderReceiverStoreId: maybe(id),
      orderPerformanceStoreId: maybe(id),
      orderPerformanceOwnerId: maybe(id),
      staffId: maybe(id),
      contractNo: maybe(text),
      orderNo: maybe(text),
      bizFlowItem: maybe(text),
      spuName: maybe(text),
      contractSignType: maybe(whole),
      contractCreateTimeBegin: maybe(text),
      contractCreateTimeEnd: maybe(text),
    },
    (take, { world }) => {
      const wanted = {
        receiverStoreId: take.orderReceiverStoreId,
        performanceStoreId: take.orderPerformanceStoreId,
        performanceOwnerId: take.orderPerformanceOwnerId,
        staffId: take.staffId,
      }
      const rows = world.orders.filter(
        (order) =>
          isListed(order.contract?.approval, isDecided, take) &&
          matches(order, wanted) &&
          matches(order.contract!, { signType: take.contractSignType }) &&
          (!take.bizFlowItem || orderFlowItem(order) === take.bizFlowItem) &&
          holdsText(order.contract!.contractNo, take.contractNo) &&
          holdsText(order.orderNo, take.orderNo) &&
          holdsText(order.spuName, take.spuName) &&
          isWithin(order.contract!.createTime, take.contractCreateTimeBegin, take.contractCreateTimeEnd),
      )
      return showPage(
        rows,
        take,
        timeOf(isDecided, ({ contract }) => contract!),
        (order) => showOrderTask(world, order),
      )
    },
  )

/** Those that wait are ordered by when they came, the others by their decision. */
const timeOf =
  <T>(isDecided: boolean, asked: (record: T) => { createTime: string; approval?: Approval }) =>
    (record: T) =>
      isDecided ? asked(record).approval!.finishTime : asked(record).createTime

const refundTasks = (isDecided: boolean) =>
  endpoint(
    {
      ...paging,
      ...decided,
      refundStoreId: maybe(id),
      refundNo: maybe(text),
      bizFlowItem: maybe(text),
      spuName: maybe(text),
      paymentTradeNo: maybe(text),
      paymentMerchantAccountId: maybe(id),
      userId: maybe(id),
      refundCreateTimeBegin: maybe(text),
      refundCreateTimeEnd: maybe(text),
    },
    (take, { world }) => {
      const rows = world.refunds.filter(
        (refund) =>
          isListed(refund.approval, isDecided, take) &&
          matches(refund, { storeId: take.refundStoreId, userId: take.userId }) &&
          (!take.bizFlowItem || refundFlowItem(refund) === take.bizFlowItem) &&
          holdsText(refund.refundNo, take.refundNo) &&
          holdsText(refund.spuName, take.spuName) &&
          holdsText(refund.paymentNo, take.paymentTradeNo) &&
          isWithin(refund.createTime, take.refundCreateTimeBegin, take.refundCreateTimeEnd),
      )
      return showPage(
        rows,
        take,
        timeOf<Refund>(isDecided, (refund) => refund),
        (refund) => showRefundTask(world, refund),
      )
    },
  )

/** One decision settles a task, whoever makes it. */
const decideTask = <T>(
  find: (world: World, taskId: number) => T | undefined,
  settle: (world: World, found: T, decision: Decision) => void,
) =>
  endpoint(
    { taskId: id, approveResult: text, approveComment: maybeEmpty },
    ({ taskId, approveResult: result, approveComment: comment }, { world, staff }) => {
      const found = find(world, taskId)
      if (!found) throw new Refusal('审批任务不存在')
      if (result !== 'approved' && result !== 'rejected') throw new Refusal('审批结果只能是通过或驳回')
      settle(world, found, { result, comment, assigneeId: staff.id, time: world.clock.time() })
    },
  )

const orderOfTask = ({ orders }: World, taskId: number) => orders.find(({ contract }) => contract?.approval?.taskId === taskId)
const refundOfTask = ({ refunds }: World, taskId: number) => refunds.find(({ approval }) => approval?.taskId === taskId)

export const approvalRequests = {
  'GET /approval/getBizSettings': endpoint(
    { bizFlowType: maybe(text), bizFlowItem: maybe(text) },
    ({ bizFlowItem = '' }, { world }) => ({
      [bizFlowItem]: { isOn: world.saleRules.approvedItems.includes(bizFlowItem) ? 1 : 0 },
    }),
  ),
  'GET /approval/getAssigneeSetting': endpoint({ bizFlowType: maybe(text) }, ({ bizFlowType }, { world }) => ({
    assignees: { levelOneRoles: world.saleRules.approvers[bizFlowType === 'refund' ? 'refund' : 'contract'] },
  })),

  'GET /approval/newly/search/taskPage': orderTasks(false),
  'GET /approval/newly/search/proInstPage': orderTasks(true),
  'POST /approval/newly/edit/approveTask': decideTask(orderOfTask, decideOrder),

  'GET /approval/refund/search/taskPage': refundTasks(false),
  'GET /approval/refund/search/proInstPage': refundTasks(true),
  'POST /approval/refund/edit/approveTask': decideTask(refundOfTask, decideRefund),
  'POST /approval/refund/edit/modifyRefundAmount': endpoint(
    { refundNo: text, taskId: id, refundAmount: number },
    ({ refundNo, taskId, refundAmount }, { world }) => {
      const refund = refundOfTask(world, taskId)
      const amount = Math.round(refundAmount)
      if (refund?.refundNo !== refundNo || refund.approval!.result) throw new Refusal('该审批已处理')
      if (amount <= 0 || amount > refund.refundAmount) throw new Refusal('退款金额须大于0，且不超过当前退款金额')
      refund.refundAmount = amount
    },
  ),
} satisfies Requests
