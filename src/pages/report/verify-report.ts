import type { ReportRow } from '@/api/home/home-report'
import { anyOption, type ReportDimension, type ReportOption } from './report-data'

/** The report of redeemed group-buy vouchers: the only one so far, with sample figures until the service answers report queries. */

export interface ReportMeasure {
  field: string
  name: string
  type: 'number' | 'money'
}

export interface ReportSearchField {
  key: 'tabType' | 'bizType' | 'cardTag'
  label: string
  options: ReportOption[]
}

export interface ReportChart {
  title: string
  measure: string
  isMoney?: boolean
}

export interface ReportQuery {
  groupCode: string
  pageNum: number
  pageSize: number
  startDate: string
  endDate: string
  params: Record<string, string>
}

export const measures: ReportMeasure[] = [
  { field: 'verify_count', name: '团购核销总笔数', type: 'number' },
  { field: 'verify_amount', name: '团购核销总金额', type: 'money' },
  { field: 'verify_revenue_amount', name: '团购核销总收入', type: 'money' },
]

export const dimensions: { label: string; value: ReportDimension }[] = [
  { label: '品牌', value: 'brand' },
  { label: '区域', value: 'dept' },
  { label: '门店', value: 'store' },
  { label: '人员', value: 'staff' },
]

export const platforms: ReportOption[] = [
  { label: '全部', value: anyOption },
  { label: '美团/大众点评', value: '1' },
  { label: '抖音', value: '2' },
]

const cardTags: ReportOption[] = [
  { label: '单次卡', value: '1955526122200367106' },
  { label: '月卡', value: '1955526122225532929' },
  { label: '季卡', value: '1955526122233921537' },
  { label: '半年卡', value: '1955526122233921538' },
  { label: '年卡', value: '1955526122233921539' },
]

/** The first option of each is its default. */
export const searchFields: ReportSearchField[] = [
  { key: 'tabType', label: '维度', options: dimensions },
  { key: 'bizType', label: '平台', options: platforms },
  { key: 'cardTag', label: '标签', options: cardTags },
]

/** Every chart shows the platforms side by side. */
export const chartDimension = 'biz_type'

export const pieCharts: ReportChart[] = [
  { title: '各渠道团购核销笔数占比', measure: 'verify_count' },
  { title: '各渠道团购核销实际收入占比', measure: 'verify_revenue_amount' },
]

export const lineCharts: ReportChart[] = [
  { title: '团购核销笔数趋势曲线', measure: 'verify_count' },
  { title: '团购核销实际收入趋势曲线（元）', measure: 'verify_revenue_amount', isMoney: true },
]

const figures = (verify_count: string, verify_amount: string, verify_revenue_amount: string | null) => ({
  verify_count,
  verify_amount,
  verify_revenue_amount,
})

const ofPlatform = (biz_type: string | null) => ({ biz_type, is_biz_type_total: biz_type ? '0' : '1' })
const ofDept = (dept_id: string | null, deptName: string, is_dept_total = '0') => ({ dept_id, deptName, is_dept_total })
const ofStore = (store_id: string) => ({ store_id, storeName: `门店${store_id}`, is_store_total: '0' })
const ofStaff = (store_id: string, staffName: string) => ({
  ...ofStore(store_id),
  staff_id: store_id,
  staffName,
  is_staff_total: '0',
})
const ofMonth = (stat_date: string | null) => ({ stat_date, is_stat_date_total: stat_date ? '0' : '1' })

const verifyReportRows: ReportRow[] = [
  { ...ofPlatform('23'), ...figures('1', '1000', null) },
  { ...ofPlatform(null), ...figures('10', '8404131231', '99') },
  { ...ofPlatform('1'), ...figures('4', '404', '99') },
  { ...ofPlatform('2'), ...figures('2', '4000', null) },
  { ...ofPlatform('84'), ...figures('3', '3000', null) },

  { ...ofDept('1948318641753411586', '固定分组1'), ...figures('8', '7303', '99') },
  { ...ofDept(null, '', '1'), ...figures('10', '8404', '99') },
  { ...ofDept(null, ''), ...figures('2', '1101', null) },

  { ...ofStore('000'), ...figures('1', '1000', null) },
  { ...ofStore('001'), ...figures('1', '101', null) },
  { ...ofStore('002'), ...figures('8', '7303', '99') },

  { ...ofStaff('003', '员工1'), ...figures('1', '101', null) },
  ...['004', '005', '006', '007', '008', '009', '010', '011'].map((store, index) => ({
    ...ofStaff(store, `员工${index + 2}`),
    ...figures('8', '7303', '99'),
  })),
]

/** For the line charts: the year by months. */
export const verifyReportMonthlyRows: ReportRow[] = [
  { ...ofMonth('2025-09-01'), ...ofPlatform('2'), ...figures('2', '4000', null) },
  { ...ofMonth('2025-09-01'), ...ofPlatform('84'), ...figures('3', '3000', null) },
  { ...ofMonth('2025-10-01'), ...ofPlatform('1'), ...figures('1', '101', '99') },
  { ...ofMonth('2025-09-01'), ...ofPlatform(null), ...figures('9', '8303', null) },
  { ...ofMonth('2025-10-01'), ...ofPlatform(null), ...figures('1', '101', '99') },
  { ...ofMonth(null), ...ofPlatform('2'), ...figures('2', '4000', null) },
  { ...ofMonth(null), ...ofPlatform('84'), ...figures('3', '3000', null) },
  { ...ofMonth('2025-09-01'), ...ofPlatform('23'), ...figures('1', '1000', null) },
  { ...ofMonth('2025-09-01'), ...ofPlatform('1'), ...figures('3', '303', null) },
  { ...ofMonth(null), ...ofPlatform('23'), ...figures('1', '1000', null) },
  { ...ofMonth(null), ...ofPlatform('1'), ...figures('4', '404', '99') },
  { ...ofMonth(null), ...ofPlatform(null), ...figures('10', '8404', '99') },
]

/** Answers every report and every period alike. */
export const queryReport = async (_query: ReportQuery): Promise<ReportRow[]> => verifyReportRows
