import type { MemberMention, MemberSearch, MemberSimple } from '@/api/member'
import { MemberType, MemberTypeCode, UserType } from '@/utils/enumerations'
import { phonePattern } from '@/utils/patterns'
import type { RecordId } from './use-choice'

/** A member as the selector lists and hands them back. */
export interface MemberOption {
  userId: RecordId
  name: string
  photo: string
  phone?: string
  /** Gender; 0: not given. */
  gender: number
}

export const memberTabs: { key: MemberType; title: string }[] = [
  { key: MemberType.MEMBER, title: '潜客' },
  { key: MemberType.CARD_MEMBER, title: '持卡会员' },
  { key: MemberType.PT_MEMBER, title: '私教会员' },
]

/** What the member search is sent for a kind of members. */
export function kindQuery(kind?: MemberType): Pick<MemberSearch, 'userType' | 'memberType'> {
  if (kind === MemberType.MEMBER) return { userType: UserType.LEAD }
  if (kind === MemberType.CARD_MEMBER) return { userType: UserType.MEMBER, memberType: MemberTypeCode.CARD_MEMBER }
  if (kind === MemberType.PT_MEMBER) return { userType: UserType.MEMBER, memberType: MemberTypeCode.PT_MEMBER }
  return {}
}

/** A search text is a phone number when it is a whole one, else a name. */
export function nameOrPhone<NameField extends string>(keyword: string, nameField: NameField) {
  if (!keyword) return {}
  return (phonePattern.test(keyword) ? { phone: keyword } : { [nameField]: keyword }) as {
    phone?: string
  } & Partial<Record<NameField, string>>
}

export const foundMember = (row: MemberSimple, rowKey: string): MemberOption => ({
  userId: (row as unknown as Record<string, RecordId | undefined>)[rowKey] ?? '',
  name: row.name ?? '',
  photo: row.photo ?? '',
  phone: row.phone,
  gender: 0,
})

export const leaveCandidate = (row: MemberMention): MemberOption => ({
  userId: row.userId ?? '',
  name: row.userName ?? '',
  photo: row.photo ?? '',
  phone: row.phone ?? '',
  gender: row.gender ?? 0,
})
