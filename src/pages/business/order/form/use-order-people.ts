import { memberApi, type Member } from '@/api/member'
import { useAuthStore } from '@/store/modules/auth.store'
import { isRealId, isSameId, type Id } from '@/utils/same-id'
import type { OrderFormKind } from './order-form-kinds'
import type { OrderValues } from './order-values'
import { useChosenRecord } from './use-chosen-record'

/** The member, who gets what is transferred, and who is credited. */
export function useOrderPeople(values: OrderValues, { action, isCourse }: OrderFormKind) {
  const auth = useAuthStore()
  const load = (userId: Id) => memberApi.commonGetMemberDetail({ userId })
  const member = useChosenRecord(values, 'userId', load)
  const receiver = useChosenRecord(values, 'newUserId', load)

  function credit(person?: Member) {
    const { storeId = '', storeName = '', staffId, staffName, coachId, coachName } = person ?? {}
    const sellsNew = action === 'buy' || action === 'upgrade'
    const isHere = !!person && sellsNew && !isRealId(storeId)
    values.performanceStoreId = isHere ? auth.storeId : storeId
    values.performanceStoreName = (isHere ? auth.currentStore?.name : storeName) ?? ''
    const followers = [
      { id: staffId, name: staffName },
      { id: coachId, name: coachName },
    ]
    const owner = (isCourse ? followers.reverse() : followers).find(({ id }) => isRealId(id))
    values.performanceOwnerId = owner?.id ?? ''
    values.performanceOwnerName = owner?.name ?? ''
  }

  async function chooseMember(userId?: Id) {
    if (userId && isSameId(userId, values.newUserId)) receiver.choose()
    credit()
    const person = await member.choose(userId)
    if (person) credit(person)
    return person
  }

  function chooseReceiver(userId?: Id) {
    const isGiver = !!userId && isSameId(userId, values.userId)
    if (isGiver) uni.showToast({ title: '转入会员不能与转出会员相同', icon: 'none' })
    return receiver.choose(isGiver ? '' : userId)
  }

  return { member, receiver, chooseMember, chooseReceiver }
}
