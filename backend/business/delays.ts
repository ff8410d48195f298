import { endpoint, type Requests } from '../endpoint'
import { ids, text, whole } from '../fields'
import { Refusal } from '../refusal'
import { FinishSource, isFrozen, isWaiting, postpone, type Held } from '../world/business/holdings'

const delay = { cardIds: ids, delayDays: whole, delayReason: text }

const isOver = ({ finishSource }: Held) =>
  finishSource !== undefined && finishSource !== FinishSource.EXPIRED && finishSource !== FinishSource.USED_UP

/** All of them or none: the holdings, once it is sure that each can be delayed. */
function delayable<T extends Held>(held: T[], cardIds: number[], days: number) {
  if (days <= 0) throw new Refusal('延时天数须大于0')
  return [...new Set(cardIds)].map((cardId) => {
    const found = held.find((entry) => entry.cardId === cardId)
    if (!found) throw new Refusal('要延时的卡或课不存在')
    if (isWaiting(found)) throw new Refusal(`${found.spuName}未激活，无法延时`)
    if (isFrozen(found)) throw new Refusal(`${found.spuName}正在请假或办理业务，无法延时`)
    if (isOver(found)) throw new Refusal(`${found.spuName}已退、已转或已升，无法延时`)
    if (!found.expireTime) throw new Refusal(`${found.spuName}没有到期时间，无需延时`)
    return { held: found, expireTime: found.expireTime }
  })
}

export const delayRequests = {
  'POST /cardDelay/edit/delay': endpoint(delay, ({ cardIds, delayDays, delayReason }, { world, staff }) => {
    const now = world.clock.time()
    for (const { held, expireTime } of delayable(world.cards, cardIds, delayDays)) {
      postpone(held, delayDays, now)
      world.cardDelays.push({
        id: world.cardDelays.length + 1,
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
} satisfies Requests
