import { onUnload } from '@dcloudio/uni-app'
import { watch } from 'vue'
import { businessApi } from '@/api/business'
import type { Choice } from '@/components/selectors/use-choice'
import { sendWithRoles } from '@/hooks/send-with-roles'
import { useDependentList } from '@/hooks/use-dependent-list'
import { useForm } from '@/hooks/use-form'
import { useAuthStore } from '@/store/modules/auth.store'
import { replacePage } from '@/utils/navigation'
import { explained } from '@/utils/request'
import { isSameId } from '@/utils/same-id'
import { wholeDay } from './booking'

/** A form that changes reservations: it says by itself why it failed, and leads to the calendar when it is saved. */
export function useBookingForm<Values extends object>(options: {
  values: Values
  send: (values: Values) => Promise<unknown>
  done: string
}) {
  let leaving: ReturnType<typeof setTimeout>
  onUnload(() => clearTimeout(leaving))
  return useForm({
    ...options,
    send: (values) => explained(options.send(values)),
    leave: () => (leaving = setTimeout(() => replacePage('pages/business/reservation-management'), 1500)),
  })
}

interface CoachValues {
  coachId: Choice
  time: string
}

interface Lesson {
  courseId: number | string
  storeId: number | string
  day: string
}

/** Who can give a lesson on its day. The time belongs to the coach. */
export function useCoaches(values: CoachValues, lesson: () => Lesson | false) {
  const auth = useAuthStore()
  const coaches = useDependentList(
    lesson,
    ({ day, ...wanted }) => sendWithRoles(() => businessApi.findCoachByCourseId({ ...wanted, ...wholeDay(day) })),
    () => (values.coachId = null),
  )
  watch(
    () => coaches.rows,
    (rows) => {
      const own = auth.isCoach && rows.find(({ staffId }) => isSameId(staffId, auth.staffId))
      if (own) values.coachId = own.staffId
    },
  )
  watch(
    () => values.coachId,
    () => (values.time = ''),
  )
  return coaches
}
