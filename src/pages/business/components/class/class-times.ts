import { dateFormats, formatDate, formatDateTime } from '@/utils/date'

/** "2026-03-18 10:00-11:00"; empty unless both ends are known. */
export function formatClassSpan(start?: string, end?: string) {
  const [begins, ends] = [formatDateTime(start), formatDate(end, dateFormats.TIME)]
  return begins && ends ? `${begins}-${ends}` : ''
}
