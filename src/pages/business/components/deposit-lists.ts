import { businessApi } from '@/api/business'
import type {
  DepositAccount,
  DepositAccountQuery,
  DepositRechargeQuery,
  DepositRechargeRecord,
  DepositRefundQuery,
  DepositRefundRecord,
  DepositUseQuery,
  DepositUseRecord,
} from '@/api/business'
import { dictApi } from '@/api/dict'
import { one } from '@/components/business/use-record-list'
import type { FilterColumn } from '@/components/common/filter-drawer/filter-column'
import { formatFollowers, joinTagNames } from '@/utils/business-labels'
import { formatDateTime } from '@/utils/date'
import { anyMember, MemberType } from '@/utils/enumerations'
import type { Fact } from '@/utils/grid'
import { leaveInStorage } from '@/utils/hand-over'
import { dayRange } from '@/utils/list-query'
import { createMemberListAdapter } from '@/utils/member-rows'
import { openPage } from '@/utils/navigation'
import { yuan } from './detail/detail-card'
import { memberTypeOptions, type MemberRecordList } from './member-record-list'

const { toRow: holderRow } = createMemberListAdapter(() => [])

export const depositAccountList: MemberRecordList<DepositAccount, DepositAccountQuery> = {
  searchFor: anyMember,
  loadOptions: memberTypeOptions,
  filterColumns: ({ isBrandSystem }, memberTypes) => [
    { key: 'userTypeTagId', title: '会员类型', type: 'radio', options: memberTypes },
    ...(isBrandSystem ? [homeStores] : []),
    { key: 'staffIds', title: '会员跟进人', type: 'selector-staff' },
    { key: 'coachId', title: '私教跟进人', type: 'selector-staff', attrs: one },
  ],
  defaultFilter: () => ({ storeIds: [], staffIds: [] }),
  request: businessApi.getBalancePage,
  toQuery: (filter, { storeIds = filter.storeIds }) => ({
    ...{ useStoreId: '', userId: '', userTypeTagId: '', coachId: '' },
    ...filter,
    storeIds,
  }),
  toRow: (account) => ({
    ...holderRow(account),
    key: account.id,
    record: account,
    tags: joinTagNames(account.userTags),
    grid: [
      { label: '归属门店', value: account.storeName ?? '' },
      { label: '跟进人', value: formatFollowers(account) },
      { label: '定金总余额（￥）', value: yuan(account.totalBalance) },
      { label: '冻结金额（￥）', value: yuan(account.frozenBalance) },
      { label: '可用余额（￥）', value: yuan(account.availableBalance), class: 'figure' },
    ],
  }),
  open(account) {
    leaveInStorage('deposit-business-detail', account)
    openPage('pages/business/deposit-business-detail')
  },
  emptyText: '没有符合条件的定金账户',
}

const homeStores: FilterColumn = { key: 'storeIds', title: '会员归属门店', type: 'selector-store' }

type Movement = DepositRechargeRecord | DepositUseRecord | DepositRefundRecord
const numberOf = (item: Movement) => item.orderNo || ('refundOrderNo' in item ? item.refundOrderNo : '')

/** The three lists of movements are alike but for their fields. */
const movementList = <Item extends Movement, Query>(
  type: 'receive' | 'exchange' | 'refund',
  { factsOf, ...own }: Omit<MemberRecordList<Item, Query>, 'toRow' | 'open'> & { factsOf: (item: Item) => Fact[] },
): MemberRecordList<Item, Query> => ({
  searchFor: [MemberType.CARD_MEMBER, MemberType.PT_MEMBER],
  searchKeys: ['userId'],
  ...own,
  toRow: (item) => ({ ...holderRow(item), key: numberOf(item), record: item, grid: factsOf(item) }),
  open: (item) => openPage('pages/business/deposit-record-detail', { orderNo: numberOf(item), type }),
})

