import { contractApi, type Contract, type ContractQuery } from '@/api/finance/contract'
import { one, type ListDescription } from '@/components/business/use-record-list'
import type { DetailFact } from '@/components/common/fact-cards'
import { toOptions } from '@/components/common/filter-drawer/filter-column'
import { formatDateTime } from '@/utils/date'
import { isPresent } from '@/utils/display-text'
import { ContractStatus, ContractSignType, anyMember, OrderBizType } from '@/utils/enumerations'
import type { Fact } from '@/utils/grid'
import { dayRange } from '@/utils/list-query'
import { fenToYuan } from '@/utils/money'
import { storedFileName } from '@/utils/stored-file'
import type { StatusLook } from '@/utils/tones'

const { APPROVING, REJECTED, SIGNING, MAKING, IN_FORCE, REVOKED, ENDED } = ContractStatus
const waiting = [APPROVING, SIGNING, MAKING]
const { BUY, RENEW, UPGRADE, DEPOSIT } = OrderBizType

export const contractStatus = ({ contractStatus: code }: Contract): StatusLook => ({
  text: ContractStatus.get(code) ?? '',
  color: waiting.includes(code) ? '#ff7700' : code === IN_FORCE ? '#52c41a' : '#ff2e1f',
})

export const signTypeTag = ({ signType }: Contract) =>
  signType === ContractSignType.PAPER ? { name: '纸质合同', color: '#6b3fc0' } : { name: '电子合同', color: '#007a8c' }

const productOf = ({ bizType, spuName }: Contract) => (bizType === DEPOSIT ? '定金' : spuName)
const money = (fen: number | undefined, blank: string) => (isPresent(fen) ? fenToYuan(fen) : blank)

/** What a card tells of a contract depends on how far it is. */
function cardFacts(contract: Contract): Fact[] {
  const code = contract.contractStatus
  const when = (codes: number[], label: string, value?: string, long = true) =>
    codes.includes(code) ? [{ label, value: value ?? '', class: long ? 'wide' : '' }] : []
  return [
    { label: '业务类型', value: contract.bizTypeName },
    { label: '成交价', value: money(contract.orderAmount, ''), class: 'sum' },
    { label: '产品名称', value: productOf(contract) ?? '', class: 'wide' },
    ...when([REJECTED], '审批时间', formatDateTime(contract.approveTime)),
    ...when([REJECTED], '未通过原因', contract.approveComment),
    ...when([SIGNING, IN_FORCE, ENDED], '签约门店', contract.receiverStoreName, false),
    ...when([APPROVING, SIGNING], '归属门店', contract.performanceStoreName, false),
    ...when([IN_FORCE, REVOKED, ENDED], '签约时间', formatDateTime(contract.signTime)),
    ...when([ENDED], '到期时间', formatDateTime(contract.endTime)),
    ...when([REVOKED], '撤销时间', formatDateTime(contract.cancelTime)),
    ...when([REVOKED], '撤销原因', contract.cancelReason),
  ]
}

export interface ContractRow {
  contract: Contract
  facts: Fact[]
}

export const contractList: ListDescription<Contract, ContractQuery, ContractRow> = {
  tabs: ContractStatus.filter(({ id }) => id !== MAKING).map(({ id, name }) => ({ key: id, name })),
  searchFor: anyMember,
  searchKeys: ['userId'],
  filterColumns: ({ isBrandSystem }) => [
    ...(isBrandSystem ? [{ key: 'receiverStoreId', title: '签约门店', type: 'selector-store', attrs: one } as const] : []),
    { key: 'staffId', title: '会员跟进人', type: 'selector-staff', attrs: one },
    { key: 'coachId', title: '私教跟进人', type: 'selector-staff', attrs: one },
    {
      key: 'signType',
      title: '签约方式',
      type: 'radio',
      options: toOptions([
        { id: ContractSignType.ONLINE, name: '电子合同' },
        { id: ContractSignType.PAPER, name: '线下签署' },
      ]),
    },
    { key: 'contractNo', title: '合同编号', type: 'input' },
    { key: 'bizType', title: '业务类型', type: 'radio', options: OrderBizType.options.filter(({ value }) => value && value <= DEPOSIT) },
    { key: 'spuName', title: '产品名称', type: 'input' },
    { key: 'createTime', title: '生成时间', type: 'daterange' },
    {
      key: 'hasPdf',
      title: '合同附件',
      type: 'radio',
      options: toOptions([
        { id: 1, name: '有' },
        { id: 2, name: '无' },
      ]),
    },
  ],
  request: contractApi.page,
  toQuery({ createTime, ...filter }, { tab: contractStatus, storeId: performanceStoreId }) {
    const [contractCreateTimeBegin = '', contractCreateTimeEnd = ''] = dayRange(createTime)
    const times = { contractCreateTimeBegin, contractCreateTimeEnd, sort: 'ctr.create_time,desc' }
    return { userId: '', staffId: '', contractNo: '', spuName: '', ...filter, ...times, contractStatus, performanceStoreId }
  },
  toRow: (contract) => ({ contract, facts: cardFacts(contract) }),
  emptyText: '没有符合条件的合同',
}

