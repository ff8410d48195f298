import { memberApi } from '@/api/member'
import { useAuthStore } from '@/store/modules/auth.store'
import { LeaveEndWay } from '@/utils/enumerations'
import { isConfirmed } from '@/utils/is-confirmed'
import { isDone } from '@/utils/is-done'

const consequence = '后，会员名下卡课将恢复请假前的状态，是否确定？'

function operator() {
  const { staffId, staffInfo } = useAuthStore()
  return { id: staffId ? String(staffId) : undefined, name: staffInfo?.name ?? '' }
}

/** Asks, ends a running leave and says so; false: it goes on. */
export async function endLeave(id: number | string) {
  if (!(await isConfirmed(`结束请假${consequence}`, '结束请假'))) return false
  const { id: endOperatorId, name: endOperatorName } = operator()
  const ending = { id: String(id), endWay: LeaveEndWay.CLUB, endOperatorId, endOperatorName }
  return isDone(memberApi.completeMemberLeave(ending), '销假成功')
}

/** The same for a leave that is only applied for. */
export async function cancelLeave(id: number | string) {
  if (!(await isConfirmed(`取消请假${consequence}`, '取消请假'))) return false
  const { id: cancelOperatoreId, name: cancelOperatoreName } = operator()
  const cancelling = { id: String(id), cancelOperatoreId, cancelOperatoreName }
  return isDone(memberApi.cancelMemberLeave(cancelling), '取消成功')
}
