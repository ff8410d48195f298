import type { MemberCard, MemberCourse } from '@/api/business'
import { addDaysFormatted, dateFormats, dayjs, diffDays, formatDate, formatDateOnly, type DateValue } from '@/utils/date'
import { ActivationType, CardKind } from '@/utils/enumerations'

/** From when to when something sold is good; days as "YYYY-MM-DD", none where there is no limit or it isn't known yet. */
export interface Validity {
  start?: string
  end?: string
  /** What staff read. */
  text: string
}

type HeldTimes = Pick<MemberCard | MemberCourse, 'totalDays' | 'activeTime' | 'expireTime'>

const untilActivated = '--(会员激活后显示到期时间)'

export const isExpired = ({ expireTime }: Pick<HeldTimes, 'expireTime'>, now: DateValue = Date.now()) =>
  !!expireTime && dayjs(expireTime).isBefore(now)
/** The last of so many days; no period is shorter than its first day. */
const lastDay = (start: string, days: number) => addDaysFormatted(start, Math.max(days, 1) - 1)

/** A renewed holding keeps its first day, and all its days are counted from there; an expired one begins anew today. */
function renewedDays(held: HeldTimes, added: number, now: string) {
  if (isExpired(held, now)) return { start: formatDateOnly(now), days: added }
  return { start: formatDateOnly(held.activeTime || now), days: added + (held.totalDays || 0) }
}

interface CardTerms {
  cardKind?: number
  activeType: number
  /** Days: of a period card those bought and given, of a count card those typed. */
  days: number
}

export function newCardValidity({ cardKind, activeType, days }: CardTerms, now: string): Validity {
  if (activeType === ActivationType.FIRST_USE) return { text: untilActivated }
  const start = formatDateOnly(now)
  if (cardKind !== CardKind.PERIOD && !days) return { start, text: '不限' }
  const end = lastDay(start, days)
  return { start, end, text: `${end} 23:59` }
}

export const hasNoLimit = ({ cardKind, totalDays }: Pick<MemberCard, 'cardKind' | 'totalDays'>) =>
  cardKind !== CardKind.PERIOD && !totalDays

export function renewedCardValidity(held: HeldTimes & Pick<MemberCard, 'cardKind'>, added: number, now: string): Validity {
  const activeDay = formatDateOnly(held.activeTime)
  if (hasNoLimit(held)) return { start: activeDay || undefined, text: '不限' }
  const { start, days } = renewedDays(held, added, now)
  const isUnchanged = days === 0
  const from = isUnchanged ? activeDay : start
  const end = isUnchanged ? formatDateOnly(held.expireTime) : lastDay(start, days)
  const time = isExpired(held, now) && !isUnchanged ? '00:00' : formatDate(held.activeTime || now, dateFormats.TIME)
  return { start: from, end, text: `${from} ${time} 至 ${end} 23:59` }
}

/** `days` are those of the new course, or those that a renewal adds. */
export function courseValidity(days: number | null | undefined, now: string, held?: HeldTimes): Validity {
  const terms = held ? renewedDays(held, days ?? 0, now) : { start: formatDateOnly(now), days: days ?? 0 }
  const isOpen = held ? typeof days !== 'number' : !days
  if (isOpen) return { start: terms.start, text: '' }
  const end = lastDay(terms.start, terms.days)
  return { start: terms.start, end, text: `${terms.start} ~ ${end}` }
}

/** The days that give a course this last day: what courseValidity does, backwards. */
export function daysUntil(end: string, now: string, held?: HeldTimes) {
  const start = courseValidity(0, now, held).start
  const running = held && !isExpired(held, now) ? held.totalDays || 0 : 0
  return diffDays(end, start) + 1 - running
}

/** Why a course can't run from and to these days, or nothing. Only its end can be chosen. */
export function periodFault([from, to]: string[], start: string, now: string, held?: HeldTimes) {
  if (from !== start) return '开始时间不支持修改'
  const runsUntil = held && !isExpired(held, now) ? formatDateOnly(held.expireTime) : ''
  if (to >= (runsUntil || formatDateOnly(now))) return ''
  return runsUntil ? `结束时间不能早于${runsUntil}` : '结束时间不能早于允许范围'
}
