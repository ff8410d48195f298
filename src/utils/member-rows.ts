import { formatFollowers, getEvaluationTypeIcon, getEvaluationTypeText } from './business-labels'
import { formatDateTime, type DateValue } from './date'
import { maskPhone } from './display-text'
import { createGridBuilder, type GridBuilder, type GridCell } from './grid'
import { getCardStatusCode, getHoldingStatusCode, type HoldingState } from './holding-status'
import { MemberCardStatus } from './enumerations'
import type { Id } from './same-id'

interface Tag {
  name: string
  color?: string
}
interface HeldItem extends HoldingState {
  buyTime?: string
}

/** A person as the row card shows them. */
export interface MemberItemRow {
  /** The member's userId. */
  id: Id
  name?: string
  phone?: string
  /** What is dialled, where the other is masked. */
  phoneRaw?: string
  gender?: number
  photo?: string
  tags?: Tag[]
  grid?: GridCell[]
  /** MemberStatus. */
  status?: number
  crossStoreMember?: boolean
  /** Reminders. */
  tips?: string[]
  /** Held cards or courses, newest first. */
  cards?: HeldItem[]
  /** Home store and followers. */
  storeId?: Id
  storeName?: string
  staffId?: Id
  coachId?: Id
}

/** A record about a person: each list names them in its own way. */
interface PersonRecord extends Omit<MemberItemRow, 'id' | 'grid'> {
  id?: Id
  userId?: Id
  personId?: Id
  userName?: string
  personName?: string
  personAvatar?: string
  customerTags?: Tag[]
  /** Of a review. */
  type?: number | string
}

interface AdapterOptions {
  maskPhone?: boolean
  /** Takes the picture of the gate's record where the person has no photo. */
  avatarPhotoFallback?: boolean
}

/** Turns the records of a list into rows that keep the records' fields. */
export function createMemberListAdapter<T extends PersonRecord>(grid: GridBuilder<T>, options: AdapterOptions = {}) {
  const { maskPhone: isMasked = false, avatarPhotoFallback = true } = options
  const toRow = (row: T) => ({
    ...row,
    recordId: row.id as T['id'],
    id: row.userId || row.personId || '',
    name: row.name || row.userName || row.personName,
    phone: isMasked ? maskPhone(row.phone) : row.phone,
    photo: row.photo || (avatarPhotoFallback ? row.personAvatar : undefined),
    tags: row.customerTags ?? row.tags,
    grid: grid(row),
    typeText: getEvaluationTypeText(row.type),
    typeIcon: getEvaluationTypeIcon(row.type),
  })
  return { toRow, dataList: (rows: T[]) => rows.map(toRow) }
}

interface PickOptions {
  tabCode?: Id
}
const crossStoreTab = 6

/** A course names itself in a field of its own. */
const statusOf = (item: HeldItem) => ('courseName' in item ? getHoldingStatusCode(item) : getCardStatusCode(item))

/** Keeps the five holdings bought last, newest first, and takes the row's status from the first; the cross-store tab leaves expired ones out. */
export function pickRecentCards<T extends { cards?: HeldItem[]; status?: number }>(rows: T[], { tabCode }: PickOptions = {}): T[] {
  const isOffered = (card: HeldItem) => tabCode !== crossStoreTab || getHoldingStatusCode(card) !== MemberCardStatus.EXPIRED
  const newestFirst = (a: HeldItem, b: HeldItem) => (b.buyTime ?? '').localeCompare(a.buyTime ?? '')
  return rows.map((row) => {
    if (!row.cards) return row
    const cards = row.cards.filter(isOffered).sort(newestFirst).slice(0, 5)
    return { ...row, cards, ...(cards.length && { status: statusOf(cards[0]) }) }
  })
}

interface CardHolder extends PersonRecord {
  staffName?: string
  coachName?: string
}

const time = (value: unknown) => formatDateTime(value as DateValue)

const cardHolderGrid = createGridBuilder<CardHolder>([
  { label: '归属门店', valueKey: 'storeName', span: 2 },
  { label: '跟进人', valueKey: formatFollowers, span: 2 },
  { label: '最近签约时间', valueKey: 'cards[0].buyTime', formatter: time },
])

export function createCardHolderListAdapter(getStatus: (card: HeldItem) => number) {
  const toRow = (row: CardHolder): MemberItemRow => ({
    id: row.userId ?? '',
    name: row.name,
    phone: row.phone,
    gender: row.gender,
    photo: row.photo,
    tags: row.customerTags ?? row.tags,
    grid: cardHolderGrid(row),
    crossStoreMember: row.crossStoreMember,
    tips: row.tips,
    storeId: row.storeId,
    storeName: row.storeName,
    staffId: row.staffId,
    coachId: row.coachId,
    cards: row.cards,
    status: row.cards?.[0] && getStatus(row.cards[0]),
  })
  return { dataList: (rows: CardHolder[], options?: PickOptions) => pickRecentCards(rows, options).map(toRow) }
}

interface Lead extends CardHolder {
  leadCustomerTypes?: Tag[]
  followUpInfo?: { followUpCount?: number }
  createTime?: string
}

const joinNames = (tags: Tag[] = []) =>
  tags
    .map(({ name }) => name?.trim())
    .filter(Boolean)
    .join('/')

const leadGrid = createGridBuilder<Lead>([
  { label: '归属门店', valueKey: 'storeName', span: 2 },
  { label: '潜客类型', valueKey: (lead) => joinNames(lead.leadCustomerTypes) },
  { label: '跟进人', valueKey: formatFollowers, span: 2 },
  { label: '添加时间', valueKey: 'createTime', formatter: time },
  { label: '跟进次数', valueKey: (lead) => `${lead.followUpInfo?.followUpCount ?? 0}次` },
])

export const createLeadListAdapter = () => createMemberListAdapter(leadGrid)
export const createCardMemberListAdapter = () => createCardHolderListAdapter((card) => getCardStatusCode(card))
export const createCourseMemberListAdapter = () => createCardHolderListAdapter((card) => getHoldingStatusCode(card, true))
