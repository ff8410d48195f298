import { computed } from 'vue'
import { businessApi } from '@/api/business'
import type { RecordId } from '@/components/selectors/use-choice'
import { useDependentList } from '@/hooks/use-dependent-list'
import type { ChosenProducts, Guest } from './booking'

interface GuestValues {
  memberIds: RecordId[]
  products: ChosenProducts
}

/** The members of a store, those of them who are booked, and the held courses that can pay for them. */
export function useGuests(values: GuestValues, lesson: () => { storeId: RecordId; courseId: RecordId }) {
  const members = useDependentList(
    () => !!lesson().storeId && { storeId: lesson().storeId },
    businessApi.getStoreMemberList,
    () => (values.memberIds = []),
  )
  const people = computed(() => members.rows.map(({ userId, userName = '', phone = '' }): Guest => ({ userId, userName, phone })))
  const memberOptions = computed(() =>
    people.value.map(({ userId, userName, phone }) => ({ userId, name: userName, phone, photo: '', gender: 0 })),
  )
  const guests = computed(() => {
    const known = new Map(people.value.map((person) => [String(person.userId), person]))
    return values.memberIds.flatMap((userId) => known.get(String(userId)) ?? [])
  })

  const payments = useDependentList(
    () => !!lesson().courseId && !!values.memberIds.length && { courseId: lesson().courseId, userIds: values.memberIds },
    businessApi.findProductByMemberAndCourse,
    () => (values.products = {}),
  )
  const held = computed(() => Object.fromEntries(payments.rows.map(({ userId, courseCardResDtoList }) => [userId, courseCardResDtoList ?? []])))
  const mustPay = computed(() => payments.state !== 'ready' || Object.values(held.value).some((courses) => courses.length))
  /** Each member has chosen what pays for the class, or holds nothing that could. */
  const isPaid = computed(
    () => payments.state === 'ready' && values.memberIds.every((userId) => !held.value[userId]?.length || values.products[userId]),
  )
  return { members, memberOptions, guests, payments, held, mustPay, isPaid }
}
