import { MemberCardStatus, MemberCourseStatus } from './enumerations/member'
import { OrderType } from './enumerations/order'

/** What a held card or course tells of its state. */
export interface HoldingState {
  /** 1 not activated, 2 active, 3 finished. */
  status?: number
  /** 2 frozen. */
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

const unknownStatus = 0
const active = 2
const nearlyUsedUp = 232

/** The display status by which lists colour a holding: see MemberCardStatus. Courses call the finish sources 4 to 6 cancelled. */
export function getCardStatusCode(holding: HoldingState, isCourse = false) {
  const { status, freezeStatus, freezeSource = 0, finishSource = 0 } = holding
  if (status === 1 || status === active) {
    if (freezeStatus !== 2) return status
    return [1, 2, 3, 4, 5].includes(freezeSource) ? 20 + freezeSource : 20
  }
  if (status !== 3) return unknownStatus
  if ([1, 2, 3].includes(finishSource)) return 30 + finishSource
  if ([4, 5, 6].includes(finishSource)) return isCourse ? 33 : 30 + finishSource
  return status
}

/** The same, and 232 for an active holding that is nearly used up. */
export function getHoldingStatusCode(holding: HoldingState, isCourse = false) {
  const code = getCardStatusCode(holding, isCourse)
  const total = holding.totalCount || (holding.buyCount ?? 0) + (holding.donateCount ?? 0)
  const available = holding.availableCount ?? 0
  if (code !== active || !holding.comsumerVal || total <= 0 || available <= 0) return code
  return ((total - available) / total) * 100 >= holding.comsumerVal ? nearlyUsedUp : code
}

export const getCardStatusText = (card: HoldingState) => MemberCardStatus.get(getHoldingStatusCode(card)) ?? ''
export const getCourseStatusText = (course: HoldingState) => MemberCourseStatus.get(getHoldingStatusCode(course)) ?? ''

const renewable = [2, 231, 232, 31, 32]
const upgradable = [2, 231, 232, 31]
const transferable = [2, 231, 232]
const cancellable = [1, 2, 231, 232]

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

const refund = 5
const refundColors: Record<number, BadgeColors | undefined> = { 1: orange, 2: orange, 3: green, 4: red, 5: red }
const businessColors: Record<number, BadgeColors | undefined> = { 1: red, 2: orange, 3: orange, 4: green, 5: red }

/** Badge colours of a business record: BizProgressStatus and RefundProgressStatus number their ends differently. */
export const bizProgressColors = ({ bizType, bizStatus = 0 }: { bizType?: number; bizStatus?: number }) =>
  (bizType === refund ? refundColors : businessColors)[bizStatus]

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
  2: [OrderType.RENEW_CARD, 'delay'],
  3: [OrderType.RENEW_CARD, 'delay'],
  31: ['delay'],
}

const renewOrDelay: HoldingAction[] = [OrderType.RENEW_PT_COURSE, 'delay']
export const courseActionsByStatus: Record<number, HoldingAction[] | undefined> = {
  2: renewOrDelay,
  231: renewOrDelay,
  232: renewOrDelay,
  31: renewOrDelay,
  32: renewOrDelay,
}
