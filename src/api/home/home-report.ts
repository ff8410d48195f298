import { requestPost } from '@/utils/request'

/** Columns are in snake case; a missing value shows as "-". */
export type ReportRow = Record<string, number | string | null | undefined>

export interface ReportData {
  reportCode: string
  data: ReportRow[]
}

/** Reports that are asked for together. */
export interface ReportGroup {
  dataUpdateTime: string
  reports: ReportData[]
}

/** The stores whose figures are meant: a store system sends its own, a brand system none. */
interface ReportScope {
  storeIds?: (number | string)[] | string
}

interface ReportPeriod {
  startDate?: string
  endDate?: string
}

export interface ReportQuery extends ReportPeriod {
  groupCode: string
  params: ReportScope
}

export interface AreaRankQuery extends ReportPeriod {
  /** Floor area: 1 from 3000 m², 2 from 2000, 3 from 1000, 4 from 500. */
  areaType?: number
  params?: ReportScope
}

/** The figures of the home page. */
export const homeReportApi = {
  queryReportData: (data: ReportQuery) =>
    requestPost<ReportGroup>({ url: '/report/index/queryReportData', data, showLoading: false }),
  queryAreaRank: (data: AreaRankQuery = {}) =>
    requestPost<ReportGroup>({ url: '/report/index/queryAreaRank', data, showLoading: false }),
  queryPresenceRank: () => requestPost<ReportGroup>({ url: '/report/rank/presenceRank', data: {}, showLoading: false }),
}