export const depositReceiveList = movementList<DepositRechargeRecord, DepositRechargeQuery>('receive', {
  filterColumns: () => [
    { key: 'contractNo', title: '合同编号', type: 'input' },
    { key: 'receiverStoreIds', title: '收取门店', type: 'selector-store', attrs: one },
    { key: 'payTimeDate', title: '收款时间', type: 'daterange' },
  ],
  request: businessApi.getRechargePage,
  toQuery({ payTimeDate, ...filter }, { storeId }) {
    const [payBeginTime = '', payEndTime = ''] = dayRange(payTimeDate)
    return { userId: '', contractNo: '', receiverStoreIds: '', ...filter, payBeginTime, payEndTime, storeId }
  },
  factsOf: ({ payTime, receiverStoreName, orderAmount }) => [
    { label: '收取时间', value: payTime },
    { label: '收取门店', value: receiverStoreName ?? '' },
    { label: '定金收取余额（￥）', value: yuan(orderAmount), class: 'figure' },
  ],
  emptyText: '暂无定金收取记录',
})

export const depositExchangeList = movementList<DepositUseRecord, DepositUseQuery>('exchange', {
  async loadOptions() {
    const { data } = await dictApi.getDictByGroups({ groups: 'deposit_expense_type' })
    return (data?.deposit_expense_type ?? []).map(({ code, name }) => ({ label: name, value: code }))
  },
  filterColumns: ({ isBrandSystem }, expenseTypes) => [
    { key: 'bizType', title: '兑换业务', type: 'radio', options: expenseTypes },
    { key: 'spuName', title: '兑换商品名称', type: 'selector-product', attrs: { showTabs: false, tabValue: 2 } },
    { key: 'receiverStoreIds', title: '兑换门店', type: 'selector-store', attrs: one },
    { key: 'contractNo', title: '合同编号', type: 'input' },
    ...(isBrandSystem ? [performanceStore] : []),
    { key: 'performanceOwnerId', title: '业绩归属人', type: 'selector-staff', attrs: one },
    { key: 'useTimeDate', title: '兑换时间', type: 'daterange' },
  ],
  request: businessApi.getDepositUsePage,
  toQuery({ useTimeDate, ...filter }, { storeId: performanceStoreId = filter.performanceStoreId ?? '' }) {
    const [useBeginTime = '', useEndTime = ''] = dayRange(useTimeDate)
    return {
      ...{ userId: '', bizType: '', spuName: '', receiverStoreIds: '', contractNo: '', performanceOwnerId: '' },
      ...filter,
      ...{ performanceStoreId, useBeginTime, useEndTime, sort: 'o.pay_time,desc' },
    }
  },
  factsOf: ({ completeTime, spuName, depositAmount }) => [
    { label: '兑换时间', value: formatDateTime(completeTime) },
    { label: '兑换商品', value: spuName },
    { label: '定金抵扣余额（￥）', value: yuan(depositAmount), class: 'figure' },
  ],
  emptyText: '暂无定金兑换记录',
})

const performanceStore: FilterColumn = { key: 'performanceStoreId', title: '业绩归属门店', type: 'selector-store', attrs: one }

export const depositRefundList = movementList<DepositRefundRecord, DepositRefundQuery>('refund', {
  filterColumns: () => [
    { key: 'refundStoreIds', title: '退款门店', type: 'selector-store', attrs: one },
    { key: 'refundTimeDate', title: '退款时间', type: 'daterange' },
  ],
  request: businessApi.getRefundPage,
  toQuery({ refundTimeDate, ...filter }, { storeId }) {
    const [refundBeginTime = '', refundEndTime = ''] = dayRange(refundTimeDate)
    return { userId: '', refundStoreIds: '', ...filter, refundBeginTime, refundEndTime, storeId, sort: 'o.complete_time,desc' }
  },
  factsOf: ({ refundTime, refundStoreName, refundAmount }) => [
    { label: '退款时间', value: formatDateTime(refundTime) },
    { label: '退款门店', value: refundStoreName ?? '' },
    { label: '定金退款金额（￥）', value: yuan(refundAmount), class: 'figure' },
  ],
  emptyText: '暂无定金退款记录',
})
