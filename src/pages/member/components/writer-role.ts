import { MemberTypeCode } from '@/utils/enumerations'

type Id = number | string
export interface Followers {
  staffId?: Id
  coachId?: Id
}

const [memberFollower, coachFollower] = [1, 2]

/** As which follower (FollowerType) somebody writes about a member; undefined: as both, so they choose. */
export function writerRole(memberType: number, followers: Followers, writer: Id) {
  if (memberType === MemberTypeCode.CARD_MEMBER) return memberFollower
  if (memberType === MemberTypeCode.PT_MEMBER) return coachFollower
  const isWriter = (id?: Id) => !!id && String(id) === String(writer)
  if (!isWriter(followers.coachId)) return memberFollower
  return isWriter(followers.staffId) ? undefined : coachFollower
}
