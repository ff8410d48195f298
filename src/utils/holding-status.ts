import { FreezeStatus, MemberCardStatus, MemberCourseStatus } from './enumerations/member'
import { CardBizType, OrderType } from './enumerations/order'

/** What a held card or course tells of its state. */
export interface HoldingState {
  /** NOT_ACTIVATED, ACTIVE or FINISHED of MemberCardStatus. */
  status?: number
  /** FreezeStatus. */
  freezeStatus?: number
  freezeSource?: number
  finishSource?: number
  /** Percent used from which it is nearly used up. */
  comsumerVal?: number
  totalCount?: number
  buyCount?: number
  donateCount?: number
  availableCount?: number
}

const { NOT_ACTIVATED, ACTIVE, FINISHED, NEARLY_EXPIRED, NEARLY_USED_UP, EXPIRED, USED_UP } = MemberCardStatus
const { CANCELLED, TRANSFERRED, MOVED, UPGRADED } = MemberCardStatus
const unknownStatus = 0

/** The display status by which lists colour a holding: see MemberCardStatus. Courses call the finish sources 4 to 6 cancelled. */
export function getCardStatusCode(holding: HoldingState, isCourse = false) {
  const { status, freezeStatus, freezeSource = 0, finishSource = 0 } = holding
  if (status === NOT_ACTIVATED || status === ACTIVE) {
    if (freezeStatus !== FreezeStatus.FROZEN) return status
    return [1, 2, 3, 4, 5].includes(freezeSource) ? 20 + freezeSource : 20
  }
  if (status !== FINISHED) return unknownStatus
  if ([1, 2, 3].includes(finishSource)) return 30 + finishSource
  if ([4, 5, 6].includes(finishSource)) return isCourse ? CANCELLED : 30 + finishSource
  return status
}

/** The same, but NEARLY_USED_UP for an active holding that is. */
export function getHoldingStatusCode(holding: HoldingState, isCourse = false) {
  const code = getCardStatusCode(holding, isCourse)
  const total = holding.totalCount || (holding.buyCount ?? 0) + (holding.donateCount ?? 0)
  const available = holding.availableCount ?? 0
  if (code !== ACTIVE || !holding.comsumerVal || total <= 0 || available <= 0) return code
  return ((total - available) / total) * 100 >= holding.comsumerVal ? NEARLY_USED_UP : code
}

export const getCardStatusText = (card: HoldingState) => MemberCardStatus.get(getHoldingStatusCode(card)) ?? ''
export const getCourseStatusText = (course: HoldingState) => MemberCourseStatus.get(getHoldingStatusCode(course)) ?? ''

/** Cancelled, or gone over to another member, store or product. */
export const givenUp = [CANCELLED, TRANSFERRED, MOVED, UPGRADED]

const transferable = [ACTIVE, NEARLY_EXPIRED, NEARLY_USED_UP]
const cancellable = [NOT_ACTIVATED, ...transferable]
const upgradable = [...transferable, EXPIRED]
const renewable = [...upgradable, USED_UP]

/** The display statuses in which a held card or course can go through a business. */
export const statusesByOrder: Record<string, number[] | undefined> = {
  [OrderType.RENEW_CARD]: renewable,
  [OrderType.RENEW_PT_COURSE]: renewable,
  [OrderType.UPGRADE_CARD]: upgradable,
  [OrderType.UPGRADE_PT_COURSE]: upgradable,
  [OrderType.TRANSFER_CARD]: transferable,
  [OrderType.TRANSFER_PT_COURSE]: transferable,
  [OrderType.TRANSFER_STORE]: transferable,
  [OrderType.CANCEL_CARD]: cancellable,
  [OrderType.CANCEL_PT_COURSE]: cancellable,
}

export interface BadgeColors {
  background: string
  color: string
}

const grey = { background: '#f5f5f5', color: '#999999' }
const green = { background: '#e6f7e6', color: '#52c41a' }
const amber = { background: '#fff7e6', color: '#fa8c16' }
const orange = { background: '#fff2e5', color: '#ff7700' }
const red = { background: '#fff1f0', color: '#ff4d4f' }

/** Badge colours by display status. */
export const holdingBadgeColors: Record<number, BadgeColors | undefined> = {
  ...{ 1: grey, 2: green, 3: amber },
  ...{ 21: orange, 22: amber, 23: amber, 24: amber, 25: amber, 231: amber, 232: amber },
  ...{ 31: red, 32: red, 33: red, 34: red, 35: red, 36: red },
}

const refundColors: Record<number, BadgeColors | undefined> = { 1: orange, 2: orange, 3: green, 4: red, 5: red }
const businessColors: Record<number, BadgeColors | undefined> = { 1: red, 2: orange, 3: orange, 4: green, 5: red }

/** Badge colours of a business record: BizProgressStatus and RefundProgressStatus number their ends differently. */
export const bizProgressColors = ({ bizType, bizStatus = 0 }: { bizType?: number; bizStatus?: number }) =>
  (bizType === CardBizType.CANCEL ? refundColors : businessColors)[bizStatus]

const bizTypeBadge = (background: string) => ({ background, color: '#f8f9fc' })
export const bizTypeColors: Record<number, BadgeColors | undefined> = {
  1: bizTypeBadge('#019b39'),
  2: bizTypeBadge('#1288f8'),
  3: bizTypeBadge('#9722d1'),
  4: bizTypeBadge('#ff7700'),
  5: bizTypeBadge('#ff2e1f'),
}

/** Figures that need care, such as the days since a course expired. */
export const highlightColor = '#ff4d4f'

export type HoldingAction = OrderType | 'delay'

/** What a row offers, by display status, in the order of its buttons. */
export const cardActionsByStatus: Record<number, HoldingAction[] | undefined> = {
  [ACTIVE]: [OrderType.RENEW_CARD, 'delay'],
  [FINISHED]: [OrderType.RENEW_CARD, 'delay'],
  [EXPIRED]: ['delay'],
}

const renewOrDelay: HoldingAction[] = [OrderType.RENEW_PT_COURSE, 'delay']
export const courseActionsByStatus: Record<number, HoldingAction[] | undefined> = Object.fromEntries(
  renewable.map((status) => [status, renewOrDelay]),
)
