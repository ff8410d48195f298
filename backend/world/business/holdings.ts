import type { Holding, MemberCard, MemberCourse, ValueCycle } from '../../../src/api/business'
import { FreezeStatus, MemberCardStatus } from '../../../src/utils/enumerations/member'
import { CardKind, ValueWay } from '../../../src/utils/enumerations/product'
import { addDays, daysBetween } from '../clock'

/** What held cards and courses have in common, as the club keeps them. */
export type HeldBase = Omit<Holding, 'valueCycles' | 'valueCycleList'> & {
  valueCycles: ValueCycle[]
  /** Where it was bought. */
  buyStoreId: number
}

/** ProductCategory, which the club keeps to itself: whoever asks for cards or courses knows what comes. */
interface Category<Code extends string> {
  categoryLevel2: Code
}

/** What belongs to the holder or to a store is read there when the card is shown. */
export type HeldCard = HeldBase &
  Category<'0101'> &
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
  Category<'0102'> &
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

/** What an order changes in the hands of its member. */
export interface SaleTerms {
  /** Times, days or lessons. */
  buyCount: number
  donateCount: number
  /** 0: no limit. A renewal adds them. */
  validDays: number
  activeType: number
  /** First and last day; none when it begins with the first use, or has no limit. */
  validStartTime?: string
  validEndTime?: string
  /** Products given with it. */
  trialSpuIds: number[]
}

export interface HoldingRecords {
  cards: HeldCard[]
  courses: HeldCourse[]
}

export const FreezeSource = { LEAVE: 1, CANCEL: 2, RENEW: 3, UPGRADE: 4, TRANSFER: 5 } as const
export const FinishSource = { EXPIRED: 1, USED_UP: 2, CANCELLED: 3, TRANSFERRED: 4, MOVED: 5, UPGRADED: 6 } as const

export const isCard = (held: Held): held is HeldCard => held.categoryLevel2 === '0101'
/** A card whose units are days: they pass by themselves. */
export const isPeriodCard = (held: Held) => isCard(held) && held.cardKind === CardKind.PERIOD

export const isWaiting = ({ status }: Held) => status === MemberCardStatus.NOT_ACTIVATED
export const isActive = ({ status }: Held) => status === MemberCardStatus.ACTIVE
/** Not finished, frozen or not. */
export const isLeft = ({ status }: Held) => status !== MemberCardStatus.FINISHED
export const isFrozen = ({ freezeStatus }: Pick<Held, 'freezeStatus'>) => freezeStatus === FreezeStatus.FROZEN

/** Days before its end from which a holding is about to expire. */
export const nearlyExpiringDays = 30
export const isNearlyExpiring = (held: Held, today: string) =>
  isActive(held) && !!held.expireTime && daysBetween(today, held.expireTime) <= nearlyExpiringDays

const priceOf = ({ valueWay, deductAmountByOriginal, deductAmountByDeal }: ValueCycle) =>
  (valueWay === ValueWay.LIST_PRICE ? deductAmountByOriginal : deductAmountByDeal) ?? 0

/** What is left of a holding: bought units go before given ones, and come back after them. */
function setUnitsLeft(held: Held, count: number) {
  const taken = held.availableCount - count
  const given =
    taken > 0
      ? Math.max(0, taken - held.availableBuyCount)
      : -Math.min(-taken, Math.max(0, held.donateCount - held.availableDonateCount))
  held.availableCount = count
  held.availableDonateCount -= given
  held.availableBuyCount -= taken - given
  spreadOverCycles(held)
}

