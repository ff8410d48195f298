import type { BlackListHistoryRecord, BlackListRecord } from '../../../src/api/marketing/black-list'
import type { EntryRecord, FollowUpRecord, GiftRecord, LeaveDelayRecord, MemberLeave, UserTag } from '../../../src/api/member'
import type { Staff } from '../../../src/api/staff/staff'

/** A person as the club keeps them. Names of stores, staff, tags and dictionary entries are read where they stand. */
export interface Person {
  userId: number
  name: string
  phone: string
  gender: number
  /** Signed address. */
  photo?: string
  birthday?: string
  idcard?: string
  iceContact?: string
  icePhone?: string
  userLevel: number
  sourceId: number
  tagIds: number[]
  intentionIds: number[]
  /** Type tags: what kinds of person they are. */
  typeTagIds: number[]
  /** 0: none, like the followers. */
  storeId: number
  staffId: number
  coachId: number
  referrerId?: number
  remark?: string
  createTime: string
  points: number
  /** Made in the member's own app. */
  identity?: { name: string; idcard: string }
  hasFace: boolean
  hasPalm: boolean
  hasAlipay: boolean
  hasWechat: boolean
}

/** A record about a person; what it says of the person itself is read there. */
type About<T, Read extends string = never> = Omit<T, 'userName' | 'phone' | 'gender' | 'photo' | Read>

export type FollowUp = About<FollowUpRecord, 'storeName' | 'staffName'>
export type Leave = About<MemberLeave, 'storeName' | 'ownerStoreId' | 'ownerStoreName'>
export type LeaveDelay = LeaveDelayRecord & { leaveId: number }
export type Gift = Pick<GiftRecord, 'id' | 'userId' | 'cardId' | 'createTime' | 'donateReason'> & {
  storeId: number
  /** Operator id. */
  createUser: number
}
export type Entry = Omit<EntryRecord, 'name' | 'phone' | 'gender' | 'photo' | 'storeName'> & {
  storeId: number
  cardId: number
}
/** Operator ids tell who listed a person, and who took them off the list. */
export type Listed = Pick<BlackListRecord, 'id' | 'userId' | 'remark' | 'createTime'> & { createUser: number }
export type Unlisted = Pick<BlackListHistoryRecord, 'id' | 'userId' | 'remark' | 'createTime' | 'addTime'> & {
  addUser: number
  removeUser: number
}

export interface MemberRecords {
  userTags: UserTag[]
  /** In the order in which they came. */
  members: Person[]
  followUps: FollowUp[]
  leaves: Leave[]
  leaveDelays: LeaveDelay[]
  gifts: Gift[]
  entries: Entry[]
  blackList: Listed[]
  blackListHistory: Unlisted[]
}

export const TypeTag = { CARD_LEAD: 1, COURSE_LEAD: 2, CARD_MEMBER: 3, COURSE_MEMBER: 4 } as const

const freeTags = ['晨练', '夜场常客', '增肌', '减脂', '产后恢复', '企业团签', '学生', '亲子', '游泳', '膝伤史', '爱拍照', '高意向', '价格敏感', '需要教练主动联系并提醒预约']

export const makeUserTags = (): UserTag[] => [
  { id: TypeTag.CARD_LEAD, name: '会员卡潜客', bizType: 'lead_type' },
  { id: TypeTag.COURSE_LEAD, name: '私教潜客', bizType: 'lead_type' },
  { id: TypeTag.CARD_MEMBER, name: '持卡会员', bizType: 'member_type' },
  { id: TypeTag.COURSE_MEMBER, name: '私教会员', bizType: 'member_type' },
  ...freeTags.map((name, index) => ({ id: 11 + index, name, bizType: 'custom_tag' })),
]

export const isCardMember = ({ typeTagIds }: Person) => typeTagIds.includes(TypeTag.CARD_MEMBER)
export const isCourseMember = ({ typeTagIds }: Person) => typeTagIds.includes(TypeTag.COURSE_MEMBER)
export const isLead = (person: Person) => !isCardMember(person) && !isCourseMember(person)

/** MemberTypeCode: of somebody who is both, the card member's. */
export const memberTypeOf = (person: Person) => (isCardMember(person) ? 1 : isCourseMember(person) ? 2 : 0)

/** Whoever holds a first card or course is a lead no more, and a member for good. */
export function becomeMember(person: Person, kind: typeof TypeTag.CARD_MEMBER | typeof TypeTag.COURSE_MEMBER) {
  const kinds = new Set([...person.typeTagIds, kind])
  person.typeTagIds = [TypeTag.CARD_MEMBER, TypeTag.COURSE_MEMBER].filter((tag) => kinds.has(tag))
}

type Newcomer = Pick<Person, 'name' | 'phone' | 'gender' | 'storeId' | 'staffId' | 'createTime'> & Partial<Person>

/** Somebody whom the club meets for the first time: a lead. */
export function addPerson(records: { members: Person[]; staff: Staff[] }, newcomer: Newcomer): Person {
  const person: Person = {
    userId: (records.members.at(-1)?.userId ?? 20_000) + 1,
    userLevel: 0,
    sourceId: 0,
    coachId: 0,
    tagIds: [],
    intentionIds: [],
    typeTagIds: newcomer.coachId ? [TypeTag.CARD_LEAD, TypeTag.COURSE_LEAD] : [TypeTag.CARD_LEAD],
    points: 0,
    hasFace: false,
    hasPalm: false,
    hasAlipay: false,
    hasWechat: false,
    ...newcomer,
  }
  records.members.push(person)
  countFollowed(records.staff, records.members)
  return person
}

/** Everyone whom a staff member follows, in either way. */
export function countFollowed(staff: Staff[], members: Person[]) {
  const counts = new Map<number, number>()
  for (const { staffId, coachId } of members)
    for (const id of new Set([staffId, coachId])) counts.set(id, (counts.get(id) ?? 0) + 1)
  for (const member of staff) member.followUserCount = counts.get(member.id) ?? 0
}
