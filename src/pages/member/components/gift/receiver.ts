import { memberApi } from '@/api/member'
import { memberKindPath, MemberType, UserType } from '@/utils/enumerations'

/** Who gets a gift, and as which kind of member: as the page was opened for, else as they are. */
export async function findReceiver(userId: number | string, memberType?: string) {
  const { data: member } = await memberApi.commonGetMemberDetail({ userId })
  if (!member) {
    uni.showToast({ title: '会员不存在', icon: 'none' })
    throw new Error(`No member ${userId}`)
  }
  const own = member.userType === UserType.LEAD ? MemberType.MEMBER : MemberType.CARD_MEMBER
  return { member, kind: memberType ? memberKindPath(Number(memberType)) : own }
}
