import { MemberTypeCode, SystemType } from '@/utils/enumerations'
import { isSameId, type Id } from '@/utils/same-id'

/** Home store and followers; missing or 0: none. */
export interface Keepers {
  storeId?: Id
  staffId?: Id
  coachId?: Id
}

/** Whose profile is open, and who looks at it in which system. */
export interface ProfileScope {
  memberType: number
  systemType?: number
  /** The store worked in, and the signed-in staff member; empty: none. */
  storeId: Id
  staffId: Id
}

const labels = {
  'order-signing': '录合同',
  'write-follow': '写跟进',
  'change-store': '分配门店',
  'change-member-staff': '分配会员跟进人',
  'change-coach-staff': '分配私教跟进人',
} as const
export type HeadAction = keyof typeof labels

function follows(person: Keepers, { memberType, staffId }: ProfileScope) {
  const asMember = memberType !== MemberTypeCode.PT_MEMBER && isSameId(person.staffId, staffId)
  const asCoach = memberType !== MemberTypeCode.CARD_MEMBER && isSameId(person.coachId, staffId)
  return staffId !== '' && (asMember || asCoach)
}

function actionKeys(person: Keepers, scope: ProfileScope): HeadAction[] {
  const { memberType, systemType, storeId } = scope
  if (systemType === SystemType.BRAND) return memberType === MemberTypeCode.MEMBER ? ['change-store'] : []
  if (systemType !== SystemType.STORE) return []
  return [
    'order-signing',
    ...(follows(person, scope) ? (['write-follow'] as const) : []),
    // Another store's members keep the followers that they have there.
    ...(isSameId(person.storeId, storeId) ? (['change-coach-staff', 'change-member-staff'] as const) : []),
  ]
}

/** The large buttons of the profile's head, in their order. */
export const headActions = (person: Keepers, scope: ProfileScope) =>
  actionKeys(person, scope).map((key) => ({ key, label: labels[key], icon: `/static/icon/${key}-icon.webp` }))
