import type { Holding, MemberCard, MemberCourse, ValueCycle } from '../../../src/api/business'
import { addDays, daysBetween } from '../clock'

/** What held cards and courses have in common, as the club keeps them. */
export type HeldBase = Omit<Holding, 'valueCycles' | 'valueCycleList'> & {
  valueCycles: ValueCycle[]
  /** Where it was bought. */
  buyStoreId: number
}

/** What belongs to the holder or to a store is read there when the card is shown. */
export type HeldCard = HeldBase &
  Omit<
    MemberCard,
    | keyof Holding
    | 'userName'
    | 'phone'
    | 'gender'
    | 'userStoreName'
    | 'useStoreName'
    | 'availableDays'
  >

export type HeldCourse = HeldBase &
  Omit<
    MemberCourse,
    | keyof Holding
    | 'staffId'
    | 'staffName'
    | 'coachId'
    | 'coachName'
    | 'usedCount'
    | 'progress'
    | 'availableValue'
    | 'performanceStoreName'
  >

export type Held = HeldCard | HeldCourse

export interface HoldingRecords {
  cards: HeldCard[]
  courses: HeldCourse[]
}

const [waiting, active, finished] = [1, 2, 3]
const periodCard = 2
const frozen = 2

export const FreezeSource = { LEAVE: 1, CANCEL: 2, RENEW: 3, UPGRADE: 4, TRANSFER: 5 } as const
export const FinishSource = { EXPIRED: 1, USED_UP: 2, CANCELLED: 3, TRANSFERRED: 4, MOVED: 5, UPGRADED: 6 } as const

export const isCard = (held: Held): held is HeldCard => held.categoryLevel2 === '0101'
/** A card whose units are days: they pass by themselves. */
export const isPeriodCard = (held: Held) => isCard(held) && held.cardKind === periodCard

export const isWaiting = ({ status }: Held) => status === waiting
export const isActive = ({ status }: Held) => status === active
/** Not finished, frozen or not. */
export const isLeft = ({ status }: Held) => status !== finished
export const isFrozen = ({ freezeStatus }: Held) => freezeStatus === frozen

/** Days before its end from which a holding is about to expire. */
export const nearlyExpiringDays = 30
export const isNearlyExpiring = (held: Held, today: string) =>
  isActive(held) && !!held.expireTime && daysBetween(today, held.expireTime) <= nearlyExpiringDays

const priceOf = ({ valueWay, deductAmountByOriginal, deductAmountByDeal }: ValueCycle) =>
  (valueWay === 1 ? deductAmountByOriginal : deductAmountByDeal) ?? 0

/** What is left of a holding: bought units go before given ones, and the oldest cycle is used up first. */
function setUnitsLeft(held: Held, count: number) {
  held.availableCount = count
  held.availableDonateCount = Math.min(count, held.donateCount)
  held.availableBuyCount = count - held.availableDonateCount
  let rest = count
  for (const cycle of [...held.valueCycles].reverse()) {
    const { totalCount = 0, totalValue = 0 } = cycle
    const left = Math.min(rest, totalCount)
    rest -= left
    cycle.availableCount = left
    cycle.availableValue = left ? Math.max(0, totalValue - Math.round((totalCount - left) * priceOf(cycle))) : 0
  }
}

/** An entry or a class takes units of a counted holding; the last one ends it. */
export function takeUnits(held: Held, count: number) {
  setUnitsLeft(held, held.availableCount - count)
  if (!held.availableCount) finish(held, FinishSource.USED_UP)
}

export function activate(held: HeldBase, time: string) {
  held.status = active
  held.activeTime = time
  held.expireTime = held.totalDays ? `${addDays(time.slice(0, 10), held.totalDays - 1)} 23:59:59` : undefined
  held.valueCycles.at(-1)!.endTime = held.expireTime
}

/** Its end, however it comes. What has expired keeps its count; everything else leaves nothing. */
export function finish(held: Held, source: number) {
  held.status = finished
  held.finishSource = source
  release(held)
  if (source !== FinishSource.EXPIRED) setUnitsLeft(held, 0)
  for (const cycle of held.valueCycles) cycle.availableValue = 0
}

export function freeze(held: Held, source: number) {
  held.freezeStatus = frozen
  held.freezeSource = source
}

export function release(held: Held) {
  held.freezeStatus = 1
  held.freezeSource = undefined
}

const daysLeft = (now: string, expireTime: string) => Math.max(0, daysBetween(now, expireTime))

/** Its end comes later; what had expired is active again when the new end lies ahead. */
export function postpone(held: Held, days: number, now: string) {
  if (!held.expireTime) return
  held.expireTime = addDays(held.expireTime, days)
  held.valueCycles.at(-1)!.endTime = held.expireTime
  if (held.finishSource === FinishSource.EXPIRED && held.expireTime > now) {
    held.status = active
    held.finishSource = undefined
  }
  if (isActive(held)) setUnitsLeft(held, isPeriodCard(held) ? daysLeft(now, held.expireTime) : held.availableCount)
}

/** What the clock does to a holding: the days of a period card pass, and it expires. A frozen one stands still. */
export function passTime(held: Held, now: string) {
  if (!isActive(held) || isFrozen(held) || !held.expireTime) return
  if (isPeriodCard(held) && held.availableCount !== daysLeft(now, held.expireTime))
    setUnitsLeft(held, daysLeft(now, held.expireTime))
  if (held.expireTime < now) finish(held, FinishSource.EXPIRED)
}
