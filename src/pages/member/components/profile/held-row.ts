import { formatDate } from '@/utils/date'
import { MemberCardStatus } from '@/utils/enumerations'
import { givenUp, statusesByOrder, type BadgeColors } from '@/utils/holding-status'

/** Blue: still good; red: over or nearly used up; orange: ends soon. */
export type Tone = 'good' | 'care' | 'soon'

export interface HeldFact {
  label: string
  value: string
  tone?: Tone
}

export interface HeldAction {
  /** An OrderType, or what only the profile does. */
  key: string
  name: string
}

/** A held card or course as the profile draws it. */
export interface HeldRow {
  id: number
  /** Cards only. */
  cardNo?: string
  status: { text: string; colors: BadgeColors }
  image?: string
  isCounted: boolean
  isEnded: boolean
  title: string
  /** Marks a trial product. */
  trialTag?: string
  kinds?: HeldFact[]
  unit: string
  total: { count: number; tone?: Tone }
  /** Not shown without it. */
  left?: { count: number; tone?: Tone }
  facts: HeldFact[]
  canOpen: boolean
  actions: HeldAction[]
}

/** Who looks, and from where. */
export interface HeldScope {
  isStoreSystem: boolean
  storeId: number | string
}

/** Staff look for what the member can use now. */
export const runningFirst = <T extends { status?: number }>(held: T[]) => [
  ...held.filter(({ status }) => status === MemberCardStatus.ACTIVE),
  ...held.filter(({ status }) => status !== MemberCardStatus.ACTIVE),
]

const green = { background: '#e4fff8', color: '#019b39' }
export const red = { background: '#fff1f0', color: '#ff2e1f' }
export const grey = { background: '#c7c7c7', color: '#ffffff' }
const orange = { background: '#fff2e5', color: '#ff7700' }

const { NOT_ACTIVATED, ON_LEAVE, EXPIRED } = MemberCardStatus

export function statusColors(code: number): BadgeColors {
  if (code === ON_LEAVE) return orange
  return [NOT_ACTIVATED, EXPIRED, ...givenUp].includes(code) ? red : green
}

export const heldTime = (time?: string | null) => formatDate(time, 'YYYY.MM.DD HH:mm')

export const allowedOrders = (names: Record<string, string>, code: number): HeldAction[] =>
  Object.entries(names).flatMap(([key, name]) => (statusesByOrder[key]?.includes(code) ? { key, name } : []))
