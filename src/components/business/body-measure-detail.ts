import type { BodyMeasureRecord } from '@/api/training/body-measure'
import { openPage } from '@/utils/navigation'

export type MeasureMode = 'member' | 'coach'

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
