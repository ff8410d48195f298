import type { BusinessRecord } from '@/api/business'
import type { DetailFact } from '@/components/common/fact-cards'
import { getBizProgressText } from '@/utils/business-labels'
import {
  ActivationType,
  CardBizType,
  cardBizTypeLabels,
  getCardKindText,
  getUseStoreTypeText,
  UseStoreType,
} from '@/utils/enumerations'
import { line, valueLeft, worthLine, yuan, type DetailCard, type DetailLine } from './detail-card'
import { contractLines, orderFacts } from './record-links'

/** One part of a business record, chosen above it. */
export interface RecordSection {
  key: number
  title: string
  cards?: (record: BusinessRecord) => DetailCard[]
  /** Instead of cards: amounts right under each other. */
  facts?: (record: BusinessRecord) => DetailFact[]
}

function storeLine(label: string, { productMemberCardDetail, useStoreName, receiverStoreName }: BusinessRecord): DetailLine[] {
  const type = productMemberCardDetail?.sku?.useStoreType
  if (type === UseStoreType.ALL) return [line(label, '全部门店')]
  return type === UseStoreType.ONE ? [line(label, useStoreName || receiverStoreName)] : []
}

/** What kind of card it is; a new one is named so. */
function productLines(record: BusinessRecord, prefix = ''): DetailLine[] {
  const { cardKind, cardTagName, sku } = record.productMemberCardDetail ?? {}
  return [
    line(`${prefix}会员卡适用范围`, getUseStoreTypeText(sku?.useStoreType)),
    ...storeLine(`${prefix}用卡门店`, record),
    line('会员卡卡种', getCardKindText(cardKind)),
    line('会员卡标签', cardTagName),
  ]
}

const basics = (record: BusinessRecord): DetailLine[] => [
  line('业务编号', record.bizId),
  line('业务类型', cardBizTypeLabels[record.bizType]),
  line('业务状态', getBizProgressText(record.status, record.bizType)),
  line('办理门店', record.bizType === CardBizType.CANCEL ? record.performanceStoreName : record.receiverStoreName),
  line('购卡时间', record.finishTime || record.createTime),
  line('备注', record.remark),
]

function formerCard(record: BusinessRecord): DetailLine[] {
  const { availableBuyCount, availableDonateCount, beforeBuyCount, beforeDonateCount } = record
  const [bought, given] =
    record.bizType === CardBizType.CANCEL ? [availableBuyCount, availableDonateCount] : [beforeBuyCount, beforeDonateCount]
  const value = valueLeft(record)
  return [
    line('会员卡名称', record.originSpuName || record.spuName),
    line('会员卡卡号', record.cardNo),
    ...productLines(record),
    line('购买天数 / 次数', bought),
    line('赠送天数 / 次数', given),
    line('剩余购买天数 / 次数', availableBuyCount),
    line('剩余赠送天数 / 次数', availableDonateCount),
    line('剩余有效期(天)', record.availableDays),
    worthLine('剩余价值(￥)', value === undefined ? '' : yuan(value)),
  ]
}

const newCard = (record: BusinessRecord): DetailLine[] => [
  line('新会员卡名称', record.spuName),
  line('新会员卡卡号', record.newCardNo),
  ...productLines(record, '新'),
  line('购买天数 / 次数', record.buyCount),
  line('赠送天数 / 次数', record.donateCount),
]

const renewal = (record: BusinessRecord): DetailLine[] => [
  line('续卡购买天数/次数', record.buyCount),
  line('续卡赠送天数/次数', record.donateCount),
  line('续卡后剩余购买天数/次数', record.afterAvailableBuyCount),
  line('续卡后剩余赠送天数/次数', record.afterAvailableDonateCount),
  line('延长有效期(天)', record.validDays),
  line('续卡后有效期(天)', record.afterExpireTime),
]

function boughtCard(record: BusinessRecord): DetailLine[] {
  const validDays = record.productMemberCardDetail?.sku?.validDays
  return [
    line('会员卡名称', record.spuName),
    line('会员卡卡号', record.cardNo),
    ...productLines(record),
    line('购买天数 / 次数', record.buyCount),
    line('赠送天数 / 次数', record.donateCount),
    line('会员卡激活', record.activeType === ActivationType.AT_ONCE ? '立即激活' : '会员自行激活'),
    line('有效期（天）', validDays === 0 ? '不限' : validDays),
  ]
}

const order = (record: BusinessRecord): DetailFact[] => [
  ...orderFacts(record),
  { label: '原价（¥）', value: yuan(record.originPrice) },
  { label: '售价（¥）', value: yuan(record.salePrice) },
  { label: '人工调价（¥）', value: yuan(record.manualAmount) },
  { label: '代金券抵扣（¥）', value: yuan(record.couponAmount) },
  { label: '成交价', value: yuan(record.orderAmount) },
  { label: '定金抵扣（¥）', value: yuan(record.depositAmount) },
  { label: '实际付款（¥）', value: yuan(record.payAmount), isTotal: record.bizType !== CardBizType.CANCEL },
  { label: '业绩归属人', value: record.performanceOwnerName },
  { label: '归属门店', value: record.performanceStoreName },
]

const section = (key: number, title: string, lines: (record: BusinessRecord) => DetailLine[]): RecordSection => ({
  key,
  title,
  cards: (record) => [{ lines: lines(record) }],
})

const about = section(1, '基础信息', basics)
const orderPart = (title: string): RecordSection => ({ key: 6, title, facts: order })
const contractPart = (title: string) => section(7, title, (record) => contractLines(record, '点击预览'))
const orderAndContract = [orderPart('关联交易订单信息'), contractPart('关联合同信息')]

const sections: Record<number, RecordSection[] | undefined> = {
  1: [about, section(5, '会员卡业务信息', boughtCard), ...orderAndContract],
  2: [about, section(2, '原会员卡信息', formerCard), section(4, '续卡信息', renewal), ...orderAndContract],
  3: [about, section(2, '原会员卡信息', formerCard), section(3, '新会员卡信息', newCard), ...orderAndContract],
  4: [about, section(2, '转卡会员卡信息', formerCard), orderPart('关联交易订单'), contractPart('关联合同')],
  5: [about, section(2, '退卡会员卡信息', formerCard), orderPart('关联交易订单')],
}

/** By CardBizType. */
export const cardRecordSections = (bizType: number) => sections[bizType] ?? [about]