const blank = '--'
const time = (value?: string) => formatDateTime(value) || blank

/** What was agreed and paid. */
export function moneyFacts(contract: Contract, openOrder: () => void): DetailFact[] {
  const { bizType, orderNo } = contract
  const isDeposit = bizType === DEPOSIT
  const isPurchase = [BUY, RENEW, UPGRADE].includes(bizType)
  const only = (isShown: boolean, ...facts: DetailFact[]) => (isShown ? facts : [])
  return [
    { label: '合同编号', value: contract.contractNo || blank },
    { label: '订单编号', value: orderNo || blank, open: orderNo ? openOrder : undefined },
    { label: '业务类型', value: contract.bizTypeName || blank },
    { label: '产品名称', value: productOf(contract) || blank },
    ...only(
      !isDeposit,
      { label: '合同原价', value: money(contract.originPrice, blank) },
      { label: '合同售价', value: money(contract.salePrice, blank) },
    ),
    ...only(isPurchase, { label: '代金券抵扣金额', value: money(contract.couponAmount, blank) }),
    { label: '合同成交价', value: money(contract.orderAmount, blank) },
    ...only(
      isPurchase,
      { label: '积分抵扣金额', value: blank },
      { label: '定金抵扣金额', value: money(contract.depositAmount, blank) },
    ),
    { label: '实付金额', value: money(isDeposit ? contract.orderAmount : contract.payAmount, blank), isTotal: true },
  ]
}

/** A fact that takes half a line, or one of its own. */
export interface PartyFact {
  label: string
  value: string
  isWide?: boolean
}

/** Who signed with whom, and when. */
export function partyFacts(contract: Contract): PartyFact[] {
  const half = (label: string, value?: string) => ({ label, value: value || blank })
  const wide = (label: string, value?: string) => ({ ...half(label, value), isWide: true })
  const endTime = contract.bizType === DEPOSIT ? blank : formatDateTime(contract.endTime) || '不限'
  return [
    half('会员姓名', contract.name),
    half('联系方式', contract.phone),
    half('签约门店', contract.receiverStoreName),
    half('签约方式', ContractSignType.get(contract.signType)),
    half('业绩归属门店', contract.performanceStoreName),
    half('业绩归属人', contract.performanceOwnerName),
    half('会员跟进人', contract.staffName),
    half('私教跟进人', contract.coachName),
    wide('生成时间', time(contract.orderCreateTime)),
    wide('签约时间', time(contract.signTime)),
    wide('到期时间', endTime),
    ...(contract.contractStatus === REVOKED
      ? [
          wide('退款金额', money(contract.refundAmount, blank)),
          wide('退款时间', time(contract.refundTime)),
          wide('退款状态', '退款成功'),
          wide('撤销原因', contract.cancelReason),
        ]
      : []),
    ...(contract.contractStatus === REJECTED
      ? [
          wide('审批人', contract.approverName),
          wide('审批时间', time(contract.approveTime)),
          wide('未通过原因', contract.approveComment),
        ]
      : []),
  ]
}

/** The document to read and to load, or a word that says why there is none. */
export function attachmentOf({ signType, contractStatus: code, pdf }: Contract) {
  const isElectronic = signType === ContractSignType.ONLINE
  if (isElectronic && [APPROVING, REJECTED].includes(code)) return undefined
  if (isElectronic && code === SIGNING) return { text: '等待会员在会员端签署合同' }
  if (!pdf || code === REVOKED) return { text: '无' }
  return { text: storedFileName(pdf) || '合同.pdf', isFile: true }
}
