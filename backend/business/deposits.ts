import type { DepositAccount, DepositRechargeRecord, DepositRefundRecord, DepositUseRecord } from '../../src/api/business'
import { RefundEvent } from '../../src/utils/enumerations/finance'
import { endpoint, type Requests } from '../endpoint'
import { id, ids, maybe, paging, text } from '../fields'
import { holdsText, isOneOf, isWithin, matches, pageOf } from '../lists'
import { keepersOf, simpleRow, tagsOf } from '../member/rows'
import { personOf, staffName, storeName } from '../names'
import { dictionaries } from '../world/dictionaries'
import { balanceOf } from '../world/order/deposits'
import type { Deposit, Order, Refund } from '../world/order/sales'
import type { World } from '../world/world'

const taken = 5

function showAccount(world: World, { id: accountId, userId }: Deposit): DepositAccount {
  const person = personOf(world, userId)!
  return {
    ...simpleRow(person),
    ...keepersOf(world, person),
    id: accountId,
    userTags: tagsOf(world, person.typeTagIds).map(({ name }) => ({ name })),
    ...balanceOf(world, userId),
  }
}

function holder(world: World, userId: number) {
  const person = personOf(world, userId)!
  return { ...simpleRow(person), customerTags: tagsOf(world, person.tagIds) }
}

const showReceipt = (world: World, order: Order): DepositRechargeRecord => ({
  ...holder(world, order.userId),
  orderNo: order.orderNo,
  payTime: order.payTime!,
  receiverStoreName: storeName(world, order.receiverStoreId),
  orderAmount: order.orderAmount,
  afterTotalAmount: order.balanceAfter!,
  contractNo: order.contract?.contractNo,
})

const expenseTypeOf = ({ bizType }: Order) => dictionaries.deposit_expense_type[bizType - 1]

const showUse = (world: World, order: Order): DepositUseRecord => ({
  ...holder(world, order.userId),
  orderNo: order.orderNo,
  completeTime: order.completeTime!,
  spuName: order.spuName,
  bizTypeName: expenseTypeOf(order)?.name ?? '',
  receiverStoreName: storeName(world, order.receiverStoreId),
  contractNo: order.contract?.contractNo,
  originPrice: order.originPrice,
  salePrice: order.salePrice,
  dealPrice: order.orderAmount,
  depositAmount: order.depositAmount,
  payAmount: order.payAmount,
  totalBalance: order.balanceAfter!,
  performanceStoreName: storeName(world, order.performanceStoreId),
  performanceOwnerName: staffName(world, order.performanceOwnerId),
})

const showRepayment = (world: World, refund: Refund): DepositRefundRecord => ({
  ...holder(world, refund.userId),
  orderNo: refund.refundNo,
  refundOrderNo: refund.refundNo,
  refundTime: refund.completeTime!,
  refundStoreName: storeName(world, refund.storeId),
  refundAmount: refund.refundAmount,
  afterTotalAmount: refund.balanceAfter!,
  refundReason: refund.reason,
})

const movement = { ...paging, orderNo: maybe(text), userId: maybe(id) }

export const depositRequests = {
  'GET /deposit/search/balancePage': endpoint(
    {
      ...paging,
      storeIds: maybe(ids),
      userId: maybe(id),
      userTypeTagId: maybe(id),
      staffIds: maybe(ids),
      coachId: maybe(id),
      useStoreId: maybe(id),
    },
    ({ page, size, storeIds, userId, userTypeTagId, staffIds, coachId }, { world }) => {
      const accounts = world.deposits.filter((deposit) => {
        const person = personOf(world, deposit.userId)!
        return (
          matches(person, { userId, coachId }) &&
          isOneOf(person.storeId, storeIds) &&
          isOneOf(person.staffId, staffIds) &&
          (!userTypeTagId || person.typeTagIds.includes(userTypeTagId))
        )
      })
      const found = pageOf(accounts, { page, size, sort: 'id,desc' })
      return { ...found, records: found.records.map((account) => showAccount(world, account)) }
    },
  ),

  'GET /deposit/search/rechargePage': endpoint(
    {
      ...movement,
      storeId: maybe(id),
      contractNo: maybe(text),
      receiverStoreIds: maybe(ids),
      payBeginTime: maybe(text),
      payEndTime: maybe(text),
    },
    ({ page, size, orderNo, userId, storeId, contractNo, receiverStoreIds, payBeginTime, payEndTime }, { world }) => {
      const orders = world.orders.filter(
        (order) =>
          order.bizType === taken &&
          order.balanceAfter !== undefined &&
          matches(order, { orderNo, userId, receiverStoreId: storeId }) &&
          isOneOf(order.receiverStoreId, receiverStoreIds) &&
          holdsText(order.contract?.contractNo, contractNo) &&
          isWithin(order.payTime, payBeginTime, payEndTime),
      )
      const found = pageOf(orders, { page, size, sort: 'pay_time,desc' })
      return { ...found, records: found.records.map((order) => showReceipt(world, order)) }
    },
  ),

  'GET /deposit/search/depositUsePage': endpoint(
    {
      ...movement,
      contractNo: maybe(text),
      receiverStoreIds: maybe(ids),
      spuName: maybe(id),
      bizType: maybe(text),
      performanceOwnerId: maybe(id),
      performanceStoreId: maybe(id),
      useBeginTime: maybe(text),
      useEndTime: maybe(text),
    },
    ({ page, size, sort, contractNo, receiverStoreIds, spuName: spuId, bizType, useBeginTime, useEndTime, ...take }, { world }) => {
      const { orderNo, userId, performanceOwnerId, performanceStoreId } = take
      const orders = world.orders.filter(
        (order) =>
          order.depositAmount > 0 &&
          order.balanceAfter !== undefined &&
          matches(order, { orderNo, userId, performanceOwnerId, performanceStoreId, spuId }) &&
          isOneOf(order.receiverStoreId, receiverStoreIds) &&
          (!bizType || expenseTypeOf(order)?.code === bizType) &&
          holdsText(order.contract?.contractNo, contractNo) &&
          isWithin(order.completeTime, useBeginTime, useEndTime),
      )
      const found = pageOf(orders, { page, size, sort })
      return { ...found, records: found.records.map((order) => showUse(world, order)) }
    },
  ),

  'GET /deposit/search/refundPage': endpoint(
    {
      ...movement,
      refundOrderNo: maybe(text),
      storeId: maybe(id),
      refundStoreIds: maybe(ids),
      refundBeginTime: maybe(text),
      refundEndTime: maybe(text),
    },
    ({ page, size, sort, orderNo: refundNo, userId, storeId, refundStoreIds, refundBeginTime, refundEndTime }, { world }) => {
      const refunds = world.refunds.filter(
        (refund) =>
          refund.refundEvent === RefundEvent.DEPOSIT &&
          refund.balanceAfter !== undefined &&
          matches(refund, { refundNo, userId, storeId }) &&
          isOneOf(refund.storeId, refundStoreIds) &&
          isWithin(refund.completeTime, refundBeginTime, refundEndTime),
      )
      const found = pageOf(refunds, { page, size, sort })
      return { ...found, records: found.records.map((refund) => showRepayment(world, refund)) }
    },
  ),
} satisfies Requests
