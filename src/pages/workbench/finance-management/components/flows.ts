import { financeFlowApi, type ExpenseFlow, type ExpenseFlowQuery, type IncomeFlow, type IncomeFlowQuery } from '@/api/finance/flow'
import { one, type ListDescription } from '@/components/business/use-record-list'
import type { FilterColumn } from '@/components/common/filter-drawer/filter-column'
import { dateFormats, formatDate } from '@/utils/date'
import { parseOptionalNumber } from '@/utils/display-text'
import { ExpenseFlowType, IncomeFlowType, anyMember, PaymentType } from '@/utils/enumerations'
import type { Fact } from '@/utils/grid'
import { dayRange } from '@/utils/list-query'
import { fenToYuan } from '@/utils/money'
import { openPage } from '@/utils/navigation'
import { expensePerson, incomePerson, type FlowPerson } from './flow-person'

/** Money that came in or went out, in its list. */
export interface FlowRow {
  key: string
  icon: string
  person: FlowPerson
  facts: Fact[]
  remark?: string
  open: () => void
}

export type FlowList<Item, Query> = ListDescription<Item, Query, FlowRow>

const blank = '--'
function amountOf(amount: IncomeFlow['amount']) {
  const fen = parseOptionalNumber(amount)
  return fen === undefined ? blank : `¥${fenToYuan(fen)}`
}
const wide = (label: string, value?: string) => ({ label, value: value || blank, class: 'wide' })
const text = (key: string, title: string): FilterColumn => ({ key, title, type: 'input' })
const openFlow = (type: 0 | 1, id: string) => id && openPage('pages/workbench/finance-management/flow-detail', { type, id })

const incomes: FlowList<IncomeFlow, IncomeFlowQuery> = {
  searchFor: anyMember,
  searchPlaceholder: '请选择付款人',
  searchKeys: ['userId'],
  filterColumns: ({ isBrandSystem }) => [
    text('financeNo', '财务流水号'),
    text('incomeBizNo', '订单编号'),
    text('paymentNo', '支付交易号'),
    { key: 'orderBizType', title: '业务类型', type: 'radio', options: IncomeFlowType.options },
    text('productName', '产品名称'),
    text('payerPhone', '联系方式'),
    { key: 'paymentType', title: '付款方式', type: 'radio', options: PaymentType.options },
    ...(isBrandSystem ? [{ key: 'receiverStoreId', title: '收款门店', type: 'selector-store', attrs: one } as const] : []),
    { key: 'tradeTime', title: '付款时间', type: 'daterange' },
  ],
  request: financeFlowApi.getTradeIncomePage,
  toQuery({ tradeTime, userId: payerId, ...filter }, { storeId: receiverStoreId = filter.receiverStoreId }) {
    const [tradeTimeStartTime, tradeTimeEndTime] = dayRange(tradeTime)
    return { ...filter, payerId, receiverStoreId, tradeTimeStartTime, tradeTimeEndTime, sort: 'pti.create_time,desc' }
  },
  toRow: (flow, { isBrandSystem }) => ({
    key: flow.financeNo,
    icon: '/static/finance/flow-expend-icon.png',
    person: incomePerson(flow),
    facts: [
      { label: '业务类型', value: IncomeFlowType.get(flow.orderBizType) ?? blank },
      { label: '收入金额', value: amountOf(flow.amount), class: 'sum' },
      wide('产品名称', flow.productName),
      wide('付款时间', formatDate(flow.tradeTime, dateFormats.DATETIME_FULL)),
      ...(isBrandSystem ? [wide('收款门店', flow.receiverStoreName)] : []),
    ],
    remark: flow.remark,
    open: () => openFlow(0, flow.financeNo),
  }),
  emptyText: '没有符合条件的收入',
}

const expenses: FlowList<ExpenseFlow, ExpenseFlowQuery> = {
  searchFor: anyMember,
  searchPlaceholder: '请选择收款人',
  searchKeys: ['userId'],
  filterColumns: ({ isBrandSystem }) => [
    text('financeNo', '财务流水号'),
    text('bizNo', '订单编号'),
    { key: 'bizType', title: '业务类型', type: 'radio', options: ExpenseFlowType.options },
    text('productName', '产品名称'),
    ...(isBrandSystem ? [{ key: 'payerStoreId', title: '付款门店', type: 'selector-store', attrs: one } as const] : []),
    text('receiverPhone', '联系方式'),
    { key: 'tradeTime', title: '交易时间', type: 'daterange' },
  ],
  request: financeFlowApi.getTradeExpendPage,
  toQuery({ tradeTime, userId: receiverId, ...filter }, { storeId: payerStoreId = filter.payerStoreId }) {
    const [tradeTimeStartTime, tradeTimeEndTime] = dayRange(tradeTime)
    return { ...filter, receiverId, payerStoreId, tradeTimeStartTime, tradeTimeEndTime, sort: 'fte.create_time,desc' }
  },
  toRow: (flow) => ({
    key: flow.financeNo,
    icon: '/static/finance/flow-income-icon.png',
    person: expensePerson(flow),
    facts: [
      { label: '业务类型', value: ExpenseFlowType.get(flow.bizType) ?? blank },
      { label: '支出金额', value: amountOf(flow.amount), class: 'sum' },
      wide('产品名称', flow.productName),
      wide('交易时间', formatDate(flow.tradeTime, dateFormats.DATETIME_FULL)),
      wide('付款门店', flow.payerStoreName),
    ],
    remark: flow.remark,
    open() {
      if (flow.bizType !== ExpenseFlowType.CANCEL) openFlow(1, flow.financeNo)
      else if (flow.bizNo) openPage('pages/business/sign-contract-detail', { id: flow.bizNo })
    },
  }),
  emptyText: '没有符合条件的支出',
}

export const flowTabs = [
  { key: 0, name: '收入', list: incomes },
  { key: 1, name: '支出', list: expenses },
] as const
