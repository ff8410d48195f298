import type { MeasureLevel } from '@/utils/body-measure'

/** The colours of a rating's chip. */
export function levelLook(level?: MeasureLevel) {
  if (!level) return {}
  return level === 'normal' ? { color: '#00ba07', background: '#e6f9e7' } : { color: '#f03c18', background: '#feece8' }
}
