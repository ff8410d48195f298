import { memberApi, type Member } from '@/api/member'
import { parseOptionalNumber } from '@/utils/display-text'
import { recordsOf } from '@/utils/records-of'
import { isRealId } from '@/utils/same-id'

/** The member whose phone it is. Who that is says the search; their record may tell only the rest. */
export async function findCustomer(phone: string) {
  const [person] = recordsOf((await memberApi.getUserListByPhoneAndName({ phone })).data)
  if (!person) return undefined
  const { userId, name } = person
  const { data } = await memberApi.commonGetMemberDetail({ userId })
  return { ...data, userId, name } as Member
}

/** A member as a voucher is redeemed for them. */
export function customerFields({ userId, memberTypes, name, gender, birthday = '', staffId, staffName = '' }: Member) {
  const follower = isRealId(staffId) ? { staffId, staffName } : { staffId: '', staffName: '' }
  return { userId, userTypes: memberTypes, name, gender: parseOptionalNumber(gender), birthday, ...follower }
}
