import {
  approvalApi,
  type EsignConsumptionQuery,
  type EsignConsumptionRecord,
  type EsignDepositQuery,
  type EsignDepositRecord,
  type EsignStoreAccount,
  type EsignStoreQuery,
  type EsignTransferQuery,
  type EsignTransferRecord,
} from '@/api/finance/approval'
import { one, type ListDescription } from '@/components/business/use-record-list'
import type { FilterColumn } from '@/components/common/filter-drawer/filter-column'
import { formatFenPlainOrDash } from '@/utils/display-text'
import { OrderBizType } from '@/utils/enumerations'
import { dayRange } from '@/utils/list-query'
import { createCodes } from '@/utils/lookup'
import { tones, type StatusLook } from '@/utils/tones'

/** A store's account, or a movement of its tickets. */
export interface EsignRow {
  title: string
  status?: StatusLook
  /** Tickets, as they are looked for. */
  amount?: string
  note?: string
  /** The other store of a transfer. */
  toStore?: string
  balance?: string
  foot?: string
}

/** One control of the search row. */
export interface EsignSearch {
  key: string
  type: 'store' | 'member' | 'text'
  placeholder: string
}

export interface EsignList<Item, Query> extends ListDescription<Item, Query, EsignRow> {
  searches: EsignSearch[]
}

const store = (key: string, placeholder: string): EsignSearch => ({ key, type: 'store', placeholder })
const organisation: EsignSearch = { key: 'orgName', type: 'text', placeholder: '企业主体' }
const days = (key: string, title: string): FilterColumn => ({ key, title, type: 'daterange' })

/** Tickets are counted in hundredths. */
const tickets = (count?: number) => formatFenPlainOrDash(count || 0)
const balance = (count?: number) => `余额 ${tickets(count)}`
const sort = 'trade.create_time,desc'

const openTab = 2
const accountStatuses: Record<number, StatusLook | undefined> = {
  1: { text: '待开通', color: tones.waiting },
  2: { text: '开通中', color: tones.waiting },
  3: { text: '已开通', color: tones.done },
}

/** Which stores can have contracts signed on a phone, and for how many they have tickets. */
export const accountList: EsignList<EsignStoreAccount, EsignStoreQuery> = {
  tabs: [
    { key: 1, name: '待开通' },
    { key: openTab, name: '已开通' },
  ],
  tabColumns: 2,
  searches: [store('storeIds', '门店名称'), organisation],
  searchKeys: ['storeIds', 'orgName'],
  defaultFilter: () => ({ storeIds: [] }),
  filterColumns: () => [],
  request: approvalApi.getPageActivateStores,
  toQuery: ({ storeIds, orgName = '' }, { tab }) => ({ storeIds, orgName, activateTab: tab }),
  toRow: (account, { tab }) => ({
    title: account.storeName,
    status: accountStatuses[account.activateStatus],
    note: account.orgName,
    balance: tab === openTab ? `合同券余额 ${tickets(account.ticketCount)}` : undefined,
  }),
  emptyText: '没有符合条件的门店',
}

const topUps: EsignList<EsignDepositRecord, EsignDepositQuery> = {
  searches: [store('storeIds', '门店名称'), organisation],
  searchKeys: ['storeIds', 'orgName'],
  filterColumns: () => [days('payTime', '充值时间')],
  request: approvalApi.getPageDepositRecords,
  toQuery({ payTime, ...filter }) {
    const [payTimeBegin, payTimeEnd] = dayRange(payTime)
    return { ...filter, payTimeBegin, payTimeEnd, sort }
  },
  toRow: (record) => ({
    title: '合同券充值',
    amount: `+${tickets(record.ticketsCount)}`,
    note: record.orgName,
    balance: balance(record.afterCount),
    foot: record.payTime,
  }),
  emptyText: '暂无充值记录',
}

const EsignConsumptionType = createCodes({
  IDENTITY: [1, '实名认证消耗'],
  INTENT: [2, '意愿认证消耗'],
  SIGNATURE: [3, '合同签署消耗'],
  HANDWRITING: [4, '笔记校验消耗'],
})
const { BUY, DEPOSIT } = OrderBizType
const businesses = OrderBizType.options
  .filter(({ value }) => value >= BUY && value <= DEPOSIT)
  .map(({ label, value }) => ({ label: value === DEPOSIT ? '定金' : label, value }))

const uses: EsignList<EsignConsumptionRecord, EsignConsumptionQuery> = {
  searches: [{ key: 'userId', type: 'member', placeholder: '会员名称' }, store('storeIds', '门店名称')],
  searchKeys: ['userId', 'storeIds'],
  filterColumns: () => [
    { key: 'contractNo', title: '合同编号', type: 'input' },
    { key: 'bizType', title: '业务类型', type: 'radio', options: businesses },
    days('consumptionTime', '消耗时间'),
  ],
  request: approvalApi.getPageConsumptionRecords,
  toQuery({ consumptionTime, ...filter }) {
    const [consumptionTimeBegin, consumptionTimeEnd] = dayRange(consumptionTime)
    return { ...filter, consumptionTimeBegin, consumptionTimeEnd, sort }
  },
  toRow: ({ storeName, name = '', phone = '', ...record }) => ({
    title: (EsignConsumptionType.get(record.type) ?? '') + (record.contractNo ? `（${record.contractNo}）` : ''),
    amount: `${tickets(record.ticketsCount)}份`,
    note: [storeName, `${name} ${phone}`.trim()].filter(Boolean).join(' | '),
    balance: balance(record.afterCount),
    foot: [record.bizTypeName, record.consumptionTime].filter(Boolean).join(' '),
  }),
  emptyText: '暂无消耗记录',
}

const transfers: EsignList<EsignTransferRecord, EsignTransferQuery> = {
  searches: [store('fromStoreIds', '转出门店'), store('toStoreIds', '转入门店')],
  searchKeys: ['fromStoreIds', 'toStoreIds'],
  filterColumns: () => [
    { key: 'createUser', title: '划拨操作人', type: 'selector-staff', attrs: { valueKey: 'operatorId', ...one } },
    days('createTime', '划拨时间'),
  ],
  request: approvalApi.getPageTransferRecords,
  toQuery({ createTime, ...filter }) {
    const [createTimeBegin, createTimeEnd] = dayRange(createTime)
    return { ...filter, createTimeBegin, createTimeEnd, sort }
  },
  toRow: (record) => ({
    title: '合同券划拨',
    amount: `${tickets(record.ticketsCount)}份`,
    note: record.fromStoreName,
    toStore: record.toStoreName,
    foot: [record.createUserName, record.createTime].filter(Boolean).join(' | '),
  }),
  emptyText: '暂无划拨记录',
}

export const recordTabs = [
  { key: 1, name: '充值记录', list: topUps },
  { key: 2, name: '消耗记录', list: uses },
  { key: 3, name: '划拨记录', list: transfers },
]
