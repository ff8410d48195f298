import type { BusinessRecord, CardDelayRecord, CardProduct, MemberCard } from '@/api/business'
import type { ListScope } from '@/components/business/use-record-list'
import { getBizProgressText } from '@/utils/business-labels'
import { formatFenPlainOrDash, isPresent } from '@/utils/display-text'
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
import { withFirstSku } from '@/utils/sku'
import { cardKindUnit } from '@/utils/value-cycle'
import { presentTexts, type HoldingRow } from './holding-row'

/** Days before its end from which a card's date stands out. */
const soon = 7

type CardFacts = Partial<
  Pick<MemberCard, 'userName' | 'gender' | 'phone' | 'spuName' | 'imagePath' | 'cardNo'> &
    Pick<MemberCard, 'cardKind' | 'cardTagName' | 'useStoreType' | 'status'>
> & { name?: string }

/** Who holds the card and what it is. */
const cardHead = ({ userName, gender, phone, spuName, name = '', imagePath, cardNo, ...card }: CardFacts) => ({
  person: { name: userName || '-', gender, phone },
  product: {
    name: spuName || name,
    image: imagePath,
    isCounted: card.cardKind === CardKind.COUNT,
    isEnded: card.status === MemberCardStatus.FINISHED,
    tags: presentTexts([getUseStoreTypeText(card.useStoreType), getCardKindText(card.cardKind), card.cardTagName]),
    cardNo,
  },
})

function cardStatus(card: MemberCard | CardDelayRecord) {
  const text = getCardStatusText(card)
  return text ? { text, ...holdingBadgeColors[getCardStatusCode(card)] } : undefined
}

/** Red once a card ends within days. */
const careColor = ({ expireTime }: Pick<MemberCard, 'expireTime'>) =>
  expireTime && diffDays(expireTime, Date.now()) <= soon ? highlightColor : undefined

export function heldCardRow(item: MemberCard, { isBrandSystem }: ListScope): HoldingRow<MemberCard> {
  const card = withFirstSku(item)
  const { userStoreName = '', expireTime, availableCount, cardKind } = card
  const color = careColor(card)
  const actions = cardActionsByStatus[getCardStatusCode(card)] ?? []
  return {
    key: item.cardId,
    record: item,
    ...cardHead(card),
    status: cardStatus(card),
    facts: [
      { label: '归属门店', value: userStoreName },
      { label: '到期时间', value: formatDateTime(expireTime, '不限'), color },
    ],
    figure: { label: '剩余期限/次数', value: isPresent(availableCount) ? `${availableCount}${cardKindUnit(cardKind)}` : '-', color },
    actions: isBrandSystem ? [] : actions.filter((action) => action !== 'delay' || expireTime),
  }
}

export function cardDetailRow(item: MemberCard): HoldingRow<MemberCard> {
  const card = withFirstSku(item)
  return {
    key: item.id,
    record: item,
    ...cardHead(card),
    status: cardStatus(card),
    facts: [
      { label: '首次购买时间', value: formatDateTime(card.buyTime) },
      { label: '用卡门店', value: card.useStoreName || (card.useStoreId ? '' : '全部门店') },
    ],
  }
}

export function delayRow(item: CardDelayRecord): HoldingRow<CardDelayRecord> {
  const card = withFirstSku(item)
  return {
    key: item.id,
    record: item,
    ...cardHead(card),
    status: cardStatus(card),
    facts: [{ label: '延期后到期时间', value: formatDateOnly(item.delayExpireTime) }],
    figure: { label: '延期天数', value: `${item.delayDays}` },
  }
}

export const cardBusinessRow = (record: BusinessRecord): HoldingRow<BusinessRecord> => ({
  key: record.bizId,
  record,
  ...cardHead(withFirstSku(record)),
  status: { text: getBizProgressText(record.bizStatus, record.bizType), ...bizProgressColors(record) },
  facts: [
    { label: '办理时间', value: record.businessTime ?? '' },
    { label: '办理门店', value: record.storeName ?? '' },
  ],
})

export function cardProductRow(item: CardProduct): HoldingRow<CardProduct> {
  const product = withFirstSku(item)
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
