import { createCodes, type Codes } from '../lookup'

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
export const MemberTypeCode = createCodes({
  MEMBER: [0, '潜客'],
  CARD_MEMBER: [1, '持卡会员'],
  PT_MEMBER: [2, '私教会员'],
  CLUB_MEMBER: [3, '俱乐部会员'],
} as const)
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

/** `inOutType` of an entry. */
export const InOutType = createCodes({ IN: [1, '入场'], OUT: [0, '出场'] })

/** Who somebody is to requests that know only two kinds of people. */
export const UserType = { LEAD: 1, MEMBER: 2 } as const

/** `accountType` of a member's balance. */
export const AccountType = { DEPOSIT: 1 } as const

/** `status` of a person in a list. */
export const MemberStatus = { ON_LEAVE: 11 } as const

export const Gender = createCodes({ MALE: [1, '男'], FEMALE: [2, '女'] })

/** Who follows a member up: `staffType`. */
export const FollowerType = createCodes({ MEMBER: [1, '会员跟进人'], COACH: [2, '私教跟进人'] })

/** `endWay` of a member's leave. */
export const LeaveEndWay = createCodes({
  CLUB: [1, '门店端销假'],
  MEMBER: [2, '会员端销假'],
  EXPIRED: [3, '到期自动销假'],
  ENTRY: [4, '签到自动销假'],
})

/** A leave of a member or a coach. */
export const LeaveStatus = createCodes({
  REQUESTED: [1, '请假申请', '#ff2e1f'],
  RUNNING: [2, '请假中', '#ff7700'],
  ENDED: [3, '已销假', '#7f7f7f'],
  CANCELLED: [4, '已取消', '#7f7f7f'],
})

const holdingStatuses = {
  NOT_ACTIVATED: [1, '未激活'],
  ACTIVE: [2, '生效中'],
  FINISHED: [3, '已完结'],
  ON_LEAVE: [21, '请假中'],
  NEARLY_EXPIRED: [231, '即将到期'],
  NEARLY_USED_UP: [232, '即将用完'],
  EXPIRED: [31, '已到期'],
  USED_UP: [32, '已用完'],
  MOVED: [35, '已转店'],
} satisfies Codes

/** Of a held card or course: frozen while its member is on leave, or another business is under way. */
export const FreezeStatus = { NONE: 1, FROZEN: 2 } as const

/** Display status of a held card; the first three are also its plain `status`. */
export const MemberCardStatus = createCodes({
  ...holdingStatuses,
  CANCELLING: [22, '退卡中'],
  RENEWING: [23, '续卡中'],
  UPGRADING: [24, '升卡中'],
  TRANSFERRING: [25, '转卡中'],
  CANCELLED: [33, '退卡'],
  TRANSFERRED: [34, '已转卡'],
  UPGRADED: [36, '已升卡'],
})

/** The same of a held course. */
export const MemberCourseStatus = createCodes({
  ...holdingStatuses,
  CANCELLING: [22, '退课中'],
  RENEWING: [23, '续课中'],
  UPGRADING: [24, '升课中'],
  TRANSFERRING: [25, '转课中'],
  CANCELLED: [33, '退课'],
  TRANSFERRED: [34, '已转课'],
  UPGRADED: [36, '已升课'],
})
