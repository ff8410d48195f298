import { ref } from 'vue'
import type { CourseSchedule } from '@/api/business'
import { explainFailure } from '@/utils/request'
import { peopleOf } from './attendance'

/** A popup that takes a class one step further. After a failure it stays open with all that was filled in. */
export function useClassStep<Line>(toLine: (person: ReturnType<typeof peopleOf>[number]) => Line) {
  const isOpen = ref(false)
  const isSending = ref(false)
  const lesson = ref<CourseSchedule>()
  const lines = ref<Line[]>([])

  function open(chosen: CourseSchedule, tab: number) {
    lesson.value = chosen
    lines.value = peopleOf(chosen, tab).map(toLine) as typeof lines.value
    isOpen.value = true
  }

  /** Whether it went through. */
  async function send(request: Promise<unknown>, done: string) {
    isSending.value = true
    try {
      await request
      isOpen.value = false
      uni.showToast({ title: done, icon: 'success' })
      return true
    } catch (failure) {
      explainFailure(failure)
      return false
    } finally {
      isSending.value = false
    }
  }

  return { isOpen, isSending, lesson, lines, open, send }
}
