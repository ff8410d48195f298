import type { CardDelayRecord } from '../../src/api/business'
import { getCardStatusText } from '../../src/utils/holding-status'
import { endpoint, type Requests } from '../endpoint'
import { id, ids, maybe, paging, text, whole } from '../fields'
import { holdsText, isWithin, matches, pageOf } from '../lists'
import { storeName } from '../names'
import { Refusal } from '../refusal'
import { FinishSource, isActive, isFrozen, isWaiting, postpone, type Held, type HeldCard } from '../world/business/holdings'
import type { CardDelay } from '../world/order/sales'
import type { World } from '../world/world'
import { showCard } from './holdings'

const delay = { cardIds: ids, delayDays: whole, delayReason: text }

const isOver = ({ finishSource }: Held) =>
  finishSource !== undefined && finishSource !== FinishSource.EXPIRED && finishSource !== FinishSource.USED_UP

function whyNotDelayable(held: Held) {
  if (isWaiting(held)) return '未激活，无法延时'
  if (isFrozen(held)) return '正在请假或办理业务，无法延时'
  if (isOver(held)) return '已退、已转或已升，无法延时'
  return held.expireTime ? undefined : '没有到期时间，无需延时'
}
export const isDelayable = (held: Held) => !whyNotDelayable(held)

/** All of them or none: the holdings, once it is sure that each can be delayed. */
function delayable<T extends Held>(held: T[], cardIds: number[], days: number) {
  if (days <= 0) throw new Refusal('延时天数须大于0')
  return [...new Set(cardIds)].map((cardId) => {
    const found = held.find((entry) => entry.cardId === cardId)
    if (!found) throw new Refusal('要延时的卡或课不存在')
    const reason = whyNotDelayable(found)
    if (reason) throw new Refusal(found.spuName + reason)
    return { held: found, expireTime: found.expireTime! }
  })
}

/** Whether the card's end can go back by what the delay gave. */
const isRevocable = (card?: HeldCard): card is HeldCard => !!card && isActive(card) && !isFrozen(card)

const cardOf = (world: World, { cardId }: Pick<CardDelay, 'cardId'>) => world.cards.find((card) => card.cardId === cardId)

/** All of them or none: the delays with their cards. */
const revocable = (world: World, delayIds: number[]) =>
  [...new Set(delayIds)].map((delayId) => {
    const record = world.cardDelays.find(({ id }) => id === delayId)
    if (!record) throw new Refusal('延时记录不存在或已撤销')
    const card = cardOf(world, record)
    if (!isRevocable(card)) throw new Refusal(`会员卡状态为：${card ? getCardStatusText(card) : '未知'}，无法撤销！`)
    return { record, card }
  })

function showDelay(world: World, record: CardDelay): CardDelayRecord {
  const card = cardOf(world, record)!
  return { ...showCard(world, card), ...record, buyStoreName: storeName(world, card.buyStoreId) }
}

export const delayRequests = {
  'POST /cardDelay/edit/delay': endpoint(delay, ({ cardIds, delayDays, delayReason }, { world, staff }) => {
    const now = world.clock.time()
    for (const { held, expireTime } of delayable(world.cards, cardIds, delayDays)) {
      postpone(held, delayDays, now)
      world.cardDelays.push({
        id: (world.cardDelays.at(-1)?.id ?? 0) + 1,
        cardId: held.cardId,
        delayDays,
        expireTime,
        delayExpireTime: held.expireTime!,
        delayReason,
        operatorName: staff.name,
        createTime: now,
      })
    }
  }),

  'POST /ptBusinessDelay/edit/delay': endpoint(delay, ({ cardIds, delayDays }, { world }) => {
    for (const { held } of delayable(world.courses, cardIds, delayDays)) postpone(held, delayDays, world.clock.time())
  }),

  'GET /cardDelay/search/delayRecordPage': endpoint(
    {
      ...paging,
      filterEffect: maybe(whole),
      spuName: maybe(text),
      userId: maybe(id),
      useStoreType: maybe(whole),
      cardKind: maybe(whole),
      buyStoreId: maybe(id),
      buyStartTime: maybe(text),
      buyEndTime: maybe(text),
      expireStartTime: maybe(text),
      expireEndTime: maybe(text),
    },
    ({ filterEffect, spuName, buyStartTime, buyEndTime, expireStartTime, expireEndTime, ...take }, { world }) => {
      const { userId, useStoreType, cardKind, buyStoreId, ...order } = take
      const rows = world.cardDelays.filter((record) => {
        const card = cardOf(world, record)!
        return (
          matches(card, { userId, useStoreType, cardKind, buyStoreId }) &&
          holdsText(card.spuName, spuName) &&
          isWithin(card.buyTime, buyStartTime, buyEndTime) &&
          isWithin(record.expireTime, expireStartTime, expireEndTime) &&
          (!filterEffect || isRevocable(card))
        )
      })
      const page = pageOf(rows, order)
      return { ...page, records: page.records.map((record) => showDelay(world, record)) }
    },
  ),

  'POST /cardDelay/edit/cancelDelayValid': endpoint({ ids }, (take, { world }) => void revocable(world, take.ids)),

  'POST /cardDelay/edit/cancelDelay': endpoint({ ids }, (take, { world }) => {
    for (const { record, card } of revocable(world, take.ids)) {
      postpone(card, -record.delayDays, world.clock.time())
      world.cardDelays.splice(world.cardDelays.indexOf(record), 1)
    }
  }),
} satisfies Requests
