import type { MemberCard } from '@/api/business'
import { CardKind, CardType, MemberCardStatus, OrderType, UseStoreType } from '@/utils/enumerations'
import { getCardStatusCode, givenUp } from '@/utils/holding-status'
import { isSameId } from '@/utils/same-id'
import { allowedOrders, grey, heldTime, red, runningFirst, statusColors, type HeldFact, type HeldRow, type HeldScope } from './held-row'

const { NOT_ACTIVATED, ACTIVE, NEARLY_EXPIRED, NEARLY_USED_UP, EXPIRED, USED_UP } = MemberCardStatus
const { ON_LEAVE, CANCELLING, RENEWING, UPGRADING, TRANSFERRING } = MemberCardStatus
const active = [ACTIVE, NEARLY_EXPIRED, NEARLY_USED_UP]
const valid = [...active, 20, ON_LEAVE, CANCELLING, RENEWING, UPGRADING, TRANSFERRING]

/** The tabs over the cards: which display status each shows. */
export const cardTabs = [
  { key: 0, title: '全部', codes: undefined },
  { key: 1, title: '有效', codes: active },
  { key: 2, title: '到期', codes: [EXPIRED] },
  { key: 3, title: '退卡', codes: givenUp },
]

export const cardsOfTab = (cards: MemberCard[], tab: number) =>
  runningFirst(cards.filter((card) => cardTabs[tab].codes?.includes(getCardStatusCode(card)) ?? true))

/** A store sees the cards that are good there. */
export const isUsableHere = ({ useStoreType, useStoreId }: MemberCard, { isStoreSystem, storeId }: HeldScope) =>
  !isStoreSystem || useStoreType === UseStoreType.ALL || isSameId(useStoreId, storeId)

function endTime({ cancelTime, expireTime, cardKind, validDays }: MemberCard, code: number) {
  const time = givenUp.includes(code) && cancelTime ? cancelTime : expireTime
  const isUnlimited = cardKind === CardKind.COUNT && (validDays ?? null) === null
  return heldTime(time) || (isUnlimited ? '不限' : '--')
}

function factsOf(card: MemberCard, code: number): HeldFact[] {
  const isValid = valid.includes(code)
  const end = endTime(card, code)
  const contract: HeldFact = { label: '合同编号', value: card.contractNo || '--', tone: isValid ? 'good' : undefined }
  return [
    ...(card.cardType === CardType.TRIAL ? [] : [contract]),
    ...(isValid || code === USED_UP ? [{ label: '激活时间', value: heldTime(card.activeTime) || '--' }] : []),
    ...(isValid ? [{ label: '预计到期时间', value: end }] : []),
    ...(code === EXPIRED ? [{ label: '到期时间', value: end }] : []),
    ...(givenUp.includes(code) ? [{ label: '退卡时间', value: end }] : []),
  ]
}

/** Other than a course, a card used up alarms, and one given up is past. */
const colorsOf = (code: number) => (givenUp.includes(code) ? grey : code === USED_UP ? red : statusColors(code))

const orders = {
  [OrderType.RENEW_CARD]: '续卡',
  [OrderType.UPGRADE_CARD]: '升卡',
  [OrderType.TRANSFER_CARD]: '转卡',
  [OrderType.CANCEL_CARD]: '退卡',
}

const activation = { key: 'active-card', name: '激活' }

export function cardRow(card: MemberCard, { isStoreSystem }: Pick<HeldScope, 'isStoreSystem'>): HeldRow {
  const code = getCardStatusCode(card)
  const isCounted = card.cardKind === CardKind.COUNT
  const isTrial = card.cardType === CardType.TRIAL
  const isCancelled = givenUp.includes(code)
  const isValid = valid.includes(code)
  const canOpen = !isTrial && !isCancelled
  return {
    id: card.id,
    cardNo: card.cardNo || String(card.id),
    status: { text: MemberCardStatus.get(code) ?? '未知', colors: colorsOf(code) },
    image: card.imagePath,
    isCounted,
    isEnded: card.status === MemberCardStatus.FINISHED,
    title: card.spuName || '--',
    trialTag: isTrial ? '/static/icon/experience-card-tag.webp' : undefined,
    unit: isCounted ? '次' : '天',
    total: { count: (card.buyCount ?? 0) + (card.donateCount ?? 0), tone: isValid ? 'good' : undefined },
    left: {
      count: (card.availableBuyCount ?? 0) + (card.availableDonateCount ?? 0),
      tone: isValid ? 'good' : code === EXPIRED || isCancelled ? 'care' : undefined,
    },
    facts: factsOf(card, code),
    canOpen,
    actions:
      canOpen && isStoreSystem
        ? [...(code === NOT_ACTIVATED ? [activation] : []), ...allowedOrders(orders, code)]
        : [],
  }
}
