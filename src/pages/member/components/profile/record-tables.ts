import type { BusinessRecord, ClassEvaluation, CourseSchedule } from '@/api/business'
import type { Contract } from '@/api/finance/contract'
import type { PaymentOrder } from '@/api/finance/payments'
import { memberApi, type FollowUpRecord } from '@/api/member'
import type { LoadedRows } from '@/hooks/use-paging'
import { formatDateTimeOrDash, formatFenPlainOrDash, textOrDash } from '@/utils/display-text'
import {
  BizProgressStatus,
  CardBizType,
  ClassStatus,
  ContractStatus,
  CourseBizType,
  EvaluationStatus,
  EvaluationType,
  MemberTypeCode,
  OrderStatus,
  PaymentOrderType,
  RefundProgressStatus,
} from '@/utils/enumerations'
import { openPage } from '@/utils/navigation'
import { openOrderDetail } from '@/utils/record-navigation'
import { loadedRows } from '@/utils/records-of'
import type { ApiResponse, PageResult } from '@/utils/request'

export interface Cell {
  text: string
  /** Opens what the cell names. */
  open?: () => unknown
  pictures?: string[]
}

interface Column<Row> {
  title: string
  /** In rpx. */
  width: number
  cell: (row: Row) => string | Cell
}

interface Question {
  userId: string
  page: number
  size: number
  /** The store worked in; none in a brand system. */
  storeId?: string
}

export interface RecordTable {
  columns: Pick<Column<never>, 'title' | 'width'>[]
  load: (question: Question) => Promise<LoadedRows<Cell[]>>
}

/** One sort of records: where they come from and what each column says. */
function recordTable<Row>(
  request: (question: Question) => Promise<ApiResponse<PageResult<Row> | null>>,
  columns: Column<Row>[],
): RecordTable {
  const toCell = (cell: string | Cell) => (typeof cell === 'string' ? { text: cell } : cell)
  return {
    columns,
    load: async (question) => {
      const { data } = await request(question)
      const { rows, total } = loadedRows(data)
      return { rows: rows.map((row) => columns.map(({ cell }) => toCell(cell(row)))), total }
    },
  }
}

const wide = 270
const time = 260
const name = 220

const followUps = recordTable<FollowUpRecord>(
  ({ storeId: _, ...question }) =>
    memberApi.commonGetFollowUpMembersPage({ ...question, sort: 'ucf.create_time,desc' }),
  [
    { title: '跟进时间', width: wide, cell: (row) => formatDateTimeOrDash(row.followUpTime) },
    { title: '操作人', width: 120, cell: (row) => textOrDash(row.staffName) },
    { title: '跟进内容', width: 320, cell: (row) => textOrDash(row.content) },
    { title: '附件', width: 140, cell: ({ image }) => ({ text: '-', pictures: image ?? [] }) },
  ],
)

/** Some lists give these codes as text. */
const isDeposit = ({ orderType }: PaymentOrder) => Number(orderType) === PaymentOrderType.DEPOSIT
const isCancelled = ({ bizType }: { bizType?: number }) => Number(bizType) === CardBizType.CANCEL

const paid = [OrderStatus.PAID, OrderStatus.SERVING, OrderStatus.DONE]
const orders = recordTable<PaymentOrder>(
  ({ storeId = '', ...question }) =>
    memberApi.commonGetOrderPage({
      ...question,
      status: paid,
      cardType: 1,
      filterDonate: 1,
      performanceStoreId: storeId,
      sort: 'o.create_time,desc',
    }),
  [
    {
      title: '订单编号',
      width: wide,
      cell: (row) => ({
        text: textOrDash(row.orderNo),
        // On a deposit the same code says that it was paid in.
        open: () => openOrderDetail(row, isCancelled(row) && !isDeposit(row)),
      }),
    },
    {
      title: '业务类型',
      width: 170,
      cell: (row) => (isDeposit(row) ? '交定金' : textOrDash(CardBizType.get(Number(row.bizType)))),
    },
    { title: '产品名称', width: name, cell: (row) => (isDeposit(row) ? '定金' : textOrDash(row.spuName)) },
    { title: '成交价（¥）', width: 160, cell: (row) => formatFenPlainOrDash(row.orderAmount) },
    { title: '成交时间', width: time, cell: (row) => formatDateTimeOrDash(row.payTime) },
    { title: '成交门店', width: name, cell: (row) => textOrDash(row.receiverStoreName) },
    {
      title: '订单状态',
      width: 140,
      cell: ({ status }) => (paid.includes(status) ? '付款成功' : textOrDash(OrderStatus.get(status))),
    },
  ],
)

const contracts = recordTable<Contract>(
  ({ storeId: performanceStoreId, ...question }) =>
    memberApi.commonGetContractPage({ ...question, performanceStoreId, sort: 'ctr.create_time,desc' }),
  [
    {
      title: '合同编号',
      width: wide,
      cell: ({ contractNo, id }) => ({
        text: textOrDash(contractNo),
        open:
          contractNo && id
            ? () => openPage('pages/workbench/contract/detail', { contractId: id, isEdit: false })
            : undefined,
      }),
    },
    { title: '合同类型', width: 150, cell: (row) => textOrDash(row.bizTypeName) },
    { title: '合同金额（¥）', width: 180, cell: (row) => formatFenPlainOrDash(row.orderAmount) },
    { title: '签约时间', width: time, cell: (row) => formatDateTimeOrDash(row.signTime) },
    { title: '签约门店', width: name, cell: (row) => textOrDash(row.receiverStoreName) },
    { title: '签约状态', width: 150, cell: (row) => textOrDash(ContractStatus.get(row.contractStatus)) },
  ],
)

