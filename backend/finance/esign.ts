import type {
  EsignConsumptionRecord,
  EsignDepositRecord,
  EsignStoreAccount,
  EsignTransferRecord,
} from '../../src/api/finance/esign'
import { OrderBizType } from '../../src/utils/enumerations/order'
import { endpoint, type Requests } from '../endpoint'
import { id, ids, maybe, paging, text, whole } from '../fields'
import { holdsText, isOneOf, isWithin, matches, showPage } from '../lists'
import { operatorName, personOf, storeName } from '../names'
import type { EsignAccount } from '../world/finance/esign'
import type { World } from '../world/world'

const openTab = 2
const open = 3

const accountOf = ({ esignAccounts }: World, storeId: number) => esignAccounts.find((account) => account.storeId === storeId)
const orgName = (world: World, storeId: number) => accountOf(world, storeId)?.orgName ?? ''

const showAccount = (world: World, { id: _own, storeId, ...account }: EsignAccount): EsignStoreAccount => ({
  ...account,
  storeName: storeName(world, storeId) ?? '',
})

const movedAt = ({ createTime }: { createTime: string }) => createTime

export const esignRequests = {
  'GET /premiumApp/common/balanceAccount': endpoint({ storeId: id, appCode: text }, ({ storeId }, { world }) => {
    const account = accountOf(world, storeId)
    return account && { id: account.id, ticketCount: account.ticketCount }
  }),

  'GET /esign/search/pageActivateStores': endpoint(
    { ...paging, orgName: maybe(text), storeIds: maybe(ids), activateTab: whole },
    ({ orgName, storeIds, activateTab, ...order }, { world }) => {
      const rows = world.esignAccounts.filter(
        (account) =>
          (account.activateStatus === open) === (activateTab === openTab) &&
          isOneOf(account.storeId, storeIds) &&
          holdsText(account.orgName, orgName),
      )
      return showPage(
        rows,
        order,
        () => '',
        (account) => showAccount(world, account),
      )
    },
  ),

  'GET /esign/search/pageDepositRecords': endpoint(
    { ...paging, orgName: maybe(text), storeIds: maybe(ids), payTimeBegin: maybe(text), payTimeEnd: maybe(text) },
    (take, { world }) => {
      const rows = world.ticketTopUps.filter(
        ({ storeId, createTime }) =>
          isOneOf(storeId, take.storeIds) &&
          holdsText(orgName(world, storeId), take.orgName) &&
          isWithin(createTime, take.payTimeBegin, take.payTimeEnd),
      )
      return showPage(rows, take, movedAt, ({ storeId, ticketsCount, afterCount, createTime }): EsignDepositRecord => ({
        ticketsCount,
        afterCount,
        orgName: orgName(world, storeId),
        payTime: createTime,
      }))
    },
  ),

  'GET /esign/search/pageConsumptionRecords': endpoint(
    {
      ...paging,
      userId: maybe(id),
      storeIds: maybe(ids),
      contractNo: maybe(text),
      bizType: maybe(whole),
      consumptionTimeBegin: maybe(text),
      consumptionTimeEnd: maybe(text),
    },
    ({ userId, storeIds, contractNo, bizType, ...take }, { world }) => {
      const orders = new Map(world.orders.map((order) => [order.orderNo, order]))
      const rows = world.ticketUses
        .map((use) => ({ ...use, order: orders.get(use.orderNo)! }))
        .filter(
          ({ order, storeId, createTime }) =>
            matches(order, { userId, bizType }) &&
            isOneOf(storeId, storeIds) &&
            holdsText(order.contract!.contractNo, contractNo) &&
            isWithin(createTime, take.consumptionTimeBegin, take.consumptionTimeEnd),
        )
      return showPage(
        rows,
        take,
        movedAt,
        ({ order, storeId, type, ticketsCount, afterCount, createTime }): EsignConsumptionRecord => {
          const person = personOf(world, order.userId)
          return {
            type,
            contractNo: order.contract!.contractNo,
            ticketsCount,
            afterCount,
            storeName: storeName(world, storeId) ?? '',
            name: person?.name,
            phone: person?.phone,
            bizTypeName: OrderBizType.get(order.bizType),
            consumptionTime: createTime,
          }
        },
      )
    },
  ),

  'GET /esign/search/pageTransferRecords': endpoint(
    {
      ...paging,
      fromStoreIds: maybe(ids),
      toStoreIds: maybe(ids),
      createUser: maybe(id),
      createTimeBegin: maybe(text),
      createTimeEnd: maybe(text),
    },
    ({ fromStoreIds, toStoreIds, createUser, ...take }, { world }) => {
      const rows = world.ticketTransfers.filter(
        (transfer) =>
          isOneOf(transfer.fromStoreId, fromStoreIds) &&
          isOneOf(transfer.toStoreId, toStoreIds) &&
          matches(transfer, { createUser }) &&
          isWithin(transfer.createTime, take.createTimeBegin, take.createTimeEnd),
      )
      return showPage(
        rows,
        take,
        movedAt,
        ({ fromStoreId, toStoreId, ticketsCount, createTime, createUser }): EsignTransferRecord => ({
          ticketsCount,
          fromStoreName: storeName(world, fromStoreId) ?? '',
          toStoreName: storeName(world, toStoreId) ?? '',
          createUserName: operatorName(world, createUser) ?? '',
          createTime,
        }),
      )
    },
  ),
} satisfies Requests
