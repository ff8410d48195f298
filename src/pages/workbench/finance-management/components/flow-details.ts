import { financeFlowApi, type ExpenseFlow, type IncomeFlow } from '@/api/finance/flow'
import type { DetailFact } from '@/components/common/fact-cards'
import { formatDateTime } from '@/utils/date'
import { ExpenseFlowType, IncomeFlowType, PaymentType } from '@/utils/enumerations'
import { fenToYuan } from '@/utils/money'
import { firstOf } from '@/utils/records-of'
import { expensePerson, incomePerson, personOpener, type FlowPerson } from './flow-person'

const blank = '--'
const line = (label: string, value?: string): DetailFact => ({ label, value: value || blank })
const personLine = (label: string, person: FlowPerson): DetailFact => ({ ...line(label, person.name), open: personOpener(person) })

/** Ids travel as a list, or joined by commas: as text both are the same. */
const paymentNames = (types: IncomeFlow['paymentType'] = '') =>
  String(types)
    .split(',')
    .map((type) => PaymentType.get(Number(type)))
    .filter(Boolean)
    .join('、')

const incomeFacts = (flow: IncomeFlow): DetailFact[] => [
  line('财务流水号', flow.financeNo),
  line('订单编号', flow.incomeBizNo),
  line('支付交易号', flow.paymentNo),
  line('业务类型', IncomeFlowType.get(flow.orderBizType)),
  line('产品名称', flow.productName),
  personLine('付款人', incomePerson(flow)),
  line('联系方式', flow.payerPhone),
  line('付款方式', paymentNames(flow.paymentType)),
  line('收款门店', flow.receiverStoreName),
  { label: '收入金额(￥)', value: fenToYuan(Number(flow.amount)), isTotal: true },
  line('收入时间', formatDateTime(flow.tradeTime)),
  line('备注', flow.remark || '无'),
]

const expenseFacts = (flow: ExpenseFlow): DetailFact[] => [
  line('财务流水号', flow.financeNo),
  line('订单编号', flow.bizNo),
  line('业务类型', ExpenseFlowType.get(flow.bizType)),
  line('产品名称', flow.productName),
  line('付款方门店', flow.payerStoreName),
  personLine('收款人', expensePerson(flow)),
  line('联系方式', flow.receiverPhone),
  { label: '支出金额(￥)', value: fenToYuan(Number(flow.amount)), isTotal: true },
  line('交易时间', formatDateTime(flow.tradeTime)),
  line('备注', flow.remark || '无'),
]

const [income, expense] = ['0', '1']

/** What the page of a flow shows. */
export async function loadFlow(type: string | undefined, financeNo: string) {
  const query = { page: 1, size: 1, financeNo }
  let data: DetailFact[] | null = null
  if (type === income) {
    const { data: flow } = await firstOf(financeFlowApi.getTradeIncomePage(query))
    data = flow && incomeFacts(flow)
  } else if (type === expense) {
    const { data: flow } = await firstOf(financeFlowApi.getTradeExpendPage(query))
    data = flow && expenseFacts(flow)
  }
  return { code: 0, data }
}