/** The oldest cycle is used up first; one that ended before a renewal has nothing left. */
function spreadOverCycles(held: Held) {
  let rest = held.availableCount
  for (const cycle of [...held.valueCycles].reverse()) {
    const { totalCount = 0, totalValue = 0 } = cycle
    const left = cycle.endTime === held.expireTime ? Math.min(rest, totalCount) : 0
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

/** What was taken comes back; a holding that it had used up runs on. One that ended otherwise has settled what was left. */
export function giveBackUnits(held: Held, count: number, now: string) {
  const endsByItself = held.finishSource === FinishSource.USED_UP || held.finishSource === FinishSource.EXPIRED
  if (!count || (!isLeft(held) && !endsByItself)) return
  if (!isLeft(held)) Object.assign(held, { status: MemberCardStatus.ACTIVE, finishSource: undefined })
  setUnitsLeft(held, held.availableCount + count)
  passTime(held, now)
}

const startOf = (day: string) => `${day.slice(0, 10)} 00:00:00`
export const endOf = (day: string) => `${day.slice(0, 10)} 23:59:59`

export function activate(held: HeldBase, time: string) {
  held.status = MemberCardStatus.ACTIVE
  held.activeTime = time
  setEnd(held, held.totalDays ? endOf(addDays(time, held.totalDays - 1)) : undefined)
}

/** The cycles end with the holding, but for those that had ended before it was renewed. */
export function setEnd(held: HeldBase, expireTime?: string) {
  for (const cycle of held.valueCycles) if (cycle.endTime === held.expireTime) cycle.endTime = expireTime
  held.expireTime = expireTime
}

const isExpired = ({ expireTime }: HeldBase, now: string) => !!expireTime && expireTime < now

/** Adds what was bought to what is left; an expired holding begins anew. Agreed at `time`, in force from `now` on. */
export function renew(
  held: Held,
  { buyCount, donateCount, validDays, validStartTime, validEndTime }: SaleTerms,
  cycle: ValueCycle,
  time: string,
  now = time,
) {
  if (isExpired(held, time)) {
    Object.assign(held, { buyCount: 0, donateCount: 0, totalCount: 0, totalDays: 0 })
    Object.assign(held, { availableBuyCount: 0, availableDonateCount: 0, availableCount: 0, expireTime: undefined })
    held.activeTime = startOf(validStartTime ?? time)
  }
  held.buyCount += buyCount
  held.donateCount += donateCount
  held.totalCount += buyCount + donateCount
  held.availableBuyCount += buyCount
  held.availableDonateCount += donateCount
  held.availableCount += buyCount + donateCount
  held.totalDays += validDays
  held.status = MemberCardStatus.ACTIVE
  held.finishSource = undefined
  setEnd(held, validEndTime && endOf(validEndTime))
  held.valueCycles.push({ ...cycle, endTime: held.expireTime })
  spreadOverCycles(held)
  passTime(held, now)
}

/** As it is now, for a record that keeps it. */
export const snapshotOf = (held: Held): Held =>
  Object.assign({}, held, { valueCycles: held.valueCycles.map((cycle) => ({ ...cycle })) })

/** What is left of a holding in fen. */
export const valueLeft = ({ valueCycles }: Pick<HeldBase, 'valueCycles'>) =>
  valueCycles.reduce((sum, { availableValue = 0 }) => sum + availableValue, 0)

/** Its end, however it comes. The counts stay as they were, so that they still tell what was used; the value is gone. */
export function finish(held: Held, source: number) {
  held.status = MemberCardStatus.FINISHED
  held.finishSource = source
  release(held)
  for (const cycle of held.valueCycles) cycle.availableValue = 0
}

/** Paid back, handed over or exchanged for another: the member holds it no more. */
export function giveUp(held: Held, source: number, time: string) {
  finish(held, source)
  held.cancelTime = time
}

export function freeze(held: Held, source: number) {
  held.freezeStatus = FreezeStatus.FROZEN
  held.freezeSource = source
}

export function release(held: Held) {
  held.freezeStatus = FreezeStatus.NONE
  held.freezeSource = undefined
}

/** Today counts: on its last day a card has one left. */
export const daysLeft = (now: string, expireTime: string) => Math.max(0, daysBetween(now, expireTime) + 1)

/** Its end comes later; what had expired is active again when the new end lies ahead. */
export function postpone(held: Held, days: number, now: string) {
  if (!held.expireTime) return
  setEnd(held, addDays(held.expireTime, days))
  held.totalDays += days
  if (held.finishSource === FinishSource.EXPIRED && !isExpired(held, now)) {
    held.status = MemberCardStatus.ACTIVE
    held.finishSource = undefined
  }
  if (isActive(held)) setUnitsLeft(held, isPeriodCard(held) ? daysLeft(now, held.expireTime!) : held.availableCount)
}

/** What the clock does to a holding: the days of a period card pass, and it expires. A frozen one stands still. */
export function passTime(held: Held, now: string) {
  if (!isActive(held) || isFrozen(held) || !held.expireTime) return
  if (isPeriodCard(held) && held.availableCount !== daysLeft(now, held.expireTime))
    setUnitsLeft(held, daysLeft(now, held.expireTime))
  if (isExpired(held, now)) finish(held, FinishSource.EXPIRED)
}
