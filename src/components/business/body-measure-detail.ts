import { iotApi } from '@/api/device/iot'
import type { BodyMeasureRecord } from '@/api/training/body-measure'
import { openPage } from '@/utils/navigation'
import { emptyPage, type PageQuery } from '@/utils/request'

export type MeasureMode = 'member' | 'coach'

/** Somebody whom the scales know. */
export interface MeasuredPerson {
  mode: MeasureMode
  /** The member's userId or the coach's staffId. */
  personId?: number | string
  /** From a member's profile also who may not see all measurements sees theirs. */
  source?: 'member-detail'
}

export async function getPersonMeasures(
  { mode, personId, source }: MeasuredPerson,
  query: PageQuery & { startTime?: string; endTime?: string },
) {
  if (!personId) return emptyPage
  if (mode === 'coach') return iotApi.getCoachBodyMeasurePage({ ...query, coachRole: true, staffId: personId })
  const search = source ? iotApi.commonGetPtMemberBodyMeasurePage : iotApi.getPtMemberBodyMeasurePage
  return search({ ...query, coachRole: false, userId: personId })
}

/** The detail finds a scan by its number and its day. */
export function openBodyMeasure(
  { id, scanId, createTime }: BodyMeasureRecord,
  mode: MeasureMode,
  personId: number | string = '',
  source?: 'member-detail',
) {
  const scan = { id, scanId, createTime, source }
  if (mode === 'coach') openPage('pages/workbench/iot/body-measure/detail', { mode, staffId: personId, ...scan })
  else openPage('pages/workbench/iot/body-measure/detail', { mode, userId: personId, ...scan })
}
