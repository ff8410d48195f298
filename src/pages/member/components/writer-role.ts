import { FollowerType, MemberTypeCode } from '@/utils/enumerations'
import { isSameId, type Id } from '@/utils/same-id'

export interface Followers {
  staffId?: Id
  coachId?: Id
}

/** As which follower somebody writes about a member; undefined: as both, so they choose. */
export function writerRole(memberType: number, followers: Followers, writer: Id) {
  if (memberType === MemberTypeCode.CARD_MEMBER) return FollowerType.MEMBER
  if (memberType === MemberTypeCode.PT_MEMBER) return FollowerType.COACH
  const isWriter = (id?: Id) => !!id && isSameId(id, writer)
  if (!isWriter(followers.coachId)) return FollowerType.MEMBER
  return isWriter(followers.staffId) ? undefined : FollowerType.COACH
}
