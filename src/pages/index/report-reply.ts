import type { ReportData, ReportRow } from '@/api/home/home-report'

/** Figures come in several wrappings: a list, a record of reports, a record of rows, or a list of those. */
const isRecord = (value: unknown): value is Record<string, unknown> => typeof value === 'object' && value !== null

export function reportsOf(reply: unknown): ReportData[] {
  if (Array.isArray(reply)) return reply
  if (!isRecord(reply)) return []
  return [reply.reports, reply.data].find(Array.isArray) ?? []
}

export function rowsOf(reply: unknown): ReportRow[] {
  if (Array.isArray(reply)) return reply.flatMap(rowsOf)
  if (!isRecord(reply)) return []
  if (Array.isArray(reply.reports)) return (reply.reports as ReportData[]).flatMap(({ data }) => data ?? [])
  return Array.isArray(reply.data) ? reply.data : []
}

/** When the figures were made: the first time that stands anywhere in the reply. */
export function findDataUpdateTime(reply: unknown): string {
  if (!isRecord(reply)) return ''
  const { dataUpdateTime } = reply
  if (typeof dataUpdateTime === 'string' || typeof dataUpdateTime === 'number') return String(dataUpdateTime)
  for (const part of Object.values(reply)) {
    const found = findDataUpdateTime(part)
    if (found) return found
  }
  return ''
}
