import { computed, reactive, ref } from 'vue'
import { memberApi } from '@/api/member'
import { couponApi } from '@/api/marketing/coupon'
import { useRecord } from '@/hooks/use-record'
import { calcDecimal } from '@/utils/decimal'
import { memberKindPath } from '@/utils/enumerations'
import { takeFromStorage } from '@/utils/hand-over'

const depositAccount = 1
const onLeave = 2

export type MemberProfile = ReturnType<typeof useMemberProfile>

/** One person as the profile and its sections know them. Sections only read it; after a change they call `load`. */
export function useMemberProfile(userId: string, memberType: number) {
  const listed = takeFromStorage('memberProfileHead')
  const isListed = !!listed && String(listed.id) === userId
  const record = useRecord(() => userId && memberApi.getMemberDetail({ userId }, memberKindPath(memberType)))
  const points = useRecord(() => userId && memberApi.getMemberAvailablePoints({ userId }))
  const deposit = useRecord(
    () => userId && memberApi.memberUserBalance({ data: { userId, accountType: depositAccount } }),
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
    isOnLeave: computed(() => record.data?.leaveStatus === onLeave),
    points: computed(() => points.data ?? 0),
    depositYuan: computed(() => calcDecimal(deposit.data?.availableBalance, 100, '/')),
    /** In any status. */
    couponCount: computed(() => [1, 2, 3, 4, 5].reduce((sum, status) => sum + (coupons.data?.[status] ?? 0), 0)),
  })
}
