import type { CourseSchedule } from '@/api/business'

/** Who takes part in a class: members who were taken out, or who are a step behind, don't share its status. */
export const membersOf = ({ status, scheduleClassUserList }: CourseSchedule) =>
  (scheduleClassUserList ?? []).filter((place) => place.status === status)
