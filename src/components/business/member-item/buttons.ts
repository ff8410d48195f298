import { MemberTypeCode } from '@/utils/enumerations'
import { isSameId } from '@/utils/same-id'

export const texts = {
  'assign-member-staff': '分配会员跟进人',
  'assign-coach-staff': '分配私教跟进人',
  'assign-store': '分配门店',
  'write-follow-up': '写跟进',
  edit: '编辑',
} as const

type ButtonKey = keyof typeof texts
/** What somebody is given to a person: a home store, or a follower of one kind. */
export type Assignment = Extract<ButtonKey, `assign-${string}`>

export interface MemberItemButton {
  key: ButtonKey
  text: string
}

export interface MemberListContext {
  /** Empty: the list of leads. */
  listType: string
  tabCode?: number | string
  memberType: number
  isBrandSystem: boolean
  /** The signed-in person's; empty when the session has none. */
  staffId: number | string
  hasPermission: (path: string) => boolean
}

interface Followers {
  staffId?: number | string | null
  coachId?: number | string | null
}

const assignBoth: ButtonKey[] = ['assign-coach-staff', 'assign-member-staff']

const courseCrossStoreTab = 6
const leadPool = { noStore: 5, member: 3, coach: 4, own: [0, 1, 2] }
const memberPool = { member: 11, coach: 12, own: [0, 9, 10, 13, 14] }

function buttonKeys(row: Followers, { listType, tabCode, isBrandSystem, staffId }: MemberListContext): ButtonKey[] {
  const isMe = (id?: number | string | null) => !!staffId && isSameId(id, staffId)
  const followsMember = isMe(row.staffId)
  const followsCoaching = isMe(row.coachId)
  const followUp = (follows: boolean): ButtonKey[] => (!isBrandSystem && follows ? ['write-follow-up'] : [])

  const pooled = (pool: typeof memberPool, follows: boolean): ButtonKey[] => {
    if (tabCode === pool.member) return ['assign-member-staff']
    if (tabCode === pool.coach) return ['assign-coach-staff']
    return pool.own.some((tab) => tab === tabCode) ? followUp(follows) : []
  }

  switch (listType || 'lead') {
    case 'lead':
      return isBrandSystem ? ['assign-store', 'edit'] : [...assignBoth, 'edit']
    case 'card':
      return isBrandSystem ? ['edit'] : [...assignBoth, ...followUp(followsMember), 'edit']
    case 'course':
      return [...(tabCode === courseCrossStoreTab ? [] : assignBoth), ...followUp(followsCoaching), 'edit']
    case 'assignment-lead':
      if (tabCode === leadPool.noStore) return isBrandSystem ? ['assign-store'] : []
      return pooled(leadPool, followsMember || followsCoaching)
    case 'assignment-card':
      return pooled(memberPool, followsMember)
    case 'assignment-pt':
      return pooled(memberPool, followsCoaching)
    default:
      return ['edit']
  }
}

function editPermission({ listType, memberType }: MemberListContext) {
  if (memberType === MemberTypeCode.CARD_MEMBER || ['card', 'assignment-card'].includes(listType)) return '/cardMember/edit'
  if (memberType === MemberTypeCode.PT_MEMBER || ['course', 'assignment-pt'].includes(listType)) return '/ptMember/edit'
  return '/member/edit'
}

/** What the signed-in person may do with this row in this list. */
export function memberButtons(row: Followers, context: MemberListContext): MemberItemButton[] {
  return buttonKeys(row, context)
    .filter((key) => key !== 'edit' || context.hasPermission(editPermission(context)))
    .map((key) => ({ key, text: texts[key] }))
}
