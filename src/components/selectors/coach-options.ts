import type { Coach } from '@/api/business'
import { recordsOf } from '@/utils/records-of'
import { listCoaches } from './shared-requests'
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

/** The coaches of a store, or all; with `freeze` also those whose account isn't active any more. */
export const findCoaches = async (query?: { storeId?: RecordId; freeze?: 1 }) =>
  recordsOf((await listCoaches(query)).data).map(coachOption)
