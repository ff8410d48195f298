import type { Member, MemberForm } from '@/api/member'
import type { PickedDate } from '@/ui/date-picker-value'
import { formatDateOnly } from '@/utils/date'
import { Gender } from '@/utils/enumerations'
import { idCardPattern } from '@/utils/patterns'
import { plainId } from '@/utils/same-id'
import { urlToObjectKey } from '@/utils/stored-file'

/** A person as the form holds them; the fields of members wait unseen where the form is a lead's. */
export interface MemberValues {
  photo: string
  name: string
  gender: number
  phone: string
  idcard: string
  birthday?: PickedDate
  userLevel?: number
  sourceId?: number
  tagIds: number[]
  intentionIds: number[]
  staffId?: number
  coachId?: number
  referrerId?: number
  iceContact: string
  icePhone: string
  remark: string
}

const firstLevel = 1
/** 0 is nobody. */
const idOrNone = (id?: number) => plainId(id) || undefined
const idsIn = (ids: number[] = []) => ids.map(plainId).filter(Boolean)

/** What the form begins with: a new person, or the loaded one. Ids are held as in the dictionaries. */
export function memberValues(person?: Member): MemberValues {
  return {
    photo: person?.photo || '',
    name: person?.name || '',
    gender: person?.gender || Gender.FEMALE,
    phone: person?.phone || '',
    idcard: person?.idcard || '',
    birthday: person?.birthday || undefined,
    userLevel: person ? idOrNone(person.userLevel) : firstLevel,
    sourceId: idOrNone(person?.sourceId),
    tagIds: idsIn(person?.customerTags?.map(({ id }) => id)),
    intentionIds: idsIn(person?.customerIntentions),
    staffId: idOrNone(person?.staffId),
    coachId: idOrNone(person?.coachId),
    referrerId: idOrNone(person?.referrerId),
    iceContact: person?.iceContact || '',
    icePhone: person?.icePhone || '',
    remark: person?.remark || '',
  }
}

const idText = (id?: number) => String(id || '')

export function memberBody(values: MemberValues, storeId?: number | string): MemberForm {
  const { birthday, userLevel = 0, sourceId, tagIds, intentionIds, staffId, coachId, referrerId, ...rest } = values
  return {
    ...rest,
    name: values.name.trim(),
    iceContact: values.iceContact.trim(),
    photo: urlToObjectKey(values.photo),
    birthday: formatDateOnly(birthday as string | number),
    userLevel,
    sourceId: idText(sourceId),
    tagIds: [...tagIds].sort(),
    intentionIds: [...intentionIds].sort(),
    staffId: idText(staffId),
    coachId: idText(coachId),
    referrerId: idText(referrerId),
    storeId: storeId ? String(storeId) : undefined,
  }
}

/** The birthday that stands in a resident ID number; none in a wrong one. */
export function idCardBirthday(idcard: string) {
  if (!idCardPattern.test(idcard)) return undefined
  return [idcard.slice(6, 10), idcard.slice(10, 12), idcard.slice(12, 14)].join('-')
}