const courseBusiness = recordTable<BusinessRecord>(
  (question) => memberApi.commonGetCourseBusinessPage({ ...question, sort: 'fbc.create_time,desc' }),
  [
    {
      title: '业务编号',
      width: 200,
      cell: ({ bizId }) => ({
        text: textOrDash(bizId),
        open: bizId ? () => openPage('pages/business/sign-contract-detail', { type: 2, id: bizId }) : undefined,
      }),
    },
    { title: '业务类型', width: 170, cell: (row) => textOrDash(CourseBizType.get(Number(row.bizType))) },
    { title: '产品名称', width: name, cell: (row) => textOrDash(row.spuName) },
    { title: '成交价（¥）', width: 160, cell: (row) => formatFenPlainOrDash(row.payAmount) },
    { title: '成交时间', width: time, cell: (row) => formatDateTimeOrDash(row.businessTime) },
    {
      title: '业务状态',
      width: 160,
      cell: (row) => textOrDash((isCancelled(row) ? RefundProgressStatus : BizProgressStatus).get(row.bizStatus)),
    },
  ],
)

const course = [
  { title: '课程名称', width: name, cell: (row: { courseName?: string }) => textOrDash(row.courseName) },
  { title: '上课教练', width: 130, cell: (row: { coachName?: string }) => textOrDash(row.coachName) },
]

const reservations = recordTable<CourseSchedule>(
  ({ storeId: _, ...question }) =>
    memberApi.commonGetCourseAppointmentPage({ ...question, status: 7, excludeType: 2, sort: 'create_time,desc' }),
  [
    {
      title: '预约编号',
      width: wide,
      cell: ({ classNo }) => ({
        text: textOrDash(classNo),
        open: classNo ? () => openPage('pages/business/reservation-details', { id: classNo }) : undefined,
      }),
    },
    { title: '预约状态', width: 140, cell: (row) => textOrDash(ClassStatus.get(row.status)) },
    ...course,
    { title: '预约时间', width: time, cell: (row) => formatDateTimeOrDash(row.scheduleClassUserResDTO?.reserveTime) },
    { title: '上课时间', width: time, cell: (row) => formatDateTimeOrDash(row.scheduleStartTime) },
  ],
)

const closedClass = [ClassStatus.DONE, ClassStatus.CANCELLED]
const classes = recordTable<CourseSchedule>(
  ({ storeId: _, ...question }) =>
    memberApi.commonGetCourseSchedulePage({ ...question, status: 8, sort: 'create_time,desc' }),
  [
    {
      title: '上课编号',
      width: wide,
      cell: ({ classNo, status }) => ({
        text: textOrDash(classNo),
        open: closedClass.includes(status)
          ? () => openPage('pages/business/class-entry-exit-details', { classNo })
          : undefined,
      }),
    },
    {
      title: '上课状态',
      width: 140,
      cell: (row) => textOrDash(ClassStatus.get(row.scheduleClassUserResDTO?.status ?? row.status)),
    },
    ...course,
    { title: '上课时间', width: time, cell: (row) => formatDateTimeOrDash(row.scheduleStartTime) },
  ],
)

const reviews = recordTable<ClassEvaluation>(
  ({ storeId: _, ...question }) =>
    memberApi.commonGetCourseEvaluationPage({ ...question, sort: 'cue.create_time,desc' }),
  [
    {
      title: '评价编号',
      width: wide,
      cell: ({ evaluationNo, status }) => ({
        text: textOrDash(evaluationNo),
        open:
          status === EvaluationStatus.TO_ANSWER || status === EvaluationStatus.ANSWERED
            ? () => openPage('pages/business/member-reviews-detail', { id: evaluationNo, type: status })
            : undefined,
      }),
    },
    ...course,
    { title: '评价类型', width: 160, cell: (row) => textOrDash(EvaluationType.get(row.type)) },
    { title: '门店打分', width: 130, cell: (row) => textOrDash(row.storeAvgScore) },
    { title: '教练打分', width: 130, cell: (row) => textOrDash(row.coachAvgScore) },
    { title: '评价时间', width: time, cell: (row) => formatDateTimeOrDash(row.evaluateTime) },
  ],
)

export interface RecordTab {
  key: number
  title: string
  /** Names the records; some have no table yet. */
  records: string
  table?: RecordTable
}

const measurements = { key: 5, title: '体测记录', records: 'test-record' }

const leadTabs: RecordTab[] = [
  { key: 0, title: '潜客跟进记录', records: 'follow-up-potential-customers', table: followUps },
  measurements,
]

const tabs: Record<number, RecordTab[] | undefined> = {
  [MemberTypeCode.CARD_MEMBER]: [
    { key: 0, title: '跟进记录', records: 'follow-up-members', table: followUps },
    { key: 1, title: '消费记录', records: 'consumption-record', table: orders },
    { key: 2, title: '合同签约记录', records: 'contract-signing-record', table: contracts },
    { key: 3, title: '训练记录', records: 'training-record' },
    { key: 4, title: '转店记录', records: 'transfer-record' },
    measurements,
  ],
  [MemberTypeCode.PT_MEMBER]: [
    { key: 0, title: '跟进记录', records: 'follow-up-members', table: followUps },
    { key: 1, title: '业务办理记录', records: 'business-record', table: courseBusiness },
    { key: 2, title: '预约记录', records: 'reservation-record', table: reservations },
    { key: 3, title: '上课记录', records: 'class-record', table: classes },
    { key: 4, title: '评价记录', records: 'evaluation-record', table: reviews },
    measurements,
  ],
}

export const recordTabs = (memberType: number) => tabs[memberType] ?? leadTabs
