import { createLookup } from '../lookup'

/** Also the first path segment of the requests that exist for each kind. MEMBER is a lead. */
export const MemberType = {
  MEMBER: 'member',
  CARD_MEMBER: 'cardMember',
  PT_MEMBER: 'ptMember',
  CLUB_MEMBER: 'clubMember',
} as const
export type MemberType = (typeof MemberType)[keyof typeof MemberType]

/** Everybody who can be searched for. */
export const anyMember: MemberType[] = [MemberType.MEMBER, MemberType.CARD_MEMBER, MemberType.PT_MEMBER]

/** The kind as pages carry it in their address, as `memberType`. */
export const MemberTypeCode = { MEMBER: 0, CARD_MEMBER: 1, PT_MEMBER: 2, CLUB_MEMBER: 3 } as const
export const MemberTypeName = createLookup([
  { id: MemberTypeCode.MEMBER, name: '潜客' },
  { id: MemberTypeCode.CARD_MEMBER, name: '持卡会员' },
  { id: MemberTypeCode.PT_MEMBER, name: '私教会员' },
  { id: MemberTypeCode.CLUB_MEMBER, name: '俱乐部会员' },
])
/** Those that have lists and pages. */
export type MemberKind = 0 | 1 | 2

/** Whose requests serve a page that was opened with this `memberType`. */
export function memberKindPath(memberType: number) {
  if (memberType === MemberTypeCode.CARD_MEMBER) return MemberType.CARD_MEMBER
  return memberType === MemberTypeCode.PT_MEMBER ? MemberType.PT_MEMBER : MemberType.MEMBER
}

export const memberTypePriority: Record<MemberType, number> = {
  member: MemberTypeCode.MEMBER,
  cardMember: MemberTypeCode.CARD_MEMBER,
  ptMember: MemberTypeCode.PT_MEMBER,
  clubMember: MemberTypeCode.CLUB_MEMBER,
}

/** The kind of member that a tag names. */
export const memberTypesMap: Record<string, MemberType | undefined> = {
  潜客: MemberType.MEMBER,
  会员卡潜客: MemberType.MEMBER,
  私教课潜客: MemberType.MEMBER,
  私教潜客: MemberType.MEMBER,
  持卡会员: MemberType.CARD_MEMBER,
  私教会员: MemberType.PT_MEMBER,
  俱乐部会员: MemberType.CLUB_MEMBER,
}

export const Gender = { MALE: 1, FEMALE: 2 } as const
export const GenderName = createLookup([
  { id: Gender.MALE, name: '男' },
  { id: Gender.FEMALE, name: '女' },
])

/** Who follows a member up: `staffType`. */
export const FollowerType = createLookup([
  { id: 1, name: '会员跟进人' },
  { id: 2, name: '私教跟进人' },
])

/** A leave of a member or a coach. */
export const LeaveStatus = createLookup([
  { id: 1, name: '请假申请' },
  { id: 2, name: '请假中' },
  { id: 3, name: '已销假' },
  { id: 4, name: '已取消' },
])

const holdingStatuses = [
  { id: 1, name: '未激活' },
  { id: 2, name: '生效中' },
  { id: 3, name: '已完结' },
  { id: 21, name: '请假中' },
  { id: 231, name: '即将到期' },
  { id: 232, name: '即将用完' },
  { id: 31, name: '已到期' },
  { id: 32, name: '已用完' },
  { id: 35, name: '已转店' },
]

/** Display status of a held card. */
export const MemberCardStatus = createLookup([
  ...holdingStatuses,
  { id: 22, name: '退卡中' },
  { id: 23, name: '续卡中' },
  { id: 24, name: '升卡中' },
  { id: 25, name: '转卡中' },
  { id: 33, name: '退卡' },
  { id: 34, name: '已转卡' },
  { id: 36, name: '已升卡' },
])

/** Display status of a held course. */
export const MemberCourseStatus = createLookup([
  ...holdingStatuses,
  { id: 22, name: '退课中' },
  { id: 23, name: '续课中' },
  { id: 24, name: '升课中' },
  { id: 25, name: '转课中' },
  { id: 33, name: '退课' },
  { id: 34, name: '已转课' },
  { id: 36, name: '已升课' },
])
