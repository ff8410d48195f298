import type { MemberKind } from '@/utils/enumerations'
import type { MemberItemRow } from '@/utils/member-rows'
import { openPage } from '@/utils/navigation'

type Followed = Pick<MemberItemRow, 'id' | 'name' | 'staffId' | 'coachId'>

export const writeFollowUp = ({ id, name = '', staffId = '', coachId = '' }: Followed, memberType: MemberKind) =>
  openPage('pages/member/write-follow-up', { id, memberType, name, staffId, coachId })
