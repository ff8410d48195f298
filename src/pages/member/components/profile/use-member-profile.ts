import { computed, reactive, ref } from 'vue'
import { memberApi } from '@/api/member'
import { couponApi } from '@/api/marketing/coupon'
import { useRecord } from '@/hooks/use-record'
import { calcDecimal } from '@/utils/decimal'
import { AccountType, LeaveStatus, MemberCouponStatus, memberKindPath } from '@/utils/enumerations'
import { takeFromStorage } from '@/utils/hand-over'
import { isSameId } from '@/utils/same-id'

export type MemberProfile = ReturnType<typeof useMemberProfile>

/** They may come as text, and a text is no record. */
async function askForPoints(userId: string) {
  const { data, ...reply } = await memberApi.getMemberAvailablePoints({ userId })
  return { ...reply, data: Number(data) }
}

/** One person as the profile and its sections know them. Sections only read it; after a change they call `load`. */
export function useMemberProfile(userId: string, memberType: number) {
  const listed = takeFromStorage('memberProfileHead')
  const isListed = !!listed && isSameId(listed.id, userId)
  const record = useRecord(() => userId && memberApi.getMemberDetail({ userId }, memberKindPath(memberType)))
  const points = useRecord(() => userId && askForPoints(userId))
  const deposit = useRecord(
    () => userId && memberApi.memberUserBalance({ data: { userId, accountType: AccountType.DEPOSIT } }),
  )
  const coupons = useRecord(() => userId && couponApi.couponMemberStatistics({ userId }))

  /** Counts what was done here: it may have changed what the member holds. */
  const changes = ref(0)
  function load() {
    changes.value++
    return record.load()
  }

  return reactive({
    userId,
    memberType,
    member: computed(() => record.data),
    /** Who it is; before the record has come, what the list knew. */
    person: computed(() => record.data ?? (isListed ? listed : undefined)),
    failure: computed(() => record.failure),
    load,
    changes,
    isOnLeave: computed(() => record.data?.leaveStatus === LeaveStatus.RUNNING),
    points: computed(() => points.data ?? 0),
    depositYuan: computed(() => calcDecimal(deposit.data?.availableBalance, 100, '/')),
    /** In any status. */
    couponCount: computed(() => MemberCouponStatus.list.reduce((sum, { id }) => sum + (coupons.data?.[id] ?? 0), 0)),
  })
}
