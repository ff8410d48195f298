import { approvalApi, type WriteOffQuery, type WriteOffRecord } from '@/api/finance/approval'
import { cardTagOptions } from '@/components/business/card-tag-options'
import type { ListDescription } from '@/components/business/use-record-list'
import type { DetailFact } from '@/components/common/fact-cards'
import { toOptions } from '@/components/common/filter-drawer/filter-column'
import { useConfigStore } from '@/store/modules/config.store'
import { ConfigValueUtil } from '@/utils/config-value'
import { formatFenPlainOrDash } from '@/utils/display-text'
import { GroupBuyPlatform, MemberType, VerifyChannel, WriteOffStatus } from '@/utils/enumerations'
import type { Fact } from '@/utils/grid'
import { dayRange } from '@/utils/list-query'
import { tones } from '@/utils/tones'

const blank = '--'
export const writeOffStatus = ({ verifyStatus }: WriteOffRecord) => {
  const text = WriteOffStatus.get(verifyStatus)
  return text ? { text, color: tones.done } : undefined
}

/** Sent as an empty text until something is chosen. */
const unset = {
  userId: '',
  userTagId: '',
  receiptCode: '',
  channel: '',
  verifyChannel: '',
  channelProductName: '',
  spuName: '',
  cardTag: '',
} as const

/** Redeemed vouchers. */
export const writeOffList: ListDescription<WriteOffRecord, WriteOffQuery, { record: WriteOffRecord; facts: Fact[] }> = {
  searchFor: [MemberType.CARD_MEMBER, MemberType.PT_MEMBER],
  searchKeys: ['userId'],
  async loadOptions() {
    const [tags] = await Promise.all([cardTagOptions(), useConfigStore().getMemberTypes()])
    return tags
  },
  filterColumns: ({ isBrandSystem }, cardTags) => [
    { key: 'receiptCode', title: '劵码/订单', type: 'input' },
    { key: 'channel', title: '团购渠道', type: 'radio', options: GroupBuyPlatform.options },
    { key: 'userTagId', title: '核销用户身份', type: 'radio', options: toOptions(useConfigStore().memberTypes) },
    { key: 'channelProductName', title: '团购商品', type: 'input' },
    { key: 'spuName', title: '系统商品', type: 'input' },
    { key: 'cardTag', title: '标签', type: 'radio', options: cardTags },
    { key: 'verifyChannel', title: '核销方式', type: 'radio', options: VerifyChannel.options },
    { key: 'verifyTime', title: '核销时间', type: 'daterange' },
    ...(isBrandSystem ? [{ key: 'storeIds', title: '核销门店', type: 'selector-store' } as const] : []),
  ],
  defaultFilter: () => ({ storeIds: [] }),
  request: approvalApi.getVerificaPage,
  toQuery({ verifyTime, ...filter }, { storeId: storeIds = filter.storeIds }) {
    const [verifyBeginTime = '', verifyEndTime = ''] = dayRange(verifyTime)
    return { ...unset, ...filter, storeIds, verifyBeginTime, verifyEndTime }
  },
  toRow: (record) => ({
    record,
    facts: [
      { label: '核销金额：', value: record.verifyAmount ? formatFenPlainOrDash(record.verifyAmount) : '0.00', class: 'wide sum' },
      { label: '团购渠道：', value: GroupBuyPlatform.get(record.channel) ?? blank, class: 'wide' },
      { label: '核销门店：', value: record.storeName || blank, class: 'wide' },
      { label: '核销时间：', value: record.verifyTime || blank, class: 'wide' },
    ],
  }),
  emptyText: '暂无核销记录',
}

/** The product's tag, or the one that it had when it was redeemed. */
function tagOf({ cardTagName, productSnapshot }: WriteOffRecord) {
  const snapshot = ConfigValueUtil.safeParse(productSnapshot) as { cardTagName?: string } | undefined
  return cardTagName || snapshot?.cardTagName || blank
}

export const writeOffFacts = (record: WriteOffRecord): DetailFact[] => [
  { label: '核销时间', value: record.verifyTime },
  { label: '团购渠道', value: GroupBuyPlatform.get(record.channel) },
  { label: '券码/订单', value: record.receiptCode },
  { label: '核销用户身份', value: record.userTypes?.map(({ name }) => name).join(',') ?? blank },
  { label: '团购商品', value: record.channelProductName },
  { label: '系统商品', value: record.spuName },
  { label: '标签', value: tagOf(record) },
  { label: '核销门店', value: record.storeName },
  { label: '核销方式', value: VerifyChannel.get(record.verifyChannel) },
  { label: '核销状态', value: blank, status: writeOffStatus(record) },
  { label: '核销金额（¥）', value: formatFenPlainOrDash(record.verifyAmount ?? 0), isTotal: true },
]
