import { dayjs } from '@/utils/date'
import { anyOption, type ReportDimension } from './report-data'
import type { Period } from './report-period'
import { searchFields, type ReportQuery } from './verify-report'

export interface ReportSearchValues {
  year: number
  /** From 1, in order. */
  months: number[]
  tabType: ReportDimension
  bizType: string
  cardTag: string
}

export interface StaffFilterValues {
  storeId?: number
  roleId?: number
  /** Who holds the role. */
  staffIds: number[]
}

/** The month that runs, and the first option of each field. */
export const defaultSearch = () =>
  ({
    year: dayjs().year(),
    months: [dayjs().month() + 1],
    ...Object.fromEntries(searchFields.map(({ key, options }) => [key, options[0].value])),
  }) as ReportSearchValues

export function reportQuery(
  groupCode: string,
  search: ReportSearchValues,
  { storeId, staffIds }: StaffFilterValues,
  period: Period,
): ReportQuery {
  const chosen = searchFields.map(({ key }) => [key, search[key]]).filter(([, value]) => value !== anyOption)
  return {
    groupCode,
    pageNum: 1,
    pageSize: 100000,
    ...period,
    params: {
      ...Object.fromEntries(chosen),
      ...(storeId && { storeIds: String(storeId) }),
      ...(staffIds.length && { staffIds: staffIds.join() }),
    },
  }
}
