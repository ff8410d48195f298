import type { BusinessRecord, CardDelayRecord, CardProduct, MemberCard } from '@/api/business'
import type { ListScope } from '@/components/business/use-record-list'
import { getBizProgressText } from '@/utils/business-labels'
import { formatFenPlainOrDash } from '@/utils/display-text'
import { diffDays, formatDateOnly, formatDateTime } from '@/utils/date'
import { CardKind, getCardKindText, getUseStoreTypeText, MemberCardStatus } from '@/utils/enumerations'
import {
  bizProgressColors,
  cardActionsByStatus,
  getCardStatusCode,
  getCardStatusText,
  highlightColor,
  holdingBadgeColors,
} from '@/utils/holding-status'
import { firstSku } from '@/utils/sku'
import { cardKindUnit } from '@/utils/value-cycle'
import { presentTexts, type HoldingRow } from './holding-row'

/** Days before its end from which a card's date stands out. */
const soon = 7

type CardFacts = Partial<
  Pick<MemberCard, 'userName' | 'gender' | 'phone' | 'spuName' | 'imagePath' | 'cardNo'> &
    Pick<MemberCard, 'cardKind' | 'cardTagName' | 'useStoreType' | 'status'>
> & { name?: string; skuList?: { skuId?: number }[] }

/** Who holds the card and what it is, as far as it stands in its unit of sale, too. */
function cardHead(item: CardFacts) {
  const { userName, gender, phone, spuName, name = '', imagePath, cardNo, ...card } = { ...item, ...firstSku(item) }
  return {
    person: { name: userName || '-', gender, phone },
    product: {
      name: spuName || name,
      image: imagePath,
      isCounted: card.cardKind === CardKind.COUNT,
      isEnded: card.status === MemberCardStatus.FINISHED,
      tags: presentTexts([getUseStoreTypeText(card.useStoreType), getCardKindText(card.cardKind), card.cardTagName]),
      cardNo,
    },
  }
}

function cardStatus(card: MemberCard | CardDelayRecord) {
  const text = getCardStatusText(card)
  return text ? { text, ...holdingBadgeColors[getCardStatusCode(card)] } : undefined
}

/** Red once a card ends within days. */
const careColor = ({ expireTime }: Pick<MemberCard, 'expireTime'>) =>
  expireTime && diffDays(expireTime, Date.now()) <= soon ? highlightColor : undefined

export function heldCardRow(card: MemberCard, { isBrandSystem }: ListScope): HoldingRow<MemberCard> {
  const { cardId, userStoreName = '', expireTime, availableCount, cardKind } = card
  const color = careColor(card)
  const actions = cardActionsByStatus[getCardStatusCode(card)] ?? []
  return {
    key: cardId,
    record: card,
    ...cardHead(card),
    status: cardStatus(card),
    facts: [
      { label: '归属门店', value: userStoreName },
      { label: '到期时间', value: formatDateTime(expireTime, '不限'), color },
    ],
    figure: { label: '剩余期限/次数', value: `${availableCount ?? ''}${cardKindUnit(cardKind)}`, color },
    actions: isBrandSystem ? [] : actions.filter((action) => action !== 'delay' || expireTime),
  }
}

export const cardDetailRow = (card: MemberCard): HoldingRow<MemberCard> => ({
  key: card.cardId,
  record: card,
  ...cardHead(card),
  status: cardStatus(card),
  facts: [
    { label: '首次购买时间', value: formatDateTime(card.buyTime) },
    { label: '用卡门店', value: card.useStoreName || (card.useStoreId ? '' : '全部门店') },
  ],
})

export const delayRow = (delay: CardDelayRecord): HoldingRow<CardDelayRecord> => ({
  key: delay.id,
  record: delay,
  ...cardHead(delay),
  status: cardStatus(delay),
  facts: [{ label: '延期后到期时间', value: formatDateOnly(delay.delayExpireTime) }],
  figure: { label: '延期天数', value: `${delay.delayDays}` },
})

export const cardBusinessRow = (record: BusinessRecord): HoldingRow<BusinessRecord> => ({
  key: record.bizId,
  record,
  ...cardHead(record),
  status: { text: getBizProgressText(record.bizStatus, record.bizType), ...bizProgressColors(record) },
  facts: [
    { label: '办理时间', value: record.businessTime ?? '' },
    { label: '办理门店', value: record.storeName ?? '' },
  ],
})

/** What is sold, and for how much, stands in the first unit of sale. */
export function cardProductRow(item: CardProduct): HoldingRow<CardProduct> {
  const product = { ...item, ...firstSku(item) }
  const unit = product.cardKind === CardKind.COUNT ? '次数' : '天数'
  return {
    key: item.spuId,
    record: item,
    product: cardHead(product).product,
    facts: [
      { label: `基础${unit}`, value: `${product.useCount ?? ''}` },
      { label: `赠送${unit}`, value: `${product.donateCount ?? ''}` },
    ],
    figure: { label: '售价(￥)', value: formatFenPlainOrDash(product.salePrice) },
  }
}
