import type { Coach } from '@/api/business'
import type { RecordId } from './use-choice'

/** A coach as the selector lists and hands them back. */
export interface CoachOption extends Omit<Partial<Coach>, 'id'> {
  /** The coach's staff id. */
  id: RecordId
  name: string
}

export const coachOption = (coach: Coach): CoachOption => ({
  ...coach,
  id: coach.staffId,
  name: coach.name || coach.staffName || '',
  avatar: coach.avatar ?? '',
})
