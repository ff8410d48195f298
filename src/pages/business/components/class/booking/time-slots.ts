import type { TimeSlot } from '@/api/business'
import { isSameId } from '@/utils/same-id'

export interface ShownSlot {
  time: string
  status: 'available' | 'partial' | 'booked' | 'selected'
  /** Members and seats of the class there, where one can join it. */
  seats: string
}

const names = ['上午', '下午', '晚上']
const hourOf = ({ time }: TimeSlot) => Number(time.split(':')[0])
const partOfDay = (slot: TimeSlot) => (hourOf(slot) < 12 ? 0 : hourOf(slot) < 18 ? 1 : 2)

const isPartlyTaken = ({ courseId, currentCourseId, currentPeople = 0, maxPeople = 0 }: TimeSlot) =>
  !!courseId && isSameId(courseId, currentCourseId) && currentPeople > 0 && currentPeople < maxPeople

function show(slot: TimeSlot, chosen: string): ShownSlot {
  const { time, whetherFull, currentPeople, maxPeople } = slot
  const status = time === chosen ? 'selected' : whetherFull ? 'booked' : isPartlyTaken(slot) ? 'partial' : 'available'
  const tells = (status === 'selected' || status === 'partial') && currentPeople > 0 && maxPeople > 0
  return { time, status, seats: tells ? `${currentPeople}/${maxPeople}` : '' }
}

/** A coach's start times by morning, afternoon and evening. What was chosen stays chosen, also when it has become full. */
export function groupSlots(slots: TimeSlot[], chosen: string, onlyFree: boolean) {
  return names
    .map((name, part) => ({
      name,
      slots: slots
        .filter((slot) => slot.display && slot.time && partOfDay(slot) === part)
        .map((slot) => show(slot, chosen))
        .filter(({ status }) => !onlyFree || status !== 'booked'),
    }))
    .filter((group) => group.slots.length)
}
