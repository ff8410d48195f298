export interface ReportEntry {
  /** The last part of its administration route. */
  key: string
  name: string
}

export interface ReportGroup {
  key: string
  title: string
  reports: ReportEntry[]
}

/** Every report. A group without one that is granted says so. */
export const reportCatalogue: ReportGroup[] = [
  {
    key: 'business',
    title: '业务报表',
    reports: [
      { key: 'performance-summary', name: '业绩综合统计' },
      { key: 'core-business-stats', name: '核心业务经营统计' },
      { key: 'deposit-stats', name: '定金业务统计' },
      { key: 'approval-stats', name: '业务审批统计' },
      { key: 'verify', name: '团购核销统计' },
      { key: 'private-domain-stats', name: '私域线上转化统计' },
      { key: 'experience-stats', name: '业务体验转化统计' },
      { key: 'cardBiz', name: '会员卡业务统计' },
      { key: 'courseBiz', name: '私教业务统计' },
      { key: 'course-consumption-stats', name: '耗课统计' },
    ],
  },
  {
    key: 'member',
    title: '会员报表',
    reports: [
      { key: 'valid-member-stats', name: '有效会员统计' },
      { key: 'member-portrait', name: '持卡会员画像' },
      { key: 'member-active-stats', name: '持卡会员活跃统计' },
      { key: 'member-repurchase-stats', name: '持卡会员复购统计' },
      { key: 'member-conversion-stats', name: '持卡会员转化统计' },
      { key: 'member-evaluation-stats', name: '会员评价统计' },
      { key: 'pt-member-portrait', name: '私教会员画像' },
      { key: 'pt-member-active-stats', name: '私教会员活跃统计' },
      { key: 'pt-member-repurchase-stats', name: '私教会员复购统计' },
      { key: 'pt-member-conversion-stats', name: '私教会员转化统计' },
    ],
  },
  {
    key: 'product',
    title: '产品报表',
    reports: [
      { key: 'member-card-sales', name: '会员卡销售统计' },
      { key: 'pt-course-sales', name: '私教课程销售统计' },
      { key: 'pt-course-booking', name: '私教课程预约统计' },
    ],
  },
  {
    key: 'store',
    title: '门店报表',
    reports: [
      { key: 'store-cost-ranking', name: '门店综合成本排名' },
      { key: 'store-performance-ranking', name: '门店业绩排名' },
      { key: 'store-liability-ranking', name: '门店负债排名' },
      { key: 'store-efficiency-ranking', name: '门店效能排名' },
      { key: 'store-output-ranking', name: '门店产值排名' },
      { key: 'store-activity-ranking', name: '门店会员活跃度排名' },
      { key: 'store-traffic-ranking', name: '门店客流排名' },
      { key: 'store-realtime-ranking', name: '门店实时在场人数排名' },
      { key: 'store-areal-efficiency-ranking', name: '门店坪效排名' },
    ],
  },
  {
    key: 'staff',
    title: '人员报表',
    reports: [
      { key: 'customer-followup-stats', name: '客户跟进统计' },
      { key: 'avg-efficiency-analysis', name: '人均效能分析' },
      { key: 'avg-output-analysis', name: '人均产值分析' },
      { key: 'coach-workload-stats', name: '教练工作负荷统计' },
    ],
  },
  {
    key: 'finance',
    title: '财务报表',
    reports: [
      { key: 'employee-salary-report', name: '员工薪酬报表' },
      { key: 'contract-signing-stats', name: '合同签署统计' },
      { key: 'cashflow-stats', name: '财务现金流统计' },
      { key: 'revenue-stats', name: '营业收入统计' },
      { key: 'expense-stats', name: '财务支出统计' },
      { key: 'cash-accounting-stats', name: '财务收付实现记账统计' },
      { key: 'liability-stats', name: '财务负债统计' },
      { key: 'financial-health-report', name: '财务健康度报告' },
    ],
  },
  { key: 'custom', title: '自定义报表', reports: [] },
]
