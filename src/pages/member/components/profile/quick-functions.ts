import { LeaveStatus, memberKindPath, MemberTypeCode, SystemType } from '@/utils/enumerations'

interface Scope {
  memberType: number
  systemType?: number
  hasPermission: (path: string) => boolean
}

const labels = {
  'gift-card': '赠体验卡',
  'gift-course': '赠体验课',
  'gift-coupon': '赠代金券',
  'buy-deposit': '交定金',
  'member-leave': '会员请假',
  'member-entry': '会员入场',
  'course-reservation': '预约',
  'create-health-record': '创建健康档案',
  'create-training-goal': '创建训练目标',
  'create-training-plan': '创建训练计划',
} as const
export type QuickFunction = keyof typeof labels

const leaveLabels: Record<number, string | undefined> = {
  [LeaveStatus.REQUESTED]: '请假记录',
  [LeaveStatus.RUNNING]: '销假',
}

/** The everyday flows that start from a profile; none outside a store. */
export function quickFunctions({ memberType, systemType, hasPermission }: Scope, userLeaveStatus = 0) {
  if (systemType !== SystemType.STORE) return []
  const isMember = memberType !== MemberTypeCode.MEMBER
  const isOffered: Partial<Record<QuickFunction, boolean>> = {
    'member-leave': isMember,
    'member-entry': isMember,
    'course-reservation': memberType === MemberTypeCode.PT_MEMBER,
  }
  const mayGive = hasPermission(`/${memberKindPath(memberType)}/donate`)
  return (Object.keys(labels) as QuickFunction[])
    .filter((key) => (key.startsWith('gift') ? mayGive : (isOffered[key] ?? true)))
    .map((key) => ({ key, label: (key === 'member-leave' && leaveLabels[userLeaveStatus]) || labels[key] }))
}
